/*
 * Writes the WhatsApp texts for a request, from the quote to the dispatch, and the one that gives
 * an order to a traveller. Each builder lists its lines from top to bottom, and one helper joins
 * them. An optional line is a condition that may be false, while an empty text stays as a blank
 * line. Nothing is sent here: the caller gets the text. The updates after the quote all include
 * the tracking address.
 */
import { OFFICE_ADDRESS } from "../base/contact-info";
import { olderPaths } from "../base/paths";
import { formatTaka, formatYen } from "../lib/money";
import { orderShortRef } from "../order/order-ref";
import { PRODUCT_DOMAIN } from "../platform/settings";

/** The recipient and the request of a message. WhatsApp shows text between asterisks in bold. */
type About = { customerName: string; productName: string; orderId: string };

/**
 * Separates the priced lines from the total. The test looks for this character to find where the
 * prices end.
 */
const RULE = "━".repeat(17);
const THANKS = "ধন্যবাদ! Zemora Team 🙏";
/**
 * Closes the quote and the traveller's assignment. The other messages use the shorter thanks.
 */
const THANKS_TO_BOTH = "ধন্যবাদ! Zemora Team 🇯🇵→🇧🇩";
const TRACK = `ট্র্যাক করুন: ${PRODUCT_DOMAIN}${olderPaths.shopTrack}`;

/** Joins lines into a message and skips those that are false. */
const message = (...lines: (string | false)[]): string =>
  lines.filter((line) => line !== false).join("\n");

/** Some requests have no name. */
const politely = (name: string): string => `${name} ভাই/আপু`.trim();

/**
 * Returns two lines as one text, so it fills a single place in a message.
 */
const itemLines = ({ productName, orderId }: About): string =>
  message(`📦 *${productName}*`, `🆔 অর্ডার: ${orderShortRef(orderId)}`);

/**
 * All amounts arrive calculated. The total is taken as given, and the cost of bringing the item
 * from Japan is what remains after the other parts.
 */
type QuoteMessage = About & {
  quotedPriceJpy: number;
  itemBdt: number;
  zemoraFeeBdt: number;
  deliveryFeeBdt: number;
  totalBdt: number;
  /**
   * The customer is asked to pay to this number with bKash or Nagad.
   */
  zemoraNumber: string;
  /**
   * Tested with `Boolean()` below, because an empty text would pass the filter and add a blank
   * line.
   */
  quoteNotes?: string;
};

export function buildShopQuoteMessage(quote: QuoteMessage): string {
  const { itemBdt, zemoraFeeBdt, deliveryFeeBdt, totalBdt, quoteNotes } = quote;
  /**
   * Shipping inside Japan and to Bangladesh. Without them, the lines don't add up to the total.
   */
  const fromJapan = totalBdt - itemBdt - zemoraFeeBdt - deliveryFeeBdt;
  // With a total of 11,935, an item of 8,100, a fee of 810 and delivery of 120, the line for Japan
  // shows 2,905. It is left out when nothing remains. The note starts with its own line break,
  // which puts a blank line between it and the order ID.
  return message(
    `আসালামুআলাইকুম ${politely(quote.customerName)}! 🙏`,
    "",
    "আপনার *Zemora Shop* অর্ডারটি আমরা দেখেছি।",
    "",
    `📦 *পণ্য:* ${quote.productName}`,
    "",
    `💴 পণ্যের মূল্য: ${formatYen(quote.quotedPriceJpy)} = ${formatTaka(itemBdt)}`,
    `🏷️ Zemora সার্ভিস ফি: ${formatTaka(zemoraFeeBdt)}`,
    fromJapan > 0 && `✈️ জাপান থেকে আনার খরচ: ${formatTaka(fromJapan)}`,
    `🚚 ডেলিভারি চার্জ: ${formatTaka(deliveryFeeBdt)}`,
    RULE,
    `💰 *মোট পরিশোধ করুন: ${formatTaka(totalBdt)}*`,
    "",
    "💳 *পেমেন্ট করুন:*",
    `bKash/Nagad: *${quote.zemoraNumber}*`,
    "(পার্সোনাল পেমেন্ট সিলেক্ট করুন)",
    "",
    `📝 অর্ডার আইডি: *${orderShortRef(quote.orderId)}*`,
    Boolean(quoteNotes) && `\n📌 নোট: ${quoteNotes}`,
    "",
    "পেমেন্ট করার পর স্ক্রিনশটটি এই নম্বরে পাঠান।",
    THANKS_TO_BOTH,
  );
}

