/*
 * Shows a seller the form for their store's public profile, with its status and instructions
 * above. The signed-in user's id leads to two live values, the account profile and the store. The
 * profile decides only the title and description handed to the frame, while the store decides
 * whether the skeleton, a failure or the form is shown. The status and the form get the same store
 * value, so they agree with each other.
 */
import { Link } from "react-router";
import { useV4UserProfile } from "../../account/live-profile";
import { useLang } from "../../base/lang";
import { sellerPaths } from "../../base/paths";
import { SellerFrame } from "../../frame/seller/SellerFrame";
import { useAuthUser } from "../../platform/session";
import { LoadingStatus, Skeleton } from "../../widgets/ListStates";
import { Notice } from "../../widgets/Notice";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { useV4SellerStore } from "../own-store";
import { StoreEditorForm } from "./StoreEditorForm";
import { StoreStatus } from "./StoreStatus";

/**
 * The keys are the possible results of state() below, so a new state needs an entry here before it
 * can be returned.
 */
const HEADS = {
  loading: {
    title: "Loading Store Settings — Zemora",
    description: "Loading your Zem Shop store settings.",
  },
  signedOut: {
    title: "Sign In Required — Zemora",
    description: "Sign in to manage your Zem Shop store settings.",
  },
  applied: {
    title: "Application Awaiting Review — Zemora",
    description: "Your Zem Shop seller application is awaiting review.",
  },
  noSeller: {
    title: "Seller Access Not Available — Zemora",
    description: "Zem Shop seller access is required for this page.",
  },
  editor: {
    title: "Store Settings — Zemora",
    description: "Manage your Zem Shop store profile on Zemora.",
  },
};

/** The page to edit the public page of a seller's store. */
export function SellerStoreSettingsPage() {
  const { t } = useLang();
  const { user, loading } = useAuthUser();
  // Without a user the id is undefined. Both hooks are still called, since React needs the same
  // hooks in each render; the form itself is left out until there is a user.
  const profile = useV4UserProfile(user?.uid);
  const store = useV4SellerStore(user?.uid);

  // The order decides. A seller who is approved gets "editor" even if the application status still
  // says "pending".
  function state(): keyof typeof HEADS {
    // Comes first because a missing user or profile means nothing until loading ends. A profile
    // that failed to load also stays here, so the title doesn't claim that access is missing.
    if (loading || profile.loading || profile.failed || store.loading) return "loading";
    if (!user) return "signedOut";
    if (profile.value?.isSellerApproved) return "editor";
    // Any status other than "pending", including no profile at all, ends as "noSeller".
    return profile.value?.sellerApplicationStatus === "pending" ? "applied" : "noSeller";
  }

  return (
    <SellerFrame
      {...HEADS[state()]}
      active="store-settings"
      current={t("Store Settings", "স্টোর সেটিংস")}
    >
      <WhenLoaded
        of={store}
        failure={t("Could not load your store profile.", "আপনার স্টোরের তথ্য লোড হয়নি।")}
        skeleton={<SettingsSkeleton />}
      >
        <div className="mb-5 flex max-w-5xl flex-col">
          <Notice tone="info">
            {t(
              "This is a Zem Shop store profile. Saving keeps a private draft; submitting sends it to Zemora for review before it becomes a public storefront.",
              "এটি Zem Shop-এ আপনার স্টোরের পরিচয়। সেভ করলে ড্রাফট থাকে, শুধু আপনি দেখেন। জমা দিলে Zemora দেখে নেয়, তারপর স্টোর সবাই দেখতে পান।",
            )}
          </Notice>
          <h1 className="mt-5 text-xl md:text-2xl">{t("Store Settings", "স্টোর সেটিংস")}</h1>
          <p className="mt-1 text-muted">
            {t(
              "Manage your public Zem Shop store profile. Save a draft any time; submit it when you are ready for Zemora to review it.",
              "ক্রেতারা আপনার স্টোরে যা দেখবেন, এখানে লিখুন। যেকোনো সময় ড্রাফট সেভ করতে পারেন। সব তৈরি হলে জমা দিন।",
            )}
          </p>
          {/* On phones, messages from staff come first. */}
          <div className="mt-2 grid gap-2 text-muted text-sm max-sm:order-last max-sm:mt-4">
            <p>
              {t("Fees, payouts and your duties are in the ", "ফি, পেআউট ও আপনার দায়িত্ব আছে ")}
              <Link to={sellerPaths.terms} className="underline hover:no-underline">
                {t("Seller Terms", "বিক্রেতার শর্তে")}
              </Link>
              {t(".", "।")}
            </p>
            <p>
              {t(
                "The checks on this page confirm the two fields Zemora requires before review — display name and description.",
                "জমা দিতে দুটি ঘর পূরণ করতেই হবে: স্টোরের নাম ও পরিচয়।",
              )}
            </p>
          </div>
          <StoreStatus store={store.value} />
        </div>
        {user && <StoreEditorForm uid={user.uid} store={store.value} />}
      </WhenLoaded>
    </SellerFrame>
  );
}

/**
 * Stands in for the content while the store loads. The hidden heading gives screen readers the
 * page's title before the visible one exists, and the blocks roughly keep the space that the
 * content will take.
 */
function SettingsSkeleton() {
  const { t } = useLang();
  return (
    <div className="grid gap-3">
      <h1 className="sr-only">{t("Store Settings", "স্টোর সেটিংস")}</h1>
      <LoadingStatus en="Loading store settings…" />
      <Skeleton className="h-12" />
      <Skeleton className="h-9 w-2/3" />
      <Skeleton className="h-5 w-1/2" />
      <Skeleton className="h-96" />
    </div>
  );
}
