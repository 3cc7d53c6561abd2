/*
 * Answers a chat request with a tool call that hands back the facts from its last message, so
 * replies are predictable.
 */
import { asList, asRecord, asText, asTexts } from "../../src/lib/records";
import { parseFields, readText, type Service, sendJson } from "../http";

/** Plays the language model. It repeats the facts that it is given. */
export const chatCompletionService: Service = {
  matches: (path) => path === "/local/chat-completions",
  async handle({ request, response }) {
    const { messages } = parseFields(await readText(request));
    // The last message's content is itself JSON text, so it is parsed a second time.
    const { facts } = parseFields(asText(asRecord(asList(messages).at(-1)).content));
    // Arguments of a tool call travel as a JSON string, not as an object.
    const input = JSON.stringify({ text: asTexts(facts).join("\n\n") });
    const call = { id: "1", type: "function", function: { name: "reply", arguments: input } };
    sendJson(response, { choices: [{ message: { role: "assistant", tool_calls: [call] } }] });
  },
};
