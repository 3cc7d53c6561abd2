/*
 * Tries the site's writes against the access rules as each test person and compares the names let
 * through with those expected. The fixtures are records and changes that the lines of WRITERS lay
 * over what is stored before the write. writersOf merges the two and asks the rules, and rightsOf
 * turns a line into the rights that it uses. Three tests share the table: one runs each line, one
 * matches the lines with the rights in the access table, and one adds forged values to see who can
 * still write them.
 */
import { expect, test } from "vitest";
import { GENERAL_SUBJECT, newChat, newMessage } from "../../src/chat/support/support-chat";
import { todayDateKey } from "../../src/lib/time";
import { newPicksOrder, toPicksLine } from "../../src/older/picks/picks-order";
import { newOrderFields } from "../../src/order/new-order";
import { acceptedQuoteInput } from "../../src/order/proxy-order";
import { type DailyItem, toDailyItem } from "../../src/picks/daily-item";
import { DOWNLOAD_ORIGIN, OWNER_EMAILS } from "../../src/platform/settings";
import { consultRequestOf, EMPTY_ENQUIRY } from "../../src/quotation/business/enquiry-form";
import { readJapanBank } from "../../src/seller/japan-bank";
import { checkInFields } from "../../src/staff/attendance";
import { newLeaveFields } from "../../src/staff/leave";
import { ALL_MANAGE_PERMISSIONS } from "../../src/staff/rules";
import { type Plain, Time } from "../platform/values";
import { accessTo, PEOPLE_RECORDS, peopleWho } from "../testing/access";
import { accessTable } from "./access-table";

/**
 * One moment, taken when the module loads, serves the records that must bear the time of the
 * write. The staff rules compare fields such as checkInAt and timestamp with that time through
 * isNow, so a stale value there would be refused.
 */
const now = new Time(Date.now());

/**
 * The id rafi belongs to the person whom the table calls "other", as mina belongs to "self".
 * Beginning an account writes this record and the profile below in a single write.
 */
const account = { email: "rafi@example.com", status: "active", role: "user" };
/**
 * A profile starts without any seller rights. The last test forges the role, the approval and the
 * application status in turn, and its list has no entry for creating a profile, so nobody may
 * begin with those.
 */
const profile = {
  uid: "rafi",
  email: "rafi@example.com",
  role: "customer",
  isSellerApproved: false,
  sellerApplicationStatus: "none",
};
const notice = { userId: "mina", title: "Hi", read: false, createdAt: now };
/**
 * Serves twice: as the invitation that an owner writes and as the open one already stored, which
 * the owner then revokes.
 */
const invite = { email: "new@example.com", roleId: "role", status: "pending" };
/**
 * signsAsOneself compares adminShortId with the short id in the member's record, so null is right
 * only while the manager's record has none. adminUid must be the writer's own id, which is why
 * even an owner can't write this entry.
 */
const logged = { adminUid: "manager", adminShortId: null, action: "item.created", timestamp: now };

/**
 * checksIn wants the document's id to join the member's id and this date, so the line for checking
 * in builds its path from the same value.
 */
const today = todayDateKey();
/**
 * The shape that actorOf builds from a write. The name is read back from the record itself, while
 * the uid and short id come from the visitor and the member's record, so these two must agree with
 * the stored manager.
 */
const manager = { uid: "manager", name: "Sadia", shortId: null };
/**
 * Decoded, the path in this address is attendance/manager/1.jpg. isPhotoOf takes the path from the
 * address and wants it to begin with the member's own attendance folder, so the same photo under
 * another member's id would be refused.
 */
const photo = `${DOWNLOAD_ORIGIN}/v0/b/zemora-local/o/attendance%2Fmanager%2F1.jpg?alt=media`;
/**
 * checksIn rebuilds the record with checkInFields and accepts no difference, so the fixture is
 * made by the same function. It is also the stored record that the manager checks out of, which
 * must still be "incomplete" for that move.
 */
const checkedIn = { ...checkInFields(manager, today, photo), checkInAt: now };
/**
 * These are exactly the three fields that checksOut lets a member change. One more field in here
 * would make the whole write fail.
 */
const checkOut = { checkOutAt: now, checkOutPhotoURL: photo, status: "present" };
/**
 * asksForLeave reads the draft back out of the request, and leaveProblem must return null for it.
 */
const dates = { startDate: "2027-02-01", endDate: "2027-02-03", reason: "A wedding" };
/**
 * Written as a new request and also stored as the open one. Both deciding about it and withdrawing
 * it need a request that is still pending, so newLeaveFields has to start it in that state.
 */
const leave = { ...newLeaveFields(manager, dates), requestedAt: now };
/**
 * decidesLeave allows these three fields and no others, and the status must go from pending to
 * approved or rejected.
 */
const decision = { status: "approved", reviewedBy: "owner", reviewedAt: now };

/** Staff record their own names. */
const signed = { reviewedBy: "manager", reviewedAt: now };
/**
 * Laid over the stored application that is "pending". The manager's signature from the constant
 * above goes into the same write.
 */
const turnedDown = { sellerApplicationStatus: "rejected" };

/**
 * Used to open a store and, with its status replaced by "pending_review", as the stored store that
 * waits for the manager to publish it.
 */
const store = { sellerId: "seller", displayName: "Akiba", status: "draft", createdAt: now };
/**
 * A seller's product starts as a draft. The last test adds fields such as featured or soldCount to
 * it and expects nobody to be able to write the result.
 */
const product = { sellerId: "seller", status: "draft", createdAt: now };
/**
 * The id repeats the document's name in the path v4Coupons/new, and usedCount starts at 0. Forged
 * with a usedCount of 9, the coupon has no writer at all.
 */
