/*
 * Shows the lots from useZemBidLots as cards under a heading, in a strip that scrolls sideways on
 * narrow screens and a grid from the md width up. The hook has already chosen and sorted the rows,
 * so they are drawn in the order they arrive. While they load, a skeleton holds the place.
 */
import { Flame } from "lucide-react";
import { useLang } from "../../base/lang";
import { Skeleton } from "../../widgets/ListStates";
import { useZemBidLots } from "../live-zem-bid-lots";
import { LiveLotCard } from "./LiveLotCard";

/** The lots on which customers bid against each other; nothing when there are none. */
export function ZemBidLiveLots() {
  const { t } = useLang();
  const { rows, loading } = useZemBidLots();
  // Has to come before the check for no rows. A list that is still empty while loading would
  // otherwise show nothing, and the section would push the page down later.
  if (loading) return <LotsToCome />;
  if (rows.length === 0) return null;
  // The rows also hold closed and recently ended lots, so the count can be lower than the number
  // of cards: three live, two closed and one ended lot give "3 live now" above six cards.
  const count = rows.filter(({ status }) => status === "live").length;
  return (
    <section
      aria-labelledby="zembid-live-h"
      className="mx-auto w-full max-w-content px-4 pt-6 md:px-6 md:pt-8"
    >
      <div className="flex items-baseline justify-between gap-4">
        <h2 id="zembid-live-h" className="flex items-center gap-2 text-lg">
          <Flame size={20} aria-hidden="true" className="shrink-0 self-center text-auction" />
          {t("Live on Zem Bid", "Zem Bid-এ লাইভ")}
        </h2>
        <p className="shrink-0 font-semibold text-live text-sm">
          {t(`${count} live now`, `${count}টি লাইভ`)}
        </p>
      </div>
      <p className="mt-1 max-w-3xl text-muted text-sm">
        {t(
          "Real Yahoo! Auctions and Mercari lots — bid against other Zemora customers. Bidding here closes 30 minutes before the auction ends in Japan, then Zemora bids the top max for the winner.",
          "Yahoo! Auctions আর Mercari-র আসল লট — Zemora-র অন্য কাস্টমারদের সাথে বিড করুন। জাপানে নিলাম শেষ হওয়ার ৩০ মিনিট আগে এখানে বিড বন্ধ হয়, তারপর Zemora বিজয়ীর সর্বোচ্চ ম্যাক্স জাপানে বিড করে।",
        )}
      </p>
      <ul className="relative -mx-4 mt-4 grid auto-cols-[45%] grid-flow-col gap-3 overflow-x-auto px-4 [scrollbar-width:none] md:mx-0 md:grid-flow-row md:auto-cols-auto md:grid-cols-3 md:px-0 lg:grid-cols-4 lg:gap-4">
        {rows.map((lot) => (
          <li key={lot.key}>
            <LiveLotCard lot={lot} />
          </li>
        ))}
      </ul>
    </section>
  );
}

/** As high as the lots, so that the form below doesn't move when they load. */
const LotsToCome = () => (
  <div aria-busy="true" className="mx-auto w-full max-w-content px-4 pt-6 md:px-6 md:pt-8">
    <Skeleton className="h-121 md:h-265" />
  </div>
);
