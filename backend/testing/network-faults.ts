import type * as Firestore from "firebase/firestore";

/** While responses are dropped, writes succeed on the server, but the client sees an error. */
export const connection = { dropsResponses: false };

/** The platform's SDK with these faults, for `vi.mock("firebase/firestore", …)`. */
export async function dropResponses(importOriginal: <Module>() => Promise<Module>) {
  const sdk = await importOriginal<typeof Firestore>();
  const runTransaction: typeof sdk.runTransaction = async (...work) => {
    const answer = await sdk.runTransaction(...work);
    if (connection.dropsResponses) throw new Error("The connection broke.");
    return answer;
  };
  return { ...sdk, runTransaction };
}
