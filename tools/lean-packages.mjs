/** Whether something is one of these: the SDK asks before it goes another way. */
const callsOf = (names) =>
  new RegExp(`(?<!function )__PRIVATE_(?:${names})\\((?:[\\w.[\\]]|\\(\\w+\\))+\\)`, "g");

const bodyOf = (name) =>
  new RegExp(`(?<=function __PRIVATE_${name}\\([^)]*\\) \\{)[\\s\\S]*?(?=\\n\\})`);

/** What pipelines are made of and evaluated by, reached from classes that stay. */
const PIPELINE_PARTS = [
  // From the first it reaches some seventy classes, one for each function.
  ...["toEvaluable", "canonifyPipeline", "runPipeline", "toCorePipeline"].map(bodyOf),
  // Each function once more, as a method.
  /(?<=class \S+ \{)(?:(?!\n\})[\s\S])*\n {4}regexContains\((?:(?!\n\})[\s\S])*(?=\n\})/,
];

/** Numbers of 34 digits, with tables for their arithmetic. */
const DECIMAL_PARTS = [
  /class __PRIVATE_QuadrupleBuilder \{[\s\S]*?\nPn = __PRIVATE_Quadruple,[\s\S]*?;(?=\n\n)/,
  /, this\.value = __PRIVATE_Quadruple\.fromString\(e\)/,
  bodyOf("compareQuadruples"),
  bodyOf("convertNumberToQuadruple"),
];

/** What the database's SDK carries along for stored values and queries that the site never has. */
const DATABASE = {
  filter: { id: /@firebase\/firestore\/dist\/common-[\w-]+\.esm\.js$/ },
  cuts: [
    ...[...PIPELINE_PARTS, ...DECIMAL_PARTS].map((part) => [part, ""]),
    // Only a database in the browser has indexes.
    [/^__PRIVATE_FirestoreIndexValueWriter\.\S+ = .*;$/m, ""],
    [callsOf("isPipeline|targetIsPipelineTarget"), "false"],
    [callsOf("isDecimal128Value"), "false"],
  ],
};

/** Ways to sign in, and to stay so, that the site doesn't offer. A constant beside each keeps its class. */
const SIGN_IN = {
  filter: { id: /@firebase\/auth\/dist\/esm\/index-\w+\.js$/ },
  cuts: [
    [/^(?:Facebook|Github|Twitter|Phone)AuthProvider\.\w+ = .*;$/gm, ""],
    [/^(?:Phone|Totp)MultiFactorGenerator\.\w+ = .*;$/gm, ""],
    [/^CookiePersistence\.type = .*;$/m, ""],
  ],
};

/** Names for developers' tools keep components that no page shows. */
const ROUTER = {
  filter: { id: /react-router\/dist\/production\/chunk-\w+\.mjs$/, code: "displayName" },
  cuts: [
    [/^\w+\.displayName = "[\w.]+";$/gm, ""],
    [/(?<=^var \w+ = )(?=React\d*\.(?:createContext|forwardRef|memo)\()/gm, "/* @__PURE__ */ "],
    // A site that the router's own server draws has it, with all that such a page loads.
    [/(?<=^function RemixRootDefaultErrorBoundary\([^)]*\) \{)[\s\S]*?(?=^\})/m, ""],
  ],
};

/**
 * Takes out of packages what the site never uses and the bundler can't leave out by itself.
 *
 * @returns {import("vite").Plugin[]}
 */
export const leanPackages = () =>
  [DATABASE, SIGN_IN, ROUTER].map(({ filter, cuts }) => ({
    name: "lean-packages",
    apply: "build",
    transform: {
      filter,
      handler(code) {
        const missing = cuts.find(([part]) => code.search(part) < 0);
        if (missing) this.error(`This release of the package has no ${missing[0]}`);
        return cuts.reduce((rest, [part, left]) => rest.replace(part, left), code);
      },
    },
  }));
