/*
 * Speaks the server side of Firestore's listen protocol for one browser. A request opens or
 * removes a target, and each target pairs a live result with a check of the caller's rights.
 * Opening one sends its documents at once. Later commits wait in `pendingChanges` until `catchUp`
 * merges them, and `follow` passes them through each target as the difference to send. `receive`
 * catches up before it does anything else, because the resume tokens it sends promise that nothing
 * older is outstanding.
 */
import { clientAddress } from "../client-address";
import { PlatformError } from "../errors";
import { waitForCpu } from "../fair-queue";
import type { CallerAccess } from "./caller-access";
import { type Change, mergeChanges } from "./changes";
import type { Documents } from "./documents";
import { type Difference, type Live, liveDocument, liveQuery } from "./live-query";
import { claimOf } from "./query";
import { permissionDenied, toRefusal } from "./refusal";
import type { StoredDocument } from "./stored-document";
import type { Stream } from "./web-channel";
import { nameOf, pathOf, toWireDocument } from "./wire-document";
import { parseQuery, type StructuredQuery } from "./wire-query";

type AddTarget = {
  targetId: number;
  documents?: { documents: string[] };
  query?: { parent: string; structuredQuery: StructuredQuery };
  resumeToken?: string;
};

type ListenRequest = { database: string; addTarget?: AddTarget; removeTarget?: number };

/**
 * `isAllowed` is a function because rights can change while a target is open: `add` asks it once,
 * and `follow` asks again before it sends anything.
 */
type Target = { live: Live; isAllowed: () => boolean };

const MAX_TARGETS = 200;
/** Approximate memory of a target and of each document that it remembers, in characters. */
const TARGET_LENGTH = 10_000;
const REMEMBERED_LENGTH = 100;

/** A token contains the time up to which the browser has all changes. */
const toToken = (time: string): string => btoa(time);
const readToken = (token: string): string => Buffer.from(token, "base64").toString();

