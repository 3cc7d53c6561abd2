/*
 * Turns a shop request into a quote. The form state is the single source: calculateShopQuote
 * derives the quote from it on each render, and the price rows, card, invoice preview and messages
 * read that result, so they agree with each other. Nothing is stored until save, which passes the
 * quote to sendQuote and the promise to onStep. There are two WhatsApp texts: a short English note
 * opened while saving, and the full message that staff copy or open themselves.
 */
import { useState } from "react";
import { CONTACT_INFO } from "../../../base/contact-info";
import { olderPaths } from "../../../base/paths";
import { copyToClipboard } from "../../../lib/clipboard";
import { formatTaka, formatYen } from "../../../lib/money";
import {
  type CalculatedQuote,
  calculateShopQuote,
  SHOP_DEFAULT_QUOTE_RATE,
  type ShopQuoteForm,
} from "../../../older/shop-quote";
import { SHOP_DELIVERY_ESTIMATES, startQuote } from "../../../older/shop-quote-form";
import type { ShopRequest } from "../../../older/shop-request";
import { buildShopQuoteMessage } from "../../../older/shop-request-messages";
import { whatsAppChat } from "../../../older/whatsapp";
import { orderShortRef } from "../../../order/order-ref";
import { MAIN_SITE_ORIGIN } from "../../../platform/settings";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { ActionLink } from "../../../staff/kit/ActionLink";
import { Button } from "../../../staff/kit/Button";
import { DetailRow } from "../../../staff/kit/DetailRow";
import { NumberField } from "../../../widgets/NumberField";
import { Select } from "../../../widgets/Select";
import { TextArea } from "../../../widgets/TextArea";
import { TextField } from "../../../widgets/TextField";
import { DrawerSection } from "./DrawerSection";
import { QuoteCard } from "./QuoteCard";
import { sendQuote } from "./request-steps";
import { ShopPaymentRequest } from "./ShopPaymentRequest";
import type { ShopOrderStepProps } from "./StepForms";
import { NumberMissing } from "./WhatsAppButtons";

/** Older requests can hold estimates that are no longer offered. */
const estimatesWith = (chosen: string) =>
  [...new Set([...SHOP_DELIVERY_ESTIMATES, chosen])].map((days) => [days, days] as const);

/**
 * Short note that points to the site for the full quote. Each empty string becomes a blank line
 * after the join, and a request without a customer name is greeted with "Hi there!".
 */
const readyNote = ({ id, customerName }: ShopRequest, quote: CalculatedQuote): string =>
  [
    `Hi ${customerName || "there"}! 👋 Your Zemora Shop quote for Order ${orderShortRef(id)} is ready.`,
    "",
    `💰 Total: ${formatTaka(quote.totalBDT)}`,
    `📦 Estimated delivery: ${quote.estimatedDelivery}`,
    `✅ Valid until: ${quote.validUntil}`,
    "",
    "View full quote and accept payment:",
    MAIN_SITE_ORIGIN + olderPaths.shop,
    "",
    `Questions? Reply here or call ${CONTACT_INFO.bdPhone}`,
  ].join("\n");

type QuoteBuilderProps = ShopOrderStepProps & { rate: number; zemoraNumber: string };

