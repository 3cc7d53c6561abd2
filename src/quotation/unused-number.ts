import { collection, getDocsFromServer, limit, query, where } from "firebase/firestore";
import { db } from "../platform/handles";

/**
 * Generates a random number that no other record uses, because it identifies a customer or
 * document.
 */
export async function unusedNumber(
  path: string,
  field: string,
  draw: () => string,
): Promise<string> {
  for (;;) {
    const number = draw();
    const same = query(collection(db, path), where(field, "==", number), limit(1));
    if ((await getDocsFromServer(same)).empty) return number;
  }
}
