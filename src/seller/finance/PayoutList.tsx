/*
 * Renders payouts as a list, or one card with a message when there are none. It doesn't sort, so
 * the caller has to pass the newest first. Payments that isCodFeeCollection picks out are worded
 * as money from the seller to Zemora; the others show just their amount.
 */
import { formatTakaRounded as taka } from "../../lib/money";
import { dhakaDayKey } from "../../lib/time";
import { counted } from "../../lib/words";
import { EmptyState } from "../../widgets/ListStates";
import { isCodFeeCollection, type SellerPayout } from "../payout";

/** What Zemora and the seller have sent each other, newest first. */
export const PayoutList = ({ payouts }: { payouts: readonly SellerPayout[] }) =>
  payouts.length === 0 ? (
    <div className="rounded-card border border-line bg-white">
      <EmptyState title="No payouts yet." />
    </div>
  ) : (
    <ul className="divide-y divide-line rounded-card border border-line bg-white">
      {payouts.map((payout) => {
        // The sign of a fee collection is dropped because the words already give the direction: an
        // amount of -100 reads "You paid Zemora ৳100".
        const { id, amountBdt, createdAt, orderIds, trxId, note } = payout;
        // A createdAt of 0 means there is no date to show. An empty transaction ID or note adds
        // nothing to the entry.
        return (
          <li key={id} className="wrap-anywhere px-4 py-3">
            <p className="font-semibold tabular-nums">
              {isCodFeeCollection(payout) ? (
                <>
                  You paid Zemora {taka(Math.abs(amountBdt))}{" "}
                  <span className="font-normal text-muted text-sm">· Cash on Delivery fees</span>
                </>
              ) : (
                taka(amountBdt)
              )}
            </p>
            <p className="text-muted text-sm">
              {createdAt > 0 && dhakaDayKey(createdAt)} · {counted(orderIds.length, "order")}
              {trxId && ` · TrxID ${trxId}`}
            </p>
            {note && <p className="text-sm">{note}</p>}
          </li>
        );
      })}
    </ul>
  );
