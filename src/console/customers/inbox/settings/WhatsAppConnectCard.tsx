/*
 * Shows whether the WhatsApp number is linked to the inbox and offers what can be done next.
 * useWhatsAppLink supplies the status, the running action and the last message. The status leads
 * to one of three views: still checking, connected, or not connected, where owners get the setup
 * and the button to connect. The message stands below whichever view is shown. Both views use the
 * same link object, so one running action disables the buttons of them all.
 */
import type { WhatsAppLinkStatus } from "../../../../chat/inbox/agent-operations";
import { useNow } from "../../../../lib/hooks";
import { formatNumber } from "../../../../lib/numbers";
import { timeAgo } from "../../../../lib/time-text";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../../staff/kit/button-classes";
import { OutcomeText } from "../../../../staff/kit/OutcomeText";
import { panelClass } from "../../../../staff/kit/panel-class";
import { BusyButton } from "../../../../widgets/BusyButton";
import { useWhatsAppLink } from "./use-whatsapp-link";
import { WhatsAppSetup } from "./WhatsAppSetup";

/**
 * Derived from the hook, so a change to what it returns reaches Connected without a second
 * declaration.
 */
type Link = ReturnType<typeof useWhatsAppLink>;

/** Connection of the WhatsApp number to the inbox. Only owners can change it. */
export function WhatsAppConnectCard({ isMaster }: { isMaster: boolean }) {
  // Called once and handed down, so that the card and Connected act on the same status and the
  // same running action.
  const link = useWhatsAppLink();
  // `running` is the empty string when idle, otherwise the name of an action such as "connect",
  // which gives that button its busy look. Connecting also requires a configId and an appId in the
  // status; without either the button stays disabled.
  const { status, running, message } = link;
  return (
    <section className={panelClass()}>
      <h3 className="font-body text-console-heading text-sm">WhatsApp in the inbox</h3>
      {!status && <p className="text-console-muted">Checking…</p>}
      {status?.connected && <Connected status={status} link={link} isMaster={isMaster} />}
      {status && !status.connected && (
        <>
          <p>
            Not connected. Your +81 number stays in the WhatsApp Business app on the phone and also
            comes into this inbox (Meta calls it coexistence).
          </p>
          {isMaster ? (
            <>
              <WhatsAppSetup status={status} isBusy={running !== ""} onSave={link.saveConfig} />
              <div>
                <BusyButton
                  look={BUTTON_PRIMARY_CLASS}
                  busy={running === "connect"}
                  disabled={running !== "" || !status.configId || !status.appId}
                  onClick={() => link.connect(status)}
                >
                  Connect WhatsApp
                </BusyButton>
              </div>
            </>
          ) : (
            <p className="text-console-muted">Only the owner can connect WhatsApp.</p>
          )}
          {status.error && <p className="text-live">Last problem: {status.error}</p>}
        </>
      )}
      {message && <OutcomeText outcome={message} />}
    </section>
  );
}

/**
 * `status` is passed beside `link` because the card has already made sure that it exists, so
 * Connected needs no check of its own.
 */
type ConnectedProps = { status: WhatsAppLinkStatus; link: Link; isMaster: boolean };

/**
 * Shows the linked number and what has arrived from it. The buttons to ask for chats again and to
 * disconnect need both an owner and a link with `via` equal to "signup"; otherwise neither
 * appears.
 */
function Connected({ status, link, isMaster }: ConnectedProps) {
  // The moment from which the age of the last event is counted.
  const now = useNow();
  // A lastWebhookAt of 0 stands for no event so far and brings up the warning instead of an age.
  // `sync` holds a state for each part: the key "history" is shown as "Chat history", and any
  // other key as "Contacts".
  const { display, verifiedName, isOnBizApp, lastWebhookAt, via, sync } = status;
  // The line about the phone needs at least one chat or contact: 0 chats and 12 contacts show it,
  // but learned replies alone don't.
  const { historyChats, historyReplies, contacts } = status;
  const { running } = link;
  return (
    <>
      <p className="font-semibold text-console-heading">
        Connected {display}
        {verifiedName && ` · ${verifiedName}`}
      </p>
      {isOnBizApp && (
        <p>
          Same number keeps working in the WhatsApp Business app on the phone. Replies sent from the
          phone show here as the team's and the AI stays quiet in that chat.
        </p>
      )}
      {lastWebhookAt > 0 ? (
        <p>Last WhatsApp event {timeAgo(lastWebhookAt, now)}.</p>
      ) : (
        <p className="font-medium text-warning">
          No WhatsApp event has arrived yet — check the webhook (step 4 below) and send a test
          message to the number.
        </p>
      )}
      {historyChats + contacts > 0 && (
        <p>
          From the phone: {formatNumber(historyChats)} past chats, {formatNumber(historyReplies)}{" "}
          team replies learned, {formatNumber(contacts)} contacts.
        </p>
      )}
      {Object.entries(sync).map(([part, state]) => (
        <p key={part} className="text-console-muted text-xs">
          {part === "history" ? "Chat history" : "Contacts"}: {state}
        </p>
      ))}
      {isMaster && via === "signup" && (
        <div className="flex flex-wrap gap-2">
          <BusyButton
            look={BUTTON_SECONDARY_CLASS}
            busy={running === "sync"}
            disabled={running !== ""}
            onClick={link.sync}
          >
            Ask for chats again
          </BusyButton>
          <BusyButton
            look={BUTTON_SECONDARY_CLASS}
            busy={running === "disconnect"}
            disabled={running !== ""}
            onClick={link.disconnect}
          >
            Disconnect
          </BusyButton>
        </div>
      )}
    </>
  );
}
