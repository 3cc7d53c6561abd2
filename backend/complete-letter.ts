import { CONTACT_INFO, NO_REPLY_EMAIL } from "../src/base/contact-info";

export type OutgoingLetter = {
  to: string;
  subject: string;
  /** A whole page or a fragment. Messages in chats have only `text`. */
  html?: string;
  /** By default, the text of `html`. */
  text?: string;
  /**
   * Links that the letter asks to open, listed separately so that nobody has to search for them.
   */
  links?: string[];
  /** The page on which the reader stops letters like this; by default, an answer to the team. */
  unsubscribe?: string;
  attachment?: { name: string; pdf: Buffer };
};

const ENTITIES: Record<string, string> = {
  amp: "&",
  lt: "<",
  gt: ">",
  quot: '"',
  nbsp: " ",
  "#39": "'",
};

const readEntities = (text: string): string =>
  text.replace(/&(#?\w+);/g, (entity, name) => ENTITIES[name] ?? entity);

/** Elements that readers don't see, with the tag that ends each. */
const UNSEEN = [
  { begin: /^<head\b/, end: "</head>" },
  { begin: /^<div hidden\b/, end: "</div>" },
];

const ENDS_LINE = /^<(br|\/(p|div|tr|li|h\d))\b/;

/** The text of a letter for e-mail programs that show no HTML. Links follow their text. */
function toPlainText(html: string): string {
  let [text, link, unseenUntil, linkStart] = ["", "", "", 0];
  for (const [part] of html.matchAll(/<[^<>]*>|[^<]+/g)) {
    if (unseenUntil) {
      if (part === unseenUntil) unseenUntil = "";
    } else if (!part.startsWith("<")) {
      text += part.replace(/\s+/g, " ");
    } else if (part.startsWith("<a ")) {
      link = /\shref="([^"]*)"/.exec(part)?.[1] ?? "";
      linkStart = text.length;
    } else if (part === "</a>") {
      // A logo has no text.
      if (link && text.slice(linkStart).trim()) text += ` <${link}> `;
      link = "";
    } else {
      unseenUntil = UNSEEN.find(({ begin }) => begin.test(part))?.end ?? "";
      if (ENDS_LINE.test(part)) text += "\n";
      else if (part === "</td>") text += " ";
    }
  }
  return readEntities(text)
    .replace(/[^\S\n]+/g, " ")
    .replace(/ ?\n[ \n]*/g, "\n")
    .trim();
}

export type CompleteLetter = OutgoingLetter & {
  text: string;
  from: string;
  replyTo: string;
  /** Where the reader stops letters like this: a page, or a letter to the team. */
  unsubscribe: string;
};

/** Adds what e-mail programs and large mail services expect of every letter. */
export function completeLetter(letter: OutgoingLetter): CompleteLetter {
  const { email } = CONTACT_INFO;
  return {
    ...letter,
    // A line break could add another header to the letter.
    subject: letter.subject.replace(/\s+/g, " ").trim(),
    text: letter.text ?? toPlainText(letter.html ?? ""),
    from: `Zemora <${NO_REPLY_EMAIL}>`,
    replyTo: email,
    unsubscribe: letter.unsubscribe ?? (email && `mailto:${email}?subject=Unsubscribe`),
  };
}
