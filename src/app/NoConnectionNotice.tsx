import { WifiOff } from "lucide-react";
import { useLang } from "../base/lang";
import { isUnreachable } from "../lib/connection";
import { useStore } from "../lib/hooks";

/** Covers only the header. */
export const TOP_LINE =
  "fixed inset-x-0 top-0 z-60 flex items-center justify-center gap-2 bg-warning-tint px-4 pt-[max(0.5rem,env(safe-area-inset-top))] pb-2 text-center font-medium text-sm shadow-md";

/** Says that the site can't be reached while an opened link waits for the connection. */
export function NoConnectionNotice() {
  const { t } = useLang();
  return (
    useStore(isUnreachable) && (
      <p role="status" className={`pointer-events-none ${TOP_LINE}`}>
        <WifiOff size={18} aria-hidden="true" className="shrink-0 text-warning" />
        {t(
          "No internet connection. The page opens as soon as it’s back.",
          "ইন্টারনেট সংযোগ নেই। সংযোগ ফিরলেই পেজটি খুলবে।",
        )}
      </p>
    )
  );
}
