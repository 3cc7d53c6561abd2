import { attempt, messageOf, type Result, wasUnanswered } from "../lib/result";

/**
 * Changes the team. Owners read the database's own words when it refuses, or `failure` without any.
 * Access is given and taken in transactions: other writes show at once, and may never arrive.
 */
export const changeTeam = <Data>(
  operation: string,
  work: () => Promise<Data>,
  failure = "Could not save this. Try again.",
): Promise<Result<Data>> =>
  attempt(work, {
    tag: `[team] ${operation} failed:`,
    fallback: (error) =>
      wasUnanswered(error)
        ? "The server does not answer. Check your connection and try again."
        : messageOf(error) || failure,
  });
