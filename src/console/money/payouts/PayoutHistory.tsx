/*
 * Lists recorded payouts and offers to undo those that mayUndoPayout still allows. After the
 * confirmation, the undo waits for its answer, turns it into a message and passes that to the
 * page's report function. No row is removed here: the table follows the payouts it is given, so it
 * changes when the page passes a new list.
 */
import { useNow } from "../../../lib/hooks";
import { formatTakaRounded as taka } from "../../../lib/money";
import { formatAmericanDateTime } from "../../../lib/time-text";
import { isCodFeeCollection, mayUndoPayout, type SellerPayout } from "../../../seller/payout";
import { undoV4Payout } from "../../../seller/record-payout";
import { BUTTON_RED_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { type Report, toMessage } from "../../../staff/kit/DeskNotice";
import { ConfirmButton } from "../../../widgets/ConfirmButton";
import { Table } from "../../../widgets/Table";

/**
 * A collection of Cash on Delivery fees is money that came in from the seller, so it reads as
 * received, without a minus sign: an amount of -250 is shown as 250 taka received. The transaction
 * id is added if there is one.
 */
const PayoutAmount = ({ payout }: { payout: SellerPayout }) =>
  isCodFeeCollection(payout) ? (
    <span className="text-success">
      Received {taka(Math.abs(payout.amountBdt))}{" "}
      <small>· COD fees{payout.trxId && ` · TrxID ${payout.trxId}`}</small>
    </span>
  ) : (
    <b className="text-console-heading">{taka(payout.amountBdt)}</b>
  );

type UndoPayoutProps = { payout: SellerPayout; name: string; report: Report };

function UndoPayout({ payout: { id, amountBdt }, name, report }: UndoPayoutProps) {
  // The message is built from the answer, so the page reports nothing until the undo has finished.
  // The sentence about the money being owed again is what toMessage gets for the case of success.
  const undo = async () =>
    report(toMessage(await undoV4Payout(id), `${name} is owed the ${taka(amountBdt)} again.`));
  return (
    <div className="flex flex-wrap items-center gap-2">
      <ConfirmButton
        look={BUTTON_SECONDARY_CLASS}
        confirmLook={BUTTON_RED_CLASS}
        question="Only if the money was not sent. The seller is told."
        confirmText="It was not sent"
        keepText="Keep it"
        onConfirm={undo}
      >
        Undo
      </ConfirmButton>
    </div>
  );
}

type PayoutHistoryProps = {
  /**
   * The page has already limited this list, so the table's own limit is infinite. A smaller one
   * would hide rows that the page's Show more button counts as shown.
   */
  payouts: readonly SellerPayout[];
  sellerName: (sellerId: string) => string;
  report: Report;
};

/** Payouts to sellers, newest first. */
export function PayoutHistory({ payouts, sellerName, report }: PayoutHistoryProps) {
  // Whether a payout can be undone is decided from the payout together with the current time, so
  // the time is read once here and used for all rows.
  const now = useNow();
  return (
    <Table
      rows={payouts}
      rowKey={({ id }) => id}
      empty="No payouts recorded yet."
      atOnce={Number.POSITIVE_INFINITY}
      columns={[
        {
          head: "Recorded",
          // A payout may have no creation time; it is then shown as just recorded instead of
          // formatting a missing date.
          cell: ({ createdAt }) => (
            <span className="whitespace-nowrap">
              {createdAt ? formatAmericanDateTime(createdAt) : "Just now"}
            </span>
          ),
        },
        {
          head: "Seller",
          // The id stands under the name, so two sellers with the same name can be told apart.
          cell: ({ sellerId }) => (
            <span className="wrap-anywhere min-w-0 max-md:text-right md:block md:min-w-36">
              {sellerName(sellerId)} <small className="block text-console-muted">{sellerId}</small>
            </span>
          ),
        },
        { head: "Amount", cell: (payout) => <PayoutAmount payout={payout} /> },
        { head: "Orders", number: true, cell: ({ orderIds }) => orderIds.length },
        {
          head: "Note",
          cell: ({ note }) => (
            <span className="wrap-anywhere min-w-0 md:block md:min-w-36">{note || "—"}</span>
          ),
        },
        {
          // When undoing isn't allowed the result is false, which React draws as an empty cell.
          cell: (payout) =>
            mayUndoPayout(payout, now) && (
              <UndoPayout payout={payout} name={sellerName(payout.sellerId)} report={report} />
            ),
        },
      ]}
    />
  );
}
