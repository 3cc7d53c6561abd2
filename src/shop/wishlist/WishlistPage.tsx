/*
 * Puts the wishlist into the frame for members, which receives a version for each state of the
 * account: a heading with placeholder cards while it loads, a request to sign in, and the list
 * itself. The list is passed as a function, so its elements are created when the frame calls it.
 */
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { LoadingAccount, MemberFrame, SignInRequired } from "../../frame/MemberFrame";
import { WishlistSkeleton } from "./WishlistGrid";
import { WishlistView } from "./WishlistView";

export function WishlistPage() {
  const { t } = useLang();
  return (
    <MemberFrame
      active="wishlist"
      current={t("Wishlist", "উইশলিস্ট")}
      loading={
        <LoadingAccount
          title="Loading Wishlist — Zemora"
          description="Loading your wishlist."
          heading={t("Wishlist", "উইশলিস্ট")}
          status="Loading wishlist…"
        >
          <WishlistSkeleton />
        </LoadingAccount>
      }
      signedOut={
        <SignInRequired
          description="Sign in is required to view your wishlist."
          text={t("Sign in to view your wishlist.", "উইশলিস্ট দেখতে সাইন ইন করুন।")}
        />
      }
    >
      {() => (
        <>
          <PrivateHead
            title="Your Wishlist — Zemora"
            description="Your saved Zemora wishlist items."
          />
          <WishlistView />
        </>
      )}
    </MemberFrame>
  );
}
