/*
 * Turns the given orders into package labels on a click and mounts a print sheet for them. The
 * labels state drives it all: while it is set, the button is busy and the sheet's module is
 * wanted, and the sheet's onPrinted callback clears it again. One faulty label holds back the
 * whole batch.
 */
import { Printer } from "lucide-react";
import { type ReactNode, useState } from "react";
import { useModule } from "../../../lib/hooks";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { BusyButton } from "../../../widgets/BusyButton";
import { Problem } from "../../../widgets/FormError";
import type { Order } from "../../order";
import { type PackageLabel, packageLabel } from "./package-label";

const loadSheet = () => import("./LabelSheet");

type PrintLabelsButtonProps = { orders: readonly Order[]; children: ReactNode };

/** Prints a label for the parcel of each order, or says what one of them lacks. */
export function PrintLabelsButton({ orders, children }: PrintLabelsButtonProps) {
  const [labels, setLabels] = useState<PackageLabel[] | null>(null);
  const [problem, setProblem] = useState("");
  const sheet = useModule(loadSheet, labels !== null);

  function print() {
    const next = orders.map(packageLabel);
    // Only the first faulty label is reported; the next one shows up on the following click.
    const faulty = next.find((label) => label.problem);
    // A single order needs no reference in front of its problem.
    const which = next.length > 1 ? `#${faulty?.ref}: ` : "";
    setProblem(faulty ? `${which}${faulty.problem}` : "");
    if (!faulty) setLabels(next);
  }

  return (
    <>
      <BusyButton
        busy={labels !== null}
        disabled={orders.length === 0}
        onClick={print}
        look={BUTTON_SECONDARY_CLASS}
      >
        <Printer size={16} aria-hidden="true" />
        {children}
      </BusyButton>
      <Problem text={problem} />
      {labels && sheet && <sheet.LabelSheet labels={labels} onPrinted={() => setLabels(null)} />}
    </>
  );
}
