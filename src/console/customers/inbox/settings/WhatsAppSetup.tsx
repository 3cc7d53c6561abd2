/*
 * Shows the numbered setup steps, with one small form inside them for the configuration id. The
 * typed id is kept here until the form is submitted; then it goes to `onSave`, and the parent
 * passes the stored value back through `status`. The other steps are plain instructions that send
 * nothing, apart from showing the app name and the webhook address from the platform settings.
 */
import { useState } from "react";
import type { WhatsAppLinkStatus } from "../../../../chat/inbox/agent-operations";
import { digitsOf } from "../../../../lib/phone";
import { WORKER_URL } from "../../../../platform/settings";
import { META_APP_NAME } from "../../../../platform/team-accounts";
import { BUTTON_SECONDARY_CLASS } from "../../../../staff/kit/button-classes";
import { TextField } from "../../../../widgets/TextField";

type WhatsAppSetupProps = {
  /**
   * The stored connection. Its `configId` fills the box at first and is later compared with the
   * typed id, so Save stays disabled while both are equal or the box is empty.
   */
  status: WhatsAppLinkStatus;
  isBusy: boolean;
  onSave: (configId: string) => Promise<void>;
};

/** Steps that the owner has to do at Meta before connecting the number. */
export function WhatsAppSetup({ status, isBusy, onSave }: WhatsAppSetupProps) {
  // The stored id is used just for the first render. A later `status` doesn't replace what is in
  // the box, so typing isn't lost when the status is read again.
  const [configId, setConfigId] = useState(status.configId);
  return (
    <ol className="grid list-decimal gap-2 pl-5">
      <li>
        Meta Business Suite → Settings → Security Center: finish <b>business verification</b>.
      </li>
      <li>
        developers.facebook.com → app <b>{META_APP_NAME}</b> → WhatsApp: accept the WhatsApp terms
        and finish <b>Tech Provider onboarding</b>.
      </li>
      <li>
        Facebook Login for Business → Configurations → <b>Create</b> → "WhatsApp Embedded Signup",
        permissions whatsapp_business_management + whatsapp_business_messaging. Paste the
        configuration id here:
        <form
          className="mt-1.5 flex gap-2"
          onSubmit={(event) => {
            // Without this the browser would submit the form itself and reload the page.
            event.preventDefault();
            onSave(configId);
          }}
        >
          <TextField
            inputMode="numeric"
            aria-label="Embedded Signup configuration id"
            placeholder="Configuration id"
            value={configId}
            clean={digitsOf}
            onChange={setConfigId}
            className="min-w-0 grow"
          />
          <button
            type="submit"
            disabled={isBusy || !configId || configId === status.configId}
            className={`${BUTTON_SECONDARY_CLASS} max-md:h-11`}
          >
            Save
          </button>
        </form>
      </li>
      <li>
        WhatsApp → Configuration → Webhook: callback{" "}
        <code className="break-all">{WORKER_URL}/meta-webhook</code>, your Meta verify token, and
        subscribe <b>messages, smb_message_echoes, history, smb_app_state_sync, account_update</b>.
      </li>
      <li>
        On the phone, update the WhatsApp Business app. Then tap Connect, sign in with Facebook,
        pick "Connect your existing WhatsApp Business app", and scan the QR code with the phone.
      </li>
    </ol>
  );
}
