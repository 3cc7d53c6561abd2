/*
 * Runs the sign-in functions with the Firebase client against a simulated backend, and checks the
 * result, the signed-in user, the stored profile and the reported events. The Capacitor mock makes
 * the code believe it runs in the phone app, so Google sign-in gets its credential from a plug-in.
 * Lost answers and refused writes are staged to test that an account doesn't end up without its
 * profile. Each test ends signed out, because the next one reads whoever is signed in.
 */
import { cleanup, renderHook, waitFor } from "@testing-library/react";
import { signOut } from "firebase/auth";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { trackEvent } from "../base/track-event";
import { auth } from "../platform/handles";
import { updateV4UserProfile } from "./change-profile";
import { keepLanguage } from "./keep-language";
import { useV4UserProfile } from "./live-profile";
import {
  continueWithGoogle,
  registerWithEmail,
  sendPasswordReset,
  signInWithEmail,
} from "./sign-in";

vi.mock("../base/track-event");

/** Simulates the phone app, whose sign-in plug-in returns `credential`. */
const phoneApp = vi.hoisted(() => ({
  plugins: ["FirebaseAuthentication"],
  credential: null as { idToken?: string } | null,
}));
vi.mock("@capacitor/core", () => ({
  Capacitor: {
    isNativePlatform: () => true,
    isPluginAvailable: (name: string) => phoneApp.plugins.includes(name),
  },
  // The credential is read at the time of the call, so a test can change it after the modules have
  // loaded.
  registerPlugin: () => ({
    signInWithGoogle: async () => ({ credential: phoneApp.credential }),
  }),
}));

beforeEach(() => {
  vi.clearAllMocks();
  vi.spyOn(console, "error").mockImplementation(() => {});
  vi.spyOn(console, "warn").mockImplementation(() => {});
});
afterEach(async () => {
  cleanup();
  await signOut(auth);
});

const mina = {
  email: "  mina@zemora.example ",
  password: "secret",
  fullName: "Mina Rahman",
  phone: "017",
};

/**
 * Throws instead of returning null, so a test that lost its user fails with a clear cause.
 */
const signedIn = () => {
  if (!auth.currentUser) throw new Error("Nobody is signed in.");
  return auth.currentUser;
};
const storedProfile = () => backend.store.get(`v4Users/${signedIn().uid}`);

test("registering creates the account and its profile; a second time says why not", async () => {
  expect(await registerWithEmail(mina)).toEqual({ ok: true });
  expect(signedIn()).toMatchObject({ email: "mina@zemora.example", displayName: "Mina Rahman" });
  expect(storedProfile()).toMatchObject({
    uid: signedIn().uid,
    email: "mina@zemora.example",
    fullName: "Mina Rahman",
    phone: "017",
    role: "customer",
    isSellerApproved: false,
    sellerApplicationStatus: "none",
  });
  // Checked before the second attempt, which is refused and so must not be counted as a
  // registration.
  expect(trackEvent).toHaveBeenCalledExactlyOnceWith({ name: "sign_up", method: "email" });

  expect(await registerWithEmail(mina)).toMatchObject({
    ok: false,
    reason: "An account already exists with this email. Try signing in instead.",
  });
});

/**
 * Loses the answer to one request. The request is really sent and the backend acts on it, but the
 * caller sees the error that fetch gives when the network fails. Requests for other operations
 * pass through unharmed.
 */
function loseAnswer(operation: string) {
  const send = globalThis.fetch;
  const network = vi.spyOn(globalThis, "fetch").mockImplementation(async (...request) => {
    const answer = await send(...request);
    if (!String(request[0]).includes(operation)) return answer;
    // Restored before throwing, so the next request of the same kind gets its answer.
    network.mockRestore();
    throw new TypeError("Failed to fetch");
  });
}

test("who registers again because no answer came has the account, with its profile", async () => {
  const slowly = { ...mina, email: "slow@zemora.example" };
  // In the first round the account is created but the answer is lost. In the second, signing up
  // finds the address in use, so createAccount signs in, and that answer is lost too. Both rounds
  // must report the network, not an existing account.
  for (const operation of ["signUp", "signInWithPassword"]) {
    loseAnswer(operation);
    expect(await registerWithEmail(slowly)).toMatchObject({
      ok: false,
      reason: "Network error — check your connection and try again.",
    });
  }

  // The address is remembered as unanswered, so a sign-in is tried, but the password doesn't fit.
  // The user then sees the first error, that the account exists.
  expect(await registerWithEmail({ ...slowly, password: "another" })).toMatchObject({
    ok: false,
    reason: "An account already exists with this email. Try signing in instead.",
  });
  // With the right password the fallback sign-in succeeds, and the profile is stored as for a
  // fresh account.
  expect(await registerWithEmail(slowly)).toEqual({ ok: true });
  expect(storedProfile()).toMatchObject({ fullName: "Mina Rahman", phone: "017" });
});

