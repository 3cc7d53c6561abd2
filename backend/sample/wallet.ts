/*
 * Builds the wallets of three sample people with their ledgers and withdrawals, and adds earned
 * points to the orders behind the purchases. Everything that moves money becomes a list of
 * movements first: fixed rows, affiliate payouts, points for purchases and the entries that
 * withdrawals cause. walletOf sorts them by time, sums them into balances and writes the
 * documents, so a balance can't differ from its ledger. The purchases have to be in order of time
 * before points are computed, because the points depend on what was bought earlier.
 */
import {
  maskAccount,
  type PayoutAccount,
  withdrawMethodLabel,
} from "../../src/account/payout-account";
import type { WithdrawalStatus } from "../../src/account/wallet";
import { FRIENDS_FIRST_ORDER, type LedgerType } from "../../src/account/wallet-ledger";
import { pointsFor } from "../../src/account/wallet-rules";
import { sumOf } from "../../src/lib/numbers";
import { inBengali, inBoth, inEnglish, type Sentence } from "../../src/lib/sentence";
import { DAY_MS } from "../../src/lib/time";
import { toOrder } from "../../src/order/order";
import type { WithdrawMethod } from "../../src/order/payment-methods";
import { DELIVERED_ORDER_STATUSES, isAt } from "../../src/order/status";
import { RETURN_NOTES } from "../operations/account/withdrawals";
import { type Plain, Time } from "../platform/values";
import { affiliateWalletPayouts } from "./affiliates";
import { sampleId } from "./order-progress";
import { orderDocuments } from "./orders";
import { PEOPLE, type SamplePerson } from "./people";

/**
 * The wallet keeps two separate balances: "money" is summed into balanceBdt and "lite" into
 * liteBdt.
 */
type Pocket = "lite" | "money";

/**
 * The amount carries its sign: what comes in is positive, what goes out is negative. The balances
 * are plain sums and rely on this.
 */
type Movement = { at: number; type: LedgerType; pocket: Pocket; amountBdt: number; note: Sentence };

type Withdrawal = {
  /**
   * Part of the document's id together with the user id, so two withdrawals of one person need
   * different values. Fractions are allowed: 0.3 is a little over 7 hours.
   */
  daysAgo: number;
  /**
   * Positive here, although it leaves the wallet. The ledger entry gets the minus sign.
   */
  amountBdt: number;
  method: WithdrawMethod;
  account: PayoutAccount;
  status: WithdrawalStatus;
  refTrx?: string;
  reason?: string;
};

/**
 * Read once, so that a withdrawal and its ledger entry, which are computed separately, get exactly
 * the same time.
 */
const now = Date.now();
const daysBefore = (days: number): number => now - days * DAY_MS;

const NUSRAT: PayoutAccount = { number: "01711000001", name: "Nusrat Jahan" };
const NUSRAT_BANK: PayoutAccount = {
  number: "1271014455667",
  name: "Nusrat Jahan",
  bankName: "Dutch-Bangla Bank",
  branch: "Dhanmondi",
  routing: "090261185",
};

/**
 * Oldest first, because walletOf takes the account of the last one as the customer's saved payout
 * account. The rejected request of 221 days ago is followed a week later by one for the same
 * amount that was paid.
 */
const OWN_WITHDRAWALS: Withdrawal[] = [
  {
    daysAgo: 318,
    amountBdt: 1_500,
    method: "bkash",
    account: NUSRAT,
    status: "paid",
    refTrx: "8AQ1M72LXB",
  },
  {
    daysAgo: 221,
    amountBdt: 3_000,
    method: "nagad",
    account: NUSRAT,
    status: "rejected",
    reason: "Nagad says that this number has no account.",
  },
  {
    daysAgo: 214,
    amountBdt: 3_000,
    method: "bkash",
    account: NUSRAT,
    status: "paid",
    refTrx: "8DK4P19RTZ",
  },
  {
    daysAgo: 120,
    amountBdt: 5_000,
    method: "bank",
    account: NUSRAT_BANK,
    status: "paid",
    refTrx: "NPSB-20418837",
  },
  {
    daysAgo: 48,
    amountBdt: 2_000,
    method: "bkash",
    account: NUSRAT,
    status: "cancelled",
  },
];

