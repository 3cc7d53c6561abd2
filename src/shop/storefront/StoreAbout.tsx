/*
 * Presents what a seller says about the store, next to the terms of buying and the ratings. The
 * reviews are passed on untouched to `SellerReviews`, which deals with their loading and with an
 * empty list. The seller's texts may be blank: a blank description gets a substitute sentence, a
 * blank note disappears.
 */
import { useLang } from "../../base/lang";
import type { OrderReview } from "../../order/order-review";
import type { LiveList } from "../../platform/live";
import { SellerReviews } from "../reviews/SellerReviews";
import type { SellerStore } from "../seller-store";

/** The id of the section with the reviews. */
export const RATINGS_ID = "ratings";

type StoreAboutProps = { store: SellerStore; reviews: LiveList<OrderReview> };

/** The seller's description, terms and ratings. */
export function StoreAbout({ store, reviews }: StoreAboutProps) {
  const { t } = useLang();
  // On small screens the parts follow in source order: description, notes, ratings. On large ones
  // the notes fill a second column across both rows. The first row is only as tall as the
  // description and the second takes the rest, so tall notes don't open a gap between the
  // description and the ratings.
  return (
    <div className="grid grid-cols-1 items-start gap-x-12 gap-y-10 pt-2 lg:grid-cols-[minmax(0,1fr)_22rem] lg:grid-rows-[auto_1fr]">
      <section className="max-w-2xl">
        <h2 className="text-lg">
          {t(
            `About ${store.displayName || "this store"}`,
            `${store.displayName || "এই স্টোর"} সম্পর্কে`,
          )}
        </h2>
        <p className="mt-3 whitespace-pre-line leading-7">
          {store.description.trim() ||
            t("The seller hasn’t written a bio yet.", "বিক্রেতা এখনো কিছু লেখেননি।")}
        </p>
      </section>
      <div className="grid gap-3 lg:row-span-2">
        <Note title={t("Delivery", "ডেলিভারি")} text={store.deliveryNote} />
        <Note title={t("Store policy", "স্টোরের নিয়ম")} text={store.storeNote} />
        <Note
          title={t("Buying on Zemora", "Zemora থেকে কেনা")}
          text={t(
            "You pay Zemora, not the seller, or the courier with cash on delivery. Zemora follows the order until it reaches you.",
            "পেমেন্ট করবেন Zemora-কে, বিক্রেতাকে নয়; ক্যাশ অন ডেলিভারিতে কুরিয়ারকে। পণ্য হাতে পাওয়া পর্যন্ত Zemora অর্ডারের খোঁজ রাখে।",
          )}
        />
      </div>
      <section id={RATINGS_ID} className="scroll-mt-4 md:scroll-mt-44">
        <h2 className="text-lg">{t("What buyers say", "ক্রেতারা যা বলেন")}</h2>
        <SellerReviews reviews={reviews} />
      </section>
    </div>
  );
}

/**
 * For a blank text, `&&` yields an empty string, which React renders as nothing, so no box with a
 * lone title remains. The trimming inside matters because `whitespace-pre-line` would show line
 * breaks at the start as empty lines.
 */
const Note = ({ title, text }: { title: string; text: string }) =>
  text.trim() && (
    <section className="rounded-card border border-line p-4">
      <h3 className="text-base">{title}</h3>
      <p className="mt-1 whitespace-pre-line text-muted text-sm">{text.trim()}</p>
    </section>
  );
