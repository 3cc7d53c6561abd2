/*
 * Runs the address functions against the backend store, signed in as one customer for the whole
 * file, and reads the stored records back. The first test follows the default mark through adding,
 * deleting and switching; the second checks that a failed save is not sent later.
 */
import { signInWithEmailAndPassword } from "firebase/auth";
import { disableNetwork, enableNetwork } from "firebase/firestore";
import { afterEach, expect, test, vi } from "vitest";
import { editOf } from "../lib/record-edit";
import { auth, db } from "../platform/handles";
import {
  addV4Address,
  deleteV4Address,
  setV4DefaultAddress,
  updateV4Address,
} from "./change-addresses";

await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });
await signInWithEmailAndPassword(auth, "mina@example.com", "secret");

const stored = () => backend.store.find({ collection: "v4Addresses" }).map(({ data }) => data);
const defaults = () =>
  stored()
    .filter(({ isDefault }) => isDefault)
    .map(({ label }) => label);

afterEach(() => {
  // Relies on the `id` that `addV4Address` also writes into the record itself.
  for (const { id } of stored()) backend.store.write((batch) => batch.delete(`v4Addresses/${id}`));
});

/**
 * The blanks are there to be trimmed: the label is stored without them, and a postal code of
 * nothing but blanks is not stored at all.
 */
const input = (label: string) => ({
  label: ` ${label} `,
  recipientName: "Mina",
  phone: "0171",
  district: "Dhaka",
  area: "Dhanmondi",
  street: "Road 5",
  postalCode: "  ",
});

async function add(label: string): Promise<string> {
  const added = await addV4Address("mina", input(label));
  return added.ok ? added.data : "";
}

test("there is always exactly one default address", async () => {
  const home = await add("Home");
  const office = await add("Office");
  const parents = await add("Parents");
  expect(defaults()).toEqual(["Home"]);
  expect(stored()[0]).not.toHaveProperty("postalCode");

  // Home was the default. Parents was added after Office, so it is the newest one left and takes
  // over.
  await deleteV4Address("mina", home);
  expect(defaults()).toEqual(["Parents"]);
  await setV4DefaultAddress("mina", office);
  expect(defaults()).toEqual(["Office"]);
  await deleteV4Address("mina", parents);
  expect(defaults()).toEqual(["Office"]);
  const typed = input("Office");
  const edit = editOf(typed, { ...typed, label: "Work ", postalCode: "1205" });
  expect(await updateV4Address(office, edit)).toEqual({
    ok: true,
    data: office,
  });
  expect(stored()).toMatchObject([{ label: "Work", postalCode: "1205", isDefault: true }]);
});

test("without a connection nothing is kept for later", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  await disableNetwork(db);
  expect(await addV4Address("mina", input("Home"))).toMatchObject({
    ok: false,
    reason: { en: "No answer came. Check your connection and try again." },
  });
  await enableNetwork(db);
  // Leaves time for a queued write to arrive after the reconnect; without the wait the empty store
  // would prove little.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(stored()).toEqual([]);
});
