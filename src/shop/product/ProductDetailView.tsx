/*
 * Puts the product page together and holds the state its parts share: the picked option, the
 * wanted quantity and the cart action. Data runs one way, from the pick to the choice, then to the
 * price and the facts, and on to the parts as props. Clicks come back through `pick` and
 * `setWanted`. The page title and the buy box get the same computed price, so they can't disagree.
 */
import { useEffect, useState } from "react";
import { useLocation } from "react-router";
import { useHistoryState } from "../../base/history-state";
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { formatTaka } from "../../lib/money";
import { useV4ReviewsForItem } from "../../order/live-reviews";
import { useAuthUser } from "../../platform/session";
import { effectivePrice } from "../../pricing/sale";
import { useSaleClock } from "../../pricing/sale-clock";
import { AddedToCart } from "../buying/AddedToCart";
import { useAddToCart } from "../buying/use-add-to-cart";
import { parseCartQuantity } from "../cart";
import { productSpecRows } from "../product-facts";
import { formatBrandName, productTitle } from "../product-texts";
import { parseVideoUrl } from "../product-video";
import { ProductReviewsSection } from "../reviews/ProductReviewsSection";
import { LISTED_STATUSES, type ShopProduct } from "../shop-product";
import { useV4PublicSellerStore } from "../store";
import { hasVariants, variantOptionLabel } from "../variants";
import { BuyBox } from "./BuyBox";
import { OptionPicker } from "./OptionPicker";
import { ProductBreadcrumb } from "./ProductBreadcrumb";
import { LongDescription } from "./ProductDescription";
import { ProductGallery } from "./ProductGallery";
import { ProductInformation } from "./ProductInformation";
import { ProductPriceBlock } from "./ProductPriceBlock";
import { ProductQuestionsSection } from "./ProductQuestionsSection";
import { ProductSummary } from "./ProductSummary";
import { ProductTitleBlock } from "./ProductTitleBlock";
import { ProductVideoPlayer } from "./ProductVideoPlayer";
import { type PickedVariant, readChoice, readPick } from "./product-choice";
import { RelatedProducts } from "./RelatedProducts";

