/*
 * Shows the seller's form for a product in one of two modes, chosen by whether the route has a
 * productId. Without one, the form mounts at once, empty or filled from the import in the location
 * state. With one, StoredProduct loads the product, checks that the signed-in user is its seller,
 * and hands the form a copy held in state. Both branches set a React key, so moving to another
 * product, or opening the add page again, starts with fresh state.
 */
import { useState } from "react";
import { Link, useLocation, useParams } from "react-router";
import { useLang } from "../../base/lang";
import { sellerPaths } from "../../base/paths";
import { SellerFrame } from "../../frame/seller/SellerFrame";
import { useAuthUser } from "../../platform/session";
import { useV4ShopProduct } from "../../shop/live-products";
import type { ShopProduct } from "../../shop/shop-product";
import { buttonClass } from "../../widgets/button-class";
import { Skeleton } from "../../widgets/ListStates";
import { Notice } from "../../widgets/Notice";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { importedListingFromState } from "../imported-listing";
import { ProductEditorForm } from "./ProductEditorForm";

/** The page to add a product or edit one. */
export function SellerProductEditorPage() {
  const { t } = useLang();
  const { productId } = useParams();
  // The key differs for each navigation, so a second visit to the add page, for example with
  // another import, mounts a new form instead of reusing the one already filled in.
  const { state, key } = useLocation();
  return (
    <SellerFrame
      title="Add Product — Zemora"
      description="Add a new product to your Zem Shop store on Zemora."
      active="products"
      current={productId ? t("Edit Product", "পণ্য বদলান") : t("Add Product", "পণ্য যোগ করুন")}
    >
      {productId ? (
        <StoredProduct key={productId} productId={productId} />
      ) : (
        <>
          <Heading
            title={t("Add Product", "পণ্য যোগ করুন")}
            text={t(
              "Fill in the details buyers need, add clear photos, then submit. Zemora checks every new product before it goes live.",
              "ক্রেতার যা জানা দরকার লিখুন, পরিষ্কার ছবি দিন, তারপর জমা দিন। শপে দেখানোর আগে Zemora প্রতিটি নতুন পণ্য দেখে নেয়।",
            )}
          />
          <ProductEditorForm key={key} product={null} imported={importedListingFromState(state)} />
        </>
      )}
    </SellerFrame>
  );
}

const Heading = ({ title, text }: { title: string; text: string }) => (
  <>
    <h1 className="text-xl md:text-2xl">{title}</h1>
    <p className="mt-1 mb-5 max-w-3xl text-muted">{text}</p>
  </>
);

/**
 * Must be mounted with the product's id as its key. Nothing here resets `opened`, so a changed id
 * in the same instance would keep showing the first product.
 */
function StoredProduct({ productId }: { productId: string }) {
  const { t } = useLang();
  const { user } = useAuthUser();
  const product = useV4ShopProduct(productId);
  // False while the product is still loading, and also while no user is known, because an
  // undefined uid equals no seller's id.
  const isOwned = product.value !== null && product.value.sellerId === user?.uid;
  // The form keeps its initial product, even if the stored one changes.
  const [opened, setOpened] = useState<ShopProduct | null>(null);
  // Setting state during render makes React render again at once, before the children. The
  // `!opened` test ends that loop and keeps later updates of the stored product from replacing the
  // first one.
  if (isOwned && !opened) setOpened(product.value);

  // Once set, this branch stays, whatever `product` becomes later, so typed values are not lost.
  // The heading also follows the status at opening, not the current one.
  if (opened) {
    return (
      <>
        {opened.status === "draft" ? (
          <Heading
            title={t("Finish Draft", "ড্রাফট শেষ করুন")}
            text={t(
              "This product came from your bulk upload. Add at least one photo, check the details, then Submit for Review — Zemora checks it before it goes live.",
              "পণ্যটি আপনার আপলোড করা ফাইল থেকে এসেছে। অন্তত একটি ছবি দিন, তথ্য মিলিয়ে নিন, তারপর জমা দিন। শপে দেখানোর আগে Zemora দেখে নেয়।",
            )}
          />
        ) : (
          <Heading
            title={t("Edit Product", "পণ্য বদলান")}
            text={t(
              "Change anything and submit. An edited product goes back to Zemora for a quick review before the change is live. To change stock only, use Inventory — that needs no review.",
              "যা দরকার বদলে জমা দিন। বদলানো পণ্য Zemora আবার একটু দেখে নেয়, তারপর শপে দেখা যায়। শুধু স্টক বদলাতে “স্টক” পেজে যান, সেখানে দেখে নেওয়ার দরকার হয় না।",
            )}
          />
        )}
        <ProductEditorForm product={opened} imported={null} />
      </>
    );
  }
  // Reached only until an owned product has arrived. That is why the loaded content is the message
  // that nothing was found: another seller's product ends here too, with the same text as a
  // missing one.
  return (
    <>
      <h1 className="mb-5 text-xl md:text-2xl">{t("Edit Product", "পণ্য বদলান")}</h1>
      <WhenLoaded of={product} skeleton={<FormSkeleton />}>
        <Notice tone="problem" role="alert">
          {t("This product was not found in your store.", "আপনার স্টোরে এই পণ্য পাওয়া যায়নি।")}
        </Notice>
        <Link to={sellerPaths.products} className={`${buttonClass("plain")} mt-4`}>
          {t("Back to Products", "পণ্যের তালিকায় ফিরুন")}
        </Link>
      </WhenLoaded>
    </>
  );
}

const FormSkeleton = () => (
  <div className="grid gap-4">
    <Skeleton className="h-72" />
    <Skeleton className="h-96" />
  </div>
);
