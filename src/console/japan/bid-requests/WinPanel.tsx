/*
 * Turns the amounts typed for a won auction into a bill preview, and hands the win to the caller
 * on submit. The parent owns the typed text; each render parses it into a win, bills that win and
 * derives what the form shows. A submit with doubts about the win only remembers the form object
 * and shows the warning, and a second submit of that same object saves. An edit passes a new
 * object to the parent, so an earlier confirmation no longer counts.
 */
import { type FormEvent, useState } from "react";
import type { BidRequest } from "../../../japan-bids/bid-request";
import { type FinalBill, finalBill } from "../../../japan-bids/final-bill";
import { formatTakaRounded, formatYenRounded } from "../../../lib/money";
import { formatDateTime } from "../../../lib/time-text";
import { parseTypedTaka, parseTypedYen } from "../../../lib/typed-numbers";
import { pricingCategoryLabel } from "../../../pricing/categories";
import { detectCategory } from "../../../pricing/detect-category";
import type { MasterPricingConfig } from "../../../pricing/master-pricing";
import { useMasterPricing } from "../../../pricing/stored-pricing";
import { FormButtons } from "../../../staff/kit/FormButtons";
import { panelClass } from "../../../staff/kit/panel-class";
import { AmountField } from "../../../widgets/AmountField";
import { Notice } from "../../../widgets/Notice";

/** Amounts as typed. */
export const EMPTY_WIN = { price: "", shipping: "", delivery: "" };

type WinForm = typeof EMPTY_WIN;

/**
 * A null delivery means that staff typed none, so the bill uses the listed delivery price if there
 * is one.
 */
type Win = { wonPriceJpy: number; jpShippingJpy: number; deliveryBdt: number | null };

/** Null until every amount is valid. */
function readWin({ price, shipping, delivery }: WinForm): Win | null {
  // A price of 0 is refused along with unreadable text, because the check below needs a truthy
  // number. Shipping is only compared with null, so 0 passes there.
  const wonPriceJpy = parseTypedYen(price);
  // A blank field counts as ¥0, while text that can't be parsed gives null and blocks the win.
  const jpShippingJpy = shipping.trim() ? parseTypedYen(shipping) : 0;
  const deliveryBdt = parseTypedTaka(delivery);
  // Null alone can't tell a blank field from an unreadable one. Blank is allowed and means the
  // listed price; text that parses to null must not silently fall back to that price.
  const isDeliveryClear = !delivery.trim() || deliveryBdt !== null;
  return wonPriceJpy && jpShippingJpy !== null && isDeliveryClear
    ? { wonPriceJpy, jpShippingJpy, deliveryBdt }
    : null;
}

/**
 * Warns if the category, which the customer chose, doesn't fit the title: it decides the delivery
 * price.
 */
function kindDoubt(pricing: MasterPricingConfig, { title, category }: BidRequest): string | false {
  const read = detectCategory(pricing, title);
  // A title read as "default" names no particular kind, so it can't contradict the customer's
  // choice.
  if (read === "default" || read === category) return false;
  const [chosen, named] = [category, read].map(pricingCategoryLabel);
  return `The customer calls it “${chosen}”, its title reads like “${named}”: check the delivery.`;
}

/** Reasons why a win may be a mistake; empty if there are none. */
function doubtText(request: BidRequest, win: Win, pricing: MasterPricingConfig): string {
  const { maxBidJpy, endsAtMs } = request;
  const max = formatYenRounded(maxBidJpy);
  // The checks are independent, and those that don't apply yield false and are filtered out. With
  // a max of ¥10,000, a win at ¥12,000, an auction that is over and a typed delivery, only the
  // first sentence remains. The category matters only while delivery is null, as a typed price
  // doesn't depend on it.
  return [
    win.wonPriceJpy > maxBidJpy &&
      `This is more than the ${max} that the customer has agreed to pay.`,
    endsAtMs > Date.now() && `The auction runs until ${formatDateTime(endsAtMs)}.`,
    win.deliveryBdt === null && kindDoubt(pricing, request),
  ]
    .filter(Boolean)
    .join(" ");
}

