/*
 * Tells a user where they stand as a seller and offers the next thing to do. Approval is looked at
 * first; failing that, standingOf picks a sentence for a waiting, a refused or a not yet made
 * application. The link beside it follows the same states, so the two have to be changed together.
 */
import { Link } from "react-router";
import type { UserProfile } from "../../account/profile";
import { useLang } from "../../base/lang";
import { sellerPaths } from "../../base/paths";
import { inBengali, inEnglish, type Sentence } from "../../lib/sentence";
import { buttonClass } from "../../widgets/button-class";
import { applicationRejection } from "../seller-application";

/**
 * The link below jumps to this id, so the heading of the application form has to carry it.
 */
export const APPLICATION_ANCHOR = "seller-form-heading";

/**
 * A pending application wins over an earlier refusal. Without either, or without a profile, the
 * text invites the user to apply.
 */
function standingOf(profile: UserProfile | null): Sentence {
  if (profile?.sellerApplicationStatus === "pending")
    return {
      en: "Your application is with Zemora for review. You’ll get a notification when your seller account is approved.",
      bn: "Zemora আপনার আবেদন দেখছে। বিক্রেতা অ্যাকাউন্ট চালু হলে নোটিফিকেশন পাবেন।",
    };
  const refusal = applicationRejection(profile);
  if (refusal) {
    // The refusal is turned into a plain string for each language, because it is joined to a
    // second sentence.
    return {
      en: `${inEnglish(refusal)} Fix the details and apply again below.`,
      bn: `${inBengali(refusal)} নিচে তথ্য ঠিক করে আবার আবেদন করুন।`,
    };
  }
  return {
    en: "You’re not a seller yet. Fill in the short application below — Zemora reviews it and notifies you when your seller account is ready.",
    bn: "আপনি এখনো বিক্রেতা নন। নিচের ছোট আবেদনটি পূরণ করুন। Zemora দেখে জানাবে কবে বিক্রি শুরু করতে পারবেন।",
  };
}

/** The state of the signed-in user's seller application. */
export function SellerAccountStatus({ profile }: { profile: UserProfile | null }) {
  const { t, say } = useLang();
  // With no profile this is undefined, which counts as not approved.
  const isApproved = profile?.isSellerApproved;
  // An approved seller gets the link to Seller Center and a waiting one gets no link, as there is
  // nothing to fill in. Others, including users without a profile, are sent down to the form.
  return (
    <section
      aria-label={t("Your seller account", "আপনার বিক্রেতা অ্যাকাউন্ট")}
      className="flex flex-wrap items-center gap-x-6 gap-y-2 rounded-card border border-line p-4 md:p-5"
    >
      <div className="min-w-0 flex-1 basis-72">
        <p className="text-muted text-sm">{t("Your seller account", "আপনার বিক্রেতা অ্যাকাউন্ট")}</p>
        <p className="mt-1 font-medium">
          {isApproved
            ? t(
                "You’re an approved seller on Zem Shop and Zem Auction.",
                "আপনি Zem Shop ও Zem Auction-এর অনুমোদিত বিক্রেতা।",
              )
            : say(standingOf(profile))}
        </p>
      </div>
      {isApproved ? (
        <Link to={sellerPaths.home} className={buttonClass("shop")}>
          {t("Go to Seller Center", "Seller Center-এ যান")}
        </Link>
      ) : (
        profile?.sellerApplicationStatus !== "pending" && (
          <a
            href={`#${APPLICATION_ANCHOR}`}
            className="inline-flex min-h-11 items-center font-semibold underline hover:no-underline"
          >
            {t("Go to the application ↓", "আবেদনে যান ↓")}
          </a>
        )
      )}
    </section>
  );
}