const coupon = {
  id: "new",
  sellerId: "seller",
  scope: "seller",
  code: "TEN",
  title: "",
  isPublic: true,
  discountType: "percent",
  value: 10,
  minSubtotalBdt: 0,
  active: true,
  usedCount: 0,
  createdAt: now,
  updatedAt: now,
};
/**
 * The sale runs from now for 9e6 milliseconds, which is two and a half hours. The same object goes
 * into the promotion and into the product's sale field, so the two documents of that write agree.
 */
const offer = { percentOff: 20, startsAt: now, endsAt: new Time(Date.now() + 9e6) };
/**
 * productIds names the product whose sale field the same write sets. Stored as well, the promotion
 * is what the seller ends early, and there the product's sale goes back to null.
 */
const promotion = {
  sellerId: "seller",
  name: "Eid sale",
  ...offer,
  productIds: ["cup"],
  cancelled: false,
  createdAt: now,
};
/**
 * Stored under two ids: "quoted" for the buyer to accept, and "gone" with the status
 * "unavailable", which staff may delete.
 */
const quote = { buyerId: "mina", productTitle: "Camera", subtotalBdt: 9_000, status: "quoted" };
/**
 * The grand total of 9,000 is the basis of the payment line in WRITERS: 900 paid leaves 9,000 -
 * 900 = 8,100 due, with the payment status "partial". If the total changes here, the due amount
 * there must change too.
 */
const staffQuotation = {
  quoteNumber: "ZR-20260105-4821",
  items: [],
  rate: 0.9,
  deliveryMethod: "hub_collect",
  customer: { name: "Rafi", mobile: "017", email: "", address: null, source: "Phone" },
  deliveryFee: 0,
  discount: 0,
  notes: null,
  validity: "3 days",
  grandTotal: 9_000,
};
const wish = { productTitle: "Pen", marketplace: "Rakuten", jpyPrice: 900, quantity: 1 };
/**
 * Made by the site's own functions from the stored quote. The order takes the id of the request,
 * "quoted", and the line that accepts the quote writes that id back as the request's orderId in
 * the same write.
 */
const order = newOrderFields(acceptedQuoteInput("quoted", quote), "quoted", null, Date.now());
/**
 * The common part of the stored orders and of the review. Orders that were won at auction replace
 * the kind, and each stored order adds the status that its line needs.
 */
const deal = { kind: "shop", buyerId: "mina", sellerId: "seller", itemId: "cup", itemTitle: "Cup" };
/**
 * The line adds the order id "done", which is also the review's document name. That stored order
 * is completed and belongs to the same buyer and seller.
 */
const review = { ...deal, buyerName: "Mina", rating: 5, comment: "", createdAt: now };

/**
 * The seller's side of the same completed order: the document is again named after the order, but
 * here the seller is the one expected to write.
 */
const buyerRating = {
  orderId: "done",
  sellerId: "seller",
  buyerId: "mina",
  itemTitle: "Cup",
  rating: 5,
  comment: "",
  createdAt: now,
};

/**
 * Questions start unanswered, with an empty answer. The stored question is answered by setting
 * both fields at once, and a line with a phone number in the answer expects nobody to get through.
 */
const toSeller = {
  productId: "cup",
  sellerId: "seller",
  askerId: "mina",
  question: "How big?",
  answer: "",
  answered: false,
  createdAt: now,
};
/**
 * Carries a name but no account id, so people who aren't signed in can send it too.
 */
const toTeam = {
  itemId: "i",
  askerName: "Mina",
  questionText: "How big?",
  status: "pending",
  createdAt: now,
};
/**
 * Another line replaces askerId with the seller's own id and expects nobody, since sellers can't
 * put questions to themselves.
 */
const toAuctioneer = {
  listingId: "lamp",
  sellerId: "seller",
  askerId: "mina",
  question: "How big?",
  answer: "",
  answered: false,
  createdAt: now,
};
/**
 * A lot that nobody has bid on: the current bid equals the starting bid of 900, there are no bids
 * and no bidder. The stored lot moves closesAt two and a half hours ahead, so it is still open
 * when it is asked about or cancelled.
 */
const lot = {
  sellerId: "seller",
  title: "Lamp",
  category: "Home & Interior",
  startingBidBdt: 900,
  currentBidBdt: 900,
  currentBidderId: null,
  bidCount: 0,
  closesAt: now,
  createdAt: now,
};
/**
 * The listing itself says only that it has a reserve. The amount of 2,000 goes into a document of
 * its own, whose listingId must be the id of the lot in the same write.
 */
const reserve = { listingId: "new", sellerId: "seller", reservePriceBdt: 2_000 };
/**
 * Serves as a new expense and for entering a stored one again. Laid over the stored record, it
 * moves the month from 2026-12 to 2027-01 and adds the note and the creation time, while the
 * amount stays at 9,000.
 */
const rent = { month: "2027-01", category: "Rent", amountBdt: 9_000, note: "", createdAt: now };
/**
 * The address belongs to none of the signed-in people in these lines, yet everybody may send the
 * wish.
 */
const wanted = { searchTerm: "Ink", link: null, email: "a@example.com", createdAt: now };
/**
 * Starts from the empty form, so fields that the form gains later get their blank value here
 * without a change.
 */
const enquiry = {
  ...consultRequestOf(
    { ...EMPTY_ENQUIRY, company: "Akash Traders", name: "Akash", phone: "017", products: "Pens" },
    "guest",
  ),
  createdAt: now,
};
const businessOrder = { company: "Akash Traders", status: "quote", paidBdt: 0, createdAtMs: 1 };
/**
 * Everybody may log a search with a null userId, also those who are signed in. With a forged
 * userId it has no writer, since the last test's list has no entry for searchLogs.
 */
