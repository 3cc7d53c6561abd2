/*
 * Works the page for bid requests as a signed-in member of staff would, against a pretend backend,
 * and compares both the text on screen and the stored records. Before each test the same deposit
 * order and four requests are laid down; a test replaces some of them before it opens the page, or
 * writes to the store afterwards to see a live change. Changes reach the page with a delay, so
 * most steps wait for a text or button before the next one starts.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { runningLots } from "../../../../backend/pretend-japan/lots/lot";
import { pressReady } from "../../../../backend/testing/press-ready";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { DAY_MS, HOUR_MS } from "../../../lib/time";
import { ALL_MANAGE_PERMISSIONS, NO_PERMISSIONS } from "../../../staff/rules";
import { AdminBidRequestsPage } from "./AdminBidRequestsPage";

await signInSadia();

/**
 * Reads past the page, straight from the store. A deleted record gives null.
 */
const stored = (id: string) => backend.store.get(`v4BidRequests/${id}`);

/**
 * One entry for setAll. The id is also the title, so a card's heading and its stored path share a
 * name. `data` is spread last and overrides the defaults: an active request with a paid deposit of
 * ৳2,000, a limit of ¥12,000 and five hours to go.
 */
const request = (id: string, data: Plain): [string, Plain] => [
  `v4BidRequests/${id}`,
  {
    buyerId: "mina",
    buyerName: "Mina Rahman",
    buyerPhone: "01711000001",
    title: id,
    source: "yahoo-auctions",
    lotId: id,
    url: `https://example.com/${id}`,
    rate: 0.8,
    category: "default",
    maxBidJpy: 12_000,
    currentPriceJpy: 9_000,
    bids: 3,
    depositBdt: 2_000,
    depositPaid: true,
    depositOrderId: "deposit",
    status: "active",
    endsAtMs: Date.now() + 5 * HOUR_MS,
    createdAt: new Time(Date.now() - HOUR_MS),
    history: [],
    ...data,
  },
];

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  // A new mock for each test, so that the test of a notice can count exactly one call.
  Element.prototype.scrollIntoView = vi.fn();
  // The four differ in what staff can do next: Camera awaits a bid, Watch has one, Helmet is
  // finished with no deposit to return, and Speaker is finished but owes a refund.
  backend.documents.setAll([
    ["adminUsers/sadia", { status: "active", permissions: ALL_MANAGE_PERMISSIONS }],
    [
      "v4Orders/deposit",
      { buyerId: "mina", kind: "deposit", status: "confirmed", totalBdt: 2_000 },
    ],
    request("Camera", { winnerPaysShipping: true }),
    request("Watch", { status: "bid_placed" }),
    request("Helmet", { status: "lost", depositPaid: false }),
    request("Speaker", { status: "lost", refundDue: true, url: "javascript:alert(1)" }),
  ]);
});
afterEach(cleanup);

/**
 * Waits for Camera as the sign that the list has loaded, so Camera has to be visible at whatever
 * address a test opens.
 */
const open = async (address = "/") => {
  openDesk("marketplace", <AdminBidRequestsPage />, address);
  await screen.findByRole("heading", { level: 2, name: "Camera" });
};
/**
 * Looks the card up anew on each call. Keep calling it instead of storing the result, because a
 * card can be replaced when its request changes or moves to another tab.
 */
const card = (name: string) =>
  within(screen.getByRole("heading", { level: 2, name }).closest("li") as HTMLElement);
/**
 * The parameter hides the imported `within` in here. Its default is worked out on each call, so it
 * finds the card as it is now.
 */
const press = async (name: string | RegExp, within = card("Camera")) =>
  pressReady(await within.findByRole("button", { name }));
const choose = async (tab: RegExp) =>
  userEvent.click(await screen.findByRole("tab", { name: tab }));

