/*
 * Shows staff the banners of one page: a preview of those live now, and a list in which they can
 * be moved, switched, edited, deleted or added. The rows come from the `banners` prop and are
 * narrowed to this page on each render; nothing here alters them locally, so a change shows once
 * the prop brings it. Moving, switching and deleting run through `act`, which tracks busy ids and
 * the last refusal. Adding and editing only set `editing`, which opens the drawer.
 */
import { ExternalLink as ExternalIcon, Plus } from "lucide-react";
import { useState } from "react";
import { newBannerDraft } from "../../../banners/banner-draft";
import {
  deleteBanner,
  newBannerId,
  reorderBanners,
  setBannerActive,
} from "../../../banners/change-banners";
import { type HeroBanner, inBannerOrder, selectLiveBanners } from "../../../banners/hero-banner";
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import type { Result } from "../../../lib/result";
import { counted } from "../../../lib/words";
import type { LiveList } from "../../../platform/live";
import { PRODUCT_DOMAIN } from "../../../platform/settings";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { EmptyState } from "../../../staff/kit/EmptyState";
import { Spinner } from "../../../widgets/BusyButton";
import { Problem } from "../../../widgets/FormError";
import { BannerEditorDrawer } from "./BannerEditorDrawer";
import { BannerPreview } from "./BannerPreview";
import { BannerRow } from "./BannerRow";
import { type BannerPage, fullLabel, HOME_PAGE, SERVICE_PAGES } from "./banner-pages";

/**
 * Chooses the small line above the title and the text for a page without live banners. The parent
 * is tested first, so a subcategory never reaches the later cases.
 */
function placeOf(page: BannerPage): { above: string; withoutBanners: string } {
  if (page.parent)
    return {
      above: `${page.parent.label} ›`,
      withoutBanners: "No banner of its own — shows its category’s banner, or nothing.",
    };
  // `includes` compares objects by identity, as does the `HOME_PAGE` test below. The page passed
  // in must therefore be the very object from `banner-pages`; a copy with the same key would be
  // treated as a shop category.
  if (SERVICE_PAGES.includes(page))
    return {
      above: "Shown under the page’s search box",
      withoutBanners: "No live banner — nothing extra shows on this page.",
    };
  return {
    above: page === HOME_PAGE ? PRODUCT_DOMAIN : "Zem Shop category",
    withoutBanners: "No live banner — the page shows its built-in design.",
  };
}

/**
 * For a new banner, `banner` is a draft that isn't in the list yet.
 */
type Editing = { banner: HeroBanner; isNew: boolean };

type PageBannersProps = { page: BannerPage; banners: LiveList<HeroBanner> };

