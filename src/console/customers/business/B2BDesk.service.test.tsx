/*
 * Runs the B2B desk through its real page against the test backend, from an enquiry to a confirmed
 * order. The tests act as staff would, by pressing buttons and filling in fields, and then read
 * the stored records to see what was saved. A second test covers two people who edit the same
 * order, and a third covers staff who aren't owners. The tests share one store, so the records are
 * written before each test and the business collections emptied after it.
 */
import { cleanup, screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { setLogLevel } from "firebase/firestore";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { openDesk, signInOwner, signInSadia } from "../../../../backend/testing/staff";
import { ALL_MANAGE_PERMISSIONS } from "../../../staff/rules";
import { AdminQuoteLeadsPage } from "../quote-leads/AdminQuoteLeadsPage";

// The platform logs refusals itself, too.
setLogLevel("silent");

const { store } = backend;
/**
 * Writes to the store directly, without the page. This prepares records and also plays the part of
 * a colleague who saves elsewhere.
 */
const set = (path: string, data: Plain) => store.write((batch) => batch.set(path, data));
const all = (collection: string) => store.find({ collection }).map(({ data }) => data);

beforeEach(() => {
  set("adminUsers/sadia", { status: "active", permissions: ALL_MANAGE_PERMISSIONS });
  // The `listUrl` holds a script instead of a web address. The first test expects that no "Product
  // list" link is made from it.
  set("consultRequests/cameras", {
    company: "Akash Traders",
    name: "Akash",
    phone: "01711000001",
    status: "new",
    item: "Forty cameras",
    listUrl: "javascript:alert(1)",
    createdAt: new Time(Date.now()),
  });
});
// The page is unmounted first, so that it doesn't react to its records being deleted. Choices kept
// in the session would otherwise reach the next test.
afterEach(() => {
  cleanup();
  sessionStorage.clear();
  store.write((batch) => {
    for (const collection of ["consultRequests", "b2bAccounts", "b2bOrders"]) {
      for (const { path } of store.find({ collection })) batch.delete(path);
    }
  });
});

const open = (address = "/?view=b2b") => openDesk("marketplace", <AdminQuoteLeadsPage />, address);
/**
 * Waits for the button to appear and fails if several have the same name, so a name must be unique
 * on the screen at that moment.
 */
const press = async (name: string | RegExp) =>
  userEvent.click(await screen.findByRole("button", { name }));
/**
 * Clears the field first, because typing adds to the text that is already there.
 */
const type = async (label: string, text: string) => {
  const field = await screen.findByLabelText(label);
  await userEvent.clear(field);
  await userEvent.type(field, text);
};

test("an enquiry becomes an account with its own prices, a quote and an order", async () => {
  await signInOwner();
  open("/");
  await userEvent.click(await screen.findByRole("link", { name: /Zemora B2B desk.*1 new/ }));
  await screen.findByText("Reply to Akash Traders");
  await press("Open");
  expect(screen.queryByRole("link", { name: "Product list" })).toBeNull();
  await press("Make account");
  await screen.findByText("Account created for Akash Traders. Set its terms now.");
  expect(all("consultRequests")).toMatchObject([{ status: "contacted" }]);

  await type("Yen → Taka rate", "0.05");
  await type("Delivery Japan → Bangladesh", "1200");
  // A single space must count as an empty name, so the save is refused until a real one is typed.
  await type("Business name *", " ");
  await press("Save account");
  expect((await screen.findByRole("alert")).textContent).toBe("Add the business name.");
  await type("Business name *", "Akash & Co");
  await press("Save account");
  await screen.findByText("Saved Akash & Co.");

  await press("Write a quote");
  await press("Save quote");
  expect((await screen.findByRole("alert")).textContent).toMatch(/^Add at least one item/);
  await type("Item", "Camera");
  // At the rate of 0.05 set above, 20,000 yen make 1,000 Taka, the total expected below. With 400
  // paid, 600 are still to collect.
  await type("Unit price", "20000");
  await press("Save quote");
  const send = await screen.findByRole("link", { name: "Send on WhatsApp" });
  expect(send.getAttribute("href")).toContain("wa.me/8801711000001?text=Zemora%20B2B");
  const dialog = within(screen.getByRole("dialog"));
  await userEvent.selectOptions(dialog.getByLabelText("Status"), "Confirmed");
  await type("Paid so far", "400");
  expect(screen.getByText("৳600 still to collect")).toBeDefined();
  // Lower case, a space inside an id and a comma at the end are all typed on purpose. Two clean
  // ids in capitals must be stored.
  await type("TrxIDs of the transfers", "9af3 xyz123, 8KQ2M71LXA,");
  await press("Save changes");
  await expect
    .poll(() => all("b2bOrders"))
    .toMatchObject([
      {
        company: "Akash & Co",
        status: "confirmed",
        quote: { totalBdt: 1_000 },
        paidBdt: 400,
        paymentTrxIds: ["9AF3XYZ123", "8KQ2M71LXA"],
      },
    ]);
});

// The colleague's save changes two fields. The paid amount wasn't touched in the open form, so it
// appears there at once. The note was edited on both sides, so the first "Save changes" only
// brings up the choice, and the second one saves after "Keep mine".
test("what a colleague has saved is in an open order at once, or is decided first", async () => {
  await signInOwner();
  const lines = [{ name: "Pen", qty: 10, unitJpy: 100 }];
  const terms = { yenRate: 1, deliveryPerKgBdt: 900 };
  const order = { ref: "B2B-7K2A", accountId: "a", company: "Akash", status: "confirmed" };
  // The total fits the lines: 10 pens at 100 yen and a rate of 1 make 1,000 Taka.
  set("b2bOrders/o", { ...order, lines, terms, quote: { totalBdt: 1_000 }, createdAtMs: 1 });
  open("/?view=b2b&order=o");
  const dialog = within(await screen.findByRole("dialog"));
  await type("Note", "Call on Friday");
  const stored = () => store.get("b2bOrders/o") ?? {};
  set("b2bOrders/o", { ...stored(), paidBdt: 500, note: "Paid by bank" });
  await expect.poll(() => screen.getByLabelText("Paid so far")).toHaveProperty("value", "500");
  await press("Save changes");
  expect(await dialog.findByText("Paid by bank")).toBeDefined();
  await press("Keep mine: Note");
  await press("Save changes");
  await dialog.findByText("B2B-7K2A saved.");
  expect(stored()).toMatchObject({ paidBdt: 500, note: "Call on Friday" });
});

// Sadia has the whole list of manage permissions and is still refused, so those permissions don't
// replace being a master admin.
test("members of the team are told that the desk is for owners", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  await signInSadia();
  open();
  expect(await screen.findByText("Only a master admin can open the B2B desk.")).toBeDefined();
});
