import { useSyncExternalStore } from "react";

function followConnection(listener: () => void): () => void {
  window.addEventListener("online", listener);
  window.addEventListener("offline", listener);
  return () => {
    window.removeEventListener("online", listener);
    window.removeEventListener("offline", listener);
  };
}

/** While others go on bidding, the price that is shown may be an old one. */
export const OfflineNote = () => (
  <span role="status">
    {!useSyncExternalStore(followConnection, () => navigator.onLine) && (
      <b className="text-sm text-warning">
        You are offline. The price may have changed; it will update by itself.
      </b>
    )}
  </span>
);
