import { useLang } from "../base/lang";
import type { Sentence } from "../lib/sentence";
import { Notice } from "./Notice";

/** An error message next to the pressed button; screen readers announce it at once. */
export function Problem({ text, className = "" }: { text: Sentence; className?: string }) {
  const { say } = useLang();
  if (!text) return null;
  return (
    <p role="alert" className={`font-medium text-live text-sm ${className}`}>
      {say(text)}
    </p>
  );
}

/** The same in a box, for a whole form. */
export function FormError({ text }: { text: Sentence }) {
  const { say } = useLang();
  if (!text) return null;
  return (
    <Notice tone="problem" role="alert">
      {say(text)}
    </Notice>
  );
}
