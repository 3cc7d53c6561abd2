import { cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { auth } from "../../platform/handles";
import { useAddressSelection } from "../address-selection";
import { AddressPicker } from "./AddressPicker";

afterEach(cleanup);

const set = (id: string, fields: object) =>
  backend.store.write((batch) =>
    batch.set(`v4Addresses/${id}`, { userId: "mina", label: id, recipientName: "Mina", ...fields }),
  );

function Picker() {
  const { setSelectedId, selected, ...choice } = useAddressSelection("mina");
  return <AddressPicker {...choice} onSelect={setSelectedId} />;
}

const chosen = () => screen.getByRole<HTMLInputElement>("radio", { checked: true }).labels?.[0];

test("the default address is chosen until the buyer picks another", async () => {
  await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });
  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
  render(<Picker />, { wrapper: MemoryRouter });
  expect(screen.getByRole("status").textContent).toBe("Loading your delivery addresses…");
  await screen.findByText("Add a delivery address");

  set("Office", { createdAt: 2, phone: "0171", area: "Banani", district: "Dhaka", street: "" });
  set("Home", { createdAt: 1, isDefault: true });
  await waitFor(() => expect(screen.getAllByRole("radio")).toHaveLength(2));
  await userEvent.click(screen.getByText("Office — Mina, 0171"));
  expect(chosen()?.textContent).toBe("Office — Mina, 0171Banani, Dhaka");

  set("Shop", { createdAt: 3 });
  await waitFor(() => expect(screen.getAllByRole("radio")).toHaveLength(3));
  expect(chosen()?.textContent).toContain("Office");
  backend.store.write((batch) => batch.delete("v4Addresses/Office"));
  await waitFor(() => expect(chosen()?.textContent).toContain("Home"));
});
