/*
 * Drives a bulk upload as a small state machine for a React page. `choose` reads and checks a file
 * and moves from reading to checked; `create` then saves the valid products one after another and
 * ends in finished. Failures come back from `attempt` as results, so one bad file or draft doesn't
 * break the flow.
 */
import { useRef, useState } from "react";
import { useLeaveWarning } from "../../base/use-leave-warning";
import { attempt, wasUnanswered } from "../../lib/result";
import type { Bilingual, Sentence } from "../../lib/sentence";
import { useAuthUser } from "../../platform/session";
import { createShopProductDraft } from "../../shop/change-products";
import { readUploadedSheet } from "../sheet/read-sheet";
import { type BulkCheckResult, type BulkProduct, validateBulkRows } from "./check-sheet";

/**
 * 5,242,880 bytes. Both messages in `choose` name the limit as 5 MB.
 */
const MAX_FILE = 5 * 1024 * 1024;

type CheckedFile = { fileName: string; result: BulkCheckResult };

export type BulkUploadState =
  | { kind: "idle" | "reading" }
  | ({ kind: "checked" } & CheckedFile)
  /** `done` is the number of drafts created so far. */
  | ({ kind: "creating"; done: number } & CheckedFile)
  | { kind: "finished"; created: number; failed: Bilingual[] };

/**
 * Covers both reading and checking, so an exception in either gives a reason to show. A sheet that
 * is merely invalid is a success here, with its errors inside the result.
 */
const readFile = (file: File) =>
  attempt(
    async () =>
      validateBulkRows(
        await readUploadedSheet(file.name, new Uint8Array(await file.arrayBuffer())),
      ),
    {
      tag: "[bulk upload] reading failed:",
      fallback: { en: "Could not read this file.", bn: "ফাইলটি পড়া যায়নি।" },
    },
  );

/** Tries again when no answer came. That doesn't create a second draft. */
async function create(sellerId: string, { input }: BulkProduct): Promise<string> {
  try {
    // The `await` is needed: without it a rejected promise would leave the function without
    // reaching the `catch`.
    return await createShopProductDraft(sellerId, input);
  } catch (error) {
    // A refusal that did arrive is passed on at once. The second try is the last, and its error
    // goes to `createDraft`.
    if (!wasUnanswered(error)) throw error;
    return createShopProductDraft(sellerId, input);
  }
}

const createDraft = (sellerId: string, product: BulkProduct) =>
  attempt(() => create(sellerId, product), {
    tag: "[bulk upload] creating a draft failed:",
    fallback: { en: "Could not save.", bn: "সেভ হয়নি।" },
  });

/** The steps of a bulk upload, from the selected file to the created drafts. */
export function useBulkUpload() {
  const { user } = useAuthUser();
  const [state, setState] = useState<BulkUploadState>({ kind: "idle" });
  const [problem, setProblem] = useState<Sentence>("");
  /** Ignores a file that is still being read when another one is selected. */
  const latest = useRef<File | null>(null);
  useLeaveWarning(state.kind === "creating");

  return {
    state,
    problem,

    async choose(file: File | undefined) {
      if (!file || state.kind === "creating") return;
      setProblem("");
      if (file.size > MAX_FILE) {
        return setProblem({
          en: "This file is larger than 5 MB. Split it into smaller files.",
          bn: "ফাইলটি 5 MB-র বেশি। ভাগ করে ছোট ছোট ফাইলে দিন।",
        });
      }
      latest.current = file;
      setState({ kind: "reading" });
      const read = await readFile(file);
      // Compared after the wait, because `choose` or `reset` may have run meanwhile; a late result
      // would overwrite the newer state.
      if (latest.current !== file) return;
      if (!read.ok) setProblem(read.reason);
      setState(
        read.ok ? { kind: "checked", fileName: file.name, result: read.data } : { kind: "idle" },
      );
    },

    async create() {
      if (state.kind !== "checked" || !user) return;
      const failed: Bilingual[] = [];
      const { products } = state.result;
      for (const [done, product] of products.entries()) {
        // `kind` comes after the spread so that it replaces "checked", while the file name and
        // result stay. `done` is 0 during the first product.
        setState({ ...state, kind: "creating", done });
        const draft = await createDraft(user.uid, product);
        // The loop goes on after a failure: 10 products with 2 failures finish as 8 created and 2
        // listed.
        if (!draft.ok)
          failed.push({
            en: `${product.input.title} (row ${product.rows.join(", ")})`,
            bn: `${product.input.title} (সারি ${product.rows.join(", ")})`,
          });
      }
      setState({ kind: "finished", created: products.length - failed.length, failed });
    },

    reset() {
      // Makes a read that is still running drop its result.
      latest.current = null;
      setProblem("");
      setState({ kind: "idle" });
    },
  };
}
