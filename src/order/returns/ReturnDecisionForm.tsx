import { type ReactNode, useState } from "react";
import { announce } from "../../base/announce";
import { useLang } from "../../base/lang";
import { useDraftText } from "../../base/use-draft-state";
import { useBusy } from "../../lib/hooks";
import type { Result } from "../../lib/result";
import type { Sentence } from "../../lib/sentence";
import { BusyButton } from "../../widgets/BusyButton";
import { Problem } from "../../widgets/FormError";
import { TextArea } from "../../widgets/TextArea";
import { MAX_RETURN_NOTE, MIN_RETURN_NOTE } from "../return-window";

type Answer = {
  label: ReactNode;
  /** Receives the trimmed note. */
  onPress: (note: string) => Promise<Result<unknown>>;
  /** Announced afterwards, because the buttons disappear. */
  done: Sentence;
  /** Requires a reason for the buyer. */
  needsNote?: boolean;
};

export type ReturnAnswer = { ok: boolean; text: Sentence };

type ReturnDecisionFormProps = {
  /** Names the typed note, which stays after a reload. Another step needs another name. */
  draft: string;
  primary: Answer;
  secondary?: Answer;
  placeholder: string;
  onDone?: () => void;
  /** Receives what came of a decision. Show it: the form disappears when the return moves on. */
  onAnswer?: (answer: ReturnAnswer) => void;
  /** Shown between the note and the buttons. */
  children?: ReactNode;
};

/** A note and one or two answers to a return, for staff and sellers. */
export function ReturnDecisionForm({
  draft,
  primary,
  secondary,
  placeholder,
  onDone,
  onAnswer,
  children,
}: ReturnDecisionFormProps) {
  const { t, say } = useLang();
  const { busy, run } = useBusy();
  const [running, setRunning] = useState<Answer["label"]>(null);
  const [note, setNote] = useDraftText(draft);
  const [problem, setProblem] = useState<Sentence>("");

  const give = ({ label, onPress, done, needsNote }: Answer) =>
    run(async () => {
      const text = note.trim();
      if (needsNote && text.length < MIN_RETURN_NOTE) {
        return setProblem({
          en: "Please write a short reason for the buyer.",
          bn: "ক্রেতার জন্য ছোট করে কারণ লিখুন।",
        });
      }
      setRunning(label);
      setProblem("");
      const result = await onPress(text);
      onAnswer?.({ ok: result.ok, text: result.ok ? done : result.reason });
      if (!result.ok) return setProblem(result.reason);
      setNote("");
      announce(say(done));
      onDone?.();
    });

  const button = (answer: Answer, color: "action" | "plain") => (
    <BusyButton
      color={color}
      size="small"
      busy={busy && running === answer.label}
      busyText={t("Saving…", "সেভ হচ্ছে…")}
      disabled={busy}
      onClick={() => give(answer)}
    >
      {answer.label}
    </BusyButton>
  );

  return (
    <div className="grid grid-cols-1 gap-3 border-line border-t pt-3">
      <TextArea
        aria-label={t("Note", "নোট")}
        rows={2}
        maxLength={MAX_RETURN_NOTE}
        placeholder={placeholder}
        value={note}
        onChange={setNote}
      />
      {children}
      <div className="flex flex-wrap gap-2">
        {button(primary, "action")}
        {secondary && button(secondary, "plain")}
      </div>
      <Problem text={problem} />
    </div>
  );
}
