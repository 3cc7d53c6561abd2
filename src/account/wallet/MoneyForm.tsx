import { type FormEvent, type ReactNode, useEffect, useRef, useState } from "react";
import { useLang } from "../../base/lang";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { Panel } from "../../widgets/Panel";
import { ReplyLine, type WalletReply } from "./ReplyLine";

/** Whether the form shows its summary. Any change returns to the input. */
export function useReview() {
  const [isReviewing, setIsReviewing] = useState(false);
  return { isReviewing, review: () => setIsReviewing(true), edit: () => setIsReviewing(false) };
}

type MoneyFormProps = {
  title: string;
  onClose: () => void;
  /** The input fields. */
  children: ReactNode;
  /** The problem with the input; empty when it is valid. */
  problem: Sentence;
  /** Hides problems until something has been typed. */
  isBegun: boolean;
  steps: ReturnType<typeof useReview>;
  /** The transfer to confirm. */
  summary: ReactNode;
  confirm: string;
  onConfirm: () => Promise<void>;
  reply: WalletReply | null;
};

/** A form in two steps, input and confirmation, for money that leaves the wallet. */
export function MoneyForm({
  title,
  onClose,
  children,
  problem,
  isBegun,
  steps: { isReviewing, review, edit },
  summary,
  confirm,
  onConfirm,
  reply,
}: MoneyFormProps) {
  const { t, say } = useLang();
  const { busy, run } = useBusy();
  const form = useRef<HTMLFormElement>(null);
  const summaryBox = useRef<HTMLDivElement>(null);
  // Keeps the confirmation visible while sending, because the live wallet may change before the
  // answer arrives.
  const isInReview = isReviewing && (busy || !problem);

  // Moves the focus of keyboards and screen readers to the opened form.
  useEffect(() => form.current?.focus(), []);
  useEffect(() => {
    if (isInReview) summaryBox.current?.focus();
  }, [isInReview]);

  const submit = (event: FormEvent) => {
    event.preventDefault();
    if (!problem && !busy) review();
  };
  const go = () =>
    run(async () => {
      await onConfirm();
      edit();
      form.current?.focus({ preventScroll: true });
    });

  return (
    <Panel
      title={title}
      aside={
        <button
          type="button"
          onClick={onClose}
          className="-my-2 min-h-11 px-2 text-sm underline hover:no-underline"
        >
          {t("Close", "বন্ধ")}
        </button>
      }
    >
      <form
        onSubmit={submit}
        ref={form}
        tabIndex={-1}
        aria-label={title}
        className="grid scroll-mt-44 grid-cols-1 gap-4 outline-none"
      >
        {children}
        {isBegun && problem && !busy && (
          <p role="status" className="font-medium text-sm text-wallet-red">
            {say(problem)}
          </p>
        )}
        {isInReview ? (
          <div
            ref={summaryBox}
            tabIndex={-1}
            className="rounded-card border border-wallet-line bg-wallet-soft p-4 outline-none"
          >
            {summary}
            <div className="mt-3 flex flex-wrap gap-2">
              <BusyButton busy={busy} onClick={go} look={buttonClass("wallet")}>
                {confirm}
              </BusyButton>
              <button type="button" disabled={busy} onClick={edit} className={buttonClass("plain")}>
                {t("Change", "বদলান")}
              </button>
            </div>
          </div>
        ) : (
          <button
            type="submit"
            disabled={Boolean(problem) || busy}
            className={`justify-self-start ${buttonClass("wallet")}`}
          >
            {t("Review", "যাচাই করুন")}
          </button>
        )}
        <ReplyLine reply={reply} />
      </form>
    </Panel>
  );
}
