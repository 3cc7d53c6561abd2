/*
 * Lists the store profiles waiting for review, each folded behind a summary row that opens to its
 * review card. The cards carry out the decisions, but through `decide` from this page, which also
 * supplies the refusal text for a card. What has to be said outside the cards comes as `missed`
 * and is shown above the list.
 */
import { useState } from "react";
import { useAdminPendingSellerStores } from "../../../seller/review-stores";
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
import { SellerStoreReviewCard } from "./SellerStoreReviewCard";

/** Store profiles that wait for approval. */
export function AdminSellerStoresPage() {
  // Passed down to the cards, which disable their buttons without this permission; the list itself
  // is shown either way.
  const { canManage } = useSectionAccess("marketplace");
  const stores = useAdminPendingSellerStores();
  const { rows } = stores;
  // Decisions are tracked by seller id, the same id that serves as row key. It therefore has to be
  // the first argument when a card calls `decide`.
  const { decide, refusalOf, missed, forgetMissed } = useDecisions(
    rows.map(({ sellerId }) => sellerId),
  );
  // Holds the store whose form for sending back is open. As it is one id and not a flag in each
  // card, opening a second form closes the first. An id that has left the list matches no card and
  // does no harm.
  const [returningId, setReturningId] = useState<string | null>(null);
  return (
    <AdminFrame
      title="Seller Stores"
      site="Zemora.v4 Admin"
      description="Admin queue for reviewing and approving Zemora.v4 Zem Shop seller store profiles."
    >
      <AdminPageHeader
        title="Seller Stores"
        subtitle="Store profiles sellers have submitted for review. Approving publishes the storefront publicly; rejecting sends it back to the seller as an editable draft, with an optional note explaining why."
      />
      <DeskNotice message={missed ? { ok: false, text: missed } : null} onClose={forgetMissed} />
      <WhenLoaded
        of={stores}
        failure="Could not load the store profiles that wait for review."
        skeleton={<LoadingQueue />}
        empty={<EmptyCard text="Nothing waiting for review right now." />}
      >
        <CardList
          rows={rows}
          rowKey={({ sellerId }) => sellerId}
          card={(store) => (
            <FoldedRow
              title={store.displayName || "Untitled store"}
              facts={[store.tagline, store.operatingLocation, store.description]}
              next="Review…"
            >
              <SellerStoreReviewCard
                store={store}
                canManage={canManage}
                problem={refusalOf(store.sellerId)}
                onDecide={decide}
                isReturning={store.sellerId === returningId}
                onReturning={(isOpen) => setReturningId(isOpen ? store.sellerId : null)}
              />
            </FoldedRow>
          )}
        />
      </WhenLoaded>
    </AdminFrame>
  );
}
