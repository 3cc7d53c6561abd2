import { useEffect, useRef, useState } from "react";

/** `copy` puts a text on the clipboard; `copied` is that text for `ms` afterwards. */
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
      try {
        await navigator.clipboard.writeText(text);
      } catch {
        return false;
      }
      clearTimeout(timer.current);
      setCopied(text);
      timer.current = setTimeout(() => setCopied(null), ms);
      return true;
    },
  };
}
