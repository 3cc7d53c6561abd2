import { existsSync, readFileSync, rmSync } from "node:fs";
import { join } from "node:path";
import { parseEnv } from "node:util";
import { loadEnv } from "vite";
import { giveUp, root } from "./prepare.mjs";

const namesIn = (text) => Object.keys(parseEnv(text));

/** `.env.example` contains all settings. */
const KNOWN = namesIn(readFileSync(join(root, ".env.example"), "utf8"));

/** Without it, this is a build of the local site. */
const HOSTED_KEY = "VITE_FIREBASE_API_KEY";

/** A hosted site needs all of these. */
const NEEDED = [
  "VITE_FIREBASE_AUTH_DOMAIN",
  "VITE_FIREBASE_PROJECT_ID",
  "VITE_FIREBASE_STORAGE_BUCKET",
  "VITE_FIREBASE_MESSAGING_SENDER_ID",
  "VITE_FIREBASE_APP_ID",
  "VITE_PRODUCT_DOMAIN",
];

/** A hosted site works without these, but not as its owner wants. At least one of each must be given. */
const WANTED = [
  [["VITE_OWNER_EMAILS", "VITE_OWNER_UID"], "Nobody can open the staff console"],
  [["VITE_SUPPORT_EMAIL"], "Customers find no e-mail address to write to"],
  [["VITE_SUPPORT_PHONE"], "Customers find no phone number"],
  [["VITE_OPERATOR_LEGAL_NAME"], "The legal pages name no seller"],
  [["VITE_OPERATOR_JAPAN_ADDRESS_JA"], "The legal pages contain no address"],
  [["VITE_OPERATOR_DHAKA_STREET"], "Customers don't read where your office in Dhaka is"],
  [["VITE_JAPAN_OFFICE_ADDRESS"], "Sellers in Japan don't read where to send what they have sold"],
];

const HOST = /^(?:[a-z\d-]+\.)+[a-z]{2,}$/i;

/** The format of a value, by the end of its name. */
const FORMS = [
  [/^VITE_PRODUCT_DOMAIN$/, /^(?!www\.)/i, 'the domain alone, without "www."'],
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
  const parts = name.endsWith("S") ? value.split(",") : [value];
  return FORMS.filter(
    ([names, form]) => names.test(name) && !parts.every((part) => form.test(part.trim())),
  ).map(
    // Without this beginning, a value may be a secret.
    ([, , description]) =>
      `${name} must be ${description}${name.startsWith("VITE_") ? `, not "${value}"` : ""}.`,
  );
}

/** Returns one sentence for each mistake in these settings. */
export function faultsOf(settings) {
  const given = Object.entries(settings).filter(([, value]) => value.trim());
  const isGiven = (name) => given.some(([one]) => one === name);
  const unknown = given
    .map(([name]) => name)
    .filter((name) => !KNOWN.includes(name) && !/^(?:ZEMORA|NODE)_/.test(name))
    .map(asUnknown);
  return [
    ...unknown,
    ...(isGiven(HOSTED_KEY) ? NEEDED.filter((name) => !isGiven(name)) : []).map(
      (name) => `${name} is missing.`,
    ),
    ...given.flatMap(([name, value]) => (KNOWN.includes(name) ? asWrong(name, value) : [])),
  ];
}

/** Returns one sentence for each thing that this build will lack. */
export function warningsOf(settings) {
  const isGiven = (name) => Boolean(settings[name]?.trim());
  if (!isGiven(HOSTED_KEY)) {
    return [`This is the local site. The hosted one needs ${HOSTED_KEY} and the others in .env.`];
  }
  return WANTED.filter(([names]) => !names.some(isGiven)).map(
    ([names, lack]) => `${lack}: set ${names.join(" or ")}.`,
  );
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
    if (command === "build") {
      const given = givenSettings(mode);
      const faults = faultsOf(given);
      if (faults.length > 0) giveUp(["The settings can't be built:", ...faults].join("\n  "));
      for (const warning of warningsOf(given)) console.warn(warning);
    }
    const settings = loadEnv(mode, root);
    Object.assign(process.env, settings);
    // The page shell uses it, too, and it may be missing in the settings.
    const domain = JSON.stringify(settings.VITE_PRODUCT_DOMAIN || "zemora.example");
    return { define: { "import.meta.env.VITE_PRODUCT_DOMAIN": domain } };
  },
});

/** Files that only the local site and our own measurements need. */
const LOCAL_FILES = ["images/products", "images/stores", ".vite"];

/**
 * Leaves the sample pictures and the list of source files out of a hosted site.
 *
 * @returns {import("vite").Plugin}
 */
export const withoutLocalFiles = () => ({
  name: "without-local-files",
  apply: "build",
  writeBundle({ dir }) {
    if (!process.env[HOSTED_KEY]) return;
    for (const path of LOCAL_FILES) rmSync(join(dir, path), { recursive: true, force: true });
  },
});
