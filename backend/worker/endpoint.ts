import type { OperationContext } from "../operations/handlers";

export type WorkerContext = Omit<OperationContext, "accounts" | "files">;

type WorkerAnswer =
  { status?: number; body: Record<string, unknown> } | { file: { type: string; bytes: Buffer } };

/**
 * Answers one request. `input` is the query of a GET request or the JSON body of a POST request.
 * People see the message of a `PlatformError`; its details may contain a reason code.
 */
export type Endpoint = (
  input: Record<string, unknown>,
  context: WorkerContext,
) => WorkerAnswer | Promise<WorkerAnswer>;
