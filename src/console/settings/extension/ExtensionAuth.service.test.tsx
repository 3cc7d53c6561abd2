/*
 * Drives the sign-in page of the browser extension against a test backend, with Chrome's messaging
 * and the Google sign-in replaced by mocks. Each test chooses who is signed in, what Google would
 * open and how the extension answers, then reads the page's text and counts the messages sent. The
 * count matters as much as the text, since a message carries the member's tokens.
 */
import { cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { continueWithGoogle } from "../../../account/sign-in";
import { DONE } from "../../../lib/result";
import { auth } from "../../../platform/handles";
import { NO_PERMISSIONS } from "../../../staff/rules";
import { ExtensionAuth } from "./ExtensionAuth";

// Only the extension's id is replaced, so that the tests know whom to expect as receiver. Other
// settings keep their real values.
vi.mock("../../../platform/settings", async (original) => ({
  ...(await original<object>()),
  STAFF_EXTENSION_ID: "our-extension",
}));
vi.mock("../../../account/google-sign-in", () => ({ prepareGoogle: async () => {} }));
vi.mock("../../../account/sign-in", () => ({ continueWithGoogle: vi.fn() }));

const member = "sadia@example.com";
const customer = "mina@example.com";
// The address doubles as uid, which is why setStatus can file the team record under the address.
for (const email of [member, customer]) {
  await backend.accounts.create({ uid: email, email, password: "secret", emailVerified: true });
}
/**
 * Writes a record for the member alone; the customer never gets one. NO_PERMISSIONS shows that an
 * active member is let through without a single permission.
 */
const setStatus = (status: string) =>
  backend.store.write((batch) =>
    batch.set(`adminUsers/${member}`, { status, permissions: NO_PERMISSIONS }),
  );

const enter = (email: string) => signInWithEmailAndPassword(auth, email, "secret");
/**
 * Signs in for real with the test auth, so that the page's listener reports the new user just as
 * it does after a Google sign-in.
 */
const googleOpens = (email: string) =>
  vi.mocked(continueWithGoogle).mockImplementation(async () => {
    await enter(email);
    return DONE;
  });

type Reply = (reply: unknown) => void;
const send = vi.fn<(id: string, message: unknown, reply: Reply) => void>();
/**
 * Both fields are optional because the tests take them away. Chrome sets lastError while it runs
 * the reply callback of a message that failed.
 */
const runtime: { sendMessage?: typeof send; lastError?: object | undefined } = {};

const answerWith = (answer: unknown) =>
  send.mockImplementation((_id, _message, reply) => reply(answer));

const open = () =>
  render(
    <MemoryRouter>
      <ExtensionAuth />
    </MemoryRouter>,
  );
const press = async (name: string) => userEvent.click(await screen.findByRole("button", { name }));

// sendMessage is put back each time because the last test deletes it. The answer has to be set
// after mockReset, which drops it together with the recorded calls.
beforeEach(async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  vi.stubGlobal("chrome", { runtime });
  Object.assign(runtime, { sendMessage: send, lastError: undefined });
  send.mockReset();
  answerWith({ ok: true });
  setStatus("active");
  await signOut(auth);
});
afterEach(cleanup);

test("a member who is signed in is handed over at once, to our own extension", async () => {
  await enter(member);
  open();
  await screen.findByText("Extension connected");
  expect(send).toHaveBeenCalledOnce();
  // The third argument is the reply callback, which is left out of the comparison.
  expect(send.mock.calls[0]?.slice(0, 2)).toEqual([
    "our-extension",
    {
      type: "ZEMORA_EXT_AUTH",
      idToken: await auth.currentUser?.getIdToken(),
      refreshToken: auth.currentUser?.refreshToken,
      profile: { uid: member, name: "", email: member },
    },
  ]);
});

test.each([
  ["a customer", customer, "active"],
  ["a former member", member, "disabled"],
])("nothing of %s leaves the page, and another account may follow", async (_who, email, status) => {
  setStatus(status);
  await enter(email);
  open();
  await screen.findByText(`${email} is not an active Zemora admin account.`);
  expect(send).not.toHaveBeenCalled();

  setStatus("active");
  googleOpens(member);
  await press("Sign in with Google");
  await screen.findByText("Extension connected");
  expect(send).toHaveBeenCalledOnce();
});

test("a refusal is told, and the same account can try again", async () => {
  // The mock still answers { ok: true } here, yet the page has to show this error.
  runtime.lastError = { message: "Could not establish connection." };
  await enter(member);
  open();
  await screen.findByText("Could not establish connection.");
  runtime.lastError = undefined;
  answerWith({ ok: false });
  // The same member signs in again, so auth reports no change of user. The second and third
  // message therefore come from the sign-in button's own path.
  googleOpens(member);
  await press("Try again");
  await press("Sign in with Google");
  await screen.findByText(/^The Zemora extension didn’t accept the sign-in/);
  answerWith({ ok: true });
  await press("Try again");
  await press("Sign in with Google");
  await screen.findByText("Extension connected");
  expect(send).toHaveBeenCalledTimes(3);
});

test("another account takes the place of the first", async () => {
  await enter(member);
  open();
  // The button pressed next exists only once the first connection is done, so the single message
  // counted below is the member's.
  googleOpens(customer);
  await press("Connect a different account instead");
  await screen.findByText(`${customer} is not an active Zemora admin account.`);
  expect(send).toHaveBeenCalledOnce();
});

test("without the extension nothing is sent", async () => {
  delete runtime.sendMessage;
  await enter(member);
  open();
  await screen.findByText("Open this from the extension");
  await waitFor(() =>
    expect(screen.getByRole("link", { name: "Download the extension →" })).toHaveProperty(
      "pathname",
      "/zemora-extension.zip",
    ),
  );
});
