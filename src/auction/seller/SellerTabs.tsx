import { PageTabs } from "../../widgets/PageTabs";
import type { LotAddress } from "../use-lot-address";

type SellerTabsProps = LotAddress & { lotCount: number; reviewCount: number };

export const SellerTabs = ({ address, change, lotCount, reviewCount }: SellerTabsProps) => (
  <PageTabs
    service="auction"
    tabs={{ "": `Auction lots (${lotCount})`, ratings: `Ratings (${reviewCount})` }}
    value={address.get("tab") === "ratings" ? "ratings" : ""}
    onChange={(tab) => change({ tab })}
  />
);
