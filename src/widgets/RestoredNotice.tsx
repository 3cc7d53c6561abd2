import { useLang } from "../base/lang";
import { buttonClass } from "./button-class";
import { Notice } from "./Notice";

type RestoredNoticeProps = {
  /** A form of `useDraftState` or `useRecordForm`. */
  form: { isRestored: boolean; discard: () => void };
  /** Classes that replace the button's style. */
  look?: string;
  className?: string;
};

/** Says that a form shows unsaved input from an earlier visit, and offers to discard it. */
export function RestoredNotice({
  form,
  look = buttonClass("plain", "small"),
  className = "",
}: RestoredNoticeProps) {
  const { t } = useLang();
  return (
    form.isRestored && (
      <Notice tone="info" role="status" className={`w-full ${className}`}>
        <div className="flex flex-wrap items-center justify-between gap-2">
          <p className="min-w-0 grow basis-48">
            {t(
              "What you typed last time is still here. It isn’t saved yet.",
              "আগেরবার যা লিখেছিলেন, এখনো আছে। সেভ করা হয়নি।",
            )}
          </p>
          <button type="button" onClick={form.discard} className={look}>
            {t("Discard it", "মুছে দিন")}
          </button>
        </div>
      </Notice>
    )
  );
}
