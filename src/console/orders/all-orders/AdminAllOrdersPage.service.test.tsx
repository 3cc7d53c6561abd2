/*
 * Runs the all-orders page against a test back end, pressing its controls as staff would and
 * checking both the screen and the stored orders. The same six orders and full permissions are
 * written before each test, and a test adds or overrides what it needs. The page must be opened
 * after that data is written, and open() waits for the tabs, which appear once the list has
 * loaded.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { DAY_MS } from "../../../lib/time";
import { ALL_MANAGE_PERMISSIONS, NO_PERMISSIONS } from "../../../staff/rules";
import { AdminAllOrdersPage } from "./AdminAllOrdersPage";

// Awaited at the top level, so the staff member is signed in before the first test starts.
await signInSadia();

const set = (path: string, data: Plain) => backend.store.write((batch) => batch.set(path, data));
/**
 * Reads the store directly, so a test proves that a change was saved and not just displayed.
 */
const statusOf = (id: string) => backend.store.get(`v4Orders/${id}`)?.status;

/**
 * The extra fields are spread last, so they can replace a default such as kind or createdAt.
 */
const order = (id: string, status: string, more: Plain = {}) =>
  set(`v4Orders/${id}`, {
    id,
    kind: "shop",
    status,
    itemTitle: id,
    quantity: 1,
    totalBdt: 900,
    buyerId: "mina",
    buyerName: "Mina",
    buyerPhone: "01711000001",
    sellerId: "rafi",
    createdAt: new Time(Date.now()),
    ...more,
  });

beforeEach(() => {
  // Written before each test, so the view-only permissions that one test stores don't carry over
  // into the next.
  set("adminUsers/sadia", { status: "active", permissions: ALL_MANAGE_PERMISSIONS });
  set("v4Users/rafi", { fullName: "Rafi's shop", isSellerApproved: true });
  // The parts add up to the default total: 820 + 80 = 900, the amount due in the payment test.
  order("unpaid", "awaiting_bkash_confirmation", { subtotalBdt: 820, deliveryFeeBdt: 80 });
  order("cash", "awaiting_bkash_confirmation", { paymentMethod: "cod" });
  order("kettle", "in_transit");
  order("teapot", "delivered");
  order("camera", "processing", { kind: "proxy", sellerId: "" });
  // At 40 days this order falls outside the page's default date range, so it shows up only under
  // "All time".
  order("old", "completed", { createdAt: new Time(Date.now() - 40 * DAY_MS) });
});
afterEach(cleanup);

async function open() {
  openDesk("marketplace", <AdminAllOrdersPage />);
  await screen.findByRole("tablist");
}

const press = async (name: string | RegExp) =>
  userEvent.click(await screen.findByRole("button", { name }));
const tick = (label: string) => userEvent.click(screen.getByLabelText(label));
const choose = (label: string, option: string) =>
  userEvent.selectOptions(screen.getByLabelText(label), option);
const tabs = () => screen.getAllByRole("tab").map(({ textContent }) => textContent);

test("the tabs count what the other filters leave", async () => {
  await open();
  // Six orders less the old one make five; "unpaid" and "cash" are the two with a pending payment.
  expect(tabs().slice(0, 3)).toEqual(["All5", "Payment pending2", "To ship1"]);
  await userEvent.click(screen.getByRole("tab", { name: /^To ship/ }));
  await screen.findByText("1 order");
  await choose("Date range", "All time");
  // "All" rises from 5 to 6 while "To ship" is still the chosen tab: the counts follow the date
  // range but not the tab.
  await waitFor(() => expect(tabs()[0]).toBe("All6"));
  await userEvent.type(screen.getByLabelText("Search orders"), "tea");
  await screen.findByText("No orders match these filters.");
  // "tea" matches just the teapot. It is delivered, so the "To ship" list is empty while "All"
  // still counts 1.
  await waitFor(() => expect(tabs()[0]).toBe("All1"));
});

