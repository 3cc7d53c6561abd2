/*
 * Drives the order page through its visible form: a test stores the documents it needs, may hand
 * over a draft from a chat, opens the page with a query and then reads or fills fields by their
 * labels. Sign-in and the staff member's permission are set up once, before the tests run, and
 * shared by them. After each test the page is unmounted and session storage emptied, so that a
 * draft left there can't fill in the next form.
 */
import { cleanup, fireEvent, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { Route, Routes } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { consolePaths } from "../../../base/paths";
import { saveOrderDraftHandoff } from "../../../chat/inbox/order-draft-handoff";
import { AdminQuoteStudioPage } from "../quote-studio/AdminQuoteStudioPage";
import { AdminChatOrderPage } from "./AdminChatOrderPage";

await signInSadia();
backend.documents.setAll([
  ["adminUsers/sadia", { status: "active", permissions: { marketplace: "manage" } }],
]);

const MATCHA = "https://item.rakuten.co.jp/uji-hanamura/matcha-30/";
const CAMERA = "https://jp.mercari.com/item/m38412075561";
const SOLD = "https://jp.mercari.com/item/m71504429037";

/**
 * Waits for the form's first question, so that tests may read fields right afterwards without
 * waiting again.
 */
const open = async (query: string) => {
  openDesk("marketplace", <AdminChatOrderPage />, `/${query}`);
  await screen.findByText("Where did this order come from?");
};

/**
 * Fields come in page order, so for labels that each item card repeats, index 2 means the third
 * item.
 */
const fields = (name: string) => screen.getAllByLabelText<HTMLInputElement>(name);
const valuesOf = (name: string) => fields(name).map(({ value }) => value);
const press = (name: string) => userEvent.click(screen.getByRole("button", { name }));

/**
 * Belongs to the thread "chat"; a page opened for another thread gets nothing from it. The
 * quantity of 99 is above what the form accepts, on purpose.
 */
const handOver = (draftId = "") =>
  saveOrderDraftHandoff({
    draftId,
    threadId: "chat",
    channel: "messenger",
    name: "Shila",
    phone: "01711000001",
    address: "Banani, Dhaka",
    urls: [CAMERA, MATCHA],
    agreedTotalBdt: 5_000,
    products: [{ title: "Scarf", qty: 99, priceJpy: 4_000 }],
  });

afterEach(() => {
  cleanup();
  sessionStorage.clear();
});

test("an order from a chat has its links read side by side, and leaves nothing for the next", async () => {
  handOver();
  await open("?thread=chat&draft=1&name=Nobody");
  expect(valuesOf("Customer name")).toEqual(["Shila"]);
  // Links come before named products and start with a quantity of 1; the scarf's 99 is cut to 20.
  expect(valuesOf("Qty")).toEqual(["1", "1", "20"]);
  expect(screen.getByText("Price read from a photo — check it on the shop.")).toBeDefined();
  // The prices of the two links stay empty until the links have been read, so names and totals
  // can't be checked before this.
  await waitFor(() => expect(valuesOf("Price (¥)")).not.toContain(""));
  expect(valuesOf("Item name")).toEqual([
    expect.stringContaining("HOSHINO"),
    expect.stringContaining("Matcha"),
    "Scarf",
  ]);
  // Twenty scarves at ¥4,000 are ¥80,000 alone, far from the 5,000 taka that the customer was
  // told.
  expect(screen.getByText(/check the prices before sending/)).toBeDefined();

  await press("Create order + link");
  // Three items make three orders, one for each line.
  expect(await screen.findByText(/^3 orders saved/)).toBeDefined();
  expect(screen.getByRole("button", { name: "Send in this chat" })).toBeDefined();
  await press("New order");
  // The address has lost its query by now, so neither the handed-over name nor the "Nobody" from
  // the address may come back.
  expect(valuesOf("Customer name")).toEqual([""]);
  expect(screen.queryByText(/Told the customer/)).toBeNull();

  const scarf = "Scarf";
  await userEvent.type(fields("Customer name")[0] as HTMLElement, "Rafi");
  await userEvent.type(fields("Phone / WhatsApp")[0] as HTMLElement, "01811000002");
  await userEvent.type(fields("Item name")[0] as HTMLElement, scarf);
  await press("Create order + link");
  // A name without a price stops the order, and the message names the line at fault.
  expect((await screen.findByRole("alert")).textContent).toBe("Type the price in Yen of “Scarf”.");
  // Typed with sign and comma to show that the field reads such a price as 4000.
  await userEvent.type(fields("Price (¥)")[0] as HTMLElement, "¥4,000");
  await press("Create order + link");
  expect(await screen.findByText(/^1 order saved/)).toBeDefined();
  // The second order has no thread, so there is no chat to send the link to.
  expect(screen.queryByRole("button", { name: "Send in this chat" })).toBeNull();
});

test("whoever edits an order hears that a colleague has approved it meanwhile", async () => {
  const draft = { threadId: "chat", status: "waiting", problems: [] };
  backend.documents.setAll([["chatOrderDrafts/ready", draft]]);
  handOver("ready");
  await open("?thread=chat&draft=1");
  expect(screen.queryByText(/^A colleague has approved/)).toBeNull();
  // Changes the stored draft while the page is open; nothing is clicked, so the warning has to
  // come from the live data.
  backend.documents.setAll([["chatOrderDrafts/ready", { ...draft, status: "done" }]]);
  expect(await screen.findByText(/^A colleague has approved/)).toBeDefined();
});

test("whoever orders second from a chat reads who was first, and may go on", async () => {
  const orderedLast = { by: "Mitu", at: Date.now(), totalBdt: 13_536 };
  backend.documents.setAll([["inboxThreads/twice", { orderedLast }]]);
  await open("?thread=twice&name=Rafi&phone=01811000002");
  await userEvent.type(fields("Item name")[0] as HTMLElement, "Scarf");
  await userEvent.type(fields("Price (¥)")[0] as HTMLElement, "4000");
  // Staff first decline and then agree. The first press must therefore save nothing, and the
  // second must ask again before it saves.
  const ask = vi.spyOn(window, "confirm").mockReturnValueOnce(false).mockReturnValueOnce(true);
  await press("Create order + link");
  // The question may appear only after the click has settled, so the test waits for it before
  // reading its text.
  await waitFor(() => expect(ask).toHaveBeenCalledOnce());
  expect(ask.mock.lastCall?.[0]).toContain("Mitu made an order from this chat just now: ৳13,536.");
  await press("Create order + link");
  expect(await screen.findByText(/^1 order saved/)).toBeDefined();
});

test("an order that was handed to another chat fills nothing", async () => {
  // The handoff is for "chat" but the page opens for "other", so phone and channel come from the
  // address and the single item stays blank.
  handOver();
  await open("?thread=other&draft=1&phone=01811000002&ch=web");
  expect(valuesOf("Phone / WhatsApp")).toEqual(["01811000002"]);
  expect(valuesOf("Item name")).toEqual([""]);
  const website = screen.getByRole("button", { name: "Website chat" });
  expect(website.getAttribute("aria-pressed")).toBe("true");
});

test("a half-typed order is there again after a reload", async () => {
  handOver();
  await open("?thread=chat&draft=1");
  await userEvent.type(fields("Note (size, colour…)")[2] as HTMLElement, "Red");
  // Unmounting without emptying session storage stands for the reload. Nothing is handed over a
  // second time, so the customer, the items and the told price must come from what the page has
  // kept.
  cleanup();
  await open("?thread=chat&draft=1");
  expect(valuesOf("Customer name")).toEqual(["Shila"]);
  expect(valuesOf("Qty")).toEqual(["1", "1", "20"]);
  expect(valuesOf("Note (size, colour…)")).toEqual(["", "", "Red"]);
  expect(screen.getByText(/^Told the customer/)).toBeDefined();
});

test("a line with nothing but a note is no item, and a text without a link is no link", async () => {
  await open("");
  fireEvent.change(fields("Note (size, colour…)")[0] as HTMLElement, { target: { value: "Red" } });
  // The request drops lines without title, link or price, which leaves no item here.
  await press("Create order + link");
  expect(screen.getByRole("alert").textContent).toBe("Add at least one item.");
  await userEvent.type(fields("Product link (paste from the chat)")[0] as HTMLElement, "scarf");
  await press("Read");
  expect(screen.getByText("Paste a full link (https://…)")).toBeDefined();
});

test("what the shop has sold is called so before anybody is asked to pay for it", async () => {
  await open("");
  await userEvent.type(fields("Product link (paste from the chat)")[0] as HTMLElement, SOLD);
  await press("Read");
  expect(await screen.findByText(/^Sold out on the shop/)).toBeDefined();
  // The price is still filled in for a sold item; the notice is what tells staff.
  expect(valuesOf("Price (¥)")).toEqual(["27000"]);
});

test("what is typed goes along when the customer wants a quotation first", async () => {
  const { newChatOrder, quotations } = consolePaths;
  // Both pages need a route, because the tab navigates from one to the other and carries the typed
  // order in the navigation state.
  const pages = (
    <Routes>
      <Route path={newChatOrder} element={<AdminChatOrderPage />} />
      <Route path={quotations} element={<AdminQuoteStudioPage />} />
    </Routes>
  );
  openDesk("marketplace", pages, `${newChatOrder}?phone=01811000002`);
  await screen.findByText("Where did this order come from?");
  await userEvent.type(fields("Customer name")[0] as HTMLElement, "Rafi");
  await userEvent.type(fields("Item name")[0] as HTMLElement, "Scarf");
  await userEvent.type(fields("Price (¥)")[0] as HTMLElement, "4000");
  // A delivery amount typed by staff has to arrive as the quotation's own amount, instead of being
  // calculated anew there.
  await userEvent.type(fields("Delivery ৳ (leave empty = automatic)")[0] as HTMLElement, "700");
  await userEvent.click(screen.getByRole("tab", { name: "Quotation" }));
  await screen.findByText("New quotation");
  expect(valuesOf("Customer name")).toEqual(["Rafi"]);
  expect(valuesOf("Phone / WhatsApp")).toEqual(["01811000002"]);
  expect(valuesOf("Item name")).toEqual(["Scarf"]);
  expect(screen.getByDisplayValue("700")).toBeDefined();
});
