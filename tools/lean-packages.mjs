/** Type checks of the SDK for classes that the site never uses. */
const callsOf = (names) =>
  new RegExp(`(?<!function )__PRIVATE_(?:${names})\\((?:[\\w.[\\]]|\\(\\w+\\))+\\)`, "g");

const bodyOf = (name) =>
  new RegExp(`(?<=function __PRIVATE_${name}\\([^)]*\\) \\{)[\\s\\S]*?(?=\\n\\})`);

/** Code for pipeline queries that the remaining classes still refer to. */
const PIPELINE_PARTS = [
  // This one refers to about seventy classes, one for each function.
  ...["toEvaluable", "canonifyPipeline", "runPipeline", "toCorePipeline"].map(bodyOf),
  // The same functions again, as methods.
  /(?<=class \S+ \{)(?:(?!\n\})[\s\S])*\n {4}regexContains\((?:(?!\n\})[\s\S])*(?=\n\})/,
];

/** Decimal numbers with 34 digits, and their tables. */
const DECIMAL_PARTS = [
  /class __PRIVATE_QuadrupleBuilder \{[\s\S]*?\nPn = __PRIVATE_Quadruple,[\s\S]*?;(?=\n\n)/,
  /, this\.value = __PRIVATE_Quadruple\.fromString\(e\)/,
  bodyOf("compareQuadruples"),
  bodyOf("convertNumberToQuadruple"),
];

/** Parts of the database SDK for values and queries that the site never uses. */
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

/** Ways to sign in that the site doesn't offer. Each class is kept by a constant beside it. */
const SIGN_IN = {
  filter: { id: /@firebase\/auth\/dist\/esm\/index-\w+\.js$/ },
  cuts: [
    [/^(?:Facebook|Github|Twitter|Phone)AuthProvider\.\w+ = .*;$/gm, ""],
    [/^(?:Phone|Totp)MultiFactorGenerator\.\w+ = .*;$/gm, ""],
    [/^CookiePersistence\.type = .*;$/m, ""],
  ],
};

/** Display names for developer tools keep unused components in the build. */
const ROUTER = {
  filter: { id: /react-router\/dist\/production\/chunk-\w+\.mjs$/, code: "displayName" },
  cuts: [
    [/^\w+\.displayName = "[\w.]+";$/gm, ""],
    [/(?<=^var \w+ = )(?=React\d*\.(?:createContext|forwardRef|memo)\()/gm, "/* @__PURE__ */ "],
    // Only needed for server rendering by the router.
    [/(?<=^function RemixRootDefaultErrorBoundary\([^)]*\) \{)[\s\S]*?(?=^\})/m, ""],
  ],
};

/**
 * Removes unused code from packages where the bundler can't do it by itself.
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
