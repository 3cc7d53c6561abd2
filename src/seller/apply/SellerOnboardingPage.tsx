/*
 * Builds the page where a visitor reads how selling works and fills in the seller application.
 * Three reads feed it in a chain: the session gives the uid, the uid gives the profile, and a
 * profile marked as rejected leads to the answers that were sent before. The form stays behind a
 * skeleton until all three have settled, because the wizard receives their results as props when
 * it mounts. The explanatory sections don't wait for any of them. The two tables of texts are
 * fixed content that the component maps to cards.
 */
import type { User } from "firebase/auth";
import { Link } from "react-router";
import { useV4UserProfile } from "../../account/live-profile";
import type { UserProfile } from "../../account/profile";
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { shopPaths, sitePaths } from "../../base/paths";
import { PageFrame } from "../../frame/PageFrame";
import type { Bilingual, Sentence } from "../../lib/sentence";
import { useAuthUser } from "../../platform/session";
import { buttonClass } from "../../widgets/button-class";
import { Skeleton } from "../../widgets/ListStates";
import { ServiceBand } from "../../widgets/ServiceBand";
import { APPLICATION_ANCHOR, SellerAccountStatus } from "./SellerAccountStatus";
import { SellerApplicationWizard } from "./SellerApplicationWizard";
import { useRefusedAnswers } from "./sent-application";

/**
 * The sequence matters here: the cards are numbered from the index and the length of this list, so
 * the first reads "Step 1 of 4" and an added entry renumbers the rest without further changes. The
 * English title is also the React key of its card, so two entries can't share one. On large
 * screens the grid has four columns, and a fifth entry would wrap to a second row.
 */
const HOW_IT_WORKS: (readonly [title: Bilingual, text: Bilingual])[] = [
  [
    { en: "Apply", bn: "আবেদন করুন" },
    {
      en: "Tell us about your store and what you sell in the short form below.",
      bn: "নিচের ছোট ফর্মে আপনার স্টোর ও পণ্যের কথা জানান।",
    },
  ],
  [
    { en: "Zemora review", bn: "Zemora দেখবে" },
    {
      en: "Zemora checks your application and may contact you on WhatsApp. You get a notification when you’re approved.",
      bn: "Zemora আপনার আবেদন দেখবে, দরকার হলে WhatsApp-এ যোগাযোগ করবে। অনুমোদন হলে নোটিফিকেশন পাবেন।",
    },
  ],
  [
    { en: "List products", bn: "পণ্য দিন" },
    {
      en: "Add products one by one with photos, or many at once from Excel. Zemora checks each listing before it goes live.",
      bn: "ছবিসহ একটি একটি করে পণ্য দিন, অথবা Excel থেকে একসাথে অনেকগুলো। শপে দেখানোর আগে Zemora প্রতিটি পণ্য চেক করে।",
    },
  ],
  [
    { en: "Sell and get paid", bn: "বিক্রি করুন, টাকা পান" },
    {
      en: "Zemora confirms each buyer’s payment, you ship, and your earnings and payouts show in Finance.",
      bn: "Zemora ক্রেতার পেমেন্ট কনফার্ম করে, আপনি পণ্য পাঠান। আয় ও পেআউট দেখবেন “টাকার হিসাব” পেজে।",
    },
  ],
];

/**
 * Same shape as the steps above, but shown as a list without numbers, so the sequence affects only
 * the layout. The English title is the React key here too and has to stay unique within the list.
 */
const IN_SELLER_CENTER: (readonly [title: Bilingual, text: Bilingual])[] = [
  [
    { en: "Products & stock", bn: "পণ্য ও স্টক" },
    {
      en: "Colours and sizes with their own SKU and price, Excel bulk upload, low-stock alerts.",
      bn: "রং ও সাইজ অনুযায়ী আলাদা SKU ও দাম, Excel থেকে একসাথে অনেক পণ্য, স্টক কমলে নোটিফিকেশন।",
    },
  ],
  [
    { en: "Orders & returns", bn: "অর্ডার ও রিটার্ন" },
    {
      en: "Paid orders to ship, tracking, and 7-day return requests from buyers.",
      bn: "পেমেন্ট হওয়া অর্ডার পাঠানো, ট্র্যাকিং আর ক্রেতার ৭ দিনের রিটার্ন রিকোয়েস্ট।",
    },
  ],
  [
    { en: "Chat & promotions", bn: "চ্যাট ও অফার" },
    {
      en: "Answer buyer questions, run timed discounts and coupon codes.",
      bn: "ক্রেতার প্রশ্নের উত্তর দিন, নির্দিষ্ট সময়ের ছাড় ও কুপন চালান।",
    },
  ],
  [
    { en: "Sales & finance", bn: "বিক্রি ও টাকার হিসাব" },
    {
      en: "Daily sales, top products, per-order earnings and payout history.",
      bn: "প্রতিদিনের বিক্রি, কোন পণ্য বেশি চলে, কোন অর্ডারে কত আয় আর কবে কত টাকা পেলেন।",
    },
  ],
];

/**
 * Chooses the sentence that the wizard gets as its `lockReason`. The cases are tested from top to
 * bottom and the first match wins. A signed-in user whose application was rejected matches none of
 * them, so none of the three reasons holds back a corrected application.
 */
