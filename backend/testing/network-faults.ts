import type * as Writing from "../../src/platform/transaction";

/** While responses are dropped, writes succeed on the server, but the client sees an error. */
export const connection = { dropsResponses: false };

/** The site's way to write, with these faults, for `vi.mock("…/platform/transaction", …)`. */
export async function dropResponses(importOriginal: <Module>() => Promise<Module>) {
  const writing = await importOriginal<typeof Writing>();
  const runTransaction: typeof writing.runTransaction = async (...work) => {
    const answer = await writing.runTransaction(...work);
    if (connection.dropsResponses) throw new Error("The connection broke.");
    return answer;
  };
  return { ...writing, runTransaction };
}
