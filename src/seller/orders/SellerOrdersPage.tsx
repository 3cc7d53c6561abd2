/*
 * Draws a seller's order page from a live list of orders. The page component puts the frame round
 * SellerOrdersLiveList, which gets the orders and products of the signed-in user and hands them to
 * SellerOrdersList once there are orders. That list joins orders into parcels, groups them by tab,
 * narrows the open tab by the search, sorts what is to be done and draws the rows in portions. The
 * chosen tab and the search text come from useAddressChoices, while the tab opened at first is
 * state that is set once on mount.
 */
import { useState } from "react";
import { useAddressChoices } from "../../base/address-choices";
import { useLang } from "../../base/lang";
import { SellerFrame } from "../../frame/seller/SellerFrame";
import { groupBy } from "../../lib/group-by";
import { useNow } from "../../lib/hooks";
import { oldestFirst } from "../../lib/time";
import { useIncrementalRows } from "../../lib/use-incremental-rows";
import { comparable, counted } from "../../lib/words";
import { useMySellerV4Orders } from "../../order/live-orders";
import type { Order } from "../../order/order";
import { customerRef, orderRef } from "../../order/order-ref";
import { useAuthUser } from "../../platform/session";
import { useSellerV4ShopProducts } from "../../shop/live-products";
import type { ShopProduct } from "../../shop/shop-product";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState, Skeleton } from "../../widgets/ListStates";
import { Notice } from "../../widgets/Notice";
import { Tabs } from "../../widgets/Tabs";
import { TextField } from "../../widgets/TextField";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import {
  SELLER_ORDER_TABS,
  type SellerOrderTab,
  sellerOrderTab,
  shipByCountdown,
} from "./fulfilment";
import { leastAdvanced, type Parcel, parcelsOf } from "./parcel";
import { SellerOrderRow } from "./SellerOrderRow";

/** All orders of a seller, with those to pack and ship first. */
export function SellerOrdersPage() {
  const { t } = useLang();
  return (
    <SellerFrame
      title="Seller Orders — Zemora"
      description="Manage your Zem Shop seller orders on Zemora."
      active="orders"
      current={t("Orders", "অর্ডার")}
    >
      <h1 className="text-xl md:text-2xl">{t("Orders", "অর্ডার")}</h1>
      <SellerOrdersLiveList />
    </SellerFrame>
  );
}

/**
 * Only the orders decide between skeleton, empty text and list. The products just supply photos,
 * so the list doesn't wait for them. As the list mounts when there are orders, its first tab is
 * picked from real counts rather than from an empty list.
 */
function SellerOrdersLiveList() {
  const { t } = useLang();
  const { user } = useAuthUser();
  const orders = useMySellerV4Orders(user?.uid);
  const products = useSellerV4ShopProducts(user?.uid);
  return (
    <WhenLoaded
      of={orders}
      skeleton={<SellerOrdersSkeleton />}
      empty={
        <EmptyState
          title={t("No orders yet", "এখনো কোনো অর্ডার নেই")}
          text={t(
            "When a buyer orders one of your products you’ll get an email and a notification, and it appears here.",
            "কেউ আপনার পণ্য অর্ডার করলে ইমেইল ও নোটিফিকেশন পাবেন, অর্ডারটি এখানেও দেখবেন।",
          )}
        />
      }
    >
      <SellerOrdersList orders={orders.rows} products={products.rows} />
    </WhenLoaded>
  );
}

const SellerOrdersSkeleton = () => (
  <div className="mt-4 grid gap-3">
    <Skeleton className="h-18" />
    <Skeleton className="h-12" />
    <Skeleton className="h-24" />
    <Skeleton className="h-24" />
    <Skeleton className="h-24" />
  </div>
);

/**
 * Handed to useAddressChoices as the possible values of `tab`.
 */
const TAB_KEYS = SELLER_ORDER_TABS.map(({ key }) => key);

/** The tabs with open tasks; the first one that isn't empty is opened. */
const FIRST_TABS: readonly SellerOrderTab[] = ["pack", "ship", "unpaid"];

/** `wanted` must be in lower case. */
const matches = (parcel: Parcel, wanted: string): boolean =>
  parcel.some((order) => isWanted(order, wanted));

/**
 * Order numbers are put in lower case because they are shown in capitals: "#new" loses its "#" and
 * is found in "newest01". The spaces between the numbers keep a search from matching the end of
 * one and the start of the next. Title and name go through `comparable`, as the search text did.
 * An empty search matches every order, since any string includes "".
 */
