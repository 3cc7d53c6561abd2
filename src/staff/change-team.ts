import { attempt, messageOf, type Result } from "../lib/result";

/** Changes the team. Owners read the database's own words when it refuses. */
export const changeTeam = <Data>(
  operation: string,
  work: () => Promise<Data>,
): Promise<Result<Data>> =>
  attempt(work, {
    tag: `[team] ${operation} failed:`,
    fallback: messageOf,
  });
