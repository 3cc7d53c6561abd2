/*
 * Shows the commission rates in two cards, one for goods in Bangladesh and one for goods from
 * Japan. `buildRateRows` turns the settings into rows; the shop's are shown one by one, while
 * Japan's are merged by percentage, with the bid rate after them. `Rate` drops rows without a
 * commission, so the callers pass theirs unfiltered.
 */
import type { ReactNode } from "react";
import { useLang } from "../base/lang";
import { formatTakaRounded } from "../lib/money";
import type { AffiliateConfig } from "./affiliate-config";
import { buildRateRows, groupRowsByPct } from "./rate-rows";

/** The public commission rates by category, without those of 0%. */
export function AffiliateRatesTable({ config }: { config: AffiliateConfig }) {
  const { t, named } = useLang();
  const { shop, japan, bid } = buildRateRows(config);
  // 0 means no cap and no bonus, so each sentence is left out at 0 instead of promising "up to 0".
  const { capPerItemBdt, newCustomerBonusBdt } = config;
  // Categories with the same percentage share one line, highest first: rates of 3, 8 and 3 give a
  // line for 8 and then one line with two names for 3. The percentage serves as the React key,
  // which works because a group stands for a single percentage.
  const groups = groupRowsByPct(japan).sort((a, b) => b.pct - a.pct);
  return (
    <div className="grid grid-cols-1 items-start gap-4 lg:grid-cols-2">
      <Card
        title={t(
          "Zem Shop & Zem Auction (ready in Bangladesh)",
          "Zem Shop ও Zem Auction (পণ্য বাংলাদেশেই আছে)",
        )}
      >
        {shop.map(({ key, label, pct }) => (
          <Rate key={key} pct={pct}>
            {named(label)}
          </Rate>
        ))}
      </Card>
      <Card
        title={t(
          "From Japan (Zem Proxy, Today’s Picks, any shop link)",
          "জাপান থেকে (Zem Proxy, Today’s Picks, যেকোনো শপের লিংক)",
        )}
      >
        {groups.map(({ pct, labels }) => (
          <Rate key={pct} pct={pct}>
            {labels.map(named).join(", ")}
          </Rate>
        ))}
        <Rate pct={bid.pct}>{named(bid.label)}</Rate>
        <li className="grid gap-1 py-3 text-muted text-sm">
          <p>
            {t(
              "% of the item price — never delivery, Zemora fee or customs. A product with its own % shows it on its page.",
              "% ধরা হয় পণ্যের দামের উপর; ডেলিভারি, Zemora ফি বা কাস্টমসের উপর নয়। কোনো পণ্যের আলাদা % থাকলে তার পেজেই দেখা যায়।",
            )}
          </p>
          {capPerItemBdt > 0 && (
            <p>
              {t(
                `Up to ${formatTakaRounded(capPerItemBdt)} per item.`,
                `প্রতি পণ্যে সর্বোচ্চ ${formatTakaRounded(capPerItemBdt)}।`,
              )}
            </p>
          )}
          {newCustomerBonusBdt > 0 && (
            <p>
              {t(
                `+ ${formatTakaRounded(newCustomerBonusBdt)} bonus when someone you bring places their first Zemora order and it is delivered.`,
                `+ ${formatTakaRounded(newCustomerBonusBdt)} বোনাস, যদি আপনার আনা কেউ Zemora-এ প্রথম অর্ডার করেন আর তা ডেলিভারি হয়।`,
              )}
            </p>
          )}
        </li>
      </Card>
    </div>
  );
}

/**
 * The children go straight into a `ul`, so they must render as `li` elements or as nothing.
 */
const Card = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="rounded-card border border-line bg-white px-4 pt-4">
    <h3 className="text-base">{title}</h3>
    <ul className="mt-2 divide-y divide-line">{children}</ul>
  </section>
);

/**
 * At 0 or below this returns false, which React renders as nothing, so the list gets no empty item
 * or stray divider. A rate of 2.5 appears as "2.5%", without rounding.
 */
const Rate = ({ pct, children }: { pct: number; children: ReactNode }) =>
  pct > 0 && (
    <li className="flex items-baseline justify-between gap-4 py-2.5 text-sm">
      <span>{children}</span>
      <span className="shrink-0 font-semibold tabular-nums">{pct}%</span>
    </li>
  );
