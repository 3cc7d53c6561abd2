import { Printer } from "lucide-react";
import { type ReactNode, useState } from "react";
import { useLazyModule } from "../../../../lib/hooks";
import type { Order } from "../../../../order/order";
import { BUTTON_SECONDARY_CLASS } from "../../../../staff/kit/button-classes";
import { BusyButton } from "../../../../widgets/BusyButton";
import { Problem } from "../../../../widgets/FormError";
import { type PackageLabel, packageLabel } from "./package-label";

const loadSheet = () => import("./LabelSheet");

type PrintLabelsButtonProps = { orders: readonly Order[]; children: ReactNode };

/** Prints a label for each order, or shows what is missing. */
export function PrintLabelsButton({ orders, children }: PrintLabelsButtonProps) {
  const [printing, setPrinting] = useState<PackageLabel[] | null>(null);
  const [isTried, setIsTried] = useState(false);
  const sheet = useLazyModule(loadSheet, printing !== null);
  // Checked on every render, so that the message disappears when the data is complete.
  const faulty = isTried && orders.map(packageLabel).find(({ problem }) => problem);
  const which = faulty && orders.length > 1 ? `#${faulty.ref}: ` : "";

  function print() {
    const labels = orders.map(packageLabel);
    const isComplete = labels.every(({ problem }) => !problem);
    setIsTried(!isComplete);
    if (isComplete) setPrinting(labels);
  }

  return (
    <>
      <BusyButton
        busy={printing !== null}
        disabled={orders.length === 0}
        onClick={print}
        look={BUTTON_SECONDARY_CLASS}
      >
        <Printer size={16} aria-hidden="true" />
        {children}
      </BusyButton>
      <Problem text={faulty ? `${which}${faulty.problem}` : ""} className="order-last basis-full" />
      {printing && sheet && (
        <sheet.LabelSheet labels={printing} onPrinted={() => setPrinting(null)} />
      )}
    </>
  );
}
