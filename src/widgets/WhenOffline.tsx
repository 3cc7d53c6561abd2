import { type ReactNode, useSyncExternalStore } from "react";
import { useLang } from "../base/lang";

function followConnection(listener: () => void): () => void {
  window.addEventListener("online", listener);
  window.addEventListener("offline", listener);
  return () => {
    window.removeEventListener("online", listener);
    window.removeEventListener("offline", listener);
  };
}

/**
 * Shows its content only while there is no connection; by default, what to do while a form is being
 * sent.
 */
export function WhenOffline({ children }: { children?: ReactNode }) {
  const { t } = useLang();
  const isOnline = useSyncExternalStore(followConnection, () => navigator.onLine);
  return (
    <span role="status">
      {!isOnline && (
        <b className="text-sm text-warning">
          {children ??
            t(
              "You are offline. Keep this page open: it goes on when you are connected again.",
              "ইন্টারনেট সংযোগ নেই। পেজটি খোলা রাখুন, সংযোগ এলে নিজে থেকেই চলবে।",
            )}
        </b>
      )}
    </span>
  );
}
