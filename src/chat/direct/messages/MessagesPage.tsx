/*
 * Shows the member's conversations in one of two frames, chosen by the seller centre state in the
 * browser history. The content is built once as a set of states (loading, signed out, signed in),
 * and the chosen frame receives the whole set. Signed-in content needs the uid, which the frame
 * supplies to the render function.
 */
import { MessageSquare } from "lucide-react";
import { useLocation } from "react-router";
import { useSellerCenterState } from "../../../base/history-state";
import { useLang } from "../../../base/lang";
import { PrivateHead } from "../../../base/PrivateHead";
import { SiteFooter } from "../../../frame/Footer";
import { MemberContent, MemberFrame } from "../../../frame/MemberFrame";
import { SellerShell } from "../../../frame/seller/SellerShell";
import { buttonClass } from "../../../widgets/button-class";
import { EmptyState, LoadingStatus, Skeleton } from "../../../widgets/ListStates";
import { SignInLink } from "../../../widgets/SignInLink";
import { Conversations } from "./Conversations";

/** The page for messages between buyers and sellers. Sellers stay in the seller centre. */
export function MessagesPage() {
  const { pathname, search } = useLocation();
  // A non-null history state is the only sign of a visit from the seller centre; the address is
  // the same for both frames.
  const isSelling = useSellerCenterState() !== null;
  const { t } = useLang();
  const name = t("Messages", "মেসেজ");
  // Each state repeats the heading, so the page title and the h1 are there before the sign-in
  // state is known. The sign-in link carries the query too, because the query names the
  // conversation to open.
  const content = {
    loading: (
      <>
        <Heading />
        <LoadingStatus />
        <Skeleton className="h-96" />
      </>
    ),
    signedOut: (
      <>
        <Heading />
        <EmptyState
          icon={<MessageSquare size={32} aria-hidden="true" />}
          title={t("Sign in to see and send messages.", "মেসেজ দেখতে ও পাঠাতে সাইন ইন করুন।")}
        >
          <SignInLink to={pathname + search} className={buttonClass()}>
            {t("Sign In", "সাইন ইন করুন")}
          </SignInLink>
        </EmptyState>
      </>
    ),
    children: ({ uid }: { uid: string }) => (
      <>
        <Heading />
        <Conversations uid={uid} />
      </>
    ),
  };
  if (!isSelling) return <MemberFrame active="messages" current={name} {...content} />;
  return (
    <>
      <SellerShell active="messages" current={name}>
        <MemberContent {...content} />
      </SellerShell>
      <SiteFooter />
    </>
  );
}

const Heading = () => (
  <>
    <PrivateHead
      title="Messages — Zemora"
      description="Your conversations with Zem Shop buyers and sellers."
    />
    <h1 className="mb-4 text-xl">{useLang().t("Messages", "মেসেজ")}</h1>
  </>
);
