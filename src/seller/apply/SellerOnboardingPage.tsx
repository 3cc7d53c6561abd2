import type { User } from "firebase/auth";
import { Link } from "react-router";
import { useV4UserProfile } from "../../account/live-profile";
import type { UserProfile } from "../../account/profile";
import { PrivateHead } from "../../base/PrivateHead";
import { shopPaths, sitePaths } from "../../base/paths";
import { PageFrame } from "../../frame/PageFrame";
import { useAuthUser } from "../../platform/session";
import { buttonClass } from "../../widgets/button-class";
import { Skeleton } from "../../widgets/ListStates";
import { ServiceBand } from "../../widgets/ServiceBand";
import { APPLICATION_ANCHOR, SellerAccountStatus } from "./SellerAccountStatus";
import { SellerApplicationWizard } from "./SellerApplicationWizard";
import { useRefusedAnswers } from "./sent-application";

const HOW_IT_WORKS = [
  ["Apply", "Tell us about your store and what you sell in the short form below."],
  [
    "Zemora review",
    "Zemora checks your application and may contact you on WhatsApp. You get a notification when you’re approved.",
  ],
  [
    "List products",
    "Add products one by one with photos, or many at once from Excel. Zemora checks each listing before it goes live.",
  ],
  [
    "Sell and get paid",
    "Zemora confirms each buyer’s payment, you ship, and your earnings and payouts show in Finance.",
  ],
] as const;

const IN_SELLER_CENTER = [
  [
    "Products & stock",
    "Colours and sizes with their own SKU and price, Excel bulk upload, low-stock alerts.",
  ],
  ["Orders & returns", "Paid orders to ship, tracking, and 7-day return requests from buyers."],
  ["Chat & promotions", "Answer buyer questions, run timed discounts and coupon codes."],
  ["Sales & finance", "Daily sales, top products, per-order earnings and payout history."],
] as const;

function lockReasonFor(user: User | null, profile: UserProfile | null): string {
  if (!user) return "Sign in to submit your seller application.";
  if (profile?.isSellerApproved)
    return "Your account is already approved to sell — no need to reapply.";
  return profile?.sellerApplicationStatus === "pending"
    ? "Your application is already awaiting review."
    : "";
}

/** Where somebody applies to sell. */
export function SellerOnboardingPage() {
  const { user, loading } = useAuthUser();
  const { value: profile, ...read } = useV4UserProfile(user?.uid);
  const refused = useRefusedAnswers(user?.uid, profile);
  return (
    <PageFrame activeService="shop">
      <PrivateHead
        title="Sell on Zem Shop — Zemora"
        description="Apply to become a Zem Shop seller on Zemora."
      />
      <ServiceBand
        service="shop"
        crumbs={[
          { label: "Home", to: sitePaths.home },
          { label: "Zem Shop", to: shopPaths.home },
          { label: "Sell on Zem Shop" },
        ]}
        badge="Zem Shop · Seller programme"
        title="Sell on Zem Shop"
        subtitle="Sell ready-stock products to buyers across Bangladesh — from Japan or from Bangladesh. Apply once below; Zemora reviews every seller before they can list, then you run everything from Seller Center."
      />
      <div className="mx-auto grid w-full max-w-content gap-8 px-4 py-6 md:px-6 md:py-8">
        {user && !read.loading && !read.failed && <SellerAccountStatus profile={profile} />}
        <section aria-labelledby="how-selling-works">
          <h2 id="how-selling-works" className="text-lg">
            How selling works
          </h2>
          <ol className="mt-3 grid gap-3 sm:grid-cols-2 lg:grid-cols-4">
            {HOW_IT_WORKS.map(([title, text], at) => (
              <li key={title} className="rounded-card border border-line p-4">
                <p className="font-semibold text-muted text-xs">
                  Step {at + 1} of {HOW_IT_WORKS.length}
                </p>
                <h3 className="mt-1 text-base">{title}</h3>
                <p className="mt-1 text-muted text-sm">{text}</p>
              </li>
            ))}
          </ol>
        </section>
        <section aria-labelledby="your-seller-center">
          <h2 id="your-seller-center" className="text-lg">
            Your Seller Center
          </h2>
          <ul className="mt-3 grid gap-x-6 gap-y-4 sm:grid-cols-2 lg:grid-cols-4">
            {IN_SELLER_CENTER.map(([title, text]) => (
              <li key={title} className="border-shop border-l-4 pl-3">
                <h3 className="text-base">{title}</h3>
                <p className="mt-1 text-muted text-sm">{text}</p>
              </li>
            ))}
          </ul>
        </section>
        <section aria-labelledby={APPLICATION_ANCHOR}>
          <h2 id={APPLICATION_ANCHOR} className="scroll-mt-36 text-lg">
            Seller application
          </h2>
          <p className="mt-1 mb-4 max-w-4xl text-muted text-sm">
            5 short steps · about 5 minutes. Keep your NID card nearby — you’ll need a photo of both
            sides. A trade licence is optional. Your answers are saved on this device as you go.
          </p>
          {loading || read.loading || refused.loading ? (
            <Skeleton className="h-[40rem]" />
          ) : (
            <SellerApplicationWizard
              key={user?.uid}
              user={user}
              lockReason={lockReasonFor(user, profile)}
              isWaiting={profile?.sellerApplicationStatus === "pending"}
              prefill={profile}
              refused={refused.answers}
            />
          )}
        </section>
        <Link to={shopPaths.home} className={`justify-self-start ${buttonClass("plain")}`}>
          Browse Zem Shop
        </Link>
      </div>
    </PageFrame>
  );
}
