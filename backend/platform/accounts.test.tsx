/*
 * Tests the account service from the outside: real Firebase clients talk to it over HTTP, while
 * the tests also look directly into the same `accounts` and `outbox`. The tests share one server,
 * one database and one clock that only moves forward. A new client and a new address before each
 * test keep earlier accounts out of the way, so a test should use `email` or an address derived
 * from it when it needs an account of its own.
 */
import { request } from "node:http";
import { initializeApp } from "firebase/app";
import {
  type Auth,
  applyActionCode,
  browserPopupRedirectResolver,
  confirmPasswordReset,
  connectAuthEmulator,
  createUserWithEmailAndPassword,
  deleteUser,
  EmailAuthProvider,
  GoogleAuthProvider,
  initializeAuth,
  inMemoryPersistence,
  linkWithCredential,
  reauthenticateWithCredential,
  reauthenticateWithPopup,
  sendEmailVerification,
  sendPasswordResetEmail,
  signInWithCredential,
  signInWithEmailAndPassword,
  signInWithPopup,
  updatePassword,
  updateProfile,
} from "firebase/auth";
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { installLocalGoogle } from "../../src/platform/local-google";
import { openDatabase } from "../data-folder";
import { createOutbox } from "../outbox";
import { siteOrigin } from "../site-origin";
import { serve } from "../testing/serve";
import { createAccountService } from "./account-service";
import { createAccounts } from "./accounts";

const MINUTE = 60_000;

/**
 * Milliseconds by which the server's clock is ahead of the real one. Tests add to it instead of
 * waiting, and nothing resets it. The SDK keeps using the real clock, so it doesn't notice that
 * its cached token has expired on the server.
 */
let passed = 0;
const sql = openDatabase(null);
const outbox = createOutbox(sql);
/**
 * The low `passwordCost` keeps hashing quick, as nearly every test registers or signs in.
 */
const accounts = createAccounts(sql, {
  outbox,
  now: () => Date.now() + passed,
  passwordCost: 2,
});

let server: Awaited<ReturnType<typeof serve>>;
let auth: Auth;
let email: string;
let count = 0;

/**
 * Each page is a separate Firebase app with its session in memory, so it behaves like another
 * browser. Without its own name, `initializeApp` would return or reject the existing app instead
 * of making a second one.
 */
const newPage = (port = server.port): Auth => {
  const settings = { apiKey: "local", authDomain: "localhost", projectId: "test" };
  const page = initializeAuth(initializeApp(settings, `page-${++count}`), {
    persistence: inMemoryPersistence,
  });
  connectAuthEmulator(page, `http://127.0.0.1:${port}`, { disableWarnings: true });
  return page;
};

/**
 * The credential is plain JSON, which `readGoogleProfile` parses. By default the Google id equals
 * the address, as it does for accounts made by `accounts.create` with `google`.
 */
const google = (address: string, sub = address) =>
  GoogleAuthProvider.credential(JSON.stringify({ sub, email: address, name: "Rina Akter" }));

const register = (address = email, password = "secret1") =>
  createUserWithEmailAndPassword(auth, address, password);

/**
 * Uses a new page by default, so that signing in doesn't replace the user of `auth`.
 */
const signIn = (password: string, page = newPage()) =>
  signInWithEmailAndPassword(page, email, password);

/**
 * Compares only the SDK's error code, not its message.
 */
const refused = (answer: Promise<unknown>, code: string) =>
  expect(answer).rejects.toMatchObject({ code });

beforeAll(async () => {
  server = await serve(createAccountService(accounts));
});

afterAll(() => server.stop());

beforeEach(() => {
  auth = newPage();
  email = `person${++count}@example.com`;
});

