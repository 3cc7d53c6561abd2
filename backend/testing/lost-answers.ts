import type * as Firestore from "firebase/firestore";

/** While it loses answers, what is written arrives, and whoever has written it hears of a failure. */
export const connection = { losesAnswers: false };

/** The platform's SDK over this connection, for `vi.mock("firebase/firestore", …)`. */
export async function loseAnswers(importOriginal: <Module>() => Promise<Module>) {
  const sdk = await importOriginal<typeof Firestore>();
  const runTransaction: typeof sdk.runTransaction = async (...work) => {
    const answer = await sdk.runTransaction(...work);
    if (connection.losesAnswers) throw new Error("The connection broke.");
    return answer;
  };
  return { ...sdk, runTransaction };
}
