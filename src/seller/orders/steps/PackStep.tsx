/*
 * Leads the seller through packing and then moves the order to `ready_to_ship`. The ticks connect
 * the parts: the checklist changes them, and they unlock the button that changes the status. The
 * print button comes ready-made from the parent and is never locked here.
 */
import { PackageOpen } from "lucide-react";
import { useLang } from "../../../base/lang";
import { Checklist } from "../Checklist";
import { isAllTicked, packingChecklistFor, useFulfilChecklistTicks } from "../checklists";
import { StepButton } from "./StepButton";
import { StepCard } from "./StepCard";
import type { StepProps } from "./step-props";

/** The checklist for packing the parcel. */
export function PackStep({ order, moves, printButton }: StepProps) {
  const { t } = useLang();
  const ticks = useFulfilChecklistTicks(order.id, "pack");
  // Depends on this order alone, while the hand-over checklist is made from the whole parcel.
  const list = packingChecklistFor(order);
  // Worked out on each render and not stored, so removing a tick locks the button again and brings
  // back the hint with the number of steps.
  const isReady = isAllTicked(list, ticks);
  return (
    <StepCard tone="yellow" Icon={PackageOpen} title={t("Pack the order", "অর্ডারটি প্যাক করুন")}>
      <p>
        {t(
          "Tick each step as you go. It takes about 5 minutes and prevents almost every return.",
          "একেকটি কাজ শেষ হলে টিক দিন। ৫ মিনিটের মতো লাগে, আর তাতে প্রায় কোনো রিটার্ন আসে না।",
        )}
      </p>
      <Checklist
        label={t("Packing checklist", "প্যাক করার তালিকা")}
        list={list}
        ticks={ticks}
        hasTickAll
      />
      <div className="flex flex-wrap gap-2 *:max-sm:w-full">
        {printButton}
        <StepButton moves={moves} to="ready_to_ship" disabled={!isReady}>
          {t("Packed — ready to ship", "প্যাক হয়েছে — পাঠানো যাবে")}
        </StepButton>
      </div>
      {!isReady && (
        <p className="text-muted text-sm">
          {t(`Tick all ${list.length} steps to continue.`, `এগোতে ${list.length}টি কাজেই টিক দিন।`)}
        </p>
      )}
    </StepCard>
  );
}
