import { type Html, html, sendPage } from "../html";
import { type Exchange, readText } from "../http";
import type { LetterPurpose } from "./account-letters";
import { AccountError } from "./account-records";

/** The accounts whose letters the page can follow. */
export type LetterAccounts = {
  readLetter: (code: string) => Answer<{
    email: string;
    purpose: LetterPurpose;
    returnTo?: string | undefined;
  }>;
  confirmEmail: (code: string) => Answer<void>;
  resetPassword: (code: string, password: string) => Promise<void>;
};

type Answer<T> = T | Promise<T>;

type Page = { title: string; body: Html; status?: number };

const message = (title: string, text: string, returnTo = "/", status = 200): Page => ({
  title,
  status,
  body: html`<p>${text}</p><a class="button" href="${returnTo}">Back to Zemora</a>`,
});

const passwordForm = (email: string, problem = ""): Page => ({
  title: "Choose a new password",
  body: html`<p>For the account ${email}.</p>
    <form method="post">
      <input type="hidden" name="username" autocomplete="username" value="${email}">
      <label>New password
        <input type="password" name="password" autocomplete="new-password" minlength="6" required autofocus>
      </label>
      ${problem && html`<p class="error" role="alert">${problem}</p>`}
      <button class="button">Save password</button>
    </form>`,
});

async function follow({ request, url }: Exchange, accounts: LetterAccounts): Promise<Page> {
  const code = url.searchParams.get("oobCode") ?? "";
  const { email, purpose, returnTo } = await accounts.readLetter(code);
  if (purpose === "VERIFY_EMAIL") {
    await accounts.confirmEmail(code);
    return message("Your address is confirmed", `${email} belongs to your account now.`, returnTo);
  }
  if (request.method !== "POST") return passwordForm(email);
  const password = new URLSearchParams(await readText(request)).get("password") ?? "";
  if (password.length < 6) return passwordForm(email, "Use at least 6 characters.");
  await accounts.resetPassword(code, password);
  return message("Your password is changed", "Sign in with the new one.", returnTo);
}

/** Shows the page that the link in a letter opens. */
export async function showLetterPage(exchange: Exchange, accounts: LetterAccounts): Promise<void> {
  const { title, body, status } = await follow(exchange, accounts).catch((error) => {
    if (!(error instanceof AccountError)) throw error;
    const text = "It has been used already, or it is too old. Ask for a new letter.";
    return message("This link no longer works", text, "/", 410);
  });
  sendPage(exchange.response, { title, status, body: html`<main><h1>${title}</h1>${body}</main>` });
}
