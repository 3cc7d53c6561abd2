/*
 * Answers sample questions with knowledge and style notes that are still being tried out. The
 * entries from the request are cleaned and combined with the live ones, then each sample goes
 * through the reply composer on its own, with no earlier messages. The results come back in the
 * order of the samples.
 */
import type { PreviewResult } from "../../../src/chat/inbox/agent-operations";
import { cleanKnowledgeFields } from "../../../src/chat/inbox/knowledge";
import { asList, asRecord, asText, asTexts } from "../../../src/lib/records";
import { messageOf } from "../../../src/lib/result";
import { requireViewer } from "../../operations/staff-call";
import type { Endpoint } from "../endpoint";
import { liveKnowledge } from "../zemu/knowledge";
import { storedAgentSettings } from "./settings";
import { composeInWords } from "./word-reply";

const MOST_SAMPLES = 5;

/**
 * Shows what the assistant would answer with other knowledge or another style. Stores nothing.
 */
export const previewEndpoint: Endpoint = async (input, { caller, store, now }) => {
  requireViewer(caller, "messenger", "try the AI");
  // Live entries named here are left out below, so an edited entry does not compete with its
  // stored version.
  const replaced = asTexts(input.replaceIds);
  const tried = asList(input.knowledge)
    .map(asRecord)
    .map(({ title, body, tags }) =>
      cleanKnowledgeFields({ title: asText(title), body: asText(body), tags: asTexts(tags) }),
    );
  const knowledge = [...tried, ...liveKnowledge(store).filter(({ id }) => !replaced.includes(id))];
  // Tests the type rather than for emptiness, so an empty text tries the assistant without notes
  // instead of falling back to the stored ones.
  const styleNotes =
    typeof input.styleNotes === "string" ? input.styleNotes : storedAgentSettings(store).styleNotes;
  const results = await Promise.all(
    asTexts(input.samples)
      .slice(0, MOST_SAMPLES)
      .map(async (sample): Promise<PreviewResult> => {
        const result = { sample, parts: [], error: "", needsApproval: false, reason: "" };
        // Caught for each sample, because one rejection would otherwise make Promise.all lose the
        // results of the others.
        try {
          const asked = { texts: [sample], earlier: [] };
          const reply = await composeInWords(asked, { store, now, knowledge, styleNotes });
          const { parts, toApprove: reason, forTeam } = reply;
          const unanswered = reply.unanswered.join(" ");
          // The text in toApprove is both flag and reason: empty means no approval is needed.
          const needsApproval = reason !== "";
          return {
            ...result,
            parts,
            needsApproval,
            reason,
            handoff: forTeam.length > 0,
            unanswered,
          };
        } catch (error) {
          return { ...result, error: messageOf(error), handoff: false, unanswered: "" };
        }
      }),
  );
  return { body: { results } };
};
