/*
 * Lays out the notifications page for three cases: sign-in still being settled, signed out, and
 * signed in. MemberFrame receives content for each of them and hands the uid to the signed-in
 * part. There the uid feeds a live list, which has a loading and an empty state of its own.
 */
import { Bell } from "lucide-react";
import { useState } from "react";
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { accountPaths } from "../../base/paths";
import { MemberFrame } from "../../frame/MemberFrame";
import { ignoreDoubleTaps } from "../../lib/ignore-double-taps";
import { buttonClass } from "../../widgets/button-class";
import { Checkbox } from "../../widgets/Checkbox";
import { EmptyState, LoadingStatus, Skeleton } from "../../widgets/ListStates";
import { SignInLink } from "../../widgets/SignInLink";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { isNoticeSoundOn, playNoticeChime, setNoticeSound } from "../notice-sound";
import { useV4Notifications } from "../notifications";
import { DevicePushBox } from "./DevicePushBox";
import { NotificationCard } from "./NotificationCard";

/**
 * The push box and the sound setting belong to the signed-in content, so a visitor who is signed
 * out sees neither.
 */
export function NotificationsPage() {
  const { t } = useLang();
  return (
    <MemberFrame
      active="notifications"
      current={t("Notifications", "নোটিফিকেশন")}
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
            title={t("Sign in to see your notifications.", "নোটিফিকেশন দেখতে সাইন ইন করুন।")}
          >
            <SignInLink to={accountPaths.notifications} className={buttonClass()}>
              {t("Sign In", "সাইন ইন করুন")}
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
}

/**
 * Carries the page's PrivateHead along with the visible heading. Each of the three cases has to
 * render it, or it would lose both.
 */
function Heading() {
  const { t } = useLang();
  return (
    <>
      <PrivateHead
        title="Notifications — Zemora"
        description="Your Zemora account notifications — order and seller-application updates."
      />
      <h1 className="text-xl">{t("Notifications", "নোটিফিকেশন")}</h1>
      <p className="mb-4 text-muted text-sm">
        {t(
          "Real updates about your real orders and seller application — payment confirmations, cancellations, refunds, and seller-access decisions.",
          "আপনার অর্ডার, পেমেন্ট, রিফান্ড ও বিক্রেতা হওয়ার আবেদনের সব খবর।",
        )}
      </p>
    </>
  );
}

/**
 * Used while the frame loads and again while the list loads, so the placeholder looks the same
 * through both stages. The grey boxes are hidden from screen readers, so LoadingStatus stands
 * outside them.
 */
const LoadingCards = () => (
  <>
    <LoadingStatus />
    <div aria-hidden="true" className="grid gap-2">
      <Skeleton className="h-24" />
      <Skeleton className="h-24" />
      <Skeleton className="h-24" />
    </div>
  </>
);

/**
 * Mounted with a known uid, so there is a query from the start. WhenLoaded gets the whole live
 * list and not just the rows, because an empty array alone doesn't tell "nothing yet" from
 * "nothing there".
 */
function NotificationList({ uid }: { uid: string }) {
  const { t } = useLang();
  // The hook also follows the marks made in this tab, so a clicked card loses its badge here
  // without a reload.
  const notifications = useV4Notifications(uid);
  return (
    <WhenLoaded
      of={notifications}
      skeleton={<LoadingCards />}
      empty={
        <EmptyState
          icon={<Bell size={32} aria-hidden="true" />}
          title={t("No notifications yet.", "এখনো কোনো নোটিফিকেশন নেই।")}
          text={t(
            "You'll see updates here when Zemora confirms a payment, cancels or refunds an order, or reviews your seller application.",
            "পেমেন্ট কনফার্ম, অর্ডার বাতিল বা রিফান্ড হলে এখানে জানতে পারবেন।",
          )}
        />
      }
    >
      <ul ref={ignoreDoubleTaps} className="grid grid-cols-1 gap-2">
        {notifications.rows.map((notification) => (
          <li key={notification.id}>
            <NotificationCard notification={notification} />
          </li>
        ))}
      </ul>
    </WhenLoaded>
  );
}

/**
 * Keeps the tick in a state of its own, because changing the setting alone wouldn't render the
 * checkbox again. The setting is read once, on mount.
 */
function NoticeSoundToggle() {
  const [on, setOn] = useState(isNoticeSoundOn);
  const { t } = useLang();
  return (
    <Checkbox
      checked={on}
      onChange={(isTicked) => {
        setOn(isTicked);
        setNoticeSound(isTicked);
        // Gives a sample of the sound. It starts from a user's click, which is when browsers let a
        // page play audio.
        if (isTicked) playNoticeChime();
      }}
    >
      {t("Sound for pop-ups while Zemora is open", "Zemora খোলা থাকলে নোটিফিকেশনে আওয়াজ হবে")}
    </Checkbox>
  );
}
