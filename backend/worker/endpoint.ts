import type { OperationContext } from "../operations/handlers";

export type WorkerContext = Omit<OperationContext, "accounts" | "files">;

type WorkerAnswer =
  { status?: number; body: Record<string, unknown> } | { file: { type: string; bytes: Buffer } };

/**
 * Answers one request; `input` is the query of a GET and the JSON body of a POST. The message of a
 * `PlatformError` is shown to people; its details may hold a code of the reason.
 */
export type Endpoint = (
  input: Record<string, unknown>,
  context: WorkerContext,
) => WorkerAnswer | Promise<WorkerAnswer>;
