/*
 * Reads the lot's key from the address, follows that lot live, and shows a loading state, the lot,
 * or a note that it isn't there. The head and the body use the same filtered lot, so they can't
 * disagree on whether it exists. The lot is handed down as a prop to the photos, the facts and the
 * bid panel, which therefore follow its changes.
 */
import { Link, useParams } from "react-router";
import { useLang } from "../../base/lang";
import { auctionPaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { PageFrame } from "../../frame/PageFrame";
import { formatYenRounded } from "../../lib/money";
import { cutText } from "../../lib/words";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState, LoadingStatus, Skeleton } from "../../widgets/ListStates";
import { BackToZemBid } from "../BackToZemBid";
import { useZemBidLot } from "../live-zem-bid-lots";
import { auctionSourceLabel } from "../marketplace";
import type { ZemBidLot } from "../zem-bid-lot";
import { JapanLotFacts } from "./JapanLotFacts";
import { LotBidPanel } from "./LotBidPanel";
import { LotPhotos } from "./LotPhotos";
import { LotRules } from "./LotRules";

/** The page of a lot in Japan on which customers bid against each other. */
export function ZemBidLotPage() {
  const { key = "" } = useParams();
  const { value, loading } = useZemBidLot(key);
  // Staff can hide a lot while its document stays. Treating it as absent here keeps its title and
  // price out of both the page and the head.
  const lot = value?.status === "hidden" ? null : value;
  return (
    <PageFrame activeService="auction">
      <LotHead lot={lot} />
      <div className="mx-auto w-full max-w-content px-4 pt-2 pb-10 md:px-6">
        <BackToZemBid />
        {loading ? <LoadingLot /> : lot ? <LotView key={lot.key} lot={lot} /> : <NoLot />}
      </div>
    </PageFrame>
  );
}

function LotHead({ lot }: { lot: ZemBidLot | null }) {
  // Also covers the time while the lot loads, so the title starts out general and changes once the
  // lot is there.
  if (!lot) return <SeoHead title="Zem Bid lot | Zemora" />;
  const source = auctionSourceLabel(lot.source);
  const price = formatYenRounded(lot.zemPriceJpy);
  return (
    <SeoHead
      title={`${cutText(lot.title, 60)} — Zem Bid | Zemora`}
      description={`Bid from Bangladesh on this ${source} lot with Zemora. Zemora price ${price}.`}
    />
  );
}

/**
 * Shared by the loading state and the lot, so that the columns stay in place when the lot arrives.
 * The minimum of 0 lets the left column get narrower than its content, such as the strip of
 * photos.
 */
const COLUMNS =
  "mt-2 grid grid-cols-1 items-start gap-6 lg:grid-cols-[minmax(0,1fr)_23rem] lg:gap-8";

const LoadingLot = () => (
  <div aria-busy="true" className={COLUMNS}>
    <LoadingStatus />
    <Skeleton className="aspect-square max-h-[28rem] w-full" />
    <Skeleton className="h-72" />
  </div>
);

/**
 * Shown for a key without a lot and for a hidden lot alike, which is why the text names both
 * reasons.
 */
function NoLot() {
  const { t } = useLang();
  return (
    <EmptyState
      isPage
      title={t("This lot is not on Zem Bid", "এই লটটি Zem Bid-এ নেই")}
      text={t(
        "It may have ended or been taken off. See the live lots, or paste any auction link to bid.",
        "হয়তো শেষ হয়ে গেছে বা সরিয়ে নেওয়া হয়েছে। লাইভ লটগুলো দেখুন, অথবা যেকোনো নিলামের লিংক দিয়ে বিড করুন।",
      )}
    >
      <Link to={auctionPaths.japan} className={buttonClass("auction")}>
        {t("See Zem Bid", "Zem Bid দেখুন")}
      </Link>
    </EmptyState>
  );
}

/**
 * The page renders this with the lot's key as React key, so going to another lot starts afresh,
 * with the first photo selected.
 */
function LotView({ lot }: { lot: ZemBidLot }) {
  const { t } = useLang();
  // The order of the children serves both layouts. On narrow screens the bid panel comes between
  // the facts and the rules. From the lg width it takes the right column over two rows, which
  // places the rules below the facts on the left.
  return (
    <div className={COLUMNS}>
      <section aria-label={t("Lot", "লট")} className="grid min-w-0 gap-4">
        <LotPhotos images={lot.images} title={lot.title} />
        <JapanLotFacts lot={lot} />
      </section>
      <section
        aria-label={t("Bid", "বিড")}
        className="grid min-w-0 gap-3 lg:sticky lg:top-44 lg:row-span-2"
      >
        <LotBidPanel lot={lot} />
        <Link
          to={auctionPaths.japan}
          className="inline-flex min-h-11 items-center text-muted text-sm underline underline-offset-2 hover:text-ink"
        >
          {t(
            "Want a different lot? Paste any Yahoo! or Mercari auction link",
            "অন্য লট চান? যেকোনো Yahoo! বা Mercari নিলামের লিংক দিন",
          )}
        </Link>
      </section>
      <LotRules />
    </div>
  );
}
