/*
 * Compares the whole access table with a written list of who may read what. The first test stores
 * one private record for each key of the table, asks every test person to open it and collects the
 * names of those who may. The second sends queries without filters as a stranger, because a
 * collection can be open by id and still refuse to be listed. A new collection or a loosened rule
 * therefore fails here until the expectations are changed on purpose.
 */
import { expect, test } from "vitest";
import type { Plain } from "../platform/values";
import { accessTo, PEOPLE, PEOPLE_RECORDS, peopleWho } from "../testing/access";
import { accessTable } from "./access-table";

/**
 * An unpublished record that belongs to Mina, with "seller" as its seller. It fits any
 * collection.
 */
const record: Plain = {
  uid: "mina",
  userId: "mina",
  buyerId: "mina",
  askerId: "mina",
  adminUid: "mina",
  sellerId: "seller",
  customer: { uid: "mina" },
  status: "draft",
  active: false,
  answered: false,
  participants: ["mina", "seller"],
  bidderId: "mina",
};

/**
 * Computed with a condition that always holds, so it names all test people and stays right when
 * one is added.
 */
const EVERYBODY = peopleWho(() => true);

/** Who may read a private record. Every collection in the access table needs a line here. */
const READERS: Record<string, string> = {
  adminActivityLog: "owner",
  adminInvites: EVERYBODY,
  adminLogs: "owner",
  adminRoles: "owner",
  adminUsers: "self owner",
  affiliateClicks: "",
  affiliateEarnings: "",
  affiliateKeys: "",
  affiliateLinks: "",
  affiliatePayouts: "owner",
  affiliateRates: "",
  affiliateTouches: "",
  affiliates: "",
  agentFollowups: "manager owner",
  agentKnowledge: "manager owner",
  agentSettings: "manager owner",
  agentSettingsVersions: "manager owner",
  agentStats: "manager owner",
  "agentStats/*/threads": "manager owner",
  agentUnanswered: "manager owner",
  attendanceRecords: "self owner",
  b2bAccounts: "owner",
  b2bOrders: "owner",
  broadcasts: "owner",
  chatOrderDrafts: "manager owner",
  chats: "self manager owner",
  "chats/*/messages": "self manager owner",
  "config/adminIdCounter": "self other seller member manager owner",
  "config/affiliate": "",
  "config/fxRate": EVERYBODY,
  "config/catalogue": EVERYBODY,
  "config/itemPricing": "manager owner",
  "config/masterPricing": EVERYBODY,
  "config/orderSettings": EVERYBODY,
  "config/pricing": "manager owner",
  "config/pricingTiers": "manager owner",
  "config/rudEzizuzeCategories": EVERYBODY,
  "config/travelerEarnings": "manager owner",
  "config/tripCustomerPricing": "manager owner",
  "config/weightPricing": EVERYBODY,
  checkoutRequests: "self",
  consultRequests: "owner",
  customerProfiles: "self manager owner",
  dailyItems: EVERYBODY,
  "exchangeRates/current": "owner",
  heroBanners: "manager owner",
  inboxThreads: "manager owner",
  "inboxThreads/*/events": "manager owner",
  "inboxThreads/*/messages": "manager owner",
  incomingPayments: "manager owner",
  japanOrderRequests: "self",
  leaveRequests: "self owner",
  messengerReminders: "manager owner",
  notifications: "",
  paymentAllocations: "manager owner",
  paymentProofs: "manager owner",
  priceWatch: "manager owner",
  productRequests: "manager owner",
  proxyQuoteLeads: "manager owner",
  proxyQuotes: EVERYBODY,
  questions: "manager owner",
  quotations: "manager owner",
  quoteStaging: "manager owner",
  reviews: "manager owner",
  searchLogs: "member manager owner",
  secrets: "",
  orders: "self manager owner",
  "settings/emailTemplates": "owner",
  "settings/exchangeRates": "owner",
  "settings/notificationConfig": "owner",
  "settings/platformConfig": EVERYBODY,
  "settings/securityConfig": "owner",
  shopOrders: EVERYBODY,
  "shopOrders/*/staffNotes": "owner",
  staffAlertReads: "self",
  staffAlerts: "owner",
  staffPresence: "",
  subscribers: "manager owner",
  supportTickets: "manager owner",
  "supportTickets/*/messages": "manager owner",
  taliExpenses: "owner",
  taliKhata: "owner",
  users: "self owner",
  "users/*/staffNotes": "owner",
  v4Addresses: "self",
  v4AuctionBids: EVERYBODY,
  v4AuctionListings: "seller manager owner",
  v4AuctionMaxBids: "self",
  v4AuctionQuestions: "self seller manager owner",
  v4AuctionReserves: "seller",
  v4BuyerRatings: "seller",
  v4BidRequests: "self manager owner",
  v4Carts: "self",
  v4Chats: "self seller",
  "v4Chats/*/messages": "self seller",
  v4CodCalls: "manager owner",
  v4Coupons: "seller owner",
  v4CustomerStaffNotes: "",
  v4DealAlerts: "self",
  v4Notifications: "self",
  v4OrderStaffNotes: "manager owner",
  v4Orders: "self seller manager owner",
  v4Payouts: "seller manager owner",
  v4ProductQuestions: "self seller manager owner",
  v4Promotions: "seller",
  v4ProxyRequests: "self manager owner",
  v4Returns: "self seller manager owner",
  v4Reviews: EVERYBODY,
  v4SellerBankJp: "self manager owner",
  v4SellerKyc: "self manager owner",
  v4SellerProducts: "seller manager owner",
  v4SellerStores: "self manager owner",
  v4Users: "self manager owner",
  v4WalletWithdrawals: "self manager owner",
  v4Wallets: "self",
  "v4Wallets/*/ledger": "self",
  v4Wishlists: "self",
  winbackMarks: "manager owner",
  zemBidLots: "manager owner",
};

