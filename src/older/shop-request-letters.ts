/*
 * Turns a request into the emails about its progress. Customer letters go through one helper,
 * which needs an address, while the payment letter for the team goes straight to its inbox. Small
 * helpers supply the name, the amount paid and the carrier, so that different letters agree on
 * them. Each sender resolves to a boolean, which is false when a customer has no address.
 */
import type { Letter } from "../documents/email-layout";
import { sendRelayedEmail } from "../documents/email-transport";
import { formatLongUsDate } from "../lib/dhaka-dates";
import { TEAM_INBOX_ADDRESS } from "../platform/operator";
import { EMAIL_TEMPLATES } from "./email-templates";
import { inTaka, quoteSummaryText, type ShopQuote } from "./shop-quote";

/** The data that letters need about a request to buy something through a traveller. */
export type LetterShopRequest = {
  id: string;
  customerEmail?: string;
  customerName?: string;
  customerPhone?: string;
  productName?: string;
  productLink?: string;
  status: string;
  /**
   * Counts as the amount paid when `paymentAmount` is missing or 0.
   */
  totalAmountBdt?: number | null;
  /** The received amount, if it was entered. */
  paymentAmount?: number | null;
  /**
   * Takes precedence over the item price in the quote when the team is told what to buy.
   */
  quotedPriceJpy?: number | null;
  travelerName?: string;
  deliveryDistrict?: string;
  deliveryAddress?: string;
  estimatedDelivery?: string;
  courierName?: string;
  trackingNumber?: string;
  /**
   * Supplies the total and the Yen price if the request has none. Its delivery estimate, however,
   * comes before the request's own.
   */
  quote?: ShopQuote | null;
};

/** Today in Bangladesh, "March 5, 2025". */
const today = (): string => formatLongUsDate(Date.now());

/**
 * Takes a function so that no letter is built for a request without an address. The `?? ""` only
 * satisfies the type checker, which doesn't narrow the type after `Boolean()`.
 */
const toCustomer = async (
  { customerEmail }: LetterShopRequest,
  letter: () => Letter,
): Promise<boolean> => Boolean(customerEmail) && sendRelayedEmail(customerEmail ?? "", letter());

/**
 * Uses `||` so that an empty name is replaced too, not just a missing one.
 */
const named = ({ id, productName }: LetterShopRequest) => ({
  orderId: id,
  productName: productName || "your item",
});

/**
 * Prefers the received amount, then the request's total, then the quote's. A 0 is skipped like
 * null: a payment of 0, no total and a quote of 11,935 give 11,935.
 */
const paidOf = ({ paymentAmount, totalAmountBdt, quote }: LetterShopRequest): number =>
  paymentAmount || totalAmountBdt || quote?.totalBDT || 0;

/**
 * The order of the spreads matters: `inTaka` comes after the quote so that its default rate
 * replaces a missing one. An item of 10,000 Yen without a rate is then shown at 0.65 as 6,500
 * Taka.
 */
export const sendShopQuoteSentEmail = (
  request: LetterShopRequest,
  quote: ShopQuote,
): Promise<boolean> =>
  toCustomer(request, () =>
    EMAIL_TEMPLATES.shop_quote_sent({ ...quote, ...inTaka(quote), ...named(request) }),
  );

/**
 * The confirmation date is the day on which the letter is built, as the request holds no payment
 * date here.
 */
export const sendShopPaymentReceivedEmail = (request: LetterShopRequest): Promise<boolean> =>
  toCustomer(request, () =>
    EMAIL_TEMPLATES.shop_payment_confirmed({
      ...named(request),
      totalBdt: paidOf(request),
      confirmedDate: today(),
    }),
  );

/** Tells the team that it can buy the item. */
export const sendShopAdminPaymentReceivedEmail = (request: LetterShopRequest): Promise<boolean> =>
  sendRelayedEmail(
    TEAM_INBOX_ADDRESS,
    EMAIL_TEMPLATES.shop_admin_payment_received({
      orderId: request.id,
      productName: request.productName || "item",
      productLink: request.productLink ?? "",
      customerName: request.customerName || "Customer",
      customerPhone: request.customerPhone ?? "",
      totalBDT: paidOf(request),
      itemPriceJPY: request.quotedPriceJpy || request.quote?.itemPriceJPY,
      quoteSummary: request.quote ? quoteSummaryText(request.quote) : undefined,
    }),
  );

const carrierOf = ({ travelerName }: LetterShopRequest): string => travelerName || "our carrier";

export const sendShopItemPurchasedEmail = (request: LetterShopRequest): Promise<boolean> =>
  toCustomer(request, () =>
    EMAIL_TEMPLATES.shop_item_purchased({ ...named(request), travelerName: carrierOf(request) }),
  );

/**
 * The estimate that was given in the quote wins over the one in the request.
 */
export const sendShopInTransitEmail = (request: LetterShopRequest): Promise<boolean> =>
  toCustomer(request, () =>
    EMAIL_TEMPLATES.shop_in_transit({
      ...named(request),
      travelerName: carrierOf(request),
      deliveryDistrict: request.deliveryDistrict,
      estimatedDate: request.quote?.estimatedDelivery || request.estimatedDelivery,
    }),
  );

/**
 * `named` is spread last, otherwise an empty product name in the request would replace "your
 * item".
 */
export const sendShopDeliveredEmail = (request: LetterShopRequest): Promise<boolean> =>
  toCustomer(request, () =>
    EMAIL_TEMPLATES.shop_delivered({ ...request, ...named(request), deliveredDate: today() }),
  );

/**
 * "cancelled" is not in this list, so a request passed after its cancellation would count as
 * unpaid. So does one that was still at "quote_sent" or "payment_pending".
 */
const PAID_STATUSES = [
  "payment_confirmed",
  "finding_traveler",
  "traveler_assigned",
  "item_purchased",
  "in_transit",
  "arrived_at_hub",
  "out_for_delivery",
];

/**
 * Pass the request as it was before the cancellation: its status determines whether there is a
 * refund.
 */
export const sendShopCancelledEmail = (
  request: LetterShopRequest,
  reason: string,
): Promise<boolean> =>
  toCustomer(request, () =>
    EMAIL_TEMPLATES.shop_cancelled({
      ...named(request),
      cancellationReason: reason || "Your order has been cancelled.",
      cancelledBy: "Zemora",
      paid: PAID_STATUSES.includes(request.status),
    }),
  );
