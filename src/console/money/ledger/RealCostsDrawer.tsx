import { type ComponentProps, useState } from "react";
import { useDraftState } from "../../../base/use-draft-state";
import { formatYen, formatTakaRounded as taka } from "../../../lib/money";
import { asRecord } from "../../../lib/records";
import type { RealCosts } from "../../../order/costs";
import { orderShortRef } from "../../../order/order-ref";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { AdminDrawer } from "../../../staff/kit/AdminDrawer";
import { OutcomeText } from "../../../staff/kit/OutcomeText";
import { TextField } from "../../../widgets/TextField";
import { type CostsForm, changedCosts, changedTexts, toCostsForm } from "./costs-form";
import { rateText } from "./LedgerTable";
import type { LedgerOrder } from "./ledger-order";
import { type LedgerRow, yenOf } from "./ledger-row";
import { saveRealCosts } from "./live-costs";

type RealCostsDrawerProps = {
  order: LedgerOrder;
  row: LedgerRow;
  /** The values when the drawer was opened. Later changes by others must not change the form. */
  costs: RealCosts;
  onClose: () => void;
};

/** Owners enter the real costs of an order. */
export function RealCostsDrawer({ order, row, costs, onClose }: RealCostsDrawerProps) {
  const [before, setBefore] = useState(() => toCostsForm(costs));
  // After a reload, only typed fields are restored. The others show the latest saved values.
  const {
    value: typed,
    set,
    forget,
  } = useDraftState(
    `costs ${order.id}`,
    (kept): CostsForm => ({ ...before, ...asRecord(kept) }),
    (texts) => changedTexts(before, texts),
  );
  const [outcome, setOutcome] = useState<ComponentProps<typeof OutcomeText>["outcome"]>({
    ok: true,
    text: "",
  });

  async function save() {
    setOutcome({ ok: true, text: "" });
    const changes = changedCosts(before, typed);
    const answer = changes.ok ? await saveRealCosts(order.id, changes.data) : changes;
    if (answer.ok) {
      setBefore(typed);
      forget();
    }
    setOutcome(answer.ok ? { ok: true, text: "Saved." } : { ok: false, text: answer.reason });
  }

  const box = (name: keyof CostsForm, label: string, hint?: string) => (
    <TextField
      label={label}
      hint={hint}
      inputMode={name === "note" ? "text" : "decimal"}
      autoComplete="off"
      value={typed[name]}
      onChange={(text) => set((current) => ({ ...current, [name]: text }))}
    />
  );

  return (
    <AdminDrawer
      open
      onClose={() => {
        forget();
        onClose();
      }}
      title={`Real costs — ${orderShortRef(order.id)}`}
      footer={
        <>
          <ActionButton primary onClick={save}>
            Save
          </ActionButton>
          <OutcomeText outcome={outcome} />
        </>
      }
    >
      <div className="grid gap-4">
        <p className="wrap-anywhere">
          {order.title}. Leave a box empty to use what the order says.
        </p>
        {row.type === "japan" && (
          <>
            {box(
              "actualJpy",
              "Yen actually paid in Japan (all units)",
              `Order says ${formatYen(yenOf(order))}`,
            )}
            {box(
              "marketRate",
              "Market (Google) rate on the order day",
              `Saved: ${rateText(row.marketRateFlag === "order" ? row.marketRate : null)}`,
            )}
            {box(
              "shippingCostBdt",
              "Real JP→BD shipping Zemora paid (৳)",
              `Customer paid ${taka(row.shippingCharged)}`,
            )}
          </>
        )}
        {box(
          "courierCostBdt",
          "Bangladesh courier (৳)",
          "Pathao / Steadfast / other, if Zemora paid it",
        )}
        {box("paymentChargeBdt", "bKash / Nagad / bank charges (৳)", "Cash-out or transfer fees")}
        {box(
          "otherCostBdt",
          "Other costs for this order (৳)",
          "Packaging, Japan domestic shipping, customs…",
        )}
        {box("note", "Note")}
        {row.type === "commission" && order.givenBdt > 0 && (
          <p className="text-console-muted">
            Zemora’s own coupons and refunds for this sale, {taka(order.givenBdt)}, are counted
            without being entered.
          </p>
        )}
      </div>
    </AdminDrawer>
  );
}