type WinPanelProps = {
  request: BidRequest;
  form: WinForm;
  /**
   * Must lead to a new object for each edit, because the panel compares forms by identity to know
   * what was confirmed.
   */
  onChange: (form: WinForm) => void;
  busy: boolean;
  onSave: (win: Win) => void;
  onBack: () => void;
};

/** Records a won lot, and previews the customer's payment. */
export function WinPanel({ request, form, onChange, busy, onSave, onBack }: WinPanelProps) {
  const { pricing, ready } = useMasterPricing();
  // Nothing can be billed or saved until the pricing is ready, since the win stays null.
  const win = ready ? readWin(form) : null;
  const bill = win && finalBill(pricing, request, win);
  // Bills the win a second time without the typed delivery, so that the label and placeholder can
  // show the listed price even while staff override it.
  const listedBdt = win && finalBill(pricing, request, { ...win, deliveryBdt: null })?.deliveryBdt;
  const hasDelivery = typeof listedBdt === "number";
  /** The values that staff were asked to confirm. */
  const [doubted, setDoubted] = useState<WinForm | null>(null);
  // Holds only for the exact form object that was submitted; after an edit the warning disappears
  // and the next submit checks again.
  const doubt = doubted === form && win ? doubtText(request, win, pricing) : "";

  function save(event: FormEvent) {
    event.preventDefault();
    // A null delivery in the bill means that there is neither a typed nor a listed price, so no
    // total can be sent.
    if (!win || !bill || bill.deliveryBdt === null || busy) return;
    // Checked anew at submit, because the answer depends on the current time. The first submit
    // stops here and the warning appears; on the second, doubt is filled and the win goes through.
    if (!doubt && doubtText(request, win, pricing)) return setDoubted(form);
    onSave(win);
  }

  return (
    <form onSubmit={save} className={panelClass("green")}>
      <div className="grid grid-cols-1 gap-3 sm:grid-cols-3">
        <AmountField
          label="Winning price (¥)"
          autoFocus
          value={form.price}
          onChange={(price) => onChange({ ...form, price })}
          currency="yen"
        />
        {request.winnerPaysShipping && (
          <AmountField
            label="Japan shipping (¥)"
            placeholder="0"
            value={form.shipping}
            onChange={(shipping) => onChange({ ...form, shipping })}
            currency="yen"
          />
        )}
        <AmountField
          label={`Delivery to BD (৳)${bill ? ` — ${hasDelivery ? `auto ${formatTakaRounded(listedBdt)}` : "type it"}` : ""}`}
          placeholder={hasDelivery ? String(listedBdt) : "e.g. 3500"}
          value={form.delivery}
          onChange={(delivery) => onChange({ ...form, delivery })}
        />
      </div>
      {win && bill && <BillPreview bill={bill} isAboveMax={win.wonPriceJpy > request.maxBidJpy} />}
      {win && !bill && (
        <p role="alert" className="font-medium text-live">
          This request has no exchange rate, so it can’t be billed.
        </p>
      )}
      {doubt && (
        <Notice tone="warning" role="status">
          {doubt}
        </Notice>
      )}
      <FormButtons
        busy={busy}
        disabled={!bill || bill.deliveryBdt === null}
        onClose={onBack}
        closeText="Back"
      >
        {doubt ? "Yes, it is won: send the payment request" : "Save win + send payment request"}
      </FormButtons>
    </form>
  );
}

/**
 * Shows the figures as the bill gives them and adds nothing up itself. Whether the price exceeds
 * the max is passed in, since the bill isn't compared with the request here.
 */
function BillPreview({ bill, isAboveMax }: { bill: FinalBill; isAboveMax: boolean }) {
  const { itemBdt, feeBdt, feePct, deliveryBdt, totalBdt, creditedBdt, dueBdt } = bill;
  const delivery = deliveryBdt === null ? "—" : formatTakaRounded(deliveryBdt);
  return (
    <p role="status" className="tabular-nums">
      Item {formatTakaRounded(itemBdt)} + fee {formatTakaRounded(feeBdt)} ({feePct}%) + delivery{" "}
      {delivery} = <b>{formatTakaRounded(totalBdt)}</b>; deposit −{formatTakaRounded(creditedBdt)} →
      customer pays <b>{formatTakaRounded(dueBdt)}</b>
      {isAboveMax && <b className="text-live"> — above the customer’s max!</b>}
    </p>
  );
}
