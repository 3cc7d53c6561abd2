import { deleteApp, type FirebaseApp, initializeApp } from "firebase/app";
import {
  collection,
  connectFirestoreEmulator,
  doc,
  type Firestore,
  getDoc,
  getFirestore,
  setDoc,
} from "firebase/firestore";
import { afterAll, beforeAll, expect, test } from "vitest";
import { openDatabase } from "../data-folder";
import { serve } from "../testing/serve";
import { createDocumentService } from "./document-service";
import { Documents } from "./documents";

let n = 0;
test("x", async () => {
  const documents = new Documents(openDatabase(null));
  const s = await serve(
    createDocumentService({
      documents,
      access: { mayRead: () => true, mayQuery: () => true, mayWrite: () => true },
      readToken: () => null,
    }),
  );
  const db = getFirestore(initializeApp({ projectId: "p" }, `${n++}`));
  connectFirestoreEmulator(db, "127.0.0.1", s.port);
  await setDoc(doc(db, "a/b"), { text: "é😀 বাংলা 日本" });
  expect((await getDoc(doc(db, "a/b"))).data()).toEqual({ text: "é😀 বাংলা 日本" });
  expect(documents.get("a/b")?.fields).toEqual({ text: "é😀 বাংলা 日本" });
});
