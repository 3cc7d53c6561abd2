import { useMemo } from "react";
import { Link } from "react-router";
import { useAdminPeople } from "../../../account/live-people";
import type { AuctionListing } from "../../../auction/auction-listing";
import { useAdminAuctionListings } from "../../../auction/live-lots";
import { consolePaths } from "../../../base/paths";
import { useStaffOrders } from "../../../order/staff-orders";
import { isAt, PAID_ORDER_STATUSES } from "../../../order/status";
import { useStaffBalances } from "../../../seller/live-payouts";
import { countByStatus } from "../../../seller/order-totals";
import { computeOutstandingPayouts } from "../../../seller/seller-balance";
import { useAdminProducts } from "../../../shop/live-products";
import type { ShopProduct } from "../../../shop/shop-product";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { OlderOrdersNotice } from "../../orders/rules/OlderOrdersNotice";
import { FigureCard, FigureSection } from "./FigureSection";
import { Revenue, Volume } from "./OrderFigures";
import { SellerFigures } from "./SellerFigures";

export function AdminAnalyticsPage() {
  const { rows: orders } = useStaffOrders();
  const { whole, balances, ...money } = useStaffBalances();
  const { people, ...peopleState } = useAdminPeople();
  const products = useAdminProducts();
  const lots = useAdminAuctionListings();
  const paid = useMemo(() => orders.filter((order) => isAt(PAID_ORDER_STATUSES, order)), [orders]);
  const owed = useMemo(() => computeOutstandingPayouts(balances), [balances]);
  return (
    <AdminFrame
      title="Analytics"
      site="Zemora.v4 Admin"
      description="Live revenue, order, seller and catalog analytics for Zemora.v4."
    >
      <AdminPageHeader
        title="Analytics"
        subtitle={
          <>
            Live figures. Revenue counts the orders whose payment was confirmed on the{" "}
            <Link to={consolePaths.orders} className="underline">
              Order Payments
            </Link>{" "}
            page — an order still awaiting confirmation or cancelled contributes ৳0 here.
          </>
        }
        actions={<OlderOrdersNotice whole={whole} />}
      />
      <WhenLoaded
        of={[money, peopleState, products, lots]}
        failure="Could not load the figures."
        skeleton={<LoadingQueue text="Loading…" />}
      >
        <Revenue paid={paid} owed={owed} />
        <Volume orders={orders} paid={paid} />
        <SellerFigures people={people} paid={paid} owed={owed} />
        <CatalogFigures products={products.rows} lots={lots.rows} />
      </WhenLoaded>
    </AdminFrame>
  );
}

type CatalogFiguresProps = {
  products: readonly ShopProduct[];
  lots: readonly AuctionListing[];
};

function CatalogFigures({ products, lots }: CatalogFiguresProps) {
  const productsAt = countByStatus(products);
  const lotsAt = countByStatus(lots);
  return (
    <FigureSection title="Catalog">
      <div className="grid items-start gap-2 md:grid-cols-2">
        <FigureCard
          title="Zem Shop products"
          figures={[
            ["Pending review", productsAt("pending_review")],
            ["Active", productsAt("active")],
            ["Sold out", productsAt("sold_out")],
            ["Delisted", productsAt("delisted")],
          ]}
        />
        <FigureCard
          title="Zem Auction listings"
          figures={[
            ["Draft", lotsAt("draft")],
            ["Pending review", lotsAt("pending_review")],
            ["Open for bidding", lotsAt("open")],
            ["Sold", lotsAt("sold")],
            ["Expired, unsold", lotsAt("expired_unsold")],
          ]}
        />
      </div>
    </FigureSection>
  );
}
