import { PrivateHead } from "../../base/PrivateHead";
import { LoadingAccount, MemberFrame, SignInRequired } from "../../frame/MemberFrame";
import { WishlistSkeleton } from "./WishlistGrid";
import { WishlistView } from "./WishlistView";

/** What a customer has saved for later. */
export const WishlistPage = () => (
  <MemberFrame
    active="wishlist"
    current="Wishlist"
    loading={
      <LoadingAccount
        title="Loading Wishlist — Zemora"
        description="Loading your wishlist."
        heading="Wishlist"
        status="Loading wishlist…"
      >
        <WishlistSkeleton />
      </LoadingAccount>
    }
    signedOut={
      <SignInRequired
        description="Sign in is required to view your wishlist."
        text="Sign in to view your wishlist."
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
