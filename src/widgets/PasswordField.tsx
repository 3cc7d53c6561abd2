/*
 * A password input with a button that shows or hides what is typed. The props are split between
 * the surrounding field and the input, and the field hands back the ties that connect the two.
 */
import { type ComponentProps, useState } from "react";
import { useLang } from "../base/lang";
import { Field, type FieldProps, splitFieldProps, useBoxClass } from "./Field";

/**
 * `type` can't be passed in, because the button switches it.
 */
type PasswordFieldProps = FieldProps &
  Omit<ComponentProps<"input">, keyof FieldProps | "type"> & {
    /** Names the secret in the button's label for screen readers. */
    subject?: string;
  };

/**
 * `subject` changes only the English label; the Bengali one has a fixed wording.
 */
export function PasswordField({ subject = "password", ...props }: PasswordFieldProps) {
  const [shown, setShown] = useState(false);
  const { t } = useLang();
  const box = useBoxClass();
  // In the input, these props come after the defaults and before the ties, so a caller can change
  // the spelling settings but not break the connection to the label and notes.
  const [field, input] = splitFieldProps(props);
  return (
    <Field {...field}>
      {(ties) => (
        <div className="relative">
          <input
            autoCapitalize="none"
            autoCorrect="off"
            spellCheck={false}
            {...input}
            {...ties}
            type={shown ? "text" : "password"}
            className={`${box} pr-18`}
          />
          <button
            type="button"
            aria-label={t(
              `${shown ? "Hide" : "Show"} ${subject}`,
              shown ? "পাসওয়ার্ড লুকান" : "পাসওয়ার্ড দেখুন",
            )}
            onClick={() => setShown(!shown)}
            className="absolute inset-y-0 right-0 min-w-16 rounded-r-card px-3 font-semibold text-muted text-sm hover:text-ink focus-visible:-outline-offset-2"
          >
            {shown ? t("Hide", "লুকান") : t("Show", "দেখুন")}
          </button>
        </div>
      )}
    </Field>
  );
}
