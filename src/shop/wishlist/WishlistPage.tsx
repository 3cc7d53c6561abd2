import { PrivateHead } from "../../base/PrivateHead";
import { AccountLayout } from "../../chrome/AccountLayout";
import { useAuthUser } from "../../platform/session";
import { SignInPrompt } from "../../widgets/SignInPrompt";
import { WishlistSkeleton } from "./WishlistGrid";
import { WishlistView } from "./WishlistView";

/** What a customer has saved for later. */
export function WishlistPage() {
  const { user, loading } = useAuthUser();
  return (
    <AccountLayout active="wishlist" current="Wishlist">
      {loading ? (
        <div aria-busy="true">
          <PrivateHead title="Loading Wishlist — Zemora" description="Loading your wishlist." />
          <h1 className="sr-only">Wishlist</h1>
          <p role="status" className="sr-only">
            Loading wishlist…
          </p>
          <WishlistSkeleton />
        </div>
      ) : user ? (
        <>
          <PrivateHead
            title="Your Wishlist — Zemora"
            description="Your saved Zemora wishlist items."
          />
          <WishlistView />
        </>
      ) : (
        <>
          <PrivateHead
            title="Sign In Required — Zemora"
            description="Sign in is required to view your wishlist."
          />
          <SignInPrompt title="Sign In Required" text="Sign in to view your wishlist." />
        </>
      )}
    </AccountLayout>
  );
}
