/*
 * Shows what the delivery of a Japan lot costs, or warns that it is still to be set, and lets
 * staff with the right enter or correct it. The outer component decides whether there is anything
 * to show and whether the form is open. The form sends the amount to the japanSellerParcel
 * operation and closes once that succeeds; the new figure then arrives through the order prop.
 */
import { type FormEvent, useState } from "react";
import { useBusy } from "../../../lib/hooks";
import { formatTakaRounded as taka } from "../../../lib/money";
import type { Sentence } from "../../../lib/sentence";
import { parseTypedTaka } from "../../../lib/typed-numbers";
import type { Order } from "../../../order/order";
import { ENDED_ORDER_STATUSES, isAt } from "../../../order/status";
import { callOperation } from "../../../platform/operations";
import { Button } from "../../../staff/kit/Button";
import { FormButtons } from "../../../staff/kit/FormButtons";
import { panelClass } from "../../../staff/kit/panel-class";
import { AmountField } from "../../../widgets/AmountField";
import { Problem } from "../../../widgets/FormError";

type JapanDeliveryProps = { order: Order; canManage: boolean };

/** Delivery cost of a lot from Japan that has no price list. */
export function JapanDelivery({ order, canManage }: JapanDeliveryProps) {
  // The form is mounted only while this is true, so each opening starts again from the amount that
  // is then on the order.
  const [isOpen, setIsOpen] = useState(false);
  const { japanSale, japanDeliveryPending } = order;
  const { deliveryBdt = null, deliveryBy } = japanSale ?? {};
  // A null amount alone isn't enough to show the warning: the order must also be marked as
  // pending. A stored amount is shown even when it is 0, since the test is for null.
  if (!japanSale || (deliveryBdt === null && !japanDeliveryPending)) return null;
  return (
    <div className="grid grid-cols-1 gap-2">
      <div className="flex flex-wrap items-center gap-x-3 gap-y-2">
        {deliveryBdt === null ? (
          <p className="text-warning">Delivery to Bangladesh still to be set</p>
        ) : (
          <p>
            Delivery to Bangladesh {taka(deliveryBdt)}
            {deliveryBy && `, set by ${deliveryBy}`}
          </p>
        )}
        {canManage && !isAt(ENDED_ORDER_STATUSES, order) && (
          <Button aria-expanded={isOpen} onClick={() => setIsOpen(!isOpen)}>
            {deliveryBdt === null ? "Set the delivery" : "Correct it"}
          </Button>
        )}
      </div>
      {isOpen && <DeliveryForm order={order} onClose={() => setIsOpen(false)} />}
    </div>
  );
}

/**
 * Keyed by the lot's deliveryOffer. A sale without one is explained as “winner”.
 */
const SHARES = {
  winner: "The winner pays it, and is told at once.",
  free: "The seller pays it: it is taken off the payout.",
  part: "The seller pays a part of it, as the lot says. The winner pays the rest, and is told at once.",
};

function DeliveryForm({ order, onClose }: { order: Order; onClose: () => void }) {
  const { id, japanSale } = order;
  const { busy, run } = useBusy();
  // The value when editing began, to detect a colleague's change.
  const [known] = useState(japanSale?.deliveryBdt ?? null);
  // A correction starts from the saved figure, so 3500 opens as “3500”; a first entry starts
  // blank.
  const [typed, setTyped] = useState(known === null ? "" : String(known));
  const [problem, setProblem] = useState<Sentence>("");
  // Falls to 0 when the text can't be read as an amount. Both the button and save() refuse 0, so
  // half-typed text is never sent.
  const deliveryBdt = parseTypedTaka(typed) ?? 0;

  function save(event: FormEvent) {
    event.preventDefault();
    // Repeats the check of the disabled button, so the handler doesn't depend on how the form was
    // submitted.
    if (deliveryBdt <= 0) return;
    run(async () => {
      setProblem("");
      const answer = await callOperation(
        "japanSellerParcel",
        {
          orderId: id,
          action: "delivery",
          deliveryBdt,
          ...(known !== null && { correctsBdt: known }),
        },
        { fallback: "Couldn't save." },
      );
      // On failure the form stays open with the typed amount. Changing 3500 to 4000 sends
      // deliveryBdt 4000 with correctsBdt 3500; a first entry leaves correctsBdt out.
      if (answer.ok) onClose();
      else setProblem(answer.reason);
    });
  }

  return (
    <form onSubmit={save} className={panelClass()}>
      <AmountField
        label="Delivery to Bangladesh (৳)"
        placeholder="e.g. 3500"
        value={typed}
        onChange={setTyped}
      />
      <p className="text-console-muted">{SHARES[japanSale?.deliveryOffer ?? "winner"]}</p>
      <FormButtons busy={busy} disabled={deliveryBdt <= 0} onClose={onClose}>
        Save{deliveryBdt > 0 && ` ${taka(deliveryBdt)}`}
      </FormButtons>
      <Problem text={problem} />
    </form>
  );
}
