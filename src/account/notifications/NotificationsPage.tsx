import { Bell } from "lucide-react";
import { PrivateHead } from "../../base/PrivateHead";
import { accountPaths } from "../../base/paths";
import { MemberFrame } from "../../frame/MemberFrame";
import { NoticeSoundToggle } from "../../frame/NoticeSoundToggle";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState, Skeleton } from "../../widgets/ListStates";
import { SignInLink } from "../../widgets/SignInLink";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { useV4Notifications } from "../notifications";
import { DevicePushBox } from "./DevicePushBox";
import { NotificationCard } from "./NotificationCard";

/** What has happened to a customer's or seller's things. */
export const NotificationsPage = () => (
  <MemberFrame
    active="notifications"
    current="Notifications"
    loading={
      <>
        <Heading />
        <LoadingCards />
      </>
    }
    signedOut={
      <>
        <Heading />
        <EmptyState
          icon={<Bell size={32} aria-hidden="true" />}
          title="Sign in to see your notifications."
        >
          <SignInLink to={accountPaths.notifications} className={buttonClass()}>
            Sign In
          </SignInLink>
        </EmptyState>
      </>
    }
  >
    {({ uid }) => (
      <>
        <Heading />
        <DevicePushBox />
        <NoticeSoundToggle />
        <NotificationList uid={uid} />
      </>
    )}
  </MemberFrame>
);

const Heading = () => (
  <>
    <PrivateHead
      title="Notifications — Zemora"
      description="Your Zemora account notifications — order and seller-application updates."
    />
    <h1 className="text-xl">Notifications</h1>
    <p className="mb-4 text-muted text-sm">
      Real updates about your real orders and seller application — payment confirmations,
      cancellations, refunds, and seller-access decisions.
    </p>
  </>
);

const LoadingCards = () => (
  <>
    <p role="status" className="sr-only">
      Loading…
    </p>
    <div aria-hidden="true" className="grid gap-2">
      <Skeleton className="h-24" />
      <Skeleton className="h-24" />
      <Skeleton className="h-24" />
    </div>
  </>
);

function NotificationList({ uid }: { uid: string }) {
  const notifications = useV4Notifications(uid);
  return (
    <WhenLoaded
      of={notifications}
      skeleton={<LoadingCards />}
      empty={
        <EmptyState
          icon={<Bell size={32} aria-hidden="true" />}
          title="No notifications yet."
          text="You'll see updates here when Zemora confirms a payment, cancels or refunds an order, or reviews your seller application."
        />
      }
    >
      <ul className="grid grid-cols-1 gap-2">
        {notifications.rows.map((notification) => (
          <li key={notification.id}>
            <NotificationCard notification={notification} />
          </li>
        ))}
      </ul>
    </WhenLoaded>
  );
}
