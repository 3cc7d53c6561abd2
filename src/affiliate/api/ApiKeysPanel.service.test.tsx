/*
 * Runs ApiKeysPanel against a test backend, with a real sign-in and real reads through
 * loadAffiliateMe. One account, created before the tests, serves both of them, and open() sets its
 * API permission, signs in and renders. Keys made in the first test are not removed at its end,
 * which the second one builds on.
 */
import { cleanup, fireEvent, render, screen, waitFor } from "@testing-library/react";
import { signInWithEmailAndPassword } from "firebase/auth";
import { useState } from "react";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { auth } from "../../platform/handles";
import { loadAffiliateMe } from "../call-affiliate";
import type { AffiliateMeResult } from "../operations";
import { ApiKeysPanel } from "./ApiKeysPanel";

await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });
const setAffiliate = (apiEnabled: boolean) =>
  backend.store.write((batch) =>
    batch.set("affiliates/mina", { status: "approved", code: "MINA", apiEnabled }),
  );

afterEach(cleanup);

async function readMe(): Promise<AffiliateMeResult> {
  const answer = await loadAffiliateMe();
  if (!answer.ok) throw new Error("Mina's account can't be read.");
  return answer.data;
}

/**
 * Plays the part of the panel's parent: reload reads the account again and puts it in state, so
 * new and deleted keys reach the panel as props.
 */
function Panel({ start }: { start: AffiliateMeResult }) {
  const [me, setMe] = useState(start);
  return (
    <MemoryRouter>
      <ApiKeysPanel me={me} reload={async () => setMe(await readMe())} />
    </MemoryRouter>
  );
}

/**
 * The order matters: the permission is written before it is read, and readMe needs the signed-in
 * user.
 */
async function open(apiEnabled = true) {
  setAffiliate(apiEnabled);
  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
  render(<Panel start={await readMe()} />);
}

const makeButton = () => screen.getByRole<HTMLButtonElement>("button", { name: "Make API key" });

test("a key is shown once; with three of them one has to go first", async () => {
  await open();
  fireEvent.click(makeButton());
  // The pattern needs word characters up to the end, so it matches the full key but not the row's
  // shortened form, which contains "…".
  const { textContent: key } = await screen.findByText(/^zem_\w+_\w+$/);
  await screen.findByText("My key");
  expect(screen.getByText(/· used never$/)).toBeDefined();

  // Rendering afresh drops the panel's state, so what is visible now comes from the backend alone.
  cleanup();
  await open();
  const [, id, secret = ""] = key?.split("_") ?? [];
  expect(screen.getByText(`zem_${id}_…${secret.slice(-4)}`)).toBeDefined();
  expect(document.body.textContent).not.toContain(secret);

  for (const name of ["Website", "Sheet"]) {
    fireEvent.change(screen.getByLabelText("Key name"), { target: { value: name } });
    fireEvent.click(makeButton());
    await screen.findByText(name);
  }
  await screen.findByText("You can have 3 keys. Delete one to make another.");
  expect(makeButton().disabled).toBe(true);
  fireEvent.click(screen.getByRole("button", { name: "Delete Website" }));
  await waitFor(() => expect(makeButton().disabled).toBe(false));
  expect(screen.queryByText("Website")).toBeNull();
});

test("whoever may not use the API reads how to get it, whatever keys they have", async () => {
  // "My key" and "Sheet" are left over from the first test, so the missing "Sheet" below shows
  // that the permission decides, not the number of keys.
  await open(false);
  expect(screen.getByRole("link", { name: "Read the API guide" })).toBeDefined();
  expect(screen.queryByText("Sheet")).toBeNull();
});
