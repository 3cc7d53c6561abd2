/*
 * Shows the queue of products that wait for a staff decision, each as a folded row with its review
 * card inside. The live list supplies the rows, and their ids go to useDecisions, whose `decide`
 * is handed to the cards. A refusal returns to its card by product id, or as `missed` to the
 * notice above the queue. That notice stands outside WhenLoaded, so it stays readable when the
 * queue is empty.
 */
import { LotThumb } from "../../../japan-bids/LotThumb";
import { useNow } from "../../../lib/hooks";
import { formatTaka } from "../../../lib/money";
import { timeAgo } from "../../../lib/time-text";
import { useAdminPendingV4ShopProducts } from "../../../shop/live-products";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { CardList } from "../../../staff/kit/CardList";
import { DeskNotice } from "../../../staff/kit/DeskNotice";
import { EmptyCard } from "../../../staff/kit/EmptyCard";
import { FoldedRow } from "../../../staff/kit/FoldedRow";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { useDecisions } from "../../../staff/kit/use-decisions";
import { useSectionAccess } from "../../../staff/section-access";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { ShopProductReviewCard } from "./ShopProductReviewCard";

/** Products that the automatic check has passed on to staff. */
export function AdminShopModerationPage() {
  // Passed on to the cards and not used to hide the queue: staff with view rights read the same
  // products but can't decide.
  const { canManage } = useSectionAccess("marketplace");
  const products = useAdminPendingV4ShopProducts();
  const { rows } = products;
  const now = useNow();
  // The ids tell it which products are still in the queue. If a colleague decides first and the
  // card disappears, the card can't show the refusal any more, so the text arrives as `missed`.
  const { decide, refusalOf, missed, forgetMissed } = useDecisions(rows.map(({ id }) => id));
  // A product without photos hands LotThumb an empty string, and an empty title reads "Untitled
  // product", just as it does in the card.
  return (
    <AdminFrame
      title="Product Moderation"
      site="Zemora.v4 Admin"
      description="Admin queue for reviewing and approving Zemora.v4 Zem Shop seller products."
    >
      <AdminPageHeader
        title="Product Moderation"
        subtitle="Products sellers have submitted for review. Approving lists a product on the public Zem Shop catalog immediately; rejecting delists it — the seller can resubmit it for review at any time."
      />
      <DeskNotice message={missed ? { ok: false, text: missed } : null} onClose={forgetMissed} />
      <WhenLoaded
        of={products}
        failure="Could not load the products that wait for review."
        skeleton={<LoadingQueue />}
        empty={<EmptyCard text="Nothing waiting for review right now." />}
      >
        <CardList
          rows={rows}
          rowKey={({ id }) => id}
          card={(product) => (
            <FoldedRow
              photo={<LotThumb photo={product.images[0] ?? ""} size={40} />}
              title={product.title || "Untitled product"}
              facts={[
                product.categorySummary,
                `submitted ${timeAgo(product.createdAt, now)}`,
                product.moderationFlags.join(" "),
              ]}
              amount={formatTaka(product.priceBdt)}
              next="Review…"
            >
              <ShopProductReviewCard
                product={product}
                canManage={canManage}
                problem={refusalOf(product.id)}
                onDecide={decide}
              />
            </FoldedRow>
          )}
        />
      </WhenLoaded>
    </AdminFrame>
  );
}
