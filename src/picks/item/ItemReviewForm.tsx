/*
 * Collects a star rating, a text and photos for an item and sends them as one review. Everything
 * typed or picked lives in a draft, which outlasts a failed try and is cleared once the review is
 * accepted. Photos are checked as they are picked, rating and text when the form is sent, and both
 * kinds of problem share one message. `onDone` then tells the parent to move on.
 */
import { type FormEvent, useState } from "react";
import { useLang } from "../../base/lang";
import { usePhotoDraft } from "../../base/use-draft-files";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { ReviewPhotoPicker } from "../../order/ReviewPhotoPicker";
import { BusyButton } from "../../widgets/BusyButton";
import { Problem } from "../../widgets/FormError";
import { StarPicker } from "../../widgets/StarPicker";
import { TextArea } from "../../widgets/TextArea";
import { MAX_ITEM_REVIEW_PHOTO_BYTES, MAX_ITEM_REVIEW_PHOTOS } from "../item-review";
import { type GuestProof, sendItemReview } from "../submit-item-review";

/**
 * `guestProof` holds the order number and phone digits of a guest. It is null when there is no
 * such proof, and the order must then be found by the signed-in account.
 */
type ItemReviewFormProps = {
  itemId: string;
  guestProof: GuestProof | null;
  onDone: () => void;
};

/** Why a file can't be attached; empty when it can. */
function problemOf({ type, name, size }: File): Sentence {
  // Some browsers don't recognize an iPhone photo's type.
  if (!type.startsWith("image/") && !/\.hei[cf]$/i.test(name)) {
    return { en: "Photos must be images.", bn: "শুধু ছবি দেওয়া যাবে।" };
  }
  // Exactly 8 MB, 8,388,608 bytes, still passes.
  return size > MAX_ITEM_REVIEW_PHOTO_BYTES
    ? { en: "Each photo must be under 8 MB.", bn: "প্রতিটি ছবি ৮ MB-র কম হতে হবে।" }
    : "";
}

export function ItemReviewForm({ itemId, guestProof, onDone }: ItemReviewFormProps) {
  // The draft's key contains the item, so reviews of two items don't mix. A rating of 0 means that
  // no star is chosen yet, which `submit` relies on.
  const { draft, change, clear } = usePhotoDraft(`item review ${itemId}`, { rating: 0, text: "" });
  const { t } = useLang();
  const { rating, text, photos } = draft;
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();

  function changePhotos(next: File[]) {
    // Unfit files are dropped and the others kept. With a good photo, one of 9 MB and a PDF, the
    // photo stays and the message is about the PDF, the last problem found. A fit selection clears
    // the message.
    setProblem(next.map(problemOf).findLast(Boolean) ?? "");
    change({ photos: next.filter((photo) => !problemOf(photo)) });
  }

  function submit(event: FormEvent) {
    event.preventDefault();
    if (!rating) {
      return setProblem({ en: "Please select a star rating.", bn: "কয়টি তারা দেবেন, বেছে নিন।" });
    }
    if (!text.trim()) {
      return setProblem({
        en: "Please write a few words about your experience.",
        bn: "কেমন লাগল, দুই লাইন লিখুন।",
      });
    }
    run(async () => {
      setProblem("");
      const sent = await sendItemReview({ itemId, rating, text: text.trim(), photos, guestProof });
      if (!sent.ok) return setProblem(sent.reason);
      // Reached only after success, so a refused review keeps its rating, text and photos.
      clear();
      onDone();
    });
  }

  return (
    <form onSubmit={submit} className="grid max-w-xl gap-3 rounded-card border border-line p-4">
      <div>
        <p className="font-semibold text-sm">{t("Your rating", "আপনার রেটিং")}</p>
        <StarPicker
          label={t("Your rating", "আপনার রেটিং")}
          value={rating}
          onChange={(stars) => change({ rating: stars })}
        />
      </div>
      <TextArea
        rows={4}
        aria-label={t("Your review", "আপনার রিভিউ")}
        placeholder={t(
          "What did you like or dislike? How was the item's condition?",
          "কী ভালো লেগেছে, কী লাগেনি? পণ্যের অবস্থা কেমন ছিল?",
        )}
        value={text}
        onChange={(text) => change({ text })}
      />
      <ReviewPhotoPicker photos={photos} max={MAX_ITEM_REVIEW_PHOTOS} onChange={changePhotos} />
      <Problem text={problem} />
      <BusyButton
        type="submit"
        busy={busy}
        busyText={t("Submitting…", "পাঠানো হচ্ছে…")}
        className="justify-self-start"
      >
        {t("Submit Review", "রিভিউ দিন")}
      </BusyButton>
    </form>
  );
}
