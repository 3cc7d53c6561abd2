/*
 * Lists the newest shop order groups with photo, stage and total. The orders read only decides
 * whether the panel shows a skeleton, the empty view or rows; the rows themselves come from
 * groups, which must be built from those same orders. RecentOrdersPanel looks up the photos and
 * stages, and OrderRow only draws them.
 */
import { Package, ShoppingBag } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { accountPaths, shopPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import type { Order } from "../../order/order";
import type { ShopOrderGroup } from "../../order/order-group";
import type { ShopOrderStage } from "../../order/order-stage";
import type { LiveList } from "../../platform/live";
import { useShopProductsById } from "../../shop/live-products";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { EmptyPanel, OverviewPanel, PanelSkeleton } from "./OverviewPanel";
import { groupStage, orderGroupTitle } from "./overview";

/**
 * Limits the product lookup as well as the rows, so raising it also means more products to read.
 */
const SHOWN = 4;

/**
 * Colors the headline of a row. The keys are the stage tones, so the compiler reports a tone that
 * has no color.
 */
const STAGE_COLORS: Record<ShopOrderStage["tone"], string> = {
  pay: "#B45309",
  wait: "#92400E",
  progress: "#1E40AF",
  shipped: "#3730A3",
  done: "#15803D",
  ended: "#6B7280",
};

type RecentOrdersPanelProps = {
  orders: LiveList<Order>;
  groups: readonly ShopOrderGroup[];
  now: number;
};

export function RecentOrdersPanel({ orders, groups, now }: RecentOrdersPanelProps) {
  const { t } = useLang();
  // Takes the groups from the front and does no sorting, so the caller must put the latest first.
  const latest = groups.slice(0, SHOWN);
  // As a hook it has to run on each render, even while the orders are loading and the id list is
  // empty. An item ordered in two groups appears twice in the list.
  const products = useShopProductsById(
    latest.flatMap((group) => group.orders.map(({ itemId }) => itemId)),
  );
  // Gives the first image found among the group's orders. If the first product is unknown and the
  // second has a photo, the second one's is used. With none, or before the products arrive, the
  // result is undefined and the row shows a package icon.
  const photoOf = (group: ShopOrderGroup): string | undefined =>
    group.orders.map(({ itemId }) => products.get(itemId)?.images[0]).find(Boolean);
  return (
    <OverviewPanel
      tone="shop"
      Icon={ShoppingBag}
      title={t("Recent orders", "সাম্প্রতিক অর্ডার")}
      all={{ to: accountPaths.orders, text: t("All orders", "সব অর্ডার") }}
    >
      <WhenLoaded
        of={orders}
        skeleton={<PanelSkeleton />}
        empty={
          <EmptyPanel
            text={t(
              "No orders yet. Ready stock in Bangladesh arrives in 2–3 days.",
              "এখনো কোনো অর্ডার নেই। রেডি স্টক পৌঁছায় ২–৩ দিনে।",
            )}
            to={shopPaths.home}
            link={t("Browse Zem Shop", "Zem Shop দেখুন")}
          />
        }
      >
        <ul className="divide-y divide-line">
          {latest.map((group) => (
            <li key={group.key}>
              <OrderRow group={group} photo={photoOf(group)} stage={groupStage(group, now)} />
            </li>
          ))}
        </ul>
      </WhenLoaded>
    </OverviewPanel>
  );
}

type OrderRowProps = { group: ShopOrderGroup; photo: string | undefined; stage: ShopOrderStage };

function OrderRow({ group, photo, stage }: OrderRowProps) {
  const { say, t } = useLang();
  // A group has no page of its own here, so the row opens its first order; the key is the fallback
  // that keeps the path defined if the group has no orders. The photo has an empty alt text
  // because the title beside it already names the goods.
  return (
    <Link
      to={accountPaths.order(group.orders[0]?.id ?? group.key)}
      className="-outline-offset-2 flex items-center gap-3 px-4 py-3 hover:bg-alt"
    >
      <span className="flex size-14 shrink-0 items-center justify-center rounded-card bg-image-surface text-muted">
        {photo ? (
          <img src={photo} alt="" loading="lazy" className="size-full object-contain p-1" />
        ) : (
          <Package size={20} aria-hidden="true" />
        )}
      </span>
      <span className="min-w-0 flex-1 text-sm">
        <b className="block font-semibold" style={{ color: STAGE_COLORS[stage.tone] }}>
          {say(stage.headline)}
        </b>
        <span className="block truncate font-medium">{say(orderGroupTitle(group))}</span>
        <span className="block text-muted tabular-nums">
          {group.ref} · {formatTaka(group.totalBdt)}
          {group.cod && group.unpaid.length > 0 && t(" · Cash on Delivery", " · ক্যাশ অন ডেলিভারি")}
        </span>
      </span>
    </Link>
  );
}
