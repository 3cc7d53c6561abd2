/*
 * Builds two WhatsApp texts as plain strings: a price sheet from a customer's terms, and a quote
 * from an order that is already priced. Each function lists its lines in reading order and joins
 * them with line breaks, leaving out parts that don't apply. The quote text calculates no fees or
 * totals itself, so the quote passed in has to come from the same terms and lines. Amounts in the
 * minimum's unit go through one formatter, so kilograms and Taka can't be mixed up.
 */
import { formatDhakaDate } from "../../lib/dhaka-dates";
import { formatTakaRounded, formatYenRounded } from "../../lib/money";
import type { B2BExtra, B2BOrderLine, B2BQuote } from "./quote";
import { type B2BTerms, belowMinimumRates, hasMinimumOrder } from "./terms";

/** An amount in the unit of the minimum order, such as "50 kg" or "৳50,000". */
export const formatMinimum = ({ minBasis }: B2BTerms, amount: number): string =>
  minBasis === "weight" ? `${amount} kg` : formatTakaRounded(amount);

/**
 * Picks the amount with the same test on minBasis that formatMinimum uses for the unit, so the
 * number and its unit always belong together.
 */
export const minimumOrder = (terms: B2BTerms): string =>
  formatMinimum(terms, terms.minBasis === "weight" ? terms.minOrderKg : terms.minOrderBdt);

/**
 * An empty company name would leave a gap after "for", so a general phrase takes its place.
 */
const customer = (company: string): string => company || "your business";

/** The WhatsApp message with a business customer's terms, without private notes. */
export function priceSheetMessage(company: string, terms: B2BTerms): string {
  // The private notes are deliberately not taken out of the terms here; adding them to the lines
  // would send them to the customer.
  const { yenRate, rateValidUntilMs, handlingFeePct, handlingFeeMinBdt, paymentTerms } = terms;
  const hasMinimum = hasMinimumOrder(terms);
  const below = belowMinimumRates(terms);
  // Stays null without an end date, which the rate line turns into no text at all.
  const until = rateValidUntilMs && ` (valid until ${formatDhakaDate(rateValidUntilMs)})`;
  const leastFee = handlingFeeMinBdt > 0 && formatTakaRounded(handlingFeeMinBdt);
  const unit = terms.minBasis === "weight" ? "per order" : "goods value per order";
  const lines = [
    `Zemora B2B — price sheet for ${customer(company)}`,
    "",
    `• Yen to Taka rate: ৳${yenRate} per ¥1${until || ""}`,
    `• Handling fee: ${handlingFeePct}% of goods value${leastFee ? ` (minimum ${leastFee} per order)` : ""}`,
    `• Delivery Japan → Bangladesh: ${formatTakaRounded(terms.deliveryPerKgBdt)} per kg`,
    `• Minimum order: ${hasMinimum ? `${minimumOrder(terms)} ${unit}` : "none"}`,
    hasMinimum
      ? `• Below the minimum: handling fee ${below.feePct}%, delivery ${formatTakaRounded(below.perKgBdt)} per kg`
      : "",
    paymentTerms && `• Payment: ${paymentTerms}`,
    "",
    "Reply here to confirm, or send your first product list. — Zemora B2B",
  ];
  // An empty string is both a wanted blank line and an omitted entry, so one is kept only when the
  // entry before it has text. Without a minimum and payment terms, three empty entries follow
  // "Minimum order: none" and shrink to one blank line.
  return lines.filter((line, at) => line || lines[at - 1]).join("\n");
}

type Priced = {
  company: string;
  ref: string;
  terms: B2BTerms;
  lines: readonly B2BOrderLine[];
  extras: readonly B2BExtra[];
  quote: B2BQuote;
};

/** The WhatsApp message with a quote. */
export function quoteMessage({ company, ref, terms, lines, extras, quote }: Priced): string {
  // These are the rates that were actually applied, so below the minimum they differ from the
  // normal ones in the terms. shortBy is in kilograms or Taka, depending on the terms' minBasis.
  const { meetsMin, shortBy, feePct, deliveryPerKgBdt, weightKg } = quote;
  const { paymentTerms } = terms;
  return [
    `Zemora B2B — quote ${ref} for ${customer(company)}`,
    ...lines
      .filter(({ qty }) => qty > 0)
      .map(
        ({ name, qty, unitJpy }) =>
          `• ${name || "Item"} × ${qty} — ${formatYenRounded(qty * unitJpy)}`,
      ),
    `Goods: ${formatYenRounded(quote.goodsJpy)} × ৳${terms.yenRate} = ${formatTakaRounded(quote.goodsBdt)}`,
    `Handling fee (${feePct}%): ${formatTakaRounded(quote.handlingBdt)}`,
    `Delivery (${weightKg} kg × ${formatTakaRounded(deliveryPerKgBdt)}): ${formatTakaRounded(quote.deliveryBdt)}`,
    ...extras
      .filter(({ bdt }) => bdt > 0)
      .map(({ label, bdt }) => `${label || "Extra"}: ${formatTakaRounded(bdt)}`),
    `Total: ${formatTakaRounded(quote.totalBdt)}`,
    ...(meetsMin
      ? []
      : [
          "",
          `This order is below your minimum (${formatMinimum(terms, shortBy)} short), so the below-minimum rates apply. Reaching the minimum would save ${formatTakaRounded(quote.belowMinCostBdt)}.`,
        ]),
    ...(paymentTerms ? [`Payment: ${paymentTerms}`] : []),
    "Reply here to confirm. — Zemora B2B",
  ].join("\n");
}
