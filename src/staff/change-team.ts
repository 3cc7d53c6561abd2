import { attempt, messageOf, type Result } from "../lib/result";

/** Changes the team. Owners read the database's own words when it refuses, or `failure` without any. */
export const changeTeam = <Data>(
  operation: string,
  work: () => Promise<Data>,
  failure = "Could not save this. Try again.",
): Promise<Result<Data>> =>
  attempt(work, {
    tag: `[team] ${operation} failed:`,
    fallback: (error) => messageOf(error) || failure,
  });
