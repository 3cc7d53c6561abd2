/*
 * Runs the affiliate admin page against the test backend, and checks both what staff read and what
 * is stored. Each test starts from the same few documents, signs somebody in, opens a tab through
 * the address and works by labels and buttons. Some tests also write to the store halfway, in the
 * role of a colleague who acts while the page is open.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { pressReady } from "../../../../backend/testing/press-ready";
import { openDesk, signInOwner, signInSadia } from "../../../../backend/testing/staff";
import { ALL_MANAGE_PERMISSIONS, NO_PERMISSIONS } from "../../../staff/rules";
import { AdminAffiliatesPage } from "./AdminAffiliatesPage";

/**
 * Reads the store directly, so a check doesn't depend on what the page shows.
 */
const stored = (path: string) => backend.store.get(path);
const now = new Time(Date.now());

/**
 * Gives a path with its document, the pair that `setAll` takes. `changes` are spread last, so they
 * win over the defaults.
 */
const affiliate = (uid: string, changes: Plain): [string, Plain] => [
  `affiliates/${uid}`,
  {
    name: uid,
    phone: "01811000002",
    channelUrl: "",
    audience: "",
    payoutMethod: "wallet",
    bkash: "",
    code: "",
    status: "pending",
    apiEnabled: false,
    createdAt: now,
    ...changes,
  },
];

const staffMay = (permissions: Plain): [string, Plain] => [
  "adminUsers/sadia",
  { status: "active", permissions },
];

beforeEach(() => {
  sessionStorage.clear();
  vi.spyOn(console, "error").mockImplementation(() => {});
  // Rafi and Lamia wait for a decision, while Mina is approved already and has asked for a payout.
  // The kettle has a category, whose rate holds when the product has none of its own.
  backend.documents.setAll([
    staffMay(ALL_MANAGE_PERMISSIONS),
    affiliate("Rafi", { channelUrl: "javascript:alert(1)" }),
    affiliate("Lamia", {}),
    affiliate("Mina", { status: "approved", code: "MINA", bkash: "01711000001" }),
    ["v4SellerProducts/kettle", { title: "Kettle", categorySummary: "Home Appliances" }],
    [
      "affiliatePayouts/asked",
      {
        affiliateUid: "Mina",
        amountBdt: 700,
        method: "bkash",
        bkash: "01711000001",
        status: "requested",
        orderIds: [],
        orderBdt: [],
        createdAt: now,
      },
    ],
  ]);
});
afterEach(cleanup);

/**
 * Waits until the button is there. `part` narrows the search to one card where several have a
 * button of the same name, such as "Approve".
 */
const press = (name: string | RegExp, part: Pick<typeof screen, "findByRole"> = screen) =>
  part.findByRole("button", { name }).then(pressReady);
/**
 * Climbs from the heading to its section, so that the queries see this person's buttons alone.
 */
const card = async (name: string) =>
  within((await screen.findByRole("heading", { name })).closest("section") as HTMLElement);
/**
 * Without a tab the address names none, and the page opens at the requests.
 */
const open = (tab = "") =>
  openDesk("marketplace", <AdminAffiliatesPage />, `/?${tab && `tab=${tab}`}`);
const field = (name: string | RegExp) => screen.findByLabelText<HTMLInputElement>(name);

test("staff welcome one applicant, and tell another why not", async () => {
  await signInSadia();
  open();
  const rafi = await card("Rafi");
  // An applicant's text becomes a link only if it is a web address.
  expect(rafi.getByText("javascript:alert(1)").closest("a")).toBeNull();
  await press("Approve", rafi);
  await screen.findByText("Rafi approved. They got their code by message and email.");
  expect(stored("affiliates/Rafi")).toMatchObject({ status: "approved", code: "RAFI" });

  // Rafi is approved by now, so Lamia is the last who waits, and the list is empty after her.
  await press("Don't approve", await card("Lamia"));
  const send = await screen.findByRole<HTMLButtonElement>("button", { name: "Send" });
  // A refusal can't be sent without a reason.
  expect(send.disabled).toBe(true);
  await userEvent.type(await field("Reason"), "No page yet");
  await userEvent.click(send);
  await screen.findByText("No requests waiting.");
  expect(stored("affiliates/Lamia")).toMatchObject({ rejectReason: "No page yet" });

  // The name is a pattern because a count can follow the label.
  await userEvent.click(screen.getByRole("tab", { name: /^Affiliates/ }));
  await press("Pause", await card("Mina"));
  await screen.findByText("Mina paused — new clicks don't count.");
  await press("Turn back on", await card("Mina"));
  await screen.findByText("Mina is active again.");
});

