import { escapeLines } from "../../../src/documents/email-blocks";
import { buildLetterPage } from "../../../src/documents/email-layout";
import type { Bilingual } from "../../../src/lib/sentence";
import type { Outbox } from "../../outbox";
import { buildServiceFooter } from "../../service-footer";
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
  /** The language of the texts. */
  lang?: keyof Bilingual;
  /** The page on which the reader stops letters like this. */
  unsubscribe?: string;
};

/** Sends one of the service's own letters. */
export function sendLetter(outbox: Pick<Outbox, "send">, letter: ServiceLetter): void {
  const { to, subject, badge, headline, text, bodyHtml = "", path, button } = letter;
  const { lang = "en", unsubscribe } = letter;
  const link = path.startsWith("/") ? `${siteOrigin()}${path}` : path;
  const html = buildLetterPage({
    badge,
    headline,
    subheadline: escapeLines(text),
    bodyHtml,
    ctaUrl: link,
    ctaLabel: button,
    origin: siteOrigin(),
    lang,
    footerHtml: buildServiceFooter(lang, unsubscribe),
  });
  outbox.send({ to, subject, html, links: [link], ...(unsubscribe && { unsubscribe }) });
}
