/*
 * Turns the id in the address into an item and shows its page, a skeleton while it loads, or a
 * notice when there is none. `WhenLoaded` chooses between the three, and `PickView` does the rest
 * once a value is there. The item is followed live, so an open page changes to the notice when the
 * item is deleted.
 */
import { Link, useParams } from "react-router";
import { useLang } from "../../base/lang";
import { proxyPaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { useSuppressAmbientRobotsMeta } from "../../base/use-suppress-ambient-robots-meta";
import { PageFrame } from "../../frame/PageFrame";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState, LoadingStatus, Skeleton } from "../../widgets/ListStates";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { useShownPick } from "../shown-pick";
import { PickView } from "./PickView";

/** The page of an item from Japan. */
export function DailyItemDetail() {
  // The router types `id` as possibly undefined, and `useShownPick` takes it as it is.
  const { id } = useParams();
  const item = useShownPick(id);
  useSuppressAmbientRobotsMeta();
  return (
    <PageFrame activeService="proxy">
      <WhenLoaded of={item} skeleton={<ItemSkeleton />} empty={<ItemNotFound />}>
        {item.value && (
          // The key resets the selected options for another item.
          <PickView key={item.value.id} item={item.value} />
        )}
      </WhenLoaded>
    </PageFrame>
  );
}

/** The page shell shows the title and photo in these places before the scripts load. */
const ItemSkeleton = () => (
  <div className="mx-auto grid w-full max-w-content gap-6 px-4 py-11 md:grid-cols-2 md:px-6 lg:grid-cols-[minmax(0,1fr)_minmax(0,1fr)_300px]">
    <LoadingStatus />
    <div
      data-early="picture"
      className="aspect-square overflow-hidden rounded-card bg-image-surface"
    />
    <div className="grid content-start gap-4">
      <div className="grid gap-2">
        <Skeleton className="h-6 w-40" />
        <div data-early="title" className="text-pretty font-bold font-display text-lg lg:text-xl">
          <Skeleton className="h-14" />
        </div>
      </div>
      <Skeleton className="h-40" />
      <Skeleton className="h-28" />
    </div>
    <Skeleton className="h-96 max-lg:hidden" />
  </div>
);

/**
 * Stands in for an item that was never there as well as for one removed while the page is open.
 * `noindex` asks search engines not to list the address, since the app answers it with a page like
 * any other. The link leads back to the items on offer.
 */
function ItemNotFound() {
  const { t } = useLang();
  return (
    <>
      <SeoHead
        title="Item not found"
        description="This item is no longer available on Zemora."
        noindex
      />
      <div className="m-auto py-16">
        <h1 className="text-center text-xl">{t("Item not found", "পণ্যটি পাওয়া যায়নি")}</h1>
        <EmptyState
          title={t(
            "This item doesn't exist or has been removed.",
            "পণ্যটি নেই, অথবা সরিয়ে নেওয়া হয়েছে।",
          )}
        >
          <Link to={proxyPaths.picks} className={buttonClass("proxy")}>
            {t("Browse Rudar'u Rovad", "Rudar'u Rovad দেখুন")}
          </Link>
        </EmptyState>
      </div>
    </>
  );
}
