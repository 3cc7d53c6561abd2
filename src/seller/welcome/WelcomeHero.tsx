import { Check } from "lucide-react";
import type { ReactNode } from "react";
import { sellerPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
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

const POINTS = [
  "No listing or monthly fee",
  "One login for buying and selling",
  "Bangla & English support",
];

export const WelcomeHero = ({ profile, isSignedIn }: Reader) => (
  <section className="border-line border-b bg-alt">
    <div className="mx-auto grid max-w-content gap-8 px-4 py-8 md:px-6 md:py-16 lg:grid-cols-[minmax(0,1fr)_24rem] lg:items-center lg:gap-16">
      <div>
        <p className="inline-block rounded-full bg-ink px-3 py-1 font-semibold text-sm text-white">
          New sellers · 0% commission for {MONTHS} months
        </p>
        <h1 className="mt-4 text-xl md:text-2xl">Sell to buyers across Bangladesh on Zemora</h1>
        <p className="mt-3 max-w-2xl text-muted">
          Sell on Zem Shop and Zem Auction. Buyers pay Zemora first, so every order that you pack is
          already paid. And for your first {MONTHS} months, the whole order amount is yours.
        </p>
        <div className="mt-6 flex flex-wrap gap-3">
          <WelcomeAction profile={profile} isSignedIn={isSignedIn} />
          {!isSignedIn && (
            <SignInLink to={sellerPaths.home} className={buttonClass("plain")}>
              I already sell on Zemora
            </SignInLink>
          )}
        </div>
        <ul className="mt-6 flex flex-wrap gap-x-6 gap-y-2 text-sm">
          {POINTS.map((point) => (
            <li key={point} className="flex items-center gap-2">
              <Check size={18} aria-hidden="true" className="text-success" />
              {point}
            </li>
          ))}
        </ul>
      </div>
      <OfferCard profile={profile} />
    </div>
  </section>
);

const ORDER_BDT = 10_000;

function OfferCard({ profile }: Pick<Reader, "profile">) {
  const isSeller = profile?.isSellerApproved;
  return (
    <section
      aria-label="Welcome offer"
      className="rounded-card border border-line border-t-4 border-t-shop bg-white p-5 md:p-6"
    >
      <p className="font-semibold text-sm">{isSeller ? "Your welcome offer" : "Welcome offer"}</p>
      <p className="mt-1 font-bold font-display text-[4.5rem] leading-none">0%</p>
      <p className="mt-2">Zemora commission for your first {MONTHS} months</p>
      {isSeller && (
        <p className="mt-1 font-semibold text-accent">{countdown(profile.sellerApprovedAt)}</p>
      )}
      <div className="mt-5 border-line border-t pt-4">
        <h2 className="text-sm">Example: you sell a {formatTaka(ORDER_BDT)} order</h2>
        <dl className="mt-3 grid grid-cols-2 gap-3">
          <Kept when={`First ${MONTHS} months`} sum={formatTaka(ORDER_BDT)}>
            you keep · ৳0 fee
          </Kept>
          <Kept
            when="After that"
            sum={`${formatTaka(ORDER_BDT - Math.round(ORDER_BDT * HIGHEST_RATE))}+`}
          >
            fee {LOW}–{HIGH} by category
          </Kept>
        </dl>
      </div>
    </section>
  );
}

function countdown(approvedAt: number): string {
  const daysLeft = zeroCommissionDaysLeft(approvedAt, Date.now());
  return daysLeft > 0
    ? `${counted(daysLeft, "day")} left · until ${offerEndDate(approvedAt)}`
    : "Your 0% period has ended";
}

const Kept = ({ when, sum, children }: { when: string; sum: string; children: ReactNode }) => (
  <div>
    <dt className="text-muted text-sm">{when}</dt>
    <dd>
      <span className="block font-bold font-display text-lg tabular-nums">{sum}</span>
      <span className="block text-muted text-sm">{children}</span>
    </dd>
  </div>
);
