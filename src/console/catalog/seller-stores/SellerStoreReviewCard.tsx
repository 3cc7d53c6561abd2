/*
 * Shows one store profile with the two decisions on it: publish it, or send it back as a draft
 * with an optional note. Both go through `onDecide`, which gets the id, a name for messages, the
 * call to make and the text for success. One busy state covers both, so they cannot overlap within
 * a card. Whether the note form is open is decided by the page, while the note itself is a draft
 * kept here under the seller's id.
 */
import type { FormEvent } from "react";
import { shopPaths } from "../../../base/paths";
import { useDraftTexts } from "../../../base/use-draft-state";
import { useBusy } from "../../../lib/hooks";
import { resolveHttpUrl } from "../../../lib/links";
import { approveV4SellerStore, rejectV4SellerStore } from "../../../seller/review-stores";
import type { SellerStore } from "../../../shop/seller-store";
import { ActionLink } from "../../../staff/kit/ActionLink";
import { BUTTON_PRIMARY_CLASS, BUTTON_RED_CLASS } from "../../../staff/kit/button-classes";
import { DecisionCard } from "../../../staff/kit/DecisionCard";
import { FactGrid } from "../../../staff/kit/FactGrid";
import { FormButtons } from "../../../staff/kit/FormButtons";
import { panelClass } from "../../../staff/kit/panel-class";
import type { Decisions } from "../../../staff/kit/use-decisions";
import { BusyButton } from "../../../widgets/BusyButton";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { TextArea } from "../../../widgets/TextArea";

type SellerStoreReviewCardProps = {
  store: SellerStore;
  canManage: boolean;
  /**
   * The refusal of the last decision on this store, passed on to `DecisionCard`.
   */
  problem: string;
  onDecide: Decisions["decide"];
  /** True while the form for sending it back is open. */
  isReturning: boolean;
  /**
   * Asks the page to open or close the form; the card changes nothing itself.
   */
  onReturning: (isOpen: boolean) => void;
};

export function SellerStoreReviewCard({
  store,
  canManage,
  problem,
  onDecide,
  isReturning,
  onReturning,
}: SellerStoreReviewCardProps) {
  const { sellerId, description } = store;
  // Also used in the messages about a decision, so that they do not start with an empty name.
  const name = store.displayName || "Untitled store";
  const { busy, run } = useBusy();
  // The key contains the seller id, so a note typed for one store does not turn up in the form of
  // another.
  const { typed, type, forget } = useDraftTexts(`store ${sellerId}`, { note: "" });
  const publish = () =>
    run(async () => {
      // The outcome is not needed here, because `onDecide` reports it and no form has to be
      // closed.
      await onDecide(sellerId, name, () => approveV4SellerStore(sellerId), "Published.");
    });
  const sendBack = (event: FormEvent) => {
    // Keeps the browser from submitting the form itself, which would reload the page.
    event.preventDefault();
    run(async () => {
      const isDone = await onDecide(
        sellerId,
        name,
        () => rejectV4SellerStore(sellerId, typed.note),
        "Sent back.",
      );
      // After a refusal the form stays open with the note in it, so staff can try again without
      // typing it anew.
      if (!isDone) return;
      // Drops the stored draft once the note has been sent; otherwise it would be filled in again
      // if the same store came back for review.
      forget();
      onReturning(false);
    });
  };
  // The form needs `canManage` as well as `isReturning`, so it disappears if the permission is
  // lost while it is open.
  return (
    <DecisionCard
      canManage={canManage}
      problem={problem}
      decision={
        <>
          <BusyButton
            busy={busy}
            busyText="Working…"
            disabled={!canManage}
            name="approve"
            look={BUTTON_PRIMARY_CLASS}
            onClick={publish}
          >
            Approve — publish store
          </BusyButton>
          <button
            type="button"
            disabled={busy || !canManage}
            aria-expanded={isReturning}
            onClick={() => onReturning(!isReturning)}
            className={BUTTON_RED_CLASS}
          >
            Reject — back to draft
          </button>
        </>
      }
      more={
        isReturning &&
        canManage && (
          <form onSubmit={sendBack} className={panelClass()}>
            <TextArea
              label="Note to seller (optional)"
              rows={2}
              maxLength={2_000}
              value={typed.note}
              onChange={(note) => type({ note })}
            />
            <FormButtons busy={busy} busyText="Saving…" onClose={() => onReturning(false)}>
              Send back to draft
            </FormButtons>
          </form>
        )
      }
    >
      <div className="flex flex-wrap items-start justify-between gap-3">
        <div className="min-w-0">
          <h2 className="text-base text-console-heading">{name}</h2>
          <p className="text-console-muted">Seller {sellerId}</p>
        </div>
        <ActionLink to={shopPaths.storefront(sellerId)}>Preview as published</ActionLink>
      </div>
      {description && <p className="whitespace-pre-line">{description}</p>}
      <FactGrid
        facts={[
          ["Tagline", store.tagline],
          ["Location", store.operatingLocation],
          ["Logo", <Picture key="logo" url={store.logoUrl} />],
          ["Banner", <Picture key="banner" url={store.bannerUrl} />],
        ]}
      />
    </DecisionCard>
  );
}

/**
 * An empty address gives "None". Others are resolved against the origin of the page, so
 * "/banner.webp" becomes a full address. "Provided" says just that the seller entered something,
 * even where no link comes of it.
 */
const Picture = ({ url }: { url: string }) =>
  url ? (
    <ExternalLink href={resolveHttpUrl(url, window.location.origin)} className="underline">
      Provided
    </ExternalLink>
  ) : (
    "None"
  );
