/*
 * Lists the signed-in customer's proxy requests. MemberFrame settles who the user is and calls its
 * child function with the uid, and MyRequests then loads the requests and their orders for it. The
 * same skeleton fills both waits, so the layout hardly changes between them.
 */
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { LoadingAccount, MemberFrame, SignInRequired } from "../../frame/MemberFrame";
import { useMyV4Orders } from "../../order/live-orders";
import { Skeleton } from "../../widgets/ListStates";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { useMyV4ProxyRequests } from "../live-requests";
import { NoRequests, RequestList } from "./RequestList";

/**
 * The English name serves the document title in either language, while the visible heading goes
 * through t.
 */
const NAME = "Proxy Requests & Quotes";
const DESCRIPTION = "Your Zemora Zem Proxy requests and quotes.";

/** All items that a customer requested from Japan. */
export function ProxyRequestsListPage() {
  const { t } = useLang();
  const name = t(NAME, "প্রক্সি রিকোয়েস্ট ও কোটেশন");
  return (
    <MemberFrame
      active="proxy-requests"
      current={name}
      loading={
        <LoadingAccount
          title={`${NAME} — Zemora`}
          description={DESCRIPTION}
          heading={name}
          status="Loading Proxy requests and quotes…"
        >
          <ListSkeleton />
        </LoadingAccount>
      }
      signedOut={
        <SignInRequired
          description={DESCRIPTION}
          text={t(
            "Sign in to view your Proxy requests and quotes.",
            "আপনার রিকোয়েস্ট ও কোটেশন দেখতে সাইন ইন করুন।",
          )}
        />
      }
    >
      {({ uid }) => (
        <>
          <PrivateHead title={`${NAME} — Zemora`} description={DESCRIPTION} />
          <MyRequests uid={uid} />
        </>
      )}
    </MemberFrame>
  );
}

/**
 * Kept apart from the page so that its hooks run just once a uid is known.
 */
function MyRequests({ uid }: { uid: string }) {
  const requests = useMyV4ProxyRequests(uid);
  // Only the requests are waited for. The orders are handed on as they stand, so a card may first
  // appear without its order.
  const orders = useMyV4Orders(uid, "proxy");
  return (
    <WhenLoaded of={requests} skeleton={<ListSkeleton />} empty={<NoRequests />}>
      <RequestList requests={requests.rows} orders={orders.rows} />
    </WhenLoaded>
  );
}

const ListSkeleton = () => (
  <div className="grid gap-4">
    <Skeleton className="h-9 w-2/3" />
    <Skeleton className="h-11" />
    <Skeleton className="h-56" />
    <Skeleton className="h-56" />
  </div>
);