const search = { query: "tea", sessionId: "s", userId: null, timestamp: now };
const customer = { name: "Mina", phone: "", email: "mina@example.com", uid: "mina" };
/**
 * Both a chat that the customer begins and the stored one that the customer and the team write to.
 */
const chat = newChat(GENERAL_SUBJECT, customer, now);
/**
 * A new entry starts at version 0 without history. The stored entry has the same text but is
 * active and at version 2, so that there is something live to propose changes to. Staff write
 * theirs as a draft; only an owner may write an active one.
 */
const knowledge = { title: "Sylhet", body: "2–4 days.", tags: ["sylhet"], version: 0, history: [] };
const proposal = { title: "Sylhet", body: "3 days.", tags: [], by: "manager", at: 1 };
/**
 * createdByUid names the manager, and the line that creates a reminder expects the manager alone,
 * while an owner may also dismiss the stored one.
 */
const reminder = {
  conversationId: "c",
  contactName: "Mina",
  note: "",
  status: "pending",
  reminderAt: new Time(1),
  createdBy: "Sadia",
  createdByUid: "manager",
  createdAt: now,
};
/**
 * The chat shows its newest message, so each line that adds a message also writes these fields to
 * the chat. The line itself adds the unread count of the other side: unreadForAdmin for a
 * customer's message, unreadForCustomer for one from the team.
 */
const said = { lastMessage: "Hi", lastMessageAt: now };

/**
 * The reader takes the raw input of the form, and its value is what gets stored, so the fixture
 * has the same shape as a real account.
 */
const bank = {
  ...readJapanBank({
    kind: "yucho",
    yuchoKigo: "10140",
    yuchoBango: "12345671",
    holderKana: "ヤマダ ハナ",
  }).value,
  updatedAt: now,
};

/**
 * logsOneself wants both the id and the email address to be the writer's own. The manager's id
 * with an owner's address therefore has no writer, as one line shows. The type must stay
 * "pricing_update", since it is the only kind of entry that staff below the owners may write here.
 */
const auditedBy = (adminId: string, adminEmail?: string) => ({
  adminId,
  adminEmail,
  type: "pricing_update",
  timestamp: now,
});

/**
 * The stored item that orders are checked against. It must stay available and active, because the
 * lines that order it expect to succeed.
 */
const PEN = {
  name: "Pen",
  status: "available",
  active: true,
  priceJPY: 10_000,
  category: "stationery",
};
/**
 * The total is written by hand and not worked out from the price of 10,000 yen. Lines that order
 * at this price pass and one at 10 is refused, so a change in the pricing rules may call for a new
 * number here.
 */
const penToday = { ...toDailyItem("pen", PEN), totalBDT: 10_325 };
/**
 * An order for two pens, which at 10,325 each makes 20,650 for the goods. The changes replace
 * fields of the ordered item, so a line can forge its price, id or name. A null userId makes it a
 * guest's order. Stored copies set createdAt back to the start of time: then a signed-in person
 * can't take the order over, unless its email address is theirs, whatever the capitals.
 */
const picksOrder = (userId: string | null, changes: Partial<DailyItem> = {}) => ({
  ...newPicksOrder(
    {
      customer: {
        name: "Mina",
        mobile: "01711000077",
        email: "",
        address: "Road 5",
        city: "Dhaka",
      },
      items: [toPicksLine({ ...penToday, ...changes }, 2)],
      deliveryMethod: "courier_dhaka",
      advancePct: 50,
    },
    "ZR-ORD-20270101-1234",
    userId,
  ),
  createdAt: now,
  updatedAt: now,
});

/**
 * Gives six documents, such as config/pricing. WRITERS makes two lines for each: one that creates
 * it, with only the people's records stored before, and one that changes the stored { box: 0 }.
 * Managers may do both.
 */
const OLDER_PRICES = [
  ...["pricing", "itemPricing", "pricingTiers"],
  ...["travelerEarnings", "tripCustomerPricing", "weightPricing"],
].map((name) => `config/${name}`);

/**
 * Also six documents with two lines each, but only an owner may write these. The exchange rates
 * come last because two of them don't fit the pattern of the names above, and the order here is
 * the order of the last test's list.
 */
const OLDER_SETTINGS = [
  ...["platformConfig", "securityConfig", "notificationConfig", "emailTemplates"].map(
    (name) => `settings/${name}`,
  ),
  "exchangeRates/current",
  "settings/exchangeRates",
];

