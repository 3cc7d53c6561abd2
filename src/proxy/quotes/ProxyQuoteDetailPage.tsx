/*
 * Opens one quote from the id in the address and chooses between four views: loading, sign-in, the
 * quote, or not found. The order of the checks matters, since a user who isn't known yet must not
 * be taken for one who is signed out. QuoteView is keyed by user and quote id, so a change of
 * either starts it with fresh state.
 */
import { useParams } from "react-router";
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { accountPaths } from "../../base/paths";
import { AccountLayout } from "../../frame/AccountLayout";
import { SignInRequired } from "../../frame/MemberFrame";
import { clipText } from "../../lib/words";
import { useAuthUser } from "../../platform/session";
import { LoadingStatus, Skeleton } from "../../widgets/ListStates";
import { useV4ProxyRequest } from "../live-requests";
import { requestTitle } from "../shop-listing";
import { BackToRequests } from "./BackToRequests";
import { QuoteView } from "./QuoteView";

/** The quote for a customer's item from Japan, to accept and pay. */
export function ProxyQuoteDetailPage() {
  const { t } = useLang();
  const { id = "" } = useParams();
  const { user, loading: isUserUnknown } = useAuthUser();
  // While nobody is signed in, the hook gets the missing user instead of an id. Its loading flag
  // counts below just when there is a user, so it can't hide the sign-in prompt.
  const { value, loading } = useV4ProxyRequest(user && id);
  // A request of another buyer is dropped here, before its title can reach the breadcrumb. With
  // neither user nor value, both sides are undefined and match, but request is then just the
  // missing value.
  const request = value?.buyerId === user?.uid ? value : null;
  return (
    <AccountLayout
      active="proxy-requests"
      parent={{
        label: t("Proxy Requests & Quotes", "প্রক্সি রিকোয়েস্ট ও কোটেশন"),
        to: accountPaths.quotes,
      }}
      current={request && user ? clipText(requestTitle(request), 40) : t("Quote", "কোটেশন")}
    >
      {isUserUnknown || (user && loading) ? (
        <LoadingQuote />
      ) : !user ? (
        <SignInRequired
          description="Sign in is required to view this quote."
          text={t("Sign in to view this Proxy quote.", "কোটেশনটি দেখতে সাইন ইন করুন।")}
        />
      ) : request ? (
        <QuoteView key={`${user.uid} ${id}`} user={user} request={request} />
      ) : (
        <QuoteNotFound />
      )}
    </AccountLayout>
  );
}

const LoadingQuote = () => (
  <div aria-busy="true" className="grid gap-4">
    <PrivateHead title="Loading Quote — Zemora" description="Loading your quote." />
    <LoadingStatus en="Loading the Proxy quote…" />
    <Skeleton className="h-9 w-2/3" />
    <Skeleton className="h-6 w-1/2" />
    <Skeleton className="h-6 w-1/3" />
    <Skeleton className="h-72" />
  </div>
);

/**
 * Shown alike for an id without a request and for another buyer's request, so the text doesn't
 * reveal which it was.
 */
function QuoteNotFound() {
  const { t } = useLang();
  return (
    <div className="rounded-card border border-line bg-white px-4 py-12 text-center">
      <PrivateHead
        title="Quote Not Found — Zemora"
        description="No quote is available to display."
      />
      <h1 className="text-xl">{t("Quote Not Found", "কোটেশনটি পাওয়া যায়নি")}</h1>
      <p className="mt-1 text-muted">
        {t("No Proxy quote is available to display here.", "এখানে দেখানোর মতো কোনো কোটেশন নেই।")}
      </p>
      <div className="mt-4">
        <BackToRequests />
      </div>
    </div>
  );
}
