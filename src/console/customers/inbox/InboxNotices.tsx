/*
 * Warns staff above the conversation list when the inbox cannot load or this device gets no
 * alerts. Both warnings can show together; with neither, the empty grid hides itself and leaves no
 * gap.
 */
import type { AlertPermissionState } from "../../../account/device-alerts";
import { CANNOT_LOAD_INBOX } from "../../../chat/inbox/live-inbox";
import type { LiveState } from "../../../platform/live";
import { Button } from "../../../staff/kit/Button";
import { Notice } from "../../../widgets/Notice";

type InboxNoticesProps = {
  /**
   * Only failed and retry are used, so the rows play no part here.
   */
  threads: LiveState;
  /**
   * Any state other than "on" brings up the warning, whether alerts were refused or not yet asked
   * for.
   */
  alerts: AlertPermissionState;
  onOpenAlerts: () => void;
};

/** Reasons why a customer's message might be missed. */
export const InboxNotices = ({ threads, alerts, onOpenAlerts }: InboxNoticesProps) => (
  <div className="grid grid-cols-1 gap-2 px-3 py-1.5 empty:hidden lg:pt-0">
    {threads.failed && (
      <Notice tone="problem" role="alert">
        <div className="flex flex-wrap items-center gap-x-3 gap-y-2">
          <p className="min-w-0 grow basis-60">{CANNOT_LOAD_INBOX}</p>
          <Button onClick={threads.retry}>Try again</Button>
        </div>
      </Notice>
    )}
    {alerts !== "on" && (
      <Notice tone="problem" role="status" className="py-1.5! lg:py-0!">
        <div className="flex flex-wrap items-center gap-x-3 gap-y-1.5">
          <p className="min-w-0 grow basis-60">
            <b>Alerts are off on this device.</b> Turn them on so a new customer message rings here
            even when this tab is closed.
          </p>
          <Button onClick={onOpenAlerts}>Turn on alerts</Button>
        </div>
      </Notice>
    )}
  </div>
);