/** Preview and list of a page's banners. */
export function PageBanners({ page, banners }: PageBannersProps) {
  // `filter` returns a new array, so the sort doesn't reorder the rows of the live list in place.
  // `move` and `add` rely on this order.
  const own = banners.rows.filter(({ placement }) => placement === page.key).sort(inBannerOrder);
  // Uses the clock at the time of rendering, so a banner whose schedule starts or ends joins or
  // leaves the preview with the next render.
  const live = selectLiveBanners(own, [page.key], Date.now());
  const [editing, setEditing] = useState<Editing | null>(null);
  // A list rather than a single id, because actions on different banners may overlap. Any entry
  // fixes all rows, while only the banner's own row counts as busy.
  const [busy, setBusy] = useState<readonly string[]>([]);
  const [problem, setProblem] = useState("");
  const { above, withoutBanners } = placeOf(page);

  // Runs one change and resolves to whether it succeeded. `work` has to report failure through its
  // `Result`: after a rejection, the lines that show the reason and release the row wouldn't run.
  async function act(id: string, work: () => Promise<Result>): Promise<boolean> {
    // The updater form builds on the latest list; `busy` from this render could lack an id that
    // another action has added since.
    setBusy((now) => [...now, id]);
    setProblem("");
    const result = await work();
    if (!result.ok) setProblem(String(result.reason));
    setBusy((now) => now.filter((its) => its !== id));
    return result.ok;
  }

  // Sends the complete new order, not just the two rows that swap. With ids a, b, c, `at` 2 and
  // `step` -1, taking out c leaves a, b, and inserting at 1 gives a, c, b. The first row must not
  // move up, since `splice` counts -1 from the end; `isFirst` and `isLast` tell the row where it
  // stands.
  function move(at: number, step: -1 | 1) {
    const ids = own.map(({ id }) => id);
    const [moved = ""] = ids.splice(at, 1);
    ids.splice(at + step, 0, moved);
    act(moved, () => reorderBanners(ids));
  }

  function add() {
    // Places the new banner after the last one: if that has order 4, the draft gets 5. On an empty
    // page the fallback gives -1 + 1 = 0.
    const order = (own.at(-1)?.order ?? -1) + 1;
    setEditing({ banner: newBannerDraft(newBannerId(), page.key, order), isNew: true });
  }

  // The line about live banners waits until the list has loaded, because an empty list before then
  // would read as "no live banner". The drawer looks its banner up in `own` on each render to get
  // the current record, and falls back on `editing.banner` for a draft that isn't stored. Its key
  // is the banner id, so another banner starts with fresh drawer state.
  return (
    <div className="grid grid-cols-1 gap-4">
      <AdminCard className="flex flex-wrap items-center justify-between gap-3 p-4">
        <div className="min-w-0 flex-1 basis-60">
          <p className="text-console-muted text-xs">{above}</p>
          <h2 className="text-console-heading text-lg">{page.label}</h2>
          {!banners.loading && !banners.failed && (
            <p>
              {live.length === 0
                ? withoutBanners
                : `${counted(live.length, "banner")} showing now.`}
            </p>
          )}
        </div>
        <div className="flex flex-wrap gap-2">
          <a
            href={page.path}
            target="_blank"
            rel="noopener noreferrer"
            className={BUTTON_SECONDARY_CLASS}
          >
            View page <ExternalIcon size={14} aria-hidden="true" />
          </a>
          <Button primary disabled={banners.loading || banners.failed} onClick={add}>
            <Plus size={16} aria-hidden="true" /> Add banner
          </Button>
        </div>
      </AdminCard>
      {live.length > 0 && (
        <AdminCard className="grid grid-cols-1 gap-2 p-4">
          <h3 className="text-base text-console-heading">What visitors see now</h3>
          <BannerPreview banners={live} variant={page === HOME_PAGE ? "home" : "category"} />
        </AdminCard>
      )}
      {problem && (
        <AdminCard>
          <Problem text={problem} />
        </AdminCard>
      )}
      {!banners.failed && (
        <AdminCard className="">
          {banners.loading && (
            <p role="status" className="flex items-center justify-center gap-2 py-10">
              <Spinner /> Loading banners…
            </p>
          )}
          {!banners.loading && own.length === 0 && (
            <EmptyState text="No banners here yet. Add one — it goes live as soon as you save." />
          )}
          <ul ref={ignoreDoubleTaps} className="divide-y divide-line">
            {own.map((banner, at) => (
              <BannerRow
                key={banner.id}
                banner={banner}
                isFirst={at === 0}
                isLast={at === own.length - 1}
                isBusy={busy.includes(banner.id)}
                isFixed={busy.length > 0}
                onMove={(step) => move(at, step)}
                onSwitch={() => act(banner.id, () => setBannerActive(banner.id, !banner.active))}
                onEdit={() => setEditing({ banner, isNew: false })}
                onDelete={() => act(banner.id, () => deleteBanner(banner))}
              />
            ))}
          </ul>
        </AdminCard>
      )}
      <p className="text-console-muted text-xs">
        Tips: “Show the whole picture” never cuts anything — upload any size (best 1920 × 720) and
        it is converted for you; add a phone image for a bigger look on phones. With “Fill”, keep
        the important part in the middle. Animations should be short and light (under 10 MB); long
        videos are better on YouTube. Banners are cached in visitors’ browsers, so a change can take
        one page load to appear.
      </p>
      {editing && (
        <BannerEditorDrawer
          key={editing.banner.id}
          banner={own.find(({ id }) => id === editing.banner.id) ?? editing.banner}
          isNew={editing.isNew}
          pageLabel={fullLabel(page)}
          onClose={() => setEditing(null)}
        />
      )}
    </div>
  );
}
