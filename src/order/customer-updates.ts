/*
 * Writes the English messages to customers about an order and suggests one that fits its status.
 * An entry of `TEMPLATES` pairs a label for staff with a body that turns the facts into lines;
 * `buildCustomerUpdateMessage` drops the falsy lines and adds the greeting, the order line and the
 * tracking link. The key type and the list for staff are derived from that object, so a new entry
 * reaches both by itself. `TEMPLATE_BY_STATUS` links statuses to templates, and
 * `suggestUpdateTemplate` looks at the payments before it uses that table.
 */
import { CONTACT_INFO, FACEBOOK_REVIEWS_PAGE_URL } from "../base/contact-info";
import { accountPaths, proxyPaths, sitePaths } from "../base/paths";
import { formatTakaRounded } from "../lib/money";
import { firstNameOf } from "../lib/names";
import { counted, cutText, eitherOf } from "../lib/words";
import { MAIN_SITE_ORIGIN, SERVICE_HOSTS } from "../platform/settings";
import { PAID_WORK, type PaidWork } from "./paid-work";
import { PHONE_ACCOUNTS, type PhoneNumbers, payableNumber } from "./payment-details";
import { TRANSFER_METHOD_NAMES } from "./payment-methods";
import { advanceMinimumBdt, type PaymentSummary } from "./payments";
import { isAt, type OrderStatus, UNPAID_ORDER_STATUSES } from "./status";

/** The facts that a message to a customer can mention. */
export type OrderFacts = {
  /**
   * May be padded or empty; the greeting uses the first name, or "there" if there is none.
   */
  name: string;
  /** From `orderRef`. */
  ref: string;
  /**
   * Trimmed and cut to 80 in the order line.
   */
  title: string;
  /**
   * Mentioned only above 1, as in "× 2".
   */
  quantity: number;
  /** Other items that the message is about. */
  otherItems?: number;
  totalBdt: number;
  paidBdt: number;
  /**
   * Used as given, not worked out from the total and the paid amount, so the caller must keep the
   * three consistent. Zero or less means that nothing is left to pay.
   */
  dueBdt: number;
  /**
   * Missing or 0, the English thanks name no amount, while the Bengali ones fall back to
   * `paidBdt`.
   */
  lastPaymentBdt?: number;
  carrier?: string;
  trackingNumber?: string;
  trackingUrl?: string;
  cancelNote?: string;
  /** The day by which an ended order is refunded, such as "11 Jan". */
  refundBy?: string;
  /**
   * Missing or 0 is shown as a dash.
   */
  weighKg?: number;
  /**
   * What the real weight adds to the delivery charge. It is separate from `dueBdt`, and a missing
   * value is written as 0.
   */
  extraBdt?: number;
  creditBdt?: number;
  photoUrl?: string;
  /** The order's page, unless it is among the shop orders. */
  page?: string;
  /** What happens once the money has come; by default, the item is bought in Japan. */
  work?: PaidWork;
  /** The item is already in Bangladesh, so nothing comes from Japan. */
  isLocal?: boolean;
  /** Cash on Delivery. */
  isCash?: boolean;
  /** Can't be paid until the customs charge is known. */
  isHeld?: boolean;
  /** The reported payments that staff still look for: of the price, and of the real weight. */
  reportedTrxId?: string;
  reportedExtraTrxId?: string;
};

/** With the numbers to send the money to, as far as they are known. */
export type UpdateFacts = OrderFacts & Partial<PhoneNumbers>;

type Template = {
  label: string;
  /**
   * The label for items that are already in Bangladesh; null when the message doesn't apply to
   * them.
   */
  localLabel?: string | null;
  /**
   * Gives the lines in their final order. Falsy ones are left out, which lets a body write
   * `condition && text`.
   */
  body: (facts: UpdateFacts) => (string | false | undefined)[];
};

const taka = formatTakaRounded;

/**
 * Leaves out the final full stop, which the callers add.
 */
const money = ({ totalBdt, paidBdt, dueBdt }: UpdateFacts): string =>
  dueBdt > 0
    ? `Total ${taka(totalBdt)} · Paid ${taka(paidBdt)} · Due ${taka(dueBdt)}`
    : `Total ${taka(totalBdt)} · Fully paid ✓`;

