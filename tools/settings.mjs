import { existsSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { parseEnv } from "node:util";
import { loadEnv } from "vite";
import { giveUp, root } from "./prepare.mjs";

const namesIn = (text) => Object.keys(parseEnv(text));

/** `.env.example` contains all settings. */
const KNOWN = namesIn(readFileSync(join(root, ".env.example"), "utf8"));

/** A hosted site needs all of these. */
const NEEDED = [
  "VITE_FIREBASE_API_KEY",
  "VITE_FIREBASE_AUTH_DOMAIN",
  "VITE_FIREBASE_PROJECT_ID",
  "VITE_FIREBASE_STORAGE_BUCKET",
  "VITE_FIREBASE_MESSAGING_SENDER_ID",
  "VITE_FIREBASE_APP_ID",
  "VITE_PRODUCT_DOMAIN",
  "VITE_WORKER_URL",
];

const HOST = /^(?:[a-z\d-]+\.)+[a-z]{2,}$/i;

/** The format of a value, by the end of its name. */
const FORMS = [
  [/_(?:URL|SCRIPT|ORIGIN)$/, /^https:\/\/[^\s/]+\S*$/, "an address that begins with https://"],
  [/_(?:EMAILS?|INBOX_ADDRESS)$/, /^[^\s@]+@[^\s@]+\.[^\s@]+$/, "an e-mail address"],
  [/_(?:DOMAIN|HOSTS?)$/, HOST, 'the name of a host, without "https://"'],
  [/_(?:KEY|ID|BUCKET)$/, /^\S+$/, "without spaces"],
];

const lettersOf = (name) => name.replace(/^VITE|_/g, "").toLowerCase();

function asUnknown(name) {
  const meant = KNOWN.find((known) => lettersOf(known) === lettersOf(name));
  return `${name} is no setting.${meant ? ` Is it ${meant}?` : ""}`;
}

function asWrong(name, value) {
  const [, form, description] = FORMS.find(([names]) => names.test(name)) ?? [];
  const parts = name.endsWith("S") ? value.split(",") : [value];
  return form && !parts.every((part) => form.test(part.trim()))
    ? [`${name} must be ${description}, not "${value}".`]
    : [];
}

/** Returns one sentence for each mistake in these settings. */
export function faultsOf(settings) {
  const given = Object.entries(settings).filter(([, value]) => value.trim());
  const isGiven = (name) => given.some(([one]) => one === name);
  const unknown = given
    .map(([name]) => name)
    .filter((name) => !KNOWN.includes(name) && !/^(?:ZEMORA|NODE)_/.test(name))
    .map(asUnknown);
  // Without any of them, this is a build of the local site.
  if (!NEEDED.some(isGiven)) return unknown;
  return [
    ...unknown,
    ...NEEDED.filter((name) => !isGiven(name)).map((name) => `${name} is missing.`),
    ...given.flatMap(([name, value]) => (KNOWN.includes(name) ? asWrong(name, value) : [])),
  ];
}

/** Reads the settings from the `.env` files and the environment. */
function givenSettings(mode) {
  const files = ["", ".local", `.${mode}`, `.${mode}.local`]
    .map((ending) => join(root, `.env${ending}`))
    .filter((file) => existsSync(file))
    .map((file) => parseEnv(readFileSync(file, "utf8")));
  const { VITE_USER_NODE_ENV: _, ...environment } = loadEnv(mode, root);
  return Object.assign({}, ...files, environment);
}

/**
 * Checks the settings and ends the build if one is missing or wrong. Also puts them into the
 * environment, where the other parts of the build read them.
 *
 * @returns {import("vite").Plugin}
 */
export const checkedSettings = () => ({
  name: "checked-settings",
  config(_config, { mode, command }) {
    const faults = command === "build" ? faultsOf(givenSettings(mode)) : [];
    if (faults.length > 0) giveUp(["The settings can't be built:", ...faults].join("\n  "));
    const settings = loadEnv(mode, root);
    Object.assign(process.env, settings);
    // The page shell uses it, too, and it may be missing in the settings.
    const domain = JSON.stringify(settings.VITE_PRODUCT_DOMAIN || "zemora.example");
    return { define: { "import.meta.env.VITE_PRODUCT_DOMAIN": domain } };
  },
});
