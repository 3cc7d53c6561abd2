import { attempt, messageOf, type Result, wasUnanswered } from "../lib/result";

/**
 * Runs a change to the team. Owners see the database's own error message, or `failure` if there
 * is none.
 * Use a transaction for access rights: a plain write shows at once, even if it never reaches the
 * server.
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
