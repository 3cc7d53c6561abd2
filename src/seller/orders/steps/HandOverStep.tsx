import { Truck } from "lucide-react";
import { formatTakaRounded as taka } from "../../../lib/money";
import { counted } from "../../../lib/words";
import { isCodOrder } from "../../../order/payment-methods";
import { Notice } from "../../../widgets/Notice";
import { addressProblem } from "../buyer-contact";
import { Checklist } from "../Checklist";
import { handoverChecklistFor, isAllTicked, useFulfilChecklistTicks } from "../checklists";
import { codSummary, parcelCashBdt } from "../parcel";
import { ShipForm } from "./ShipForm";
import { StepCard } from "./StepCard";
import type { StepProps } from "./step-props";

/** The order is packed, and the seller hands it to a courier. */
export function HandOverStep({ order, moves, siblings }: StepProps) {
  const ticks = useFulfilChecklistTicks(order.id, "handover");
  const list = handoverChecklistFor(order, siblings.toShip);
  // Shown here, because on phones the address is far below.
  const problem = addressProblem(order);
  return (
    <StepCard tone="violet" Icon={Truck} title="Hand the parcel to the courier">
      {problem && <Notice tone="warning">{problem}</Notice>}
      <CodParcelInstruction order={order} siblings={siblings} />
      <Checklist label="Hand-over checklist" list={list} ticks={ticks} />
      <ShipForm
        order={order}
        moves={moves}
        sent={siblings.sent}
        isChecked={isAllTicked(list, ticks)}
      />
    </StepCard>
  );
}

/** What the courier must collect from the buyer. */
function CodParcelInstruction({ order, siblings }: Pick<StepProps, "order" | "siblings">) {
  const cash = codSummary(order);
  // Couriers in Japan don't deliver to the buyer.
  if (order.japanSale) return null;
  if (!cash) {
    return (
      <p className="rounded-card border border-line bg-white px-3 py-2.5">
        <b>Prepaid order — set cash-on-delivery to ৳0.</b> The buyer already paid Zemora; the
        courier must not collect any money from them.
      </p>
    );
  }
  const { deliveryFeeBdt } = order;
  const others = siblings.toShip.length;
  return (
    <div className="never-covered rounded-card bg-ink px-4 py-3 text-white">
      <p className="text-sm">Cash on Delivery — set COD to</p>
      <p className="font-bold font-display text-2xl tabular-nums">{taka(cash.collectBdt)}</p>
      <p className="text-sm">
        Exactly this amount — not more, not less.{" "}
        {isCodOrder(order)
          ? `It is the buyer’s full total${deliveryFeeBdt > 0 ? ` including ${taka(deliveryFeeBdt)} delivery` : ""}.`
          : "The buyer has paid Zemora the rest."}
      </p>
      {others > 0 && (
        <p className="mt-2 border-white/30 border-t pt-2 text-sm">
          Sending this with the buyer’s other {others === 1 ? "item" : counted(others, "item")} in{" "}
          <b>one parcel</b>? Then set COD to{" "}
          <b>{taka(parcelCashBdt([order, ...siblings.toShip]))}</b> for the parcel and mark every
          order shipped with the same tracking number.
        </p>
      )}
    </div>
  );
}
