import { useState } from "react";
import { formatTakaRounded as taka } from "../../../lib/money";
import type { SellerCodFee } from "../../../seller/cod-fees";
import { AdminTable } from "../../../staff/kit/AdminTable";
import { Button } from "../../../staff/kit/Button";
import type { Report } from "../../../staff/kit/DeskNotice";
import { CodFeePaymentForm } from "./CodFeePaymentForm";

type CodFeeTableProps = {
  fees: SellerCodFee[];
  sellerName: (sellerId: string) => string;
  isMaster: boolean;
  report: Report;
};

/** Who of the sellers has taken cash for Zemora. */
export function CodFeeTable({ fees, sellerName, isMaster, report }: CodFeeTableProps) {
  const [openId, setOpenId] = useState("");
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
      <AdminTable
        rows={fees}
        rowKey={({ sellerId }) => sellerId}
        empty="No seller owes Zemora a Cash on Delivery fee right now."
        columns={[
          {
            head: "Seller",
            cell: ({ sellerId }) => <b className="text-console-heading">{sellerName(sellerId)}</b>,
          },
          { head: "COD orders", number: true, cell: ({ codOrders }) => codOrders },
          {
            head: "Fees owed",
            number: true,
            cell: ({ owedBdt }) => <span className="text-live">{taka(owedBdt)}</span>,
          },
          {
            head: "Prepaid earnings waiting",
            number: true,
            cell: ({ earnedBdt }) => taka(earnedBdt),
          },
          {
            head: "Net",
            cell: ({ sellerId, netBdt }) =>
              netBdt < 0 ? (
                <span className="flex flex-wrap items-center justify-end gap-x-4 gap-y-2 md:justify-start">
                  <b className="text-live">Seller owes {taka(-netBdt)}</b>
                  {isMaster && (
                    <Button
                      aria-expanded={openId === sellerId}
                      onClick={() => setOpenId(openId === sellerId ? "" : sellerId)}
                    >
                      Record payment…
                    </Button>
                  )}
                </span>
              ) : (
                <b className="text-success">Zemora pays {taka(netBdt)}</b>
              ),
          },
        ]}
        below={(fee) =>
          fee.sellerId === openId && (
            <CodFeePaymentForm
              fee={fee}
              seller={sellerName(fee.sellerId)}
              report={report}
              onClose={() => setOpenId("")}
            />
          )
        }
      />
    </>
  );
}
