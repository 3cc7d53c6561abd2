import { useIsOnline } from "../../lib/hooks";

/** While others go on bidding, the price that is shown may be an old one. */
export const OfflineNote = () => (
  <span role="status">
    {!useIsOnline() && (
      <b className="text-sm text-warning">
        You are offline. The price may have changed; it will update by itself.
      </b>
    )}
  </span>
);
