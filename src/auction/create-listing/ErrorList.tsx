/*
 * Shows the errors in the reader's language, or nothing for an empty list; the English text is the
 * React key, so it must not repeat.
 */
import { useLang } from "../../base/lang";
import { type Bilingual, inEnglish } from "../../lib/sentence";

/** The errors of a part of the form. */
export function ErrorList({ errors }: { errors: readonly Bilingual[] }) {
  const { say } = useLang();
  return (
    errors.length > 0 && (
      <ul role="alert" className="grid gap-1 font-medium text-live text-sm">
        {errors.map((error) => (
          <li key={inEnglish(error)}>{say(error)}</li>
        ))}
      </ul>
    )
  );
}