function lockReasonFor(user: User | null, profile: UserProfile | null): Sentence {
  // Has to come first: with nobody signed in, the profile was looked up without a uid and can't
  // tell this case apart from a user who simply hasn't applied yet.
  if (!user)
    return { en: "Sign in to submit your seller application.", bn: "আবেদন পাঠাতে সাইন ইন করুন।" };
  // Approval outranks the status. A profile that is approved and still says "pending" gets this
  // sentence, not the one about waiting. A null profile passes through both tests by way of `?.`.
  if (profile?.isSellerApproved)
    return {
      en: "Your account is already approved to sell — no need to reapply.",
      bn: "আপনি আগে থেকেই অনুমোদিত বিক্রেতা, আবার আবেদন করতে হবে না।",
    };
  // Only "pending" counts as waiting. The page makes the same comparison for the wizard's
  // `isWaiting`, so a change to what counts as waiting has to be made in both places.
  return profile?.sellerApplicationStatus === "pending"
    ? {
        en: "Your application is already awaiting review.",
        bn: "আপনার আবেদন আগেই পেয়েছি, দেখা হচ্ছে।",
      }
    : "";
}

/** The page to apply as a seller. */
export function SellerOnboardingPage() {
  // `t` chooses between two strings written in place, while `say` takes the ready pairs from the
  // tables above.
  const { t, say } = useLang();
  // While `loading` is true, a null `user` doesn't yet mean signed out. That is why the skeleton's
  // condition includes it: otherwise a signed-in visitor could briefly see the form locked with
  // the request to sign in.
  const { user, loading } = useAuthUser();
  // The remaining fields are gathered in `read`, so that the profile's `loading` doesn't clash
  // with the session's. `read.failed` only hides the account status; the form's condition looks at
  // loading alone, so a failed read doesn't remove the form.
  const { value: profile, ...read } = useV4UserProfile(user?.uid);
  // Needs the profile from the line before, since a rejected status is what starts this read. For
  // everyone else its `loading` is false and the form isn't delayed.
  const refused = useRefusedAnswers(user?.uid, profile);
  // The wizard's `key` is the uid, so React mounts a new wizard when the user changes, for example
  // from signed out to "mina", and state held by one user's form isn't carried over to the next.
  // The wizard is rendered for signed-out visitors too, with the lock reason set. The heading of
  // the application takes its id from `APPLICATION_ANCHOR`, which is shared with the account
  // status module; a separate literal here could drift away from it.
  return (
    <PageFrame activeService="shop">
      <PrivateHead
        title="Sell on Zem Shop — Zemora"
        description="Apply to become a Zem Shop seller on Zemora."
      />
      <ServiceBand
        service="shop"
        crumbs={[
          { label: t("Home", "হোম"), to: sitePaths.home },
          { label: "Zem Shop", to: shopPaths.home },
          { label: t("Sell on Zem Shop", "Zem Shop-এ বিক্রি করুন") },
        ]}
        badge={t("Zem Shop · Seller programme", "Zem Shop · বিক্রেতাদের জন্য")}
        title={t("Sell on Zem Shop", "Zem Shop-এ বিক্রি করুন")}
        subtitle={t(
          "Sell ready-stock products to buyers across Bangladesh — from Japan or from Bangladesh. Apply once below; Zemora reviews every seller before they can list, then you run everything from Seller Center.",
          "জাপানের বা বাংলাদেশের রেডি স্টক পণ্য সারা দেশে বিক্রি করুন। নিচে একবার আবেদন করুন। Zemora অনুমোদন দিলে সব কাজ Seller Center থেকেই করতে পারবেন।",
        )}
      />
      <div className="mx-auto grid w-full max-w-content gap-8 px-4 py-6 md:px-6 md:py-8">
        {user && !read.loading && !read.failed && <SellerAccountStatus profile={profile} />}
        <section aria-labelledby="how-selling-works">
          <h2 id="how-selling-works" className="text-lg">
            {t("How selling works", "যেভাবে বিক্রি করবেন")}
          </h2>
          <ol className="mt-3 grid gap-3 sm:grid-cols-2 lg:grid-cols-4">
            {HOW_IT_WORKS.map(([title, text], at) => (
              <li key={title.en} className="rounded-card border border-line p-4">
                <p className="font-semibold text-muted text-xs">
                  {t(
                    `Step ${at + 1} of ${HOW_IT_WORKS.length}`,
                    `ধাপ ${at + 1}/${HOW_IT_WORKS.length}`,
                  )}
                </p>
                <h3 className="mt-1 text-base">{say(title)}</h3>
                <p className="mt-1 text-muted text-sm">{say(text)}</p>
              </li>
            ))}
          </ol>
        </section>
        <section aria-labelledby="your-seller-center">
          <h2 id="your-seller-center" className="text-lg">
            {t("Your Seller Center", "আপনার Seller Center")}
          </h2>
          <ul className="mt-3 grid gap-x-6 gap-y-4 sm:grid-cols-2 lg:grid-cols-4">
            {IN_SELLER_CENTER.map(([title, text]) => (
              <li key={title.en} className="border-shop border-l-4 pl-3">
                <h3 className="text-base">{say(title)}</h3>
                <p className="mt-1 text-muted text-sm">{say(text)}</p>
              </li>
            ))}
          </ul>
        </section>
        <section aria-labelledby={APPLICATION_ANCHOR}>
          <h2 id={APPLICATION_ANCHOR} className="scroll-mt-36 text-lg">
            {t("Seller application", "বিক্রেতা হওয়ার আবেদন")}
          </h2>
          <p className="mt-1 mb-4 max-w-4xl text-muted text-sm">
            {t(
              "5 short steps · about 5 minutes. Keep your NID card nearby — you’ll need a photo of both sides. A trade licence is optional. Your answers are saved on this device as you go.",
              "৫টি ছোট ধাপ · প্রায় ৫ মিনিট। NID কার্ড কাছে রাখুন, দুই পাশের ছবি লাগবে। ট্রেড লাইসেন্স না থাকলেও চলবে। যা লিখবেন, এই ডিভাইসে সেভ হতে থাকবে।",
            )}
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
          {t("Browse Zem Shop", "Zem Shop দেখুন")}
        </Link>
      </div>
    </PageFrame>
  );
}
