/*
 * Builds the sample affiliates with their commissions, payouts, links and clicks from a table of
 * members and the sample orders, and adds some product rates and a key. For each member,
 * commissions are worked out first, and the payouts then draw on them from the oldest to the
 * latest. Only at the end are the results turned into documents, with times in milliseconds
 * becoming Time values.
 */
import type { AffiliateStatus } from "../../src/affiliate/account";
import { AFFILIATE_CONFIG_DEFAULTS } from "../../src/affiliate/affiliate-config";
import {
  AFFILIATE_PAYOUT,
  type AffiliateCommission,
  COMMISSION,
  earnedCommissions,
  type StoredPayout,
} from "../../src/affiliate/commission";
import { parseSiteLinkTarget } from "../../src/affiliate/links";
import { proxyPaths, shopPaths } from "../../src/base/paths";
import { sumOf } from "../../src/lib/numbers";
import { DAY_MS, dhakaDayKey } from "../../src/lib/time";
import { type Order, toOrder } from "../../src/order/order";
import { DELIVERED_ORDER_STATUSES, isAt } from "../../src/order/status";
import { affiliateCommissionOn } from "../operations/affiliate/attribute";
import { payoutNote } from "../operations/affiliate/withdraw";
import { type Plain, Time } from "../platform/values";
import { japanFavouriteDocuments } from "./japan-favourites";
import { sampleId } from "./order-progress";
import { orderDocuments } from "./orders";
import { PEOPLE, type SamplePerson } from "./people";
import { hashedChance, SHOPPERS } from "./sales";

const now = Date.now();
/**
 * Takes fractions as well: 0.4 days before is 9.6 hours ago.
 */
const daysBefore = (days: number): number => now - days * DAY_MS;

/**
 * The age decides which orders and clicks a link can have: none from before it was made.
 */
type ShortLink = { id: string; path: string; title: string; tag: string; daysAgo: number };

/**
 * What is left out gets a default in payoutsOf: the method "wallet" and the status "paid".
 */
type Payout = {
  daysAgo: number;
  method?: "bkash";
  status?: StoredPayout["status"];
  trxId?: string;
  reason?: string;
};

/**
 * Without followers a member has no commissions, and without a reach no clicks, since every count
 * is multiplied by 0.
 */
type Member = {
  person: SamplePerson;
  status: AffiliateStatus;
  daysAgo: number;
  code?: string;
  channelUrl?: string;
  audience?: string;
  payoutMethod?: "bkash";
  rejectReason?: string;
  apiEnabled?: true;
  links?: ShortLink[];
  /** Clicks on an average day. */
  reach?: number;
  /** Indexes of the shoppers who follow the affiliate's links. */
  followers?: number[];
  /**
   * From the oldest to the latest, because payoutsOf hands the payouts made so far to the
   * calculation of the next one.
   */
  payouts?: Payout[];
};

/**
 * No shopper's index stands in the lists of two members. A commission is stored under the id of
 * its order, so if two affiliates shared a buyer, the later member's commission would replace the
 * earlier one's.
 */
