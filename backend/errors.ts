/*
 * Gives refusals and unexpected failures one error type, whose code is looked up in a table for
 * the HTTP status, the gRPC number and the status name. `reject` throws such an error, and
 * `asPlatformError` turns whatever was caught into one.
 */
import { inBengali, inEnglish, type Sentence } from "../src/lib/sentence";

/**
 * Several codes share an HTTP status, such as 400 for three of them, so only the gRPC number or
 * the name tells them apart.
 */
const CODES = {
  "invalid-argument": { http: 400, grpc: 3, status: "INVALID_ARGUMENT" },
  "deadline-exceeded": { http: 504, grpc: 4, status: "DEADLINE_EXCEEDED" },
  "not-found": { http: 404, grpc: 5, status: "NOT_FOUND" },
  "already-exists": { http: 409, grpc: 6, status: "ALREADY_EXISTS" },
  "permission-denied": { http: 403, grpc: 7, status: "PERMISSION_DENIED" },
  "resource-exhausted": { http: 429, grpc: 8, status: "RESOURCE_EXHAUSTED" },
  "failed-precondition": { http: 400, grpc: 9, status: "FAILED_PRECONDITION" },
  aborted: { http: 409, grpc: 10, status: "ABORTED" },
  "out-of-range": { http: 400, grpc: 11, status: "OUT_OF_RANGE" },
  unimplemented: { http: 501, grpc: 12, status: "UNIMPLEMENTED" },
  internal: { http: 500, grpc: 13, status: "INTERNAL" },
  unavailable: { http: 503, grpc: 14, status: "UNAVAILABLE" },
  unauthenticated: { http: 401, grpc: 16, status: "UNAUTHENTICATED" },
} as const;

export type ErrorCode = keyof typeof CODES;

/** An error that reaches the browser with the platform's error code. */
export class PlatformError extends Error {
  readonly code: ErrorCode;
  readonly details: object | undefined;

  /** Messages for customers have both languages. */
  constructor(code: ErrorCode, message: Sentence, details?: object) {
    super(inEnglish(message));
    this.code = code;
    // A plain string has no Bengali version and leaves the details as they are. Otherwise
    // `messageBn` comes last and replaces a detail of that name.
    this.details =
      typeof message === "string" ? details : { ...details, messageBn: inBengali(message) };
  }

  get http(): number {
    return CODES[this.code].http;
  }

  get grpc(): number {
    return CODES[this.code].grpc;
  }

  get status(): string {
    return CODES[this.code].status;
  }
}

/** Throws a refusal. Messages for customers have both languages. */
export function reject(code: ErrorCode, sentence: Sentence, details?: object): never {
  throw new PlatformError(code, sentence, details);
}

/**
 * An unexpected error's own message is replaced by a general one, so it doesn't travel on with the
 * answer.
 */
export const asPlatformError = (error: unknown): PlatformError =>
  error instanceof PlatformError ? error : new PlatformError("internal", "Internal error");