/**
 * A short form for the lists below, which needn't be in order because the ledger is sorted later.
 * Zem Lite that the two customers send each other has a row in both lists: 59 days ago, 200 leaves
 * one wallet and enters the other. Such rows have to be changed in pairs.
 */
type Row = [daysAgo: number, type: LedgerType, pocket: Pocket, amountBdt: number, note: Sentence];

const movementOf = ([days, type, pocket, amountBdt, note]: Row): Movement => ({
  at: daysBefore(days),
  type,
  pocket,
  amountBdt,
  note,
});

/** Other transactions of the last year. */
const OWN_MOVEMENTS: Row[] = [
  [364, "referral_welcome_bonus", "lite", 100, { en: "Code ZEM-RAFIQ7", bn: "কোড ZEM-RAFIQ7" }],
  [341, "referral_completed_bonus", "money", 100, FRIENDS_FIRST_ORDER],
  [331, "order_refund", "money", 2_400, "Pair of Mino Noodle Bowls with Chopsticks"],
  [325, "order_paid", "lite", -120, { en: "Order #K7M2QD4A", bn: "অর্ডার #K7M2QD4A" }],
  [312, "admin_adjustment", "lite", 200, { en: "Eid gift", bn: "ঈদের উপহার" }],
  [255, "bid_deposit_paid", "money", -2_000, "50 mm f/1.4 lens"],
  [251, "referral_completed_bonus", "money", 100, FRIENDS_FIRST_ORDER],
  [
    249,
    "bid_deposit_refund",
    "money",
    2_000,
    { en: "50 mm f/1.4 lens: outbid", bn: "50 mm f/1.4 lens: অন্য কেউ বেশি বিড করেছেন" },
  ],
  [243, "lite_received", "lite", 150, { en: "From ZEM-RAFIQ7", bn: "ZEM-RAFIQ7" }],
  [
    189,
    "weigh_in_credit",
    "money",
    320,
    { en: "Seiko 5 Sports: 0.16 kg less", bn: "Seiko 5 Sports: 0.16 কেজি কম" },
  ],
  [230, "lite_sent", "lite", -100, { en: "To ZEM-RAFIQ7", bn: "ZEM-RAFIQ7" }],
  [171, "order_paid", "money", -1_350, { en: "Order #T4WZ81PC", bn: "অর্ডার #T4WZ81PC" }],
  [171, "order_paid", "lite", -230, { en: "Order #T4WZ81PC", bn: "অর্ডার #T4WZ81PC" }],
  [168, "order_cancel_return", "money", 1_350, "Kendama, the Ball-and-Cup Game"],
  [168, "order_cancel_return", "lite", 230, "Kendama, the Ball-and-Cup Game"],
  [150, "referral_completed_bonus", "money", 100, FRIENDS_FIRST_ORDER],
  [111, "checkout_redeemed", "lite", -200, { en: "Order #9FHS3LX2", bn: "অর্ডার #9FHS3LX2" }],
  [
    51,
    "weigh_in_credit",
    "money",
    450,
    { en: "Pentax K-1000: 0.22 kg less", bn: "Pentax K-1000: 0.22 কেজি কম" },
  ],
  [
    84,
    "admin_adjustment",
    "lite",
    100,
    { en: "Sorry for the late parcel", bn: "পার্সেল দেরিতে আসায় দুঃখিত" },
  ],
  [59, "lite_received", "lite", 200, { en: "From ZEM-RAFIQ7", bn: "ZEM-RAFIQ7" }],
  [41, "lite_sent", "lite", -150, { en: "To ZEM-RAFIQ7", bn: "ZEM-RAFIQ7" }],
  [12, "referral_completed_bonus", "money", 100, FRIENDS_FIRST_ORDER],
  [0.4, "order_paid", "lite", -300, { en: "Zem Shop order", bn: "Zem Shop অর্ডার" }],
];

