/*
 * Offers Google as an alternative to the email form on the sign-in and registration pages. It
 * prepares Google when it mounts; a click hands continueWithGoogle to the page's enter function,
 * which takes charge of running it and of what follows. The button keeps its own busy state while
 * that promise is pending.
 */
import { useEffect } from "react";
import { useLang } from "../base/lang";
import { useBusy } from "../lib/hooks";
import type { Result } from "../lib/result";
import { BusyButton } from "../widgets/BusyButton";
import { prepareGoogle } from "./google-sign-in";
import { continueWithGoogle } from "./sign-in";

/**
 * Receives the sign-in as a function, not as a started promise, so that enter decides when it
 * begins.
 */
type GoogleSignInProps = { enter: (signIn: () => Promise<Result>) => Promise<void> };

/** The "Continue with Google" button below a sign-in form. */
export function GoogleSignIn({ enter }: GoogleSignInProps) {
  const { busy, run } = useBusy();
  const { t } = useLang();
  // The void makes the effect return nothing; React would take a returned value for a cleanup
  // function.
  useEffect(() => void prepareGoogle(), []);
  return (
    <>
      <div className="my-6 flex items-center gap-3 text-muted text-sm">
        <hr className="grow border-line" />
        {t("or", "অথবা")}
        <hr className="grow border-line" />
      </div>
      <BusyButton
        busy={busy}
        color="plain"
        onClick={() => run(() => enter(continueWithGoogle))}
        className="h-12 w-full"
      >
        {!busy && <GoogleMark />}
        {t("Continue with Google", "Google দিয়ে চালিয়ে যান")}
      </BusyButton>
    </>
  );
}

/**
 * Hidden from screen readers, as the button's text already names Google.
 */
function GoogleMark() {
  return (
    <svg viewBox="0 0 48 48" width="18" height="18" aria-hidden="true" focusable="false">
      <path
        fill="#4285F4"
        d="M45.1 24.5c0-1.6-.1-3.1-.4-4.5H24v8.5h11.8a10.1 10.1 0 0 1-4.4 6.6v5.5h7.1c4.2-3.8 6.6-9.5 6.6-16.1z"
      />
      <path
        fill="#34A853"
        d="M24 46c5.9 0 10.9-2 14.5-5.4l-7.1-5.5c-2 1.3-4.5 2.1-7.4 2.1-5.7 0-10.5-3.9-12.3-9.1H4.4v5.7A22 22 0 0 0 24 46z"
      />
      <path
        fill="#FBBC05"
        d="M11.7 28.2a13.2 13.2 0 0 1 0-8.4v-5.7H4.4a22 22 0 0 0 0 19.8l7.3-5.7z"
      />
      <path
        fill="#EA4335"
        d="M24 10.8c3.2 0 6.1 1.1 8.4 3.3l6.3-6.3A21.1 21.1 0 0 0 24 2 22 22 0 0 0 4.4 14.1l7.3 5.7c1.8-5.2 6.6-9 12.3-9z"
      />
    </svg>
  );
}