/** Documents that exist before the write. */
const stored: Record<string, Plain> = {
  ...PEOPLE_RECORDS,
  "users/mina": { email: "mina@example.com", status: "active", role: "user" },
  "users/mina/staffNotes/notes": { adminNotes: "" },
  "shopOrders/pen": { customerId: "mina", status: "quote_sent" },
  "shopOrders/pen/staffNotes/notes": { adminNotes: "" },
  ...Object.fromEntries([...OLDER_PRICES, ...OLDER_SETTINGS].map((path) => [path, { box: 0 }])),
  "v4Users/mina": { uid: "mina", role: "customer", isSellerApproved: false },
  "v4Users/other": { uid: "other", sellerApplicationStatus: "pending" },
  "v4SellerKyc/rafi": { uid: "rafi", nidNumber: "" },
  "v4Notifications/n": { userId: "mina", read: false },
  "adminUsers/new": { status: "active" },
  "adminRoles/role": { name: "Orders" },
  "adminInvites/open": invite,
  "config/adminIdCounter": { subAdminSeq: 41 },
  "attendanceRecords/today": checkedIn,
  "leaveRequests/open": leave,
  "broadcasts/eid": { title: "Eid Mubarak", status: "sending" },
  "notifications/eid-mina": { userId: "mina", title: "Eid Mubarak" },
  "v4SellerProducts/cup": { sellerId: "seller", status: "active", priceBdt: 900, stock: 1 },
  "v4SellerProducts/lens": { sellerId: "seller", status: "pending_review", priceBdt: 900 },
  "v4Promotions/eid": promotion,
  "v4SellerStores/seller": store,
  "v4SellerStores/waiting": { ...store, status: "pending_review" },
  "v4Carts/rafi": { userId: "rafi", lines: [] },
  "v4Wishlists/rafi": { userId: "rafi", items: [] },
  "v4ProxyRequests/quoted": quote,
  "v4ProxyRequests/gone": { ...quote, status: "unavailable" },
  "proxyQuoteLeads/open": { name: "Shila", status: "new" },
  "quotations/sent": { ...staffQuotation, status: "sent", createdAt: new Time(0) },
  "quoteStaging/pen": { productName: "Pen", createdAt: new Time(0) },
  "v4Orders/missed": { ...deal, kind: "auction", status: "awaiting_bkash_confirmation" },
  "v4Orders/shipped": { ...deal, status: "shipped" },
  "v4Orders/won": { ...deal, kind: "auction", status: "shipped" },
  "v4Orders/done": { ...deal, status: "completed" },
  "v4Coupons/store": { sellerId: "seller", active: true, usedCount: 2 },
  "v4Addresses/home": { userId: "mina", label: "Home" },
  "v4ProductQuestions/q": { askerId: "mina", sellerId: "seller", answered: false },
  "heroBanners/sale": { active: true },
  "v4AuctionListings/lamp": { ...lot, status: "open", closesAt: new Time(Date.now() + 9e6) },
  "v4AuctionQuestions/q": { askerId: "mina", sellerId: "seller", answered: false },
  "v4BidRequests/active": { buyerId: "mina", status: "active" },
  "v4BidRequests/lost": { buyerId: "mina", status: "lost", refundDue: false },
  "dailyItems/pen": PEN,
  "reviews/r": { status: "published" },
  "questions/q": { status: "pending" },
  "chats/c": chat,
  "customerProfiles/rafi": { name: "Rafi" },
  "agentSettings/main": { paused: false },
  "agentKnowledge/sylhet": { ...knowledge, status: "active", version: 2 },
  "supportTickets/cup": { subject: "Broken cup", status: "open" },
  "messengerReminders/old": reminder,
  "productRequests/ink": wanted,
  "agentUnanswered/open": { question: "Do you sell cars?", count: 3, status: "open" },
  "consultRequests/pens": enquiry,
  "b2bAccounts/akash": { company: "Akash Traders", status: "negotiating" },
  "b2bOrders/pens": businessOrder,
  "winbackMarks/rafi": { at: new Time(0), by: "owner" },
  "orders/guest": picksOrder(null),
  "orders/older": { ...picksOrder(null), createdAt: new Time(0) },
  "orders/named": {
    ...picksOrder(null),
    createdAt: new Time(0),
    customer: { name: "Mina", email: "Mina@example.com" },
  },
  "config/orderSettings": { bkashNumber: "01811555010" },
  "taliKhata/known": { courierCostBdt: 80 },
  "taliExpenses/rent": { month: "2026-12", category: "Rent", amountBdt: 9_000 },
};

/** The manager has already used the console. */
const here: Record<string, Plain> = {
  ...PEOPLE_RECORDS,
  "staffAlertReads/manager": { seenAt: 1 },
  "staffPresence/manager": { at: 1, name: "Sadia" },
};

/**
 * Differs from the account that is written in its yuchoBango. The default records hold no bank
 * account, so this state is what turns the same write from a creation into a change.
 */
const oldBank: Record<string, Plain> = {
  ...PEOPLE_RECORDS,
  "v4SellerBankJp/seller": { ...bank, yuchoBango: "7654321" },
};

/**
 * The names of all test people, including the visitor without an account, in the order in which
 * the helper gives them. Expected names elsewhere must follow that order too: "manager owner"
 * matches, "owner manager" doesn't.
 */
const EVERYBODY = peopleWho(() => true);

/**
 * The names in who are parted by spaces, and an empty string means that nobody may do it. All
 * documents in writes belong to one write, and null deletes a document. Without before, the line
 * starts from the stored records above.
 */
type Line = [
  what: string,
  who: string,
  writes: Record<string, Plain | null>,
  before?: Record<string, Plain>,
];

/**
 * Who may do each write that the site does; everyone else is refused. Fields of an existing
 * record are changes. Every new write right in the access table needs a line here.
 */
