/*
 * Lays out one seller product and carries out the decision to list or delist it. Both buttons go
 * through the local `decide`, which hands the shop action to the page's `onDecide` under one
 * shared busy state. The reason for a rejection is kept as a draft until a decision succeeds.
 * Staff without manage rights see the same facts, with the buttons disabled and no field for the
 * reason.
 */
import { useDraftTexts } from "../../../base/use-draft-state";
import { useBusy } from "../../../lib/hooks";
import { formatTaka } from "../../../lib/money";
import type { Result } from "../../../lib/result";
import { formatAmericanDateTime } from "../../../lib/time-text";
import { approveShopProduct, rejectShopProduct } from "../../../shop/change-products";
import { parseVideoUrl } from "../../../shop/product-video";
import type { ShopProduct } from "../../../shop/shop-product";
import { BUTTON_PRIMARY_CLASS, BUTTON_RED_CLASS } from "../../../staff/kit/button-classes";
import { DecisionCard } from "../../../staff/kit/DecisionCard";
import { FactGrid } from "../../../staff/kit/FactGrid";
import type { Decisions } from "../../../staff/kit/use-decisions";
import { BusyButton } from "../../../widgets/BusyButton";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { PhotoStrip } from "../../../widgets/PhotoStrip";
import { TextArea } from "../../../widgets/TextArea";

type ShopProductReviewCardProps = {
  product: ShopProduct;
  canManage: boolean;
  /**
   * The refusal that belongs to this product; the page looks it up by id.
   */
  problem: string;
  /**
   * Its awaited result must be truthy only when the decision went through, because the draft is
   * dropped on it.
   */
  onDecide: Decisions["decide"];
};

export function ShopProductReviewCard({
  product,
  canManage,
  problem,
  onDecide,
}: ShopProductReviewCardProps) {
  const { id, categorySummary, sellerId, createdAt, moderationFlags, description } = product;
  // Also given to `onDecide` as the product's name, so an untitled product still has one in
  // messages.
  const title = product.title || "Untitled product";
  // The key holds the product id, so a reason typed for one product doesn't turn up in another's
  // card.
  const { typed, type, forget } = useDraftTexts(`product ${id}`, { note: "" });
  const { busy, run } = useBusy();
  // Takes the action as a function, so nothing is sent until `onDecide` calls it.
  const decide = (action: () => Promise<Result>, done: string) =>
    run(async () => {
      // After a refusal the typed reason stays, so staff can try again without writing it anew.
      if (await onDecide(id, title, action, done)) forget();
    });
  // Spread into both buttons, so approving and rejecting share the same busy state and the same
  // access rule.
  const button = { busy, busyText: "Working…", disabled: !canManage };
  // The reason is optional: rejecting with an empty note is allowed, and the note is passed on as
  // typed. A product without a creation time reads "Unknown" in place of a date.
  return (
    <DecisionCard
      canManage={canManage}
      problem={problem}
      decision={
        <>
          <BusyButton
            {...button}
            name="approve"
            look={BUTTON_PRIMARY_CLASS}
            onClick={() => decide(() => approveShopProduct(product), "Listed.")}
          >
            Approve — list on Zem Shop
          </BusyButton>
          <BusyButton
            {...button}
            name="reject"
            look={BUTTON_RED_CLASS}
            onClick={() => decide(() => rejectShopProduct(product, typed.note), "Delisted.")}
          >
            Reject — delist
          </BusyButton>
        </>
      }
      more={
        canManage && (
          <TextArea
            label="Why it is rejected (optional)"
            hint="The seller reads it."
            rows={2}
            maxLength={500}
            value={typed.note}
            onChange={(note) => type({ note })}
          />
        )
      }
    >
      <div>
        <h2 className="text-base text-console-heading">{title}</h2>
        <p className="text-console-muted">
          {categorySummary || "No category"} · Seller {sellerId} · Submitted{" "}
          {createdAt ? formatAmericanDateTime(createdAt) : "Unknown"}
        </p>
      </div>
      {moderationFlags.length > 0 && (
        <p className="font-medium text-warning">
          Held by the automatic check: {moderationFlags.join(" ")}
        </p>
      )}
      <p className="font-bold text-base text-console-heading tabular-nums">
        {formatTaka(product.priceBdt)} · {product.stock} in stock
      </p>
      <PhotoStrip photos={product.images} size="size-24" />
      {description && <p className="whitespace-pre-line">{description}</p>}
      <FactGrid
        facts={[
          ["Brand / model", [product.brand, product.model].filter(Boolean).join(" · ")],
          ["Condition", product.condition],
          ["District", product.district],
          ["Photos", String(product.images.length)],
        ]}
      />
      <VideoLink url={product.videoUrl} />
    </DecisionCard>
  );
}

/**
 * An empty address shows nothing. One that parseVideoUrl doesn't accept is still shown to staff,
 * with the warning beside it, so they can see what the seller entered. ExternalLink gets no
 * children here and shows the address itself as its text.
 */
const VideoLink = ({ url }: { url: string }) =>
  url && (
    <p>
      Video: <ExternalLink href={url} className="font-medium underline" />
      {!parseVideoUrl(url) && (
        <b className="text-live">
          {" "}
          — not a YouTube link or Zemora upload, so it will not be shown to buyers
        </b>
      )}
    </p>
  );