export const buildShopPaymentReceivedMessage = (about: About): string =>
  message(
    `✅ আসালামুআলাইকুম ${politely(about.customerName)}!`,
    "",
    "আপনার পেমেন্ট আমরা পেয়েছি।",
    "",
    itemLines(about),
    "",
    "এখন আমরা জাপানে একজন ট্রাভেলার খুঁজছি, যিনি আপনার পণ্যটি কিনে বাংলাদেশে নিয়ে আসবেন।",
    "",
    "ট্রাভেলার পাওয়া গেলে আপনাকে জানাব।",
    "",
    TRACK,
    THANKS,
  );

/**
 * Writes the product and the order out instead of using `itemLines`, because the traveller's line
 * goes between them.
 */
export const buildShopTravelerFoundMessage = (about: About & { travelerName: string }): string =>
  message(
    `🎉 সুখবর ${politely(about.customerName)}!`,
    "",
    "আপনার পণ্যের জন্য একজন ট্রাভেলার পাওয়া গেছে।",
    "",
    `📦 *${about.productName}*`,
    `✈️ ট্রাভেলার: ${about.travelerName}`,
    `🆔 অর্ডার: ${orderShortRef(about.orderId)}`,
    "",
    "তিনি শিগগির জাপানে আপনার পণ্যটি কিনে বাংলাদেশে নিয়ে আসবেন।",
    "",
    TRACK,
    THANKS,
  );

export const buildShopItemPurchasedMessage = (about: About): string =>
  message(
    `🛒 আপডেট ${politely(about.customerName)}!`,
    "",
    "জাপানে আপনার পণ্যটি কেনা হয়েছে।",
    "",
    itemLines(about),
    "",
    "ট্রাভেলার এখন পণ্যটি নিয়ে বাংলাদেশে আসবেন।",
    "শিগগির এটি আপনার কাছে পৌঁছে যাবে।",
    "",
    TRACK,
    THANKS,
  );

type ShippedMessage = About & {
  /**
   * "collect" leads to the office address. Any other value is treated as a courier delivery.
   */
  deliveryMethod: string;
  courierName?: string;
  trackingNumber?: string;
};

/**
 * Spreads one of two sets of lines into the message. For a collection, the courier and the
 * tracking number are ignored. For a courier, a missing or empty name becomes the Bengali word for
 * courier, and the tracking line appears only if there is a number.
 */
export const buildShopShippedMessage = (about: ShippedMessage): string =>
  message(
    `📦 আপনার পণ্যটি পাঠানো হয়েছে, ${politely(about.customerName)}!`,
    "",
    `*${about.productName}*`,
    `🆔 অর্ডার: ${orderShortRef(about.orderId)}`,
    "",
    ...(about.deliveryMethod === "collect"
      ? ["🏪 আমাদের ঢাকা অফিস থেকে পণ্যটি নিয়ে যেতে পারেন।", OFFICE_ADDRESS]
      : [
          `🚚 ${about.courierName?.toUpperCase() || "কুরিয়ার"} এ পাঠানো হয়েছে`,
          Boolean(about.trackingNumber) && `ট্র্যাকিং: *${about.trackingNumber}*`,
        ]),
    "",
    TRACK,
    "কোনো সমস্যা হলে এই নম্বরে যোগাযোগ করুন।",
    THANKS,
  );

/**
 * Has no customer name, because the message addresses the traveller.
 */
type AssignmentMessage = Omit<About, "customerName"> & {
  travelerName: string;
  productLink: string;
  quotedPriceJpy: number;
  zemoraNumber: string;
};

/**
 * Gives the quoted price as the price to buy at, and names the office twice: as the place to hand
 * the item in, and with its full address.
 */
export const buildTravelerAssignmentMessage = (order: AssignmentMessage): string =>
  message(
    `আসালামুআলাইকুম ${politely(order.travelerName)}! 🙏`,
    "",
    "Zemora Shop থেকে আপনাকে একটি অর্ডার দেওয়া হয়েছে।",
    "",
    `📦 *পণ্য:* ${order.productName}`,
    `🔗 লিংক: ${order.productLink}`,
    `💴 *কেনার মূল্য:* ${formatYen(order.quotedPriceJpy)}`,
    `🆔 অর্ডার: ${orderShortRef(order.orderId)}`,
    "",
    "✅ পেমেন্ট কনফার্ম হয়েছে",
    "✅ পণ্যটি কিনে রসিদ রেখে দিন",
    "✅ বাংলাদেশে এনে আমাদের ঢাকা অফিসে জমা দিন",
    "",
    `ঢাকা অফিস: ${OFFICE_ADDRESS}`,
    "",
    `Zemora নম্বর: ${order.zemoraNumber}`,
    THANKS_TO_BOTH,
  );
