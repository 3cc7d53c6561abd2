/*
 * Drives the proxy request desk as staff would, on a test backend with four requests in different
 * states. Each test starts from the same stored data, opens the page at an address and works with
 * rows found by their heading. Results are checked on the screen and in the stored requests, since
 * an action has to reach both. Some tests also change a request or the staff rights behind the
 * page's back.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { HOUR_MS } from "../../../lib/time";
import { ALL_MANAGE_PERMISSIONS, NO_PERMISSIONS } from "../../../staff/rules";
import { AdminProxyRequestsPage } from "./AdminProxyRequestsPage";
import { closeProxyRequest } from "./staff-actions";

await signInSadia();

/**
 * Writes straight to the store, as if someone else had changed the request while the page is open.
 */
const change = (id: string, fields: Plain) =>
  backend.store.write((batch) => batch.update(`v4ProxyRequests/${id}`, fields));
const stored = (id: string) => backend.store.get(`v4ProxyRequests/${id}`);

/**
 * Makes a path and its document, ready for setAll. The ID is also the title, so a test can find
 * the row and the stored request by one word. Fields in data come last and replace the defaults.
 */
const request = (id: string, hoursAgo: number, data: Plain): [string, Plain] => {
  const time = new Time(Date.now() - hoursAgo * HOUR_MS);
  return [
    `v4ProxyRequests/${id}`,
    {
      buyerId: "mina",
      buyerName: "Mina",
      buyerPhone: "01711000001",
      productTitle: id,
      marketplace: "Mercari",
      jpyPrice: 9_000,
      quantity: 1,
      status: "pending_review",
      autoQuote: { status: "needs_admin", reason: "" },
      createdAt: time,
      updatedAt: time,
      ...data,
    },
  ];
};

/**
 * The parts add up to the subtotal: 10,000 + 1,000 + 1,448 = 12,448.
 */
const QUOTE = { productCostBdt: 10_000, feeBdt: 1_000, shippingBdt: 1_448, subtotalBdt: 12_448 };

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  // One request for each situation: Camera waits for a quote, Watch has one, and Helmet and
  // Speaker are finished. Speaker's address is a script, which the last test needs.
  backend.documents.setAll([
    ["adminUsers/sadia", { status: "active", permissions: ALL_MANAGE_PERMISSIONS }],
    request("Camera", 1, {}),
    request("Watch", 13, { status: "quoted", ...QUOTE, quoteNote: "" }),
    request("Helmet", 20, { status: "declined", declineReason: "Too dear" }),
    request("Speaker", 30, { status: "unavailable", productUrl: "javascript:alert(1)" }),
  ]);
});
afterEach(cleanup);

/**
 * Shows all requests unless a test asks for another address.
 */
const open = async (address = "/?filter=all") => {
  openDesk("marketplace", <AdminProxyRequestsPage />, address);
  // The platform first shows its cache from the previous test.
  await screen.findByRole("tab", { name: /^All ?4/ });
  // Waits for a second count as well, so that the tests begin with the data set above and not with
  // cached rows.
  await screen.findByRole("tab", { name: /^Quote sent ?1/ });
};
const titles = () => screen.queryAllByRole("heading", { level: 2 }).map((name) => name.textContent);
/**
 * Looks the row up again at each call, because a row can be drawn anew or move after an action.
 */
const row = (name: string) =>
  within(screen.getByRole("heading", { level: 2, name }).closest("li") as HTMLElement);
/**
 * The parameter hides the imported function of the same name here; row still uses the import.
 */
const press = (name: string | RegExp, within = row("Camera")) =>
  userEvent.click(within.getByRole("button", { name }));
const choose = async (tab: RegExp) =>
  userEvent.click(await screen.findByRole("tab", { name: tab }));

test("the desk opens on what waits for staff", async () => {
  await open("/");
  // Without a filter in the address only Camera shows: the other three are quoted or finished.
  expect(titles()).toEqual(["Camera"]);
});

test("staff quote what is new, which stays in sight until they turn to something else", async () => {
  await open();
  await choose(/^New ?1/);
  await press("Prepare quote");
  // Opening the quote form is enough to mark the request as seen.
  await waitFor(() => expect(stored("Camera")?.staffSeenAt).toBeDefined());
  const field = (name: string) => row("Camera").getByLabelText(name);
  await userEvent.type(field("Item cost (৳)"), "999.5");
  await userEvent.type(field("Zemora fee (৳)"), "-5");
  await press("Send quote");
  // The negative fee is refused on the spot, before anything is sent.
  expect(row("Camera").getByText("Enter valid, non-negative amounts.")).toBeDefined();
  await userEvent.type(field("Item cost (৳)"), "1,000");
  await userEvent.type(field("Zemora fee (৳)"), "100");
  // The button adds up what is typed: 1,000 + 100. The delivery field stays empty and is stored as
  // 0.
  await press("Send quote · ৳1,100");

  // Camera is now seen and quoted, so it no longer belongs under New, yet its row stays until
  // another tab is chosen.
  expect(await row("Camera").findByText("Quote sent")).toBeDefined();
  await waitFor(() =>
    expect(stored("Camera")).toMatchObject({
      status: "quoted",
      subtotalBdt: 1_100,
      shippingBdt: 0,
    }),
  );
  const whatsapp = row("Camera").getByRole("link", { name: "Send quote on WhatsApp" });
  // The message is encoded in the link, so it has to be decoded before its text can be compared.
  expect(decodeURIComponent(whatsapp.getAttribute("href") ?? "")).toContain("Total ৳1,100");
  await waitFor(() =>
    expect(backend.store.find({ collection: "adminActivityLog" })[0]?.data.entityId).toBe("Camera"),
  );
  // Choosing the tab again lets go of the held row, and the list is empty.
  await choose(/^New ?0/);
  expect(await screen.findByText("You’ve opened every new request. 👍")).toBeDefined();
});