/** Half of the price is enough to start a purchase in Japan. */
function toBegin({ isLocal, totalBdt, dueBdt }: UpdateFacts): string {
  // A local item is paid in full before it is packed, so this asks for everything that is due
  // instead of half.
  if (isLocal) return `Please pay ${taka(dueBdt)} — the seller packs it as soon as it arrives.`;
  // The minimum is worked out from the whole price, so an earlier payment can leave less than that
  // to pay. A total of 9,001 gives 4,500; once 5,000 is paid, only 4,001 is due, and the message
  // asks for 4,001.
  const advance = taka(Math.min(advanceMinimumBdt(totalBdt), dueBdt));
  return `To start, please pay at least 50% (${advance}) — we buy the item in Japan as soon as it arrives. The rest is paid before delivery.`;
}

function howToPay(facts: UpdateFacts): string {
  const ways = PHONE_ACCOUNTS.flatMap(({ field, names }) => {
    // An account whose number is missing or a placeholder gives an empty array, which `flatMap`
    // removes. If no account is left, the customer is asked to reply instead.
    const number = payableNumber(facts[field]);
    return number ? `${names.join(" / ")} to ${number}` : [];
  });
  return ways.length > 0
    ? `Pay by ${eitherOf(ways)} (Send Money) and send us the TrxID.`
    : "Reply here and we will send the payment details.";
}

/** Instead of a request to pay. */
const lookingFor = (trxId: string): string =>
  `We are checking your payment ${trxId}, so please don’t pay again. If your payment message shows another TrxID, send it to us.`;

/**
 * The order of the checks matters: nothing due ends it, then a reported payment replaces any
 * request, and only then do cash and transfer differ. `deadline` finishes the sentence, as in
 * "before delivery".
 */
function remaining(facts: UpdateFacts, deadline: string): string | false {
  const due = taka(facts.dueBdt);
  if (facts.dueBdt <= 0) return false;
  if (facts.reportedTrxId) return lookingFor(facts.reportedTrxId);
  return facts.isCash
    ? `Please have ${due} in cash ready for the courier.`
    : `${money(facts)}. Please pay the remaining ${due} ${deadline}.`;
}

/**
 * `what` is the noun for the payment, "advance" or "payment". The amount is that of the last
 * payment, while `money` adds the state of the whole order.
 */
const received = (what: string, facts: UpdateFacts): string =>
  `We received your ${what}${facts.lastPaymentBdt ? ` of ${taka(facts.lastPaymentBdt)}` : ""} — thank you! ${money(facts)}.`;

const HELD =
  "Please don’t pay yet: we are finding out the Bangladesh customs, and message you the final total.";

const weighed = ({ weighKg }: UpdateFacts): string =>
  `We weighed your parcel at Zemora Japan: ${weighKg || "—"} kg.`;

/**
 * `satisfies` checks the entries but keeps their exact keys; a `Record<string, Template>`
 * annotation would widen `UpdateTemplateKey` to `string`. The order of the entries is also their
 * order in the list for staff.
 */