/** The other customer invited the sample customer, and they send each other Zem Lite. */
const FRIENDS_MOVEMENTS: Row[] = [
  [352, "referral_completed_bonus", "money", 100, FRIENDS_FIRST_ORDER],
  [312, "admin_adjustment", "lite", 300, { en: "Eid gift", bn: "ঈদের উপহার" }],
  [243, "lite_sent", "lite", -150, { en: "To ZEM-NUSRAT", bn: "ZEM-NUSRAT" }],
  [230, "lite_received", "lite", 100, { en: "From ZEM-NUSRAT", bn: "ZEM-NUSRAT" }],
  [59, "lite_sent", "lite", -200, { en: "To ZEM-NUSRAT", bn: "ZEM-NUSRAT" }],
  [41, "lite_received", "lite", 150, { en: "From ZEM-NUSRAT", bn: "ZEM-NUSRAT" }],
  [20, "order_refund", "money", 3_400, "Tackle Box with Three Trays"],
];

/** Earlier purchases whose orders no longer exist. */
const OLD_PURCHASES: [daysAgo: number, title: string, paidBdt: number][] = [
  [352, "Vacuum Mug 480 ml, One-Touch Lid", 2_650],
  [347, "Uji Green Tea, 50 Tea Bags", 890],
  [335, "Rice Ceramide Body Lotion", 980],
  [322, "Moisture Sheet Masks, Pack of 32", 1_480],
  [309, "Thread-Bound Notebook A5, Dotted, 192 Pages", 650],
  [301, "Folding Umbrella for Sun and Rain, 210 g", 2_250],
  [288, "Matcha Chocolate Biscuits, Gift Box of 12", 1_190],
  [280, "Camellia Oil Lipstick", 1_250],
  [268, "Pure Camellia Hair Oil 100 ml", 1_890],
  [255, "Watercolour Brush Pens, Set of 11", 1_980],
  [246, "Seaweed Rice Crackers, 2 × 180 g", 690],
  [227, "Tape Measure 5.5 m with Magnet", 890],
  [209, "Washed Cotton Cap, Navy", 1_480],
  [187, "Alcohol-Free Soy Sauce 500 ml, Halal", 780],
  [160, "Watery Essence Sunscreen SPF50+ PA++++, 85 g", 1_380],
];

/**
 * The path is set only for a purchase whose order is among the sample orders. The early purchases
 * have none, and so they earn points without an order to store them on.
 */
type Purchase = { at: number; title: string; paidBdt: number; path?: string };

/** The customer's delivered purchases, oldest first. */
const purchases: Purchase[] = [
  ...OLD_PURCHASES.map(([days, title, paidBdt]) => ({ at: daysBefore(days), title, paidBdt })),
  ...Object.entries(orderDocuments)
    .filter(([path]) => path.startsWith("v4Orders/"))
    .map(([path, data]) => ({ path, order: toOrder(path, data) }))
    .filter(
      ({ order }) => order.buyerId === PEOPLE.customer.uid && isAt(DELIVERED_ORDER_STATUSES, order),
    )
    .map(({ path, order }) => ({
      path,
      at: order.tracking?.deliveredAt ?? order.updatedAt,
      title: order.itemTitle,
      paidBdt: order.totalBdt,
    })),
].sort((a, b) => a.at - b.at);

/**
 * Sums what was paid for the purchases earlier in the list. If the three oldest cost 2,650, 890
 * and 980, the third has 3,540 before it and the first has 0. The argument must be an object from
 * the list itself: indexOf compares identity, and for a copy it would give -1, which makes slice
 * return all but the last purchase.
 */
const boughtBefore = (purchase: Purchase): number =>
  sumOf(purchases.slice(0, purchases.indexOf(purchase)), ({ paidBdt }) => paidBdt);

/**
 * Used for the ledger entry and for the order, so that both name the same points.
 */
const points = (purchase: Purchase): number => pointsFor(purchase.paidBdt, boughtBefore(purchase));

