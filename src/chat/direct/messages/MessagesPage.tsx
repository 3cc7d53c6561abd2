import { MessageSquare } from "lucide-react";
import { useLocation } from "react-router";
import { PrivateHead } from "../../../base/PrivateHead";
import { MemberFrame } from "../../../frame/MemberFrame";
import { buttonClass } from "../../../widgets/button-class";
import { EmptyState, Skeleton } from "../../../widgets/ListStates";
import { SignInLink } from "../../../widgets/SignInLink";
import { Conversations } from "./Conversations";

/** What buyers and sellers write to each other. */
export function MessagesPage() {
  const { pathname, search } = useLocation();
  return (
    <MemberFrame
      active="messages"
      current="Messages"
      loading={
        <>
          <Heading />
          <p role="status" className="sr-only">
            Loading…
          </p>
          <Skeleton className="h-96" />
        </>
      }
      signedOut={
        <>
          <Heading />
          <EmptyState
            icon={<MessageSquare size={32} aria-hidden="true" />}
            title="Sign in to see and send messages."
          >
            <SignInLink to={pathname + search} className={buttonClass()}>
              Sign In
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
    <h1 className="mb-4 text-xl">Messages</h1>
  </>
);