const MEMBERS: Member[] = [
  {
    person: PEOPLE.customer,
    status: "approved",
    daysAgo: 340,
    code: "NUSRAT",
    apiEnabled: true,
    channelUrl: "https://facebook.com/nusrat.finds.japan",
    audience: "18,000 people follow my page about Japanese skincare and stationery.",
    reach: 14,
    links: [
      {
        id: "K7Q2MX",
        path: shopPaths.product("sample-headphones"),
        tag: "facebook",
        title: "Wireless Noise-Cancelling Headphones, 40 h Battery",
        daysAgo: 41,
      },
      {
        id: "P4WD9T",
        path: shopPaths.category("health-beauty"),
        tag: "youtube",
        title: "Health & Beauty — Zem Shop",
        daysAgo: 33,
      },
      {
        id: "H3RS8V",
        path: proxyPaths.pick("sample-serum"),
        tag: "facebook",
        title: "Camellia Power Serum 50 ml",
        daysAgo: 230,
      },
      {
        id: "B6NZ2C",
        path: proxyPaths.picks,
        tag: "",
        title: "Rudar'u Rovad from Japan",
        daysAgo: 310,
      },
    ],
    followers: [0, 3, 5, 6],
    payouts: [
      { daysAgo: 258 },
      { daysAgo: 198 },
      { daysAgo: 133 },
      { daysAgo: 72 },
      { daysAgo: 30 },
    ],
  },
  {
    person: PEOPLE.otherCustomer,
    status: "approved",
    daysAgo: 210,
    code: "RAFIQUL",
    payoutMethod: "bkash",
    channelUrl: "https://youtube.com/@rafiq-unboxes",
    audience: "I unbox cameras and gadgets.",
    reach: 6,
    links: [
      {
        id: "T9XK4M",
        path: proxyPaths.picks,
        tag: "youtube",
        title: "Rudar'u Rovad from Japan",
        daysAgo: 150,
      },
    ],
    followers: [1, 2],
    payouts: [
      { daysAgo: 120, method: "bkash", trxId: "9BK4T71QPA" },
      {
        daysAgo: 61,
        method: "bkash",
        status: "rejected",
        reason: "bKash says this number is closed.",
      },
      { daysAgo: 52, method: "bkash", trxId: "9JH2M66KXB" },
      { daysAgo: 1.4, method: "bkash", status: "requested" },
    ],
  },
  {
    person: PEOPLE.bookSeller,
    status: "paused",
    daysAgo: 96,
    code: "ANIKA",
    channelUrl: "https://facebook.com/groups/dhaka.book.lovers",
    reach: 2,
    followers: [4],
  },
  {
    person: PEOPLE.applicant,
    status: "pending",
    daysAgo: 0.4,
    payoutMethod: "bkash",
    channelUrl: "https://www.tiktok.com/@ruma.beauty",
    audience: "Short videos about Japanese make-up, 6,000 followers.",
  },
  {
    person: PEOPLE.gardenSeller,
    status: "pending",
    daysAgo: 1.7,
    audience: "I have a plant shop in Uttara and would put a QR code on the counter.",
  },
  {
    person: PEOPLE.rejectedApplicant,
    status: "rejected",
    daysAgo: 25,
    channelUrl: "https://facebook.com/imran.deals",
    rejectReason: "Your page link doesn't open. Please send one that everybody can see.",
  },
];

/** The tag of the links that affiliates copy from product pages. */
const SITE_STRIPE = "sitestripe";

/**
 * Kept whole, not just the orders, because affiliateCommissionOn reads documents from it by path.
 */
const allOrders: Record<string, Plain> = { ...orderDocuments, ...japanFavouriteDocuments };

/**
 * The oldest come first. The bonus for a new customer depends on this: commissionsOf gives it to
 * the first delivered order that it meets for a buyer.
 */
const orders: Order[] = Object.entries(allOrders)
  .filter(([path]) => path.startsWith("v4Orders/"))
  .map(([path, data]) => toOrder(path.slice("v4Orders/".length), data))
  .sort((a, b) => a.createdAt - b.createdAt);

/** Commissions on orders from an affiliate's links, under the current terms. */
function commissionsOf({
  person,
  code = "",
  links = [],
  followers = [],
  daysAgo,
}: Member): AffiliateCommission[] {
  const buyers = followers.map((place) => SHOPPERS[place]?.userId);
  // Buyers whose bonus has been given. The set fills up while the orders are mapped and belongs to
  // one affiliate only.
  const known = new Set<string>();
  return (
    orders
      .filter(
        ({ buyerId, createdAt }) => buyers.includes(buyerId) && createdAt > daysBefore(daysAgo),
      )
      // Shop sales earn nothing while their sellers pay no fee, so affiliates mostly share Japan's goods.
      .filter(({ id, kind }) => kind === "proxy" || hashedChance(`share of ${id}`) < 0.15)
      .map((order) => {
        const { id, buyerId, createdAt } = order;
        // The 1 that is added leaves a place after the last link. With four links, a chance of 0.5
        // gives index 2, while 0.8 or more gives index 4, where there is no link; such an order
        // counts as coming from a product page.
        const link = links[Math.floor(hashedChance(`link of ${id}`) * (links.length + 1))];
        // A buyer is remembered only with a delivered order. If the first order was cancelled and
        // the second delivered, the second one brings the bonus.
        const isFirst = !known.has(buyerId) && isAt(DELIVERED_ORDER_STATUSES, order);
        if (isFirst) known.add(buyerId);
        // A link gets the credit only if it is older than the order. One made 33 days ago can't
        // have brought an order from 40 days ago, so that order gets the tag of product pages and
        // no linkId. The order's id is added last and later names the document.
        return {
          ...COMMISSION({
            ...affiliateCommissionOn(
              { get: (path) => allOrders[path] ?? null },
              order,
              AFFILIATE_CONFIG_DEFAULTS,
            ),
            affiliateUid: person.uid,
            code,
            buyerId,
            createdAt,
            ...(link && link.daysAgo > (now - createdAt) / DAY_MS
              ? { linkId: link.id, tag: link.tag }
              : { tag: SITE_STRIPE }),
            ...(isFirst && { bonusBdt: AFFILIATE_CONFIG_DEFAULTS.newCustomerBonusBdt }),
          }),
          id,
        };
      })
  );
}

