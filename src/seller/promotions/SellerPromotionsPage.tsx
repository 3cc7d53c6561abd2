/*
 * Shows the seller's promotions page: an introduction, then a button or form for a new discount,
 * then the list of promotions. Promotions loads the seller's products and promotions and passes
 * them down, so that the form and the rows work from the same data. The button opens the editor,
 * and when the editor reports success through onDone, the button returns with a notice above it.
 */
import { Plus } from "lucide-react";
import { useState } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { sellerPaths } from "../../base/paths";
import { SellerFrame } from "../../frame/seller/SellerFrame";
import { ignoreDoubleTaps } from "../../lib/ignore-double-taps";
import type { Sentence } from "../../lib/sentence";
import { useOutcomeInView } from "../../lib/use-outcome-in-view";
import { useAuthUser } from "../../platform/session";
import { useSaleClock } from "../../pricing/sale-clock";
import { useSellerV4ShopProducts } from "../../shop/live-products";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState } from "../../widgets/ListStates";
import { Notice } from "../../widgets/Notice";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { useSellerV4Promotions } from "../run-promotions";
import { PromotionEditor } from "./PromotionEditor";
import { PromotionEntry } from "./PromotionEntry";
import { usePromotionDraft } from "./promotion-draft";

/** The page to manage temporary discounts. */
export function SellerPromotionsPage() {
  const { t } = useLang();
  return (
    <SellerFrame
      title="Promotions — Zem Shop Seller Center — Zemora"
      description="Run timed discounts on your Zem Shop products."
      active="promotions"
      current={t("Promotions", "অফার")}
    >
      <h1 className="text-xl md:text-2xl">{t("Promotions", "অফার")}</h1>
      <p className="mt-1 mb-4 max-w-3xl text-muted max-sm:text-sm">
        {t(
          "Put products on sale for a set time. Buyers see the sale price, the original price crossed out and a countdown. No review needed — a discount only lowers your price. For discount codes buyers type at checkout, use ",
          "কিছুদিনের জন্য পণ্যে ছাড় দিন। ক্রেতারা ছাড়ের দাম, কাটা আগের দাম আর কত সময় বাকি, সব দেখেন। এতে দাম শুধু কমে, তাই Zemora-র দেখার দরকার হয় না। চেকআউটে লেখার কোড দিতে চাইলে যান ",
        )}
        <Link to={sellerPaths.coupons} className="underline">
          {t("Coupons", "কুপন পেজে")}
        </Link>
        {t(".", "।")}
      </p>
      <Promotions />
    </SellerFrame>
  );
}

/**
 * Rows get null, not an empty list, while products load or after loading failed. PromotionEntry
 * then leaves out its count instead of stating that 0 are on sale.
 */
function Promotions() {
  const { t, say } = useLang();
  const { user } = useAuthUser();
  // The uid is undefined until the user is known. The editor is held back in that case too, since
  // it needs a seller id.
  const products = useSellerV4ShopProducts(user?.uid);
  const promotions = useSellerV4Promotions(user?.uid);
  // Each promotion is wrapped as `{ sale }` to fit the shape that the clock takes. All rows share
  // the resulting time, so no two disagree about what is running.
  const now = useSaleClock(promotions.rows.map((sale) => ({ sale })));
  // Held here and not in the editor, which unmounts on cancel, so that typed values survive
  // closing and reopening the form. Its id is also looked up among the live promotions: a match,
  // passed on as `arrived`, means that the promotion was saved even if the answer to the save was
  // lost.
  const draft = usePromotionDraft();
  const [isEditing, setIsEditing] = useState(false);
  // Empty while there is nothing to report, in which case no notice is drawn.
  const [done, setDone] = useState<Sentence>("");
  const outcome = useOutcomeInView(done);

  // React batches both updates, so the notice appears in the same render in which the editor goes
  // away. Cancelling closes the editor without coming through here, and so leaves no notice.
  function finish(text: Sentence) {
    setDone(text);
    setIsEditing(false);
  }

  return (
    <div ref={outcome} className="grid max-w-3xl scroll-mt-20 grid-cols-1 gap-5 outline-none">
      {done && (
        <Notice tone="success" role="status">
          {say(done)}
        </Notice>
      )}
      {isEditing && user ? (
        <WhenLoaded of={products}>
          <PromotionEditor
            sellerId={user.uid}
            products={products.rows}
            draft={draft}
            arrived={promotions.rows.find(({ id }) => id === draft.value.id)}
            onDone={finish}
            onCancel={() => setIsEditing(false)}
          />
        </WhenLoaded>
      ) : (
        <button
          type="button"
          onClick={() => {
            // A notice about the previous promotion would otherwise stay above the new form and
            // seem to be about it.
            setDone("");
            setIsEditing(true);
          }}
          className={`justify-self-start ${buttonClass("shop")}`}
        >
          <Plus size={20} aria-hidden="true" />
          {t("New discount", "নতুন ছাড়")}
        </button>
      )}
      <section className="grid grid-cols-1 gap-3">
        <h2 className="text-lg">{t("Your promotions", "আপনার অফার")}</h2>
        <WhenLoaded
          of={promotions}
          empty={
            <EmptyState
              title={t("No promotions yet", "এখনো কোনো অফার নেই")}
              text={t(
                "A time-limited discount with a countdown is one of the quickest ways to get more orders.",
                "কিছুদিনের ছাড় আর সময়ের কাউন্টডাউন দিলে অর্ডার তাড়াতাড়ি বাড়ে।",
              )}
            />
          }
        >
          <ul ref={ignoreDoubleTaps} className="grid grid-cols-1 gap-3">
            {promotions.rows.map((promotion) => (
              <PromotionEntry
                key={promotion.id}
                promotion={promotion}
                products={products.loading || products.failed ? null : products.rows}
                now={now}
              />
            ))}
          </ul>
        </WhenLoaded>
      </section>
    </div>
  );
}
