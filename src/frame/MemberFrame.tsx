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
  /** Key of the page's entry in the account's navigation. */
  active: string;
  /** The page's own name; the account's first page has none. */
  current?: string;
  /** Shown until it is known whether somebody is signed in. */
  loading: ReactNode;
  /** Shown to those who aren't. */
  signedOut: ReactNode;
  children: (user: User) => ReactNode;
};

/**
 * What a page of one's own stands in. It begins afresh for each user, so that nothing of one is left
 * for the next.
 */
export function MemberFrame({ active, current, loading, signedOut, children }: MemberFrameProps) {
  const { user, loading: isPending } = useAuthUser();
  return (
    <AccountLayout active={active} current={current}>
      {isPending && loading}
      {!isPending && !user && signedOut}
      {user && <Fragment key={user.uid}>{children(user)}</Fragment>}
    </AccountLayout>
  );
}

type LoadingAccountProps = {
  /** The page's name and purpose for the browser's tab while it loads. */
  title: string;
  description: string;
  heading: string;
  /** What screen readers say meanwhile, in English. */
  status?: string;
  /** Grey shapes in the form of the page. */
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

/** `description` is for the browser's tab, `text` for people. */
export function SignInRequired({ description, text }: { description: string; text: Sentence }) {
  const { t, say } = useLang();
  return (
    <>
      <PrivateHead title="Sign In Required — Zemora" description={description} />
      <SignInPrompt title={t("Sign In Required", "আগে সাইন ইন করুন")} text={say(text)} />
    </>
  );
}
