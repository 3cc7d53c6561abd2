/*
 * Builds a list of reads, writes and deletions of files, notes what the local check from
 * `fileAccess` answers to each, and puts the same questions to a rules engine that runs as a child
 * process. Questions go to the engine as one line of JSON each, and answers come back as lines
 * with the same id, which is the question's place in the list. The ruleset has to be sent first,
 * since the questions refer to it by name. Callers get counts and a text for each answer that
 * differs.
 */
import { spawn } from "node:child_process";
import { createInterface } from "node:readline";
import { FILE_RULES, fileAccess } from "../backend/access/files";
import type { Caller } from "../backend/caller";
import type { FileAccess } from "../backend/platform/files";
import type { Plain } from "../backend/platform/values";
import { MAX_SLIP_BYTES } from "../src/older/picks/deposit-slip";
import { FIREBASE_WEB_CONFIG } from "../src/platform/settings";
import { fileRules } from "./platform-rules";
import { storageRulesCommand } from "./storage-rules";

type File = { name: string; size: number; contentType: string };
/**
 * `expected` is the local answer. `before` is the file already stored and `after` the one a write
 * would leave, so a creation has no `before`, and a read or deletion has no `after`.
 */
type Question = {
  name: string;
  expected: boolean;
  caller: Caller;
  method: "get" | "create" | "update" | "delete";
  path: string;
  before?: File | undefined;
  after?: File | undefined;
};

const TYPES = ["image/jpeg", "image/png", "image/svg+xml", "video/mp4", "application/pdf"];

/** Values as the vendor's rules engine reads them. */
function toExpression(value: unknown): object {
  // A question may lack `before` or `after`, and a visitor has no `auth`; the rules then see an
  // explicit null.
  if (value === null || value === undefined) return { null_value: null };
  if (typeof value === "boolean") return { bool_value: value };
  // The only numbers in these questions are file sizes, which are whole bytes.
  if (typeof value === "number") return { int_value: value };
  if (typeof value === "string") return { string_value: value };
  // Nested objects become nested maps: `{ size: 1 }` turns into `{ map_value: { fields: { size: {
  // int_value: 1 } } } }`.
  const fields = Object.entries(value).map(([name, field]) => [name, toExpression(field)]);
  return { map_value: { fields: Object.fromEntries(fields) } };
}

const toAuth = (caller: Caller) =>
  caller && {
    uid: caller.uid,
    token: { sub: caller.uid, email: caller.email, email_verified: caller.emailVerified },
  };

/** Each folder as its owner and as others see it, orders, and a file that belongs to no folder. */
const placesFor = (caller: Caller, orders: string[]): { path: string; limit: number }[] => [
  { path: "secret/1.jpg", limit: 1 },
  ...FILE_RULES.flatMap(({ under, maxBytes: limit }) =>
    [caller?.uid ?? "nobody", "somebody-else"].map((uid) => ({
      path: `${under.replace("{uid}", uid)}1.jpg`,
      limit,
    })),
  ),
  ...orders.map((order) => ({ path: `${order}/1.jpg`, limit: MAX_SLIP_BYTES })),
];

/**
 * Asks nine questions for each place: a read, a deletion, one new file of each of the five types,
 * one that is too large, and a replacement.
 */
const questionsFor = (
  who: string,
  caller: Caller,
  { mayRead, mayWrite }: FileAccess,
  orders: string[],
): Question[] =>
  placesFor(caller, orders).flatMap(({ path, limit }) => {
    const stored = { name: path, size: 1, contentType: "image/jpeg" };
    const question = (
      what: string,
      method: Question["method"],
      expected: boolean,
      files: Pick<Question, "before" | "after">,
    ) => ({ name: `${who} ${what} ${path}`, caller, method, path, expected, ...files });
    const storing = (size: number, contentType: string, before?: File) => {
      const after = { name: path, size, contentType };
      // Whether `before` is given decides both what the local check hears as `replaces` and
      // whether the engine is asked about an update or a creation.
      const expected = mayWrite(caller, path, { ...after, replaces: before !== undefined });
      const what = `${before ? "replaces" : "stores"} ${size} bytes of ${contentType} as`;
      return question(what, before ? "update" : "create", expected, { before, after });
    };
    // Sizes sit on both sides of the limit: for a limit of 1, files of 1 and 2 bytes are tried, so
    // a rule that is off by one byte shows up.
    return [
      question("reads", "get", mayRead(caller, path), { before: stored }),
      question("deletes", "delete", mayWrite(caller, path, null), { before: stored }),
      ...TYPES.map((type) => storing(limit, type)),
      storing(limit + 1, "image/jpeg"),
      storing(limit, "image/jpeg", stored),
    ];
  });

/** Asks the vendor's rules engine what the local check of files answers as well. */
export async function findFileDifferences({
  firestore,
  host,
  callers,
  read,
  orders,
}: {
  firestore: string;
  /** Of the emulator that holds the documents. */
  host: string;
  callers: Record<string, Caller>;
  read: (path: string) => Plain | null;
  /** Paths of orders to which slips may belong. */
  orders: string[];
}): Promise<{ asked: number; allowed: number; differences: string[] }> {
  const access = fileAccess(read);
  const questions = Object.entries(callers).flatMap(([who, caller]) =>
    questionsFor(who, caller, access, orders),
  );
  const [program = "", ...args] = storageRulesCommand(firestore);
  const engine = spawn(program, args, {
    env: {
      ...process.env,
      FIRESTORE_EMULATOR_HOST: host,
      GCLOUD_PROJECT: FIREBASE_WEB_CONFIG.projectId,
    },
    stdio: ["pipe", "pipe", "inherit"],
  });
  // The line break ends a message, and `JSON.stringify` leaves none inside it.
  const send = (id: number, action: string, context: object) =>
    engine.stdin.write(`${JSON.stringify({ id, action, context })}\n`);
  const rulesetName = "files";
  const source = { files: [{ name: "storage.rules", content: fileRules() }] };
  // Questions use their index as id, so the first free number is their count: with 90 questions
  // they have 0 to 89, and this has 90.
  send(questions.length, "load_ruleset", { rulesetName, source });
  for (const [id, { method, path, before, after, caller }] of questions.entries()) {
    const request = { auth: toAuth(caller), resource: after };
    const variables = { resource: toExpression(before), request: toExpression(request) };
    send(id, "verify", { rulesetName, path: `/b/files/o/${path}`, method, variables });
  }
  // Tells the engine that nothing more comes; the loop below ends only when the engine's output
  // does.
  engine.stdin.end();

  const answers = new Map<number, boolean>();
  for await (const line of createInterface(engine.stdout)) {
    const { id, errors, result } = JSON.parse(line);
    // A question that can't be evaluated stops the whole comparison instead of passing for a
    // refusal.
    if (errors?.length > 0) throw new Error(errors.join("\n"));
    answers.set(id, result?.permit);
  }
  // The index must be that of the full list, so filtering comes before mapping. An answer that is
  // absent equals neither true nor false and counts as a difference.
  const differences = questions
    .filter(({ expected }, id) => answers.get(id) !== expected)
    .map(({ name, expected }) => `${name}: ${expected ? "refused" : "allowed"}`);
  const allowed = questions.filter(({ expected }) => expected).length;
  return { asked: questions.length, allowed, differences };
}
