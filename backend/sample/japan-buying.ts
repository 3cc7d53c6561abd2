/*
 * Builds paid orders for things bought in Japan, each as three documents: the accepted request,
 * its order and the team's notes. For each entry of the table, the request is made first, an
 * unpaid order is derived from it, and that order is then advanced to the wanted status. All three
 * documents belong together through the id of the request. The approval, purchase and parcel times
 * are counted back from one moment, taken when the module loads.
 */
import { DAY_MS, HOUR_MS, MINUTE_MS } from "../../src/lib/time";
import { newOrderFields } from "../../src/order/new-order";
import { proxyOrderInput } from "../../src/order/proxy-order";
import { type Plain, Time } from "../platform/values";
import { advanceSampleOrder, type Pace } from "./order-progress";
import { PEOPLE } from "./people";
import { requestDocument } from "./proxy-requests";
import { SHOPPERS } from "./sales";

/**
 * Read once, so that the times within an order keep exact distances, such as the hour between
 * approval and purchase.
 */
const now = Date.now();
const ago = (ms: number): Time => new Time(now - ms);

const { uid: staffId, name: byName } = PEOPLE.staff;

/** These payments arrive within the hour. */
const PACE: Pace = { confirmed: HOUR_MS / 2, processing: 5 * HOUR_MS };

const approved = (agoMs: number): Plain => ({
  purchaseApproval: { by: staffId, byName, at: ago(agoMs), auto: false },
});

/**
 * Sets the approval one hour before the purchase: bought(2 * HOUR_MS) was approved 3 hours ago.
 * The hoursAgo of the entry has to be larger than that, or the order would be approved before it
 * was placed.
 */
const bought = (agoMs: number): Plain => ({
  ...approved(agoMs + HOUR_MS),
  japanPurchase: { at: ago(agoMs), by: staffId, byName },
});

/**
 * The age moves only the since field. The last check was 4 minutes ago for each parcel, whatever
 * its status.
 */
const parcel = (carrier: string, number: string, status: string, agoMs: number): Plain => ({
  japanTracking: { carrier, number, status, lastCheckedAt: ago(4 * MINUTE_MS), since: ago(agoMs) },
});

type Purchase = {
  link: string;
  hoursAgo: number;
  status?: "confirmed" | "processing";
  /** The payment was confirmed automatically by the provider's text message. */
  bySms?: boolean;
  /**
   * Further fields for the request, such as price or quantity. They are passed in before the order
   * is derived, so that the order starts from the same values.
   */
  request?: Plain;
  /**
   * Fields for the order alone, such as its approval, purchase, parcel and arrival. The request
   * doesn't get them.
   */
  order?: Plain;
  /** Notes for the team only. */
  noted?: { purchaseNote?: string; purchaseJpy?: number };
};

/**
 * Paid orders in every stage until they are weighed in Japan. Their availability is checked at
 * the first start, as for any order.
 */
const PURCHASES: Record<string, Purchase> = {
  // To approve: now more expensive, sold out, or paid without a text message from the provider.
  "brush pens": {
    link: "https://shopping.bookoff.co.jp/used/0020417783",
    hoursAgo: 14,
    bySms: true,
  },
  briefcase: {
    link: "https://paypayfleamarket.yahoo.co.jp/item/z341870625",
    hoursAgo: 7,
    bySms: true,
    request: { jpyPrice: 11_900 },
  },
  "matcha set": {
    link: "https://item.rakuten.co.jp/uji-hanamura/matcha-30/",
    hoursAgo: 2,
    request: { quantity: 2, notes: "One of them is a gift, please wrap it." },
  },
  // To buy: approved automatically, or by a person.
  "kitchen knife": {
    link: "https://item.rakuten.co.jp/seki-hamono/santoku-180/",
    hoursAgo: 3,
    bySms: true,
  },
  suitcase: {
    link: "https://store.shopping.yahoo.co.jp/tabi-kaban/carry-36.html",
    hoursAgo: 16,
    request: { jpyPrice: 13_900 },
    order: approved(9 * HOUR_MS),
    noted: { purchaseNote: "Navy, as the customer wrote on WhatsApp" },
  },
  // On the way to the office.
  "bento box": {
    link: "https://store.shopping.yahoo.co.jp/hako-sakka/bento-wappa.html",
    hoursAgo: 20,
    status: "processing",
    order: bought(2 * HOUR_MS),
    noted: { purchaseJpy: 3_850 },
  },
  "diver watch": {
    link: "https://www.amazon.co.jp/dp/B09ZRT5W1K",
    hoursAgo: 30,
    status: "processing",
    order: {
      ...bought(50 * MINUTE_MS),
      ...parcel("yamato", "448120963357", "waiting", 45 * MINUTE_MS),
    },
    noted: { purchaseJpy: 24_800 },
  },
  "running shoes": {
    link: "https://item.rakuten.co.jp/hashiru-shop/runner-24/",
    hoursAgo: 52,
    status: "processing",
    order: {
      ...bought(26 * HOUR_MS),
      ...parcel("sagawa", "360218847715", "moving", DAY_MS),
    },
    noted: { purchaseJpy: 9_800 },
  },
  // Arrived, not weighed yet.
  teapot: {
    link: "https://item.rakuten.co.jp/nambu-kobo/tetsubin-065/",
    hoursAgo: 98,
    status: "processing",
    order: {
      ...bought(3 * DAY_MS),
      ...parcel("japanpost", "512904477386", "stopped", 3 * DAY_MS),
      japanArrivedAt: ago(3 * HOUR_MS),
    },
    noted: { purchaseJpy: 7_700 },
  },
};

function documentsOf([name, purchase]: [string, Purchase], place: number): [string, Plain][] {
  const {
    link,
    hoursAgo,
    status = "confirmed",
    bySms,
    request: wish,
    order,
    noted = {},
  } = purchase;
  // Shoppers are used in turn and start over when there are more purchases than shoppers. If none
  // were found, String would turn the missing values into the text "undefined".
  const shopper = SHOPPERS[place % SHOPPERS.length] ?? {};
  const by = {
    uid: String(shopper.userId),
    name: String(shopper.recipientName),
    phone: String(shopper.phone),
    email: "",
  };
  // The status comes last, so that an entry can't replace it: these orders all come from accepted
  // requests.
  const accepted = { ...wish, status: "accepted" };
  const [path, request] = requestDocument(`bought ${name}`, {
    by,
    link,
    agoMs: hoursAgo * HOUR_MS,
    more: accepted,
  });
  const id = String(request.id);
  const { createdAt } = request;
  // The order takes the id of its request. It is made with the present time, so the next step puts
  // the request's createdAt over it; otherwise an order from 98 hours ago would look new.
  const unpaid = newOrderFields(proxyOrderInput(id, request), id, null, now);
  const stored = advanceSampleOrder(
    { ...unpaid, createdAt, updatedAt: createdAt },
    status,
    PACE,
    order,
  );
  // Has to follow advanceSampleOrder, as the transaction id is read from its result. It is stored
  // only for entries with bySms.
  const paymentAutoConfirmed = { by: "sms", channel: "bkash", trxId: stored.bkashTrxId };
  // The request gets its orderId here, which completes the link. Notes are written for each order,
  // as an empty document when the entry has none.
  return [
    [path, { ...request, orderId: id }],
    [`v4Orders/${id}`, { ...stored, ...(bySms && { paymentAutoConfirmed }) }],
    [`v4OrderStaffNotes/${id}`, noted],
  ];
}

export const japanBuyingDocuments: Record<string, Plain> = Object.fromEntries(
  Object.entries(PURCHASES).flatMap(documentsOf),
);
