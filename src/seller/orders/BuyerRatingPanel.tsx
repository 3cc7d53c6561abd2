/*
 * Shows the seller either the rating already given to a buyer or a form to give one. The panel
 * decides from the signed-in user, the order's status and the loaded rating which of the two
 * appears, if any. The form submits the rating and keeps any refusal on screen; it has no success
 * message, since the panel replaces it once the rating arrives.
 */
import { type FormEvent, useState } from "react";
import { useLang } from "../../base/lang";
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
  const { t, say } = useLang();
  const { user } = useAuthUser();
  // Both must hold: the viewer is this order's seller, and the order is completed.
  const isOffered = user?.uid === order.sellerId && order.status === "completed";
  // Hooks must run on every render, so an order that can't be rated passes null in place of its
  // id.
  const { value: given, loading } = useV4BuyerRating(isOffered ? order.id : null);
  // Waiting for the answer keeps the form from flashing up on an order that is already rated.
  if (!user || !isOffered || loading) return null;
  if (!given) return <RatingForm uid={user.uid} order={order} />;
  const { rating, comment } = given;
  return (
    <p className="wrap-anywhere">
      {t("You rated this buyer", "এই ক্রেতাকে আপনার রেটিং:")}{" "}
      {say(RATING_LEVEL_LABELS[ratingLevelOf(rating)])}
      {comment && `: "${comment}"`}
    </p>
  );
}

function RatingForm({ uid, order }: { uid: string; order: RateableOrder }) {
  const { t } = useLang();
  // Starts at "good", so a seller who touches nothing submits that level.
  const [rating, setRating] = useState<number>(RATING_LEVEL_STARS.good);
  // The draft is named after the order, so comments on two orders don't mix.
  const [comment, setComment] = useDraftText(`buyer rating ${order.id}`);
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();

  const submit = (event: FormEvent) => {
    event.preventDefault();
    run(async () => {
      setProblem("");
      const result = await submitV4BuyerRating({ uid }, order, rating, comment);
      // The draft is emptied only after a success; when the rating is refused, the text stays for
      // another try.
      if (result.ok) setComment("");
      else setProblem(result.reason);
    });
  };

  return (
    <form onSubmit={submit} className="grid max-w-xl gap-3 rounded-card border border-line p-4">
      <h2 className="text-base">
        {t("The buyer received the item — rate the buyer", "ক্রেতা পণ্য পেয়েছেন — তাঁকে রেটিং দিন")}
      </h2>
      <RatingLevelPicker
        label={t("Buyer rating", "ক্রেতার রেটিং")}
        value={rating}
        onChange={setRating}
      />
      <TextArea
        rows={2}
        aria-label={t("Comment about the buyer", "ক্রেতা নিয়ে মন্তব্য")}
        placeholder={t(
          "Optional comment, e.g. paid quickly, easy to deal with",
          "মন্তব্য (না দিলেও চলে), যেমন: তাড়াতাড়ি পেমেন্ট করেছেন",
        )}
        value={comment}
        onChange={setComment}
      />
      <Problem text={problem} />
      <BusyButton
        type="submit"
        busy={busy}
        busyText={t("Saving…", "সেভ হচ্ছে…")}
        className="justify-self-start"
      >
        {t("Submit rating", "রেটিং দিন")}
      </BusyButton>
    </form>
  );
}
