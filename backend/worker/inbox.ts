import type { Endpoint } from "./endpoint";
import { threadEndpoint } from "./inbox/change-thread";
import { followupDoneEndpoint, followupEndpoint } from "./inbox/follow-ups";
import { healthEndpoint, knowledgeEndpoint, namesEndpoint } from "./inbox/health";
import { learnHistoryEndpoint, learnStyleEndpoint } from "./inbox/learn";
import { memoryEndpoint } from "./inbox/memory";
import { messengerDeskEndpoints } from "./inbox/messenger-desk";
import { previewEndpoint } from "./inbox/preview";
import { approveEndpoint, discardEndpoint, sendEndpoint, suggestEndpoint } from "./inbox/replies";
import { whatsAppEndpoint } from "./inbox/whatsapp-link";

/** Calls by the team about the inbox and its assistant. */
export const inboxEndpoints: Record<string, Endpoint> = {
  "POST /agent/thread": threadEndpoint,
  "POST /agent/send": sendEndpoint,
  "POST /agent/suggest": suggestEndpoint,
  "POST /agent/approve": approveEndpoint,
  "POST /agent/discard": discardEndpoint,
  "POST /agent/memory": memoryEndpoint,
  "POST /agent/followup": followupEndpoint,
  "POST /agent/followup-done": followupDoneEndpoint,
  "POST /agent/names": namesEndpoint,
  "POST /agent/ai-health": healthEndpoint,
  "POST /agent/whatsapp": whatsAppEndpoint,
  "POST /agent/knowledge-cache": knowledgeEndpoint,
  "POST /agent/preview": previewEndpoint,
  "POST /agent/learn-history": learnHistoryEndpoint,
  "POST /agent/learn-style": learnStyleEndpoint,
  ...messengerDeskEndpoints,
};
