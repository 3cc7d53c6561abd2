/*
 * Loads one bid request by the id in the address and shows the sections that fit its state. The
 * outer component settles who is signed in and whether the request exists, and only then mounts
 * `BidView`. That view owns a single `step`, hands it to the sections that change the bid, and
 * prints its outcome in one place. Sections depend on the status and on the refund fields, so
 * several can be visible together.
 */
import { useParams } from "react-router";
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { PageFrame } from "../../frame/PageFrame";
import { formatYenRounded } from "../../lib/money";
import { whatsappLink } from "../../lib/phone";
import type { Sentence } from "../../lib/sentence";
import { cutText } from "../../lib/words";
import { SUPPORT_WHATSAPP_BD } from "../../order/support-numbers";
import { useAuthUser } from "../../platform/session";
import { Spinner } from "../../widgets/BusyButton";
import { ExternalLink } from "../../widgets/ExternalLink";
import { Problem } from "../../widgets/FormError";
import { SignInPrompt } from "../../widgets/SignInPrompt";
import { BackToZemBid } from "../BackToZemBid";
import type { BidRequest } from "../bid-request";
import { ENDED_BID_STATUSES, isOpenBid, mayCustomerCancel } from "../bid-steps";
import { useBidRequest } from "../live-bid-requests";
import { useBidStep } from "../use-bid-step";
import { BidRequestHistory } from "./BidRequestHistory";
import { BidSummary } from "./BidSummary";
import { CancelBid } from "./CancelBid";
import { DepositSection, MoreDeposit } from "./DepositSection";
import { EndedBox } from "./EndedBox";
import { RaiseMax } from "./RaiseMax";
import { WonSection } from "./WonSection";

/** The page of one bid request. */
export function ZemBidDetailPage() {
  const { id = "" } = useParams();
  const { t } = useLang();
  const { user, loading: isUserUnknown } = useAuthUser();
  // While no user is known, this passes null in place of the id, so the request is looked up only
  // for somebody who is signed in.
  const { value: bid, loading } = useBidRequest(user && id);
  // The order of the cases prevents false messages. The sign-in prompt waits until it is certain
  // that there is no user, and "not found" comes last, after loading. The key on `BidView` gives
  // another bid a fresh view, without the typed text or the outcome of the previous one.
  return (
    <PageFrame activeService="auction">
      <PrivateHead
        title={bid ? `${cutText(bid.title, 50)} — Zem Bid | Zemora` : "Zem Bid | Zemora"}
      />
      <div className="mx-auto grid w-full max-w-3xl grid-cols-1 gap-5 px-4 pt-2 pb-10 md:px-6">
        <BackToZemBid />
        {!isUserUnknown && !user ? (
          <SignInPrompt
            title={t("Sign in to see this bid.", "এই বিড দেখতে সাইন ইন করুন।")}
            action={t("Sign in", "সাইন ইন")}
          />
        ) : isUserUnknown || loading ? (
          <p role="status" className="flex items-center justify-center gap-2 py-16 text-muted">
            <Spinner />
            {t("Loading…", "লোড হচ্ছে…")}
          </p>
        ) : bid ? (
          <BidView key={bid.id} bid={bid} />
        ) : (
          <h1 className="py-16 text-center text-lg">
            {t("We couldn't find this bid request.", "বিড রিকোয়েস্টটি পাওয়া যায়নি।")}
          </h1>
        )}
      </div>
    </PageFrame>
  );
}

function BidView({ bid }: { bid: BidRequest }) {
  const { t, say } = useLang();
  // The outcome is kept apart because a successful step can remove the section that started it.
  // Paying the deposit, for instance, makes the bid active and `DepositSection` disappears, yet
  // the confirmation must stay readable.
  const { outcome, ...step } = useBidStep();
  const { id, status, title } = bid;
  // The title is cut to 60 characters, and the first 8 of the id help to tell bids with similar
  // titles apart.
  const question = `Hi Zemora, about my Zem Bid "${cutText(title, 60)}" (${id.slice(0, 8)})`;
  const progress = progressOf(bid);
  // `EndedBox` also appears when a refund is due or done, whatever the status, so a won bid can
  // show it below `WonSection`. `MoreDeposit` needs an open bid as well as a wanted maximum, so a
  // leftover wish on an ended bid asks for no money.
  return (
    <>
      <BidSummary bid={bid} />
      {status === "awaiting_deposit" && <DepositSection bid={bid} step={step} />}
      {progress && <p>{say(progress)}</p>}
      {isOpenBid(bid) && <RaiseMax bid={bid} step={step} />}
      {isOpenBid(bid) && bid.wantedMaxJpy && (
        <MoreDeposit bid={bid} step={step} wantedJpy={bid.wantedMaxJpy} />
      )}
      {status === "won" && <WonSection bid={bid} />}
      {(ENDED_BID_STATUSES.includes(status) || bid.refundDue || bid.refundedTo) && (
        <EndedBox bid={bid} step={step} />
      )}
      {outcome.ok ? (
        outcome.text && (
          <p role="status" className="font-medium text-sm text-success">
            {say(outcome.text)}
          </p>
        )
      ) : (
        <Problem text={outcome.text} />
      )}
      <BidRequestHistory bid={bid} />
      <div className="flex flex-wrap items-center justify-between gap-x-6 gap-y-2 border-line border-t pt-2">
        <ExternalLink
          href={whatsappLink(SUPPORT_WHATSAPP_BD, question)}
          className="inline-flex min-h-11 items-center font-medium text-sm underline underline-offset-2"
        >
          {t("Questions? WhatsApp Zemora", "প্রশ্ন আছে? WhatsApp-এ মেসেজ করুন")}
        </ExternalLink>
        {mayCustomerCancel(bid) && <CancelBid id={id} step={step} />}
      </div>
    </>
  );
}

/** What Zemora is currently doing for the customer. */
function progressOf({ status, maxBidJpy, liveLotKey, liveWinner }: BidRequest): Sentence | null {
  const max = formatYenRounded(maxBidJpy);
  if (status === "bid_placed") {
    return {
      en: `Zemora has placed your bid (max ${max}). We'll tell you the result as soon as it ends.`,
      bn: `Zemora আপনার বিড দিয়েছে (ম্যাক্স ${max})। শেষ হলেই ফল জানাব।`,
    };
  }
  // For the remaining statuses, such as "awaiting_deposit" or "outbid", there is no progress line.
  if (status !== "active") return null;
  // Customers are still bidding against each other only if there is a lot key and no winner yet.
  // Without a key, or once this request has won that round, the next bid is Zemora's in Japan.
  return liveLotKey && !liveWinner
    ? {
        en: `Deposit received — your max ${max} is in the Zemora bidding.`,
        bn: `ডিপোজিট পেয়েছি — আপনার ম্যাক্স ${max} Zemora-র বিডিংয়ে আছে।`,
      }
    : {
        en: `Deposit received. Zemora will bid for you up to ${max} before the auction ends.`,
        bn: `ডিপোজিট পেয়েছি। নিলাম শেষ হওয়ার আগে Zemora আপনার হয়ে ${max} পর্যন্ত বিড করবে।`,
      };
}
