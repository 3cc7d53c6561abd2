/*
 * Asks a staff member to confirm payment and product before a purchase in Japan is approved. The
 * row supplies the wording for both checks, while the two ticks live in this component and the
 * note in a draft kept under the order's id. Submitting hands one "approve" step to the caller's
 * take function, and the busy flags that lock the button come back through the same steps object.
 * Sending the step and reporting its result are left to that object.
 */
import { type FormEvent, useState } from "react";
import { useDraftText } from "../../../base/use-draft-state";
import { formatYenRounded as yen } from "../../../lib/money";
import { type JapanBuyRow, paymentProof, trxIdOf } from "../../../proxy/buy-row";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { panelClass } from "../../../staff/kit/panel-class";
import { BusyButton } from "../../../widgets/BusyButton";
import { Checkbox } from "../../../widgets/Checkbox";
import { TextField } from "../../../widgets/TextField";
import { paidText } from "./paid-text";
import type { BuySteps } from "./use-buy-steps";

type ApprovalPanelProps = {
  row: JapanBuyRow;
  steps: BuySteps;
  /** Called on the first change. */
  onChange: () => void;
};

/** Checks that a person makes before money is spent in Japan. */
export function ApprovalPanel({
  row,
  steps: { busy, isSaving, take },
  onChange,
}: ApprovalPanelProps) {
  const { order } = row;
  const { autoBuyCheck } = order;
  // Unlike the note, the ticks are plain state: they start unticked whenever the panel mounts, so
  // a reopened panel asks for both checks again.
  const [paymentChecked, setPaymentChecked] = useState(false);
  const [productChecked, setProductChecked] = useState(false);
  const [note, setNote] = useDraftText(`approval note ${order.id}`);
  // A passed check gives "" and a missing one gives undefined; both are falsy, so the heading
  // mentions a reason just for a check that failed and has one.
  const reason = autoBuyCheck?.ok ? "" : autoBuyCheck?.reason;

  function approve(event: FormEvent) {
    event.preventDefault();
    // Repeats the button's condition, so a submit event that arrives in another way can't send an
    // approval with an unticked check.
    if (!paymentChecked || !productChecked) return;
    const words = note.trim();
    // Spreading an empty string adds no keys, so a note of spaces leaves the request without a
    // note field, while " ok " is sent as "ok".
    take({ action: "approve", paymentChecked, productChecked, ...(words && { note: words }) });
  }

  return (
    <form onSubmit={approve} onChange={onChange} className={panelClass()}>
      <p>
        <b className="text-console-heading">Check before buying</b>
        {reason && ` — not approved automatically: ${reason}`}
      </p>
      <div className="grid grid-cols-1 gap-3 sm:grid-cols-2">
        <ToCheck
          title="Payment"
          text={paymentText(row)}
          check={`I checked the payment arrived (${paidText(order)})`}
          checked={paymentChecked}
          onChange={setPaymentChecked}
        />
        <ToCheck
          title="Product"
          text={productText(row)}
          check="I checked the product (right item, size / colour, condition, price)"
          checked={productChecked}
          onChange={setProductChecked}
        />
      </div>
      <div className="flex flex-wrap items-end gap-2">
        <div className="min-w-0 grow basis-64">
          <TextField label="Note (optional)" maxLength={300} value={note} onChange={setNote} />
        </div>
        <BusyButton
          type="submit"
          busy={isSaving("approve")}
          disabled={busy || !paymentChecked || !productChecked}
          look={BUTTON_PRIMARY_CLASS}
        >
          Approve purchase
        </BusyButton>
      </div>
    </form>
  );
}

/**
 * Picks the wording by the kind of payment proof. A missing transaction id is dropped by the
 * filter before joining, so no separator is left dangling at the end.
 */
function paymentText({ order }: JapanBuyRow): string {
  const how = {
    sms: "matched the bKash/Nagad SMS",
    wallet: "from the Zem Wallet",
    staff: "confirmed by staff",
  }[paymentProof(order)];
  const trxId = trxIdOf(order);
  return [paidText(order), how, trxId && `TrxID ${trxId}`].filter(Boolean).join(" · ");
}

/**
 * Builds the title on one line and the shop details on the next; ToCheck keeps the line break
 * through whitespace-pre-line. Prices of 0 are left out as unknown: no marketplace, jpyPrice 5000
 * and livePriceJpy 0 give "Shop · priced at ¥5,000".
 */
function productText({ order, request }: JapanBuyRow): string {
  const { itemTitle, japanBuy } = order;
  const shop = [
    request?.marketplace || "Shop",
    request && request.jpyPrice > 0 && `priced at ${yen(request.jpyPrice)}`,
    japanBuy && japanBuy.livePriceJpy > 0 && `now ${yen(japanBuy.livePriceJpy)}`,
  ];
  return `${itemTitle}\n${shop.filter(Boolean).join(" · ")}`;
}

type ToCheckProps = {
  title: string;
  text: string;
  check: string;
  checked: boolean;
  onChange: (checked: boolean) => void;
};

/**
 * Holds no state of its own: the tick comes in as checked and goes back through onChange, so
 * ApprovalPanel can read both ticks when it submits.
 */
const ToCheck = ({ title, text, check, checked, onChange }: ToCheckProps) => (
  <div className="wrap-anywhere flex flex-col justify-between gap-2 rounded-[9px] border border-line bg-white p-3 tabular-nums">
    <div>
      <h3 className="font-semibold text-console-heading text-sm">{title}</h3>
      <p className="whitespace-pre-line">{text}</p>
    </div>
    <Checkbox checked={checked} onChange={onChange}>
      {check}
    </Checkbox>
  </div>
);
