/*
 * Drives the addresses page as a customer would, with clicks and typing, and checks both the cards
 * and the backend store. Two accounts are created once for the whole file; before each test "mina"
 * gets two fresh addresses and is signed in, while "rafi" has none. After each test the page is
 * unmounted, the user is signed out and the address collection is emptied, so no test builds on
 * the addresses of another.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { auth } from "../../platform/handles";
import { DeliveryAddressesPage } from "./DeliveryAddressesPage";

for (const uid of ["mina", "rafi"]) {
  await backend.accounts.create({ uid, email: `${uid}@example.com`, password: "secret" });
}
const signIn = (uid: string) => signInWithEmailAndPassword(auth, `${uid}@example.com`, "secret");

const address = (userId: string, label: string, more: object = {}) => ({
  userId,
  label,
  recipientName: "Mina",
  phone: "0171",
  isDefault: false,
  street: "Road 5",
  area: "Dhanmondi",
  district: "Dhaka",
  createdAt: 1,
  ...more,
});

beforeEach(async () => {
  // Replaces the native dialog methods with ones that just switch `open`, which is enough for the
  // form inside to be found and used.
  HTMLDialogElement.prototype.showModal = function () {
    this.open = true;
  };
  HTMLDialogElement.prototype.close = function () {
    this.open = false;
  };
  // Home is the older one, with `createdAt` 1 against 2, but it is the default, so the list has to
  // begin with it.
  backend.store.write((batch) => {
    batch.set("v4Addresses/parents", address("mina", "Parents", { createdAt: 2 }));
    batch.set("v4Addresses/home", address("mina", "Home", { isDefault: true, postalCode: "1205" }));
  });
  await signIn("mina");
});
afterEach(async () => {
  cleanup();
  await signOut(auth);
  backend.store.write((batch) => {
    // Searches the collection instead of naming the two paths, because a test may have added an
    // address with a generated id.
    for (const { path } of backend.store.find({ collection: "v4Addresses" })) batch.delete(path);
  });
});

const open = () =>
  render(
    <MemoryRouter initialEntries={["/account/addresses"]}>
      <DeliveryAddressesPage />
    </MemoryRouter>,
  );

const main = () => within(screen.getByRole("main"));
const labels = () =>
  main()
    .queryAllByRole("heading", { level: 2 })
    .map(({ textContent }) => textContent);
/**
 * Narrows the queries to one card, since buttons such as "Remove" appear on each of them. The
 * lookup runs anew on every call, so it finds the card as it is currently rendered.
 */
const card = (label: string) =>
  within(screen.getByRole("heading", { name: label }).closest("li") as HTMLElement);

test("a customer adds an address, makes it the default and removes another", async () => {
  open();
  await waitFor(() => expect(labels()).toEqual(["Home", "Parents"]));
  expect(card("Home").getByText("Road 5, Dhanmondi, Dhaka — 1205")).toBeDefined();
  expect(card("Home").queryByRole("button", { name: "Set as Default" })).toBeNull();

  await userEvent.click(screen.getByRole("button", { name: "+ Add New Address" }));
  const dialog = within(screen.getByRole("dialog", { hidden: true }));
  const type = (field: string, text: string) => userEvent.type(dialog.getByLabelText(field), text);
  const save = () => userEvent.click(dialog.getByText("Add Address"));
  await type("Label (e.g. Home, Office)", " Office ");
  await type("Recipient name", "   ");
  await save();
  expect(dialog.getByText("Please fill in every field except postal code.")).toBeDefined();
  await type("Recipient name", "Mina");
  await type("Phone", "0171");
  await userEvent.selectOptions(dialog.getByLabelText("Division"), "Sylhet");
  await type("Area / Thana", "Zindabazar");
  await type("Street address", "Road 1");
  await save();
  expect(dialog.getByText(/^Check the phone number/)).toBeDefined();
  // Typing appends to what the field holds, so the rejected "0171" becomes "01711000001".
  await type("Phone", "1000001");
  await save();
  await waitFor(() => expect(labels()).toEqual(["Home", "Office", "Parents"]));

  await userEvent.click(card("Office").getByRole("button", { name: "Set as Default" }));
  // Office leads as the default. Home has lost that place and falls behind Parents, because its
  // `createdAt` of 1 is older than 2.
  await waitFor(() => expect(labels()).toEqual(["Office", "Parents", "Home"]));

  // The first question is answered with no and the second with yes, so the same click is tried
  // both ways.
  const confirm = vi.spyOn(window, "confirm").mockReturnValueOnce(false).mockReturnValueOnce(true);
  const remove = () => userEvent.click(card("Parents").getByRole("button", { name: "Remove" }));
  await remove();
  expect(confirm).toHaveBeenCalledWith('Remove "Parents"? This cannot be undone.');
  expect(backend.store.get("v4Addresses/parents")).not.toBeNull();
  await remove();
  await waitFor(() => expect(labels()).toEqual(["Office", "Home"]));
});

test("what was changed on another device is kept, or decided first", async () => {
  open();
  await screen.findByText("Parents");
  await userEvent.click(card("Parents").getByRole("button", { name: "Edit" }));
  const dialog = within(screen.getByRole("dialog", { hidden: true }));
  const type = async (field: string, text: string) => {
    await userEvent.clear(dialog.getByLabelText(field));
    await userEvent.type(dialog.getByLabelText(field), text);
  };
  const stored = () => backend.store.get("v4Addresses/parents");
  // The Bengali digits stand for 01711000002, the form in which the number is stored at the end.
  await type("Phone", "০১৭১১০০০০০২");
  // The other device changes `phone`, which is also being edited here, and `street`, which is not.
  // The first is a conflict that the customer must settle; the second has to survive the save as
  // "Road 9".
  const changes = { street: "Road 9", phone: "01711000003" };
  backend.store.write((batch) => batch.set("v4Addresses/parents", { ...stored(), ...changes }));
  await userEvent.click(dialog.getByText("Save Changes"));
  await dialog.findByText(/^This has been changed meanwhile/);
  expect(stored()).toMatchObject(changes);
  await userEvent.click(dialog.getByText("Keep mine"));
  await userEvent.click(dialog.getByText("Save Changes"));
  await waitFor(() => expect(stored()).toMatchObject({ street: "Road 9", phone: "01711000002" }));
});

test("the next person on the device sees nothing of the last one", async () => {
  open();
  await screen.findByText("Home");
  await signOut(auth);
  await screen.findByText("Sign in to manage your delivery addresses.");
  expect(labels()).toEqual([]);

  await signIn("rafi");
  await screen.findByText("No saved delivery addresses");
  expect(labels()).toEqual([]);
});
