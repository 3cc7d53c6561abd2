import type { ReactNode } from "react";
import { safeHttpUrl } from "../lib/links";

type ExternalLinkProps = {
  /** May be any text: people type it, or it comes from a Japanese page. */
  href: string | null | undefined;
  className?: string;
  children?: ReactNode;
};

/** Opens another site in a new tab. A text that isn't a web address is shown without a link. */
export function ExternalLink({ href, className, children }: ExternalLinkProps) {
  const url = safeHttpUrl(href);
  if (!url) return <span className={className}>{children ?? href}</span>;
  return (
    <a href={url} target="_blank" rel="noopener noreferrer" className={className}>
      {children ?? href}
    </a>
  );
}
