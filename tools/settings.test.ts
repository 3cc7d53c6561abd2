import { expect, it } from "vitest";
import { faultsOf, warningsOf } from "./settings.mjs";

const HOSTED = {
  VITE_FIREBASE_API_KEY: "AIzaSyExample",
  VITE_FIREBASE_AUTH_DOMAIN: "bazar-live.firebaseapp.com",
  VITE_FIREBASE_PROJECT_ID: "bazar-live",
  VITE_FIREBASE_STORAGE_BUCKET: "bazar-live.appspot.com",
  VITE_FIREBASE_MESSAGING_SENDER_ID: "123456789012",
  VITE_FIREBASE_APP_ID: "1:123456789012:web:abcdef",
  VITE_PRODUCT_DOMAIN: "bazar-live.com",
  VITE_WORKER_URL: "https://worker.bazar-live.com",
};
const { VITE_FIREBASE_API_KEY: key, ...withoutKey } = HOSTED;

it.each<[string, Record<string, string>, string[]]>([
  ["nothing, as on a developer's machine", {}, []],
  ["the example as it is", { VITE_FIREBASE_API_KEY: "", PORT: "5200" }, []],
  ["all that is needed", HOSTED, []],
  [
    "a key whose name lacks a letter",
    { ...withoutKey, VITE_FIREBASE_APIKEY: key },
    [
      "VITE_FIREBASE_APIKEY is no setting. Is it VITE_FIREBASE_API_KEY?",
      "VITE_FIREBASE_API_KEY is missing.",
    ],
  ],
  [
    "a misspelt key and nothing else",
    { VITEFIREBASE_API_KEY: key },
    ["VITEFIREBASE_API_KEY is no setting. Is it VITE_FIREBASE_API_KEY?"],
  ],
  [
    "values of another form",
    {
      ...HOSTED,
      VITE_PRODUCT_DOMAIN: "https://bazar-live.com/",
      VITE_WORKER_URL: "worker.bazar-live.com",
      VITE_OWNER_EMAILS: "mina@bazar-live.com, haruka",
    },
    [
      'VITE_PRODUCT_DOMAIN must be the name of a host, without "https://", not "https://bazar-live.com/".',
      'VITE_WORKER_URL must be an address that begins with https://, not "worker.bazar-live.com".',
      'VITE_OWNER_EMAILS must be an e-mail address, not "mina@bazar-live.com, haruka".',
    ],
  ],
  [
    "a domain with www., whose sub-hosts would be shop.www.…",
    { ...HOSTED, VITE_PRODUCT_DOMAIN: "www.bazar-live.com" },
    ['VITE_PRODUCT_DOMAIN must be the domain alone, without "www.", not "www.bazar-live.com".'],
  ],
])("settings: %s", (_, settings, faults) => {
  expect(faultsOf(settings)).toEqual(faults);
});

const COMPLETE = {
  ...HOSTED,
  VITE_OWNER_UID: "mina",
  VITE_SUPPORT_EMAIL: "support@bazar-live.com",
  VITE_OPERATOR_LEGAL_NAME: "MINA RAHMAN",
};

it.each<[string, Record<string, string>, string[]]>([
  ["nothing", {}, ["This is the local site"]],
  ["an example that nobody has filled in", { VITE_FIREBASE_API_KEY: "" }, ["the local site"]],
  ["all that is wanted", COMPLETE, []],
  [
    "only what is needed",
    HOSTED,
    ["set VITE_OWNER_EMAILS or VITE_OWNER_UID", "set VITE_SUPPORT_EMAIL", "name no seller"],
  ],
])("warns about %s", (_, settings, warnings) => {
  expect(warningsOf(settings)).toEqual(warnings.map((part) => expect.stringContaining(part)));
});
