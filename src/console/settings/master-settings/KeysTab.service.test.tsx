/*
 * Drives the keys tab and the old-data tab as a user would, with clicks and typed text, and checks
 * both the screen and what the `backend` global has stored. One owner account is created and
 * signed in before the tests, and they all share it. Failures are made by spying on single
 * handlers after the screen has loaded, so the calls before that point and the other handlers
 * still run for real. Each spy is restored inside its test, and `cleanup` unmounts the screen
 * after each one.
 */
import { cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { afterEach, expect, test, vi } from "vitest";
import { handlers } from "../../../../backend/operations";
import { auth } from "../../../platform/handles";
import { OWNER_EMAILS } from "../../../platform/settings";
import { KeysTab } from "./KeysTab";
import { OldP2pDataTab } from "./OldP2pDataTab";

const [email = ""] = OWNER_EMAILS;
// The account has to exist before the sign-in below. Both are awaited at the top level, so no test
// starts signed out.
await backend.accounts.create({ uid: "owner", email, password: "secret", emailVerified: true });
await signInWithEmailAndPassword(auth, email, "secret");
afterEach(cleanup);

const press = (name: string) => userEvent.click(screen.getByRole("button", { name }));
const button = (name: string) => screen.getByRole<HTMLButtonElement>("button", { name });

test("a new key's address stays in view, even when the keys can't be read afterwards", async () => {
  render(<KeysTab />);
  await screen.findAllByText("Not set up");
  await press("Make a key");
  await press("Cancel");
  await press("Make a key");
  // The spy goes in after the first load, so only the read that follows the key making fails. The
  // rotation itself still reaches its real handler.
  vi.spyOn(handlers, "adminSecretsStatus").mockImplementation(() => {
    throw new Error("The line is down");
  });
  await press("Yes, make a new key");
  const address = (await screen.findByText(/\?key=/)).textContent ?? "";
  expect((await screen.findByRole("alert")).textContent).toBe("Could not read the keys.");
  expect(screen.getByText(address)).toBeDefined();

  // Mounting again drops the component's state, and with it the full address. Only the last four
  // characters can come back from the server, and they match the end of the address.
  vi.restoreAllMocks();
  cleanup();
  render(<KeysTab />);
  expect(await screen.findByText(new RegExp(`ends ${address.slice(-4)}`))).toBeDefined();
  expect(screen.queryByText(/\?key=/)).toBeNull();
  await press("Make a new key");
  expect(screen.getByText("The old key stops working at once. Continue?")).toBeDefined();
});

test("whoever gets no answer hears that the old key has stopped", async () => {
  render(<KeysTab />);
  // The button's label depends on whether a key exists already, so the pattern takes both "Make a
  // key" and "Make a new key".
  await press((await screen.findByRole("button", { name: /^Make a/ })).textContent ?? "");
  // The real handler is kept before the spy replaces it. The mock runs it and then throws, so the
  // key changes while the caller sees a failure.
  const make = handlers.adminRotatePaymentSmsKey;
  vi.spyOn(handlers, "adminRotatePaymentSmsKey").mockImplementation((nothing, context) => {
    make(nothing, context);
    throw new Error("The line is down");
  });
  await press("Yes, make a new key");
  expect((await screen.findByRole("alert")).textContent).toContain("The old key has stopped");
  vi.restoreAllMocks();
  await press("Make a new key");
  await press("Yes, make a new key");
  expect(await screen.findByText(/\?key=/)).toBeDefined();
  expect(screen.queryByRole("alert")).toBeNull();
});

test("the courier's login is sent once, and the form forgets it", async () => {
  render(<KeysTab />);
  const secret = await screen.findByLabelText<HTMLInputElement>("Client secret");
  await userEvent.type(screen.getByLabelText("Client ID"), "zemora");
  await userEvent.type(screen.getByLabelText("Merchant email"), "a@example.com");
  await userEvent.type(screen.getByLabelText("Merchant password"), "word");
  // The store ID is empty too, but it is optional: the missing secret alone keeps the button
  // disabled.
  expect(button("Save Pathao login").disabled).toBe(true);
  await userEvent.type(secret, "s3cret");
  await userEvent.click(screen.getByLabelText("Test mode (sandbox)"));
  await press("Save Pathao login");
  expect(await screen.findByText(/store — · test mode/)).toBeDefined();
  expect(secret.value).toBe("");
  expect(backend.store.get("secrets/pathao")).toMatchObject({ clientSecret: "s3cret" });
});

test("old data is deleted after a backup, and a typed word", async () => {
  const files: Blob[] = [];
  // Catches the Blob that the download hands over, so the test can count the saved files.
  Object.assign(URL, {
    createObjectURL: (file: Blob) => {
      files.push(file);
      return "#";
    },
    revokeObjectURL() {},
  });
  backend.documents.setAll([["trips/t1", { from: "Tokyo" }]]);
  render(<OldP2pDataTab />);
  expect(await screen.findByText(/none yet/)).toBeDefined();
  expect(screen.getByText("Make a backup first.")).toBeDefined();
  const word = screen.getByLabelText<HTMLInputElement>("Type DELETE");
  expect(word.disabled).toBe(true);

  await press("Back up now");
  await screen.findByText("Ready for delete");
  expect(files).toHaveLength(1);
  // Case matters but outer spaces don't: "delete" is refused, " DELETE " is accepted.
  await userEvent.type(word, "delete");
  expect(button("Delete old P2P data").disabled).toBe(true);
  await userEvent.clear(word);
  await userEvent.type(word, " DELETE ");
  await press("Delete old P2P data");
  await screen.findByText(/^Deleted\. The old P2P data is gone/);
  expect(backend.store.get("trips/t1")).toBeNull();
  // The message is set while the action still runs, so the button may be enabled a moment later.
  await waitFor(() => expect(button("Back up now").disabled).toBe(false));
});
