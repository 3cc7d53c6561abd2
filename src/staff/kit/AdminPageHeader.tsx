import type { ReactNode } from "react";

type AdminPageHeaderProps = {
  title: ReactNode;
  subtitle?: ReactNode;
  /** Buttons and links, on the right where there is room. */
  actions?: ReactNode;
};

export function AdminPageHeader({ title, subtitle, actions }: AdminPageHeaderProps) {
  return (
    <header className="flex flex-wrap items-end justify-between gap-x-6 gap-y-3">
      <div className="min-w-0 flex-1 basis-80">
        <h1 className="font-extrabold text-console-heading text-lg">{title}</h1>
        {subtitle && <p className="text-console-muted text-sm">{subtitle}</p>}
      </div>
      {actions && (
        <div className="flex flex-wrap items-center gap-2 empty:hidden print:hidden">{actions}</div>
      )}
    </header>
  );
}
