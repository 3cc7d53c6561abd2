/*
 * Shows what each seller owes in Cash on Delivery fees, beside the prepaid earnings and the net. A
 * master admin can open a payment form below a row whose net is under zero. The settlement in
 * progress lives in useSettling: begin starts it from a row, withOpenBalance combines it with the
 * rows, and close ends it from either the button or the form.
 */
import { formatTakaRounded as taka } from "../../../lib/money";
import type { SellerBalance } from "../../../seller/seller-balance";
import { withOpenBalance } from "../../../seller/settling";
import { useSettling } from "../../../seller/use-settling";
import { Button } from "../../../staff/kit/Button";
import type { Report } from "../../../staff/kit/DeskNotice";
import { Table } from "../../../widgets/Table";
import { CodFeePaymentForm } from "./CodFeePaymentForm";

type CodFeeTableProps = {
  fees: SellerBalance[];
  sellerName: (sellerId: string) => string;
  /**
   * Decides whether the payment button is drawn. Other staff see the same figures and a line that
   * says who can record a payment.
   */
  isMaster: boolean;
  report: Report;
};

/** Sellers who have collected cash on delivery, and the fees that they owe Zemora. */
export function CodFeeTable({ fees, sellerName, isMaster, report }: CodFeeTableProps) {
  // Holds one settlement at a time, so at most one seller has the form open.
  const { open, isMissed, begin, close } = useSettling("cod-fee");
  return (
    <>
      {fees.length > 0 && (
        <p>
          On a Cash on Delivery order the courier hands the cash to the seller, so the seller owes
          Zemora its fee. <b>Seller Payouts subtracts it automatically</b> from the seller’s prepaid
          earnings. When the net is below zero there is nothing to subtract — ask the seller to send
          it by bKash, then record it here with the TrxID.
          {!isMaster && " (Only a master admin can record a payment.)"}
        </p>
      )}
      <Table
        rows={withOpenBalance(fees, open)}
        rowKey={({ sellerId }) => sellerId}
        empty="No seller owes Zemora a Cash on Delivery fee right now."
        columns={[
          {
            head: "Seller",
            cell: ({ sellerId }) => <b className="text-console-heading">{sellerName(sellerId)}</b>,
          },
          {
            head: "COD orders",
            number: true,
            // Counts only the orders on which the seller owes money, those with a due amount below
            // zero. Unpaid orders of 50, -20 and -30 count as 2.
            cell: ({ unpaidOrders }) => unpaidOrders.filter(({ dueBdt }) => dueBdt < 0).length,
          },
          {
            head: "Fees owed",
            number: true,
            // Money for returned orders is part of codFeesOwedBdt, so it is taken out and given
            // its own line. With 500 owed, 120 of it for returns, the cell reads 380 and “+ 120
            // for returned orders”.
            cell: ({ codFeesOwedBdt, cameBackBdt }) => (
              <span className="text-live">
                {taka(codFeesOwedBdt - cameBackBdt)}
                {cameBackBdt > 0 && (
                  <small className="block">+ {taka(cameBackBdt)} for returned orders</small>
                )}
              </span>
            ),
          },
          {
            head: "Prepaid earnings waiting",
            number: true,
            cell: ({ earnedBdt }) => taka(earnedBdt),
          },
          {
            head: "Net",
            // Below zero the seller owes, and the minus sign makes -250 read as 250. Zero and
            // above take the other branch, which has no button. For the seller whose form is open,
            // the button closes it instead of starting again.
            cell: (fee) =>
              fee.outstandingBdt < 0 ? (
                <span className="flex flex-wrap items-center justify-end gap-x-4 gap-y-2 md:justify-start">
                  <b className="text-live">Seller owes {taka(-fee.outstandingBdt)}</b>
                  {isMaster && (
                    <Button
                      aria-expanded={open?.sellerId === fee.sellerId}
                      onClick={() => (open?.sellerId === fee.sellerId ? close() : begin(fee))}
                    >
                      Record payment…
                    </Button>
                  )}
                </span>
              ) : (
                <b className="text-success">Zemora pays {taka(fee.outstandingBdt)}</b>
              ),
          },
        ]}
        below={({ sellerId }) =>
          open?.sellerId === sellerId && (
            <CodFeePaymentForm
              settling={open}
              isMissed={isMissed}
              seller={sellerName(sellerId)}
              report={report}
              onClose={close}
            />
          )
        }
      />
    </>
  );
}