test("staff bid, see what the customer will pay, and record the win", async () => {
  await open();
  await choose(/^To bid ?1/);
  await press("Details & note");
  // Opening the details records that staff have seen the request. The last test checks that this
  // doesn't happen for a member who may only look.
  await waitFor(() => expect(stored("Camera")?.staffSeenAt).toBeDefined());
  await userEvent.type(card("Camera").getByLabelText(/^Note sent/), " Placed at ¥9,500 ");
  await press("I placed the bid");
  // The request has left this tab, but its result is still visible.
  expect(await card("Camera").findByText("Saved — customer told Zemora is bidding.")).toBeDefined();
  // The spaces typed around the note are gone in the stored history.
  expect(stored("Camera")?.history).toMatchObject([
    { status: "bid_placed", note: "Placed at ¥9,500" },
  ]);

  await card("Camera").findAllByText("Zemora is bidding");
  await press("Won…");
  const field = (name: RegExp) => card("Camera").getByLabelText(name);
  const save = await card("Camera").findByRole<HTMLButtonElement>("button", { name: /^Save win/ });
  await userEvent.type(field(/^Winning price/), "12500.00");
  // Bengali digits for 1000, which the form has to take like Latin ones.
  await userEvent.type(field(/^Japan shipping/), "১০০০");
  await userEvent.type(field(/^Delivery to BD/), "tbd");
  // "tbd" is not an amount, so the win can't be saved. The 0 typed next is one, and the preview
  // shows it as ৳0.
  expect(save.disabled).toBe(true);
  await userEvent.clear(field(/^Delivery to BD/));
  await userEvent.type(field(/^Delivery to BD/), "0");
  // At the rate of 0.8, ¥12,500 for the item and ¥1,000 for shipping make ৳10,800.
  const preview = await card("Camera").findByText(/^Item ৳10,800 \+ fee/);
  expect(preview.textContent).toContain("+ delivery ৳0 =");
  expect(preview.textContent).toContain("above the customer’s max!");
  // Taken from the preview and looked for again after saving, to prove that the final order asks
  // for the sum staff were shown.
  const due = /customer pays ৳([\d,]+)/.exec(preview.textContent ?? "")?.[1];
  await userEvent.click(save);
  // ¥12,500 is above the customer's limit of ¥12,000, so saving asks first.
  await card("Camera").findByText(/^This is more than the ¥/);
  await press(/^Yes, it is won/);
  expect(await card("Camera").findByText(/^Won — final order created/)).toBeDefined();
  expect(await card("Camera").findByText(new RegExp(`customer owes ৳${due} `))).toBeDefined();
  expect(stored("Camera")).toMatchObject({ status: "won", wonPriceJpy: 12_500 });

  await press("Not won after all");
  await press("Take it back");
  expect(await card("Camera").findByText(/^Win taken back/)).toBeDefined();
  // The price is expected to be null, not merely left out, so that nothing of the win stays on the
  // request.
  expect(stored("Camera")).toMatchObject({ status: "bid_placed", wonPriceJpy: null });
});

test("a bid in an auction that still runs is lost only after a question", async () => {
  await open();
  await press("Details & note");
  await press("Lost");
  await card("Camera").findByText(/^The auction runs until/);
  // The auction has five hours left, so the first press only raises the question and the record is
  // unchanged.
  expect(stored("Camera")).toMatchObject({ status: "active" });
  await press("Yes, lost");
  expect(await card("Camera").findByText("Marked lost — refund the deposit.")).toBeDefined();
});

test("nobody's delivery goes unseen by what the customer calls a watch", async () => {
  const ended = { endsAtMs: Date.now() - HOUR_MS };
  // Replaces Watch alone; the other requests stay as beforeEach laid them down.
  backend.documents.setAll([request("Watch", { ...ended, category: "stationery" })]);
  await open();
  // The page shows the requests as they were until the changed ones arrive.
  await card("Watch").findByText(/^Ended/);
  await press("Won…", card("Watch"));
  await userEvent.type(await card("Watch").findByLabelText(/^Winning price/), "9500");
  // With no delivery entered, the category "Stationery" and a title that reads like a watch
  // disagree, so this press brings up a question instead of a win. Once 4,000 is typed in, the
  // second press goes through.
  await press(/^Save win/, card("Watch"));
  await card("Watch").findByText(/^The customer calls it “Stationery”, its title reads like “Wat/);
  await userEvent.type(card("Watch").getByLabelText(/^Delivery to BD/), "4000");
  await press(/^Save win/, card("Watch"));
  await card("Watch").findByText(/^Won — final order created/);
});