/** The ledger entries of a withdrawal. */
function movementsOf({ daysAgo, amountBdt, method, account, status }: Withdrawal): Movement[] {
  // The note shows the method and the masked account, so the ledger doesn't repeat the full
  // number.
  const note = inBoth((say) => `${say(withdrawMethodLabel(method))} ${maskAccount(account)}`);
  const common = { type: "withdraw_requested", pocket: "money", note } as const;
  // The amount leaves the balance when the withdrawal is requested, not when it is paid.
  const asked = { ...common, at: daysBefore(daysAgo), amountBdt: -amountBdt };
  // A requested or paid withdrawal has just the deduction. The check also narrows the status to
  // the two values for which a return note is looked up below.
  if (status !== "rejected" && status !== "cancelled") return [asked];
  // The money comes back one day after the request: asked for 221 days ago, returned 220 days ago,
  // and -3,000 and +3,000 cancel out. A rejected or cancelled withdrawal should therefore be at
  // least a day old, or its return would lie in the future.
  const at = daysBefore(daysAgo - 1);
  return [
    asked,
    { at, type: "withdraw_returned", pocket: "money", amountBdt, note: RETURN_NOTES[status] },
  ];
}

/**
 * Makes the documents that belong to the requests, next to their ledger entries. Any status but
 * "requested" has an end time, one day after the request, which is also the time of a returned
 * amount. A member of staff is named for paid and rejected ones, so a cancelled withdrawal has an
 * end but nobody who handled it.
 */
function withdrawalDocuments(uid: string, withdrawals: Withdrawal[]): [string, Plain][] {
  return withdrawals.map(({ daysAgo, ...withdrawal }) => [
    `v4WalletWithdrawals/${sampleId(`withdrawal ${uid} ${daysAgo}`)}`,
    {
      uid,
      ...withdrawal,
      accountMasked: maskAccount(withdrawal.account),
      createdAt: new Time(daysBefore(daysAgo)),
      ...(withdrawal.status !== "requested" && { doneAt: new Time(daysBefore(daysAgo - 1)) }),
      ...(["paid", "rejected"].includes(withdrawal.status) && { doneBy: PEOPLE.staff.uid }),
    },
  ]);
}

/**
 * What walletOf needs besides the person. Balances aren't part of it, since they follow from the
 * movements.
 */
type WalletSample = {
  referralCode: string;
  movements: Movement[];
  /**
   * Has to be sorted from oldest to newest, because the last one supplies the payout account.
   */
  withdrawals?: Withdrawal[];
  /**
   * Spread last into the wallet, so it can add fields and would also replace computed ones of the
   * same name.
   */
  more?: Plain;
};

/** A wallet with its ledger. The balances are computed from the ledger. */
function walletOf(
  { uid }: SamplePerson,
  { referralCode, movements, withdrawals = [], more }: WalletSample,
): [string, Plain][] {
  // Puts the entries that withdrawals cause among the other movements, oldest first. The sort
  // works on a new array and leaves the lists that were passed in as they are.
  const ledger = [...movements, ...withdrawals.flatMap(movementsOf)].sort((a, b) => a.at - b.at);
  // For the second customer, the money rows give 100 + 3,400 = 3,500. Withdrawals of 1,100 and
  // 1,500 take off 2,600, which leaves 900.
  const balance = (pocket: Pocket) =>
    sumOf(ledger, (entry) => (entry.pocket === pocket ? entry.amountBdt : 0));
  // Requested amounts are already off the balance and are summed here as well, to show what is on
  // its way: 1,500 for the second customer, whose paid 1,100 no longer counts.
  const waiting = withdrawals.filter(({ status }) => status === "requested");
  // Undefined without withdrawals, and then the wallet has no payout account field at all.
  const last = withdrawals.at(-1);
  // The wallet is as old as its first ledger entry and was updated with its last. With an empty
  // ledger both times are the moment of loading.
  const wallet = {
    uid,
    balanceBdt: balance("money"),
    liteBdt: balance("lite"),
    referralCode,
    pendingWithdrawBdt: sumOf(waiting, ({ amountBdt }) => amountBdt),
    ...(last && { payoutAccount: { ...last.account, method: last.method } }),
    createdAt: new Time(ledger[0]?.at ?? now),
    updatedAt: new Time(ledger.at(-1)?.at ?? now),
    ...more,
  };
  // The wallet comes first, then its ledger in a collection below it, then the withdrawals. A
  // ledger id contains the row's position after sorting, so an older movement added later shifts
  // the ids of the rows behind it. Each note is split into an English and a Bengali field.
  return [
    [`v4Wallets/${uid}`, wallet],
    ...ledger.map(({ at, note, ...entry }, row): [string, Plain] => [
      `v4Wallets/${uid}/ledger/${sampleId(`ledger ${uid} ${row}`)}`,
      { ...entry, note: inEnglish(note), noteBn: inBengali(note), createdAt: new Time(at) },
    ]),
    ...withdrawalDocuments(uid, withdrawals),
  ];
}

