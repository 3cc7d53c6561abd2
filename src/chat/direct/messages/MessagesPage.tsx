import { MessageSquare } from "lucide-react";
import { useLocation } from "react-router";
import { useLang } from "../../../base/lang";
import { PrivateHead } from "../../../base/PrivateHead";
import { MemberFrame } from "../../../frame/MemberFrame";
import { buttonClass } from "../../../widgets/button-class";
import { EmptyState, Skeleton } from "../../../widgets/ListStates";
import { SignInLink } from "../../../widgets/SignInLink";
import { Conversations } from "./Conversations";

/** The page for messages between buyers and sellers. */
export function MessagesPage() {
  const { pathname, search } = useLocation();
  const { t } = useLang();
  return (
    <MemberFrame
      active="messages"
      current={t("Messages", "মেসেজ")}
      loading={
        <>
          <Heading />
          <p role="status" className="sr-only">
            {t("Loading…", "আসছে…")}
          </p>
          <Skeleton className="h-96" />
        </>
      }
      signedOut={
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
      }
    >
      {({ uid }) => (
        <>
          <Heading />
          <Conversations uid={uid} />
        </>
      )}
    </MemberFrame>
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
