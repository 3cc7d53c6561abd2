/*
 * Builds the seller's start page from live lists of products, orders, returns, chats, questions
 * and notifications. Dashboard subscribes to them all for the signed-in user and decides from
 * products and orders whether this is a new seller. A new seller gets an invitation to list
 * something; others get shortcuts, task tiles and the sales panel. Each block waits only for the
 * lists it uses, so a slow one doesn't hold up the whole page.
 */
import { Download } from "lucide-react";
import { Link } from "react-router";
import { useV4Notifications } from "../../account/notifications";
import { archiveOf, PRODUCT_EXTENSION } from "../../affiliate/extensions";
import { useLatestVersion } from "../../affiliate/versions";
import { useLang } from "../../base/lang";
import { sellerPaths } from "../../base/paths";
import { countUnreadChats } from "../../chat/direct/direct-chat";
import { useMyV4Chats } from "../../chat/direct/live-direct-chats";
import { SellerFrame } from "../../frame/seller/SellerFrame";
import { type Bilingual, inBoth } from "../../lib/sentence";
import { counted } from "../../lib/words";
import { useMySellerV4Orders } from "../../order/live-orders";
import { useSellerV4Returns } from "../../order/live-returns";
import { useAuthUser } from "../../platform/session";
import { useSellerV4ShopProducts } from "../../shop/live-products";
import type { ProductStatus, ShopProduct } from "../../shop/shop-product";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState, Skeleton } from "../../widgets/ListStates";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { InstallSellerApp } from "../InstallSellerApp";
import { ExtensionPromo } from "./ExtensionPromo";
import { SellerNotifications } from "./SellerNotifications";
import { SellerSalesPanel } from "./SellerSalesPanel";
import { ToDoTiles } from "./ToDoTiles";
import { useOpenQuestions } from "./use-open-questions";

/** The seller's start page, with open tasks and sales. */
export const SellerDashboardPage = () => (
  <SellerFrame
    title="Seller Dashboard — Zemora"
    description="Manage your Zem Shop products, orders and payouts on Zemora."
    active="overview"
    current="Seller Center"
  >
    <Dashboard />
  </SellerFrame>
);

/**
 * Holds all subscriptions of the page and hands plain rows to the blocks below, so the tiles and
 * the sales panel work from the same products and orders.
 */
function Dashboard() {
  const { say } = useLang();
  const { user } = useAuthUser();
  // Undefined while nobody is signed in. The hooks below are called all the same, because React
  // needs the same hooks on every render.
  const uid = user?.uid;
  const products = useSellerV4ShopProducts(uid);
  const orders = useMySellerV4Orders(uid);
  const returns = useSellerV4Returns(uid);
  const chats = useMyV4Chats(uid);
  const questions = useOpenQuestions(uid);
  const notifications = useV4Notifications(uid);
  // Looks at orders too, because some sellers only sell at auctions.
  const isNew = [products, orders].every((of) => !of.loading && !of.failed && !of.rows.length);
  // While products or orders are loading, or if either failed, isNew is false. The shortcuts then
  // show, and a seller with products is not told to list a first one. Even a new seller gets the
  // tiles once there is a chat, as a buyer may be waiting for an answer. Notifications are outside
  // WhenLoaded, so their loading or failure doesn't affect the other blocks.
  return (
    <>
      <h1 className="text-xl md:text-2xl">Seller Center</h1>
      <p className="mt-1 min-h-6 text-muted">
        {!products.loading && say(countLine(products.rows))}
      </p>
      {isNew ? <FirstProduct /> : <QuickActions />}
      <WhenLoaded of={[products, orders, returns, chats, questions]} skeleton={<TileSkeletons />}>
        {(!isNew || chats.rows.length > 0) && (
          <ToDoTiles
            products={products.rows}
            orders={orders.rows}
            returns={returns.rows}
            questions={questions}
            unread={uid ? countUnreadChats(chats.rows, uid) : 0}
          />
        )}
      </WhenLoaded>
      <ExtensionPromo />
      {!isNew && (
        <WhenLoaded of={[products, orders]} skeleton={<Skeleton className="mt-8 h-96" />}>
          <SellerSalesPanel orders={orders.rows} products={products.rows} />
        </WhenLoaded>
      )}
      <div className="mt-8 empty:hidden">
        <InstallSellerApp compact />
      </div>
      <SellerNotifications all={notifications.rows} />
    </>
  );
}

/**
 * Sums up the catalogue under the heading. The live count is given even at 0, the other two only
 * above 0: a single draft yields "0 products live · 1 draft". Products with other statuses, such
 * as sold out or delisted, are not mentioned.
 */
