import type { ReactNode } from "react";
import { LEGAL_STYLES } from "./legal-look";

type LegalLinkProps = { to: string; children: ReactNode };

/** A link in a legal text; plain text when there is no address. */
export const LegalLink = ({ to, children }: LegalLinkProps) =>
  to ? (
    <a href={to} className={LEGAL_STYLES.link}>
      {children}
    </a>
  ) : (
    children
  );
