/*
 * Tests the address picker against the test backend, with real sign-in, profile and address
 * documents. The first test passes an empty list by hand and follows the form for a first address
 * from its prefilled fields to the saved document. The second connects the picker to
 * `useAddressSelection` and changes the stored addresses while it is shown, to see which one stays
 * chosen.
 */
import { cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { auth } from "../../platform/handles";
import { useAddressSelection } from "../address-selection";
import { AddressPicker } from "./AddressPicker";

afterEach(cleanup);

/**
 * Writes an address for the signed-in buyer. `fields` is spread last, so a test can replace the
 * defaults. The tests wait for the screen to change afterwards, because the picker gets the write
 * through its live list.
 */
const set = (id: string, fields: object) =>
  backend.store.write((batch) =>
    batch.set(`v4Addresses/${id}`, { userId: "mina", label: id, recipientName: "Mina", ...fields }),
  );

/**
 * Joins the picker to the hook that holds the choice, as neither does the whole job alone.
 */
function Picker() {
  const { setSelectedId, selected, ...choice } = useAddressSelection("mina");
  return <AddressPicker {...choice} onSelect={setSelectedId} />;
}

/**
 * `getByRole` throws unless exactly one radio is checked, so each use also proves that there is a
 * single choice.
 */
const chosen = () => screen.getByRole<HTMLInputElement>("radio", { checked: true }).labels?.[0];

test("a first address is filled in with what is known, and marks what is missing", async () => {
  await backend.accounts.create({ uid: "rafi", email: "rafi@example.com", password: "secret" });
  backend.store.write((batch) =>
    batch.set("v4Users/rafi", { fullName: "Rafi Khan", phone: "01711000001" }),
  );
  await signInWithEmailAndPassword(auth, "rafi@example.com", "secret");
  const onSelect = vi.fn();
  render(
    <AddressPicker
      addresses={{ rows: [], loading: false, failed: false, retry: () => {} }}
      selectedId={null}
      onSelect={onSelect}
    />,
    { wrapper: MemoryRouter },
  );
  // The profile arrives after the first render, so the name has to be awaited; the phone comes
  // with it and can be read at once.
  await screen.findByDisplayValue("Rafi Khan");
  screen.getByDisplayValue("01711000001");
  await userEvent.selectOptions(screen.getByLabelText("Division"), "Dhaka");
  await userEvent.type(screen.getByLabelText("Street address"), "Road 5");
  await userEvent.click(screen.getByText("Add Address"));
  const area = screen.getByLabelText("Area / Thana");
  // Area is the one field left empty here, so it gets the focus and the only message.
  expect(document.activeElement).toBe(area);
  expect(screen.getAllByText("Please fill this in.")).toHaveLength(1);

  await userEvent.type(area, "Banani");
  await userEvent.click(screen.getByText("Add Address"));
  await waitFor(() => expect(onSelect).toHaveBeenCalledOnce());
  const [id] = onSelect.mock.calls[0] ?? [];
  // Nobody typed "Home": the label came from the values that the picker filled in.
  expect(backend.store.get(`v4Addresses/${id}`)).toMatchObject({ label: "Home", area: "Banani" });
});

test("the default address is chosen until the buyer picks another", async () => {
  await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });
  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
  render(<Picker />, { wrapper: MemoryRouter });
  expect(screen.getByRole("status").textContent).toBe("Loading your delivery addresses…");
  // The list has loaded empty once the form for a first address appears.
  await screen.findByLabelText("Street address");

  set("Office", { createdAt: 2, phone: "0171", area: "Banani", district: "Dhaka", street: "" });
  set("Home", { createdAt: 1, isDefault: true });
  await waitFor(() => expect(screen.getAllByRole("radio")).toHaveLength(2));
  await userEvent.click(screen.getByText("Office — Mina, 0171"));
  // The label's two lines are joined without a space in `textContent`, hence "0171Banani". The
  // empty street leaves no stray comma.
  expect(chosen()?.textContent).toBe("Office — Mina, 0171Banani, Dhaka");

  // A newer address must not take the place of the buyer's pick.
  set("Shop", { createdAt: 3 });
  await waitFor(() => expect(screen.getAllByRole("radio")).toHaveLength(3));
  expect(chosen()?.textContent).toContain("Office");
  // With the picked address gone, the choice falls back to the default one, Home, although Shop is
  // newer.
  backend.store.write((batch) => batch.delete("v4Addresses/Office"));
  await waitFor(() => expect(chosen()?.textContent).toContain("Home"));
});
