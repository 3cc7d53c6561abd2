/*
 * Lets an owner type the real costs of one order, save them and go straight on to the next order
 * that lacks figures. The form keeps each box as text, starting from the stored costs. Saving
 * hands the edit to saveRealCosts, which checks the text and turns it into numbers, and its answer
 * becomes the message in the footer. The ledger row supplies figures for the hints.
 */
import { type ComponentProps, useState } from "react";
import { useRecordForm } from "../../../base/use-record-form";
import { formatYen, formatTakaRounded as taka } from "../../../lib/money";
import type { RealCosts } from "../../../order/costs";
import { orderShortRef } from "../../../order/order-ref";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { AdminDrawer } from "../../../staff/kit/AdminDrawer";
import { ChangedByColleague } from "../../../staff/kit/ChangedByColleague";
import { OutcomeText } from "../../../staff/kit/OutcomeText";
import { TextField } from "../../../widgets/TextField";
import { type CostsForm, toCostsForm } from "./costs-form";
import { rateText } from "./LedgerTable";
import type { LedgerOrder } from "./ledger-order";
import { type LedgerRow, yenOf } from "./ledger-row";
import { saveRealCosts } from "./live-costs";

type RealCostsDrawerProps = {
  order: LedgerOrder;
  row: LedgerRow;
  costs: RealCosts;
  /** Orders that still lack figures, the next one first. */
  others: readonly LedgerRow[];
  onOpen: (orderId: string) => void;
  onClose: () => void;
};

/**
 * Keyed by the form's own fields, so a new cost doesn't compile until it has a label here.
 */
const LABELS: Record<keyof CostsForm, string> = {
  actualJpy: "Yen actually paid in Japan (all units)",
  marketRate: "Market (Google) rate on the order day",
  shippingCostBdt: "Real JP→BD shipping Zemora paid (৳)",
  courierCostBdt: "Bangladesh courier (৳)",
  paymentChargeBdt: "bKash / Nagad / bank charges (৳)",
  otherCostBdt: "Other costs for this order (৳)",
  note: "Note",
};

/** Owners enter the real costs of an order. */
export function RealCostsDrawer({
  order,
  row,
  costs,
  others,
  onOpen,
  onClose,
}: RealCostsDrawerProps) {
  const form = useRecordForm(toCostsForm(costs), `costs ${order.id}`);
  const [outcome, setOutcome] = useState<ComponentProps<typeof OutcomeText>["outcome"]>({
    ok: true,
    text: "",
  });

  // Resolves to whether the save worked. The button for the next order waits for that, so after a
  // refusal the drawer stays on this order and shows the reason.
  async function save() {
    // Without this, "Saved." from an earlier attempt would still stand there while the new one
    // runs.
    setOutcome({ ok: true, text: "" });
    const answer = await form.save((edit) => saveRealCosts(order.id, edit));
    setOutcome(answer.ok ? { ok: true, text: "Saved." } : { ok: false, text: answer.reason });
    return answer.ok;
  }

  // Undefined if no other order lacks figures; the plain save button is then the primary one.
  const [next] = others;

  // Called as a function on purpose: a component defined in here would be a new type at each
  // render, so React would remount the box and typing would lose the focus. The yen box takes the
  // sum for all pieces: for 2 at ¥10,000 its hint tells ¥20,000. The hint of the market rate has a
  // number only if the rate was stored with the order.
  const box = (name: keyof CostsForm, hint?: string) => (
    <TextField
      label={LABELS[name]}
      hint={hint}
      inputMode={name === "note" ? "text" : "decimal"}
      autoComplete="off"
      autoFocus={name === "shippingCostBdt" && row.shippingFlag === "assumed"}
      value={form.typed[name]}
      onChange={(text) => form.change({ [name]: text })}
    />
  );

  return (
    <AdminDrawer
      open
      onClose={() => {
        form.discard();
        onClose();
      }}
      title={`Real costs — ${orderShortRef(order.id)}`}
      footer={
        <>
          <ChangedByColleague form={form} names={LABELS} />
          {next && (
            <ActionButton primary onClick={async () => (await save()) && onOpen(next.id)}>
              Save, next order ({others.length} left)
            </ActionButton>
          )}
          <ActionButton primary={!next} onClick={save}>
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
            {box("actualJpy", `Order says ${formatYen(yenOf(order))}`)}
            {box(
              "marketRate",
              `Saved: ${rateText(row.marketRateFlag === "order" ? row.marketRate : null)}`,
            )}
            {box("shippingCostBdt", `Customer paid ${taka(row.shippingCharged)}`)}
          </>
        )}
        {box("courierCostBdt", "Pathao / Steadfast / other, if Zemora paid it")}
        {box("paymentChargeBdt", "Cash-out or transfer fees")}
        {box("otherCostBdt", "Packaging, Japan domestic shipping, customs…")}
        {box("note")}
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
