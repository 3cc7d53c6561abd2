import type { OrderInput } from "../order/new-order";
import type { AuctionListing } from "./auction-listing";
import { bdtToJpy } from "./japan-lot";

/** The first winner's order has the lot's id. Those after a winner who didn't pay are numbered. */
export const winnersOrderId = (lotId: string, passedOverIds: readonly string[]): string =>
  passedOverIds.length > 0 ? `${lotId}_offer${passedOverIds.length + 1}` : lotId;

/** What the order of a won lot says. Its buyer adds where the parcel is to go. */
export const auctionOrderInput = (
  { id, title, category, sellerId }: Pick<AuctionListing, "id" | "title" | "category" | "sellerId">,
  { bidderId, amountBdt }: { bidderId: string; amountBdt: number },
): OrderInput => ({
  kind: "auction",
  itemId: id,
  itemTitle: title,
  category,
  sellerId,
  buyerId: bidderId,
  buyerName: "",
  buyerPhone: "",
  quantity: 1,
  unitPriceBdt: amountBdt,
  subtotalBdt: amountBdt,
});

/** What the order of a lot in Japan says besides: its seller is paid in Yen, once the item has come. */
export const japanSaleFields = (
  { japan }: Pick<AuctionListing, "japan">,
  sellerPayoutBdt: number,
): Record<string, unknown> =>
  japan
    ? {
        japanSale: {
          sellerNetJpy: bdtToJpy(sellerPayoutBdt, japan.rate),
          deliveryOffer: japan.deliveryOffer,
          payout: "",
        },
        /** Staff still have to say what the way to Bangladesh costs. */
        japanDeliveryPending: true,
      }
    : {};
