/*
 * Runs the overview page against a test backend, signed in as a staff member, and reads the
 * figures as a user sees them. One test covers the default seven days and then the custom range
 * from the address. Days are derived from the real clock, so the records always lie at the same
 * distance from today.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, expect, test } from "vitest";
import { Time } from "../../../../backend/platform/values";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { DAY_MS, dhakaDayKey } from "../../../lib/time";
import { AdminInboxOverviewPage } from "./AdminInboxOverviewPage";

await signInSadia();
afterEach(cleanup);

const now = Date.now();
const today = dhakaDayKey(now);
/**
 * Sixty days back is beyond the 45 days for which conversations are counted, but still within
 * reach of the daily message totals.
 */
const before = dhakaDayKey(now - 60 * DAY_MS);

/**
 * Gives the whole text of a tile, so label, value and note run together without spaces.
 */
const tile = (label: string) =>
  screen.getByText(label, { selector: "p" }).parentElement?.textContent;

test("whoever sees the inbox alone sees what came of it, and how far back it is counted", async () => {
  // This account may only view the messenger, yet it must see order figures too. Thread rafi has
  // no inboxThreads record, so it is the chat without a phone.
  backend.documents.setAll([
    ["adminUsers/sadia", { status: "active", permissions: { messenger: "view" } }],
    [`agentStats/${today}`, { date: today, inbound: 3, newThreads: 2, out_ai: 1 }],
    [`agentStats/${today}/threads/mina`, { inbound: true, ai: true }],
    [`agentStats/${today}/threads/rafi`, { inbound: true, handoff: true }],
    [`agentStats/${before}`, { date: before, inbound: 4 }],
    [`agentStats/${before}/threads/old`, { inbound: true }],
    ["inboxThreads/mina", { phoneKey: "8801711000001", lastMessageAt: now }],
    [
      "v4Orders/cup",
      {
        kind: "shop",
        status: "confirmed",
        totalBdt: 900,
        buyerPhone: "01711000001",
        createdAt: new Time(now),
      },
    ],
  ]);
  // At 200 days old this order is outside both ranges but inside the chart's twelve months.
  const old = { kind: "shop", status: "delivered", totalBdt: 500, buyerPhone: "01711000002" };
  backend.documents.setAll([["v4Orders/old", { ...old, createdAt: new Time(now - 200 * DAY_MS) }]]);
  // The address names no range, so the page starts with seven days although from and to are set.
  openDesk("messenger", <AdminInboxOverviewPage />, `/?from=${before}&to=${today}`);
  await waitFor(() =>
    expect(tile("Converted")).toBe("Converted50%1 of 2 ordered · 1 chats had no phone to match"),
  );
  expect(tile("Sales")).toContain("৳900");
  // The tile's value 1 is followed directly by the 1 that begins its note.
  expect(tile("Website checkout")).toBe("Website checkout11 after an AI chat (7 days)");
  expect(screen.queryByText(/^Conversations are counted for 45 days/)).toBeNull();
  // The chart goes back further than the chosen days.
  const chart = await screen.findByRole("img", { name: /^Orders by month/ });
  // Two months hold one order each: the new one and the one from 200 days ago.
  expect(chart.getAttribute("aria-label")?.match(/: 1\b/g)).toHaveLength(2);

  await userEvent.click(screen.getByRole("tab", { name: "Custom" }));
  await screen.findByText(/^Conversations are counted for 45 days at most/);
  await waitFor(() => expect(tile("AI-handled")).toContain("50% of conversations"));
  const conversations = within(screen.getByRole("region", { name: "Conversations" }));
  // Messages are 3 + 4 over both days, while the old thread stays out of the conversations, which
  // keeps the AI share at 1 of 2.
  expect(conversations.getByText("2 new · 7 messages in")).toBeDefined();
});
