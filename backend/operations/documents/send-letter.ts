import { escapeHtml } from "../../../src/documents/email-blocks";
import { buildLetterPage } from "../../../src/documents/email-layout";
import type { Outbox } from "../../outbox";
import { siteOrigin } from "../../site-origin";

type ServiceLetter = {
  to: string;
  subject: string;
  /** A few words above the headline, in capitals. */
  badge: string;
  headline: string;
  text: string;
  /** Markup that follows the text. */
  bodyHtml?: string;
  /** The page of the site that its button opens, or an address to write to. */
  path: string;
  button: string;
};

/** Sends a letter of the service itself. */
export function sendLetter(
  outbox: Pick<Outbox, "send">,
  { to, subject, badge, headline, text, bodyHtml = "", path, button }: ServiceLetter,
): void {
  const link = path.startsWith("/") ? `${siteOrigin()}${path}` : path;
  const html = buildLetterPage({
    badge,
    headline,
    subheadline: escapeHtml(text),
    bodyHtml,
    ctaUrl: link,
    ctaLabel: button,
    origin: siteOrigin(),
  });
  outbox.send({ to, subject, html, links: [link] });
}
