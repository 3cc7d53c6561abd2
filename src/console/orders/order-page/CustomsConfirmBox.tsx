/*
 * Lets staff settle the customs of an order, either with an amount or as none, through the same
 * confirm_customs action. Success is handed to the parent as a finished sentence; a failure stays
 * in the box beside the typed amount. The new total shown is worked out here from the order's
 * total plus the typed customs.
 */
import { useState } from "react";
import { useBusy } from "../../../lib/hooks";
import { formatTakaRounded as taka } from "../../../lib/money";
import type { Sentence } from "../../../lib/sentence";
import { parseTypedTaka } from "../../../lib/typed-numbers";
import type { Order } from "../../../order/order";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { panelClass } from "../../../staff/kit/panel-class";
import { AmountField } from "../../../widgets/AmountField";
import { BusyButton } from "../../../widgets/BusyButton";
import { Problem } from "../../../widgets/FormError";
import { adminOrderAction } from "../rules/admin-order-action";

type CustomsConfirmBoxProps = {
  order: Pick<Order, "id" | "totalBdt">;
  onDone: (text: string) => void;
};

/** Staff enter the expected customs costs. Until then, the customer can't pay. */
export function CustomsConfirmBox({ order: { id, totalBdt }, onDone }: CustomsConfirmBoxProps) {
  const [typed, setTyped] = useState("");
  // Remembers which button started the request, so that only this one shows as busy while both are
  // disabled.
  const [pressed, setPressed] = useState<"add" | "none">("add");
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();
  // Text that can't be read counts as 0, which keeps “Add customs” disabled. Typing 500 on an
  // order of ৳3,001 puts a new total of ৳3,501 on the button.
  const amount = parseTypedTaka(typed) ?? 0;

  // An amount of 0 is the explicit answer “no customs”, not a missing value. It comes from the
  // second button alone, as the first needs more than 0.
  const confirm = (customsBdt: number, text: string) =>
    run(async () => {
      setPressed(customsBdt > 0 ? "add" : "none");
      // Clears the last failure before trying again, so an old problem doesn't stand beside a
      // running request.
      setProblem("");
      const answer = await adminOrderAction(id, { action: "confirm_customs", customsBdt });
      if (answer.ok) onDone(text);
      else setProblem(answer.reason);
    });

  return (
    <div className={panelClass("amber")}>
      <div>
        <h3 className="text-console-heading text-sm">Confirm Bangladesh customs first</h3>
        <p>
          The item is ticked “customs may apply”, so the customer can’t pay yet. Type the customs,
          or choose “No customs”.
        </p>
      </div>
      <AmountField
        label="Customs for this order (৳)"
        placeholder="e.g. 3500"
        value={typed}
        onChange={setTyped}
      />
      <div className="flex flex-wrap gap-2">
        <BusyButton
          busy={busy && pressed === "add"}
          disabled={busy || amount <= 0}
          onClick={() =>
            confirm(
              amount,
              `Customs ${taka(amount)} added. The customer can pay ${taka(totalBdt + amount)} now and has been told.`,
            )
          }
          look={BUTTON_PRIMARY_CLASS}
        >
          Add customs{amount > 0 && ` · new total ${taka(totalBdt + amount)}`}
        </BusyButton>
        <BusyButton
          busy={busy && pressed === "none"}
          disabled={busy}
          onClick={() => confirm(0, "No customs. The customer can pay now and has been told.")}
          look={BUTTON_SECONDARY_CLASS}
        >
          No customs
        </BusyButton>
      </div>
      <Problem text={problem} />
    </div>
  );
}
