/*
 * Connects the WhatsApp number through Meta's sign-up window and keeps the connection's status for
 * the settings page. The window answers in two ways: the login callback gives a code, and a
 * separate window message gives the account ids, which a listener stores in a ref. `connect`
 * brings both together and sends them to the inbox agent. Requests go through `ask`, which stores
 * the new status or shows the reason for a failure, and actions of the user are wrapped in `run`,
 * which marks the step that is running.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import type { WhatsAppLinkStatus, WhatsAppRequest } from "../../../../chat/inbox/agent-operations";
import { callInboxAgent } from "../../../../chat/inbox/call-inbox-agent";
import { asRecord, asText } from "../../../../lib/records";
import { messageOf } from "../../../../lib/result";
import { inEnglish } from "../../../../lib/sentence";
import { isFromMeta, loadMetaSdk } from "../../../../platform/meta-sdk";
import type { DeskMessage } from "../../../../staff/kit/DeskNotice";

/** Results from Meta's sign-up window for one attempt. */
type SignUp = { wabaId: string; phoneNumberId: string; isCancelled: boolean };

const NOTHING: SignUp = { wabaId: "", phoneNumberId: "", isCancelled: false };

/** Reads a message from the sign-up window; null for any other message. */
export function readSignUp({ origin, data }: Pick<MessageEvent, "origin" | "data">): SignUp | null {
  // The origin is checked before the data is looked at, because any window or frame can post
  // messages to this page.
  if (!isFromMeta(origin)) return null;
  let told = data;
  try {
    // Text is parsed as JSON and anything else is taken as it is, so both forms of the same
    // message give the same result.
    if (typeof data === "string") told = JSON.parse(data);
  } catch {
    return null;
  }
  const { type, event, data: ids } = asRecord(told);
  if (type !== "WA_EMBEDDED_SIGNUP") return null;
  // A cancelled attempt carries no ids, whatever else the message says.
  if (event === "CANCEL") return { ...NOTHING, isCancelled: true };
  const { waba_id: wabaId, phone_number_id: phoneNumberId } = asRecord(ids);
  return { wabaId: asText(wabaId), phoneNumberId: asText(phoneNumberId), isCancelled: false };
}

const LOOK_EVERY_MS = 250;
/**
 * With a look every 250 ms, 20 looks make a wait of about 5 seconds.
 */
const MOST_LOOKS = 20;

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/**
 * The empty text means that nothing is running.
 */
type Step = "" | "set-config" | "connect" | "sync" | "disconnect";

/** State of the WhatsApp connection, and the actions that change it. Only one runs at a time. */
export function useWhatsAppLink() {
  const [status, setStatus] = useState<WhatsAppLinkStatus | null>(null);
  const [running, setRunning] = useState<Step>("");
  const [message, setMessage] = useState<DeskMessage | null>(null);
  // A ref and not state, because `connect` reads it again after each wait. A state variable would
  // keep the value from the render in which `connect` began.
  const signUp = useRef(NOTHING);

  useEffect(() => {
    const hear = (event: MessageEvent) => {
      // An unrelated message gives null and must not wipe out ids that have already arrived.
      signUp.current = readSignUp(event) ?? signUp.current;
    };
    window.addEventListener("message", hear);
    return () => window.removeEventListener("message", hear);
  }, []);

  async function ask(request: WhatsAppRequest, done: (status: WhatsAppLinkStatus) => string) {
    const answer = await callInboxAgent("whatsapp", request);
    // After a failure the last known status stays in place.
    if (!answer.ok) return setMessage({ ok: false, text: inEnglish(answer.reason) });
    setStatus(answer.data);
    const text = done(answer.data);
    if (text) setMessage({ ok: true, text });
  }

  // Skips `run`, so the first reading marks no step as running; the empty text means that success
  // shows no message.
  const readStatus = useEffectEvent(() => ask({ op: "status" }, () => ""));
  useEffect(() => {
    readStatus();
  }, []);

  async function run(step: Step, work: () => Promise<void>) {
    setRunning(step);
    setMessage(null);
    try {
      await work();
    } catch (error) {
      setMessage({ ok: false, text: messageOf(error) || "Could not open the signup." });
    }
    setRunning("");
  }

  async function connect({ appId, configId }: WhatsAppLinkStatus) {
    // Clears the previous attempt; otherwise its ids or its cancellation would be taken for this
    // one's.
    signUp.current = NOTHING;
    const code = await logInAtMeta(appId, configId);
    if (!code) {
      const text = signUp.current.isCancelled
        ? "Signup was closed before the end."
        : "Signup did not finish.";
      return setMessage({ ok: false, text });
    }
    // The account id arrives in a separate message, so wait for it.
    for (let look = 0; look < MOST_LOOKS && !signUp.current.wabaId; look++) {
      await wait(LOOK_EVERY_MS);
    }
    // Read after the loop, which ends early when the account id arrives. When the time is up, the
    // request is sent with whatever is there.
    const { wabaId, phoneNumberId } = signUp.current;
    await ask(
      { op: "connect", code, wabaId, phoneNumberId },
      ({ display }) =>
        `Connected ${display}. Your chats from the phone are being shared — this can take a few hours.`,
    );
  }

  return {
    status,
    running,
    message,
    connect: (link: WhatsAppLinkStatus) => run("connect", () => connect(link)),
    saveConfig: (configId: string) =>
      run("set-config", () => ask({ op: "set-config", configId }, () => "Saved.")),
    sync: () =>
      run("sync", () =>
        ask({ op: "sync" }, () => "Asked Meta again for contacts and chat history."),
      ),
    disconnect: () =>
      run("disconnect", () =>
        ask({ op: "disconnect" }, () => "Disconnected. The phone app keeps working."),
      ),
  };
}

/** Opens Meta's sign-up window. Resolves to its code, or to an empty text if it was closed. */
async function logInAtMeta(appId: string, configId: string): Promise<string> {
  // `login` exists once the SDK has loaded, so this comes first.
  const sdk = await loadMetaSdk(appId);
  return new Promise((resolve) =>
    sdk.login(({ authResponse }) => resolve(authResponse?.code ?? ""), {
      config_id: configId,
      response_type: "code",
      override_default_response_type: true,
      extras: { setup: {}, featureType: "whatsapp_business_app_onboarding" },
    }),
  );
}