/** Live documents and queries of one browser. */
export function openListenStream(
  documents: Documents,
  access: CallerAccess,
  send: (json: string) => void,
): Stream {
  const targets = new Map<number, Target>();
  let database = "";

  function open({ documents: named, query }: AddTarget): Target {
    if (query) {
      const parsed = parseQuery(query.parent, query.structuredQuery);
      const claim = claimOf(parsed);
      return {
        live: liveQuery(parsed, documents),
        // The claim is derived once from the query, but judged anew on each call.
        isAllowed: () => access.mayQuery(claim),
      };
    }
    const path = pathOf(named?.documents[0] ?? "");
    return {
      live: liveDocument(path, documents),
      // Reads the document's present fields on each call, so a commit to the document itself can
      // end the access to it. A missing document is judged with null.
      isAllowed: () => access.mayRead(path, documents.get(path)?.fields ?? null),
    };
  }

  const sendMessage = (message: object) => send(JSON.stringify(message));

  const sendTargetChange = (targetChangeType: string, targetIds: number[], more?: object) =>
    sendMessage({ targetChange: { targetChangeType, targetIds, ...more } });

  const sendDocument = (
    document: StoredDocument,
    where: "targetIds" | "removedTargetIds",
    id: number,
  ) =>
    send(
      `{"documentChange":{"document":${toWireDocument(database, document)},"${where}":[${id}]}}`,
    );

  // A path in `left` has two meanings. If the document still exists and may be read, it merely
  // stopped matching, and the browser gets its new content. Otherwise the browser is told of a
  // deletion.
  function sendDifference(targetId: number, { changed, left }: Difference): void {
    for (const document of changed) sendDocument(document, "targetIds", targetId);
    for (const path of left) {
      const document = documents.get(path);
      // A reader who loses access to a document only learns that it is gone.
      if (document && access.mayRead(path, document.fields)) {
        sendDocument(document, "removedTargetIds", targetId);
      } else {
        const gone = { document: nameOf(database, path), readTime: documents.readTime() };
        sendMessage({ documentDelete: { ...gone, removedTargetIds: [targetId] } });
      }
    }
  }

  /**
   * Without a target, this message makes the browser show everything that it has received so far.
   */
  const sendComplete = () => sendTargetChange("NO_CHANGE", [], moment());

  const moment = () => {
    const readTime = documents.readTime();
    return { readTime, resumeToken: toToken(readTime) };
  };

  // Also works for a target that was never stored, since `add` can fail before `targets.set`. The
  // cause travels in the REMOVE message, so the other targets of the stream go on.
  function refuse(targetId: number, error: unknown): void {
    const { grpc, message } = toRefusal(error);
    targets.delete(targetId);
    sendTargetChange("REMOVE", [targetId], { cause: { code: grpc, message } });
  }

  /** A browser that reconnects still has its documents and gets only the changes. */
  function sendInitialState(
    targetId: number,
    { live }: Target,
    resumeToken: string | undefined,
  ): void {
    // An empty list of missed changes is truthy, so a browser that missed nothing resumes and gets
    // no documents again. Live results with a limit can't resume, as they start without a memory
    // of what was shown.
    const missed = live.canResume && resumeToken && documents.changesSince(readToken(resumeToken));
    // `start` reports no documents as left, so without this reset the browser would keep those
    // that left the result while it was away.
    if (resumeToken && !missed) sendTargetChange("RESET", [targetId]);
    sendDifference(targetId, missed ? live.follow(missed) : live.start());
  }

  function add(request: AddTarget): void {
    const { targetId, resumeToken } = request;
    try {
      const target = open(request);
      if (!target.isAllowed()) throw permissionDenied();
      if (targets.size >= MAX_TARGETS) {
        throw new PlatformError(
          "resource-exhausted",
          `A page follows ${MAX_TARGETS} lists at most`,
        );
      }
      // Stored before the first documents go out; if sending them throws, `refuse` takes the
      // target out again.
      targets.set(targetId, target);
      sendTargetChange("ADD", [targetId]);
      sendInitialState(targetId, target, resumeToken);
      sendTargetChange("CURRENT", [targetId], moment());
      sendComplete();
    } catch (error) {
      refuse(targetId, error);
    }
  }

  function follow(changes: Change[]): void {
    // A commit can change rights without changing a result, so then each target is judged, even
    // one whose difference is empty.
    const mustJudge = changes.some(({ path }) => access.decidesRights(path));
    let hasSent = false;
    for (const [targetId, { live, isAllowed }] of targets) {
      // Must run for each target before any skipping, because a result with a limit updates its
      // memory here.
      const difference = live.follow(changes);
      if (!mustJudge && !difference.changed.length && !difference.left.length) continue;
      if (isAllowed()) sendDifference(targetId, difference);
      else refuse(targetId, permissionDenied());
      hasSent = true;
    }
    if (hasSent) sendComplete();
  }

  /** Commits that the browser hasn't received yet. */
  let pendingChanges: Change[][] = [];
  function catchUp(): void {
    const changes = mergeChanges(pendingChanges);
    pendingChanges = [];
    if (changes.length > 0) follow(changes);
  }

  const client = clientAddress();
  // `push` returns the new length, so only the first waiting commit asks for a turn. With three
  // commits before that turn, the second and third just join the list, and one `catchUp` sends all
  // three merged.
  const stopFollowing = documents.onCommit((changes) => {
    if (targets.size === 0 || pendingChanges.push(changes) > 1) return;
    // A writer doesn't wait until thousands of listeners have the change.
    waitForCpu(client)
      .then(catchUp)
      .catch((error) => console.error("[documents] a browser can't be told of a change:", error));
  });

  return {
    receive(message) {
      catchUp();
      const { addTarget, removeTarget, ...request } = message as ListenRequest;
      database = request.database;
      if (addTarget) add(addTarget);
      if (removeTarget !== undefined) {
        targets.delete(removeTarget);
        sendTargetChange("REMOVE", [removeTarget]);
      }
    },
    close() {
      // A `catchUp` that is still waiting for its turn then finds no targets and sends nothing.
      stopFollowing();
      targets.clear();
    },
    // A target with a limit that shows 50 documents counts as 10,000 + 50 × 100 = 15,000. Single
    // documents and queries without a limit or offset remember nothing and count 10,000.
    size: () =>
      [...targets.values()].reduce(
        (sum, { live }) => sum + TARGET_LENGTH + live.remembered() * REMEMBERED_LENGTH,
        0,
      ),
  };
}