/** Each payout contains everything that was available at that time. */
function payoutsOf(
  { person, payouts = [] }: Member,
  commissions: AffiliateCommission[],
): StoredPayout[] {
  // A commission has the id of its order, which is how the two are found together again.
  const withOrders = commissions.map((commission) => ({
    commission,
    order: orders.find(({ id }) => id === commission.id) ?? null,
  }));
  // Grows with each round, so that earnedCommissions can take the earlier payouts into account,
  // rejected ones included.
  const made: StoredPayout[] = [];
  for (const { daysAgo, method = "wallet", ...closing } of payouts) {
    const createdAt = daysBefore(daysAgo);
    // A payout can't contain what was earned after it, so later commissions are left out and the
    // rest is worked out as of that time.
    const known = withOrders.filter(({ commission }) => commission.createdAt < createdAt);
    // Compares with 0 instead of asking for more than 0, so that a negative rest is taken along
    // and lowers the payout.
    const ready = earnedCommissions(known, made, createdAt).filter(
      ({ isReady, restBdt }) => isReady && restBdt !== 0,
    );
    // The status in the table replaces "paid", because it is spread later. Order ids and amounts
    // run in parallel: rests of 120 and 80 give the amount 200 and the list 120, 80. A requested
    // payout has no doneAt, one to the wallet is done at once, and one by bKash is closed 0.3
    // days, or 7.2 hours, later, even if rejected.
    const payout = AFFILIATE_PAYOUT({
      affiliateUid: person.uid,
      method,
      status: "paid",
      createdAt,
      ...closing,
      ...(method === "bkash" && { bkash: person.phone }),
      amountBdt: sumOf(ready, ({ restBdt }) => restBdt),
      orderIds: ready.map(({ earning }) => earning.id),
      orderBdt: ready.map(({ restBdt }) => restBdt),
      ...(closing.status !== "requested" && {
        doneAt: method === "wallet" ? createdAt : createdAt + 0.3 * DAY_MS,
      }),
    });
    // The text behind the id has only the member and the age, so two payouts of one member need
    // different ages.
    made.push({ ...payout, id: sampleId(`payout ${person.uid} ${daysAgo}`) });
  }
  return made;
}

/** Clicks vary by weekday and by link. */
function clickDocuments({ code, reach = 0, links = [], daysAgo }: Member): [string, Plain][] {
  // Links copied from product pages have no id and exist for as long as the membership.
  const ways = [{ id: "", tag: SITE_STRIPE, daysAgo }, ...links];
  // One round for each full day of membership, 90 at most, with today as 0. Someone who joined 0.4
  // days ago gets none, and after 1.7 days there is only today.
  return Array.from({ length: Math.min(90, Math.floor(daysAgo)) }, (_, ago) => {
    const day = dhakaDayKey(daysBefore(ago));
    return ways
      .filter((way) => way.daysAgo > ago)
      .flatMap(({ id: link, tag }): [string, Plain][] => {
        // Squaring makes quiet days more frequent. With a reach of 14, a chance of 0.5 gives 3
        // clicks, and one below about 0.27 gives none and so no document.
        const clicks = Math.floor(hashedChance(`${code} ${day} ${link}`) ** 2 * reach);
        // The path has everything that tells two counts apart. Without the tag or the link, counts
        // of the same day would replace each other.
        const path = `affiliateClicks/${[day, code, tag, link].join("|")}`;
        return clicks > 0 ? [[path, { code, tag, link, day, clicks }]] : [];
      });
  }).flat();
}