function isWanted(order: Order, wanted: string): boolean {
  const { id, itemTitle, buyerName } = order;
  const numbers = [id, orderRef(id), customerRef(order)].join(" ").toLowerCase();
  return (
    numbers.includes(wanted.replace("#", "")) ||
    comparable(itemTitle).includes(wanted) ||
    comparable(buyerName).includes(wanted)
  );
}

type SellerOrdersListProps = { orders: readonly Order[]; products: readonly ShopProduct[] };

function SellerOrdersList({ orders, products }: SellerOrdersListProps) {
  const { t, say } = useLang();
  const now = useNow();
  // From here on the unit is the parcel, which can hold several orders: tab counts, search results
  // and rows count parcels.
  const parcels = parcelsOf(orders);
  // A parcel stands under one tab even if its orders differ in status; the order picked by
  // `leastAdvanced` decides which.
  const byTab = groupBy(parcels, (parcel) => sellerOrderTab(leastAdvanced(parcel)));
  const inTab = (key: SellerOrderTab): readonly Parcel[] => {
    if (key === "all") return parcels;
    if (key === "todo") return [...inTab("pack"), ...inTab("ship")];
    return byTab.get(key) ?? [];
  };
  // Leaves the search out, so the numbers on the tabs stay the same while the seller types. It
  // also serves as the test for the first tab, where a count of 0 is falsy.
  const countOf = (key: SellerOrderTab) => inTab(key).length;
  // Fixed, so that the tab doesn't change by itself.
  const [firstTab] = useState(() => FIRST_TABS.find(countOf) ?? "all");
  // An empty `tab` means that none has been chosen yet. A call of `choose` with one field leaves
  // the other as it is, so a search survives a change of tab.
  const [chosen, choose] = useAddressChoices<{ tab: SellerOrderTab | ""; q: string }>(
    { tab: "", q: "" },
    { tab: TAB_KEYS },
  );
  // The first tab applies until the seller chooses one, which then wins even when it is empty.
  const tab = chosen.tab || firstTab;
  // Must be made with `comparable`, as titles and names are, or the two sides wouldn't match.
  // Spaces alone count as no search.
  const wanted = comparable(chosen.q.trim());
  const found = inTab(tab).filter((parcel) => matches(parcel, wanted));
  const isToDo = tab === "todo" || tab === "pack" || tab === "ship";
  const shown = isToDo ? found.sort(([a], [b]) => oldestFirst(a, b)) : found;
  // The first argument changes with the tab and the search, so each combination counts as a list
  // of its own. `drawn` limits the rows below, and `end` marks the place after the last one.
  const { drawn, end } = useIncrementalRows(`${tab} ${wanted}`, shown.length);
  // Looks up the first image by product id. An order whose item isn't among these products gets
  // undefined, and so does a product without images.
  const photos = new Map(products.map(({ id, images }) => [id, images[0]]));
  // Counted over the parcels of all tabs, whatever is open or searched. An order that isn't to be
  // shipped has no countdown, and so isn't late.
  const late = parcels.filter(([order]) => shipByCountdown(order, now)?.level === "late").length;

  return (
    <div className="mt-1 grid grid-cols-1 gap-3 sm:gap-4">
      <Head toPack={countOf("pack")} toShip={countOf("ship")} late={late} />
      <Tabs
        label={t("Order groups", "অর্ডারের ধরন")}
        tabs={SELLER_ORDER_TABS.map(({ key, label }) => ({ key, label: say(label) }))}
        value={tab}
        onChange={(next) => choose({ tab: next })}
        countOf={countOf}
      />
      <TextField
        type="search"
        aria-label={t("Search orders", "অর্ডার খুঁজুন")}
        placeholder={t("Order no., item or buyer", "অর্ডার নম্বর, পণ্য বা ক্রেতা")}
        value={chosen.q}
        onChange={(q) => choose({ q })}
        className="max-w-md"
      />
      {shown.length === 0 && (
        <NothingHere
          elsewhere={wanted ? parcels.filter((parcel) => matches(parcel, wanted)).length : null}
          onShowAll={() => choose({ tab: "all" })}
        />
      )}
      <ul className="grid grid-cols-1 gap-3">
        {shown.slice(0, drawn).map((parcel) => (
          <li key={parcel[0].id}>
            <SellerOrderRow parcel={parcel} photo={photos.get(parcel[0].itemId)} now={now} />
          </li>
        ))}
      </ul>
      <div ref={end} />
    </div>
  );
}

