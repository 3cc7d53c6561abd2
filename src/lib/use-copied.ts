/*
 * Ties a clipboard copy to a passing state that names the copied text, so one hook can serve
 * several copy buttons.
 */
import { useEffect, useRef, useState } from "react";
import { copyToClipboard } from "./clipboard";

/** `copy` copies a text; `copied` holds that text for `ms` afterwards. */
export function useCopied(ms = 1_500): {
  copied: string | null;
  copy: (text: string) => Promise<boolean>;
} {
  const [copied, setCopied] = useState<string | null>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return {
    copied,
    async copy(text) {
      if (!(await copyToClipboard(text))) return false;
      // Without this, a second copy after 1,000 ms would lose its mark at 1,500 ms instead of
      // 2,500.
      clearTimeout(timer.current);
      setCopied(text);
      timer.current = setTimeout(() => setCopied(null), ms);
      return true;
    },
  };
}
