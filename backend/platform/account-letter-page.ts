/*
 * Answers the links in account letters, in English or Bangla. The code in the link is read first,
 * and its purpose decides what follows: an address is confirmed at once, while a new password
 * takes a form and a second request to the same address. Each outcome becomes a `Page`, which is
 * sent in one place; an `AccountError` on the way becomes the page for a spent link.
 */
import { type Html, html, sendPage } from "../html";
import { type Exchange, readText } from "../http";
import type { LetterPurpose } from "./account-letters";
import { AccountError } from "./account-records";

/** The accounts whose letters the page can follow. */
export type LetterAccounts = {
  /**
   * Reading must not use up the code, because a password reset reads it for the form and again
   * when the form is sent.
   */
  readLetter: (code: string) => Answer<{
    email: string;
    purpose: LetterPurpose;
    returnTo?: string | undefined;
  }>;
  confirmEmail: (code: string) => Answer<void>;
  resetPassword: (code: string, password: string) => Promise<void>;
};

/**
 * Every answer is awaited, so accounts may work with or without promises.
 */
type Answer<T> = T | Promise<T>;

type Page = { title: string; body: Html; status?: number };

const TEXTS = {
  en: {
    back: "Back to Zemora",
    choose: "Choose a new password",
    account: (email: string) => `For the account ${email}.`,
    password: "New password",
    save: "Save password",
    tooShort: "Use at least 6 characters.",
    confirmed: "Your address is confirmed",
    isYours: (email: string) => `${email} belongs to your account now.`,
    changed: "Your password is changed",
    signIn: "Sign in with the new one.",
    isSpent: "This link no longer works",
    askAgain: "It has been used already, or it is too old. Ask for a new letter.",
  },
  bn: {
    back: "Zemora-য় ফিরে যান",
    choose: "নতুন পাসওয়ার্ড দিন",
    account: (email: string) => `অ্যাকাউন্ট: ${email}`,
    password: "নতুন পাসওয়ার্ড",
    save: "পাসওয়ার্ড সেভ করুন",
    tooShort: "অন্তত ৬ অক্ষরের পাসওয়ার্ড দিন।",
    confirmed: "আপনার ইমেইল কনফার্ম হয়েছে",
    isYours: (email: string) => `${email} এখন আপনার অ্যাকাউন্টের ইমেইল।`,
    changed: "আপনার পাসওয়ার্ড বদলানো হয়েছে",
    signIn: "নতুন পাসওয়ার্ড দিয়ে সাইন ইন করুন।",
    isSpent: "লিংকটি আর কাজ করছে না",
    askAgain: "লিংকটি আগেই ব্যবহার হয়েছে, বা সময় শেষ। নতুন ইমেইল চেয়ে নিন।",
  },
};

/**
 * The English texts set the shape. Bangla needs the same keys, or `TEXTS[lang]` won't fit where
 * `Texts` is expected.
 */
type Texts = (typeof TEXTS)["en"];

/**
 * An undefined `returnTo` also gives "/", so a letter without a page to return to needs no special
 * case.
 */
const message = (
  { back }: Texts,
  title: string,
  text: string,
  returnTo = "/",
  status = 200,
): Page => ({
  title,
  status,
  body: html`<p>${text}</p><a class="button" href="${returnTo}">${back}</a>`,
});

/**
 * The form has no action, so it posts to the current address and keeps the code and the language
 * in the query. The hidden address tells password managers which account the new password belongs
 * to.
 */
const passwordForm = (
  { choose, account, password, save }: Texts,
  email: string,
  problem = "",
): Page => ({
  title: choose,
  body: html`<p>${account(email)}</p>
    <form method="post">
      <input type="hidden" name="username" autocomplete="username" value="${email}">
      <label>${password}
        <input type="password" name="password" autocomplete="new-password" minlength="6" required autofocus>
      </label>
      ${problem && html`<p class="error" role="alert">${problem}</p>`}
      <button class="button">${save}</button>
    </form>`,
});

async function follow(
  { request, url }: Exchange,
  accounts: LetterAccounts,
  texts: Texts,
): Promise<Page> {
  const code = url.searchParams.get("oobCode") ?? "";
  // A code that can't be read throws here, before anything is shown or changed, for the form as
  // well as for its submission.
  const { email, purpose, returnTo } = await accounts.readLetter(code);
  if (purpose === "VERIFY_EMAIL") {
    await accounts.confirmEmail(code);
    return message(texts, texts.confirmed, texts.isYours(email), returnTo);
  }
  if (request.method !== "POST") return passwordForm(texts, email);
  // A body without a password gives an empty text, which then fails the check of the length.
  const password = new URLSearchParams(await readText(request)).get("password") ?? "";
  // The form's `minlength` binds only browsers, so the length is checked here too. "abcde" has 5
  // characters and brings the form back, and the code hasn't been used yet.
  if (password.length < 6) return passwordForm(texts, email, texts.tooShort);
  await accounts.resetPassword(code, password);
  return message(texts, texts.changed, texts.signIn, returnTo);
}

/** Shows the page that the link in a letter opens. */
export async function showLetterPage(exchange: Exchange, accounts: LetterAccounts): Promise<void> {
  // Anything but "bn" means English, so the lookup below can't miss.
  const lang = exchange.url.searchParams.get("lang") === "bn" ? "bn" : "en";
  const texts = TEXTS[lang];
  // Only an `AccountError` means a spent link; other failures go on to the caller. The letter's
  // own `returnTo` isn't known here, so the button leads to "/". Status 410 says that the page is
  // gone for good.
  const { title, body, status } = await follow(exchange, accounts, texts).catch((error) => {
    if (!(error instanceof AccountError)) throw error;
    return message(texts, texts.isSpent, texts.askAgain, "/", 410);
  });
  sendPage(exchange.response, {
    title,
    status,
    lang,
    body: html`<main><h1>${title}</h1>${body}</main>`,
  });
}