const TEMPLATES = {
  order_created: {
    label: "Order created — how to pay",
    body(facts) {
      const total = taka(facts.totalBdt);
      // Checked first because the total still lacks the customs charge: an advance or a payment
      // number shown now would invite a payment that is too early.
      if (facts.isHeld) return [`We have your order. Total ${total} before customs.`, HELD];
      if (facts.reportedTrxId) {
        return [`We have your order. Total ${total}.`, lookingFor(facts.reportedTrxId)];
      }
      return [
        `Your order is ready. ${money(facts)}.`,
        facts.dueBdt > 0 && toBegin(facts),
        facts.dueBdt > 0 && howToPay(facts),
      ];
    },
  },
  payment_reminder: {
    label: "Payment reminder",
    // Takes the same order of checks as the first message. An order with nothing due gets a
    // thank-you, so choosing this template for a paid order does no harm to the wording.
    body(facts) {
      if (facts.isHeld) return [HELD];
      if (facts.reportedTrxId) return [lookingFor(facts.reportedTrxId)];
      if (facts.dueBdt <= 0) return [`${money(facts)}. Thank you!`];
      return [
        `A friendly reminder: ${taka(facts.dueBdt)} is still due on your order. ${money(facts)}.`,
        howToPay(facts),
      ];
    },
  },
  advance_received: {
    label: "Advance received",
    body: (facts) => [
      received("advance", facts),
      `${PAID_WORK[facts.work ?? "purchase"].en}. The remaining amount is paid before delivery; we will remind you.`,
    ],
  },
  paid_full: {
    label: "Paid in full",
    // A deposit isn't the full price, so this avoids `received`, whose closing part would say
    // "Fully paid" when nothing is due.
    body: (facts) => [
      facts.work === "bid"
        ? `We received your deposit of ${taka(facts.paidBdt)} — thank you!`
        : received("payment", facts),
      `${PAID_WORK[facts.work ?? "purchase"].en} and will keep you updated.`,
      facts.work === "bid" && "You pay the rest only if you win.",
    ],
  },
  processing: {
    label: "Buying in Japan",
    localLabel: "Being prepared",
    body: (facts) => [
      facts.isLocal
        ? "Good news: the seller is preparing and packing your item."
        : "Good news: we have bought your item in Japan. It is being checked and packed for the trip to Bangladesh.",
      facts.dueBdt > 0 && `${money(facts)}.`,
    ],
  },
  arrived_japan: {
    label: "Arrived at Zemora Japan",
    localLabel: null,
    body: ({ photoUrl }) => [
      "Your item has arrived at the Zemora Japan office. We checked it and it is being packed for Bangladesh.",
      photoUrl && `Photo: ${photoUrl}`,
    ],
  },
  weigh_extra: {
    label: "Real weight — pay the extra",
    localLabel: null,
    body: (facts) => {
      const extra = taka(facts.extraBdt ?? 0);
      // Looks at `reportedExtraTrxId` and not at `reportedTrxId`: the extra is a payment of its
      // own, and a reported payment of the price must not hide the request for it.
      return [
        `${weighed(facts)} It is heavier than the estimate, so the delivery is ${extra} more.`,
        facts.reportedExtraTrxId
          ? lookingFor(facts.reportedExtraTrxId)
          : `Please pay ${extra} on your order page (${TRANSFER_METHOD_NAMES.en.join(" / ")}). We send it to Bangladesh right after.`,
      ];
    },
  },
  weigh_credit: {
    label: "Real weight — credit",
    localLabel: null,
    body: (facts) => [
      `${weighed(facts)} It is lighter than the estimate, so ${taka(facts.creditBdt ?? 0)} comes back to you as Zem Wallet credit.`,
    ],
  },
  ready_to_ship: {
    label: "Ready to leave Japan",
    localLabel: "Ready for the courier",
    body: (facts) => [
      facts.isLocal
        ? "Your item is packed and ready for the courier."
        : "Your item is packed and ready to leave Japan for Bangladesh.",
      remaining(facts, "before delivery"),
    ],
  },
  shipped: {
    label: "Shipped",
    body: (facts) => {
      const { carrier, trackingNumber, trackingUrl, otherItems } = facts;
      // Gives "Zem Logistics · ZL-1" for both parts, one part alone without the dot, and an empty
      // string for neither, which drops the line.
      const courier = [carrier, trackingNumber].filter(Boolean).join(" · ");
      return [
        `Your ${otherItems ? "items have" : "item has"} been shipped.`,
        courier && `Carrier: ${courier}`,
        trackingUrl && `Courier tracking: ${trackingUrl}`,
        remaining(facts, "before delivery"),
      ];
    },
  },
  in_transit: {
    label: "On the way to you",
    body: (facts) => [
      `Your item ${facts.isLocal ? "" : "has arrived in Bangladesh and "}is on the way to you.`,
      remaining(facts, "so we can deliver it"),
    ],
  },
  delivered: {
    label: "Delivered",
    body: () => [
      "Your order has been delivered. We hope you love it! If anything is wrong, just reply to this message.",
    ],
  },
  thank_you: {
    label: "After delivery — thank you, review, order again",
    // The default applies when no page is given and leads to the customer's orders.
    body: ({ page = accountPaths.orders }) => [
      `Thank you for shopping with Zemora! How are you finding it? A 2-minute review helps other buyers: ${MAIN_SITE_ORIGIN}${page}`,
      `Want something else from Japan? Send us any Japanese shop link, or paste it here: ${MAIN_SITE_ORIGIN}${proxyPaths.request}`,
      `Ready stock in Bangladesh: ${SERVICE_HOSTS.shop}`,
      FACEBOOK_REVIEWS_PAGE_URL &&
        `Happy with Zemora? A short Facebook review helps other buyers trust us: ${FACEBOOK_REVIEWS_PAGE_URL}`,
    ],
  },
  cancelled: {
    label: "Cancelled",
    body: ({ cancelNote, paidBdt, refundBy }) => {
      // Trimmed before the check, so a note of only spaces adds no empty brackets.
      const note = cutText(cancelNote?.trim() ?? "", 120);
      // The refund is mentioned only if something was paid. Without a day for it, the message
      // promises contact instead of a date.
      return [
        `Your order has been cancelled${note ? ` (${note})` : ""}.`,
        paidBdt > 0 &&
          (refundBy
            ? `You paid ${taka(paidBdt)} — it comes back to you by ${refundBy}.`
            : `You paid ${taka(paidBdt)} — we will contact you about the refund.`),
      ];
    },
  },
} satisfies Record<string, Template>;

