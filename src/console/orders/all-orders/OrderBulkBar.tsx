import { useState } from "react";
import { downloadCsv } from "../../../lib/download";
import { useBusy } from "../../../lib/hooks";
import { attemptEach } from "../../../lib/result";
import { inEnglish } from "../../../lib/sentence";
import type { Order } from "../../../order/order";
import { orderShortRef } from "../../../order/order-ref";
import { type OrderStatus, PAID_ORDER_STATUSES } from "../../../order/status";
import { BulkBar } from "../../../staff/kit/BulkBar";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { ORDER_STATUS_STYLES } from "../../../staff/kit/order-status";
import { BusyButton } from "../../../widgets/BusyButton";
import { adminOrderAction } from "../rules/admin-order-action";
import { PrintLabelsButton } from "../rules/label/PrintLabelsButton";
import { ordersToCsv } from "../rules/orders-csv";

/** Leaves out payments and parcels, which staff check one by one. */
const MOVES = PAID_ORDER_STATUSES.filter(
  (status) => status !== "confirmed" && status !== "shipped",
).map((target) => ({ target, label: ORDER_STATUS_STYLES[target].label }));

const MOST_REASONS = 3;

type OrderBulkBarProps = { picked: readonly Order[]; today: string; onClear: () => void };

/** Actions on the selected orders, including those that the list doesn't show at the moment. */
export function OrderBulkBar({ picked, today, onClear }: OrderBulkBarProps) {
  const { busy, run } = useBusy();
  const [moving, setMoving] = useState("");
  const [message, setMessage] = useState("");
  const isNobody = picked.length === 0;
  if (isNobody && !message && !busy) return null;

  const move = (newStatus: OrderStatus, label: string) =>
    run(async () => {
      setMoving(newStatus);
      setMessage("");
      const refused = await attemptEach(picked, ({ id }) =>
        adminOrderAction(id, { action: "status", newStatus }),
      );
      const skipped = refused.map(
        ({ item, reason }) => `${orderShortRef(item.id)}: ${inEnglish(reason)}`,
      );
      const done = `${label}: ${picked.length - skipped.length} done`;
      if (skipped.length === 0) {
        setMessage(`${done}.`);
        return onClear();
      }
      const reasons = skipped.slice(0, MOST_REASONS).join(" · ").replace(/\.$/, "");
      const more = skipped.length > MOST_REASONS ? " …" : "";
      setMessage(`${done}, ${skipped.length} skipped — ${reasons}${more}.`);
    });

  function clear() {
    setMessage("");
    onClear();
  }

  return (
    <BulkBar>
      <div className="flex flex-wrap items-center gap-2">
        <b className="mr-1 text-console-heading">{picked.length} selected</b>
        {MOVES.map(({ target, label }) => (
          <BusyButton
            key={target}
            busy={busy && moving === target}
            disabled={busy || isNobody}
            onClick={() => move(target, label)}
            look={BUTTON_SECONDARY_CLASS}
          >
            {label}
          </BusyButton>
        ))}
        <Button
          disabled={isNobody}
          onClick={() => downloadCsv(`zemora-orders-selected-${today}.csv`, ordersToCsv(picked))}
        >
          CSV
        </Button>
        <PrintLabelsButton orders={picked}>Print labels</PrintLabelsButton>
        <Button disabled={busy} onClick={clear}>
          Clear
        </Button>
      </div>
      <p role="status" className="wrap-anywhere empty:hidden">
        {message}
      </p>
    </BulkBar>
  );
}