test("whoever approves somebody whom a colleague has just turned down reads so", async () => {
  await signInOwner();
  open();
  const lamia = await card("Lamia");
  const rejected = { status: "rejected", rejectReason: "Fake page", decidedBy: "Sadia" };
  // Written after the card is drawn, so the page still offers "Approve" for a request that is
  // already decided.
  backend.store.write((batch) => batch.update("affiliates/Lamia", rejected));
  await press("Approve", lamia);
  await screen.findByText("Lamia was not approved. Sadia was first.");
  // The late approval must leave the colleague's status, reason and name as they were.
  expect(stored("affiliates/Lamia")).toMatchObject(rejected);
});

test("an owner sets what a product earns, and reads what holds without it", async () => {
  await signInOwner();
  open("rates");
  const link = await field("Product link");
  await userEvent.type(link, "https://elsewhere.example/item/a1");
  expect(screen.getByText("That is not a Zemora product link.")).toBeDefined();
  await userEvent.clear(link);
  // The part from the question mark on is dropped: the rate is stored under "shop:kettle".
  await userEvent.type(link, "/devivor/products/kettle?x=1");
  // Rates are rounded to two decimals, so 7.125 becomes 7.13.
  await userEvent.type(await field("%"), "7.125");
  await press("Save %");
  await screen.findByText("Saved: 7.13% for that product.");
  expect(stored("affiliateRates/shop:kettle")).toMatchObject({ pct: 7.13, title: "Kettle" });

  const own = await field("% of Kettle");
  await userEvent.clear(own);
  await userEvent.type(own, "8");
  // The page knows 7.13, but the store now holds 9. The first save therefore changes nothing and
  // shows the 9; 8 is stored after the owner chooses to keep it and saves again.
  backend.store.write((batch) => batch.update("affiliateRates/shop:kettle", { pct: 9 }));
  await press("Save");
  await screen.findByText("9", { selector: "b" });
  expect(stored("affiliateRates/shop:kettle")).toMatchObject({ pct: 9 });
  await press("Keep mine: %");
  await press("Save");
  await screen.findByText("Saved: 8%.");
  expect(stored("affiliateRates/shop:kettle")).toMatchObject({ pct: 8 });
  await press("Remove the % of Kettle");
  // The rate of the kettle's category takes over as soon as its own is gone.
  await screen.findByText("Removed — its category’s 0.5% holds now.");
});

test("an owner who sets a product's first rate reads that a colleague has just set one", async () => {
  await signInOwner();
  open("rates");
  await userEvent.type(await field("Product link"), "/devivor/products/kettle");
  await userEvent.type(await field("%"), "7");
  const theirs = { pct: 9, title: "Kettle", by: "Sadia" };
  backend.store.write((batch) => batch.set("affiliateRates/shop:kettle", theirs));
  await press("Save %");
  await screen.findByText("Sadia has changed this meanwhile.");
  // `toEqual` rather than `toMatchObject`, as the refused save may not add a single field.
  expect(stored("affiliateRates/shop:kettle")).toEqual(theirs);

  await press("Take this: %");
  expect(await field("%")).toHaveProperty("value", "9");
  // The field already holds the colleague's 9 and typing adds to it, which gives 9.5.
  await userEvent.type(await field("%"), ".5");
  await press("Save %");
  await screen.findByText("Saved: 9.5% for that product.");
  expect(stored("affiliateRates/shop:kettle")).toMatchObject({ pct: 9.5 });
});

test("only what differs from the built-in percentages is kept", async () => {
  await signInOwner();
  open("categories");
  const change = async (label: string, text: string) => {
    const input = await field(label);
    await userEvent.clear(input);
    await userEvent.type(input, text);
  };
  await change("Watch %", "60");
  expect(screen.getByText("Each % must be 0–50.")).toBeDefined();
  await change("Watch %", "2.346");
  // As a number, 2.50 is the built-in rate, so the button counts one change, that of the watches.
  // Their 2.346 is stored as 2.35.
  await change("Home & Living %", "2.50");
  await press("Save 1 change");
  await screen.findByText("Category rates saved.");
  expect(stored("config/affiliate")?.categoryRates).toEqual({ "jp:watch": 2.35 });
  // Going back to the built-in 3 removes the key instead of storing it.
  await change("Watch %", "3");
  await press("Save 1 change");
  await waitFor(() => expect(stored("config/affiliate")?.categoryRates).toEqual({}));
});

