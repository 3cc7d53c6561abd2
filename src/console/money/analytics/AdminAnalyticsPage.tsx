import { useMemo } from "react";
import { Link } from "react-router";
import { useAdminPeople } from "../../../account/live-people";
import { useAdminAuctionListings } from "../../../auction/live-lots";
import { consolePaths } from "../../../base/paths";
import { useOrdersAtWork } from "../../../order/orders-at-work";
import { useAdminProducts } from "../../../shop/live-products";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { OlderOrders } from "../../orders/rules/OlderOrders";
import { CatalogFigures } from "./CatalogFigures";
import { Revenue, Volume } from "./OrderFigures";
import { SellerFigures } from "./SellerFigures";

/** How the whole marketplace stands at this moment. */
export function AdminAnalyticsPage() {
  const { whole, ...orders } = useOrdersAtWork();
  const { people, ...peopleState } = useAdminPeople();
  const products = useAdminProducts();
  const lots = useAdminAuctionListings();
  const confirmed = useMemo(
    () => orders.rows.filter(({ status }) => status === "confirmed"),
    [orders.rows],
  );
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
            Live figures from real Firestore data. Revenue only counts orders marked Confirmed on
            the{" "}
            <Link to={consolePaths.orders} className="underline">
              Order Payments
            </Link>{" "}
            page — an order still awaiting confirmation or cancelled contributes ৳0 here.
          </>
        }
        actions={<OlderOrders whole={whole} />}
      />
      <WhenLoaded
        of={[orders, peopleState, products, lots]}
        failure="Could not load the figures."
        skeleton={<LoadingQueue text="Loading…" />}
      >
        <Revenue confirmed={confirmed} />
        <Volume orders={orders.rows} />
        <SellerFigures people={people} confirmed={confirmed} />
        <CatalogFigures products={products.rows} lots={lots.rows} />
      </WhenLoaded>
    </AdminFrame>
  );
}
