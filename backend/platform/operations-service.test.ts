/*
 * Runs the service behind a real HTTP server and calls it with the Firebase SDK, so the tests
 * cover what the SDK makes of the responses. Only `run` is a mock, and each test gives it the
 * outcome that it needs.
 */
import { initializeApp } from "firebase/app";
import { connectFunctionsEmulator, getFunctions, httpsCallable } from "firebase/functions";
import { afterAll, beforeAll, expect, it, vi } from "vitest";
import type { Caller } from "../caller";
import { PlatformError } from "../errors";
import { serve } from "../testing/serve";
import { createOperationsService } from "./operations-service";

const run =
  vi.fn<(name: string, payload: unknown, caller: Caller, address: string) => Promise<unknown>>();

let server: Awaited<ReturnType<typeof serve>>;
const app = initializeApp({ projectId: "test" }, "operations-service");
/**
 * The region is part of the path that the SDK calls, and the service's route matches only this
 * one.
 */
const functions = getFunctions(app, "asia-northeast1");
const greet = httpsCallable(functions, "greet");

beforeAll(async () => {
  server = await serve(createOperationsService({ readToken: () => null, run }));
  // The port is known only once the server runs, so the SDK is pointed to it here.
  connectFunctionsEmulator(functions, "127.0.0.1", server.port);
});

afterAll(() => server.stop());

it("passes on the payload and returns the result", async () => {
  run.mockImplementation(async (_name, payload) => payload);
  const payload = { name: "é😀 বাংলা 日本", amounts: [1, null] };
  expect((await greet(payload)).data).toEqual(payload);
  // The caller is null because `readToken` returns null for every request.
  expect(run).toHaveBeenCalledWith("greet", payload, null, expect.stringContaining("127.0.0.1"));
  // JSON can't hold undefined, so the service sends null instead.
  run.mockResolvedValue(undefined);
  expect((await greet()).data).toBeNull();
});

it("refuses with the platform's error code and a message for people", async () => {
  run.mockRejectedValue(new PlatformError("failed-precondition", "It is sold out.", { left: 0 }));
  await expect(greet()).rejects.toMatchObject({
    code: "functions/failed-precondition",
    details: { message: "It is sold out.", left: 0 },
  });
});

it("logs unexpected errors without revealing them", async () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  const failure = new Error("secret");
  run.mockRejectedValue(failure);
  await expect(greet()).rejects.toMatchObject({
    code: "functions/internal",
    details: { message: "Internal error" },
  });
  // The original error reaches the log, while the caller sees only the general message.
  expect(log).toHaveBeenCalledWith("[operation] greet failed:", failure);
});
