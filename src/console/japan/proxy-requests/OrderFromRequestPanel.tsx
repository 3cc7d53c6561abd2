/*
 * Takes staff from an agreed price to an order, in one of several views. Without an order it
 * offers a button, which opens the agreement form with a total and an advance filled in. When the
 * form reports the new order, the draft is dropped and the result is shown with a message for the
 * customer. A request that already has an order gets a link instead.
 */
import { useState } from "react";
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { useDraftState } from "../../../base/use-draft-state";
import { formatTakaRounded } from "../../../lib/money";
import { parseTypedTaka } from "../../../lib/typed-numbers";
import { orderRef, orderShortRef } from "../../../order/order-ref";
import { advanceMinimumBdt } from "../../../order/payments";
import type { OrderOfRequest } from "../../../proxy/operations";
import type { ProxyRequest } from "../../../proxy/request";
import { Button } from "../../../staff/kit/Button";
import { Problem } from "../../../widgets/FormError";
import { CustomerUpdate } from "../../orders/CustomerUpdate";
import { AgreedOrderForm } from "./AgreedOrderForm";
import { type AgreedForm, firstUpdate, startAgreement, toldPriceBdt } from "./agreed-order";

type OrderFromRequestPanelProps = { request: ProxyRequest; canManage: boolean };

/** Creates an order from a request after the customer has agreed in a chat. */
export function OrderFromRequestPanel({ request, canManage }: OrderFromRequestPanelProps) {
  const { orderId, status } = request;
  const [isOpen, setIsOpen] = useState(false);
  // Set once the form has made an order in this panel. It lives as long as the panel is mounted;
  // after that the request's `orderId` leads to the link view.
  const [made, setMade] = useState<OrderOfRequest | null>(null);
  const toldBdt = toldPriceBdt(request);
  // Staff who return after a new quote don't find the old total.
  const [draftName] = useState(`order of request ${request.id} ${toldBdt}`);
  // The draft name is fixed at mount, so a quote that arrives while staff are typing does not
  // switch them to another draft. The next mount builds its name from the new price.
  const draft = useDraftState(draftName, (kept) => startAgreement(kept, request));
  const form = draft.value;

  // Comes before the `orderId` check, because the refreshed request will carry the new order's id
  // and the link would then replace the customer message. The hooks stay above these returns, as
  // React needs the same hooks on each render.
  if (made) return <MadeOrder request={request} form={form} made={made} />;
  if (orderId) {
    return (
      <p>
        <Link to={consolePaths.order(orderId)} className="font-semibold underline">
          Open order {orderShortRef(orderId)}
        </Link>{" "}
        <span className="text-console-muted">
          Payments, status, shipping and customer messages are all on the order page.
        </span>
      </p>
    );
  }
  // Checked after `orderId`, so an unavailable request that has an order still shows its link.
  if (status === "unavailable") return null;

  function open() {
    // A typed total wins over the told price; null or 0 falls back to it. With 5000 told and an
    // empty total, the form opens with "5000", while a kept "4800" stays.
    const totalBdt = parseTypedTaka(form.total) || toldBdt;
    // Without a usable total the field starts empty, not with "0".
    const total = totalBdt > 0 ? String(totalBdt) : "";
    // An amount already typed is kept; otherwise the smallest advance for this total is filled in.
    const amount = form.payment.amount || String(advanceMinimumBdt(totalBdt));
    draft.follow((now) => ({ ...now, total, payment: { ...now.payment, amount } }));
    setIsOpen(true);
  }

  if (!isOpen) {
    return (
      <Button primary disabled={!canManage} onClick={open} className="justify-self-start">
        Create order{toldBdt > 0 && ` · ${formatTakaRounded(toldBdt)}`}
      </Button>
    );
  }
  return (
    <AgreedOrderForm
      request={request}
      toldBdt={toldBdt}
      form={form}
      onChange={(next) => draft.set(() => next)}
      onMade={(order) => {
        // Only a made order drops the draft. Cancel just folds the form, so opening it again finds
        // what was typed.
        draft.forget();
        setMade(order);
      }}
      onCancel={() => setIsOpen(false)}
    />
  );
}

type MadeOrderProps = { request: ProxyRequest; form: AgreedForm; made: OrderOfRequest };

/** Stays visible while the details are open, so that staff can inform the customer. */
function MadeOrder({ request, form, made }: MadeOrderProps) {
  // The figures come from the order made, not from the form, and their sum is the total in the
  // message: 2000 paid and 3000 due give 5000. When `already` is true, a payment typed in the form
  // may be absent from the order, hence the warning at 0 paid.
  const { orderId, paidBdt, dueBdt, already } = made;
  const [paid, due] = [paidBdt, dueBdt].map(formatTakaRounded);
  return (
    <div className="grid grid-cols-1 gap-3">
      <p role="status" className="font-medium text-console-heading tabular-nums">
        Order {orderShortRef(orderId)} {already ? "already existed" : "created"} ·{" "}
        {paidBdt > 0 ? `Paid ${paid} · Due ${due}` : `Waiting for payment ${due}`}{" "}
        <Link to={consolePaths.order(orderId)} className="whitespace-nowrap underline">
          Open order →
        </Link>
      </p>
      {already && form.isPaid && paidBdt === 0 && (
        <Problem text="The payment you typed is not recorded yet: add it on the order’s page." />
      )}
      <CustomerUpdate
        facts={{
          name: form.name.trim() || "there",
          ref: orderRef(orderId),
          title: request.productTitle,
          quantity: request.quantity,
          totalBdt: paidBdt + dueBdt,
          paidBdt,
          dueBdt,
          ...(paidBdt > 0 && { lastPaymentBdt: paidBdt }),
        }}
        phone={form.phone}
        buyerId={request.buyerId}
        orderId={orderId}
        kind={firstUpdate(made)}
        highlight="Order created"
      />
    </div>
  );
}
