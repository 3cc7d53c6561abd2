import { Link } from "react-router";
import type { UserProfile } from "../../account/profile";
import { sellerPaths } from "../../base/paths";
import { buttonClass } from "../../widgets/button-class";
import { refusalOf } from "../seller-application";

export const APPLICATION_ANCHOR = "seller-form-heading";

function standingOf(profile: UserProfile | null): string {
  if (profile?.sellerApplicationStatus === "pending")
    return "Your application is with Zemora for review. You’ll get a notification when your seller account is approved.";
  const refusal = refusalOf(profile);
  if (refusal) return `${refusal} Fix the details and apply again below.`;
  return "You’re not a seller yet. Fill in the short application below — Zemora reviews it and notifies you when your seller account is ready.";
}

/** Tells a signed-in reader where they stand. */
export function SellerAccountStatus({ profile }: { profile: UserProfile | null }) {
  const isApproved = profile?.isSellerApproved;
  return (
    <section
      aria-label="Your seller account"
      className="flex flex-wrap items-center gap-x-6 gap-y-2 rounded-card border border-line p-4 md:p-5"
    >
      <div className="min-w-0 flex-1 basis-72">
        <p className="text-muted text-sm">Your seller account</p>
        <p className="mt-1 font-medium">
          {isApproved
            ? "You’re an approved seller on Zem Shop and Zem Auction."
            : standingOf(profile)}
        </p>
      </div>
      {isApproved ? (
        <Link to={sellerPaths.home} className={buttonClass("shop")}>
          Go to Seller Center
        </Link>
      ) : (
        profile?.sellerApplicationStatus !== "pending" && (
          <a
            href={`#${APPLICATION_ANCHOR}`}
            className="inline-flex min-h-11 items-center font-semibold underline hover:no-underline"
          >
            Go to the application ↓
          </a>
        )
      )}
    </section>
  );
}