// The record is unpublished, so rules that open published records don't match it. For
// `v4ProductQuestions`, `answered` is false and `where("answered", true)` lets nobody in. What
// remains is the asker, the seller and the marketplace staff, hence "self seller manager owner".
test("users can read their own records only", () => {
  const found = Object.fromEntries(
    Object.keys(accessTable).map((key) => {
      const names = key.replaceAll("*", "mina").split("/");
      // An odd number of names is a collection and needs a document id, as in
      // "chats/mina/messages/mina". An even number, as in "config/fxRate", is a document already.
      const path = names.length % 2 ? `${names.join("/")}/mina` : names.join("/");
      const parent = names.length > 2 ? { [names.slice(0, 2).join("/")]: record } : {};
      // Each key gets its own store, so the record of one collection can't open another. Later
      // entries win, so the tested record replaces a person's record at the same path.
      const { mayRead } = accessTo({ ...PEOPLE_RECORDS, ...parent, [path]: record });
      return [key, peopleWho((caller) => mayRead(caller, path))];
    }),
  );
  // Compares in both directions: a collection without a line in `READERS` fails, and so does a
  // line whose collection has left the table.
  expect(found).toEqual(READERS);
});

// Without filters, a query is allowed only if the rule holds for every possible record.
// `dailyItems` and `shopOrders` are open to everybody above but are missing from this result, so
// listing them whole must stay refused.
test("a stranger can list public records only, and open others by their id", () => {
  // Keeps the keys with an odd number of names. Single documents such as "config/fxRate" can't be
  // listed.
  const collections = Object.keys(accessTable).filter((key) => key.split("/").length % 2);
  const { mayList } = accessTo(PEOPLE_RECORDS);
  // The names come in the order of the access table's keys, so moving these two collections there
  // changes the result.
  expect(collections.filter((key) => mayList(PEOPLE.other ?? null, key))).toEqual([
    "v4Reviews",
    "v4AuctionBids",
  ]);
});
