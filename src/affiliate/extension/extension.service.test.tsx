/*
 * Runs the two connection pages with simulated extensions: say plays the extension's side, and a
 * mock of window.postMessage records what the page sends, which heard then filters by type.
 * Accounts and stored data are created once and shared by the tests, while the page, the timers,
 * the recorded messages and the session are reset around each test. A typical test signs in, opens
 * a page, announces the extension with READY, and then checks both the messages sent and the text
 * on the screen.
 */
import { act, cleanup, fireEvent, render, screen, waitFor } from "@testing-library/react";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { createMemoryRouter, RouterProvider } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { auth } from "../../platform/handles";
import { AffiliateExtensionPage } from "./AffiliateExtensionPage";
import { ExtensionConnectPage } from "./ExtensionConnectPage";

// The uid is also the part of the address before the @, which signIn relies on to build the email
// from a short name.
await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });
await backend.accounts.create({ uid: "rafi", email: "rafi@example.com", password: "secret" });
// Only mina has a full name, so the tests with rafi also cover an account that is shown by its
// email.
backend.store.write((batch) => batch.set("v4Users/mina", { fullName: "Mina Rahman" }));

const signIn = (name: string) => signInWithEmailAndPassword(auth, `${name}@example.com`, "secret");

/** Simulates a message from the extension's script to the page. */
const say = (message: object, from: Partial<MessageEventInit> = {}) =>
  act(async () => {
    // The event is dispatched directly because postMessage is mocked and delivers nothing. The
    // order of the spreads matters: message can replace the default sender name, and from can
    // replace the window or the origin, which lets a test forge one property at a time.
    window.dispatchEvent(
      new MessageEvent("message", {
        source: window,
        origin: location.origin,
        data: { source: "zemora-ext", ...message },
        ...from,
      }),
    );
  });

const postMessage = vi.fn();

/**
 * Needed because the page sends other messages as well, so counting the mock's calls as a whole
 * would not count attempts to connect.
 */
const heard = (type: string) =>
  postMessage.mock.calls.map(([message]) => message).filter((message) => message.type === type);

beforeEach(() => {
  // Without the reset, the counts of CONNECT messages would include those of earlier tests.
  postMessage.mockReset();
  window.postMessage = postMessage;
});
afterEach(async () => {
  // The page is removed before the sign-out, so that it doesn't react to the change of user after
  // its test has ended. Real timers come back here even if the test failed halfway.
  cleanup();
  vi.useRealTimers();
  await signOut(auth);
});

const openPage = (path: string) =>
  render(
    <RouterProvider
      router={createMemoryRouter(
        [
          { path: "/extension/connect", element: <ExtensionConnectPage /> },
          { path: "/affiliate/extension", element: <AffiliateExtensionPage /> },
        ],
        { initialEntries: [path] },
      )}
    />,
  );
const open = (search = "") => openPage(`/extension/connect${search}`);

test("only the extension's own messages from this page are heard", async () => {
  await signIn("mina");
  open();
  await screen.findByText(/^We can’t see the Zemora extension/);
  // Each of these three messages breaks exactly one condition: the origin, the window that sent
  // it, and the sender's name. The last carries the name of the other extension, which must not
  // make this one look installed.
  await say({ type: "READY", version: "1.2" }, { origin: "https://elsewhere.example" });
  await say({ type: "READY", version: "1.2" }, { source: null });
  await say({ type: "READY", version: "1.2", source: "zem-aff-ext" });
  expect(screen.getByText(/^We can’t see the Zemora extension/)).toBeDefined();
  // An extension that announces itself with an empty version still counts as installed and is
  // shown as v1.
  await say({ type: "READY", version: "" });
  await screen.findByText("Chrome extension · v1 installed");
  // Checks the second argument of each message sent so far, so that nothing goes out with "*" or
  // another site as its target.
  for (const [, target] of postMessage.mock.calls) expect(target).toBe(location.origin);
});

test("the extension gets the account, and the page goes on naming that one", async () => {
  await signIn("mina");
  open();
  await say({ type: "READY", version: "1.2" });
  await screen.findByText("Mina Rahman");
  fireEvent.click(screen.getByRole("button", { name: "Connect this account" }));
  await waitFor(() => expect(heard("CONNECT")).toHaveLength(1));
  // Compares the whole message, so a field added to the payload or left out of it fails the test.
  // The tokens are read from the current session, since they differ from run to run.
  expect(heard("CONNECT")[0]).toEqual({
    source: "zemora-web",
    type: "CONNECT",
    payload: {
      uid: "mina",
      email: "mina@example.com",
      name: "Mina Rahman",
      idToken: await auth.currentUser?.getIdToken(),
      refreshToken: auth.currentUser?.refreshToken,
    },
  });
  await say({ type: "CONNECTED" });
  expect(screen.getByText(/works as mina@example\.com/)).toBeDefined();

  // Changes the site's user while the extension remains connected. The page must still name mina,
  // whose account the extension holds, and turns to rafi only after DISCONNECTED.
  await act(() => signOut(auth));
  await act(() => signIn("rafi"));
  expect(screen.getByText(/works as mina@example\.com/)).toBeDefined();
  fireEvent.click(screen.getByRole("button", { name: "Disconnect instead" }));
  expect(heard("DISCONNECT")).toHaveLength(1);
  await say({ type: "DISCONNECTED" });
  await screen.findByText("Disconnected. The extension no longer uses any account.");
  expect(screen.getByText("rafi@example.com · Buyer account")).toBeDefined();
});

