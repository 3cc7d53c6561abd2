/*
 * Frames the listing page and decides between a sign-in prompt and the form. The form starts from
 * defaults or, with a relist parameter in the URL, from an ended lot of the seller. That path runs
 * in steps: the user must be known, then the lot is loaded and checked, and only then is its
 * reserve price requested. A skeleton takes the form's place until these steps are done.
 */
import { type RefObject, useRef } from "react";
import { Link, useLocation, useSearchParams } from "react-router";
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { accountPaths, auctionPaths, sitePaths } from "../../base/paths";
import { SERVICE_BADGES } from "../../base/tokens";
import { PageFrame } from "../../frame/PageFrame";
import { useAuthUser } from "../../platform/session";
import { buttonClass } from "../../widgets/button-class";
import { Skeleton } from "../../widgets/ListStates";
import { ServiceBand } from "../../widgets/ServiceBand";
import { SignInLink } from "../../widgets/SignInLink";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { useAuctionListing, useAuctionReservePrice } from "../live-lots";
import { ListingFlow } from "./ListingFlow";
import { LISTING_FORM_DEFAULTS } from "./listing-form";
import { canRelist, listingFromLot } from "./relist";

/** The page on which members create an auction. */
export function CreateListingPage() {
  const { t } = useLang();
  // While the session is still loading, the form is shown rather than the prompt, so a signed-in
  // member doesn't see "Sign in" for a moment.
  const { user, loading } = useAuthUser();
  // Passed down to the listing flow. The heading has a tabIndex of -1, so code can focus it
  // although the Tab key skips it.
  const heading = useRef<HTMLHeadingElement>(null);
  return (
    <PageFrame activeService="auction">
      <PrivateHead
        title="List an Item — Zem Auction — Zemora"
        description="List an item for auction on Zem Auction — Zemora."
      />
      <ServiceBand
        service="auction"
        narrow
        crumbs={[
          { label: t("Home", "হোম"), to: sitePaths.home },
          { label: SERVICE_BADGES.auction.label, to: auctionPaths.home },
          { label: t("List an item", "লট দিন") },
        ]}
      >
        <div className="flex flex-wrap items-center justify-between gap-x-4">
          <h1 ref={heading} tabIndex={-1} className="text-xl">
            {t("List an item", "লট দিন")}
          </h1>
          <Link
            to={accountPaths.selling}
            className="flex min-h-11 items-center text-sm underline hover:no-underline"
          >
            {t("My auction listings", "আমার নিলামের লট")}
          </Link>
        </div>
      </ServiceBand>
      <div className="grow bg-alt">
        <div className="mx-auto max-w-220 px-4 py-6 md:px-6">
          {user || loading ? <Listing heading={heading} /> : <SignInFirst />}
        </div>
      </div>
    </PageFrame>
  );
}

function SignInFirst() {
  // The query is part of the return address, so a relist parameter is still there after signing
  // in.
  const { pathname, search } = useLocation();
  const { t } = useLang();
  return (
    <div className="flex flex-col items-center gap-4 rounded-card border border-line bg-white px-4 py-16 text-center">
      <p>{t("Sign in to list an item on Zem Auction.", "Zem Auction-এ লট দিতে সাইন ইন করুন।")}</p>
      <SignInLink to={pathname + search} className={buttonClass()}>
        {t("Sign in", "সাইন ইন করুন")}
      </SignInLink>
    </div>
  );
}

/** The form, prefilled from the seller's ended lot if the URL names one. */
function Listing({ heading }: { heading: RefObject<HTMLElement | null> }) {
  const [address] = useSearchParams();
  const { user, loading } = useAuthUser();
  // The id is null as long as no user is known, and also when the URL has no relist parameter.
  const lot = useAuctionListing(user && address.get("relist"));
  // A lot that canRelist rejects for this user counts as none: the form then opens with the
  // defaults and no relisting title.
  const old = lot.value && canRelist(lot.value, user?.uid) ? lot.value : null;
  const reserve = useAuctionReservePrice(old?.id, Boolean(old?.hasReserve));
  // The session's own loading has to count too: until the user is known no lot is requested, and
  // the form could otherwise open with defaults too early. Without a relist parameter there is
  // nothing to wait for. A lot that can't be had is not reported as a failure; the form opens
  // empty.
  const isWaiting = address.has("relist") && (loading || lot.loading || reserve.loading);
  return (
    <WhenLoaded of={{ loading: isWaiting, failed: false }} skeleton={<FormSkeleton />}>
      <ListingFlow
        user={user}
        initial={old ? listingFromLot(old, reserve.value) : LISTING_FORM_DEFAULTS}
        relistedId={old?.id}
        relistedTitle={old ? old.title : null}
        heading={heading}
      />
    </WhenLoaded>
  );
}

const FormSkeleton = () => (
  <div className="grid gap-4">
    <Skeleton className="h-14" />
    <Skeleton className="h-72" />
    <Skeleton className="h-96" />
  </div>
);
