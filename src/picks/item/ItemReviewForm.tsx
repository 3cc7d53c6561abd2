import { type FormEvent, useState } from "react";
import { useTypedTexts } from "../../base/use-typed-state";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { ReviewPhotoPicker } from "../../order/reviews/ReviewPhotoPicker";
import { BusyButton } from "../../widgets/BusyButton";
import { fieldClass } from "../../widgets/Field";
import { Problem } from "../../widgets/FormError";
import { StarPicker } from "../../widgets/StarPicker";
import { MAX_ITEM_REVIEW_PHOTO_BYTES, MAX_ITEM_REVIEW_PHOTOS } from "../item-review";
import { type GuestProof, sendItemReview } from "../submit-item-review";

type ItemReviewFormProps = {
  itemId: string;
  guestProof: GuestProof | null;
  onDone: () => void;
};

/** Why a file can't go along; empty when it can. */
function problemOf({ type, name, size }: File): string {
  // Some browsers don't know what an iPhone's photo is.
  if (!type.startsWith("image/") && !/\.hei[cf]$/i.test(name)) return "Photos must be images.";
  return size > MAX_ITEM_REVIEW_PHOTO_BYTES ? "Each photo must be under 8 MB." : "";
}

export function ItemReviewForm({ itemId, guestProof, onDone }: ItemReviewFormProps) {
  // Phones may drop the page while their camera is open.
  const { typed, type, forget } = useTypedTexts("item review", { rating: "", text: "" });
  const rating = Number(typed.rating);
  const { text } = typed;
  const [photos, setPhotos] = useState<File[]>([]);
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();

  function changePhotos(next: File[]) {
    setProblem(next.map(problemOf).findLast(Boolean) ?? "");
    setPhotos(next.filter((photo) => !problemOf(photo)));
  }

  function submit(event: FormEvent) {
    event.preventDefault();
    if (!rating) return setProblem("Please select a star rating.");
    if (!text.trim()) return setProblem("Please write a few words about your experience.");
    run(async () => {
      setProblem("");
      const sent = await sendItemReview({ itemId, rating, text: text.trim(), photos, guestProof });
      if (!sent.ok) return setProblem(sent.reason);
      forget();
      onDone();
    });
  }

  return (
    <form onSubmit={submit} className="grid max-w-xl gap-3 rounded-card border border-line p-4">
      <div>
        <p className="font-semibold text-sm">Your rating</p>
        <StarPicker
          label="Your rating"
          value={rating}
          onChange={(stars) => type({ rating: String(stars) })}
        />
      </div>
      <textarea
        rows={4}
        aria-label="Your review"
        placeholder="What did you like or dislike? How was the item's condition?"
        value={text}
        onChange={({ target }) => type({ text: target.value })}
        className={`${fieldClass} h-auto! py-2`}
      />
      <ReviewPhotoPicker photos={photos} max={MAX_ITEM_REVIEW_PHOTOS} onChange={changePhotos} />
      <Problem text={problem} />
      <BusyButton type="submit" busy={busy} busyText="Submitting…" className="justify-self-start">
        Submit Review
      </BusyButton>
    </form>
  );
}
