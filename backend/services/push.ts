import { asList, asRecord, asText } from "../../src/lib/records";
import { FIREBASE_WEB_CONFIG, IS_LOCAL, WEB_PUSH_PUBLIC_KEY } from "../../src/platform/settings";
import type { PushData } from "../../src/push-worker/notification";
import type { Store } from "../store";
import { callService, type ServiceAnswer, serviceAddress } from "./call-service";
import { platformToken } from "./platform-token";

type Push = Required<Pick<PushData, "title" | "body" | "tag" | "type" | "url">>;

const addressOfPush = (): string =>
  serviceAddress(
    `https://fcm.googleapis.com/v1/projects/${FIREBASE_WEB_CONFIG.projectId}/messages:send`,
    "/local/push-messages",
  );

/** Browsers draw a message themselves. Phones show it only if it has a notification, too. */
function messageFor(token: string, platform: string, push: Push) {
  const { title, body, tag, type } = push;
  const channel_id = type === "team_alert" ? "zemora_team" : "zemora_default";
  return {
    token,
    data: push,
    ...(platform === "web"
      ? { webpush: { headers: { Urgency: "high" } } }
      : {
          notification: { title, body },
          android: { priority: "high", notification: { channel_id, tag } },
        }),
  };
}

/** Whether the device has removed the app, or withdrawn its permission. */
function isGone({ ok, body }: ServiceAnswer): boolean {
  if (ok) return false;
  const { details, message } = asRecord(asRecord(body).error);
  const codes = asList(details).map((detail) => asText(asRecord(detail).errorCode));
  return (
    codes.includes("UNREGISTERED") ||
    codes.includes("SENDER_ID_MISMATCH") ||
    (codes.includes("INVALID_ARGUMENT") && /registration token/i.test(asText(message)))
  );
}

function forgetDevices(store: Store, uid: string, gone: readonly string[]): void {
  const path = `users/${uid}`;
  store.write((batch) => {
    const devices = Object.entries(asRecord(batch.get(path)?.fcmTokens));
    const left = devices.filter(([token]) => !gone.includes(token));
    if (left.length < devices.length) {
      batch.update(path, { fcmTokens: Object.fromEntries(left) });
    }
  });
}

/** Why the last message was refused, for the owners; empty after one that was sent. */
let lastRefusal = "";

/** Sends a message to all devices on which this person has turned alerts on. */
export async function pushTo(store: Store, uid: string, push: Push): Promise<void> {
  const address = addressOfPush();
  const devices = Object.entries(asRecord(store.get(`users/${uid}`)?.fcmTokens));
  if (!address || devices.length === 0) return;
  const token = IS_LOCAL ? "local" : await platformToken();
  const answers = await Promise.all(
    devices.map(async ([device, entry]) => {
      const message = messageFor(device, asText(asRecord(entry).platform), push);
      const headers = { Authorization: `Bearer ${token}` };
      return { device, answer: await callService(address, { headers, json: { message } }) };
    }),
  );
  const gone = answers.filter(({ answer }) => isGone(answer)).map(({ device }) => device);
  if (gone.length > 0) forgetDevices(store, uid, gone);
  const refused = answers.find(({ answer }) => !answer.ok && !isGone(answer))?.answer;
  const { message } = asRecord(asRecord(refused?.body).error);
  lastRefusal = refused ? `The last one was refused: ${asText(message) || refused.status}` : "";
  if (lastRefusal) throw new Error(`[push] ${lastRefusal}`);
}

/** What the owners have to mend, so that alerts reach all devices; empty if nothing. */
export function pushProblem(): string {
  if (lastRefusal || IS_LOCAL || WEB_PUSH_PUBLIC_KEY) return lastRefusal;
  return "The project’s key for browsers is missing in the settings: VITE_WEB_PUSH_PUBLIC_KEY.";
}
