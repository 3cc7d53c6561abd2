import { type ReactNode, useState } from "react";

type AdminPageHeaderProps = {
  title: ReactNode;
  subtitle?: ReactNode;
  /** Buttons and links, on the right if there is room. */
  actions?: ReactNode;
};

export function AdminPageHeader({ title, subtitle, actions }: AdminPageHeaderProps) {
  return (
    <header className="flex flex-wrap items-end justify-between gap-x-6 gap-y-3 max-sm:gap-y-2 lg:items-center">
      <div className="min-w-0 flex-1 basis-80 max-sm:basis-48 lg:flex lg:items-baseline lg:gap-4">
        <h1 className="shrink-0 font-extrabold text-console-heading text-lg">{title}</h1>
        {subtitle && <Introduction>{subtitle}</Introduction>}
      </div>
      {actions && (
        <div className="flex flex-wrap items-center gap-2 empty:hidden print:hidden">{actions}</div>
      )}
    </header>
  );
}

/** About the number of characters that fit on one line of a phone, and beside a laptop's title. */
const LINE_LENGTH = 45;
const WIDE_LINE_LENGTH = 90;

/** Shortened to one line, until it is opened. */
function Introduction({ children }: { children: ReactNode }) {
  const [isOpen, setIsOpen] = useState(false);
  const length = typeof children === "string" ? children.length : Number.POSITIVE_INFINITY;
  return (
    <div className="flex min-w-0 items-baseline gap-2 text-console-muted text-sm">
      <p className={`min-w-0 ${isOpen ? "" : "line-clamp-1"}`}>{children}</p>
      {length > LINE_LENGTH && (
        <button
          type="button"
          aria-expanded={isOpen}
          onClick={() => setIsOpen(!isOpen)}
          className={`relative shrink-0 underline after:absolute after:-inset-3 ${length > WIDE_LINE_LENGTH ? "" : "sm:hidden"}`}
        >
          {isOpen ? "Less" : "More"}
        </button>
      )}
    </div>
  );
}