function countLine(products: readonly ShopProduct[]): Bilingual {
  const count = (wanted: ProductStatus) =>
    products.filter(({ status }) => status === wanted).length;
  const live = count("active");
  const inReview = count("pending_review");
  const drafts = count("draft");
  // The sequence here is the sequence on the page: live, in review, drafts.
  const parts: Bilingual[] = [
    { en: `${counted(live, "product")} live`, bn: `${live}টি পণ্য শপে আছে` },
    ...(inReview > 0
      ? [{ en: `${inReview} in Zemora review`, bn: `${inReview}টি Zemora দেখছে` }]
      : []),
    ...(drafts > 0 ? [{ en: counted(drafts, "draft"), bn: `${drafts}টি ড্রাফট` }] : []),
  ];
  // Joins the parts separately for each language, so the result is again a bilingual pair and the
  // caller picks the language.
  return inBoth((say) => parts.map(say).join(" · "));
}

/**
 * Shortcuts for sellers who have products or orders, and also the view shown until both lists have
 * loaded.
 */
function QuickActions() {
  const { t } = useLang();
  // The download link appears only once a version is known, the same condition as in
  // ExtensionPromo.
  const version = useLatestVersion(PRODUCT_EXTENSION);
  const plain = buttonClass("plain");
  return (
    <div className="mt-4 flex flex-wrap gap-2">
      <Link to={sellerPaths.newProduct} className={buttonClass("shop")}>
        {t("Add product", "পণ্য যোগ করুন")}
      </Link>
      <Link to={sellerPaths.addFromLink} className={plain}>
        {t("Add from link", "লিংক থেকে যোগ")}
      </Link>
      <Link to={sellerPaths.bulkUpload} className={plain}>
        {t("Bulk upload", "একসাথে অনেক পণ্য")}
      </Link>
      <Link to={sellerPaths.promotions} className={plain}>
        {t("New discount", "নতুন ছাড়")}
      </Link>
      <Link to={sellerPaths.store} className={plain}>
        {t("Store settings", "স্টোর সেটিংস")}
      </Link>
      {version && (
        <a
          href={archiveOf(PRODUCT_EXTENSION)}
          download
          title={t("Download the Zemora Chrome extension", "Zemora-র Chrome এক্সটেনশন ডাউনলোড করুন")}
          className={plain}
        >
          <Download size={18} aria-hidden="true" />
          {t("Chrome extension", "Chrome এক্সটেনশন")}
        </a>
      )}
    </div>
  );
}

/**
 * Seven placeholders fill exactly one row of the widest grid and hold the space until the tile
 * data has loaded. The list never changes, so fixed letters do as keys.
 */
const TileSkeletons = () => (
  <div className="mt-6 grid grid-cols-2 gap-3 md:grid-cols-3 lg:grid-cols-7">
    {["a", "b", "c", "d", "e", "f", "g"].map((key) => (
      <Skeleton key={key} className="h-28" />
    ))}
  </div>
);

/**
 * Takes the place of the shortcuts for a seller with neither products nor orders. It offers the
 * ways to add products and the store settings, but no discounts, as there is nothing to discount
 * yet.
 */
function FirstProduct() {
  const { t } = useLang();
  return (
    <div className="mt-4 rounded-card border border-line">
      <EmptyState
        title={t("List your first product", "প্রথম পণ্য দিন")}
        text={t(
          "Add one product with photos, or upload many at once from Excel. Zemora checks each listing before it goes live; after that you manage stock, prices, discounts and orders here.",
          "ছবিসহ একটি পণ্য যোগ করুন, বা Excel থেকে একসাথে অনেকগুলো তুলুন। শপে দেখানোর আগে Zemora প্রতিটি পণ্য দেখে নেয়। এরপর স্টক, দাম, ছাড় ও অর্ডার এখানেই সামলাবেন।",
        )}
      >
        <Link to={sellerPaths.newProduct} className={buttonClass("shop")}>
          {t("Add product", "পণ্য যোগ করুন")}
        </Link>
        <Link to={sellerPaths.addFromLink} className={buttonClass("plain")}>
          {t("Add from link", "লিংক থেকে যোগ")}
        </Link>
        <Link to={sellerPaths.bulkUpload} className={buttonClass("plain")}>
          {t("Bulk upload from Excel", "Excel থেকে তুলুন")}
        </Link>
        <Link to={sellerPaths.store} className={buttonClass("plain")}>
          {t("Describe your store", "স্টোরের পরিচয় দিন")}
        </Link>
      </EmptyState>
    </div>
  );
}
