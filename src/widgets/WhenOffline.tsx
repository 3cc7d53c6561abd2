import { type ReactNode, useSyncExternalStore } from "react";

function followConnection(listener: () => void): () => void {
  window.addEventListener("online", listener);
  window.addEventListener("offline", listener);
  return () => {
    window.removeEventListener("online", listener);
    window.removeEventListener("offline", listener);
  };
}

/** Shows its content only while there is no connection. */
export const WhenOffline = ({ children }: { children: ReactNode }) => (
  <span role="status">
    {!useSyncExternalStore(followConnection, () => navigator.onLine) && (
      <b className="text-sm text-warning">{children}</b>
    )}
  </span>
);
