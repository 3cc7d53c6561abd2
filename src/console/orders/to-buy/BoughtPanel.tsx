/*
 * Records that a staff member has bought the item: the yen paid and, if known, the parcel's
 * tracking number. The typed values belong to the parent and are parsed here on each render, and
 * saving passes one "bought" step to take. If firstBuyer names someone who was faster, the panel
 * turns amber and saving is blocked.
 */
import type { FormEvent } from "react";
import { formatYenRounded } from "../../../lib/money";
import { parseTypedYen } from "../../../lib/typed-numbers";
import { type JapanBuyRow, paidJpy } from "../../../proxy/buy-row";
import { FormButtons } from "../../../staff/kit/FormButtons";
import { panelClass } from "../../../staff/kit/panel-class";
import { AmountField } from "../../../widgets/AmountField";
import { type JapanParcel, ParcelFields } from "./ParcelFields";
import type { BuySteps } from "./use-buy-steps";

type BoughtPanelProps = {
  row: JapanBuyRow;
  steps: BuySteps;
  /**
   * The text as typed, not a number, so half-finished input can stay in the field.
   */
  cost: string;
  onCost: (cost: string) => void;
  parcel: JapanParcel;
  onParcel: (parcel: JapanParcel) => void;
};

export function BoughtPanel({ row, steps, cost, onCost, parcel, onParcel }: BoughtPanelProps) {
  const { busy, isSaving, firstBuyer, take, close } = steps;
  const costJpy = parseTypedYen(cost);
  const expectedJpy = paidJpy(row);
  // Compares with the expected price when both amounts are known. Paying 5300 against 5000 gives
  // 300 and a notice; 4800 gives -200, which shows nothing. The notice is a warning and doesn't
  // stop the save.
  const extraJpy = costJpy && expectedJpy > 0 ? costJpy - expectedJpy : 0;

  function save(event: FormEvent) {
    event.preventDefault();
    // Cost text that gives no amount is falsy and stops here, as does a purchase that someone else
    // has already recorded.
    if (!costJpy || firstBuyer) return;
    const number = parcel.number.trim();
    // The carrier is sent only together with a number. The select has a carrier chosen even when
    // nobody touched it, so on its own it says nothing about a parcel.
    take({ action: "bought", costJpy, ...(number && { carrier: parcel.carrier, number }) });
  }

  return (
    <form onSubmit={save} className={panelClass(firstBuyer ? "amber" : "green")}>
      {firstBuyer && (
        <p role="status" className="font-semibold text-console-heading">
          Bought by {firstBuyer}. If you have bought it as well, cancel yours in the shop.
        </p>
      )}
      <div className="grid grid-cols-1 gap-3 sm:grid-cols-3">
        <div>
          <AmountField
            label="You paid (¥)"
            autoFocus
            value={cost}
            onChange={onCost}
            currency="yen"
          />
          {extraJpy > 0 && (
            <p role="status" className="mt-1 font-semibold text-live">
              {formatYenRounded(extraJpy)} more than the customer’s price
            </p>
          )}
        </div>
        <ParcelFields value={parcel} onChange={onParcel} />
      </div>
      <p className="text-console-muted">
        The order moves to “bought in Japan” and the customer is told. The tracking number can be
        added later too.
      </p>
      <FormButtons
        busy={isSaving("bought")}
        disabled={busy || !costJpy || firstBuyer !== ""}
        onClose={close}
      >
        Save — bought
      </FormButtons>
    </form>
  );
}
