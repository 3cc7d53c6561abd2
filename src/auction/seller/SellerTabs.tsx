import type { LotAddress } from "../use-lot-address";

type SellerTabsProps = LotAddress & { lotCount: number; reviewCount: number };

export function SellerTabs({ address, change, lotCount, reviewCount }: SellerTabsProps) {
  const shown = address.get("tab") === "ratings" ? "ratings" : "";
  const tabs = [
    ["", `Auction lots (${lotCount})`],
    ["ratings", `Ratings (${reviewCount})`],
  ] as const;
  return (
    <div className="my-4 flex gap-6 border-line border-b">
      {tabs.map(([tab, text]) => (
        <button
          key={tab}
          type="button"
          aria-pressed={shown === tab}
          onClick={() => change({ tab })}
          className="-mb-px min-h-11 border-transparent border-b-[3px] font-medium text-muted hover:text-ink aria-pressed:border-auction aria-pressed:font-bold aria-pressed:text-ink"
        >
          {text}
        </button>
      ))}
    </div>
  );
}
