/*
 * Shows what a bid would cost in Taka if it won at the customer's max, and the deposit that it
 * takes now. The sums arrive in the estimate; this code lays them out and picks the words that
 * explain them. Without an estimate a hint asks for the next step, a link or a max. The children,
 * with the rules and the button, are shown in either case.
 */
import type { ReactNode } from "react";
import { useLang } from "../../base/lang";
import { formatTakaRounded, formatYenRounded, roundUpTo } from "../../lib/money";
import { toBengaliDigits } from "../../lib/numbers";
import type { BidEstimate } from "../../pricing/bid-pricing";
import { feeRate } from "../../pricing/fee-rate";
import type { MasterPricingConfig } from "../../pricing/master-pricing";

type BidEstimateBoxProps = {
  /** True when a lot has been read that is open for bids. */
  hasLot: boolean;
  /** Null until a maximum is typed. */
  estimate: BidEstimate | null;
  /**
   * Used only together with an estimate, so its value has no effect while the estimate is null.
   */
  maxBidJpy: number;
  /**
   * Supplies the percentage and the minimum that explain the deposit. They should be the terms the
   * estimate was made with, or the explanation won't fit the sum.
   */
  terms: MasterPricingConfig["bid"];
  /** The rules to accept, and the button. */
  children: ReactNode;
};

/** The price including delivery if Zemora wins at the maximum, and the deposit to pay now. */
export function BidEstimateBox({
  hasLot,
  estimate,
  maxBidJpy,
  terms,
  children,
}: BidEstimateBoxProps) {
  const { t } = useLang();
  return (
    <section className="rounded-card border border-line p-4 md:p-5">
      <h2 className="text-base">{t("If Zemora wins at your max bid", "আপনার ম্যাক্স বিডে জিতলে")}</h2>
      {estimate ? (
        <>
          <Lines estimate={estimate} maxBidJpy={maxBidJpy} />
          <Deposit estimate={estimate} maxBidJpy={maxBidJpy} terms={terms} />
        </>
      ) : (
        <p className="mt-2 text-muted text-sm">
          {hasLot
            ? t("Write your max (top) bid in yen.", "আপনার সর্বোচ্চ বিড ইয়েনে লিখুন।")
            : t(
                "Paste an auction link to see the full Taka price before you bid.",
                "বিড করার আগে টাকায় পুরো দাম দেখতে নিলামের লিংক দিন।",
              )}
        </p>
      )}
      {children}
    </section>
  );
}

type LinesProps = { estimate: BidEstimate; maxBidJpy: number };

/**
 * Lists the parts of the price and then the total. When the delivery isn't known, its row says
 * that Zemora will confirm it, and the total gets a plus sign to show that more is to come.
 */
function Lines({ estimate, maxBidJpy }: LinesProps) {
  const { t, say } = useLang();
  const { line, jpShippingJpy, totalBdt, deliveryKnown } = estimate;
  // The name is also the React key, so the names must differ. The item's label adds the postage in
  // Japan to the max: 10,000 yen with 800 yen postage reads ¥10,800, with a note on the 800.
  // Without postage the note is false and left out. Delivery is compared with null, so a cost of 0
  // would be shown as a sum and not as unknown.
  const rows: [name: string, sum: string, note?: string | false][] = [
    [
      `${t("Item", "পণ্য")} (${formatYenRounded(maxBidJpy + jpShippingJpy)})`,
      formatTakaRounded(line.itemBdt),
      jpShippingJpy > 0 &&
        t(
          `with ${formatYenRounded(jpShippingJpy)} postage in Japan`,
          `জাপানের ভিতরে ডেলিভারি ${formatYenRounded(jpShippingJpy)}-সহ`,
        ),
    ],
    [`${t("Zemora fee", "Zemora ফি")} (${say(feeRate(line))})`, formatTakaRounded(line.feeBdt)],
    [
      t("Delivery to Bangladesh", "বাংলাদেশে ডেলিভারি"),
      line.deliveryBdt === null
        ? t("Confirmed by Zemora", "Zemora জানাবে")
        : formatTakaRounded(line.deliveryBdt),
    ],
  ];
  return (
    <dl className="mt-3 grid gap-1.5 text-sm tabular-nums">
      {rows.map(([name, sum, note]) => (
        <div key={name} className="flex justify-between gap-4">
          <dt className="text-muted">
            {name}
            {note && <span className="block text-xs">{note}</span>}
          </dt>
          <dd className="text-right">{sum}</dd>
        </div>
      ))}
      <div className="mt-1 flex items-baseline justify-between gap-4 border-line border-t pt-3">
        <dt className="font-semibold text-base">{t("Total, at most", "মোট, সর্বোচ্চ")}</dt>
        <dd aria-live="polite" className="whitespace-nowrap font-bold font-display text-xl">
          {formatTakaRounded(totalBdt)}
          {!deliveryKnown && " +"}
        </dd>
      </div>
    </dl>
  );
}

/**
 * Explains the deposit in one of two ways: as a share of the max, or as the minimum when that
 * share would be less.
 */
function Deposit({ estimate, maxBidJpy, terms }: LinesProps & Pick<BidEstimateBoxProps, "terms">) {
  const { t } = useLang();
  const { depositPct, minDepositBdt } = terms;
  const { bidBdt, depositBdt } = estimate;
  const max = formatYenRounded(maxBidJpy);
  const least = formatTakaRounded(minDepositBdt);
  // Tells from the sums whether the minimum applied. At 10%, a bid of 8,030 Taka gives 803,
  // rounded up to 900, so a deposit of 1,000 must be the minimum. A bid of 23,450 gives 2,345,
  // rounded up to 2,400, and a deposit of 2,400 is the plain share. Without the rounding here,
  // that second deposit would look like a minimum too. When share and minimum are equal, the text
  // speaks of the share.
  const isLeast = depositBdt > roundUpTo((bidBdt * depositPct) / 100, 100);
  return (
    <div className="mt-4 rounded-card bg-auction-tint p-3 text-sm">
      <p className="flex items-baseline justify-between gap-4 font-semibold">
        {t("Deposit now", "এখন ডিপোজিট")}
        <span className="font-bold font-display text-lg tabular-nums">
          {formatTakaRounded(depositBdt)}
        </span>
      </p>
      <p className="mt-1 text-muted">
        {isLeast
          ? t(
              `Minimum deposit ${least} (${depositPct}% of your ${max} max bid is less).`,
              `ডিপোজিট কমপক্ষে ${toBengaliDigits(least)} (আপনার ${max} ম্যাক্স বিডের ${toBengaliDigits(depositPct)}% ধরলে আরও কম হতো)।`,
            )
          : t(
              `${depositPct}% of your ${max} max bid (≈ ${formatTakaRounded(bidBdt)}).`,
              `আপনার ${max} ম্যাক্স বিডের (≈ ${formatTakaRounded(bidBdt)}) ${toBengaliDigits(depositPct)}%।`,
            )}
      </p>
      <p className="mt-1">
        {t(
          "Refunded if you don't win. Counts toward the bill if you do.",
          "না জিতলে ফেরত। জিতলে বিল থেকে বাদ যাবে।",
        )}
      </p>
    </div>
  );
}
