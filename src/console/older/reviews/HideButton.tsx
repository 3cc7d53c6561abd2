/*
 * Shows one button that hides or unhides, and prints the reason below it when the caller's action
 * fails.
 */
import { useState } from "react";
import type { Result } from "../../../lib/result";
import type { Sentence } from "../../../lib/sentence";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { Problem } from "../../../widgets/FormError";

type HideButtonProps = { isHidden: boolean; onPress: () => Promise<Result> };

/** Hides something on the site, or shows it again. */
export function HideButton({ isHidden, onPress }: HideButtonProps) {
  const [problem, setProblem] = useState<Sentence>("");
  async function press() {
    // The label does not flip here. It follows isHidden, so it changes once the caller passes a
    // new value.
    const changed = await onPress();
    setProblem(changed.ok ? "" : changed.reason);
  }
  return (
    <div className="grid grid-cols-1 justify-items-start gap-2">
      <ActionButton onClick={press}>{isHidden ? "Unhide" : "Hide"}</ActionButton>
      <Problem text={problem} />
    </div>
  );
}
