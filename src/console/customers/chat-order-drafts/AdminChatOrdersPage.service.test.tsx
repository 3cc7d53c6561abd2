/*
 * Drives the approval page by clicks and typing, then checks both the screen and the test
 * backend's documents. Each test starts with three waiting drafts: Shila's is ready and her chat
 * is open, Rafi's is ready but his chat has been silent for two days, and Mitu's has problems to
 * fix.
 */
import { cleanup, fireEvent, screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test } from "vitest";
import type { Plain } from "../../../../backend/platform/values";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { takeOrderDraftHandoff } from "../../../chat/inbox/order-draft-handoff";
import { DAY_MS } from "../../../lib/time";
import { AdminChatOrdersPage } from "./AdminChatOrdersPage";

await signInSadia();

/**
 * `changes` is spread last and one level deep, so passing `customer` would replace the whole
 * customer. The name is also part of the item's title, which makes both searchable.
 */
const draft = (name: string, changes: Plain = {}): Plain => ({
  threadId: "open",
  channel: "messenger",
  threadChannel: "messenger",
  status: "waiting",
  customer: { name, phoneKey: "8801711000001", address: "Banani, Dhaka" },
  items: [
    {
      title: `${name}'s scarf`,
      url: "https://shop.example/scarf",
      priceJpy: 5_000,
      imageUrl: "",
      marketplace: "Rakuten",
      category: "fashion",
    },
  ],
  rate: 0.85,
  totalBdt: 6_000,
  problems: [],
  createdAt: Date.now(),
  ...changes,
});

const thread = (lastInboundAt: number): Plain => ({ channel: "messenger", lastInboundAt });

// Rafi's `createdAt` of 1 makes his the longest waiting draft, and so the first card.
beforeEach(async () => {
  backend.documents.setAll([
    ["adminUsers/sadia", { status: "active", permissions: { marketplace: "manage" } }],
    ["inboxThreads/open", thread(Date.now())],
    ["inboxThreads/closed", thread(Date.now() - 2 * DAY_MS)],
    ["chatOrderDrafts/shila", draft("Shila")],
    ["chatOrderDrafts/rafi", draft("Rafi", { threadId: "closed", createdAt: 1 })],
    ["chatOrderDrafts/mitu", draft("Mitu", { problems: ["It is sold out.", "No price."] })],
  ]);
  openDesk("marketplace", <AdminChatOrdersPage />);
  await screen.findByText("Shila");
});
afterEach(cleanup);

/**
 * `at` picks among buttons of the same name, counted in page order from 0.
 */
const press = (name: string | RegExp, at = 0) =>
  userEvent.click(screen.getAllByRole("button", { name })[at] as HTMLElement);
const messagesIn = (id: string) =>
  backend.store.find({ collection: `inboxThreads/${id}/messages` }).map(({ data }) => data.text);

// The first press reaches Rafi: his order is created, but no link can go into his chat. With his
// card gone, the same press reaches Shila. Hence two orders, but a link only in the open chat.
test("an approved order sends its payment link into its chat, or says that it could not", async () => {
  // The longest waiting draft comes first.
  await press("Approve & send link");
  const unsent = await screen.findByText(/^Order created for Rafi\. The link couldn't be sent/);
  expect(unsent.textContent).toContain("24 hours");
  expect(screen.getByRole("link", { name: "WhatsApp" })).toBeDefined();
  await press("Approve & send link");
  await screen.findByText("Order created for Shila. The payment link was sent in their chat.");
  expect(screen.getAllByText(/^At today’s prices it comes to .*, not to ৳6,000\.$/)).toHaveLength(
    2,
  );
  expect(messagesIn("open")).toEqual([expect.stringContaining("/o/")]);
  expect(screen.queryByText("Shila's scarf")).toBeNull();
  expect(backend.store.find({ collection: "v4Orders" })).toHaveLength(2);
});

// Kenta's decision goes straight into the store while the page still shows Rafi's button.
// `fireEvent` clicks synchronously; awaiting a `userEvent` click could let the page update first.
test("whoever approves second reads who was first", async () => {
  const [approve] = screen.getAllByRole("button", { name: "Approve & send link" });
  const decision = { action: "approve", by: "kenta", byName: "Kenta" };
  backend.store.write((batch) =>
    batch.update("chatOrderDrafts/rafi", { status: "done", decision }),
  );
  // At once, before the page hears of it.
  fireEvent.click(approve as HTMLElement);
  const refusal = await screen.findByRole("alert");
  expect(refusal.textContent).toContain("Kenta has approved this order already.");
  expect(within(refusal).queryByRole("button", { name: "Try again" })).toBeNull();
});

test("one that has to be fixed tells why, and is handed to the order form", async () => {
  // The pattern wants the count before the label, so this also checks that exactly one draft needs
  // fixing.
  await press(/^1\s*Needs fixing/);
  expect(screen.queryByText("Shila")).toBeNull();
  expect(
    screen.getByText("It is sold out · No price. Open it in the order form to fix it."),
  ).toBeDefined();
  expect(screen.queryByRole("button", { name: "Approve & send link" })).toBeNull();
  await press("Fix in order form");
  // Mitu's draft has the default thread, so the handoff is found under “open”.
  expect(takeOrderDraftHandoff("open")).toMatchObject({ name: "Mitu", draftId: "mitu" });
});

// “Keep” takes back the first answer, so the question has to be asked again. The document is not
// deleted: its status becomes `dismissed`.
test("what is no order leaves the list once that is said twice", async () => {
  await userEvent.type(screen.getByPlaceholderText("Customer, phone or item…"), "mitu");
  await press("Not an order");
  await press("Keep");
  await press("Not an order");
  await press("Yes, remove it");
  // Not the text for an empty queue, as Shila and Rafi are still waiting behind the search.
  await screen.findByText("Nothing matches.");
  expect(backend.store.get("chatOrderDrafts/mitu")?.status).toBe("dismissed");
});
