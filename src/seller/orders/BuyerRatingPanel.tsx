import { type FormEvent, useState } from "react";
import { useDraftText } from "../../base/use-draft-state";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { type RateableOrder, submitV4BuyerRating, useV4BuyerRating } from "../../order/rate-buyer";
import { RATING_LEVEL_LABELS, RATING_LEVEL_STARS, ratingLevelOf } from "../../order/rating-levels";
import { useAuthUser } from "../../platform/session";
import { RatingLevelPicker } from "../../shop/reviews/RatingLevelPicker";
import { BusyButton } from "../../widgets/BusyButton";
import { Problem } from "../../widgets/FormError";
import { TextArea } from "../../widgets/TextArea";

/** The seller's rating of a completed order's buyer, or the form to write it. */
export function BuyerRatingPanel({ order }: { order: RateableOrder }) {
  const { user } = useAuthUser();
  const isOffered = user?.uid === order.sellerId && order.status === "completed";
  const { value: given, loading } = useV4BuyerRating(isOffered ? order.id : null);
  if (!user || !isOffered || loading) return null;
  if (!given) return <RatingForm uid={user.uid} order={order} />;
  const { rating, comment } = given;
  return (
    <p className="wrap-anywhere">
      You rated this buyer {RATING_LEVEL_LABELS[ratingLevelOf(rating)].en}
      {comment && `: "${comment}"`}
    </p>
  );
}

function RatingForm({ uid, order }: { uid: string; order: RateableOrder }) {
  const [rating, setRating] = useState<number>(RATING_LEVEL_STARS.good);
  const [comment, setComment] = useDraftText(`buyer rating ${order.id}`);
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();

  const submit = (event: FormEvent) => {
    event.preventDefault();
    run(async () => {
      setProblem("");
      const result = await submitV4BuyerRating({ uid }, order, rating, comment);
      if (result.ok) setComment("");
      else setProblem(result.reason);
    });
  };

  return (
    <form onSubmit={submit} className="grid max-w-xl gap-3 rounded-card border border-line p-4">
      <h2 className="text-base">The buyer received the item — rate the buyer</h2>
      <RatingLevelPicker label="Buyer rating" value={rating} onChange={setRating} />
      <TextArea
        rows={2}
        aria-label="Comment about the buyer"
        placeholder="Optional comment, e.g. paid quickly, easy to deal with"
        value={comment}
        onChange={setComment}
      />
      <Problem text={problem} />
      <BusyButton type="submit" busy={busy} busyText="Saving…" className="justify-self-start">
        Submit rating
      </BusyButton>
    </form>
  );
}