export type UpdateTemplateKey = keyof typeof TEMPLATES;

/**
 * `Object.entries` types the keys as plain strings, so the cast restores the exact type.
 */
export const CUSTOMER_UPDATE_TEMPLATES = Object.entries(TEMPLATES).map(([key, { label }]) => ({
  key: key as UpdateTemplateKey,
  label,
}));

/** The messages that staff can choose from for an order. */
export const updateTemplatesFor = ({ isLocal }: Pick<UpdateFacts, "isLocal">) =>
  isLocal
    ? CUSTOMER_UPDATE_TEMPLATES.flatMap(({ key, label }) => {
        // A default replaces `undefined` but not `null`, which keeps the two cases apart.
        // "shipped" has no local label and stays "Shipped", "processing" becomes "Being prepared",
        // and "arrived_japan" is null and drops out.
        const { localLabel = label }: Template = TEMPLATES[key];
        return localLabel === null ? [] : { key, label: localLabel };
      })
    : CUSTOMER_UPDATE_TEMPLATES;

/** Writes a ready-made message about the state of an order. */
export function buildCustomerUpdateMessage(key: UpdateTemplateKey, facts: UpdateFacts): string {
  // `||` also catches an empty first name, which `??` would let through.
  const firstName = firstNameOf(facts.name) || "there";
  const pieces = facts.quantity > 1 ? ` × ${facts.quantity}` : "";
  const others = facts.otherItems ? ` and ${counted(facts.otherItems, "more item")}` : "";
  const template: Template = TEMPLATES[key];
  // The filter covers the body alone, so the two empty strings survive as blank lines.
  return [
    `Hello ${firstName},`,
    "",
    `Zemora order #${facts.ref} — ${cutText(facts.title.trim(), 80)}${pieces}${others}`,
    ...template.body(facts).filter(Boolean),
    "",
    `Track your order: ${MAIN_SITE_ORIGIN}${sitePaths.trackOrder}?ref=${facts.ref}`,
    `Zemora — WhatsApp BD ${CONTACT_INFO.bdPhone} · Japan ${CONTACT_INFO.jpWhatsApp}`,
  ].join("\n");
}

/**
 * The `Record` type forces a choice for each status. Null means that the status has no message of
 * its own; `suggestUpdateTemplate` settles the two unpaid ones before it looks here.
 */
const TEMPLATE_BY_STATUS: Record<OrderStatus, UpdateTemplateKey | null> = {
  awaiting_bkash_confirmation: null,
  awaiting_shurjopay: null,
  confirmed: "paid_full",
  processing: "processing",
  ready_to_ship: "ready_to_ship",
  shipped: "shipped",
  in_transit: "in_transit",
  delivered: "delivered",
  completed: null,
  cancelled: "cancelled",
  refunded: null,
};

/**
 * `??` also gives null for a value outside the table, should one turn up at run time.
 */
export const updateTemplateForStatus = (status: OrderStatus): UpdateTemplateKey | null =>
  TEMPLATE_BY_STATUS[status] ?? null;

/** Picks the message that fits an order best. */
export function suggestUpdateTemplate(
  status: OrderStatus,
  { paidBdt, dueBdt }: Pick<PaymentSummary, "paidBdt" | "dueBdt">,
): UpdateTemplateKey {
  // While an order is unpaid, the money decides: 100 paid gives a reminder, nothing paid gives the
  // first message with the way to pay.
  if (isAt(UNPAID_ORDER_STATUSES, { status })) {
    return paidBdt > 0 ? "payment_reminder" : "order_created";
  }
  // Must come before the table, which maps "confirmed" to "paid_full". With 450 paid and 450 due
  // the result is "advance_received"; with 900 paid and nothing due it is "paid_full".
  if (status === "confirmed" && dueBdt > 0) return "advance_received";
  return updateTemplateForStatus(status) ?? "processing";
}
