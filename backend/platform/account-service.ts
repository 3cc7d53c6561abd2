/*
 * Answers the HTTP requests of the Firebase sign-in SDK by turning them into calls on one
 * `Accounts` object. `handle` gives two addresses to the account chooser and the letter page, and
 * sends other requests through `answer`, which reads the body, picks an action by the end of the
 * path and returns a value to send as JSON. Body fields stay `unknown` until an action converts
 * them. An `AccountError` thrown on the way becomes a 400 answer that carries its code, while
 * other errors go on to the caller.
 */
import { safeHttpUrl } from "../../src/lib/links";
import type { Bilingual } from "../../src/lib/sentence";
import {
  allowOrigin,
  type Exchange,
  isLocalAddress,
  parseFields,
  readText,
  requestOrigin,
  type Service,
  sendJson,
} from "../http";
import { showAccountChooser } from "./account-chooser";
import { showLetterPage } from "./account-letter-page";
import { type Account, AccountError, normalEmail } from "./account-records";
import type { Accounts, GoogleProfile } from "./accounts";

type Fields = Record<string, unknown>;
type Page = { origin: string; lang: keyof Bilingual };
type Action = (fields: Fields, page: Page) => unknown;

/**
 * A missing or mistyped field becomes an empty text, so the account functions receive a string
 * whatever the client sent.
 */
const text = (value: unknown): string => (typeof value === "string" ? value : "");

/**
 * Google's token arrives as plain JSON, both from the account chooser and from the SDK's test
 * credentials.
 */
function readGoogleProfile(form: URLSearchParams): GoogleProfile {
  if (form.get("providerId") !== "google.com") throw new AccountError("OPERATION_NOT_ALLOWED");
  try {
    // A missing token becomes an empty text, which `JSON.parse` rejects, so it ends in the same
    // error as malformed JSON. Destructuring a parsed `null` throws here too.
    const { sub, email, name, picture } = JSON.parse(form.get("id_token") ?? "");
    if (sub && email) {
      return { id: text(sub), email: text(email), name: text(name), photoUrl: text(picture) };
    }
  } catch {
    // Invalid JSON counts as an invalid token.
  }
  // The SDK reads the part before " : " as the error code and the rest as a detail, so the
  // separator must stay.
  throw new AccountError("INVALID_IDP_RESPONSE : The Google sign-in gave no account.");
}

/**
 * Builds the user record that the SDK expects. The sign-in methods aren't stored as a list but
 * derived: an account with a Google id and a password gets two entries, Google first. Times are
 * milliseconds written as strings.
 */
function userInfo(account: Account) {
  const { uid, email, emailVerified, name, photoUrl, hasPassword, googleId } = account;
  const shared = { email, displayName: name, photoUrl };
  return {
    localId: uid,
    ...shared,
    emailVerified,
    providerUserInfo: [
      ...(googleId ? [{ providerId: "google.com", rawId: googleId, ...shared }] : []),
      ...(hasPassword ? [{ providerId: "password", rawId: email, ...shared }] : []),
    ],
    createdAt: String(account.createdAt),
    lastLoginAt: String(account.lastSignInAt),
  };
}