describe("e-mail and password", () => {
  it("registers, stores the name and signs in again", async () => {
    const created = vi.fn();
    accounts.onCreate(created);
    // Registers in capitals. The checks below expect `email` in lower case, so they also cover the
    // conversion.
    const { user } = await register(email.toUpperCase());
    await updateProfile(user, { displayName: "রিনা 😀" });
    expect(created).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ email }));
    expect(user.metadata.creationTime).toBe(user.metadata.lastSignInTime);

    // The SDK gives these times as text with whole seconds, so a smaller step could leave both
    // texts equal.
    passed += 2000;
    const again = (await signIn("secret1")).user;
    expect(again).toMatchObject({ uid: user.uid, email, displayName: "রিনা 😀" });
    expect(again.emailVerified).toBe(false);
    expect(again.providerData.map(({ providerId }) => providerId)).toEqual(["password"]);
    expect(again.metadata.creationTime).not.toBe(again.metadata.lastSignInTime);
    // The Bangla letters and the emoji must survive the encoding of the token, not just the
    // database.
    expect(accounts.readToken(await again.getIdToken())).toMatchObject({
      uid: user.uid,
      email,
      name: "রিনা 😀",
    });
  });

  it("returns the error codes that the site distinguishes", async () => {
    await register();
    // The requests start while this list is built and run at the same time, so no case may depend
    // on another. "rina@example" fails for lack of a dot in the domain, "12345" is one character
    // too short, and `newPage(1)` points to a port where no server is expected.
    const cases: [string, Promise<unknown>][] = [
      ["auth/email-already-in-use", register()],
      ["auth/invalid-email", register("rina@example")],
      ["auth/invalid-email", sendPasswordResetEmail(auth, "rina@example")],
      ["auth/weak-password", register("new@example.com", "12345")],
      ["auth/invalid-credential", signIn("secret2")],
      ["auth/invalid-credential", signInWithEmailAndPassword(auth, "no@example.com", "secret1")],
      ["auth/network-request-failed", signIn("secret1", newPage(1))],
    ];
    await Promise.all(cases.map(([code, answer]) => refused(answer, code)));
  });

  it("limits simultaneous password checks", async () => {
    await register();
    // The 30 guesses and the right password go out together, without waiting for answers. More
    // than 20 of these 31 must be turned away unchecked. The right one may be among them, so its
    // result isn't tested.
    const guesses = Array.from({ length: 30 }, (_, at) => signIn(`guess${at}`));
    const answers = await Promise.allSettled([...guesses, signIn("secret1")]);
    // A successful sign-in becomes `false` here, which the filter below leaves out.
    const codes = answers.map((answer) => answer.status === "rejected" && answer.reason.code);
    expect(codes.filter((code) => code === "auth/too-many-requests").length).toBeGreaterThan(20);
  });

  it("refuses all passwords for some minutes after five wrong ones", async () => {
    await register();
    // Waits for each answer, so that these attempts meet the limit on wrong passwords and not the
    // one on simultaneous checks.
    for (let tries = 0; tries < 5; tries++) {
      await refused(signIn("guess"), "auth/invalid-credential");
    }
    // Even the right password is refused now, and it works again once six minutes have passed.
    await refused(signIn("secret1"), "auth/too-many-requests");
    passed += 6 * MINUTE;
    await signIn("secret1");
  });

  it("deletes an account or changes its password only soon after signing in", async () => {
    const { user } = await register();
    // Ten minutes are too long for a sensitive change, but the ID token itself is still valid. The
    // refusal is therefore about the sign-in time and not about the token.
    passed += 10 * MINUTE;
    const code = "auth/requires-recent-login";
    await refused(updatePassword(user, "secret2"), code);
    await refused(deleteUser(user), code);

    // A second session, opened before the password changes, shows below that the change ends it.
    const elsewhere = await signIn("secret1");
    await reauthenticateWithCredential(user, EmailAuthProvider.credential(email, "secret1"));
    await updatePassword(user, "secret2");
    // `true` forces a request to the server. Otherwise the SDK would return its cached token and
    // the ended session would go unnoticed.
    await refused(elsewhere.user.getIdToken(true), "auth/user-token-expired");
    await signIn("secret2");
    // Needs no further sign-in, because changing the password started a new session for this user.
    await deleteUser(user);
    expect(accounts.findByEmail(email)).toBeNull();
  });
});

describe("Google", () => {
  it("creates an account with a verified address, then finds it again", async () => {
    const first = (await signInWithCredential(auth, google(email))).user;
    expect(first).toMatchObject({ email, emailVerified: true, displayName: "Rina Akter" });
    expect(first.metadata.creationTime).toBe(first.metadata.lastSignInTime);
    // Has the same Google id, so the account is found by that id before its address is looked at.
    const second = (await signInWithCredential(newPage(), google(email))).user;
    expect(second.uid).toBe(first.uid);
  });

  it("joins the account with the same verified address, which keeps its password", async () => {
    // The address must be verified here. An unverified one would lose its password, as the next
    // test shows.
    const { uid } = await accounts.create({ email, password: "secret1", emailVerified: true });
    const { user } = await signInWithCredential(auth, google(email));
    expect(user.uid).toBe(uid);
    expect(user.providerData.map(({ providerId }) => providerId)).toEqual([
      "google.com",
      "password",
    ]);
    await signIn("secret1");
  });

  it("takes an unverified address over from the person who registered it", async () => {
    // Registering with a password leaves the address unverified, so this person hasn't proved that
    // it is theirs.
    const { user: stranger } = await register();
    const { user } = await signInWithCredential(newPage(), google(email));
    expect(user.uid).toBe(stranger.uid);
    await refused(signIn("secret1"), "auth/invalid-credential");
    await refused(stranger.getIdToken(true), "auth/user-token-expired");
    // The SDK signs the user out by itself when the server reports that the session has ended.
    expect(auth.currentUser).toBeNull();
  });

  it("can be linked from both sides, but only to one account", async () => {
    const { user } = await signInWithCredential(newPage(), google(`first-${email}`));
    // This request reaches `signUp` with an ID token, which accepts only the account's own
    // address. That's why the same `first-` address is used again.
    await linkWithCredential(user, EmailAuthProvider.credential(`first-${email}`, "secret1"));
    expect(accounts.get(user.uid)).toMatchObject({ hasPassword: true });

    const { user: second } = await register();
    // Now the other direction: an account with a password receives a Google identity.
    await linkWithCredential(second, google(email));
    expect(accounts.get(second.uid)).toMatchObject({ googleId: email, hasPassword: true });

    const { user: other } = await register(`other-${email}`);
    // The Google id already belongs to `second`, so a third account can't have it.
    await refused(linkWithCredential(other, google(email)), "auth/credential-already-in-use");
  });

  it("refuses invalid Google credentials", async () => {
    const nonsense = GoogleAuthProvider.credential("nonsense");
    await refused(signInWithCredential(auth, nonsense), "auth/invalid-credential");
  });
});

