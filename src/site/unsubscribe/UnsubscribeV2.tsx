/*
 * Ends the letters named by an e-mail's link as soon as the page opens, without asking for a
 * click. A hook reads the address, the token and the kind of letters, and clears them from the
 * page's address. The component sends them and shows a spinner until the answer chooses between
 * success and failure. Moving the link's data must not change the values, or the request would be
 * sent again.
 */
import { CircleAlert, CircleCheck } from "lucide-react";
import { useEffect, useState } from "react";
import { Link, useLocation, useNavigate } from "react-router";
import { useLang } from "../../base/lang";
import { sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { unsubscribeFromNewsletter } from "../../documents/newsletter";
import type { StoppableLetters } from "../../documents/unsubscribe-links";
import { PageFrame } from "../../frame/PageFrame";
import { asRecord, asText } from "../../lib/records";
import { Spinner } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";

/**
 * Reads the unsubscribe link of an e-mail. Its data moves from the address to the history state,
 * which other people can't see and which survives a reload.
 */
function useLetterLink(): { email: string; token: string; letters: StoppableLetters } {
  const { pathname, search, state } = useLocation();
  const navigate = useNavigate();
  const query = new URLSearchParams(search);
  const kept = asRecord(state);
  // The address wins over the history state, even with an empty value, since `??` replaces only a
  // missing one. After the move `search` is empty and the same values come from the state.
  const read = (key: string) => query.get(key) ?? asText(kept[key]);
  // Any other value, or none, means the offers.
  const letters = read("letters") === "steps" ? "steps" : "offers";
  const link = { email: read("email"), token: read("token"), letters } as const;

  // Runs after each render, but `search` is empty after the move, so it navigates once per link.
  // `replace` overwrites the history entry; otherwise the back button would lead to the token
  // again.
  useEffect(() => {
    if (search) navigate(pathname, { replace: true, state: link });
  });
  return link;
}

export function UnsubscribeV2() {
  const { email, token, letters } = useLetterLink();
  const { t } = useLang();
  const [state, setState] = useState<"pending" | "done" | "error">("pending");

  // Depends on three plain texts: the render after the move has equal ones and sends nothing new.
  useEffect(() => {
    // Keeps a late answer from setting the state after the page is left or the link has changed.
    let isCurrent = true;
    unsubscribeFromNewsletter(email, token, letters).then((isDone) => {
      if (isCurrent) setState(isDone ? "done" : "error");
    });
    return () => {
      isCurrent = false;
    };
  }, [email, token, letters]);

  return (
    <PageFrame>
      <SeoHead title="Unsubscribe" description="Manage your Zemora email preferences." noindex />
      <div className="mx-auto flex w-full max-w-md flex-1 flex-col items-center justify-center gap-6 px-4 py-16 text-center">
        <div role="status" className="grid justify-items-center gap-3">
          {state === "pending" && (
            <>
              <Spinner />
              <span className="sr-only">{t("One moment…", "একটু অপেক্ষা করুন…")}</span>
            </>
          )}
          {state === "done" && (
            <>
              <CircleCheck size={48} aria-hidden="true" className="text-success" />
              <h1 className="text-xl">{t("You're unsubscribed", "আর ইমেইল পাবেন না")}</h1>
              <p className="text-muted">
                {letters === "steps"
                  ? t(
                      `${email} won't receive an email for each step of an order anymore. We still write about money and deadlines.`,
                      `${email} ঠিকানায় অর্ডারের প্রতিটি ধাপের ইমেইল আর যাবে না। টাকা আর শেষ সময়ের খবর আগের মতোই পাঠাব।`,
                    )
                  : t(
                      `${email} won't receive Zemora marketing emails anymore.`,
                      `${email} ঠিকানায় Zemora আর অফারের ইমেইল পাঠাবে না।`,
                    )}
              </p>
            </>
          )}
          {state === "error" && (
            <>
              <CircleAlert size={48} aria-hidden="true" className="text-live" />
              <h1 className="text-xl">{t("Couldn't process this link", "লিংকটি কাজ করছে না")}</h1>
              <p className="text-muted">
                {t(
                  "This unsubscribe link is invalid or already used. Contact us if you keep receiving emails you didn't ask for.",
                  "লিংকটি ভুল, বা আগেই ব্যবহার করা হয়েছে। না চাইলেও ইমেইল এলে আমাদের জানান।",
                )}
              </p>
            </>
          )}
        </div>
        <Link to={sitePaths.home} className={buttonClass("plain")}>
          {t("Back to Zemora", "Zemora-এ ফিরে যান")}
        </Link>
      </div>
    </PageFrame>
  );
}
