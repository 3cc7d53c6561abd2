/*
 * Holds what the checkout shows in place of the order form: a loading skeleton, a request to sign
 * in, a failure with a retry, and a notice that there is nothing to order. These components only
 * display what they are given and keep no state. Which one appears, and when, is up to the caller.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import type { Sentence } from "../../lib/sentence";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState, FailedState, Skeleton } from "../../widgets/ListStates";
import { SignInLink } from "../../widgets/SignInLink";
import type { PricedCartLine } from "../price-cart-line";
import { LeftOutList } from "./LeftOutLines";

/**
 * The hidden text tells screen readers what the grey blocks tell the eye. From the lg width the
 * last block moves into a 22rem column beside the others.
 */
export function CheckoutSkeleton() {
  const { t } = useLang();
  return (
    <div className="grid gap-4 lg:grid-cols-[minmax(0,1fr)_22rem] lg:gap-6">
      <span className="sr-only">{t("Loading…", "লোড হচ্ছে…")}</span>
      <div className="grid gap-4">
        <Skeleton className="h-40" />
        <Skeleton className="h-64" />
      </div>
      <Skeleton className="h-72" />
    </div>
  );
}

/**
 * The text promises that the buyer comes straight back, so returnTo has to be the address of this
 * checkout, including its query: a purchase of a single product is described there.
 */
export function SignInNotice({ returnTo }: { returnTo: string }) {
  const { t } = useLang();
  return (
    <div className="mx-auto max-w-lg rounded-card border border-line bg-white">
      <EmptyState
        title={t("Sign in to check out", "চেকআউট করতে সাইন ইন করুন")}
        text={t(
          "Your cart stays here; you come straight back after signing in.",
          "আপনার কার্ট এখানেই থাকবে; সাইন ইন করলে সোজা এখানে ফিরে আসবেন।",
        )}
      >
        <SignInLink to={returnTo} className={buttonClass()}>
          {t("Sign in", "সাইন ইন")}
        </SignInLink>
      </EmptyState>
    </div>
  );
}

/**
 * Offers a retry when the items are gone: the buyer's own order may have taken them, without an
 * answer.
 */
export const NoAnswer = ({ reason, onRetry }: { reason?: Sentence; onRetry: () => void }) => (
  <div className="mx-auto max-w-lg rounded-card border border-line bg-white">
    <FailedState text={reason} onRetry={onRetry} />
  </div>
);

/**
 * Covers two cases that look alike to the caller, as neither leaves anything to order. An empty
 * leftOut means an empty cart, and the text asks the buyer to add something. With one line or
 * more, the text says that the items can't be ordered, and LeftOutList gives the reason for each.
 */
export function NothingToOrder({ leftOut }: { leftOut: readonly PricedCartLine[] }) {
  const { t } = useLang();
  const hasLeftOut = leftOut.length > 0;
  return (
    <div className="mx-auto max-w-lg rounded-card border border-line bg-white">
      <EmptyState
        title={
          hasLeftOut
            ? t("These items can’t be ordered right now", "এই পণ্যগুলো এখন অর্ডার করা যাচ্ছে না")
            : t("Nothing to check out", "চেকআউট করার মতো কিছু নেই")
        }
        text={
          hasLeftOut
            ? t(
                "They sold out or were removed by the seller.",
                "এগুলো স্টকে নেই বা বিক্রেতা সরিয়ে নিয়েছেন।",
              )
            : t("Add something to your cart first.", "আগে কার্টে কিছু যোগ করুন।")
        }
      >
        <div className="mb-2 w-full">
          <LeftOutList lines={leftOut} />
        </div>
        <Link to={shopPaths.home} className={buttonClass()}>
          {t("Browse Zem Shop", "Zem Shop দেখুন")}
        </Link>
      </EmptyState>
    </div>
  );
}