describe("the Google window", () => {
  const provider = new GoogleAuthProvider();

  /** Opens the pop-up's address and chooses an account there. */
  const choose = (address: string) =>
    vi.spyOn(window, "open").mockImplementation((opened) => {
      // Does the pop-up's work without a window: it fetches the address that the SDK wanted to
      // open, with the chosen account added. It then takes the message from the page's
      // `data-message` and dispatches it here, as if the pop-up had posted it.
      const url = new URL(String(opened));
      url.searchParams.set("email", address);
      fetch(url)
        .then((response) => response.text())
        .then((page) => {
          const main = new DOMParser().parseFromString(page, "text/html").querySelector("main");
          const data = JSON.parse(main?.dataset.message ?? "");
          window.dispatchEvent(new MessageEvent("message", { data }));
        });
      // The SDK keeps this object to watch and close the window. `closed` stays false, so the
      // result has to come from the message.
      return { closed: false, focus() {}, close() {} } as Window;
    });

  beforeAll(installLocalGoogle);

  it("signs in with the chosen account", async () => {
    // With `google`, the account gets a Google identity, so choosing it finds this account and its
    // stored name.
    await accounts.create({ email, name: "Karim", google: true });
    choose(email);
    const { user } = await signInWithPopup(auth, provider, browserPopupRedirectResolver);
    expect(user).toMatchObject({ email, displayName: "Karim" });
  });

  it("reports that it was closed", async () => {
    // An empty address stands for leaving the window without choosing an account.
    choose("");
    await refused(
      signInWithPopup(auth, provider, browserPopupRedirectResolver),
      "auth/popup-closed-by-user",
    );
  });

  it("confirms only the signed-in account, and renews the sign-in time", async () => {
    const { user } = await signInWithCredential(auth, google(email));
    // Reads the time from the token, as the rest of the server does. A refused token counts as 0,
    // which would make the comparison at the end fail or mean nothing, so `before` is read while
    // the token is valid.
    const signedInAt = async () => accounts.readToken(await user.getIdToken())?.signedInAt ?? 0;
    const before = await signedInAt();
    passed += 13 * 60 * MINUTE;

    // Confirming with another account must not create one. The SDK forbids creation in its
    // request, and it reports the missing account as a different user.
    choose(`stranger-${email}`);
    await refused(
      reauthenticateWithPopup(user, provider, browserPopupRedirectResolver),
      "auth/user-mismatch",
    );
    expect(accounts.findByEmail(`stranger-${email}`)).toBeNull();

    choose(email);
    await reauthenticateWithPopup(user, provider, browserPopupRedirectResolver);
    expect((await signedInAt()) - before).toBeGreaterThanOrEqual(13 * 60 * MINUTE);
  });
});

