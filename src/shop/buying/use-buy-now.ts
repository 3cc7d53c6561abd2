import { useNavigate } from "react-router";
import { useSignIn } from "../../base/history-state";
import { auth } from "../../platform/handles";
import { buyNowCheckoutUrl } from "../checkout-links";

/** Leads to a checkout of one product alone, past the sign-in page where that is needed. */
export function useBuyNow() {
  const navigate = useNavigate();
  const signIn = useSignIn();

  return async (...bought: Parameters<typeof buyNowCheckoutUrl>) => {
    const checkout = buyNowCheckoutUrl(...bought);
    // The page may have been opened a moment ago.
    await auth.authStateReady();
    if (auth.currentUser) navigate(checkout);
    else signIn({ to: checkout });
  };
}
