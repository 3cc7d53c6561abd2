/*
 * Shows a seller's lots and ratings as two tabs whose choice lives in the URL's tab parameter. The
 * lots tab has the empty key, so choosing it removes the parameter; an unknown value also selects
 * it.
 */
import { useLang } from "../../base/lang";
import { PageTabs } from "../../widgets/PageTabs";
import type { LotAddress } from "../use-lot-address";

type SellerTabsProps = LotAddress & { lotCount: number; reviewCount: number };

export function SellerTabs({ address, change, lotCount, reviewCount }: SellerTabsProps) {
  const { t } = useLang();
  return (
    <PageTabs
      service="auction"
      tabs={{
        "": t(`Auction lots (${lotCount})`, `নিলামের লট (${lotCount})`),
        ratings: t(`Ratings (${reviewCount})`, `রেটিং (${reviewCount})`),
      }}
      value={address.get("tab") === "ratings" ? "ratings" : ""}
      onChange={(tab) => change({ tab })}
    />
  );
}