export function ProductDetailView({ product }: { product: ShopProduct }) {
  // The time comes from a hook so that the page renders again as a sale starts or ends; the price
  // below is worked out from it.
  const now = useSaleClock([product]);
  const { user } = useAuthUser();
  const { value: store } = useV4PublicSellerStore(product.sellerId);
  const reviews = useV4ReviewsForItem(product.id);
  // The pick and the quantity are kept in the history state under their own keys. A kept value may
  // be absent or no longer fit, so each goes through a reader first: the pick is read against this
  // product, and an unusable quantity becomes 1.
  const [picked, setPicked] = useHistoryState("option", (kept) => readPick(product, kept));
  const [wanted, setWanted] = useHistoryState("quantity", (kept) => parseCartQuantity(kept) ?? 1);
  const cart = useAddToCart();
  useArrivalAtSection();

  const lang = useLang();
  const { t } = lang;
  // Null stands for signed out and never equals a seller's id, so a visitor isn't taken for the
  // seller.
  const userId = user?.uid ?? null;
  const isSeller = userId === product.sellerId;
  const title = productTitle(product);
  // Has to come before the price and the facts, which both depend on the chosen variant. A shirt
  // at 500 whose picked size costs 800 goes into the sale calculation with 800.
  const choice = readChoice(product, picked);
  const { variant } = choice;
  const { price } = effectivePrice(product, choice.basePriceBdt, now);
  const facts = productSpecRows(product, variant ?? null, lang);
  const video = parseVideoUrl(product.videoUrl);
  // Undefined for a product without photos; the cart message then gets no image.
  const [image] = product.images;

  // A new option starts again at quantity 1, and a problem reported for the old option no longer
  // applies. The quantity is also limited where it is passed to the buy box: 8 wanted with a
  // maximum of 2 shows 2. That limit covers stock that falls without a new pick.
  const pick = (next: PickedVariant) => {
    setPicked(next);
    setWanted(1);
    cart.clearProblem();
  };

  // The order of the blocks here is the order on a phone: title, gallery, price and options, buy
  // box, summary. From the `md` width on, the grid classes place each block by column and row, so
  // moving a block in the markup changes only the narrow layout.
  return (
    <>
      <ProductHead product={product} priceBdt={price} />
      <div className="mx-auto w-full max-w-content px-4 pt-1 pb-12 md:px-6">
        <ProductBreadcrumb product={product} />
        <div className="mt-1 flex flex-col gap-4 md:grid md:grid-cols-2 md:grid-rows-[auto_auto_auto_1fr] md:gap-x-8 lg:grid-cols-[minmax(0,5fr)_minmax(0,4fr)_20rem] lg:grid-rows-[auto_auto_1fr]">
          <div className="md:col-start-2 md:row-start-1">
            <ProductTitleBlock product={product} store={store} reviews={reviews} />
          </div>
          <div className="md:sticky md:top-44 md:col-start-1 md:row-span-4 md:row-start-1 md:self-start lg:row-span-3">
            <ProductGallery photos={product.images} video={video} title={title} />
          </div>
          <div className="grid content-start gap-4 md:col-start-2 md:row-start-2">
            <ProductPriceBlock product={product} choice={choice} size="page" />
            {hasVariants(product) && (
              <OptionPicker
                product={product}
                picked={picked}
                isMissing={choice.isMissing}
                onPick={pick}
              />
            )}
          </div>
          <BuyBox
            product={product}
            choice={choice}
            priceBdt={price}
            quantity={Math.min(wanted, choice.maxQuantity)}
            onQuantity={setWanted}
            store={store}
            userId={userId}
            now={now}
            cart={cart}
            className="grid content-start gap-4 rounded-card border border-line p-4 max-sm:contents md:col-start-2 md:row-start-3 md:self-start lg:sticky lg:top-44 lg:col-start-3 lg:row-span-3 lg:row-start-1"
          />
          <div className="md:col-start-2 md:row-start-4 lg:row-start-3">
            <ProductSummary description={product.description} facts={facts} />
          </div>
        </div>
        <div className="mt-12 grid grid-cols-1 gap-12">
          {video && (
            <section>
              <h2 className="mb-3 text-lg">{t("Product video", "পণ্যের ভিডিও")}</h2>
              <div className="aspect-video w-full max-w-[760px] overflow-hidden rounded-card">
                <ProductVideoPlayer video={video} title={title} />
              </div>
              <p className="mt-2 text-muted text-sm">
                {t("Video provided by the seller.", "ভিডিওটি বিক্রেতা দিয়েছেন।")}
              </p>
            </section>
          )}
          <ProductInformation product={product} facts={facts} store={store} />
          <LongDescription description={product.description} />
          <ProductQuestionsSection
            product={product}
            userId={userId}
            isSeller={isSeller}
            isOpen={LISTED_STATUSES.includes(product.status)}
          />
          <div id="reviews" className="scroll-mt-4 md:scroll-mt-44">
            <ProductReviewsSection itemId={product.id} />
          </div>
          <RelatedProducts product={product} />
        </div>
      </div>
      <AddedToCart
        cart={cart}
        image={image}
        title={title}
        optionLabel={variant ? variantOptionLabel(variant) : undefined}
      />
    </>
  );
}

/**
 * Takes the final price from the page instead of computing it, so a sale or a dearer option shows
 * in the description too.
 */
function ProductHead({ product, priceBdt }: { product: ShopProduct; priceBdt: number }) {
  const title = productTitle(product);
  // Has to be a string. An empty brand adds nothing to the description, but undefined would be
  // printed as a word.
  const brand = formatBrandName(product.brand);
  return (
    <SeoHead
      title={`${title} — Zem Shop · Zemora`}
      description={`${title}${brand && ` by ${brand}`} — ${formatTaka(priceBdt)} on Zem Shop, ready stock in Bangladesh, delivered in about 2–3 days.`}
      canonical={shopPaths.product(product.id)}
      ogImage={product.images[0]}
    />
  );
}

/** Scrolls to the section in the URL's fragment, which didn't exist yet when the page opened. */
function useArrivalAtSection() {
  const { hash } = useLocation();
  // Keeps the fragment of the first render without its "#", so "#reviews" becomes "reviews". Later
  // changes of the fragment don't scroll from here.
  const [wanted] = useState(hash.slice(1));
  useEffect(() => {
    // Effects run once the page's elements are in the document, so the section can be found by its
    // id. The check for 0 leaves a position alone that the visitor or the browser has already set.
    if (wanted && window.scrollY === 0) document.getElementById(wanted)?.scrollIntoView?.();
  }, [wanted]);
}
