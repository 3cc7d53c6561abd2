/*
 * Shows the reply under a rating if there is one, and otherwise lets the rated member write it.
 * The typed text lives in a draft named after the order, goes out through the seller tool, and on
 * success moves into local state, so the reply shows at once without a new prop from the parent.
 * The returns are tried in turn: the answer, nothing for other people, the button that opens the
 * form, and the form itself.
 */
import { type FormEvent, useState } from "react";
import { useLang } from "../../base/lang";
import { useDraftText } from "../../base/use-draft-state";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { Problem } from "../../widgets/FormError";
import { TextArea } from "../../widgets/TextArea";
import { rememberReply } from "../member-ratings";
import { runAuctionSellerTool } from "../seller-tools";

/**
 * Counted after trimming, so " a " has length 1 and leaves the post button disabled.
 */
const MIN_LENGTH = 2;
/**
 * The field applies this to the text as typed, spaces at the ends included.
 */
const MAX_LENGTH = 500;

type RatingReplyBoxProps = {
  orderId: string;
  reply: string;
  /** The rated member, who can reply once; null for everybody else. */
  memberId: string | null;
};

/** The rated member's public reply, or the form to write it. */
export function RatingReplyBox({ orderId, reply, memberId }: RatingReplyBoxProps) {
  const { t } = useLang();
  const [posted, setPosted] = useState("");
  const [isOpen, setIsOpen] = useState(false);
  const [text, setText] = useDraftText(`rating reply ${orderId}`);
  const [error, setError] = useState<Sentence>("");
  const { busy, run } = useBusy();
  // An empty string means no reply in both places. What was just posted comes first, since the
  // prop may still be empty.
  const answer = posted || reply;

  const post = (event: FormEvent) => {
    event.preventDefault();
    run(async () => {
      setError("");
      const result = await runAuctionSellerTool({ op: "reply_rating", orderId, text: text.trim() });
      if (!result.ok) {
        // The form and its draft stay as they are, so the member can send the same text again.
        setError(result.reason);
        return;
      }
      setPosted(text.trim());
      // This empties the draft for later renders. The constant in this closure still holds the
      // sent text, which the next line relies on.
      setText("");
      if (memberId) rememberReply(memberId, orderId, text.trim());
    });
  };

  if (answer) {
    return (
      <p className="mt-1 whitespace-pre-line rounded-card bg-alt px-3 py-2 text-sm">
        <b>{t("Seller's reply:", "বিক্রেতার উত্তর:")}</b> {answer}
      </p>
    );
  }
  // The early returns must stay below the hooks, because React needs the same hooks in the same
  // order on each render.
  if (!memberId) return null;
  if (!isOpen) {
    return (
      <button
        type="button"
        onClick={() => setIsOpen(true)}
        className="min-h-11 justify-self-start font-semibold text-sm underline underline-offset-4 hover:no-underline"
      >
        {t("Reply", "উত্তর দিন")}
      </button>
    );
  }
  return (
    <form onSubmit={post} className="mt-1 grid gap-2">
      <TextArea
        rows={2}
        maxLength={MAX_LENGTH}
        aria-label={t("Your reply", "আপনার উত্তর")}
        placeholder={t(
          "Your reply is shown publicly under this rating.",
          "উত্তরটি এই রেটিংয়ের নিচে সবাই দেখবেন।",
        )}
        value={text}
        onChange={setText}
      />
      <div className="flex gap-2">
        <BusyButton
          type="submit"
          size="small"
          busy={busy}
          disabled={text.trim().length < MIN_LENGTH}
        >
          {t("Post reply", "উত্তর পাঠান")}
        </BusyButton>
        <button
          type="button"
          onClick={() => setIsOpen(false)}
          className={buttonClass("plain", "small")}
        >
          {t("Cancel", "বাতিল করুন")}
        </button>
      </div>
      <Problem text={error} />
    </form>
  );
}