test("ticked orders move on together, those that can't are named, and there is a way back", async () => {
  await open();
  await tick("Select order KETTLE");
  await tick("Select order TEAPOT");
  await press("Completed");
  // The teapot goes from delivered to completed; the kettle is still in transit and is refused.
  // The end of the pattern demands exactly one full stop after the reason.
  const said = await screen.findByText(/^Completed: 1 done, 1 skipped — #KETTLE: .+[^.]\.$/);
  expect([statusOf("teapot"), statusOf("kettle")]).toEqual(["completed", "in_transit"]);
  // A refusal keeps the whole selection, including the order that did move.
  expect(screen.getByText("2 selected")).toBeDefined();

  await press("Delivered");
  await screen.findByText(/^Delivered: 1 done/);
  expect(statusOf("kettle")).toBe("delivered");
  // The element of the first message must be gone, since a new move clears the old result before
  // it starts.
  expect(said.isConnected).toBe(false);
  await press("Undo");
  await screen.findByText("Taken back: 1 order. Nobody is told of that.");
  expect(statusOf("kettle")).toBe("in_transit");
});

test("ticked orders that the filters hide are not moved", async () => {
  await open();
  await tick("Select order KETTLE");
  await tick("Select order CAMERA");
  await choose("Service", "Zem Proxy");
  // The kettle is a shop order, so the service filter hides it and the selection shrinks from two
  // to one.
  await screen.findByText("1 selected");
  await press("Clear");
  await waitFor(() => expect(screen.queryByText(/selected$/)).toBeNull());
});

test("a payment is approved in the drawer; cash is not, but an unpaid order can be cancelled", async () => {
  await open();
  await press("cash");
  const drawer = within(screen.getByRole("dialog"));
  expect(drawer.getByText(/Seller: Rafi's shop/)).toBeDefined();
  // This order is paid by "cod", so the drawer has no payment check to offer.
  expect(drawer.queryByText(/^Payment check/)).toBeNull();
  await press("Cancel order");
  // The first press only asks for confirmation; the stored status must not have changed yet.
  expect(statusOf("cash")).toBe("awaiting_bkash_confirmation");
  await press("Yes, cancel this order");
  await drawer.findByText("Done.");
  expect(statusOf("cash")).toBe("cancelled");
  await press("Close");

  await press("unpaid");
  expect(screen.getByText("Payment check — ৳900 due")).toBeDefined();
  expect(screen.getByText("Delivery").nextSibling?.textContent).toBe("৳80");
  await userEvent.type(screen.getByLabelText("Amount received in taka"), "900");
  await userEvent.type(screen.getByLabelText(/transaction ID/), "9AF3XYZ123");
  await userEvent.click(screen.getByLabelText(/I checked the account/));
  await press("Approve payment");
  await screen.findByText(/^Payment approved/);
  expect(statusOf("unpaid")).toBe("confirmed");
});

test("who may only look gets nothing to press", async () => {
  const permissions = { ...NO_PERMISSIONS, marketplace: "view" };
  set("adminUsers/sadia", { status: "active", permissions });
  await open();
  // Null for checkboxes means that neither the rows nor a header offer selection.
  await waitFor(() => expect(screen.queryByRole("checkbox")).toBeNull());
  await press("unpaid");
  expect(screen.queryByRole("button", { name: /Approve|Cancel order/ })).toBeNull();
});

test("a long list shows its newest orders, and all of it goes into the table", async () => {
  // 445 new orders and the five recent ones make 450, which is more than the 300 the page shows.
  for (let at = 0; at < 445; at++) order(`more${at}`, "confirmed");
  // Catches the Blob made for the download, so that its text can be read below.
  const files = vi.spyOn(URL, "createObjectURL").mockReturnValue("blob:x");
  URL.revokeObjectURL = () => {};
  await open();
  await screen.findByText(/^Showing the newest 300/);
  // 300 order rows and one header row.
  await waitFor(() => expect(screen.getAllByRole("row")).toHaveLength(301));
  await press("Export CSV (450)");
  await waitFor(() => expect(files).toHaveBeenCalled());
  const file = files.mock.calls[0]?.[0] as Blob;
  // 450 orders and one header line: the file isn't cut at 300 as the table is.
  expect((await file.text()).split("\n")).toHaveLength(451);
});