test("who signs in because no answer came has the profile with everything typed", async () => {
  const email = "lost@zemora.example";
  loseAnswer("signUp");
  expect(await registerWithEmail({ ...mina, email })).toMatchObject({ ok: false });
  // Signing in carries no name or phone number. They can come only from the draft that
  // registerWithEmail saves before it creates the account.
  await signInWithEmail(email, "secret");
  await keepLanguage(signedIn(), "bn");
  expect(storedProfile()).toMatchObject({ fullName: "Mina Rahman", phone: "017" });
});

test("a profile that could not be saved at once is saved later, and registration succeeds", async () => {
  const setStatus = (uid: string, status: string) =>
    backend.store.write((batch) => batch.set(`users/${uid}`, { status }));
  // The account is suspended the moment it is created, so the write of its profile is refused. The
  // check of the address keeps other accounts out of this.
  backend.accounts.onCreate(({ uid, email }) => {
    if (email === "late@zemora.example") setStatus(uid, "suspended");
  });
  expect(await registerWithEmail({ ...mina, email: "late@zemora.example" })).toEqual({ ok: true });
  expect(storedProfile()).toBeNull();

  // Once the account is active, a retry that `introduce` has scheduled stores the profile with no
  // further call from the test.
  setStatus(signedIn().uid, "active");
  const complete = { fullName: "Mina Rahman", phone: "017" };
  await waitFor(() => expect(storedProfile()).toMatchObject(complete));
});

// A wrong password and an unknown address give the same sentence, so the answer doesn't tell
// whether an account exists.
test.each([
  ["mina@zemora.example", "wrong", "Incorrect email or password."],
  ["nobody@zemora.example", "secret", "Incorrect email or password."],
  ["mina", "secret", "Enter a valid email address."],
])("signing in as %s with %s is refused", async (email, password, reason) => {
  expect(await signInWithEmail(email, password)).toMatchObject({ ok: false, reason });
});

test("a letter to reset the password goes to the trimmed address", async () => {
  expect(await sendPasswordReset(" mina@zemora.example ")).toEqual({ ok: true });
  expect(backend.outbox.list()).toMatchObject([{ to: "mina@zemora.example" }]);
});

test("people change their own fields of the profile, which begins with the first change", async () => {
  // Made directly in the backend, so registerWithEmail hasn't stored a profile for this account.
  await backend.accounts.create({ email: "new@zemora.example", password: "secret", name: "New" });
  await signInWithEmail("new@zemora.example", "secret");
  const user = signedIn();
  const { result } = renderHook(() => useV4UserProfile(user.uid));
  expect(result.current).toMatchObject({ value: null, loading: true });
  // A null value with `loading` false means that there is no profile, as opposed to one still on
  // its way.
  await waitFor(() => expect(result.current).toMatchObject({ value: null, loading: false }));

  // `was` holds the values before the edit and `now` those after it. The Bengali digits of the
  // phone number are stored as 01711-000001, while the address keeps its digit as typed. The name
  // isn't among the changes and comes from the account.
  const was = { address: "", phone: "" };
  const now = { address: "Road ১, Dhaka", phone: "০১৭১১-০০০০০১" };
  expect(await updateV4UserProfile(user, { was, now })).toEqual({ ok: true });
  const changed = {
    fullName: "New",
    phone: "01711-000001",
    address: "Road ১, Dhaka",
    isSellerApproved: false,
    role: "customer",
  };
  await waitFor(() => expect(result.current.value).toMatchObject(changed));

  // The user object is still at hand, but after signing out the write must fail, with a sentence
  // fit to show.
  await signOut(auth);
  expect(await updateV4UserProfile(user, { was, now })).toEqual({
    ok: false,
    reason: "Could not save your changes. Refresh and try again.",
  });
});

test("the first Google sign-in is a new account, the next one is not", async () => {
  const idToken = JSON.stringify({ sub: "g1", email: "rafi@zemora.example", name: "Rafi" });
  phoneApp.credential = { idToken };
  expect(await continueWithGoogle()).toEqual({ ok: true });
  expect(storedProfile()).toMatchObject({ fullName: "Rafi", email: "rafi@zemora.example" });
  expect(trackEvent).toHaveBeenCalledExactlyOnceWith({ name: "sign_up", method: "google" });

  await signOut(auth);
  // The platform stores these times in whole seconds.
  await new Promise((resolve) => setTimeout(resolve, 1_000));
  expect(await continueWithGoogle()).toEqual({ ok: true });
  // Still the one call from the first sign-in: the creation time and the last sign-in time now
  // differ, so the account no longer counts as new.
  expect(trackEvent).toHaveBeenCalledTimes(1);
});

test("Google's window closed says nothing; an app that is too old says what to do", async () => {
  phoneApp.credential = null;
  expect(await continueWithGoogle()).toEqual({ ok: false, reason: "" });

  // The emptied list stays that way, so a test added below that needs the plug-in has to set it
  // again.
  phoneApp.plugins = [];
  expect(await continueWithGoogle()).toMatchObject({
    ok: false,
    reason: "Please update the Zemora app to sign in with Google, or sign in with email.",
  });
});
