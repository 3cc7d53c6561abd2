/*
 * Accepts push messages by POST and keeps the latest in memory, newest first; other methods return
 * that list. Nothing is delivered to a device, and a restart empties the list.
 */
import { asRecord, asText } from "../../src/lib/records";
import { parseFields, readText, type Service, sendJson } from "../http";

const KEPT = 100;
const received: unknown[] = [];

/** Plays the platform's messaging service. Open its address to see the last messages. */
export const pushMessageService: Service = {
  matches: (path) => path === "/local/push-messages",
  async handle({ request, response }) {
    if (request.method !== "POST") {
      sendJson(response, received);
      return;
    }
    const { message } = parseFields(await readText(request));
    // A message without a token is refused before it is stored, so it doesn't appear in the list.
    if (!asText(asRecord(message).token)) {
      sendJson(
        response,
        { error: { status: "INVALID_ARGUMENT", message: "There is no token." } },
        400,
      );
      return;
    }
    received.unshift(message);
    // The minimum matters: setting a larger length would pad the list with empty places.
    received.length = Math.min(received.length, KEPT);
    sendJson(response, { name: `projects/demo-zemora/messages/${Date.now()}` });
  },
};
