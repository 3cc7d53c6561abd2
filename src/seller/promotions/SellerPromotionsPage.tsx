import { Plus } from "lucide-react";
import { useState } from "react";
import { Link } from "react-router";
import { sellerPaths } from "../../base/paths";
import { SellerFrame } from "../../frame/seller/SellerFrame";
import { ignoreDoubleTaps } from "../../lib/ignore-double-taps";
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
export const SellerPromotionsPage = () => (
  <SellerFrame
    title="Promotions — Zem Shop Seller Center — Zemora"
    description="Run timed discounts on your Zem Shop products."
    active="promotions"
    current="Promotions"
  >
    <h1 className="text-xl md:text-2xl">Promotions</h1>
    <p className="mt-1 mb-4 max-w-3xl text-muted max-sm:text-sm">
      Put products on sale for a set time. Buyers see the sale price, the original price crossed out
      and a countdown. No review needed — a discount only lowers your price. For discount codes
      buyers type at checkout, use{" "}
      <Link to={sellerPaths.coupons} className="underline">
        Coupons
      </Link>
      .
    </p>
    <Promotions />
  </SellerFrame>
);

function Promotions() {
  const { user } = useAuthUser();
  const products = useSellerV4ShopProducts(user?.uid);
  const promotions = useSellerV4Promotions(user?.uid);
  const now = useSaleClock(promotions.rows.map((sale) => ({ sale })));
  const draft = usePromotionDraft();
  const [isEditing, setIsEditing] = useState(false);
  const [done, setDone] = useState("");
  const outcome = useOutcomeInView(done);

  function finish(text: string) {
    setDone(text);
    setIsEditing(false);
  }

  return (
    <div ref={outcome} className="grid max-w-3xl scroll-mt-20 grid-cols-1 gap-5 outline-none">
      {done && (
        <Notice tone="success" role="status">
          {done}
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
            setDone("");
            setIsEditing(true);
          }}
          className={`justify-self-start ${buttonClass("shop")}`}
        >
          <Plus size={20} aria-hidden="true" />
          New discount
        </button>
      )}
      <section className="grid grid-cols-1 gap-3">
        <h2 className="text-lg">Your promotions</h2>
        <WhenLoaded
          of={promotions}
          empty={
            <EmptyState
              title="No promotions yet"
              text="A time-limited discount with a countdown is one of the quickest ways to get more orders."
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