const WRITERS: Line[] = [
  ["begin an account", "other", { "users/rafi": account, "v4Users/rafi": profile }],
  ["change an account", "self owner", { "users/mina": { phone: "017" } }],
  ["change a profile", "self", { "v4Users/mina": { phone: "017" } }],
  ["want to sell", "self", { "v4Users/mina": { sellerApplicationStatus: "pending" } }],
  ["turn a seller down", "manager", { "v4Users/other": { ...signed, ...turnedDown } }],
  ["tell who sells", "self", { "v4SellerKyc/mina": { uid: "mina", nidNumber: "1234567890" } }],
  ["tell it again", "other", { "v4SellerKyc/rafi": { nidNumber: "1234567890" } }],
  ["check who sells", "manager owner", { "v4SellerKyc/rafi": { reviewNote: "Called" } }],
  ["say where one is paid in Japan", "seller", { "v4SellerBankJp/seller": bank }],
  ["change it", "seller", { "v4SellerBankJp/seller": bank }, oldBank],
  ["tell somebody", "manager owner", { "v4Notifications/new": notice }],
  ["read a notice", "self", { "v4Notifications/n": { read: true } }],

  ["add to the team", "owner", { "adminUsers/newer": { status: "active" } }],
  ["change the team", "owner", { "adminUsers/new": { status: "disabled" } }],
  ["remove from the team", "owner", { "adminUsers/new": null }],
  ["make a role", "owner", { "adminRoles/new": { name: "Sales" } }],
  ["change a role", "owner", { "adminRoles/role": { name: "Sales" } }],
  ["delete a role", "owner", { "adminRoles/role": null }],
  ["invite", "owner", { "adminInvites/new": invite }],
  ["revoke an invitation", "owner", { "adminInvites/open": { status: "revoked" } }],
  ["take the first number", "owner", { "config/adminIdCounter": { subAdminSeq: 1 } }, {}],
  ["take the next number", "owner", { "config/adminIdCounter": { subAdminSeq: 42 } }],
  ["see one's alerts", "manager", { "staffAlertReads/manager": { seenAt: 1 } }],
  ["see them again", "manager", { "staffAlertReads/manager": { seenAt: 2 } }, here],
  ["be in the console", "manager", { "staffPresence/manager": { at: 1, name: "Sadia" } }],
  ["stay there", "manager", { "staffPresence/manager": { at: 2 } }, here],
  ["tell what one's job is", "member owner", { "adminUsers/member": { position: "Buyer" } }],
  ["check in", "manager", { [`attendanceRecords/manager_${today}`]: checkedIn }],
  ["check out", "manager", { "attendanceRecords/today": checkOut }],
  ["ask for leave", "manager", { "leaveRequests/new": leave }],
  ["decide about leave", "owner", { "leaveRequests/open": decision }],
  ["withdraw a request for leave", "manager", { "leaveRequests/open": null }],
  ["log one's own work", "manager", { "adminActivityLog/new": logged }],
  ["log what an owner does", "owner", { "adminLogs/new": auditedBy("owner", OWNER_EMAILS[0]) }],
  ["log a new price", "manager", { "adminLogs/new": auditedBy("manager", "manager@example.com") }],
  ["log it as an owner", "", { "adminLogs/new": auditedBy("manager", OWNER_EMAILS[0]) }],
  ["note something about a user", "owner", { "users/mina/staffNotes/new": { adminNotes: "Ok" } }],
  ["note something else", "owner", { "users/mina/staffNotes/notes": { adminNotes: "Late" } }],
  ["take a request further", "owner", { "shopOrders/pen": { status: "payment_confirmed" } }],
  ["note something about it", "owner", { "shopOrders/pen/staffNotes/new": { adminNotes: "Ok" } }],
  ["note more", "owner", { "shopOrders/pen/staffNotes/notes": { adminNotes: "Late" } }],
  ...OLDER_PRICES.flatMap((path): Line[] => [
    [`set the older prices in ${path}`, "manager owner", { [path]: { box: 1 } }, PEOPLE_RECORDS],
    [`change the older prices in ${path}`, "manager owner", { [path]: { box: 2 } }],
  ]),
  ...OLDER_SETTINGS.flatMap((path): Line[] => [
    [`begin ${path}`, "owner", { [path]: { platformFee: 1 } }, PEOPLE_RECORDS],
    [`change ${path}`, "owner", { [path]: { platformFee: 2 } }],
  ]),
  ["tell everybody something", "owner", { "broadcasts/new": { title: "Hi", status: "sending" } }],
  ["end what was told", "owner", { "broadcasts/eid": { status: "sent" } }],
  ["give the same notice again", "owner", { "notifications/eid-mina": { title: "Eid" } }],
  ["give a notice to somebody", "owner", { "notifications/new": { userId: "mina", title: "Hi" } }],

  ["offer a product", "seller", { "v4SellerProducts/new": product }],
  ["count stock", "seller manager owner", { "v4SellerProducts/cup": { stock: 9 } }],
  ["approve a product", "manager", { "v4SellerProducts/lens": { ...signed, status: "active" } }],
  [
    "put products on sale",
    "seller",
    { "v4Promotions/new": promotion, "v4SellerProducts/cup": { sale: offer } },
  ],
  [
    "end that early",
    "seller",
    {
      "v4Promotions/eid": { cancelled: true, cancelledAt: now },
      "v4SellerProducts/cup": { sale: null },
    },
  ],
  ["open a store", "seller", { "v4SellerStores/seller": store }, PEOPLE_RECORDS],
  [
    "have a store reviewed",
    "seller",
    { "v4SellerStores/seller": { status: "pending_review", rejectionNote: "" } },
  ],
  [
    "publish a store",
    "manager",
    { "v4SellerStores/waiting": { ...signed, status: "published", rejectionNote: "" } },
  ],
  ["begin a cart", "self", { "v4Carts/mina": { userId: "mina", lines: [] } }],
  ["fill a cart", "other", { "v4Carts/rafi": { lines: ["cup"] } }],
  ["begin a wishlist", "self", { "v4Wishlists/mina": { userId: "mina", items: [] } }],
  ["fill a wishlist", "other", { "v4Wishlists/rafi": { items: ["cup"] } }],
  ["make a coupon", "seller", { "v4Coupons/new": coupon }],
  ["pause a coupon", "seller owner", { "v4Coupons/store": { active: false } }],

  [
    "ask for something in Japan",
    "self",
    {
      "v4ProxyRequests/new": { ...wish, buyerId: "mina", status: "pending_review", createdAt: now },
    },
  ],
  [
    "say what can't be had",
    "manager owner",
    { "v4ProxyRequests/quoted": { status: "unavailable" } },
  ],
  ["delete what can't be had", "manager owner", { "v4ProxyRequests/gone": null }],
  [
    "follow up a quotation",
    "manager",
    { "proxyQuoteLeads/open": { status: "contacted", handledBy: "manager@example.com" } },
  ],
  [
    "write a quotation at the older prices",
    "manager",
    {
      "quotations/new": {
        ...staffQuotation,
        status: "draft",
        sentAt: null,
        createdAt: now,
        createdBy: "manager@example.com",
      },
    },
  ],
  [
    "put a new version in its place",
    "manager",
    {
      "quotations/next": {
        ...staffQuotation,
        status: "sent",
        sentAt: now,
        createdAt: now,
        createdBy: "manager@example.com",
        versionNumber: 2,
        previousVersionId: "sent",
      },
      "quotations/sent": { supersededBy: "next", updatedAt: now },
    },
  ],
  [
    "count a payment for it",
    "manager owner",
    {
      "quotations/sent": {
        payments: [
          { id: "p", amountBDT: 900, method: "cash", ref: "", atMs: 1, note: "", by: "sadia" },
        ],
        paidBDT: 900,
        dueBDT: 8_100,
        paymentStatus: "partial",
        lastPaymentAtMs: 1,
        paymentsUpdatedAt: now,
        paymentsUpdatedBy: "sadia",
      },
    },
  ],
  [
    "stage an item for one",
    "manager owner",
    { "quoteStaging/new": { productName: "Ink", priceJPY: 900, createdAt: now } },
  ],
  ["drop a staged item", "manager owner", { "quoteStaging/pen": null }],
  [
    "put a staged item on one",
    "manager owner",
    { "quoteStaging/pen": { status: "used", usedAt: now } },
  ],
  [
    "accept a quote",
    "self",
    {
      "v4Orders/quoted": { ...order, createdAt: now, updatedAt: now },
      "v4ProxyRequests/quoted": { status: "accepted", orderId: "quoted" },
    },
  ],
  ["confirm receipt", "self", { "v4Orders/won": { status: "completed", receivedAt: now } }],
  ["end a missed win", "manager owner", { "v4Orders/missed": { status: "cancelled" } }],
  ["ask a customer back", "manager", { "winbackMarks/mina": { at: now, by: "manager" } }],
  ["ask again", "manager", { "winbackMarks/rafi": { at: now, by: "manager" } }],
  ["enter what an order has cost", "owner", { "taliKhata/new": { courierCostBdt: 80 } }],
  ["enter more of it", "owner", { "taliKhata/known": { marketRate: 0.81, note: "Rainy" } }],
  ["enter an expense", "owner", { "taliExpenses/new": rent }],
  ["enter it again", "owner", { "taliExpenses/rent": rent }],
  ["take an expense back", "owner", { "taliExpenses/rent": null }],
  ["order as a guest", "visitor", { "orders/new": picksOrder(null) }],
  ["order with an account", "self", { "orders/new": picksOrder("mina") }],
  ["choose one's own price", "", { "orders/new": { ...picksOrder("mina"), grandTotalBDT: 1 } }],
  ["order at a lower price", "", { "orders/new": picksOrder(null, { totalBDT: 10 }) }],
  ["order an item that isn't listed", "", { "orders/new": picksOrder(null, { id: "ink" }) }],
  ["order an item by another's price", "", { "orders/new": picksOrder(null, { name: "Laptop" }) }],
  ["order what is paid", "", { "orders/new": { ...picksOrder(null), paymentStatus: "paid" } }],
  ["keep a guest's order", "self", { "orders/guest": { userId: "mina", isGuest: false } }],
  ["take an older one", "", { "orders/older": { userId: "mina", isGuest: false } }],
  ["keep it by its address", "self", { "orders/named": { userId: "mina", isGuest: false } }],
  ["verify a payment", "manager owner", { "orders/guest": { paymentStatus: "verified" } }],
  [
    "set the first advance",
    "manager owner",
    { "config/orderSettings": { advancePct: 40 } },
    PEOPLE_RECORDS,
  ],
  ["set the advance", "manager owner", { "config/orderSettings": { advancePct: 40 } }],
  ["change where customers pay", "", { "config/orderSettings": { bkashNumber: "01911000000" } }],
  ["give an address", "self", { "v4Addresses/new": { userId: "mina", label: "Office" } }],
  ["change an address", "self", { "v4Addresses/home": { label: "Flat" } }],
  ["remove an address", "self", { "v4Addresses/home": null }],

  ["draft a lot", "seller", { "v4AuctionListings/new": { ...lot, status: "draft" } }],
  [
    "submit a lot with a hidden reserve",
    "seller",
    {
      "v4AuctionListings/new": { ...lot, status: "pending_review", hasReserve: true },
      "v4AuctionReserves/new": reserve,
    },
  ],
  [
    "take back a lot",
    "seller",
    { "v4AuctionListings/lamp": { status: "cancelled", cancelledBy: "seller" } },
  ],
  [
    "cancel a lot",
    "manager owner",
    { "v4AuctionListings/lamp": { status: "cancelled", cancelledBy: "admin" } },
  ],
  ["ask about a lot", "self", { "v4AuctionQuestions/new": toAuctioneer }],
  ["ask themselves", "", { "v4AuctionQuestions/new": { ...toAuctioneer, askerId: "seller" } }],
  [
    "answer about a lot",
    "seller",
    { "v4AuctionQuestions/q": { answer: "Small.", answered: true } },
  ],
  [
    "choose the first categories",
    "manager owner",
    { "config/rudEzizuzeCategories": { categories: ["Fashion"] } },
  ],
  [
    "choose categories",
    "manager owner",
    { "config/rudEzizuzeCategories": { categories: ["Fashion"] } },
    { ...PEOPLE_RECORDS, "config/rudEzizuzeCategories": { categories: ["Pets"] } },
  ],

  [
    "look at bids for Japan",
    "manager owner",
    { "v4BidRequests/active": { staffSeenAt: now }, "v4BidRequests/lost": { staffSeenAt: now } },
  ],
  ["delete a lost bid", "manager owner", { "v4BidRequests/lost": null }],

  ["add an item from Japan", "manager owner", { "dailyItems/new": { name: "Ink" } }],
  ["change an item from Japan", "manager owner", { "dailyItems/pen": { priceJPY: 900 } }],
  ["remove an item from Japan", "manager owner", { "dailyItems/pen": null }],
  ["mark as sold what was ordered", "manager owner", { "dailyItems/pen": { status: "sold" } }],

  ["put up a banner", "manager owner", { "heroBanners/new": { active: true } }],
  ["change a banner", "manager owner", { "heroBanners/sale": { active: false } }],
  ["take a banner down", "manager owner", { "heroBanners/sale": null }],

  ["review an order", "self", { "v4Reviews/done": { ...review, orderId: "done" } }],
  ["rate a buyer", "seller", { "v4BuyerRatings/done": buyerRating }],
  ["hide a review", "manager owner", { "reviews/r": { status: "hidden" } }],
  ["ask a seller", "self", { "v4ProductQuestions/new": toSeller }],
  ["answer a buyer", "seller", { "v4ProductQuestions/q": { answer: "Small.", answered: true } }],
  [
    "answer with a phone number",
    "",
    { "v4ProductQuestions/q": { answer: "Call 01711-000011", answered: true } },
  ],
  [
    "do so about a lot",
    "",
    { "v4AuctionQuestions/q": { answer: "Call 01711-000011", answered: true } },
  ],
  ["ask the team", EVERYBODY, { "questions/new": toTeam }],
  ["answer for the team", "manager owner", { "questions/q": { status: "answered" } }],
  ["ask for an item from Japan", EVERYBODY, { "productRequests/new": wanted }],
  [
    "answer such a wish",
    "manager owner",
    { "productRequests/ink": { status: "done", handledAt: now } },
  ],
  ["remove such a wish", "manager owner", { "productRequests/ink": null }],
  ["ask for prices as a business", EVERYBODY, { "consultRequests/new": enquiry }],
  [
    "make an account of that",
    "owner",
    {
      "b2bAccounts/new": { company: "Akash Traders", status: "negotiating" },
      "consultRequests/pens": { accountId: "new", status: "contacted", updatedAt: 1 },
    },
  ],
  ["agree its prices", "owner", { "b2bAccounts/akash": { status: "active" } }],
  ["quote on these", "owner", { "b2bOrders/new": businessOrder }],
  ["follow such an order", "owner", { "b2bOrders/pens": { status: "confirmed" } }],
  ["search", EVERYBODY, { "searchLogs/new": search }],

  ["begin a chat", "self", { "chats/new": chat }],
  [
    "write to the team",
    "self",
    {
      "chats/c/messages/new": newMessage("customer", "Mina", "Hi", now),
      "chats/c": { ...said, unreadForAdmin: 1 },
    },
  ],
  [
    "write to a customer",
    "manager owner",
    {
      "chats/c/messages/new": newMessage("admin", "Zemora", "Hi", now),
      "chats/c": { ...said, unreadForCustomer: 1 },
    },
  ],

  [
    "answer a ticket",
    "manager owner",
    {
      "supportTickets/cup/messages/new": { from: "admin", text: "Sorry!", sentAt: now },
      "supportTickets/cup": { updatedAt: now },
    },
  ],
  ["want to be reminded of a conversation", "manager", { "messengerReminders/new": reminder }],
  ["drop a reminder", "manager owner", { "messengerReminders/old": { status: "dismissed" } }],
  ["settle a ticket", "manager owner", { "supportTickets/cup": { status: "resolved" } }],
  [
    "give a delivery profile",
    "self",
    { "customerProfiles/mina": { name: "Mina", city: "Dhaka", updatedAt: now } },
  ],
  ["change a delivery profile", "other", { "customerProfiles/rafi": { city: "Sylhet" } }],
  [
    "choose who answers customers",
    "owner",
    { "agentSettings/main": { paused: true } },
    PEOPLE_RECORDS,
  ],
  ["change who answers customers", "owner", { "agentSettings/main": { paused: true } }],
  ["keep how the assistant talks", "owner", { "agentSettingsVersions/new": { styleNotes: "Hi" } }],
  [
    "propose something for the assistant to know",
    "manager owner",
    { "agentKnowledge/new": { ...knowledge, status: "draft", draft: proposal, createdAt: now } },
  ],
  ["make it live at once", "owner", { "agentKnowledge/new": { ...knowledge, status: "active" } }],
  ["propose a change of it", "manager owner", { "agentKnowledge/sylhet": { draft: proposal } }],
  ["change what it tells", "owner", { "agentKnowledge/sylhet": { body: "3 days." } }],
  [
    "settle a question that it couldn't answer",
    "manager owner",
    { "agentUnanswered/open": { status: "dismissed", answeredBy: "manager", answeredAt: 1 } },
  ],
];

