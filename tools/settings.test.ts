/*
 * Checks the sentences about the settings of a build: faults, which end it, and warnings, which
 * don't. Each row of the two tables has a name, the settings and the sentences expected for them.
 * Most rows spread the same sample settings and change or add single values.
 */
import { expect, it } from "vitest";
import { faultsOf, warningsOf } from "./settings.mjs";

/**
 * Has the key that makes a site hosted and all that such a site needs. The worker's address isn't
 * needed, but its form is checked. None of the wanted settings is here, so these values bring no
 * fault but seven warnings.
 */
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
/**
 * The key's value is kept so that rows can give it under a misspelt name. The rest counts as a
 * local site, for which nothing is reported as missing.
 */
const { VITE_FIREBASE_API_KEY: key, ...withoutKey } = HOSTED;

// An empty value counts as not given: an empty key leaves the site local, and an empty domain is
// missing on a hosted one.
it.each<[string, Record<string, string>, string[]]>([
  ["nothing, as on a developer's machine", {}, []],
  ["the example as it is", { VITE_FIREBASE_API_KEY: "", PORT: "5200" }, []],
  ["all that is needed", HOSTED, []],
  ["a business without a hosted project yet", { VITE_PRODUCT_DOMAIN: "bazar-live.com" }, []],
  [
    "a project without a domain",
    { ...HOSTED, VITE_PRODUCT_DOMAIN: "" },
    ["VITE_PRODUCT_DOMAIN is missing."],
  ],
  [
    "a key whose name lacks a letter",
    { ...withoutKey, VITE_FIREBASE_APIKEY: key },
    ["VITE_FIREBASE_APIKEY is no setting. Is it VITE_FIREBASE_API_KEY?"],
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
  // The order counts, too: unknown names, then missing ones, then wrong values in the order of the
  // settings. One bad address in a list, such as "haruka", faults the whole value.
  expect(faultsOf(settings)).toEqual(faults);
});

/**
 * The owner's UID is enough here without VITE_OWNER_EMAILS, as one setting of each group will do.
 */
const COMPLETE = {
  ...HOSTED,
  VITE_OWNER_UID: "mina",
  VITE_SUPPORT_EMAIL: "support@bazar-live.com",
  VITE_SUPPORT_PHONE: "+880 1811-555010",
  VITE_OPERATOR_LEGAL_NAME: "MINA RAHMAN",
  VITE_OPERATOR_JAPAN_ADDRESS_JA: "埼玉県さいたま市見本町1-1-1",
  VITE_OPERATOR_DHAKA_STREET: "House 1, Road 1",
  VITE_JAPAN_OFFICE_ADDRESS: "埼玉県さいたま市見本町1-2-3",
};

it.each<[string, Record<string, string>, string[]]>([
  ["nothing", {}, ["This is the local site"]],
  ["settings without a project's key", { ...withoutKey }, ["the local site"]],
  ["all that is wanted", COMPLETE, []],
  [
    "only what is needed",
    HOSTED,
    [
      "set VITE_OWNER_EMAILS or VITE_OWNER_UID",
      "set VITE_SUPPORT_EMAIL",
      "no phone number",
      "name no seller",
      "contain no address",
      "your office in Dhaka",
      "where to send",
    ],
  ],
])("warns about %s", (_, settings, warnings) => {
  // Each text need only be a part of its warning, but the number and order of the warnings must
  // match.
  expect(warningsOf(settings)).toEqual(warnings.map((part) => expect.stringContaining(part)));
});
