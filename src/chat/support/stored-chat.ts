import { localStore } from "../../lib/browser-storage";

const ID_KEY = "zemora_chat_general_id";
const TOKEN_KEY = "zemora_chat_general_token";

/** This browser's general chat. Only a guest's chat has a token, which grants access to it. */
export type StoredChat = { id: string | null; token: string | null };

export const readStoredChat = (): StoredChat => ({
  id: localStore.get(ID_KEY),
  token: localStore.get(TOKEN_KEY),
});

/**
 * Calls back when another tab starts or leaves the chat. Returns a function that unsubscribes.
 */
export function followStoredChat(receive: (chat: StoredChat) => void): () => void {
  const onStorage = ({ key }: StorageEvent) => {
    if (key === ID_KEY || key === null) receive(readStoredChat());
  };
  window.addEventListener("storage", onStorage);
  return () => window.removeEventListener("storage", onStorage);
}

export function storeChat({ id, token }: StoredChat): void {
  // Store the id last, because other tabs react to it.
  if (token) localStore.set(TOKEN_KEY, token);
  else localStore.remove(TOKEN_KEY);
  if (id) localStore.set(ID_KEY, id);
  else localStore.remove(ID_KEY);
}