/** Calculates the price of a request, previews the message and sends it. */
export function QuoteBuilder({ request, rate, zemoraNumber, onStep }: QuoteBuilderProps) {
  // The initializer runs on the first render only, so later changes to request or rate don't reach
  // the form. That keeps what staff have typed, and it means the caller must have the rate before
  // mounting this and remount it for another request.
  const [form, setForm] = useState(() => startQuote(request, rate));
  const [isSheetOpen, setSheetOpen] = useState(false);
  const edit = (changes: Partial<ShopQuoteForm>) => setForm({ ...form, ...changes });
  const quote = calculateShopQuote(form);
  // An item price is required; other amounts don't replace it. With a price of 0 and shipping of
  // 500, the save button stays disabled and QuoteMessage is left out, though the rows still show
  // the figures.
  const hasPrice = form.itemPriceJPY > 0;

  async function save() {
    // Browsers open a window only directly after a click, so open it before saving.
    if (request.customerPhone) {
      // With noopener the call returns null even when the window opens, so its result can't tell
      // whether the browser blocked it.
      window.open(
        whatsAppChat(request.customerPhone, readyNote(request, quote)),
        "_blank",
        "noopener,noreferrer",
      );
    }
    // onStep gets the promise itself, not its result, and awaiting it keeps save pending until
    // onStep is done.
    await onStep(sendQuote(request, quote));
  }

  // The rate field falls back to SHOP_DEFAULT_QUOTE_RATE for 0 or an empty value, so an edit can't
  // put a rate of 0 in the form. The other number fields pass 0 as their empty value.
  // estimatesWith adds the chosen estimate to the options, and its Set drops the duplicate if that
  // one is already offered.
  return (
    <DrawerSection title="Send Quote">
      <div className="grid grid-cols-2 items-end gap-3">
        <NumberField
          label="Exchange Rate (1 JPY = BDT)"
          decimals
          value={form.exchangeRate}
          onChange={(figure) => edit({ exchangeRate: figure || SHOP_DEFAULT_QUOTE_RATE })}
        />
        <NumberField
          empty={0}
          label="Actual Price (¥)"
          value={form.itemPriceJPY}
          onChange={(itemPriceJPY) => edit({ itemPriceJPY })}
        />
        <NumberField
          empty={0}
          label="Japan Domestic Shipping (¥)"
          placeholder="0"
          value={form.japanShippingJPY}
          onChange={(japanShippingJPY) => edit({ japanShippingJPY })}
        />
        <Select
          label="Estimated Delivery"
          value={form.estimatedDelivery}
          options={estimatesWith(form.estimatedDelivery)}
          onChange={(estimatedDelivery) => edit({ estimatedDelivery })}
        />
        <TextField
          label="Valid Until"
          type="date"
          value={form.validUntil}
          onChange={(validUntil) => edit({ validUntil })}
        />
      </div>
      <div>
        <DetailRow
          label={`Item price (${formatYen(form.itemPriceJPY)})`}
          value={formatTaka(quote.itemPriceBDT)}
        />
        <DetailRow
          label={`Japan shipping (${formatYen(form.japanShippingJPY)})`}
          value={formatTaka(quote.japanShippingBDT)}
        />
        <div className="grid grid-cols-2 items-end gap-3 py-2">
          <NumberField
            empty={0}
            label="JP→BD Carrier Fee (৳)"
            placeholder="0"
            value={form.carrierFeeBDT}
            onChange={(carrierFeeBDT) => edit({ carrierFeeBDT })}
          />
          <NumberField
            empty={0}
            label="Bangladesh Delivery (৳)"
            placeholder="0"
            value={form.bdDeliveryBDT}
            onChange={(bdDeliveryBDT) => edit({ bdDeliveryBDT })}
          />
        </div>
        <DetailRow label="Zemora Service Fee (10%)" value={formatTaka(quote.zemoraFeeBDT)} />
        <DetailRow label="Customs & Duties" value={formatTaka(quote.customsBDT)} />
        <p className="text-console-muted text-xs">
          (Variable — customer is responsible for any customs duties at the Bangladesh border)
        </p>
        <DetailRow label="TOTAL" value={formatTaka(quote.totalBDT)} strong />
      </div>
      <TextArea
        label="Quote Notes"
        rows={2}
        placeholder="Any notes for the customer..."
        value={form.notes}
        onChange={(notes) => edit({ notes })}
      />
      <QuoteCard request={request} quote={quote} />
      <Button aria-expanded={isSheetOpen} onClick={() => setSheetOpen(!isSheetOpen)}>
        🧾 Preview Invoice (customer-facing) {isSheetOpen ? "Hide ▲" : "Show ▼"}
      </Button>
      {isSheetOpen && <ShopPaymentRequest request={request} quote={quote} />}
      <ActionButton primary busyText="Saving..." disabled={!hasPrice} onClick={save}>
        Save Quote & Email Customer
      </ActionButton>
      {hasPrice && (
        <QuoteMessage request={request} quote={quote} zemoraNumber={zemoraNumber} onStep={onStep} />
      )}
    </DrawerSection>
  );
}

type QuoteMessageProps = ShopOrderStepProps & { quote: CalculatedQuote; zemoraNumber: string };

/** The WhatsApp message with the quote, in Bengali. */
function QuoteMessage({ request, quote, zemoraNumber, onStep }: QuoteMessageProps) {
  if (!zemoraNumber) return <NumberMissing />;
  // The request is spread first so that the fields after it win. The amounts named here therefore
  // come from the quote on screen, even where the request holds a field of the same name.
  const text = buildShopQuoteMessage({
    ...request,
    orderId: request.id,
    zemoraNumber,
    quoteNotes: quote.notes,
    quotedPriceJpy: quote.itemPriceJPY,
    itemBdt: quote.itemPriceBDT,
    zemoraFeeBdt: quote.zemoraFeeBDT,
    deliveryFeeBdt: quote.bdDeliveryBDT,
    totalBdt: quote.totalBDT,
  });
  const copy = async () => {
    const ok = await copyToClipboard(text);
    // Here text is the notice for staff, not the message copied above. A failed copy is returned
    // with ok set to false, so it reaches onStep like any other result.
    return { ok, text: ok ? "✅ Message copied!" : "✗ The message could not be copied." };
  };
  // Copying works without a phone number; the direct link needs one and is left out otherwise.
  return (
    <div className="flex flex-wrap gap-2">
      <ActionButton onClick={() => onStep(copy())}>📋 Copy WhatsApp Message</ActionButton>
      {request.customerPhone && (
        <ActionLink to={whatsAppChat(request.customerPhone, text)}>
          💬 Open Quote in WhatsApp
        </ActionLink>
      )}
    </div>
  );
}
