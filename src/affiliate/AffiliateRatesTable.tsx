import type { ReactNode } from "react";
import { formatTakaRounded } from "../lib/money";
import type { AffiliateConfig } from "./affiliate-config";
import { buildRateRows, groupRowsByPct } from "./rate-rows";

/** What each category earns, for everybody to see; what earns nothing is left out. */
export function AffiliateRatesTable({ config }: { config: AffiliateConfig }) {
  const { shop, japan, bid } = buildRateRows(config);
  const { capPerItemBdt, newCustomerBonusBdt } = config;
  const groups = groupRowsByPct(japan).sort((a, b) => b.pct - a.pct);
  return (
    <div className="grid grid-cols-1 items-start gap-4 lg:grid-cols-2">
      <Card title="Zem Shop & Zem Auction (ready in Bangladesh)">
        {shop.map(({ key, label, pct }) => (
          <Rate key={key} pct={pct}>
            {label}
          </Rate>
        ))}
      </Card>
      <Card title="From Japan (Zem Proxy, Today’s Picks, any shop link)">
        {groups.map(({ pct, labels }) => (
          <Rate key={pct} pct={pct}>
            {labels.join(", ")}
          </Rate>
        ))}
        <Rate pct={bid.pct}>{bid.label}</Rate>
        <li className="grid gap-1 py-3 text-muted text-sm">
          <p>
            % of the item price — never delivery, Zemora fee or customs. A product with its own %
            shows it on its page.
          </p>
          {capPerItemBdt > 0 && <p>Up to {formatTakaRounded(capPerItemBdt)} per item.</p>}
          {newCustomerBonusBdt > 0 && (
            <p>
              + {formatTakaRounded(newCustomerBonusBdt)} bonus when someone you bring places their
              first Zemora order and it is delivered.
            </p>
          )}
        </li>
      </Card>
    </div>
  );
}

const Card = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="rounded-card border border-line bg-white px-4 pt-4">
    <h3 className="text-base">{title}</h3>
    <ul className="mt-2 divide-y divide-line">{children}</ul>
  </section>
);

const Rate = ({ pct, children }: { pct: number; children: ReactNode }) =>
  pct > 0 && (
    <li className="flex items-baseline justify-between gap-4 py-2.5 text-sm">
      <span>{children}</span>
      <span className="shrink-0 font-semibold tabular-nums">{pct}%</span>
    </li>
  );
