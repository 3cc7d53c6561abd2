import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter, Route, Routes, useLocation } from "react-router";
import { afterEach, beforeEach, expect, test } from "vitest";
import { auth } from "../../platform/handles";
import { SellerAddFromLinkPage } from "./SellerAddFromLinkPage";

await backend.accounts.create({ uid: "tanvir", email: "tanvir@example.com", password: "secret" });
backend.store.write((batch) => batch.set("v4Users/tanvir", { isSellerApproved: true }));

beforeEach(async () => {
  await signInWithEmailAndPassword(auth, "tanvir@example.com", "secret");
});
afterEach(cleanup);

const LINK = "https://jp.mercari.com/item/m38412075561";

/**
 * An output element has the implicit role "status", which is how the test finds the printed state
 * after the page has been replaced.
 */
const Editor = () => <output>{JSON.stringify(useLocation().state)}</output>;
const Address = () => <p>Query: {useLocation().search || "none"}</p>;

const open = (query = "") =>
  render(
    <MemoryRouter initialEntries={[`/seller/products/add-from-link${query}`]}>
      <Address />
      <Routes>
        <Route path="/seller/products/add-from-link" element={<SellerAddFromLinkPage />} />
        <Route path="/seller/products/new" element={<Editor />} />
      </Routes>
    </MemoryRouter>,
  );
const box = () => screen.findByLabelText<HTMLInputElement>("Product link");
const press = async (name: string) => userEvent.click(await screen.findByRole("button", { name }));

test("a link that a phone shares is read at once, and fills the product form", async () => {
  // The link sits inside a Japanese sentence and is followed by "。", so this also proves that
  // neither the words nor the full stop end up in the field.
  open(`?text=${encodeURIComponent(`見て ${LINK}。`)}`);
  await screen.findByText("Found on Mercari");
  expect((await box()).value).toBe(LINK);
  // The taka part must end in 0, so an unrounded estimate such as ৳4,523 would fail.
  expect(screen.getByText(/^¥[\d,]+ ≈ ৳[\d,]+0$/)).toBeDefined();

  await press("Use another link");
  expect(screen.getByText("Query: none")).toBeDefined();
  expect((await box()).value).toBe("");
  expect(document.activeElement).toBe(await box());

  await userEvent.type(await box(), LINK);
  await press("Read link");
  await userEvent.click(await screen.findByRole("link", { name: "Fill the product form" }));
  const { importedListing } = JSON.parse(screen.getByRole("status").textContent ?? "");
  expect(importedListing).toMatchObject({ sourceUrl: LINK, sourceLabel: "Mercari" });
  expect(importedListing.draft.categorySummary).toBe("Cameras & Photography");
});

test("what can't be read says why, and stays to be mended", async () => {
  open();
  await userEvent.type(await box(), "ftp://example.com/lamp");
  await press("Read link");
  await screen.findByText("Paste a full product link — it starts with https://");
  expect((await box()).value).toBe("ftp://example.com/lamp");
  await press("Try again");
  expect(document.activeElement).toBe(await box());
  // This heading is rendered just in the idle state, so finding it proves that the error was
  // cleared while the typed text stayed.
  expect(screen.getByRole("heading", { name: "How it works" })).toBeDefined();
});