/**
 * The id is taken out because it is already part of the document's path.
 */
const stored = ({ id: _id, createdAt, ...fields }: { id: string; createdAt: number }): Plain => ({
  ...fields,
  createdAt: new Time(createdAt),
});

/**
 * Worked out once and used twice, so that the wallet entries show the same amounts as the payout
 * documents.
 */
const members = MEMBERS.map((member) => {
  const commissions = commissionsOf(member);
  return { member, commissions, payouts: payoutsOf(member, commissions) };
});

/** Payouts to an affiliate's wallet, with their number of orders. */
export const affiliateWalletPayouts = ({ uid }: SamplePerson) =>
  members
    .flatMap(({ payouts }) => payouts)
    .filter(({ affiliateUid, method }) => affiliateUid === uid && method === "wallet")
    .map(({ createdAt, amountBdt, orderIds }) => ({
      at: createdAt,
      amountBdt,
      note: payoutNote(orderIds.length),
    }));

function documentsOf({
  member,
  commissions,
  payouts,
}: (typeof members)[number]): [string, Plain][] {
  const { person, status, daysAgo, code = "", links = [], payoutMethod = "wallet" } = member;
  // Missing details are stored as empty texts or false instead of being left out. The bKash number
  // is there only for members who are paid that way.
  const account: Plain = {
    status,
    code,
    payoutMethod,
    name: person.name,
    phone: person.phone,
    channelUrl: member.channelUrl ?? "",
    audience: member.audience ?? "",
    bkash: payoutMethod === "bkash" ? person.phone : "",
    rejectReason: member.rejectReason ?? "",
    apiEnabled: member.apiEnabled ?? false,
    createdAt: new Time(daysBefore(daysAgo)),
  };
  // doneAt is taken out before stored, which converts only createdAt; otherwise it would stay a
  // plain number. A link's own age gets the name "made" because daysAgo is already the member's.
  return [
    [`affiliates/${person.uid}`, account],
    ...commissions.map((entry): [string, Plain] => [
      `affiliateEarnings/${entry.id}`,
      stored(entry),
    ]),
    ...payouts.map(({ doneAt, ...payout }): [string, Plain] => [
      `affiliatePayouts/${payout.id}`,
      { ...stored(payout), ...(doneAt && { doneAt: new Time(doneAt) }) },
    ]),
    ...links.map(({ id, daysAgo: made, ...link }): [string, Plain] => [
      `affiliateLinks/${id}`,
      {
        affiliateUid: person.uid,
        ...link,
        kind: parseSiteLinkTarget(link.path)?.kind,
        createdAt: new Time(daysBefore(made)),
      },
    ]),
    ...clickDocuments(member),
  ];
}

/**
 * The key joins the kind of product and its id, as in "shop:sample-headphones", so the two kinds
 * can't collide.
 */
const productRate = (key: string, pct: number, title: string, photo: string): [string, Plain] => [
  `affiliateRates/${key}`,
  {
    pct,
    title,
    imageUrl: `/images/products/${photo}.webp`,
    by: "Zemora",
    updatedAt: new Time(daysBefore(8)),
  },
];

/** Affiliates in every state. */
export const affiliateDocuments: Record<string, Plain> = Object.fromEntries([
  ...members.flatMap(documentsOf),
  productRate(
    "shop:sample-headphones",
    2,
    "Wireless Noise-Cancelling Headphones, 40 h Battery",
    "headphones-silver",
  ),
  productRate("pick:sample-serum", 7, "Serum", "serum"),
  [
    "affiliateKeys/4f1d09c2ab",
    {
      affiliateUid: PEOPLE.customer.uid,
      name: "My blog",
      last4: "9b1e",
      hash: "",
      createdAt: new Time(daysBefore(19)),
      lastUsedAt: new Time(daysBefore(0.2)),
    },
  ],
]);
