/*
 * Lets the buyer rate an order, comment and add photos, then submits the review. What is entered
 * lives in the draft passed in as `typed`, so closing the form doesn't lose it; just the problem
 * text and the busy state are local. The module that sends the review is loaded separately, and
 * submitting is possible once it has arrived.
 */
import { type FormEvent, useState } from "react";
import { useLang } from "../../base/lang";
import type { PhotoDraft } from "../../base/use-draft-files";
import { useBusy, useLazyModule } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { MAX_REVIEW_LENGTH, reviewerName } from "../../order/order-review";
import { ReviewPhotoPicker } from "../../order/ReviewPhotoPicker";
import type { ReviewableOrder } from "../../order/submit-review";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { Problem } from "../../widgets/FormError";
import { StarPicker } from "../../widgets/StarPicker";
import { TextArea } from "../../widgets/TextArea";
import { RatingLevelPicker } from "./RatingLevelPicker";

/** The code that resizes and uploads photos; it loads while the buyer writes. */
const loadSender = () => import("../../order/submit-review");

type OrderReviewFormProps = {
  order: ReviewableOrder;
  uid: string;
  buyerName: string;
  /**
   * Owned by the parent, which also opens and closes the form through the draft's `isOpen`.
   */
  typed: PhotoDraft<{ isOpen: boolean; rating: number; comment: string }>;
  onClose: () => void;
};

export function OrderReviewForm({
  order,
  uid,
  buyerName,
  typed: { draft, change, clear },
  onClose,
}: OrderReviewFormProps) {
  const { rating, comment, photos } = draft;
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();
  const { t } = useLang();
  // Loading starts with the first render, not with the click on submit, so the buyer seldom has to
  // wait for it.
  const sender = useLazyModule(loadSender, true);

  const submit = (event: FormEvent) => {
    event.preventDefault();
    // The button is disabled until then as well; this check also tells the compiler that `sender`
    // is loaded in the code below.
    if (!sender) return;
    run(async () => {
      // Clears the reason of an earlier refusal before trying again.
      setProblem("");
      const result = await sender.submitV4Review({ uid }, order, {
        rating,
        comment,
        photos,
        buyerName,
      });
      // Success drops the whole draft. A refusal leaves stars, comment and photos in place, so the
      // buyer can submit again without entering them anew.
      if (result.ok) clear();
      else setProblem(result.reason);
    });
  };

  // Both pickers report stars, so the draft holds a number of stars even for auction orders, where
  // the buyer chooses a level.
  const setRating = (stars: number) => change({ rating: stars });
  // Auction orders are rated by level and other orders by stars. The note about the homepage
  // appears once at least one photo is chosen, before anything is uploaded. The busy text depends
  // on the photos too, since uploading them is part of submitting. Cancel is a plain button:
  // without its type it would submit the form.
  return (
    <form onSubmit={submit} className="grid max-w-xl gap-3 rounded-card border border-line p-4">
      {/* Stands where the button was that opened the form: the stars must not be there. */}
      <p className="text-muted text-sm">
        {t(
          "Everyone can read your review. It shows your first name only:",
          "রিভিউটি সবাই পড়তে পারবেন। শুধু আপনার নামের প্রথম অংশ দেখা যাবে:",
        )}{" "}
        <b className="text-ink">{reviewerName(buyerName)}</b>
        {t(".", "।")}
      </p>
      {order.kind === "auction" ? (
        <RatingLevelPicker
          label={t("Rate the seller", "বিক্রেতাকে রেটিং দিন")}
          value={rating}
          onChange={setRating}
        />
      ) : (
        <StarPicker label={t("Rating", "রেটিং")} value={rating} onChange={setRating} />
      )}
      <TextArea
        rows={2}
        aria-label={t("Comment", "মন্তব্য")}
        placeholder={t(
          "Say something about this order (optional)",
          "অর্ডারটি কেমন ছিল, লিখুন (ঐচ্ছিক)",
        )}
        maxLength={MAX_REVIEW_LENGTH}
        value={comment}
        onChange={(text) => change({ comment: text })}
      />
      <ReviewPhotoPicker photos={photos} onChange={(next) => change({ photos: next })} />
      {photos.length > 0 && (
        <p className="text-muted text-sm">
          {t(
            "Photos of the item you got help other buyers. Zemora may show them with your first name on the homepage.",
            "আপনার পাওয়া পণ্যের ছবি অন্য ক্রেতাদের কাজে লাগে। Zemora ছবিগুলো আপনার নামের প্রথম অংশসহ হোমপেজে দেখাতে পারে।",
          )}
        </p>
      )}
      <div className="flex flex-wrap gap-2">
        <BusyButton
          type="submit"
          busy={busy}
          disabled={!sender}
          busyText={
            photos.length > 0
              ? t("Uploading photos…", "ছবি আপলোড হচ্ছে…")
              : t("Submitting…", "পাঠানো হচ্ছে…")
          }
        >
          {t("Submit review", "রিভিউ পাঠান")}
        </BusyButton>
        <button type="button" onClick={onClose} className={buttonClass("plain")}>
          {t("Cancel", "বাতিল করুন")}
        </button>
      </div>
      <Problem text={problem} />
    </form>
  );
}
