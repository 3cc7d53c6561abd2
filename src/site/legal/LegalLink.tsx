import type { ReactNode } from "react";
import { LEGAL_STYLES } from "./legal-look";

type LegalLinkProps = { to: string; children: ReactNode };

/** An ordinary link within a legal text; without an address its text stands alone. */
export const LegalLink = ({ to, children }: LegalLinkProps) =>
  to ? (
    <a href={to} className={LEGAL_STYLES.link}>
      {children}
    </a>
  ) : (
    children
  );
