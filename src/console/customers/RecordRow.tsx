import type { ReactNode } from "react";
import { Link } from "react-router";

type RecordRowProps = {
  /** Address of the record's page, if it has one. */
  to?: string;
  /** Element id, so that an address can link to the row. */
  id?: string;
  /** True when the page's address links to this row. */
  isMarked?: boolean;
  title: ReactNode;
  /** Further details, separated by dots. */
  facts: readonly (string | false | undefined)[];
  /** Amounts and statuses, on the right if there is room. */
  children?: ReactNode;
};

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
