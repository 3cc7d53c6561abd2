/*
 * A button that copies `text` and swaps its label once the copy is reported.
 */
import type { ReactNode } from "react";
import { useCopied } from "../../lib/use-copied";
import { Button } from "./Button";

type CopyButtonProps = {
  text: string;
  /** Replaces the label for `ms` after copying. */
  copiedText?: string;
  ms?: number;
  onUse?: () => void;
  children: ReactNode;
};

export function CopyButton({ text, copiedText = "Copied", ms, onUse, children }: CopyButtonProps) {
  // `copied` is compared with `text` below, so when `text` changes after a copy, the label returns
  // to `children`.
  const { copied, copy } = useCopied(ms);
  return (
    <Button
      onClick={() => {
        copy(text);
        onUse?.();
      }}
    >
      {copied === text ? copiedText : children}
    </Button>
  );
}
