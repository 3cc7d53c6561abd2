import type { ReactNode } from "react";
import { Link } from "react-router";

type RecordRowProps = {
  /** Where the record's page is; missing where it has none. */
  to?: string;
  /** Of the element, where the page's address may lead to it. */
  id?: string;
  /** The page's address names it. */
  isMarked?: boolean;
  title: ReactNode;
  /** What else is known, joined by dots. */
  facts: readonly (string | false | undefined)[];
  /** Sums and states, at the right where there is room. */
  children?: ReactNode;
};

/** One record among a customer's others, or among what was found. */
export function RecordRow({ to, id, isMarked, title, facts, children }: RecordRowProps) {
  const row = (
    <>
      <div className="wrap-anywhere min-w-0 flex-1 basis-52">
        <p className="line-clamp-2 font-semibold text-console-heading">{title}</p>
        <p className="text-console-muted text-xs">{facts.filter(Boolean).join(" · ")}</p>
      </div>
      <div className="flex flex-wrap items-center gap-1.5 tabular-nums">{children}</div>
    </>
  );
  const look = `flex min-h-11 flex-wrap items-center gap-x-4 gap-y-1 px-4 py-2 ${isMarked ? "bg-warning-tint ring-2 ring-warning ring-inset" : ""}`;
  return (
    <li id={id}>
      {to ? (
        <Link to={to} className={`${look} hover:bg-alt`}>
          {row}
        </Link>
      ) : (
        <div className={look}>{row}</div>
      )}
    </li>
  );
}
