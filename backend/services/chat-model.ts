import { asList, asRecord, asText } from "../../src/lib/records";
import { parseFields } from "../http";
import { callService, serviceAddress } from "./call-service";

type ToolCall = { id: string; name: string; input: Record<string, unknown> };

/** A message of the protocol for chat completions. */
export type ModelMessage =
  | { role: "system" | "user"; content: string }
  | { role: "assistant"; tool_calls: unknown[] }
  | { role: "tool"; tool_call_id: string; content: string };

export type ModelTool = {
  name: string;
  description: string;
  /** Names and descriptions of its texts. */
  input: Record<string, string>;
};

const settings = () => {
  const { CHAT_MODEL_URL = "", CHAT_MODEL_KEY = "", CHAT_MODEL_NAME = "" } = process.env;
  return {
    address: CHAT_MODEL_URL.trim() || serviceAddress("", "/local/chat-completions"),
    key: CHAT_MODEL_KEY.trim(),
    model: CHAT_MODEL_NAME.trim(),
  };
};

/** The language model's name, or null if the owners haven't set one. */
export function chatModelName(): string | null {
  const { address, key, model } = settings();
  return address && key && model ? model : null;
}

/**
 * Lets the language model call one of the tools. Returns the call, and the message to append to the
 * conversation. Throws when the model fails or is late.
 */
export async function askChatModel(
  messages: readonly ModelMessage[],
  tools: readonly ModelTool[],
  timeoutMs: number,
): Promise<{ call: ToolCall; message: ModelMessage }> {
  const { address, key, model } = settings();
  const { ok, status, body } = await callService(address, {
    headers: { Authorization: `Bearer ${key}` },
    timeoutMs,
    json: {
      model,
      messages,
      tool_choice: "required",
      tools: tools.map(({ name, description, input }) => ({
        type: "function",
        function: {
          name,
          description,
          parameters: {
            type: "object",
            properties: Object.fromEntries(
              Object.entries(input).map(([field, about]) => [
                field,
                { type: "string", description: about },
              ]),
            ),
            required: Object.keys(input),
          },
        },
      })),
    },
  });
  // The service's own words may repeat the key.
  if (!ok) throw new Error(`The language model answered with status ${status}.`);
  const [choice] = asList(asRecord(body).choices);
  const [first] = asList(asRecord(asRecord(choice).message).tool_calls);
  const { id, function: called } = asRecord(first);
  const { name, arguments: input } = asRecord(called);
  if (!asText(name)) throw new Error("The language model called no tool.");
  return {
    call: { id: asText(id), name: asText(name), input: parseFields(asText(input)) },
    message: { role: "assistant", tool_calls: [first] },
  };
}
