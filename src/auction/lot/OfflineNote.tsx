import { WhenOffline } from "../../widgets/WhenOffline";

/** While others go on bidding, the price that is shown may be an old one. */
export const OfflineNote = () => (
  <WhenOffline>You are offline. The price may have changed; it will update by itself.</WhenOffline>
);
