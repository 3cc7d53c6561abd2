/*
 * Lets a person pick a Google account from a list or type an address, and hands the choice to the
 * window that opened this one. The page calls itself twice: the first request has no `email` and
 * shows the forms, and the second has one and answers with a script that posts the result and
 * closes the window. The other query parameters have to survive from the first request to the
 * second, as the answer is built from them.
 */
import { Html, html, sendPage } from "../html";
import type { Exchange } from "../http";
import type { Account } from "./account-records";
import type { Accounts } from "./accounts";

const STYLE = new Html(`
  ul { margin: 0 0 24px; padding: 0; list-style: none; border: 1px solid #e5e7eb;
    border-radius: 10px; overflow: hidden; }
  li + li { border-top: 1px solid #e5e7eb; }
  li button { display: flex; gap: 12px; align-items: center; width: 100%; padding: 12px 16px;
    border: 0; background: none; color: inherit; font: inherit; text-align: left; cursor: pointer; }
  li button:hover { background: #f8faf9; }
  li button:focus-visible { outline-offset: -2px; }
  small { display: block; color: #59636e; font-size: 14px; }
  .face { flex: none; width: 40px; height: 40px; border-radius: 50%; object-fit: cover;
    line-height: 40px; text-align: center; font-weight: 600; }
  .cancel { min-height: 44px; width: 100%; margin-top: 8px; border: 0; background: none;
    color: #59636e; font: inherit; cursor: pointer; }
`);

/** Background colours for people without a photo. */
const FACES = [
  "background: #edf7f2; color: #146b52",
  "background: #dce9ff; color: #1e40af",
  "background: #ffefb3; color: #8a5300",
  "background: #ffe1e1; color: #b91c1c",
];

/**
 * An empty name falls back to the address. Destructuring takes a whole character, even one that
 * fills two UTF-16 units. With four colours, the fifth person gets the first one again.
 */
const choice = ({ email, name, photoUrl }: Account, index: number): Html => {
  const shownName = name || email;
  const [initial] = shownName.toUpperCase();
  const face = photoUrl
    ? html`<img class="face" src="${photoUrl}" alt="">`
    : html`<span class="face" style="${FACES[index % FACES.length]}" aria-hidden="true">${initial}</span>`;
  return html`<li><button name="email" value="${email}">
    ${face}<span>${shownName}<small>${email}</small></span></button></li>`;
};

/** "rina.akter@example.com" becomes "Rina Akter". */
const nameFrom = (email: string): string =>
  email
    .replace(/@.*/, "")
    .split(/[^\p{L}]+/u)
    .filter(Boolean)
    .map((word) => word[0]?.toUpperCase() + word.slice(1))
    .join(" ");

/** Google's answer, in the format that the SDK passes on to the sign-in. */
function answerFor(email: string, query: URLSearchParams, accounts: Accounts) {
  // The event's id goes back unchanged, so that the SDK can match the answer to its request.
  const type = query.get("authType");
  const event = { type, eventId: query.get("eventId"), tenantId: null };
  // The cancel button sends an empty address, which becomes the error for a closed pop-up.
  if (!email) return { ...event, error: { code: "auth/popup-closed-by-user" } };
  const known = accounts.findByEmail(email);
  const profile = {
    sub: known?.googleId ?? email.toLowerCase(),
    email,
    email_verified: true,
    name: known?.name || nameFrom(email),
    picture: known?.photoUrl,
  };
  const postBody = new URLSearchParams({
    id_token: JSON.stringify(profile),
    providerId: "google.com",
    // A person who only confirms their identity must not create a second account by choosing the
    // wrong one.
    autoCreate: String(type !== "reauthViaPopup"),
  });
  return { ...event, urlResponse: "http://localhost", sessionId: "local", postBody: `${postBody}` };
}

/** Replaces Google's pop-up window for signing in. */
export function showAccountChooser({ response, url }: Exchange, accounts: Accounts): void {
  const query = url.searchParams;
  const email = query.get("email");
  // Null means that nothing has been chosen yet. An empty text is already an answer: cancelled.
  if (email !== null) {
    const message = { type: "authEvent", authEvent: answerFor(email.trim(), query, accounts) };
    // The browser delivers the message only if the opener has this origin. Without a `redirectUrl`
    // it is this page's own.
    const site = new URL(query.get("redirectUrl") ?? "", url).origin;
    // The script is the same for everyone and takes its values from data attributes, so no
    // character in an address can end or change it.
    sendPage(response, {
      title: "Signing in",
      body: html`<main data-message="${JSON.stringify(message)}" data-site="${site}"></main>
        <script>
          const { message, site } = document.querySelector("main").dataset;
          opener?.postMessage(JSON.parse(message), site);
          close();
        </script>`,
    });
    return;
  }

  // Accounts that have no Google id, such as those with only a password, are not offered.
  const known = accounts.list().filter(({ googleId }) => googleId);
  // Submitting a GET form replaces the whole query, so each parameter has to be sent again as a
  // hidden field.
  const kept = [...query].map(
    ([name, value]) => html`<input type="hidden" name="${name}" value="${value}">`,
  );
  // There are three forms so that each sends exactly one `email`. In a single form the typed
  // address would be sent along with a button's, and the required field would block the other
  // buttons while it is empty.
  sendPage(response, {
    title: "Choose an account",
    style: STYLE,
    body: html`<main>
      <h1>Choose an account</h1>
      <p>to continue to Zemora. These accounts stand in for Google's on this machine.</p>
      <form>${kept}${known.length > 0 && html`<ul>${known.map(choice)}</ul>`}</form>
      <form>${kept}
        <label>Another Google account
          <input type="email" name="email" required placeholder="name@example.com" autocomplete="off">
        </label>
        <button class="button">Continue</button>
      </form>
      <form>${kept}<button class="cancel" name="email" value="">Cancel</button></form>
    </main>`,
  });
}