test("an owner sends a payout, and changes the terms", async () => {
  await signInOwner();
  open("payouts");
  const paid = await screen.findByRole<HTMLButtonElement>("button", { name: "Sent — mark paid" });
  expect(paid.disabled).toBe(true);
  await userEvent.type(await field("bKash TrxID"), "9AF3XYZ123");
  // The first attempt fails at the connection. The second must work with the TrxID still in its
  // field, as the test doesn't type it again.
  const connection = vi.spyOn(globalThis, "fetch").mockRejectedValue(new TypeError("Failed"));
  await userEvent.click(paid);
  await screen.findAllByRole("alert");
  connection.mockRestore();
  await press("Sent — mark paid");
  await screen.findByText("Marked paid. Mina was told.");
  expect(stored("affiliatePayouts/asked")).toMatchObject({ status: "paid", trxId: "9AF3XYZ123" });

  await userEvent.click(screen.getByRole("tab", { name: "Settings" }));
  const days = await field("Days a click counts");
  await userEvent.clear(days);
  // The empty field is refused with its range; 14 is typed afterwards and passes.
  await press("Save settings");
  await screen.findByText("“Days a click counts” must be from 1 to 90.");
  await userEvent.type(days, "14");
  await press("Save settings");
  await screen.findByText("Settings saved.");
  expect(stored("config/affiliate")).toMatchObject({ windowDays: 14 });
});

test("an owner's change of the terms leaves alone what a colleague has just changed", async () => {
  await signInOwner();
  open("settings");
  const days = await field("Days after delivery");
  backend.store.write((batch) => {
    // The other settings are carried over, so the colleague's write differs in the category rates
    // alone.
    const config = batch.get("config/affiliate") ?? {};
    batch.set("config/affiliate", { ...config, categoryRates: { bid: 6 } });
  });
  await userEvent.clear(days);
  await userEvent.type(days, "10");
  await press("Save settings");
  await screen.findByText("Settings saved.");
  // The page had loaded the settings before `bid` was set. Saving the days must not put the old
  // category rates back.
  expect(stored("config/affiliate")).toMatchObject({ holdDays: 10, categoryRates: { bid: 6 } });
});

test("two owners who change category rates at the same time have both", async () => {
  await signInOwner();
  open("categories");
  const watch = await field("Watch %");
  // The colleague sets `bid`, which the owner leaves alone, and the watches, which the owner is
  // about to change. Only the second is a conflict.
  backend.store.write((batch) =>
    batch.update("config/affiliate", { categoryRates: { bid: 6, "jp:watch": 2.5 } }),
  );
  await userEvent.clear(watch);
  await userEvent.type(watch, "4.5");
  await press("Save 1 change");
  await screen.findByText("2.5", { selector: "b" });
  // The first save was refused as a whole, so the store still has the colleague's values.
  expect(stored("config/affiliate")?.categoryRates).toEqual({ bid: 6, "jp:watch": 2.5 });
  await press("Keep mine: Watch %");
  await press("Save 1 change");
  await screen.findByText("Category rates saved.");
  // Keeping 4.5 for the watches settles that one rate; the colleague's `bid` stays.
  expect(stored("config/affiliate")?.categoryRates).toEqual({ bid: 6, "jp:watch": 4.5 });
});

test("who may only look changes nothing, and no member of the team touches the money", async () => {
  await signInSadia();
  // Sadia has every manage permission here, and still gets no field for a payout.
  open("payouts");
  await screen.findByText("Only the master admin can mark payouts.");
  expect(screen.queryByLabelText("bKash TrxID")).toBeNull();
  // Removes the first page, or the queries below would search both.
  cleanup();
  // Replaces Sadia's rights alone; the affiliates from the setup stay.
  backend.documents.setAll([staffMay({ ...NO_PERMISSIONS, marketplace: "view" })]);
  open();
  await card("Rafi");
  // The changed rights take a moment to arrive.
  await waitFor(() => expect(screen.queryByRole("button", { name: "Approve" })).toBeNull());
});