const actionsOf = (accounts: Accounts): Record<string, Action> => ({
  async signUp({ idToken, email, password }) {
    if (idToken) {
      const isOwnAddress = text(email).toLowerCase() === accounts.whoIs(text(idToken)).email;
      if (!isOwnAddress) throw new AccountError("OPERATION_NOT_ALLOWED");
      return accounts.changePassword(text(idToken), text(password));
    }
    // Without an email address, this would create an anonymous account.
    if (email === undefined) throw new AccountError("ADMIN_ONLY_OPERATION");
    const session = await accounts.signUp(text(email), text(password));
    return { kind: "identitytoolkit#SignupNewUserResponse", ...session };
  },

  signInWithPassword: ({ email, password }) =>
    accounts.signInWithPassword(text(email), text(password)),

  signInWithIdp(fields) {
    const form = new URLSearchParams(text(fields.postBody));
    const profile = readGoogleProfile(form);
    const { id, email, name, photoUrl } = profile;
    // Creation is allowed unless the JSON field or the form inside `postBody` forbids it. The form
    // holds only text, hence the comparison with "false".
    const mayCreate = fields.autoCreate !== false && form.get("autoCreate") !== "false";
    const session = fields.idToken
      ? accounts.linkGoogle(text(fields.idToken), profile)
      : accounts.signInWithGoogle(profile, { mayCreate });
    return {
      ...session,
      providerId: "google.com",
      federatedId: `https://accounts.google.com/${id}`,
      rawUserInfo: JSON.stringify({ id, email, name, picture: photoUrl }),
    };
  },

  lookup: ({ idToken }) => ({ users: [userInfo(accounts.whoIs(text(idToken)))] }),

  async update(fields) {
    const { idToken, oobCode, displayName, photoUrl, password } = fields;
    // Confirming a letter needs no ID token, so this case comes before those that use one.
    if (oobCode) return accounts.confirmEmail(text(oobCode));
    if (fields.email || fields.deleteProvider) throw new AccountError("OPERATION_NOT_ALLOWED");
    if (password) return accounts.changePassword(text(idToken), text(password));
    // Spreading `false` adds nothing, so a field that wasn't sent keeps its stored value. A `null`
    // was sent, though, and clears the field.
    const session = accounts.changeProfile(text(idToken), {
      ...(displayName !== undefined && { name: text(displayName) }),
      ...(photoUrl !== undefined && { photoUrl: text(photoUrl) }),
    });
    return { ...session, ...userInfo(accounts.whoIs(session.idToken)) };
  },

  sendOobCode({ requestType, email, idToken, continueUrl }, { origin, lang }) {
    const returnTo = safeHttpUrl(continueUrl) ?? undefined;
    // Anyone can send a letter to anyone, so its page may link back only to this site.
    if (returnTo && !isLocalAddress(returnTo)) throw new AccountError("UNAUTHORIZED_DOMAIN");
    const site = { origin, returnTo, lang };
    if (requestType === "VERIFY_EMAIL") {
      // The account comes from the ID token, not from the `email` field, so people can request
      // this letter only for themselves.
      const account = accounts.whoIs(text(idToken));
      accounts.sendLetter(account.uid, requestType, site);
      return { email: account.email };
    }
    if (requestType !== "PASSWORD_RESET") throw new AccountError("OPERATION_NOT_ALLOWED");
    // Unknown addresses get the same answer, so that nobody can find out who has an account.
    const account = accounts.findByEmail(normalEmail(text(email)));
    if (account) accounts.sendLetter(account.uid, requestType, site);
    return { email };
  },

  async resetPassword({ oobCode, newPassword }) {
    const { email, purpose } = accounts.readLetter(text(oobCode));
    // Without a new password, the request only checks the code and learns its address and purpose.
    if (newPassword) await accounts.resetPassword(text(oobCode), text(newPassword));
    return { email, requestType: purpose };
  },

  delete: ({ idToken }) => accounts.remove(text(idToken)),
});

function refresh(accounts: Accounts, form: string) {
  const session = accounts.refresh(new URLSearchParams(form).get("refresh_token") ?? "");
  return {
    access_token: session.idToken,
    id_token: session.idToken,
    refresh_token: session.refreshToken,
    expires_in: session.expiresIn,
    user_id: session.localId,
    token_type: "Bearer",
  };
}

/** Implements the platform's sign-in protocol and shows its pages. */
export function createAccountService(accounts: Accounts): Service {
  const actions = actionsOf(accounts);

  async function answer({ request, url }: Exchange): Promise<unknown> {
    const body = await readText(request);
    // This body is a form rather than JSON fields, so it mustn't reach `parseFields`.
    if (url.pathname.endsWith("/v1/token")) return refresh(accounts, body);
    const [, name = ""] = /\/v1\/accounts:(\w+)$/.exec(url.pathname) ?? [];
    // `hasOwn` keeps a path such as `accounts:toString` from finding a function that the object
    // inherits.
    const action = Object.hasOwn(actions, name) && actions[name];
    if (!action) throw new AccountError("OPERATION_NOT_ALLOWED");
    const lang = request.headers["x-firebase-locale"] === "bn" ? "bn" : "en";
    // An action without a result, such as `delete`, is answered with an empty object.
    return (await action(parseFields(body), { origin: requestOrigin(request), lang })) ?? {};
  }

  return {
    // When connected to an emulator, the SDK puts the platform's host name at the start of the
    // path.
    matches: (path) =>
      /^\/(emulator\/auth|(identitytoolkit|securetoken)\.googleapis\.com)\//.test(path),

    async handle(exchange) {
      const { response, url } = exchange;
      if (url.pathname === "/emulator/auth/handler") return showAccountChooser(exchange, accounts);
      if (url.pathname === "/emulator/auth/action") return showLetterPage(exchange, accounts);
      if (allowOrigin(exchange)) return;
      try {
        sendJson(response, await answer(exchange));
      } catch (error) {
        if (!(error instanceof AccountError)) throw error;
        sendJson(response, { error: { code: 400, message: error.message } }, 400);
      }
    },
  };
}