type NothingHereProps = {
  /** The number of search results in the other tabs; null without a search. */
  elsewhere: number | null;
  /**
   * Opens the "all" tab and keeps the search text.
   */
  onShowAll: () => void;
};

/**
 * Tells three cases apart. Without a search, null gives the hint to try another tab. With 0
 * matches, no order fits at all, so another tab wouldn't help and the text says so. With 1 or
 * more, the hint comes with a button that leads to them. The number can cover all parcels, because
 * this is drawn only when the open tab has no match.
 */
function NothingHere({ elsewhere, onShowAll }: NothingHereProps) {
  const { t } = useLang();
  return (
    <EmptyState
      title={t("Nothing here", "এখানে কিছু নেই")}
      text={
        elsewhere === 0
          ? t("No order has this number, item or buyer.", "এই নম্বর, পণ্য বা ক্রেতার কোনো অর্ডার নেই।")
          : t("Try another tab.", "অন্য ট্যাবে দেখুন।")
      }
    >
      {elsewhere !== null && elsewhere > 0 && (
        <button type="button" onClick={onShowAll} className={buttonClass("plain")}>
          {t(
            `Show ${counted(elsewhere, "order")} found in other tabs`,
            `অন্য ট্যাবে পাওয়া ${elsewhere}টি অর্ডার দেখুন`,
          )}
        </button>
      )}
    </EmptyState>
  );
}

type HeadProps = { toPack: number; toShip: number; late: number };

/**
 * Sums up the work above the tabs, with numbers that ignore the search.
 */
function Head({ toPack, toShip, late }: HeadProps) {
  const { t } = useLang();
  // `late` isn't added, because late orders are still waiting to be shipped: 2 to pack, 0 to ship
  // and 1 late make 2 orders, not 3.
  const toDo = toPack + toShip;
  return (
    <>
      <p className="text-muted max-sm:text-sm">
        {toDo > 0 ? (
          <>
            {t("You have ", "প্যাক করে পাঠাতে হবে ")}
            <b className="text-ink">{t(counted(toDo, "order"), `${toDo}টি অর্ডার`)}</b>
            {t(
              " to pack and ship. Buyers were promised the days that you see here.",
              "। এখানে যে দিন দেখছেন, ক্রেতাদের সেই দিনের কথাই বলা আছে।",
            )}
          </>
        ) : (
          t(
            "Nothing to ship right now. New paid orders appear here and you get an email and notification.",
            "এখন পাঠানোর কিছু নেই। নতুন অর্ডারের পেমেন্ট হলে এখানে দেখবেন, ইমেইল ও নোটিফিকেশনও পাবেন।",
          )
        )}
      </p>
      <dl className="grid max-w-xl grid-cols-3 gap-2">
        <CountTile
          label={t("To pack", "প্যাক করার")}
          count={toPack}
          look="bg-[#FFF3C4] text-shop-ink"
        />
        <CountTile
          label={t("To ship", "পাঠানোর")}
          count={toShip}
          look="bg-[#EDE9FE] text-[#5B21B6]"
        />
        <CountTile label={t("Late", "দেরি হয়েছে")} count={late} look="bg-[#FEE2E2] text-live" />
      </dl>
      {late > 0 && (
        <Notice tone="problem" role="alert">
          <b>
            {t(
              late === 1
                ? "1 order is past the ship-by time."
                : `${late} orders are past the ship-by time.`,
              `${late}টি অর্ডার পাঠানোর সময় পেরিয়ে গেছে।`,
            )}
          </b>{" "}
          {t(
            "Ship today, or WhatsApp Zemora if there is a problem — late orders lower your Seller Health.",
            "আজই পাঠান, সমস্যা হলে WhatsApp-এ Zemora-কে জানান। দেরি হলে আপনার Seller Health কমে।",
          )}
        </Notice>
      )}
    </>
  );
}

/** Coloured when the count isn't 0. */
const CountTile = ({ label, count, look }: { label: string; count: number; look: string }) => (
  <div
    className={`flex items-baseline justify-between gap-2 rounded-card px-3 py-1.5 sm:block sm:py-2 ${count > 0 ? look : "bg-[#F9FAFB] text-ink"}`}
  >
    <dt className="font-medium text-xs">{label}</dt>
    <dd className="font-bold font-display text-lg tabular-nums sm:text-xl">{count}</dd>
  </div>
);
