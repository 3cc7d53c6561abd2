import { useLang } from "../../base/lang";
import { WhenOffline } from "../../widgets/WhenOffline";

/** Warns that the displayed price may be outdated while the visitor is offline. */
export function OfflineNote() {
  const { t } = useLang();
  return (
    <WhenOffline>
      {t(
        "You are offline. The price may have changed; it will update by itself.",
        "ইন্টারনেট সংযোগ নেই। দাম বদলে থাকতে পারে; সংযোগ এলে নিজেই আপডেট হবে।",
      )}
    </WhenOffline>
  );
}
