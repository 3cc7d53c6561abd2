/*
 * Turns the access table and the file rules into the text of two security rule files, one for
 * documents and one for storage. Both texts begin with the same heading and the same helper
 * functions, which differ in how they reach a document. Each rule gives its condition as text; the
 * block functions join these conditions and wrap them in a match block for one path. Nothing is
 * written to disk here: the two exported functions return strings.
 */
import { accessTable } from "../backend/access/access-table";
import { FILE_RULES, removersOf } from "../backend/access/files";
import type { Rule } from "../backend/access/rules";
import { OWNER_EMAILS, OWNER_UID } from "../src/platform/settings";

// The platform's rules for what browsers do there directly. They are made from `backend/access`,
// and all other writing goes through the back end.

const HEAD = `rules_version = "2";

// Made from backend/access. Changes to this file are lost.
`;

/**
 * What the texts of `backend/access/rules.ts` use; it says the same as `Visitor` there. `service`
 * begins the names of functions that read documents.
 */
const functionsFor = (service: "" | "firestore.", documents: string): string => `
    function recordOf(collection) {
      return ${service}get(${documents}/$(collection)/$(request.auth.uid)).data;
    }
    function isClosed() {
      return ${service}exists(${documents}/users/$(request.auth.uid))
        && recordOf("users").get("status", "") in ["banned", "suspended"];
    }
    function isSignedIn() {
      return request.auth != null && !isClosed();
    }
    function isConfirmed() {
      return isSignedIn() && request.auth.token.get("email_verified", false);
    }
    function isMaster() {
      return isConfirmed() && (request.auth.token.get("email", "") in ${JSON.stringify(OWNER_EMAILS)}
        || request.auth.uid == ${JSON.stringify(OWNER_UID)});
    }
    function isStaff() {
      return isMaster() || isConfirmed() && recordOf("adminUsers").status == "active";
    }
    function may(section, level) {
      return isMaster()
        || isStaff() && recordOf("adminUsers").permissions[section] in [level, "manage"];
    }
`;

/**
 * This is a plain string, so `$(database)` reaches the rules as it stands and takes its value from
 * the `{database}` of the outer match. Storage rules have no such wildcard and name the default
 * database instead.
 */
const DOCUMENTS = "/databases/$(database)/documents";

/**
 * Drops conditions that are just "true": ["true", "isOpen()"] becomes "isOpen()". If nothing is
 * left, the answer is "true", as an `if` needs a condition.
 */
const allOf = (conditions: string[]): string =>
  conditions.filter((condition) => condition !== "true").join("\n        && ") || "true";

/**
 * Adds no brackets, so a caller that joins the result with && must add them. An empty list gives
 * an empty text.
 */
const anyOf = (conditions: string[]): string => conditions.join("\n        || ");

/** "chats/*\/messages" becomes a block for "/chats/{id}/messages/{document}". */
function collectionBlock(key: string, rules: Rule[]): string {
  // Collections and documents take turns in a path, so an even number of names ends at a single
  // document and needs no wildcard after it.
  const names = key.split("/");
  const isDocument = names.length % 2 === 0;
  const path = names.map((name) => (name === "*" ? "{id}" : name)).join("/");
  const last = isDocument ? "" : names.length > 1 ? "/{document}" : "/{id}";
  const conditions = rules.map((rule) =>
    rule.text("resource.data", `${DOCUMENTS}/${names[0]}/$(id)`),
  );
  // A document that doesn't exist may be read, so the browser learns that it is missing instead of
  // being refused. For a single document, "get" is enough; "read" also allows lists.
  return `
    match /${path}${last} {
      allow ${isDocument ? "get" : "read"}: if ${anyOf(["resource == null", ...conditions])};
    }`;
}

/** The content of `firestore.rules`: reading only. */
export const documentRules = (): string => `${HEAD}service cloud.firestore {
  match /databases/{database}/documents {${functionsFor("", DOCUMENTS)}${Object.entries(accessTable)
    .map(([key, { read }]) => (read ? collectionBlock(key, read) : ""))
    .join("")}
  }
}
`;

function folderBlock(rule: (typeof FILE_RULES)[number]): string {
  const { under, read, write, maxBytes, types, stays } = rule;
  // `{uid}` in the path becomes a variable of the match block. Where it occurs, reading, writing
  // and deleting are all limited to the visitor's own folder.
  const own = under.includes("{uid}") ? ["request.auth.uid == uid"] : [];
  // Without a rule, `right` is empty and no allow line is made, which means a refusal. Two or more
  // rules get brackets because && binds more tightly than ||: own folder, A and B become
  // `request.auth.uid == uid && (A || B)`.
  const allow = (what: string, rules: Rule[], more: string[] = []) => {
    const right = anyOf(rules.map(({ text }) => text("", "")));
    const conditions = [...own, ...more, rules.length > 1 ? `(${right})` : right];
    return right && `\n      allow ${what}: if ${allOf(conditions)};`;
  };
  // The rules take a pattern as a string, so the flag moves inside and slashes lose their
  // backslash: /^image\//i would become "(?i)^image/".
  const type = `${types.ignoreCase ? "(?i)" : ""}${types.source.replaceAll("\\/", "/")}`;
  // These look at the file that is being sent, so they apply to creating and updating only. With
  // `stays`, there must be no file at that path yet, which rules out replacing one.
  const fits = [
    "isOpen()",
    `request.resource.size <= ${maxBytes}`,
    `request.resource.contentType.matches(${JSON.stringify(type)})`,
    stays ? "resource == null" : "true",
  ];
  return `
    match /${under}{file=**} {${allow("get", read)}${allow("create, update", write, fits)}${allow("delete", removersOf(rule), ["isOpen()"])}
    }`;
}

/** The content of `storage.rules`. Browsers send files to the platform's storage themselves. */
export const fileRules = (): string => `${HEAD}service firebase.storage {
  match /b/{bucket}/o {${functionsFor("firestore.", "/databases/(default)/documents")}
    function isOpen() {
      return request.auth == null || !isClosed();
    }
    function isForUnpaidOrder() {
      let id = request.resource.name.split("/")[1];
      let order = firestore.get(/databases/(default)/documents/orders/$(id)).data;
      return order.paymentStatus == "payment_pending" && order.orderStatus != "cancelled";
    }
${FILE_RULES.map(folderBlock).join("")}
  }
}
`;