/** Who may do these writes. If `path` is given, `forged` replaces fields of that document. */
function writersOf([, , writes, before = stored]: Line, path?: string, forged?: Plain): string {
  // Builds each document as it would be after the write: stored fields first, then those of the
  // line, then the forged ones, so later values win. For instance, { stock: 9 } on the stored cup
  // keeps its seller, status and price and replaces the stock of 1. A null stays null and so means
  // deletion. The merge is one level deep: a nested object such as customer is replaced as a
  // whole.
  const after = Object.fromEntries(
    Object.entries(writes).map(([name, fields]) => [
      name,
      fields && { ...before[name], ...fields, ...(name === path && forged) },
    ]),
  );
  // The rules see the state before the write here and the merged documents below, as they need
  // both to judge a move from one status to another.
  const access = accessTo(before);
  // All documents of the line are put to the rules together, since some are allowed only beside
  // another, such as an accepted quote beside its order.
  return peopleWho((caller) => access.mayWrite(caller, after));
}

// The title takes the first two entries of the line, so a failure shows what was tried and who was
// expected.
test.each(WRITERS)("%s: %s", (...line) => {
  // The strings must be equal, so the test fails both when somebody is wrongly refused and when
  // somebody extra gets in.
  expect(writersOf(line)).toBe(line[1]);
});

