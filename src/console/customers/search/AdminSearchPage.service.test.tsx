/*
 * Tests the search page against the test backend: what is typed or given in the address, the
 * search it starts and the rows or message that follow. The documents below are shared by the
 * tests; the last test stores one more while its page is open.
 */
import { cleanup, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, expect, test } from "vitest";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { AdminSearchPage } from "./AdminSearchPage";

await signInSadia();
backend.documents.setAll([
  ["adminUsers/sadia", { status: "active", permissions: { marketplace: "view" } }],
  ["v4Orders/4f2a90bc1", { buyerName: "Mina", buyerPhone: "01711000001", itemTitle: "Kettle" }],
  ["incomingPayments/bkash-9AF3XYZ1", { channel: "bkash", trxId: "9AF3XYZ1", amountBdt: 1_450 }],
]);
afterEach(cleanup);

/**
 * Opens the page at an address such as `/?q=a` and waits for the search box.
 */
const open = async (query: string) => {
  openDesk("marketplace", <AdminSearchPage />, `/${query}`);
  return screen.findByRole<HTMLInputElement>("searchbox", { name: "Search" });
};

test("half a phone number leads to the customer and the order in one press", async () => {
  const box = await open("");
  await userEvent.type(box, " 017110 {Enter}");
  // The reference is the first eight characters of the id in capitals: 4f2a90bc1 becomes 4F2A90BC.
  const found = await screen.findByRole("link", { name: /#4F2A90BC · Kettle/ });
  expect(found.getAttribute("href")).toBe("/admin/marketplace/orders/4f2a90bc1");
  const customer = screen.getByRole("link", { name: /^Mina/ });
  // The customer's key is the phone number with its country code, 8801711000001, and its colon is
  // encoded as %3A.
  expect(customer.getAttribute("href")).toBe("/admin/marketplace/customers/phone%3A8801711000001");
  // The spaces typed around the number are gone, because the box starts afresh from the address.
  expect(screen.getByRole<HTMLInputElement>("searchbox", { name: "Search" }).value).toBe("017110");
});

test("money that has arrived is shown, and leads nowhere", async () => {
  // Small letters find the TrxID that is stored in capitals.
  await open("?q=9af3xyz1");
  expect(await screen.findByText("Not matched")).toBeDefined();
  expect(screen.queryByRole("link")).toBeNull();
});

test("one letter asks for nothing, and what isn't there is called so", async () => {
  await open("?q=a");
  expect(screen.queryByText(/^Searching/)).toBeNull();
  // Without this, two search boxes would be on the screen and `open` would fail on the second.
  cleanup();
  await open("?q=nobody");
  expect(await screen.findByText("Nothing found for “nobody”.")).toBeDefined();
});

test("the same text is looked for again, as after a lost connection", async () => {
  const box = await open("?q=shila");
  expect(await screen.findByText("Nothing found for “shila”.")).toBeDefined();
  // The order arrives after the first search came back empty. Pressing Enter on unchanged text
  // must ask again to find it.
  backend.documents.setAll([["v4Orders/77aa00bb1", { buyerName: "Shila", itemTitle: "Vase" }]]);
  await userEvent.type(box, "{Enter}");
  expect(await screen.findByRole("link", { name: /Vase/ })).toBeDefined();
});