test("a win says what its customer owes until that is paid", async () => {
  // The total of ৳9,500 less the deposit of ৳2,000 leaves ৳7,500 due.
  const won = { status: "won", wonPriceJpy: 9_000, finalTotalBdt: 9_500, finalDueBdt: 7_500 };
  const bill = { buyerId: "mina", kind: "proxy", status: "awaiting_bkash_confirmation" };
  backend.documents.setAll([
    request("Camera", { ...won, finalOrderId: "bill" }),
    ["v4Orders/bill", { ...bill, totalBdt: 7_500 }],
  ]);
  await open("/?filter=won");
  await card("Camera").findByText(/total ৳9,500, customer owes ৳7,500 \(order #BILL\)/);
  // While the payment awaits confirmation the sum still counts as owed. Moving the order on makes
  // the open page say "paid" without a reload.
  backend.store.write((batch) => batch.update("v4Orders/bill", { status: "processing" }));
  expect(await card("Camera").findByText("Won and paid")).toBeDefined();
  expect(card("Camera").getByText(/total ৳9,500 \(order #BILL\)\.$/)).toBeDefined();
});

test("several are cancelled at once, and what could not be is named", async () => {
  await open();
  await choose(/^All/);
  await userEvent.click(await screen.findByLabelText("Select all 4"));
  const bar = within(screen.getByText("4 selected").closest("div") as HTMLElement);
  // Each button counts only the selected requests it applies to: Helmet can be deleted, Camera and
  // Watch can be cancelled, and Speaker fits neither while its refund is due.
  expect(bar.getByRole("button", { name: "Delete (1)" })).toBeDefined();
  await press("Cancel (2)", bar);
  await userEvent.type(screen.getByLabelText("Note"), "Seller took it off");
  // Change the record without telling this page.
  const { store } = backend;
  // Keeps the real method, bound to its store, because the mock below takes its place and still
  // has to call it.
  const get = store.get.bind(store);
  vi.spyOn(store, "get").mockImplementation((path) => {
    const data = get(path);
    return path === "v4BidRequests/Watch" && data ? { ...data, status: "won" } : data;
  });
  await userEvent.click(screen.getByRole("button", { name: "Cancel 2" }));
  expect(await screen.findByText("1 cancelled.")).toBeDefined();
  // Watch still looks open on the page but reads as won when the cancelling checks it. It is
  // refused by name, and Camera is cancelled all the same.
  expect(screen.getByRole("alert").textContent).toBe(
    "Watch (Mina Rahman): This request has moved on. Look at it again.",
  );
  vi.mocked(store.get).mockRestore();
  // The deposit had been paid, so cancelling makes a refund due.
  expect(stored("Camera")).toMatchObject({ status: "cancelled", refundDue: true });
  // Only the customer's bid is cancelled; the auction continues.
  expect(await card("Camera").findByText("Cancelled")).toBeDefined();
  expect(card("Camera").queryByText(/^Ended/)).toBeNull();
});

test("a notice leads to its request, whose refund is recorded", async () => {
  // A payment that staff typed in by hand, which the card points out before the money is sent
  // back.
  const typed = { id: "p", amountBdt: 2_000, method: "cash", ref: "", by: "Sadia", atMs: 1 };
  backend.store.write((batch) => batch.update("v4Orders/deposit", { payments: [typed] }));
  await open("/?id=Speaker");
  await card("Speaker").findByText(/^৳2,000 of the buyers’ payments was entered by hand/);
  expect(await card("Speaker").findByText("Request ID")).toBeDefined();
  await waitFor(() => expect(Element.prototype.scrollIntoView).toHaveBeenCalledOnce());
  // Speaker's url has no web scheme, so the card offers no link to it.
  expect(card("Speaker").queryByRole("link", { name: /^Open on/ })).toBeNull();
  await press("Refund sent (৳2,000)", card("Speaker"));
  expect(await card("Speaker").findByText("Refund recorded — customer told.")).toBeDefined();
  // This button comes only after the refund is recorded, and it opens a question with a "Delete"
  // of its own, hence the narrower search in the next step.
  await press("Delete", card("Speaker"));
  await press("Delete", within(screen.getByText(/^Delete this finished/).closest("div") as never));
  await waitFor(() => expect(stored("Speaker")).toBeNull());
});

test("staff put a lot up for customers, and take it off again", async () => {
  await open("/?show=lots");
  // A lot with more than a day left can't end while the test runs.
  const lot = runningLots(Date.now()).find(
    ({ series, endsAtMs }) => series.source !== "mercari" && endsAtMs - Date.now() > DAY_MS,
  );
  const link = screen.getByLabelText<HTMLInputElement>("Auction link");
  await userEvent.type(link, "https://example.com/a");
  await userEvent.click(screen.getByRole("button", { name: "List on Zem Bid" }));
  expect(await screen.findByRole("alert")).toBeDefined();
  // After a refused link the text stays in the field, so that staff can correct it.
  expect(link.value).toBe("https://example.com/a");
  await userEvent.clear(link);
  await userEvent.type(link, `https://auctions.yahoo.co.jp/jp/auction/${lot?.id}{Enter}`);
  expect(await screen.findByText(/^Listed — it is live on .*\/rudezizuze\/japan\.$/)).toBeDefined();
  expect(await screen.findByText("Live lots on Zem Bid (1)")).toBeDefined();

  // Declining the browser's question leaves the lot listed, so the same button can be clicked
  // again and then accepted.
  const confirm = vi.spyOn(window, "confirm").mockReturnValue(false);
  const takeOff = screen.getByRole("button", { name: "Take off" });
  await userEvent.click(takeOff);
  confirm.mockReturnValue(true);
  await userEvent.click(takeOff);
  expect(await screen.findByText(/^No live lots\./)).toBeDefined();
  // A lot taken off is not deleted: it moves to the ended ones and is marked there.
  await userEvent.click(screen.getByRole("button", { name: "Show ended (1)" }));
  expect(screen.getByText("Hidden")).toBeDefined();
});

test("who may only look changes nothing", async () => {
  const permissions = { ...NO_PERMISSIONS, marketplace: "view" };
  backend.documents.setAll([["adminUsers/sadia", { status: "active", permissions }]]);
  await open();
  // The page keeps the old rights until the new ones arrive.
  await waitFor(() => expect(screen.queryByRole("checkbox")).toBeNull());
  await press("Details & note");
  // Beginnings of the labels of buttons that change something. A new action on the page has to be
  // added here to be covered.
  const changing = /^(I placed|Won…|Outbid —|Lost$|Live price|Refund sent|Cancel|Mark|List on)/;
  expect(screen.queryByRole("button", { name: changing })).toBeNull();
  expect(stored("Camera")?.staffSeenAt).toBeUndefined();
});
