/*
 * Offers a folded text box for a note to the courier. The caller holds the text, so folding the
 * box again doesn't lose what was written.
 */
import { useLang } from "../../base/lang";
import { TextArea } from "../../widgets/TextArea";

/**
 * Limits the note while it is typed; it is handed to TextArea as maxLength.
 */
const MAX_LENGTH = 500;

type DeliveryInstructionsProps = { value: string; onChange: (text: string) => void };

export function DeliveryInstructions({ value, onChange }: DeliveryInstructionsProps) {
  const { t } = useLang();
  return (
    <details className="rounded-card border border-line px-4">
      <summary className="min-h-11 py-2.5 font-semibold text-sm">
        {t("Add delivery instructions", "ডেলিভারির জন্য নোট লিখুন")}
      </summary>
      <TextArea
        aria-label={t("Delivery instructions", "ডেলিভারির জন্য নোট")}
        placeholder={t(
          "e.g. call before coming, gate code, best time",
          "যেমন: আসার আগে ফোন দেবেন, কোন তলা, কখন এলে ভালো",
        )}
        rows={2}
        maxLength={MAX_LENGTH}
        value={value}
        onChange={onChange}
        className="mb-4"
      />
    </details>
  );
}