/** The rights that a line uses, such as "chats/*\/messages create". */
const rightsOf = ([, , writes, before = stored]: Line): [right: string, path: string][] =>
  Object.entries(writes).map(([path, fields]) => {
    const names = path.split("/").slice(0, -1);
    const collection = names.map((name, at) => (at === 1 ? "*" : name)).join("/");
    // Whether the document is stored before the write decides the kind: the same bank account is a
    // creation by default and an update with oldBank. That is why lines which create something
    // otherwise stored bring their own records.
    const kind = before[path] ? (fields ? "update" : "delete") : "create";
    // Some documents have an entry of their own in the access table, such as
    // config/adminIdCounter. For these the full path is the name of the right, and for others the
    // collection is.
    return [`${path in accessTable ? path : collection} ${kind}`, path];
  });

// Works in both directions: a right without a line fails, and so does a line for a right that the
// table doesn't give.
test("every write right has a line in the table", () => {
  // Lists one name for each kind of write that an entry allows, so attendanceRecords gives a
  // create and an update. Entries that give only reading, or nothing at all like secrets, add no
  // names.
  const rights = Object.entries(accessTable).flatMap(([key, access]) =>
    (["create", "update", "delete"] as const)
      .filter((kind) => access[kind])
      .map((kind) => `${key} ${kind}`),
  );
  // Several lines may use the same right, as the many ways to place an order do, so the set keeps
  // one of each.
  const written = new Set(WRITERS.flatMap(rightsOf).map(([right]) => right));
  // Both lists are sorted because the lines follow the site's features and not the order of the
  // access table.
  expect([...written].sort()).toEqual(rights.sort());
});

