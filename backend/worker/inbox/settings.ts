import {
  AGENT_SETTINGS,
  type AgentSettings,
  normalizeAgentSettings,
} from "../../../src/chat/inbox/agent-settings";
import type { Store } from "../../store";

/** The owners' current settings for the assistant. */
export const storedAgentSettings = ({ get }: Pick<Store, "get">): AgentSettings =>
  normalizeAgentSettings(get(AGENT_SETTINGS));
