import type { User } from "firebase/auth";
import { Fragment, type ReactNode } from "react";
import { useLang } from "../base/lang";
import { PrivateHead } from "../base/PrivateHead";
import type { Sentence } from "../lib/sentence";
import { useAuthUser } from "../platform/session";
import { LoadingStatus } from "../widgets/ListStates";
import { SignInPrompt } from "../widgets/SignInPrompt";
import { AccountLayout } from "./AccountLayout";

type MemberFrameProps = {
  /** The page's key in the account navigation. */
  active: string;
  /** The page's name in the breadcrumb; the account's first page has none. */
  current?: string;
  /** Shown while the session loads. */
  loading: ReactNode;
  /** Shown to visitors who aren't signed in. */
  signedOut: ReactNode;
  children: (user: User) => ReactNode;
};

/**
 * The frame of all pages that need an account. It remounts when the user changes, so that nothing
 * of the previous user remains.
 */
export const MemberFrame = ({ active, current, ...content }: MemberFrameProps) => (
  <AccountLayout active={active} current={current}>
    <MemberContent {...content} />
  </AccountLayout>
);

type MemberContentProps = Pick<MemberFrameProps, "loading" | "signedOut" | "children">;

/** The same without the account's layout. */
export function MemberContent({ loading, signedOut, children }: MemberContentProps) {
  const { user, loading: isPending } = useAuthUser();
  if (user) return <Fragment key={user.uid}>{children(user)}</Fragment>;
  return isPending ? loading : signedOut;
}

type LoadingAccountProps = {
  /** Sets the browser tab's title and description while loading. */
  title: string;
  description: string;
  heading: string;
  /** Read by screen readers while loading, in English. */
  status?: string;
  /** Placeholders in the shape of the page. */
  children: ReactNode;
};

export const LoadingAccount = ({
  title,
  description,
  heading,
  status,
  children,
}: LoadingAccountProps) => (
  <div aria-busy="true">
    <PrivateHead title={title} description={description} />
    <h1 className="sr-only">{heading}</h1>
    {status && <LoadingStatus en={status} />}
    {children}
  </div>
);

/** `description` is the head's description, `text` is shown on the page. */
export function SignInRequired({ description, text }: { description: string; text: Sentence }) {
  const { t, say } = useLang();
  return (
    <>
      <PrivateHead title="Sign In Required — Zemora" description={description} />
      <SignInPrompt title={t("Sign In Required", "আগে সাইন ইন করুন")} text={say(text)} />
    </>
  );
}
