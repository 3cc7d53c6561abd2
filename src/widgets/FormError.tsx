import { useLang } from "../base/lang";
import type { Sentence } from "../lib/sentence";

type ErrorProps = { text: Sentence; className?: string };

/** Why something was refused, beside what was pressed; screen readers say it at once. */
export function Problem({ text, className = "" }: ErrorProps) {
  const { say } = useLang();
  if (!text) return null;
  return (
    <p role="alert" className={`font-medium text-live text-sm ${className}`}>
      {say(text)}
    </p>
  );
}

/** The same in a box, for a whole form. */
export const FormError = ({ text }: ErrorProps) => (
  <Problem text={text} className="rounded-card border border-live/25 bg-live/5 px-4 py-3" />
);
