/*
 * Shows the state of one sourcing request by the id in the address, inside the public page frame
 * with its breadcrumbs. It waits until the user is known, then asks for a sign-in, or loads the
 * request and hands it to RequestView if the signed-in user is its buyer. The title, description
 * and breadcrumbs stay the same in all these states, so they tell nothing about the request.
 */
import { Link, useParams } from "react-router";
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { proxyPaths, sitePaths } from "../../base/paths";
import { PageFrame } from "../../frame/PageFrame";
import { useAuthUser } from "../../platform/session";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState, LoadingStatus, Skeleton } from "../../widgets/ListStates";
import { Crumbs } from "../../widgets/ServiceBand";
import { SignInPrompt } from "../../widgets/SignInPrompt";
import { useV4ProxyRequest } from "../live-requests";
import { RequestView } from "./RequestView";

/**
 * The way onward for a visitor who has no request to see, used both when signed out and when
 * nothing was found.
 */
function BrowseProxy() {
  const { t } = useLang();
  return (
    <Link to={proxyPaths.home} className={buttonClass("plain")}>
      {t("Browse Zem Proxy", "Zem Proxy দেখুন")}
    </Link>
  );
}

/** The state of a customer's request. */
export function ProxyRequestReceivedPage() {
  const { t } = useLang();
  const { id = "" } = useParams();
  const { user, loading: isUserUnknown } = useAuthUser();
  // The hook gets an id just when somebody is signed in. The value isn't filtered by owner here:
  // the markup compares its buyerId with the user, so anything new that reads request must come
  // after that check.
  const { value: request, loading } = useV4ProxyRequest(user && id);
  // The last crumb has no address, as it is the page itself.
  const crumbs = [
    { label: t("Home", "হোম"), to: sitePaths.home },
    { label: "Zem Proxy", to: proxyPaths.home },
    { label: t("Request Received", "রিকোয়েস্ট") },
  ];
  return (
    <PageFrame activeService="proxy">
      <PrivateHead
        title="Sourcing Request Received — Zem Proxy — Zemora"
        description="Your Zemora Zem Proxy sourcing request."
      />
      <div className="mx-auto w-full max-w-5xl px-4 pb-12 md:px-6">
        <Crumbs crumbs={crumbs} />
        {isUserUnknown || (user && loading) ? (
          <LoadingRequest />
        ) : !user ? (
          <div className="text-center">
            <SignInPrompt
              title={t("Sign In Required", "আগে সাইন ইন করুন")}
              text={t(
                "This request is unavailable. Sign in to view your Proxy requests.",
                "আপনার রিকোয়েস্ট দেখতে সাইন ইন করুন।",
              )}
            />
            <BrowseProxy />
          </div>
        ) : request?.buyerId === user.uid ? (
          <RequestView request={request} />
        ) : (
          <>
            <h1 className="sr-only">{t("Request Not Found", "রিকোয়েস্টটি পাওয়া যায়নি")}</h1>
            <EmptyState
              title={t("Request Not Found", "রিকোয়েস্টটি পাওয়া যায়নি")}
              text={t(
                "No sourcing request is available to display here.",
                "এখানে দেখানোর মতো কোনো রিকোয়েস্ট নেই।",
              )}
            >
              <BrowseProxy />
            </EmptyState>
          </>
        )}
      </div>
    </PageFrame>
  );
}

/**
 * Needs no PrivateHead of its own, because the page sets one around all its states.
 */
const LoadingRequest = () => (
  <div aria-busy="true" className="grid gap-4">
    <LoadingStatus en="Loading the sourcing request…" />
    <Skeleton className="h-10 w-2/3" />
    <Skeleton className="h-6 w-1/2" />
    <Skeleton className="h-20" />
    <Skeleton className="h-72" />
  </div>
);
