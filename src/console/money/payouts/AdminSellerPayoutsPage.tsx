/*
 * Turns one live answer about sellers into three parts of a page: cards for sellers who are owed
 * money, a table of orders still held back, and the payout history. Balances are reduced to rows,
 * and each row becomes a card that also receives the coupon and typed-payment findings for its
 * seller. The cards share one settling state, so at most one seller's payout form is open at a
 * time. Cards and history send their results through the same report function, which fills the
 * single notice near the top.
 */
import { useMemo, useState } from "react";
import { useSellerNames } from "../../../account/live-people";
import { useOrderAnswer } from "../../../order/use-order-answer";
import { useSellerBalances } from "../../../seller/live-payouts";
import { PAYOUT_WORKING_DAYS } from "../../../seller/payout";
import { computeOutstandingPayouts, typedBdtOf, waivedBdtOf } from "../../../seller/seller-balance";
import { withOpenBalance } from "../../../seller/settling";
import { useSettling } from "../../../seller/use-settling";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { CardList } from "../../../staff/kit/CardList";
import { DeskNotice, useDeskMessage } from "../../../staff/kit/DeskNotice";
import { EmptyCard } from "../../../staff/kit/EmptyCard";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { ShowMore } from "../../../staff/kit/ShowMore";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { JapanSellerParcels } from "../../orders/to-buy/JapanSellerParcels";
import { HeldSales } from "./HeldSales";
import { PayoutHistory } from "./PayoutHistory";
import { SellerPayoutCard } from "./SellerPayoutCard";

/**
 * Serves both as the first length of the history and as the step of the Show more button, so the
 * requested length goes 30, 60, 90.
 */
const PAYOUTS_AT_ONCE = 30;

/** Owners record payouts to sellers. */
export function AdminSellerPayoutsPage() {
  const [shown, setShown] = useState(PAYOUTS_AT_ONCE);
  // The history length is part of this request, so raising it asks for a longer list of payouts
  // through the same hook that supplies the balances.
  const sellers = useSellerBalances({ payouts: shown });
  // HeldSales is drawn outside WhenLoaded, so the page tests loading and failed itself; otherwise
  // its empty text would claim that no order can be returned before anything is known. ShowMore
  // gets the difference between the full count and the loaded rows: 75 payouts with 30 loaded
  // leaves 45.
  const { balances, held, payouts, payoutCount } = sellers;
  const settling = useSettling("payout");
  const owed = useMemo(() => computeOutstandingPayouts(balances), [balances]);
  // Cards and the empty message both depend on these rows, which take the open settling into
  // account, and not on the owed list directly.
  const rows = withOpenBalance(owed, settling.open);
  const sellerName = useSellerNames();
  const suspicious = useOrderAnswer("suspiciousCoupons", {}).value;
  // This value and the coupon answer are null until known. The warnings are then worked out from
  // nothing, so a card without a warning proves nothing yet; isChecked tells the card when both
  // answers are there.
  const typed = useOrderAnswer("typedPayments", {}).value;
  const [message, report] = useDeskMessage();
  return (
    <AdminFrame
      title="Seller Payouts"
      site="Zemora.v4 Admin"
      description="Admin queue for recording real Zemora.v4 seller payouts."
    >
      <AdminPageHeader
        title="Seller Payouts"
        subtitle={`Every seller who is owed money for delivered orders that can’t be returned any more. Sellers are promised their money within ${PAYOUT_WORKING_DAYS} working days. Cash on Delivery fees the seller owes Zemora are already subtracted. Recording a payout means Zemora has already sent the seller their full balance manually (bKash/bank transfer) — this only creates Zemora's own record of it, it never moves money itself.`}
      />
      <DeskNotice message={message} onClose={() => report(null)} />
      <WhenLoaded
        of={sellers}
        failure="Could not work out what sellers are owed."
        skeleton={<LoadingQueue />}
        isEmpty={rows.length === 0}
        empty={<EmptyCard text="No seller currently has an outstanding balance." />}
      >
        <CardList
          rows={rows}
          rowKey={({ sellerId }) => sellerId}
          card={(balance) => (
            <SellerPayoutCard
              balance={balance}
              name={sellerName(balance.sellerId)}
              coupons={suspicious?.find(({ sellerId }) => sellerId === balance.sellerId)}
              settling={settling}
              report={report}
              typedBdt={typedBdtOf(typed ?? [], balance.unpaidOrders)}
              waivedBdt={waivedBdtOf(typed ?? [], balance.unpaidOrders)}
              isChecked={suspicious !== null && typed !== null}
            />
          )}
        />
      </WhenLoaded>
      <JapanSellerParcels isToPay />
      {!sellers.loading && !sellers.failed && <HeldSales sales={held} sellerName={sellerName} />}
      <h2 className="mt-2 text-base text-console-heading">Payout history</h2>
      <WhenLoaded of={sellers} failure="Could not load the payouts.">
        <PayoutHistory payouts={payouts} sellerName={sellerName} report={report} />
        <ShowMore
          left={payoutCount - payouts.length}
          onClick={() => setShown(shown + PAYOUTS_AT_ONCE)}
        />
      </WhenLoaded>
    </AdminFrame>
  );
}
