import {
  AGENT_SETTINGS,
  type AgentSettings,
  normalizeAgentSettings,
} from "../../../src/chat/inbox/agent-settings";
import type { Store } from "../../store";

/** How the assistant is to behave now, as the owners have set it. */
export const storedSettings = ({ get }: Pick<Store, "get">): AgentSettings =>
  normalizeAgentSettings(get(AGENT_SETTINGS));
