/*
 * Builds the admin page for daily items and holds the state that its parts share. The live list is
 * copied into local state and flows from there to the tiles, the flags and the list. The choices
 * for the view are kept in the page address, so the review tools and the list change them through
 * the same function. Messages from adding, archiving and editing rows meet in one result, shown
 * above the list.
 */
import { Package } from "lucide-react";
import { memo, useCallback, useMemo, useState } from "react";
import { useAddressChoices } from "../../../base/address-choices";
import { bringIntoView } from "../../../lib/focus";
import type { Refusal, Result } from "../../../lib/result";
import { type DailyItem, isAvailable } from "../../../picks/daily-item";
import { useAllDailyItems } from "../../../picks/live-daily-items";
import { useEffectiveYenRate, useMasterPricing } from "../../../pricing/stored-pricing";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { Button } from "../../../staff/kit/Button";
import { STAT_LINE_CLASS, StatTile } from "../../../staff/kit/StatTile";
import { useIsWide } from "../../../staff/kit/use-is-wide";
import { useSectionAccess } from "../../../staff/section-access";
import { FormError } from "../../../widgets/FormError";
import { Notice } from "../../../widgets/Notice";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { AddItem } from "./AddItem";
import { archiveOldDailyItems } from "./change-daily-items";
import { ItemList } from "./ItemList";
import { flagsById } from "./item-flags";
import { ALLOWED_ITEM_VIEWS, DEFAULT_ITEM_VIEW } from "./item-list";
import { ReviewTools } from "./ReviewTools";

/**
 * The keys are the labels, in the order shown. The groups overlap and count every loaded item,
 * whatever the view filters: a draft counts under both Total and Drafts.
 */
const TILES: Record<string, (item: DailyItem) => boolean> = {
  Total: () => true,
  Live: (item) => isAvailable(item) && item.showOnWebsite,
  Drafts: ({ status }) => status === "draft",
  Sold: ({ status }) => status === "sold",
};

/** Null until the items have loaded. */
const Tiles = memo(({ items }: { items: DailyItem[] | null }) => (
  <div className={`${STAT_LINE_CLASS} grid-cols-4!`}>
    {Object.entries(TILES).map(([label, counts]) => (
      <StatTile key={label} label={label} value={items?.filter(counts).length ?? "…"} />
    ))}
  </div>
));

/** Staff add items from Japanese shops to the site and manage the existing ones. */
export function DailyItemsAdmin() {
  const { canManage } = useSectionAccess("products");
  const live = useAllDailyItems();
  // Keep the last list if a later read fails, so that open edits aren't lost.
  const [items, setItems] = useState(live.rows);
  // Setting state while rendering makes React render again at once with the new list. The
  // comparison ends this, provided that live.rows remains the same array while nothing changes.
  if (!live.loading && !live.failed && items !== live.rows) setItems(live.rows);
  // Once items have been shown, a later loading or failed read doesn't replace them. An empty list
  // doesn't count as seen, so the live state decides what appears then.
  const isSeen = items.length > 0;
  const { pricing } = useMasterPricing();
  const { rate } = useEffectiveYenRate();
  // Keeps one object until pricing or rate changes, so that the children don't receive a new prop
  // on each render.
  const prices = useMemo(() => ({ pricing, rate }), [pricing, rate]);
  const [view, change] = useAddressChoices(DEFAULT_ITEM_VIEW, ALLOWED_ITEM_VIEWS);
  const isWide = useIsWide();
  // Matters only on wide screens; on narrow ones the form is shown regardless.
  const [isAdding, setAdding] = useState(false);
  // Null shows nothing. A refusal shows its reason, a success its text, and a success with an
  // empty text shows nothing either.
  const [result, setResult] = useState<Result<string> | null>(null);
  // Depends on the cutoff alone, so other changes to the view don't compute the flags again.
  const flags = useMemo(() => flagsById(items, view.cutoff), [items, view.cutoff]);

  // Needs no dependencies, because the update function receives the current result. After
  // "Archived 3", a null leaves the message; after a refusal, it removes it.
  const onRefusal = useCallback(
    // A success clears an earlier error, but not a success message.
    (refusal: Refusal | null) => setResult((now) => refusal ?? (now?.ok ? now : null)),
    [],
  );

  async function archive() {
    // Takes the old message away first, so that it can't be mistaken for the outcome of this run.
    setResult(null);
    setResult(await archiveOldDailyItems());
  }

  return (
    <AdminFrame title="Products">
      <AdminPageHeader
        title={
          <>
            <Package size={20} aria-hidden="true" className="mr-2 inline align-[-3px]" />
            Products
          </>
        }
        subtitle="Every item added from anywhere — the browser extension (any site) or added here manually. Review, edit, and publish."
        actions={
          <>
            {isWide && (
              <Button primary aria-expanded={isAdding} onClick={() => setAdding(!isAdding)}>
                {isAdding ? "Close the form" : "Add an item…"}
              </Button>
            )}
            <ActionButton busyText="Archiving…" disabled={!canManage} onClick={archive}>
              Archive old items
            </ActionButton>
          </>
        }
      />
      <div className="grid grid-cols-1 gap-3 lg:flex lg:flex-wrap lg:gap-2 lg:*:grow">
        <Tiles items={isSeen || !live.loading ? items : null} />
        <ReviewTools view={view} flagged={flags.size} onChange={change} />
      </div>
      {result?.ok === false && (
        <div className="sticky top-bar z-20">
          <FormError text={result.reason} />
        </div>
      )}
      {result?.ok && result.data && (
        <Notice ref={bringIntoView} tone="success" role="status" className="scroll-my-4">
          {result.data}
        </Notice>
      )}
      {(!isWide || isAdding) && (
        <AddItem prices={prices} canManage={canManage} onResult={setResult} />
      )}
      <WhenLoaded of={isSeen ? [] : live} failure="Could not load the items.">
        <ItemList
          items={items}
          flags={flags}
          view={view}
          onView={change}
          canManage={canManage}
          prices={prices}
          onRefusal={onRefusal}
        />
      </WhenLoaded>
    </AdminFrame>
  );
}