test("a form closes when its request has moved on meanwhile", async () => {
  await open();
  await press("Update quote", row("Watch"));
  // The form starts with the amounts of the earlier quote.
  expect(row("Watch").getByLabelText("Item cost (৳)")).toHaveProperty("value", "10000");
  change("Watch", { status: "accepted", orderId: "Watch" });
  expect(await row("Watch").findByText("Accepted")).toBeDefined();
  // An accepted request can't be quoted any more, so the open form goes away with the change of
  // status.
  expect(row("Watch").queryByLabelText("Item cost (৳)")).toBeNull();
});

test("several are closed, sold out and deleted at once, each as far as it may be", async () => {
  await open();
  await userEvent.click(screen.getByLabelText("Select all 4"));
  const bar = within(screen.getByText("4 selected").closest("div") as HTMLElement);
  // Four are selected, but only Helmet (declined) and Speaker (unavailable) may be deleted, so the
  // button counts 2.
  await press("Delete (2)", bar);
  expect(screen.getByText(/^Delete 2 sold-out \/ closed requests for good/)).toBeDefined();
  await userEvent.click(screen.getByRole("button", { name: "Delete 2" }));
  expect(await screen.findByText("2 deleted.")).toBeDefined();
  await waitFor(() => expect(titles()).toEqual(["Camera", "Watch"]));

  // Camera and Watch remain, and both are still open, so closing applies to the two of them.
  await userEvent.click(screen.getByLabelText("Select all 2"));
  await userEvent.click(screen.getByRole("button", { name: "Not buying — close (2)" }));
  await userEvent.type(screen.getByLabelText("Note"), " No reply ");
  await userEvent.click(screen.getByRole("button", { name: "Close 2" }));
  expect(await screen.findByText("2 closed.")).toBeDefined();
  // The note is stored without the spaces around it.
  expect(stored("Camera")).toMatchObject({ status: "declined", declineReason: "No reply" });
  // A refused request doesn't count as closed.
  expect((await closeProxyRequest("Camera", "Again")).ok).toBe(false);
});

test("an order that was agreed in a chat is made, and its customer can be told", async () => {
  // Makes the order form ask for a size or colour.
  change("Watch", { needsChoice: true });
  await open();
  await choose(/^Quote sent/);
  await press("Details & order", row("Watch"));
  await press("Create order · ৳12,448", row("Watch"));
  const field = (name: string) => row("Watch").getByLabelText<HTMLInputElement>(name);
  // Half of the quote is suggested as the advance: 12,448 / 2 = 6,224.
  expect(field("Amount received (৳)").value).toBe("6224");
  await userEvent.clear(field("Order total (৳)"));
  await userEvent.type(field("Order total (৳)"), "12000");
  // A total that differs from the quote is allowed, but pointed out.
  expect(row("Watch").getByText(/^Different from the quote \(৳12,448\)/)).toBeDefined();
  await press("Create order", row("Watch"));
  // Mistakes come up one at a time: first the missing choice, then the missing payment reference.
  expect(row("Watch").getByText(/^Write the size or colour/)).toBeDefined();
  await userEvent.type(field("Which size or colour?"), "Black");
  await press("Create order", row("Watch"));
  expect(row("Watch").getByText(/^Type the TrxID/)).toBeDefined();
  await userEvent.type(field("TrxID or reference"), "8kq2m71lxa");
  // Folding the row away and opening it again must not lose what was typed: the order below goes
  // through without filling in anything twice.
  await press("Less", row("Watch"));
  await press("Details & order", row("Watch"));
  await press("Create order · ৳12,448", row("Watch"));
  await press("Create order", row("Watch"));

  // The request has left this tab, but its result is still visible.
  expect(await row("Watch").findByText("Order created — tell the customer")).toBeDefined();
  expect(await row("Watch").findByText("Accepted")).toBeDefined();
  // Due is the new total less the advance: 12,000 − 6,224 = 5,776.
  expect(row("Watch").getByText(/^Order #WATCH created · Paid ৳6,224 · Due ৳5,776/)).toBeDefined();
  expect(field("Which update").value).toBe("advance_received");
  // The agreed total replaces the quoted 12,448 on the request, too.
  expect(stored("Watch")).toMatchObject({
    subtotalBdt: 12_000,
    orderId: "Watch",
    variant: "Black",
  });
});

test("who may only look changes nothing, and no address runs anything", async () => {
  const permissions = { ...NO_PERMISSIONS, marketplace: "view" };
  backend.documents.setAll([["adminUsers/sadia", { status: "active", permissions }]]);
  await open();
  // The page keeps the old rights until the new ones arrive.
  await waitFor(() => expect(screen.queryByRole("checkbox")).toBeNull());
  await press("Details & order");
  // Someone who may only look can read the details, but can't create an order.
  expect(row("Camera").getByRole("button", { name: "Create order" })).toHaveProperty(
    "disabled",
    true,
  );
  // Covers the buttons that would change a request, in the rows and above the list.
  const changing = /^(Prepare|Update|Sold out$|Not buying|Reopen|Delete|Mark|Close all)/;
  expect(screen.queryByRole("button", { name: changing })).toBeNull();
  // An address with the javascript: scheme isn't offered as a link.
  expect(row("Speaker").queryByRole("link", { name: "Product page" })).toBeNull();
  // Opening the details with view rights doesn't mark the request as seen, so it stays new for
  // those who handle it.
  expect(stored("Camera")?.staffSeenAt).toBeUndefined();
});
