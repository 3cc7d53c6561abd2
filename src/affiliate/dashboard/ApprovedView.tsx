/*
 * Lays out all that an approved affiliate sees, from one loaded result, `me`. The totals at the
 * top come from the account, the 30-day figures are summed here from the daily numbers, and the
 * panels below take their part of `me`. Panels that change something on the server get `reload`,
 * which fetches the result again, so that figures, tables and lists change together and no panel
 * has to tell another what it did.
 */
import { Link, useLocation } from "react-router";
import { useLang } from "../../base/lang";
import { affiliatePaths } from "../../base/paths";
import { sharedLinkFromParams } from "../../lib/extract-first-url";
import { useNow } from "../../lib/hooks";
import { formatTakaRounded as taka } from "../../lib/money";
import { formatNumber } from "../../lib/numbers";
import { counted } from "../../lib/words";
import { buttonClass } from "../../widgets/button-class";
import { Notice } from "../../widgets/Notice";
import { Panel } from "../../widgets/Panel";
import { AffiliateToolsShowcase } from "../AffiliateToolsShowcase";
import type { AffiliateAccount } from "../account";
import { ApiKeysPanel } from "../api/ApiKeysPanel";
import type { AffiliateMeResult } from "../operations";
import { AffiliateFigure } from "./AffiliateFigure";
import { DayChart } from "./DayChart";
import { EarningsReport } from "./EarningsReport";
import { EarningsTable } from "./EarningsTable";
import { last30Days, sumDayStats } from "./figures";
import { LinkMaker } from "./LinkMaker";
import { LinksTable } from "./LinksTable";
import { PayoutsList } from "./PayoutsList";
import { TagsList } from "./TagsList";
import { WithdrawEarningsPanel } from "./WithdrawEarningsPanel";

/**
 * `affiliate` is passed beside `me` so that this view can rely on an account being there and needs
 * no null checks.
 */
type ApprovedViewProps = {
  me: AffiliateMeResult;
  affiliate: AffiliateAccount;
  /**
   * Leads to the form for changing the details; this view keeps no editing state of its own.
   */
  onEdit: () => void;
  /**
   * Returns a promise, so a panel can wait until the new data is there before it goes on, for
   * example before it moves the focus.
   */
  reload: () => Promise<void>;
};

