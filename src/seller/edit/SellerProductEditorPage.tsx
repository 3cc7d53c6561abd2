import { useState } from "react";
import { Link, useLocation, useParams } from "react-router";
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
  const { productId } = useParams();
  const { state, key } = useLocation();
  return (
    <SellerFrame
      title="Add Product — Zemora"
      description="Add a new product to your Zem Shop store on Zemora."
      active="products"
      current={productId ? "Edit Product" : "Add Product"}
    >
      {productId ? (
        <StoredProduct key={productId} productId={productId} />
      ) : (
        <>
          <Heading
            title="Add Product"
            text="Fill in the details buyers need, add clear photos, then submit. Zemora checks every new product before it goes live."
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

function StoredProduct({ productId }: { productId: string }) {
  const { user } = useAuthUser();
  const product = useV4ShopProduct(productId);
  const isOwned = product.value !== null && product.value.sellerId === user?.uid;
  // The form keeps its initial product, even if the stored one changes.
  const [opened, setOpened] = useState<ShopProduct | null>(null);
  if (isOwned && !opened) setOpened(product.value);

  if (opened) {
    return (
      <>
        {opened.status === "draft" ? (
          <Heading
            title="Finish Draft"
            text="This product came from your bulk upload. Add at least one photo, check the details, then Submit for Review — Zemora checks it before it goes live."
          />
        ) : (
          <Heading
            title="Edit Product"
            text="Change anything and submit. An edited product goes back to Zemora for a quick review before the change is live. To change stock only, use Inventory — that needs no review."
          />
        )}
        <ProductEditorForm product={opened} imported={null} />
      </>
    );
  }
  return (
    <>
      <h1 className="mb-5 text-xl md:text-2xl">Edit Product</h1>
      <WhenLoaded of={product} skeleton={<FormSkeleton />}>
        <Notice tone="problem" role="alert">
          This product was not found in your store.
        </Notice>
        <Link to={sellerPaths.products} className={`${buttonClass("plain")} mt-4`}>
          Back to Products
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
