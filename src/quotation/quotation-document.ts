/*
 * Turns a priced quotation into the content of its PDF and downloads it. The amounts are copied
 * from the quotation or added up from its summary, not priced again. The drawing code is imported
 * only when a download starts.
 */
import type { QuotationData, QuotationLine } from "../documents/quotation";
import { formatLongDhakaDate } from "../lib/dhaka-dates";
import { clipText, counted } from "../lib/words";
import type { QuoteContact } from "../proxy/quotation-contact";
import type { ProxyQuote, ProxyQuoteItem } from "./quotation";

const MAX_NAME = 90;

/** An item's name in any script: the PDF draws letters that its font lacks as a picture. */
export function pdfSafeItemName(title: string, categoryLabel: string, marketplace: string): string {
  // NFKC turns variants such as full-width "ＡＢＣ" into "ABC", and each run of white space becomes
  // one space. A title of spaces alone ends up empty and gets the fallback name.
  const name = title.normalize("NFKC").replace(/\s+/g, " ").trim();
  return clipText(name || `${categoryLabel || "Item"} from ${marketplace || "Japan"}`, MAX_NAME);
}

/**
 * A delivery cost of null means that it is still to be confirmed: the line shows 0 and is flagged
 * with isBig. A cost of 0 is a known price and isn't flagged.
 */
function toLine(item: ProxyQuoteItem): QuotationLine {
  const { title, url, imageUrl, categoryLabel, marketplace, priceJpy, quantity, line } = item;
  return {
    ...(url && { link: url }),
    name: pdfSafeItemName(title, categoryLabel, marketplace),
    ...(imageUrl && { imageUrl }),
    categoryLabel,
    priceJPY: priceJpy,
    qty: quantity,
    itemBDT: line.itemBdt,
    carrierBDT: line.deliveryBdt ?? 0,
    serviceFeeBDT: line.feeBdt,
    serviceTier: `${line.feePct}%`,
    lineTotalBDT: line.totalBdt,
    needsCustoms: line.customsLikely,
    isBig: line.deliveryBdt === null,
  };
}

/**
 * The PDF also has to work without the contact, so placeholders fill the required fields.
 */
const toCustomer = (contact: QuoteContact | null): QuotationData["customer"] =>
  contact
    ? {
        name: contact.name,
        mobile: contact.phone,
        email: contact.email,
        ...(contact.address && { address: contact.address }),
      }
    : { name: "Zemora customer", mobile: "-", email: "-" };

/** The content of the printed quotation, with the recipient if known. */
export function buildQuotationPdfInput(
  quote: ProxyQuote,
  contact: QuoteContact | null,
): QuotationData {
  const { summary, revision, terms } = quote;
  const { pendingDelivery } = summary;
  // A time of 0 counts as missing and prints today's date.
  const dateOf = (ms: number) => formatLongDhakaDate(ms || Date.now());
  // Parts that don't apply are false or empty and are filtered out, so the rest can be joined into
  // one paragraph.
  const notes = [
    revision > 1 && `Revised quotation (version ${revision}).`,
    pendingDelivery > 0 &&
      `Delivery for ${counted(pendingDelivery, "item")} (marked †) is confirmed by the Zemora team and added before you pay.`,
    terms,
  ].filter(Boolean);
  // Delivery is already in each item's carrierBDT and in the subtotal, so the separate delivery
  // row is hidden and 0; a fee there would show it twice.
  return {
    quoteNumber: quote.quoteNumber,
    dateLabel: dateOf(quote.createdAtMs),
    customer: toCustomer(contact),
    items: quote.items.map(toLine),
    rate: quote.rate,
    deliveryLabel: "",
    deliveryFeeBDT: 0,
    hideDeliveryRow: true,
    discountBDT: summary.discountBdt,
    discountLabel: summary.discount.label || "Discount",
    extraRows: quote.extras.map(({ label, amountBdt }) => ({ label, amountBDT: amountBdt })),
    ...(notes.length > 0 && { notes: notes.join(" ") }),
    validityLabel: `Valid until ${dateOf(quote.validUntilMs)}`,
    subtotalBDT: summary.itemsBdt + summary.deliveryBdt + summary.feeBdt,
    grandTotalBDT: summary.totalBdt,
  };
}

/** Downloads the quotation as a file. The code that draws it is loaded on first use. */
export async function downloadQuotation(
  quote: ProxyQuote,
  contact: QuoteContact | null,
): Promise<void> {
  // The three modules load in parallel, before any drawing starts.
  const [{ generateQuotationPdf }, { quotationFileName }, { savePdf }] = await Promise.all([
    import("../documents/quotation-pdf"),
    import("../documents/quotation"),
    import("../documents/deliver-pdf"),
  ]);
  const pdf = await generateQuotationPdf(buildQuotationPdfInput(quote, contact));
  await savePdf(pdf, quotationFileName(quote.quoteNumber));
}
