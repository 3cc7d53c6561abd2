/*
 * Shows the market's figures on one admin page. One answer from the server holds all of them, and
 * the sections below only lay out their parts of it. WhenLoaded gets the state of that request,
 * with a text for failure and a skeleton for loading. The catalog section is built here, from
 * counts by status.
 */
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { useOrderAnswer } from "../../../order/use-order-answer";
import type { MarketFigures } from "../../../seller/market-figures";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { FigureCard, FigureSection } from "./FigureSection";
import { Revenue, Volume } from "./OrderFigures";
import { SellerFigures } from "./SellerFigures";

export function AdminAnalyticsPage() {
  // The value is taken out, and what remains is the state that WhenLoaded needs. JSX children are
  // evaluated before WhenLoaded can decide what to show, so figures may still be missing at that
  // point and is tested again below.
  const { value: figures, ...state } = useOrderAnswer("marketFigures", {});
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
      />
      <WhenLoaded
        of={state}
        failure="Could not load the figures."
        skeleton={<LoadingQueue text="Loading…" />}
      >
        {figures && (
          <>
            <Revenue figures={figures} />
            <Volume figures={figures} />
            <SellerFigures figures={figures} />
            <CatalogFigures figures={figures} />
          </>
        )}
      </WhenLoaded>
    </AdminFrame>
  );
}

/**
 * A status may be absent from the counts and then shows as 0: with only active: 3, the card reads
 * Active 3 and Sold out 0. Just the statuses named here are shown, so a new one needs its own
 * line.
 */
const CatalogFigures = ({ figures: { products, lots } }: { figures: MarketFigures }) => (
  <FigureSection title="Catalog">
    <div className="grid items-start gap-2 md:grid-cols-2">
      <FigureCard
        title="Zem Shop products"
        figures={[
          ["Pending review", products.pending_review ?? 0],
          ["Active", products.active ?? 0],
          ["Sold out", products.sold_out ?? 0],
          ["Delisted", products.delisted ?? 0],
        ]}
      />
      <FigureCard
        title="Zem Auction listings"
        figures={[
          ["Draft", lots.draft ?? 0],
          ["Pending review", lots.pending_review ?? 0],
          ["Open for bidding", lots.open ?? 0],
          ["Sold", lots.sold ?? 0],
          ["Expired, unsold", lots.expired_unsold ?? 0],
        ]}
      />
    </div>
  </FigureSection>
);
