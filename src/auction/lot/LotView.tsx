/*
 * Assembles the page of one lot and holds the state its parts share: the clock, the reader's
 * relation to the lot, the open bid dialog and the last bid placed. A bid starts from the action
 * area or the bottom bar, passes through the dialog, and comes back as an outcome shown under the
 * action area. Panels for the seller and for staff are imported separately and appear only once
 * both the right to see them and the module are there.
 */
import { useState } from "react";
import { ProductShareButton } from "../../affiliate/share/ProductShareButton";
import { SiteStripe } from "../../affiliate/share/SiteStripe";
import { useLang } from "../../base/lang";
import { auctionPaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { useLazyModule } from "../../lib/hooks";
import { useAuthUser } from "../../platform/session";
import { ProductReviewsSection } from "../../shop/reviews/ProductReviewsSection";
import { isOwner } from "../../staff/rules";
import { buttonClass } from "../../widgets/button-class";
import { Crumbs } from "../../widgets/ServiceBand";
import { useAuctionNow } from "../auction-clock";
import type { AuctionListing } from "../auction-listing";
import { useMyAuctionMaxBid, useV4ListingBids } from "../live-lots";
import { isOpenForBidding } from "../lot-state";
import type { PlacedBid } from "../operations";
import { BidBar } from "./BidBar";
import { BidDialog } from "./BidDialog";
import { BidderNotice } from "./BidderNotice";
import { BidHistory } from "./BidHistory";
import { BidOutcome } from "./BidOutcome";
import { LotAction } from "./LotAction";
import { LotDescription } from "./LotDescription";
import { LotFacts } from "./LotFacts";
import { LotGallery } from "./LotGallery";
import { LotInformation } from "./LotInformation";
import { LotPrice } from "./LotPrice";
import { LotQuestionsSection } from "./LotQuestionsSection";
import { LotWatchButton } from "./LotWatchButton";
import { type BidKind, readerOf } from "./lot-reader";
import { SellerBox } from "./SellerBox";
import { showSection } from "./show-section";

/**
 * Each loader goes to `useLazyModule` with a flag for who needs it. The module may still be absent
 * after the flag turns true, so the JSX tests both.
 */
const loadSellerTools = () => import("./SellerToolsPanel");
const loadStaffPanel = () => import("./StaffCancelPanel");

const CARD = "rounded-card border border-line p-4 md:p-6";

export function LotView({ lot }: { lot: AuctionListing }) {
  const { t, named } = useLang();
  const { user } = useAuthUser();
  // Null stands for a signed-out visitor. The dialog needs a real id and is not rendered without
  // one, even if a bid kind has been set.
  const userId = user?.uid ?? null;
  // One clock value feeds the facts, the notice, the action area, the bar and the dialog, so they
  // judge the lot at the same moment.
  const now = useAuctionNow(lot.closesAt);
  const bids = useV4ListingBids(lot.id);
  const { value: ownMaxBdt } = useMyAuctionMaxBid(lot.id, userId);
  // Null means closed; otherwise the value tells the dialog which kind of bid to handle.
  const [dialog, setDialog] = useState<BidKind | null>(null);
  // Kept here rather than in the dialog, because the outcome is shown after the dialog has gone.
  const [placed, setPlaced] = useState<PlacedBid | null>(null);

  const reader = readerOf(lot, userId, ownMaxBdt);
  const isOpen = isOpenForBidding(lot, now);
  // Signed-out visitors count as able to bid here, since only openness and not being the seller
  // are tested. It controls the question button and the bottom bar, and is passed on to the bid
  // history.
  const canBid = isOpen && !reader.isSeller;
  const seller = useLazyModule(loadSellerTools, reader.isSeller);
  // This goes by the stored status and not the clock, so an owner keeps the panel after `closesAt`
  // for as long as the status still reads open.
  const mayCancel = user !== null && isOwner(user) && lot.status === "open";
  const staff = useLazyModule(loadStaffPanel, mayCancel);
  // The visible page uses this translated fallback, while the search metadata above the content
  // falls back to a fixed English title.
  const title = lot.title || t("Untitled lot", "নাম ছাড়া লট");
  // The props that every bidding component takes, bundled so that they receive the same lot, time
  // and reader.
  const shared = { lot, now, reader };

  // The earlier outcome is cleared first, so an old result does not remain on the page behind a
  // new attempt. Closing the dialog without a bid does not bring it back.
  const openDialog = (kind: BidKind) => {
    setPlaced(null);
    setDialog(kind);
  };

  return (
    <>
      <SeoHead
        title={`${lot.title || "Auction lot"} — Zem Auction — Zemora`}
        description={`${lot.title || "Auction lot"} — a real Zemora seller auction lot, open for bidding now.`}
        canonical={auctionPaths.lot(lot.id)}
        ogImage={lot.images[0]}
      />
      <div className="mx-auto w-full max-w-content px-4 pb-6 md:px-6 md:pb-12">
        <Crumbs
          crumbs={[
            { label: "Zem Auction", to: auctionPaths.home },
            ...(lot.category
              ? [{ label: named(lot.category), to: auctionPaths.lots({ category: lot.category }) }]
              : []),
            { label: title },
          ]}
        />
        <div className="grid grid-cols-1 gap-6 lg:grid-cols-[minmax(0,1fr)_380px] lg:grid-rows-[auto_1fr] lg:gap-x-8">
          <div>
            <LotGallery photos={lot.images} title={title} />
          </div>
          <div className="grid content-start gap-4 lg:row-span-2">
            <div className="flex items-start justify-between gap-3">
              <h1 className="min-w-0 text-pretty text-lg">{title}</h1>
              <ProductShareButton
                productKey={`auction:${lot.id}`}
                title={title}
                className="-mt-1.5 shrink-0 hover:underline"
              />
            </div>
            {isOpen && (
              <SiteStripe
                productKey={`auction:${lot.id}`}
                title={title}
                baseBdt={lot.currentBidBdt}
                imageUrl={lot.images[0] ?? null}
              />
            )}
            <LotPrice lot={lot} />
            <LotWatchButton lot={lot} />
            <div>
              <LotFacts lot={lot} now={now} />
              <BidderNotice {...shared} />
            </div>
            <div>
              <LotAction {...shared} onBid={openDialog} />
              <BidOutcome bid={placed} lot={lot} isOpen={isOpen} />
            </div>
            {canBid && (
              <button
                type="button"
                onClick={() => showSection("lot-questions")}
                className={buttonClass("plain")}
              >
                {t("Ask the seller a question", "বিক্রেতাকে প্রশ্ন করুন")}
              </button>
            )}
            <SellerBox sellerId={lot.sellerId} />
            <LotInformation lot={lot} isSeller={reader.isSeller} />
          </div>
          <div className="grid grid-cols-1 content-start gap-4">
            <LotDescription lot={lot} className={CARD} />
            {reader.isSeller && seller && (
              <div className={CARD}>
                <seller.SellerToolsPanel lot={lot} bids={bids.rows} />
              </div>
            )}
            <div className={CARD}>
              <LotQuestionsSection
                lot={lot}
                userId={userId}
                isSeller={reader.isSeller}
                isOpen={isOpen}
              />
            </div>
            <BidHistory bids={bids} userId={userId} canBid={canBid} className={CARD} />
            {mayCancel && staff && (
              <div className={CARD}>
                <staff.StaffCancelPanel lot={lot} />
              </div>
            )}
            <div className={CARD}>
              <ProductReviewsSection itemId={lot.id} />
            </div>
          </div>
        </div>
      </div>
      {canBid && <BidBar {...shared} onBid={() => openDialog("bid")} />}
      {dialog && userId && (
        <BidDialog
          {...shared}
          kind={dialog}
          onClose={() => setDialog(null)}
          onDone={(bid) => {
            // Storing the bid and closing the dialog belong together: the first makes the outcome
            // appear, the second removes the form. Plain closing skips the first step and leaves
            // no outcome.
            setPlaced(bid);
            setDialog(null);
          }}
        />
      )}
    </>
  );
}
