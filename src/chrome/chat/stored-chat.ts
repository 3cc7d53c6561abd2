import { localStore } from "../../lib/browser-storage";

const ID_KEY = "zemora_chat_general_id";
const TOKEN_KEY = "zemora_chat_general_token";

/** This browser's general chat. Only a guest's has a token, the proof that it is theirs. */
export type StoredChat = { id: string | null; token: string | null };

export const readStoredChat = (): StoredChat => ({
  id: localStore.get(ID_KEY),
  token: localStore.get(TOKEN_KEY),
});

export function storeChat({ id, token }: StoredChat): void {
  if (id) localStore.set(ID_KEY, id);
  else localStore.remove(ID_KEY);
  if (token) localStore.set(TOKEN_KEY, token);
  else localStore.remove(TOKEN_KEY);
}
