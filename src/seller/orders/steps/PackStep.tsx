import { PackageOpen } from "lucide-react";
import { Link } from "react-router";
import { sellerPaths } from "../../../base/paths";
import { formatTakaRounded as taka } from "../../../lib/money";
import type { Order } from "../../../order/order";
import { Checklist } from "../Checklist";
import { isAllTicked, packingChecklistFor, useFulfilChecklistTicks } from "../checklists";
import { parcelCashBdt } from "../parcel";
import { StepButton } from "./StepButton";
import { StepCard } from "./StepCard";
import type { StepProps } from "./step-props";

/** The checklist for packing the parcel. */
export function PackStep({ order, moves, siblings, printButton }: StepProps) {
  const ticks = useFulfilChecklistTicks(order.id, "pack");
  const list = packingChecklistFor(order);
  const isReady = isAllTicked(list, ticks);
  return (
    <StepCard tone="yellow" Icon={PackageOpen} title="Pack the order">
      <p>Tick each step as you go. It takes about 5 minutes and prevents almost every return.</p>
      {siblings.toShip.length > 0 && <ParcelSiblingsBox order={order} siblings={siblings.toShip} />}
      <Checklist label="Packing checklist" list={list} ticks={ticks} />
      <div className="flex flex-wrap gap-2 *:max-sm:w-full">
        {printButton}
        <StepButton moves={moves} to="ready_to_ship" disabled={!isReady}>
          Packed — ready to ship
        </StepButton>
      </div>
      {!isReady && <p className="text-muted text-sm">Tick all {list.length} steps to continue.</p>}
    </StepCard>
  );
}

type ParcelSiblingsBoxProps = { order: Order; siblings: readonly Order[] };

/** Other orders of the same buyer that can go into this parcel. */
function ParcelSiblingsBox({ order, siblings }: ParcelSiblingsBoxProps) {
  const cashBdt = parcelCashBdt([order, ...siblings]);
  return (
    <div className="rounded-card border border-line bg-white px-3 py-2.5 text-sm">
      <p className="font-semibold">The same buyer also ordered from you:</p>
      <ul className="my-1">
        {siblings.map(({ id, itemTitle, quantity }) => (
          <li key={id} className="wrap-anywhere py-1">
            <Link to={sellerPaths.order(id)} className="underline">
              {itemTitle}
            </Link>{" "}
            × {quantity}
          </li>
        ))}
      </ul>
      <p>
        You can pack them together with <b className="wrap-anywhere">{order.itemTitle}</b> — Zemora
        charged the buyer delivery once.
        {cashBdt > 0 && (
          <>
            {" "}
            One parcel = COD <b>{taka(cashBdt)}</b>.
          </>
        )}
      </p>
    </div>
  );
}
