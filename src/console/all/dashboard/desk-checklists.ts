/*
 * Holds the fixed to-do list of each staff desk as plain data: a moment of the day, the task in
 * words, and the page where it is done. The Record type demands a list for every desk key, so a
 * new desk doesn't compile until it has one, even if it is empty like that of "all". Tasks stand
 * in the order of the working day, with weekly ones at the end. Limits such as "12 hours" or "3
 * days" are wording for people; changing them here changes no rule in the program.
 */
import { consolePaths } from "../../../base/paths";
import type { DeskKey } from "../../../staff/desk-keys";

/**
 * The moment is free text and isn't parsed here, which is why it can name a time zone or a
 * weekday. Neither it nor the path is unique within a desk: the money desk has two tasks for
 * "Morning", and the settings desk links to the team page twice. Code that needs a key for an item
 * should therefore use the text, which differs within each desk.
 */
type ChecklistItem = { when: string; text: string; to: string };

/** Daily tasks of each desk. */
export const DESK_CHECKLISTS: Record<DeskKey, ChecklistItem[]> = {
  all: [],
  japan: [
    {
      when: "Morning · Japan time",
      text: "Quote every new Zem Proxy request — none older than 12 hours",
      to: consolePaths.proxyRequests,
    },
    {
      when: "Midday",
      text: "Buy everything in To buy and add the tracking number",
      to: consolePaths.toBuy,
    },
    {
      when: "Afternoon",
      text: "Weigh and photo the parcels that arrived",
      to: consolePaths.toBuy,
    },
    {
      when: "Before you finish",
      text: "Check the Zem Bids that end tomorrow",
      to: consolePaths.bidRequests,
    },
  ],
  orders: [
    {
      when: "Morning · Dhaka time",
      text: "Check and approve the payments waiting (bKash, Nagad, bank)",
      to: consolePaths.allOrders,
    },
    {
      when: "Midday",
      text: "Move orders to the next step and print the 4×6 labels",
      to: consolePaths.orders,
    },
    { when: "Afternoon", text: "COD calls and returns", to: consolePaths.cashOnDelivery },
    {
      when: "Before you finish",
      text: "No order stuck in one step for more than 3 days",
      to: consolePaths.allOrders,
    },
  ],
  customers: [
    {
      when: "Morning · Dhaka time",
      text: "Inbox to zero — answer every new chat",
      to: consolePaths.inbox,
    },
    {
      when: "Midday",
      text: "Send the quotations; close the ones with no reply after 14 days",
      to: consolePaths.quoteLeads,
    },
    {
      when: "Afternoon",
      text: "Turn the ready chats into orders",
      to: consolePaths.newChatOrder,
    },
    { when: "Before you finish", text: "Answer the support tickets", to: consolePaths.support },
  ],
  catalog: [
    {
      when: "Morning",
      text: "Check new products waiting for review",
      to: consolePaths.shopProducts,
    },
    {
      when: "Midday",
      text: "Approve or reject auction listings",
      to: consolePaths.auctions,
    },
    { when: "Afternoon", text: "Update the daily items and banners", to: consolePaths.dailyItems },
    {
      when: "Before you finish",
      text: "Seller health: late shipping and low ratings",
      to: consolePaths.sellerHealth,
    },
  ],
  money: [
    {
      when: "Morning",
      text: "Payouts due today — sellers and affiliates",
      to: consolePaths.payouts,
    },
    {
      when: "Morning",
      text: "Zem Wallet withdrawals to send (bKash / Nagad / Rocket / bank)",
      to: consolePaths.wallet,
    },
    { when: "Midday", text: "Yesterday's sales and profit", to: consolePaths.reports },
    { when: "Afternoon", text: "Coupons that end soon", to: consolePaths.coupons },
    { when: "Every Monday", text: "Team totals for last week", to: consolePaths.team },
  ],
  settings: [
    {
      when: "Morning",
      text: "Read the activity log for anything odd",
      to: consolePaths.activityLog,
    },
    { when: "Midday", text: "Prices and the live rate are right", to: consolePaths.masterSettings },
    { when: "Afternoon", text: "Access: remove people who left", to: consolePaths.team },
    { when: "Every Monday", text: "Who did what last week (Team → Today)", to: consolePaths.team },
  ],
};
