import type { ReactNode } from "react";
import { useCopied } from "../../lib/hooks";
import { BUTTON_SECONDARY_CLASS } from "./button-classes";

type CopyButtonProps = {
  text: string;
  /** Stands in for the button's own words once the text is copied, for `ms`. */
  copiedText?: string;
  ms?: number;
  onUse?: () => void;
  children: ReactNode;
};

export function CopyButton({ text, copiedText = "Copied", ms, onUse, children }: CopyButtonProps) {
  const { copied, copy } = useCopied(ms);
  return (
    <button
      type="button"
      onClick={() => {
        copy(text);
        onUse?.();
      }}
      className={BUTTON_SECONDARY_CLASS}
    >
      {copied === text ? copiedText : children}
    </button>
  );
}
