import { Fragment } from "react";
import { LegalLink } from "./LegalLink";

type Detail = [label: string, value: string, href?: string];

type DetailLineProps = { details: Detail[]; strong?: boolean };

/**
 * Joins details of the operator in one line. Missing details are skipped; without any the line is
 * hidden.
 */
export function DetailLine({ details, strong }: DetailLineProps) {
  const known = details.filter(([, value]) => value);
  if (known.length === 0) return null;
  return (
    <p className={strong ? "font-bold text-page-ink" : ""}>
      {known.map(([label, value, href = ""], at) => (
        <Fragment key={label}>
          {at > 0 && " · "}
          <span className="inline-block">
            {label}: <LegalLink to={href}>{value}</LegalLink>
          </span>
        </Fragment>
      ))}
    </p>
  );
}