describe("letters", () => {
  // The newest letter comes first in the outbox. Without a letter or a link, `new URL` throws and
  // the test fails.
  const lastLink = () => new URL(outbox.list()[0]?.links?.[0] ?? "");

  const choosePassword = async (password: string) => {
    // Sends what the form on the letter's page would send, without using the SDK.
    const body = new URLSearchParams({ password });
    const response = await fetch(lastLink(), { method: "POST", body });
    return { status: response.status, text: await response.text() };
  };

  it("set a new password once, and end all older sessions", async () => {
    const { user } = await register();
    await sendPasswordResetEmail(newPage(), email, { url: "http://localhost/account" });
    expect(outbox.list()[0]).toMatchObject({ to: email });

    // A password that is too short doesn't use up the letter, so the next attempt with the same
    // link succeeds. After that the link is gone, and a third attempt gets status 410.
    expect((await choosePassword("short")).text).toContain("Use at least 6 characters.");
    expect((await choosePassword("secret2")).text).toContain('href="http://localhost/account"');
    expect((await choosePassword("secret3")).status).toBe(410);
    // The address counts as verified without a separate letter, because the link could only be
    // opened from its mailbox.
    expect((await signIn("secret2")).user.emailVerified).toBe(true);
    await refused(user.reload(), "auth/user-token-expired");
  });

  it("are written in the language of the page", async () => {
    await register();
    // The SDK sends this as the `x-firebase-locale` header, from which the service takes the
    // language of the letter.
    auth.languageCode = "bn";
    await sendPasswordResetEmail(auth, email);
    expect(outbox.list()[0]?.subject).toBe("Zemora-র নতুন পাসওয়ার্ড দিন");
    expect(await (await fetch(lastLink())).text()).toContain("পাসওয়ার্ড সেভ করুন");
  });

  it("link only to this site, regardless of the request", async () => {
    await register();
    await refused(
      sendPasswordResetEmail(auth, email, { url: "https://thief.example/sign-in" }),
      "auth/unauthorized-continue-uri",
    );
    const body = JSON.stringify({ requestType: "PASSWORD_RESET", email });
    const path = "/identitytoolkit.googleapis.com/v1/accounts:sendOobCode";
    // The `host` header names another site, which the link in the letter must not repeat. The body
    // is plain ASCII, so its length in characters is also its length in bytes.
    const headers = { host: "thief.example", "content-length": body.length };
    const { port } = server;
    await new Promise((resolve) =>
      request({ host: "127.0.0.1", port, path, method: "POST", headers }, resolve).end(body),
    );
    expect(outbox.list()[0]).toMatchObject({ to: email });
    // The link has to use the site's configured origin, whatever host the request named.
    expect(lastLink().origin).toBe(siteOrigin());
  });

  it("have links that expire", async () => {
    await register();
    await sendPasswordResetEmail(auth, email);
    passed += 61 * MINUTE;
    // The expired code is tried in both ways, through the SDK and on the letter's page, because
    // each reports it differently.
    const code = lastLink().searchParams.get("oobCode") ?? "";
    await refused(confirmPasswordReset(auth, code, "secret2"), "auth/expired-action-code");
    expect((await choosePassword("secret2")).status).toBe(410);
  });

  it("verify an address", async () => {
    const { user } = await register();
    await sendEmailVerification(user);
    const code = lastLink().searchParams.get("oobCode") ?? "";
    await applyActionCode(auth, code);
    // The user object keeps its old data until it is loaded again.
    await user.reload();
    expect(user.emailVerified).toBe(true);
    await refused(applyActionCode(auth, code), "auth/invalid-action-code");
  });

  it("don't reveal who has an account", async () => {
    // The request must succeed like one for a known address, so only the unchanged outbox shows
    // that nothing was sent.
    const sent = outbox.list().length;
    await sendPasswordResetEmail(auth, "nobody@example.com");
    expect(outbox.list()).toHaveLength(sent);
  });
});

describe("ID tokens", () => {
  it("are refused if forged, foreign or expired", async () => {
    const { user } = await register();
    const token = await user.getIdToken();
    const [header, payload = "", signature] = token.split(".");
    const claims = JSON.parse(atob(payload));
    // Changes the user in the claims but keeps the old signature. The parts of a token have no
    // padding, so the "=" signs are removed; otherwise the token might be refused for its form
    // alone.
    const forged = btoa(JSON.stringify({ ...claims, sub: "owner" })).replace(/=+$/, "");
    // A second set of accounts with its own database, which must not accept a token issued by the
    // first.
    const foreign = createAccounts(openDatabase(null), { outbox, passwordCost: 2 });

    expect(accounts.readToken(token)?.uid).toBe(user.uid);
    expect(accounts.readToken(undefined)).toBeNull();
    expect(accounts.readToken("owner")).toBeNull();
    expect(accounts.readToken(`${header}.${forged}.${signature}`)).toBeNull();
    expect(accounts.readToken(`${header}.${forged}.`)).toBeNull();
    // A refresh token must not pass as an ID token, although the same server issued it.
    expect(accounts.readToken(user.refreshToken)).toBeNull();
    expect(foreign.readToken(token)).toBeNull();
    passed += 61 * MINUTE;
    expect(accounts.readToken(token)).toBeNull();
    // The refresh token outlives the ID token and still gets a new one. `true` is needed because
    // the SDK's clock hasn't moved.
    expect(accounts.readToken(await user.getIdToken(true))?.uid).toBe(user.uid);
  });
});