/**
 * Turns affiliate payouts into ledger movements. The payout itself brings the time, the amount and
 * the note.
 */
const earned = (person: SamplePerson): Movement[] =>
  affiliateWalletPayouts(person).map((payout) => ({
    type: "affiliate_payout",
    pocket: "money",
    ...payout,
  }));

/**
 * Besides wallets, this holds changed copies of some orders under their usual paths. Where it is
 * merged with orderDocuments, it has to come later, or the orders without points would win.
 */
export const walletDocuments: Record<string, Plain> = Object.fromEntries([
  ...walletOf(PEOPLE.customer, {
    referralCode: "ZEM-NUSRAT",
    withdrawals: OWN_WITHDRAWALS,
    movements: [
      ...earned(PEOPLE.customer),
      ...OWN_MOVEMENTS.map(movementOf),
      ...purchases.map(
        (purchase): Movement => ({
          at: purchase.at,
          type: "purchase_points",
          pocket: "lite",
          amountBdt: points(purchase),
          note: purchase.title,
        }),
      ),
    ],
    more: {
      referredByCode: "ZEM-RAFIQ7",
      lifetimePurchaseBdt: sumOf(purchases, ({ paidBdt }) => paidBdt),
    },
  }),
  ...walletOf(PEOPLE.otherCustomer, {
    referralCode: "ZEM-RAFIQ7",
    movements: FRIENDS_MOVEMENTS.map(movementOf),
    withdrawals: [
      {
        daysAgo: 12,
        amountBdt: 1_100,
        method: "bkash",
        status: "paid",
        refTrx: "9LS2K70WPD",
        account: { number: "01811000002", name: "Rafiqul Islam" },
      },
      {
        daysAgo: 1.2,
        amountBdt: 1_500,
        method: "rocket",
        status: "requested",
        account: { number: "018110000024", name: "Rafiqul Islam" },
      },
    ],
  }),
  ...walletOf(PEOPLE.seller, {
    referralCode: "ZEM-TANVIR",
    movements: [
      {
        at: daysBefore(33),
        type: "order_refund",
        pocket: "money",
        amountBdt: 14_600,
        note: "Instant Film Camera",
      },
    ],
    withdrawals: [
      {
        daysAgo: 0.3,
        amountBdt: 12_000,
        method: "bank",
        status: "requested",
        account: {
          number: "2050112233445",
          name: "Tanvir Ahmed",
          bankName: "BRAC Bank",
          branch: "Gulshan 1",
        },
      },
    ],
  }),
  // Each order stores the points that it earned, so that a refund can take them back.
  ...purchases.flatMap((purchase): [string, Plain][] => {
    const { path, paidBdt } = purchase;
    // An early purchase has no order, and an empty list makes flatMap skip it.
    if (!path) return [];
    // Keeps the amount beside the points, because the points can't be worked out from the order
    // alone: they also depend on earlier purchases.
    const given = { purchaseBdt: paidBdt, liteBdt: points(purchase) };
    // Repeats the whole order with the points added, since an entry stands for a complete document
    // at its path.
    return [[path, { ...orderDocuments[path], points: given }]];
  }),
]);
