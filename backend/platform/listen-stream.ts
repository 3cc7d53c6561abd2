import type { CallerAccess } from "./caller-access";
import type { Change, Documents } from "./documents";
import { type Difference, type Live, LiveQuery, liveDocument } from "./live-query";
import { claimOf } from "./query";
import { permissionDenied, toRefusal } from "./refusal";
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

type Target = { live: Live; isAllowed: () => boolean };

/** A caller's rights stand in these documents: when one changes, what listens is judged anew. */
const holdsRights = ({ path }: Change): boolean => /^(adminUsers|users)\//.test(path);

/** The live documents and queries of one browser. */
export function openListenStream(
  documents: Documents,
  access: CallerAccess,
  send: (message: object) => void,
): Stream {
  const targets = new Map<number, Target>();
  let database = "";

  function open({ documents: named, query }: AddTarget): Target {
    if (query) {
      const parsed = parseQuery(query.parent, query.structuredQuery);
      const claim = claimOf(parsed);
      return {
        live: new LiveQuery(parsed, documents),
        isAllowed: () => access.mayQuery(claim),
      };
    }
    const path = pathOf(named?.documents[0] ?? "");
    return {
      live: liveDocument(path, documents),
      isAllowed: () => access.mayRead(path, documents.get(path)?.fields ?? null),
    };
  }

  function tellTarget(targetChangeType: string, targetIds: number[], more?: object): void {
    send({ targetChange: { targetChangeType, targetIds, ...more } });
  }

  function tellDifference(targetId: number, { changed, left }: Difference): void {
    for (const document of changed) {
      const targetIds = [targetId];
      send({ documentChange: { document: toWireDocument(database, document), targetIds } });
    }
    for (const path of left) {
      const document = documents.get(path);
      const removedTargetIds = [targetId];
      // Who has lost the right to read a document hears no more of it than that it is gone.
      if (document && access.mayRead(path, document.fields)) {
        send({
          documentChange: { document: toWireDocument(database, document), removedTargetIds },
        });
      } else {
        const readTime = documents.readTime();
        send({
          documentDelete: { document: nameOf(database, path), readTime, removedTargetIds },
        });
      }
    }
  }

  /** Naming no target, it tells the browser to show what it has heard so far. */
  const tellComplete = () => tellTarget("NO_CHANGE", [], moment());

  const moment = () => {
    const readTime = documents.readTime();
    return { readTime, resumeToken: btoa(readTime) };
  };

  function refuse(targetId: number, error: unknown): void {
    const { grpc, message } = toRefusal(error);
    targets.delete(targetId);
    tellTarget("REMOVE", [targetId], { cause: { code: grpc, message } });
  }

  function add(request: AddTarget): void {
    const { targetId, resumeToken } = request;
    try {
      const target = open(request);
      if (!target.isAllowed()) throw permissionDenied();
      targets.set(targetId, target);
      tellTarget("ADD", [targetId]);
      // The browser kept documents from before, and some may be gone.
      if (resumeToken) tellTarget("RESET", [targetId]);
      tellDifference(targetId, target.live.start());
      tellTarget("CURRENT", [targetId], moment());
      tellComplete();
    } catch (error) {
      refuse(targetId, error);
    }
  }

  function follow(changes: Change[]): void {
    const mustJudge = changes.some(holdsRights);
    let hasTold = false;
    for (const [targetId, { live, isAllowed }] of targets) {
      const difference = live.follow(changes);
      if (!mustJudge && !difference.changed.length && !difference.left.length) continue;
      if (isAllowed()) tellDifference(targetId, difference);
      else refuse(targetId, permissionDenied());
      hasTold = true;
    }
    if (hasTold) tellComplete();
  }

  const stopFollowing = documents.onCommit(follow);

  return {
    receive(message) {
      const { addTarget, removeTarget, ...request } = message as ListenRequest;
      database = request.database;
      if (addTarget) add(addTarget);
      if (removeTarget !== undefined) {
        targets.delete(removeTarget);
        tellTarget("REMOVE", [removeTarget]);
      }
    },
    close: stopFollowing,
  };
}