test("a refusal is told, and silence after six seconds of its own attempt", async () => {
  await signIn("mina");
  open();
  await say({ type: "READY", version: "1.2" });
  const connect = async () => {
    // The mock keeps the messages of earlier attempts, so success means one more than before and
    // not exactly one.
    const before = heard("CONNECT").length;
    fireEvent.click(screen.getByRole("button", { name: "Connect this account" }));
    await vi.waitFor(() => expect(heard("CONNECT")).toHaveLength(before + 1));
  };
  await screen.findByRole("button", { name: "Connect this account" });
  // Switched on only after the button has been found, and limited to the two functions that the
  // test needs to control, so other timing keeps running.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  const wait = (ms: number) => act(async () => vi.advanceTimersByTime(ms));

  await connect();
  await wait(4_000);
  await say({ type: "CONNECT_FAILED", error: "" });
  expect(screen.getByRole("alert").textContent).toBe(
    "The extension did not accept the connection.",
  );
  // The second attempt starts 4 seconds after the first. Were the first one's timer still running,
  // it would end 2 seconds into this attempt, and the check at 5.9 seconds would find an alert. At
  // 6.1 seconds the attempt's own timer has run out.
  await connect();
  await wait(5_900);
  expect(screen.queryByRole("alert")).toBeNull();
  await wait(200);
  expect(screen.getByRole("alert").textContent).toMatch(/^The extension didn’t answer/);
  // An answer that comes after the time limit still counts and replaces the message about silence.
  await say({ type: "CONNECTED" });
  expect(screen.getByRole("heading", { name: "Connected" })).toBeDefined();
});

test("a page that the extension has opened connects by itself, once", async () => {
  open("?auto=1&welcome=1");
  await say({ type: "READY", version: "1.2" });
  await screen.findByText("Installed! One last step — connect your account.");
  const signInLink = screen.getByRole("link", { name: "Sign in to connect" });
  expect(signInLink.getAttribute("href")).toBe("/sign-in?returnTo=%2Fextension%2Fconnect");
  // The request to connect automatically has to wait while nobody is signed in, even though the
  // extension is already there.
  expect(heard("CONNECT")).toEqual([]);

  await act(() => signIn("mina"));
  await waitFor(() => expect(heard("CONNECT")).toHaveLength(1));
  await say({ type: "CONNECTED" });
  expect(screen.queryByText(/^Installed!/)).toBeNull();
  // Connecting by itself happens once per opened page: after a disconnection, a new user must
  // press the button, so the count stays at 1.
  await say({ type: "DISCONNECTED" });
  await act(() => signIn("rafi"));
  await screen.findByText("rafi@example.com · Buyer account");
  expect(heard("CONNECT")).toHaveLength(1);
});

test("the affiliates' extension connects to approved affiliates alone", async () => {
  backend.store.write((batch) => {
    batch.set("affiliates/mina", { status: "approved", code: "MINA" });
    batch.set("affiliates/rafi", { status: "pending" });
  });
  // Its source replaces the default in say, which makes the message come from the affiliates'
  // extension.
  const ready = { source: "zem-aff-ext", type: "READY", version: "1.0" };
  await signIn("rafi");
  openPage("/affiliate/extension?auto=1&welcome=1");
  await say(ready);
  await screen.findByRole("link", { name: "See my request" });
  expect(heard("CONNECT")).toEqual([]);

  // The page stays open through the change of account, so the automatic attempt that rafi's
  // pending status held back must start once mina, who is approved, signs in.
  await act(() => signOut(auth));
  await act(() => signIn("mina"));
  await waitFor(() => expect(heard("CONNECT")).toHaveLength(1));
  expect(heard("CONNECT")[0]).toMatchObject({ source: "zem-aff-web", payload: { uid: "mina" } });
  await say({ source: "zem-aff-ext", type: "CONNECTED" });
  expect(screen.getByText("Connected as mina@example.com")).toBeDefined();
  await say({ source: "zem-aff-ext", type: "DISCONNECTED" });
  expect(screen.getByText(/^Extension found \(v1\.0\)\. .+ · code MINA\.$/)).toBeDefined();
  expect(screen.queryByText(/^Installed!/)).toBeNull();
});
