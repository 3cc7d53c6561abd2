import { PackageOpen } from "lucide-react";
import { Checklist } from "../Checklist";
import { isAllTicked, packingChecklistFor, useFulfilChecklistTicks } from "../checklists";
import { StepButton } from "./StepButton";
import { StepCard } from "./StepCard";
import type { StepProps } from "./step-props";

/** The checklist for packing the parcel. */
export function PackStep({ order, moves, printButton }: StepProps) {
  const ticks = useFulfilChecklistTicks(order.id, "pack");
  const list = packingChecklistFor(order);
  const isReady = isAllTicked(list, ticks);
  return (
    <StepCard tone="yellow" Icon={PackageOpen} title="Pack the order">
      <p>Tick each step as you go. It takes about 5 minutes and prevents almost every return.</p>
      <Checklist label="Packing checklist" list={list} ticks={ticks} hasTickAll />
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
