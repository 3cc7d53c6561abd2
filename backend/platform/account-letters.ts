/*
 * Writes letters whose link carries a signed token, and reads that token when the link comes back.
 * The token holds the account, the purpose and its times, while the account record decides whether
 * it still counts. That is how a link stops working after its use: no list of used links is kept
 * here, only `validSince` and `emailVerified` are compared.
 */
import { buildLetterPage } from "../../src/documents/email-layout";
import type { Bilingual } from "../../src/lib/sentence";
import { DAY_MS, HOUR_MS } from "../../src/lib/time";
import type { OutgoingLetter } from "../complete-letter";
import type { Sql } from "../data-folder";
import type { Outbox } from "../outbox";
import { buildServiceFooter } from "../service-footer";
import { AccountError, type AccountRecords } from "./account-records";
import { createTokens } from "./tokens";

export type LetterPurpose = "PASSWORD_RESET" | "VERIFY_EMAIL";

/**
 * `iat` and `exp` are in seconds, like `validSince`, with which `iat` is compared.
 */
type LetterClaims = {
  sub: string;
  iat: number;
  exp: number;
  purpose: LetterPurpose;
  /** The page of the site that requested the letter. */
  returnTo?: string;
};

/**
 * The letters below name these times in words, in both languages, so a change here needs a change
 * there.
 */
const LIFE_MS = { PASSWORD_RESET: HOUR_MS, VERIFY_EMAIL: 3 * DAY_MS };

const TEXTS = {
  en: {
    badge: "YOUR ACCOUNT",
    PASSWORD_RESET: {
      subject: "Choose a new password for Zemora",
      body: "Someone, probably you, asked for a new password for your Zemora account. The link works once and for one hour. If it wasn't you, ignore this letter.",
      button: "Choose a new password",
    },
    VERIFY_EMAIL: {
      subject: "Confirm your e-mail address for Zemora",
      body: "Please confirm that this address is yours. The link works once and for three days.",
      button: "Confirm my address",
    },
  },
  bn: {
    badge: "আপনার অ্যাকাউন্ট",
    PASSWORD_RESET: {
      subject: "Zemora-র নতুন পাসওয়ার্ড দিন",
      body: "আপনার Zemora অ্যাকাউন্টের জন্য নতুন পাসওয়ার্ড চাওয়া হয়েছে। লিংকটি এক ঘণ্টার মধ্যে একবার কাজ করবে। আপনি না চেয়ে থাকলে কিছু করতে হবে না।",
      button: "নতুন পাসওয়ার্ড দিন",
    },
    VERIFY_EMAIL: {
      subject: "Zemora-র জন্য আপনার ইমেইল কনফার্ম করুন",
      body: "এই ইমেইল ঠিকানাটি আপনার হলে কনফার্ম করুন। লিংকটি তিন দিনের মধ্যে একবার কাজ করবে।",
      button: "ইমেইল কনফার্ম করুন",
    },
  },
};

type Language = keyof Bilingual;

/** `link` proves that the person owns this address. */
export function accountLetter(
  purpose: LetterPurpose,
  { to, link, origin, lang = "en" }: { to: string; link: string; origin: string; lang?: Language },
): OutgoingLetter {
  // The computed key picks the texts for this purpose, next to the badge that both purposes share.
  const { badge, [purpose]: texts } = TEXTS[lang];
  const { subject, body, button } = texts;
  const page = buildLetterPage({
    badge,
    headline: subject,
    subheadline: body,
    bodyHtml: "",
    ctaUrl: link,
    ctaLabel: button,
    origin,
    lang,
    footerHtml: buildServiceFooter(lang),
  });
  // The link is also listed by itself, so it can be found without searching the markup.
  return { to, subject, html: page, links: [link] };
}

/** Letters that prove that a person owns an email address. */
export function createAccountLetters(
  sql: Sql,
  { records, outbox, now }: { records: AccountRecords; outbox: Outbox; now: () => number },
) {
  const tokens = createTokens<{ letter: LetterClaims }>(sql);
  const seconds = () => Math.floor(now() / 1000);

  return {
    /** `origin` is the address of the back end's page that the letter links to. */
    send(
      uid: string,
      purpose: LetterPurpose,
      { origin, returnTo, lang = "en" }: { origin: string; returnTo?: string; lang?: Language },
    ): void {
      const account = records.find("uid", uid);
      if (!account) throw new AccountError("USER_NOT_FOUND");
      // A link must not be older than the account's `validSince`, or `read` would take it for
      // spent. If the clock says 1000 and `validSince` is 1001, the letter gets 1001.
      const iat = Math.max(seconds(), account.validSince);
      // The lifetimes are in milliseconds: a password link gets 3,600,000 / 1000 = 3600 seconds.
      const exp = iat + LIFE_MS[purpose] / 1000;
      // The purpose is part of the token, so editing `mode` in the link doesn't change what `read`
      // returns.
      const code = tokens.sign("letter", { sub: uid, iat, exp, purpose, returnTo });
      const mode = purpose === "PASSWORD_RESET" ? "resetPassword" : "verifyEmail";
      const link = `${origin}/emulator/auth/action?mode=${mode}&lang=${lang}&oobCode=${code}`;
      outbox.send(accountLetter(purpose, { to: account.email, link, origin, lang }));
    },

    /** Reads what a link allows. Each link works once: using it makes it invalid. */
    read(code: string, purpose?: LetterPurpose): LetterClaims & { email: string } {
      const claims = tokens.read("letter", code);
      const account = claims && records.find("uid", claims.sub);
      // A code that gives no claims counts as spent too, since no account is looked up then. The
      // comparison is strict: with `validSince` 1001, a link from 1001 still works and one from
      // 1000 doesn't.
      const isSpent =
        !account ||
        claims.iat < account.validSince ||
        (claims.purpose === "VERIFY_EMAIL" && account.emailVerified);
      // Without an expected purpose, either kind of link is accepted. A link for the wrong purpose
      // gets the same error as a spent one.
      if (isSpent || (purpose && purpose !== claims.purpose)) {
        throw new AccountError("INVALID_OOB_CODE");
      }
      // The last second is excluded: a link with `exp` 4600 works at 4599 and has expired at 4600.
      // A link that is both spent and too old is reported as spent.
      if (claims.exp <= seconds()) throw new AccountError("EXPIRED_OOB_CODE");
      // The address comes from the account as it is now, not from the time of the letter.
      return { ...claims, email: account.email };
    },
  };
}
