import type { ReactNode } from "react";
import { safeHttpUrl } from "../lib/links";

type ExternalLinkProps = {
  /** Any text that a person typed or a page in Japan gave. */
  href: string | null | undefined;
  className?: string;
  children?: ReactNode;
};

/** Opens another site in a tab of its own; what is no web address is shown as plain text. */
export function ExternalLink({ href, className, children }: ExternalLinkProps) {
  const url = safeHttpUrl(href);
  if (!url) return <span className={className}>{children ?? href}</span>;
  return (
    <a href={url} target="_blank" rel="noopener noreferrer" className={className}>
      {children ?? href}
    </a>
  );
}
