/*
 * Checks and sends the bid request. Each press first tells the page to show the field errors, then
 * looks for the first thing missing and stops there with a message. If nothing is missing, the
 * request is created, the page is told, the order is tracked and the customer is taken to the new
 * request. The agreement and the message are kept here; everything else comes from the page.
 */
import { useState } from "react";
import { useNavigate } from "react-router";
import { useLang } from "../../base/lang";
import { auctionPaths } from "../../base/paths";
import { trackEvent } from "../../base/track-event";
import { useBusy } from "../../lib/hooks";
import { formatYenRounded } from "../../lib/money";
import { toBengaliDigits } from "../../lib/numbers";
import type { Sentence } from "../../lib/sentence";
import { BusyButton } from "../../widgets/BusyButton";
import { Checkbox } from "../../widgets/Checkbox";
import { FormError } from "../../widgets/FormError";
import { createBidRequest } from "../change-bid-request";
import type { NewBidRequest } from "../operations";
import { CONTACT_ID } from "./BidderDetails";

type SendBidProps = {
  /**
   * Built anew by the page at each render from the current fields, with the contact values already
   * trimmed.
   */
  wish: NewBidRequest;
  /** The lowest maximum that Zemora accepts. */
  leastJpy: number;
  winPayDays: number;
  isContactComplete: boolean;
  /** Called on every attempt to send; the fields then show their errors. */
  onTry: () => void;
  onSent: () => void;
};

/** The rules of the deposit, and the button that sends the bid request. */
export function SendBid({
  wish,
  leastJpy,
  winPayDays,
  isContactComplete,
  onTry,
  onSent,
}: SendBidProps) {
  const { t } = useLang();
  const navigate = useNavigate();
  const { busy, run } = useBusy();
  const [hasAgreed, setHasAgreed] = useState(false);
  const [problem, setProblem] = useState<Sentence>("");
  // The button stays disabled while this is 0 or below leastJpy. With a least of 5,000, a maximum
  // of 4,999 can't be sent and 5,000 can.
  const { maxBidJpy } = wish;
  const max = formatYenRounded(maxBidJpy);

  // Returns the first obstacle only, or an empty string if there is none. Besides returning a
  // message, it scrolls to the contact section when that is incomplete, so it belongs in an
  // attempt to send and not in rendering.
  function missing(): Sentence {
    if (maxBidJpy === 0) {
      return {
        en: "Write your max (top) bid in yen.",
        bn: "আপনার সর্বোচ্চ বিড ইয়েনে লিখুন।",
      };
    }
    if (!isContactComplete) {
      document.getElementById(CONTACT_ID)?.scrollIntoView({ behavior: "smooth", block: "center" });
      return {
        en: "Fill in your name, phone and delivery address first.",
        bn: "আগে নাম, ফোন আর ডেলিভারি ঠিকানা লিখুন।",
      };
    }
    return hasAgreed
      ? ""
      : {
          en: "Please tick the box to agree to the deposit rules.",
          bn: "ডিপোজিটের নিয়মে রাজি হলে বক্সে টিক দিন।",
        };
  }

  async function send() {
    // Comes before the check, so the fields show their errors even when the attempt ends right
    // below.
    onTry();
    const first = missing();
    // Set even when empty, which clears the message of an earlier attempt.
    setProblem(first);
    if (first) return;
    const sent = await createBidRequest(wish);
    // On a refusal the customer stays here with note and fields intact, and can try again.
    if (!sent.ok) return setProblem(sent.reason);
    // Reached only after the request was created, because the page clears the saved note here.
    onSent();
    // The tracked value is the deposit in taka, not the maximum bid in yen.
    trackEvent({ name: "order_placed", kind: "auction", valueBdt: sent.data.depositBdt });
    navigate(auctionPaths.japanBid(sent.data.id));
  }

  return (
    <div className="mt-2 grid gap-3">
      <Checkbox checked={hasAgreed} onChange={setHasAgreed}>
        {t(
          `If Zemora wins, I will pay the rest within ${winPayDays} days. If I don't, the deposit is kept (it covers the penalty on Zemora's Japanese account).`,
          `Zemora জিতলে আমি ${toBengaliDigits(winPayDays)} দিনের মধ্যে বাকি টাকা দেব। না দিলে ডিপোজিট ফেরত পাব না (Zemora-র জাপানি অ্যাকাউন্টের জরিমানা এতে মেটে)।`,
        )}
      </Checkbox>
      <FormError text={problem} />
      <BusyButton
        busy={busy}
        disabled={maxBidJpy < leastJpy || maxBidJpy === 0}
        color="auction"
        onClick={() => run(send)}
      >
        {t(`Ask Zemora to bid up to ${max}`, `Zemora ${max} পর্যন্ত বিড করুক`)}
      </BusyButton>
    </div>
  );
}
