/*
 * Shows how many shop products and auction listings are in each of the named statuses. It counts
 * the rows that it is given: one lookup is made for each list, and the lines of the cards ask it
 * for their status.
 */
import type { AuctionListing } from "../../../auction/auction-listing";
import type { ShopProduct } from "../../../shop/shop-product";
import { FigureCard, FigureSection } from "./FigureSection";
import { countStates } from "./order-totals";

type CatalogFiguresProps = {
  products: readonly ShopProduct[];
  lots: readonly AuctionListing[];
};

export function CatalogFigures({ products, lots }: CatalogFiguresProps) {
  // The grouping is done once for each list, so the nine lines below only look up a number. A
  // status that no row has gives 0.
  const productsAt = countStates(products);
  const lotsAt = countStates(lots);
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
