import { escapeHtml } from "../../../src/documents/email-blocks";
import { buildLetterPage } from "../../../src/documents/email-layout";
import type { Outbox } from "../../outbox";
import { siteOrigin } from "../../site-origin";

type ServiceLetter = {
  to: string;
  subject: string;
  /** A few words in capitals above the headline. */
  badge: string;
  headline: string;
  text: string;
  /** Markup below the text. */
  bodyHtml?: string;
  /** The button's target: a page of the site, or an email address. */
  path: string;
  button: string;
};

/** Sends one of the service's own letters. */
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