/** The dashboard of an approved affiliate: links, clicks, earnings and payouts. */
export function ApprovedView({ me, affiliate, onEdit, reload }: ApprovedViewProps) {
  const { t } = useLang();
  // Commissions and payouts are taken out for the tables at the end; the other panels receive `me`
  // whole.
  const { config, commissions, payouts } = me;
  // Both periods come from the config and are repeated in the figures and in the rules at the
  // bottom, so a changed setting shows in all these texts at once.
  const { windowDays, holdDays } = config;
  // The period is counted back from the current time, not from the last day with data, so an
  // affiliate without recent clicks sees a recent and empty period.
  const days = last30Days(me.daily, useNow());
  // Summed from the same `days` that the chart draws, so the figures, the line above the chart and
  // its bars agree. The "all time" numbers in the notes come from the account instead.
  const { clicks, orders, earnedBdt } = sumDayStats(days);
  // The query string may carry a text shared from another app or a link to start with. It is read
  // on each render and given to the link maker, as an empty string if there is none.
  const { search } = useLocation();
  // The two notices are independent: a paused account and a programme paused for everyone can show
  // at the same time, and neither hides the withdrawal panel, since earlier earnings can still be
  // withdrawn. An account that is paused therefore also belongs in this view. The list of payouts
  // is left out until there is one, whereas the other panels stay in place when empty. English
  // counts go through `counted` for singular and plural; the Bengali texts put the bare number
  // before "টি", which fits any count.
  return (
    <div className="grid grid-cols-1 gap-4">
      <header className="flex items-start justify-between gap-3">
        <div className="min-w-0">
          <h1 className="text-xl">Zem Affiliate</h1>
          <p className="mt-1 text-muted">
            {t("Your code", "আপনার কোড")} <b className="font-mono text-ink">{affiliate.code}</b> ·{" "}
            {affiliate.name}
          </p>
        </div>
        <button
          type="button"
          onClick={onEdit}
          className={`shrink-0 ${buttonClass("plain", "small")}`}
        >
          {t("My details", "আমার তথ্য")}
        </button>
      </header>
      {affiliate.status === "paused" && (
        <Notice tone="warning">
          {t(
            "Your account is paused by Zemora — new clicks don't count right now. You can still withdraw what you earned.",
            "Zemora আপনার অ্যাকাউন্ট আপাতত বন্ধ রেখেছে। এখন নতুন ক্লিক গোনা হচ্ছে না, তবে আগের আয় তুলতে পারবেন।",
          )}
        </Notice>
      )}
      {!config.enabled && (
        <Notice tone="warning">
          {t(
            "Zem Affiliate is paused for everyone for now. What you earned is safe.",
            "Zem Affiliate আপাতত সবার জন্য বন্ধ আছে। আপনার আয় ঠিকই আছে।",
          )}
        </Notice>
      )}
      <div className="grid grid-cols-2 gap-3 xl:grid-cols-4">
        <AffiliateFigure
          strong
          label={t("Ready to withdraw", "এখন তোলা যাবে")}
          value={taka(affiliate.payableBdt)}
          note={t(`From ${taka(config.minPayoutBdt)}`, `কমপক্ষে ${taka(config.minPayoutBdt)}`)}
        />
        <AffiliateFigure
          label={t("Waiting", "অপেক্ষায়")}
          value={taka(affiliate.pendingBdt)}
          note={t(`Payable ${holdDays} days after delivery`, `ডেলিভারির ${holdDays} দিন পর তোলা যাবে`)}
        />
        <AffiliateFigure
          label={t("Clicks · 30 days", "ক্লিক · ৩০ দিন")}
          value={formatNumber(clicks)}
          note={t(
            `${formatNumber(affiliate.clicks)} all time`,
            `শুরু থেকে ${formatNumber(affiliate.clicks)}`,
          )}
        />
        <AffiliateFigure
          label={t("Orders · 30 days", "অর্ডার · ৩০ দিন")}
          value={formatNumber(orders)}
          note={t(
            `${formatNumber(affiliate.orders)} all time · paid ${taka(affiliate.paidBdt)}`,
            `শুরু থেকে ${formatNumber(affiliate.orders)} · পেয়েছেন ${taka(affiliate.paidBdt)}`,
          )}
        />
      </div>
      <div className="grid grid-cols-1 items-start gap-4 xl:grid-cols-[minmax(0,3fr)_minmax(0,2fr)]">
        <Panel title={t("Make a link", "লিংক তৈরি করুন")}>
          <p className="mb-4 text-muted text-sm">
            {t(
              "A short link for a product, a category, a page or a Japanese shop item — with its own QR code and numbers. Every product page also shows your SiteStripe bar.",
              "পণ্য, ক্যাটাগরি, পেজ বা জাপানি শপের পণ্যের ছোট লিংক, সাথে QR কোড আর ক্লিকের হিসাব। প্রতিটি পণ্যের পেজেও আপনার SiteStripe বার থাকে।",
            )}
          </p>
          <LinkMaker
            code={affiliate.code}
            sharedText={sharedLinkFromParams(new URLSearchParams(search)) ?? ""}
            onMade={reload}
          />
        </Panel>
        <WithdrawEarningsPanel me={me} affiliate={affiliate} reload={reload} />
      </div>
      <section aria-labelledby="link-tools">
        <h2 id="link-tools" className="mb-3 text-base">
          {t("Your link tools", "লিংক তৈরির টুলস")}
        </h2>
        <AffiliateToolsShowcase compact />
      </section>
      <Panel
        title={t("Last 30 days", "গত ৩০ দিন")}
        aside={
          <p className="text-muted text-sm">
            {t(
              `${counted(clicks, "click")} · ${counted(orders, "order")} · ${taka(earnedBdt)} earned`,
              `${clicks}টি ক্লিক · ${orders}টি অর্ডার · আয় ${taka(earnedBdt)}`,
            )}
          </p>
        }
      >
        <DayChart days={days} />
      </Panel>
      <Panel title={t("My links", "আমার লিংক")}>
        <LinksTable me={me} reload={reload} />
      </Panel>
      <div className="grid grid-cols-1 items-start gap-4 xl:grid-cols-2">
        <Panel title={t("By tag", "ট্যাগ অনুযায়ী")}>
          <TagsList me={me} />
        </Panel>
        <Panel title="Zemora API">
          <ApiKeysPanel me={me} reload={reload} />
        </Panel>
      </div>
      <EarningsReport me={me} />
      <EarningsTable commissions={commissions} windowDays={windowDays} />
      {payouts.length > 0 && <PayoutsList payouts={payouts} />}
      <p className="text-muted text-sm">
        {t(
          `Rules: you earn on orders placed within ${windowDays} days of a click on your link (the last link clicked counts). The % is set by Zemora per product and taken from the item price — not delivery or fees. Buying with your own link doesn't count. Earnings become ready ${holdDays} days after delivery; cancelled or returned orders don't pay.`,
          `নিয়ম: আপনার লিংকে ক্লিকের ${windowDays} দিনের মধ্যে অর্ডার হলে আয় হবে (শেষ যে লিংকে ক্লিক হয়েছে, সেটি ধরা হয়)। কোন পণ্যে কত % তা Zemora ঠিক করে; হিসাব হয় পণ্যের দামের উপর, ডেলিভারি বা ফির উপর নয়। নিজের লিংক দিয়ে নিজে কিনলে আয় নেই। ডেলিভারির ${holdDays} দিন পর টাকা তোলা যায়; বাতিল বা রিটার্ন হওয়া অর্ডারে আয় নেই।`,
        )}{" "}
        <Link to={affiliatePaths.home} className="text-ink underline hover:no-underline">
          {t("Full rules", "সব নিয়ম")}
        </Link>
      </p>
    </div>
  );
}
