/*
 * Lays out the sign-in and registration pages and decides whether their form is shown at all. It
 * combines two answers: whether there is a page to return to, and whether the visitor was already
 * signed in on arrival. If both hold, the visitor is sent on without seeing the form; while the
 * second is unknown, the main area stays empty.
 */
import { ArrowLeft } from "lucide-react";
import { type ReactNode, useEffect, useEffectEvent, useState } from "react";
import { Link } from "react-router";
import { Wordmark } from "../base/Logo";
import { useLang } from "../base/lang";
import { PrivateHead } from "../base/PrivateHead";
import { sitePaths } from "../base/paths";
import { auth } from "../platform/handles";
import { Notice } from "../widgets/Notice";
import { useReturnAfterSignIn } from "./use-return-after-sign-in";

/** Whether the visitor was already signed in when the page opened; null until that is known. */
function useSignedInOnArrival(): boolean | null {
  // A user who is present at once gives true without waiting. No user yet may just mean that the
  // state is still loading, so that case starts as null, not false.
  const [signedIn, setSignedIn] = useState(auth.currentUser ? true : null);
  useEffect(() => {
    // An answer that is already known is kept. Signing in later on this page doesn't alter it, so
    // it describes the arrival and not the current state.
    auth.authStateReady().then(() => setSignedIn((known) => known ?? auth.currentUser !== null));
  }, []);
  return signedIn;
}

type AuthPageShellProps = {
  title: string;
  description: string;
  heading: string;
  lead: string;
  children: ReactNode;
};

/** The layout of the sign-in and registration pages. */
export function AuthPageShell({ title, description, heading, lead, children }: AuthPageShellProps) {
  const { hasWayBack, promise, goOn } = useReturnAfterSignIn();
  const signedIn = useSignedInOnArrival();
  const { t, say } = useLang();

  // A service's own host can't see the sign-in on the main site and sends every visitor here, so
  // signed-in ones continue immediately.
  const passesThrough = hasWayBack && signedIn === true;
  // Lets the effect call the latest goOn without listing it as a dependency, so a new function on
  // a later render doesn't trigger leaving again.
  const leave = useEffectEvent(goOn);
  useEffect(() => {
    if (passesThrough) leave();
  }, [passesThrough]);
  // Stays true for a signed-in visitor as well, so the form doesn't flash up before they leave.
  // Without a way back the form appears immediately.
  const undecided = hasWayBack && signedIn !== false;

  return (
    <div className="flex min-h-dvh flex-col">
      <PrivateHead title={title} description={description} />
      <header className="border-line border-b">
        <div className="mx-auto flex h-16 max-w-content items-center justify-between px-4 md:px-6">
          <Link
            to={sitePaths.home}
            aria-label={t("Zemora home", "Zemora হোম")}
            className="flex h-11 items-center rounded-card"
          >
            <Wordmark intro className="-ml-1 h-[27px] md:h-9" />
          </Link>
          <Link
            to={sitePaths.home}
            className="flex min-h-11 items-center gap-1.5 rounded-card font-medium text-muted text-sm hover:text-ink"
          >
            <ArrowLeft size={16} aria-hidden="true" />
            {t("Back to Zemora", "Zemora-এ ফিরুন")}
          </Link>
        </div>
      </header>
      <main className="grow md:bg-alt md:py-14">
        {!undecided && (
          <div className="mx-auto max-w-[480px] border-line bg-white px-4 py-8 md:rounded-card md:border md:px-10 md:pt-10 md:pb-6">
            <h1 className="text-balance text-xl">{heading}</h1>
            <p className="mt-2 text-pretty text-muted">{lead}</p>
            {promise && (
              <Notice tone="info" className="mt-4">
                {say(promise)}
              </Notice>
            )}
            {children}
          </div>
        )}
      </main>
    </div>
  );
}
