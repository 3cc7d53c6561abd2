/*
 * Puts the bid page together and holds the state that its parts share. A link from the address, or
 * one kept from before signing in, is read on opening; later ones come from the link form. The
 * auction that was read, the clock, the customer's own requests and the typed values decide at
 * each render what is shown: the bid fields, an earlier bid, or the reason why it is too late.
 * Contact fields and the send button need both an open lot and a signed-in user, while a visitor
 * gets the estimate and a sign-in prompt.
 */
import { ShieldCheck } from "lucide-react";
import { useEffect, useEffectEvent, useState } from "react";
import { Link, useSearchParams } from "react-router";
import { useKnownContact } from "../../account/known-contact";
import { useHistoryState } from "../../base/history-state";
import { useLang } from "../../base/lang";
import { auctionPaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { useDraftText } from "../../base/use-draft-state";
import { PageFrame } from "../../frame/PageFrame";
import { sessionStore } from "../../lib/browser-storage";
import { useNow } from "../../lib/hooks";
import { SECOND_MS } from "../../lib/time";
import { parseTypedYen } from "../../lib/typed-numbers";
import { useAuthUser } from "../../platform/session";
import { estimateBid } from "../../pricing/bid-pricing";
import { useMasterPricing } from "../../pricing/stored-pricing";
import { type ContactValues, checkContactFields } from "../../proxy/contact-fields";
import { Skeleton } from "../../widgets/ListStates";
import type { BidRequest } from "../bid-request";
import { isOpenBid } from "../bid-steps";
import { useMyBidRequests } from "../live-bid-requests";
import { ZemBidLiveLots } from "../live-lots/ZemBidLiveLots";
import { OwnBid } from "../lot/OwnBid";
import { tooLateReason } from "../too-late-reason";
import { BidderDetails, PENDING_LINK_KEY, SignInToBid } from "./BidderDetails";
import { BidEstimateBox } from "./BidEstimateBox";
import { BidFields } from "./BidFields";
import { firstChoice, readBidChoice } from "./bid-choice";
import { LotCard } from "./LotCard";
import { LotLinkForm } from "./LotLinkForm";
import { MyBidRequests } from "./MyBidRequests";
import { SendBid } from "./SendBid";
import { useLotReader } from "./use-lot-reader";
import { ZemBidHero } from "./ZemBidHero";

/** The page on which customers ask Zemora to bid for them in Japan. */
export function ZemBidPage() {
  const [search] = useSearchParams();
  const { pricing } = useMasterPricing();
  // Read once and kept in state, because the effect below removes the key; a later render would
  // find nothing and lose the link.
  const [pending] = useState(() => sessionStore.get(PENDING_LINK_KEY));
  const sent = search.get("url");
  // With `||`, an empty url parameter falls back to the kept link as well.
  const link = sent || pending || "";
  useEffect(() => {
    // Makes the kept link good for one visit. The sign-in prompt stores it again if the visitor is
    // still signed out when a lot is shown.
    if (!sent) sessionStore.remove(PENDING_LINK_KEY);
  }, [sent]);

  // The key remounts the form when the link in the address changes. It then starts with fresh
  // state and reads the new lot; without the key, the form would keep the old one, as it reads
  // firstLink only on mounting.
  const form = <BidRequestForm key={link} firstLink={link} />;
  return (
    <PageFrame activeService="auction">
      <SeoHead
        title="Bid on Yahoo! Auctions & Mercari from Bangladesh — Zem Bid | Zemora"
        description="Paste a Yahoo! Auctions or Mercari auction link, set your max bid and Zemora bids for you from Japan. See the full Taka price before you bid. Deposit refunded if you don't win."
        canonical={auctionPaths.japan}
      />
      <ZemBidHero {...pricing.bid} />
      {/* With a link to a lot, the form comes first. */}
      {link && form}
      <ZemBidLiveLots />
      {!link && form}
    </PageFrame>
  );
}

/**
 * Stores only what was typed, chosen or read. The obstacle, the earlier bid, the problems and the
 * estimate are worked out from that at each render, so they can't fall out of step with each
 * other.
 */
function BidRequestForm({ firstLink }: { firstLink: string }) {
  const { user } = useAuthUser();
  const known = useKnownContact(user);
  const { pricing } = useMasterPricing();
  // Makes the page check again whether the lot is still open, without a reload. The closing can
  // therefore show up to 30 seconds late.
  const now = useNow(30 * SECOND_MS);
  const [link, setLink] = useState(firstLink);
  // Kept in the history entry rather than in plain state, so it can outlast a visit to another
  // page and back.
  const [choice, setChoice] = useHistoryState("zem bid", readBidChoice);
  // Holds only the fields that the customer has edited, so a saved contact that loads later still
  // fills the others.
  const [typed, setTyped] = useState<Partial<ContactValues>>({});
  // The key uses the link that the form was opened with. It stays the same when another link is
  // pasted, so the note isn't swapped while the form is in use.
  const [note, setNote] = useDraftText(`bid note ${firstLink}`);
  const [showErrors, setShowErrors] = useState(false);
  const reader = useLotReader((auction) => {
    // Keeps the typed values when the visitor returns to the same lot.
    if (choice.url !== auction.lot.url) setChoice(firstChoice(auction, pricing));
  });

  // An effect event sees the current reader without being a dependency, so the effect below can
  // run once on mounting and not after every render. It calls read even when firstLink is empty.
  const begin = useEffectEvent(() => reader.read(firstLink));
  useEffect(() => {
    begin();
  }, []);

  const { auction, isReading, problem } = reader;
  const lot = auction?.lot;
  // Null has two meanings here: no auction yet, or an auction without an obstacle. Code that needs
  // the difference must look at `auction` too.
  const obstacle = auction && tooLateReason(auction.lot, auction.live, now);
  const own = useEarlierBid(user?.uid, lot?.url);
  // The auction if a new bid can be made on it, otherwise null. Everything that leads to a new
  // request hangs on this: the contact fields, the sign-in prompt, the estimate and the send
  // button.
  const open = obstacle === null && !own ? auction : null;
  // Text that can't be read as an amount counts as 0, which keeps the send button disabled.
  const maxBidJpy = parseTypedYen(choice.max) ?? 0;
  const { category } = choice;
  // Edits win over the saved contact, even when emptied: a saved phone number with a typed ""
  // gives "", so a cleared field doesn't fill itself again.
  const contact = { ...known, ...typed };
  // Has an entry for each field with a problem, so an object without keys means that the contact
  // is complete.
  const problems = checkContactFields(contact);
  // Uses the exchange rate that came with the auction, not one from the pricing. The result is
  // null while no new bid can be made.
  const estimate =
    open && estimateBid(pricing, maxBidJpy, category, open.rate, open.lot.winnerPaysShipping);

  return (
    <div className="mx-auto grid w-full max-w-content grid-cols-1 items-start gap-6 px-4 py-6 md:px-6 md:py-8 lg:grid-cols-[minmax(0,1fr)_23rem] lg:gap-8">
      <div className="grid min-w-0 gap-6">
        <LotLinkForm
          link={link}
          onChange={setLink}
          onRead={reader.read}
          isReading={isReading}
          problem={problem}
        />
        {isReading && <LotSkeleton />}
        {auction && (
          <LotCard auction={auction} obstacle={obstacle} now={now}>
            {own ? (
              <OwnBid bid={own} isLive={auction.live !== null} />
            ) : (
              <BidFields
                choice={choice}
                onChange={(change) => setChoice({ ...choice, ...change })}
                leastJpy={auction.lot.minMaxBidJpy}
                showErrors={showErrors}
              />
            )}
          </LotCard>
        )}
        {open && user && (
          <BidderDetails
            contact={contact}
            onContact={(change) => setTyped({ ...typed, ...change })}
            problems={problems}
            showErrors={showErrors}
            note={note}
            onNote={setNote}
          />
        )}
        {open && !user && <SignInToBid link={lot?.url ?? link} />}
      </div>
      <div className="grid min-w-0 gap-4 lg:sticky lg:top-44 lg:row-span-2">
        <BidEstimateBox
          hasLot={open !== null}
          estimate={estimate}
          maxBidJpy={maxBidJpy}
          terms={pricing.bid}
        >
          {open && user && (
            <SendBid
              wish={{
                url: open.lot.url,
                maxBidJpy,
                category,
                note,
                name: contact.name.trim(),
                phone: contact.phone.trim(),
                address: contact.address.trim(),
              }}
              leastJpy={open.lot.minMaxBidJpy}
              winPayDays={pricing.bid.winPayDays}
              isContactComplete={Object.keys(problems).length === 0}
              onTry={() => setShowErrors(true)}
              onSent={() => setNote("")}
            />
          )}
        </BidEstimateBox>
        <DealAlertCard />
        <TrustNote />
      </div>
      {user && <MyBidRequests uid={user.uid} />}
    </div>
  );
}

/**
 * The customer's earlier request for the same lot, which they can raise instead of sending a
 * second one.
 */
function useEarlierBid(uid: string | undefined, url: string | undefined): BidRequest | undefined {
  // Passed as a function, so the time is taken on mounting and then stays fixed for the life of
  // the form.
  const [openedAt] = useState(Date.now);
  const { rows } = useMyBidRequests(uid);
  // The time check leaves out the request that is just being sent. Without it, that request could
  // turn up in the live rows and replace the fields before the page moves on. For a form opened at
  // 10:00, a bid from 9:00 counts and one from 10:05 doesn't. Before a lot is read, `url` is
  // undefined and nothing matches.
  return rows.find((bid) => bid.url === url && isOpenBid(bid) && bid.createdAt < openedAt);
}

/**
 * Copies the layout of the card's head, so little moves when the lot arrives: size-24 is 6rem, or
 * 96 pixels at the usual root size, like the card's thumbnail.
 */
const LotSkeleton = () => (
  <div aria-hidden="true" className="flex gap-4 rounded-card border border-line p-4 md:p-5">
    <Skeleton className="size-24 shrink-0" />
    <div className="grid grow content-start gap-3">
      <Skeleton className="h-5" />
      <Skeleton className="h-4 w-1/2" />
    </div>
  </div>
);

/**
 * Stands in the side column with or without a lot, as does the note below, so neither may rely on
 * an auction having been read.
 */
function DealAlertCard() {
  const { t } = useLang();
  return (
    <Link
      to={auctionPaths.dealAlerts}
      className="grid gap-1 rounded-card border border-line p-4 text-sm hover:bg-alt"
    >
      <b className="text-base">{t("Looking for something specific?", "নির্দিষ্ট কিছু খুঁজছেন?")}</b>
      <span className="text-muted">
        {t(
          "Save a deal alert — we tell you when it appears on Yahoo! Auctions or Mercari under your budget.",
          "একটি ডিল অ্যালার্ট সেভ করুন — আপনার বাজেটের মধ্যে Yahoo! Auctions বা Mercari-তে এলেই জানাব।",
        )}
      </span>
      <span className="font-semibold text-auction-ink">
        {t("Set a deal alert →", "ডিল অ্যালার্ট দিন →")}
      </span>
    </Link>
  );
}

function TrustNote() {
  const { t } = useLang();
  return (
    <p className="flex gap-3 px-1 text-muted text-sm">
      <ShieldCheck size={20} aria-hidden="true" className="shrink-0 text-success" />
      {t(
        "Zemora bids from its own verified Japanese account, pays the seller in Japan, checks the item and ships it to Bangladesh. You never need a Japanese account or card.",
        "Zemora নিজের ভেরিফায়েড জাপানি অ্যাকাউন্ট থেকে বিড করে, জাপানে বিক্রেতাকে টাকা দেয়, পণ্য চেক করে বাংলাদেশে পাঠায়। আপনার জাপানি অ্যাকাউন্ট বা কার্ড লাগবে না।",
      )}
    </p>
  );
}
