import { Printer } from "lucide-react";
import { type ReactNode, useState } from "react";
import { useLazyModule } from "../../../../lib/hooks";
import type { Order } from "../../../../order/order";
import { BUTTON_SECONDARY_CLASS } from "../../../../staff/kit/button-classes";
import { BusyButton } from "../../../../widgets/BusyButton";
import { Problem } from "../../../../widgets/FormError";
import { type PackageLabel, packageLabels } from "./package-label";

const loadSheet = () => import("./LabelSheet");

type PrintLabelsButtonProps = {
  orders: readonly Order[];
  /** Has all orders of the same checkouts; null while they load. */
  all: readonly Order[] | null;
  children: ReactNode;
};

/** Prints a label for each parcel, or shows what is missing. A deposit for a bid has no parcel. */
export function PrintLabelsButton({ orders, all, children }: PrintLabelsButtonProps) {
  const sent = orders.filter(({ kind }) => kind !== "deposit");
  const labelsOf = () => packageLabels(sent, all ?? []);
  const [printing, setPrinting] = useState<PackageLabel[] | null>(null);
  const [isTried, setIsTried] = useState(false);
  const sheet = useLazyModule(loadSheet, printing !== null);
  // Checked on every render, so that the message disappears when the data is complete.
  const faulty = isTried && labelsOf().find(({ problem }) => problem);
  const which = faulty && sent.length > 1 ? `#${faulty.ref}: ` : "";

  function print() {
    const labels = labelsOf();
    const isComplete = labels.every(({ problem }) => !problem);
    setIsTried(!isComplete);
    if (isComplete) setPrinting(labels);
  }

  if (sent.length === 0 && orders.length > 0) return null;
  return (
    <>
      <BusyButton
        busy={printing !== null}
        disabled={orders.length === 0 || all === null}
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
