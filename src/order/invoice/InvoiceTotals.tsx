/*
 * Lists the invoice's sums from subtotal to balance without calculating any of them, apart from
 * turning the sign of a negative discount.
 */
import type { InvoiceData } from "../../documents/invoice-data";
import { SumRow } from "../paying/SumRow";

export function InvoiceTotals({ invoice }: { invoice: InvoiceData }) {
  const { subtotalBDT, deliveryBDT, discountBDT, grandTotalBDT, amountPaidBDT, amountDueBDT } =
    invoice;
  // A discount of -50 appears as an additional charge of 50, and 0 shows neither row. The last row
  // is red and called "Balance due" only while the amount is above 0.
  return (
    <dl className="ml-auto grid w-full max-w-80 break-inside-avoid gap-1.5 *:px-3">
      <SumRow name="Subtotal" amountBdt={subtotalBDT} />
      <SumRow name="Delivery" amountBdt={deliveryBDT} />
      {discountBDT > 0 && <SumRow name="Discount" amountBdt={discountBDT} off />}
      {discountBDT < 0 && <SumRow name="Additional charge" amountBdt={-discountBDT} />}
      <SumRow
        name="Grand total"
        amountBdt={grandTotalBDT}
        className="rounded-md bg-ink py-2 font-bold text-base text-white"
      />
      <SumRow name="Paid" amountBdt={amountPaidBDT} off className="mt-1 font-bold text-[#15803D]" />
      <SumRow
        name={amountDueBDT > 0 ? "Balance due" : "Balance"}
        amountBdt={amountDueBDT}
        className={`font-bold text-base ${amountDueBDT > 0 ? "text-[#B91C1C]" : ""}`}
      />
    </dl>
  );
}