/** Values that decide about money, roles, status or ownership. */
const DECIDING: Plain[] = [
  ...["totalBdt", "paidBdt", "walletAppliedBdt", "sellerFeeRatePct", "soldCount", "usedCount"].map(
    (field) => ({ [field]: 9 }),
  ),
  ...["isSellerApproved", "isMaster", "featured"].map((field) => ({ [field]: true })),
  ...["uid", "userId", "buyerId", "sellerId", "askerId"].map((field) => ({ [field]: "thief" })),
  { email: "thief@example.com" },
  { role: "seller" },
  { permissions: ALL_MANAGE_PERMISSIONS },
  { status: "refunded" },
  { sellerApplicationStatus: "approved" },
];

/**
 * Gives the two entries for a path in the order in which WRITERS has its lines, creation first.
 * The list in the last test is compared in order, so swapping them would break it.
 */
const startedAndChangedBy = (who: string) => (path: string) => [
  `${path} create: ${who}`,
  `${path} update: ${who}`,
];

// Repeats the writes with one forged value at a time, so a rule that forgets to guard such a field
// shows up as a new entry. A new field that decides about money or rights belongs in DECIDING, or
// this test can't notice it.
test("only these people can set values that decide about money, roles, status or ownership", () => {
  // Each document of a line is forged in turn while the others in the same write stay as they are.
  // Deletions are left out, as they have no fields to forge. An empty result means that nobody got
  // through and is dropped. For example, "self owner" may change an account, but with a forged
  // value only the owner is left.
  const found = WRITERS.flatMap((line) =>
    rightsOf(line)
      .filter(([right]) => !right.endsWith("delete"))
      .flatMap(([right, path]) =>
        DECIDING.map((forged) => writersOf(line, path, forged))
          .filter(Boolean)
          .map((who) => `${right}: ${who}`),
      ),
  );
  // Entries stand in the order in which they are first found, so moving lines in WRITERS can call
  // for moving them here: notices are updated before one is created, and the list says so too. A
  // right appears twice if different people pass on different lines, as with adminLogs. An entry
  // means that at least one of the forged values gets through, not that all do.
  expect([...new Set(found)]).toEqual([
    "users update: owner",
    "v4Notifications create: manager owner",
    "adminUsers create: owner",
    "adminUsers update: owner",
    "adminRoles create: owner",
    "adminRoles update: owner",
    "adminInvites create: owner",
    "adminInvites update: owner",
    "adminActivityLog create: manager",
    "adminLogs create: owner",
    "adminLogs create: manager",
    "shopOrders update: owner",
    ...OLDER_PRICES.flatMap(startedAndChangedBy("manager owner")),
    ...OLDER_SETTINGS.flatMap(startedAndChangedBy("owner")),
    "broadcasts create: owner",
    "broadcasts update: owner",
    "notifications update: owner",
    "notifications create: owner",
    "v4SellerProducts update: manager owner",
    // An item waits until it is used, whatever its status.
    "quoteStaging create: manager owner",
    "dailyItems create: manager owner",
    "dailyItems update: manager owner",
    // Guests may leave any email address for the answer.
    `productRequests create: ${EVERYBODY}`,
    // Businesses may do so too.
    `consultRequests create: ${EVERYBODY}`,
    "b2bAccounts create: owner",
    "b2bAccounts update: owner",
    "b2bOrders create: owner",
    "b2bOrders update: owner",
    "agentSettings create: owner",
    "agentSettings update: owner",
    "agentSettingsVersions create: owner",
  ]);
});
