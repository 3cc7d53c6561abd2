/*
 * Offers the three answers to a quote and opens the dialog for the chosen one. The buttons need
 * the status "quoted", but the dialogs are drawn outside that check: accepting changes the status,
 * and the dialog must stay to show its result. The link back to the requests is there in any
 * status.
 */
import type { User } from "firebase/auth";
import { useState } from "react";
import { useLang } from "../../base/lang";
import { useDraftText } from "../../base/use-draft-state";
import { useBusy } from "../../lib/hooks";
import { buttonClass } from "../../widgets/button-class";
import type { ProxyRequest } from "../request";
import { AcceptDialog } from "./AcceptDialog";
import { BackToRequests } from "./BackToRequests";
import { DeclineDialog } from "./DeclineDialog";
import { QuestionDialog } from "./QuestionDialog";
import { ACCEPTING_MEANS } from "./texts";

/** The buttons to accept a quote, ask about it, or decline it. */
export function QuoteDecision({ user, request }: { user: User; request: ProxyRequest }) {
  const { t, say } = useLang();
  // One value for all three dialogs, so two can't be open together. Closing unmounts the dialog
  // and drops the state it holds itself.
  const [open, setOpen] = useState<"accept" | "ask" | "decline" | null>(null);
  // Held here, above the dialog, so the text survives closing it. The request id in the key keeps
  // the drafts of different quotes apart.
  const [question, setQuestion] = useDraftText(`quote question ${request.id}`);
  const action = useBusy();
  // The common properties of the dialogs. AcceptDialog gets the user as well, and QuestionDialog
  // its draft.
  const dialog = { request, action, onClose: () => setOpen(null) };
  return (
    <>
      {request.status === "quoted" && (
        <section className="rounded-card border border-line bg-white p-4 md:p-6">
          <h2 className="text-base">{t("Your decision", "আপনার সিদ্ধান্ত")}</h2>
          <p className="mt-1 max-w-3xl text-muted text-sm">{say(ACCEPTING_MEANS)}</p>
          <div className="mt-4 flex flex-wrap gap-2">
            <button
              type="button"
              onClick={() => setOpen("accept")}
              className={`${buttonClass("proxy")} max-sm:w-full`}
            >
              {t("Accept Quote", "কোটেশন মেনে নিন")}
            </button>
            <button
              type="button"
              onClick={() => setOpen("ask")}
              className={`${buttonClass("plain")} max-sm:flex-1 max-sm:px-2!`}
            >
              {t("Ask a Question", "প্রশ্ন করুন")}
            </button>
            <button
              type="button"
              onClick={() => setOpen("decline")}
              className={`${buttonClass("plain")} text-warning max-sm:flex-1 max-sm:px-2!`}
            >
              {t("Decline Quote", "নেব না")}
            </button>
          </div>
        </section>
      )}
      <div>
        <BackToRequests />
      </div>
      {open === "accept" && <AcceptDialog {...dialog} user={user} />}
      {open === "ask" && <QuestionDialog {...dialog} question={question} onChange={setQuestion} />}
      {open === "decline" && <DeclineDialog {...dialog} />}
    </>
  );
}
