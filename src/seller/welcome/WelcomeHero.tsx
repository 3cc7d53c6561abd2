/*
 * Renders the top of the seller welcome page: the pitch and its buttons on one side, a card with
 * the 0% offer on the other. The profile decides what both halves say, while the sign-in state
 * affects the buttons alone. The card works out its example from the commission rates and, for an
 * approved seller, adds the time left in the offer. Nothing here keeps state; the figures are
 * worked out anew on each render.
 */
import { Check } from "lucide-react";
import type { ReactNode } from "react";
import { useLang } from "../../base/lang";
import { sellerPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import type { Bilingual } from "../../lib/sentence";
import { counted } from "../../lib/words";
import {
  ZERO_COMMISSION_MONTHS as MONTHS,
  zeroCommissionDaysLeft,
} from "../../pricing/seller-commission";
import { buttonClass } from "../../widgets/button-class";
import { SignInLink } from "../../widgets/SignInLink";
import { offerEndDate } from "../WelcomeOfferBanner";
import { type Reader, WelcomeAction } from "./WelcomeAction";
import { HIGH, HIGHEST_RATE, LOW } from "./welcome-texts";

/**
 * The English text doubles as the React key, so no two points may share it.
 */
const POINTS: Bilingual[] = [
  { en: "No listing or monthly fee", bn: "পণ্য দেওয়ার বা মাসিক ফি নেই" },
  { en: "One login for buying and selling", bn: "কেনা-বেচা এক অ্যাকাউন্টে" },
  { en: "Bangla & English support", bn: "বাংলা ও ইংরেজিতে সাহায্য" },
];

/**
 * Signed-out visitors get two buttons: the main one leads to registration, the plain one lets
 * existing sellers sign in on the way to their dashboard. Once signed in, the main button alone
 * covers both cases, because it already looks at the profile.
 */
export function WelcomeHero({ profile, isSignedIn }: Reader) {
  const { t, say } = useLang();
  return (
    <section className="border-line border-b bg-alt">
      <div className="mx-auto grid max-w-content gap-8 px-4 py-8 md:px-6 md:py-16 lg:grid-cols-[minmax(0,1fr)_24rem] lg:items-center lg:gap-16">
        <div>
          <p className="inline-block rounded-full bg-ink px-3 py-1 font-semibold text-sm text-white">
            {t(
              `New sellers · 0% commission for ${MONTHS} months`,
              `নতুন বিক্রেতা · ${MONTHS} মাস 0% কমিশন`,
            )}
          </p>
          <h1 className="mt-4 text-xl md:text-2xl">
            {t("Sell to buyers across Bangladesh on Zemora", "Zemora-এ বিক্রি করুন সারা বাংলাদেশে")}
          </h1>
          <p className="mt-3 max-w-2xl text-muted">
            {t(
              `Sell on Zem Shop and Zem Auction. Buyers pay Zemora first, or your courier in cash on delivery. And for your first ${MONTHS} months, the whole order amount is yours.`,
              `Zem Shop ও Zem Auction-এ বিক্রি করুন। ক্রেতা আগেই Zemora-কে পেমেন্ট করেন, অথবা ক্যাশ অন ডেলিভারিতে আপনার কুরিয়ারকে টাকা দেন। আর প্রথম ${MONTHS} মাস অর্ডারের পুরো টাকাই আপনার।`,
            )}
          </p>
          <div className="mt-6 flex flex-wrap gap-3">
            <WelcomeAction profile={profile} isSignedIn={isSignedIn} />
            {!isSignedIn && (
              <SignInLink to={sellerPaths.home} className={buttonClass("plain")}>
                {t("I already sell on Zemora", "আমি আগে থেকেই বিক্রি করি")}
              </SignInLink>
            )}
          </div>
          <ul className="mt-6 flex flex-wrap gap-x-6 gap-y-2 text-sm">
            {POINTS.map((point) => (
              <li key={point.en} className="flex items-center gap-2">
                <Check size={18} aria-hidden="true" className="text-success" />
                {say(point)}
              </li>
            ))}
          </ul>
        </div>
        <OfferCard profile={profile} />
      </div>
    </section>
  );
}

/**
 * The example order in taka. It is a number, not a text, because the card both formats it and
 * subtracts the fee from it.
 */
const ORDER_BDT = 10_000;

/**
 * Shows the same offer to everybody, with a countdown added for approved sellers. The "After that"
 * sum takes off the highest rate: at 10%, Math.round(10,000 × 0.1) is 1,000, which leaves 9,000.
 * The plus sign after it is true because every other category has the same or a lower fee, so
 * using any rate but the highest would overstate what some sellers keep.
 */
function OfferCard({ profile }: Pick<Reader, "profile">) {
  const { t, say } = useLang();
  // Undefined for a null profile, which counts as not a seller. As a const it also lets TypeScript
  // treat the profile as present wherever isSeller holds, so the approval time can be read without
  // another check.
  const isSeller = profile?.isSellerApproved;
  return (
    <section
      aria-label={t("Welcome offer", "নতুন বিক্রেতার অফার")}
      className="rounded-card border border-line border-t-4 border-t-shop bg-white p-5 md:p-6"
    >
      <p className="font-semibold text-sm">
        {isSeller ? t("Your welcome offer", "আপনার অফার") : t("Welcome offer", "নতুন বিক্রেতার অফার")}
      </p>
      <p className="mt-1 font-bold font-display text-[4.5rem] leading-none">0%</p>
      <p className="mt-2">
        {t(`Zemora commission for your first ${MONTHS} months`, `প্রথম ${MONTHS} মাস Zemora-র কমিশন`)}
      </p>
      {isSeller && (
        <p className="mt-1 font-semibold text-accent">{say(countdown(profile.sellerApprovedAt))}</p>
      )}
      <div className="mt-5 border-line border-t pt-4">
        <h2 className="text-sm">
          {t(
            `Example: you sell a ${formatTaka(ORDER_BDT)} order`,
            `উদাহরণ: ${formatTaka(ORDER_BDT)}-এর একটি অর্ডার`,
          )}
        </h2>
        <dl className="mt-3 grid grid-cols-2 gap-3">
          <Kept when={t(`First ${MONTHS} months`, `প্রথম ${MONTHS} মাস`)} sum={formatTaka(ORDER_BDT)}>
            {t("you keep · ৳0 fee", "আপনি পাবেন · ফি ৳0")}
          </Kept>
          <Kept
            when={t("After that", "এরপর")}
            sum={`${formatTaka(ORDER_BDT - Math.round(ORDER_BDT * HIGHEST_RATE))}+`}
          >
            {t(`fee ${LOW}–${HIGH} by category`, `ক্যাটাগরি অনুযায়ী ফি ${LOW}–${HIGH}`)}
          </Kept>
        </dl>
      </div>
    </section>
  );
}

/**
 * Words the rest of the offer in both languages, and `say` picks one. The end date is formatted
 * separately for each, with `true` asking for the Bangla form.
 */
function countdown(approvedAt: number): Bilingual {
  // The clock is read during rendering and no timer follows it, so a page left open keeps its
  // number until something renders it again.
  const daysLeft = zeroCommissionDaysLeft(approvedAt, Date.now());
  // Zero already counts as ended, so the card doesn't say "0 days left".
  return daysLeft > 0
    ? {
        en: `${counted(daysLeft, "day")} left · until ${offerEndDate(approvedAt)}`,
        bn: `আর ${daysLeft} দিন · ${offerEndDate(approvedAt, true)} পর্যন্ত`,
      }
    : { en: "Your 0% period has ended", bn: "আপনার 0% সময় শেষ হয়েছে" };
}

/**
 * One term with its description, to be placed directly inside a `dl`; the `div` groups the pair as
 * a single grid cell. Being a const, it isn't hoisted like the functions above, but OfferCard uses
 * it only when rendering, after the whole module has run.
 */
const Kept = ({ when, sum, children }: { when: string; sum: string; children: ReactNode }) => (
  <div>
    <dt className="text-muted text-sm">{when}</dt>
    <dd>
      <span className="block font-bold font-display text-lg tabular-nums">{sum}</span>
      <span className="block text-muted text-sm">{children}</span>
    </dd>
  </div>
);
