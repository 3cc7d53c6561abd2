import { hash } from "node:crypto";
import { mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { compile, optimize } from "@tailwindcss/node";
import { build, runnerImport } from "vite";
import { forOldBrowsers, OLDEST_BROWSERS } from "./oldest-browsers.mjs";

/** Gives each distinct value a number. */
function numbered() {
  const numbers = new Map();
  return {
    numberOf(thing) {
      if (!numbers.has(thing)) numbers.set(thing, numbers.size);
      return numbers.get(thing);
    },
    all: () => [...numbers.keys()],
  };
}

/** Most frames share these. */
const PIECES =
  /(?=<(?:header|nav|main|form|section|a|li|option)\b)|(?<=<\/(?:header|nav|main|form|section|a|li|option)>)/;

const chunkOf = (bundle, module) =>
  Object.values(bundle).find(({ facadeModuleId }) => facadeModuleId === module);

/** All files that a chunk imports. */
function filesOf(chunk, bundle, found = new Set()) {
  if (!chunk || found.has(chunk.fileName)) return found;
  found.add(chunk.fileName);
  for (const name of chunk.imports) filesOf(bundle[name], bundle, found);
  return found;
}

const NAMES = "src/base/bengali-names.ts";

/** The data about every page that `openPage` needs. */
function siteTable(openings, start, steps, bundle, root) {
  const startFiles = filesOf(start, bundle);
  const files = numbered();
  const preloads = numbered();
  const frames = numbered();
  const pieces = numbered();
  const pages = {};

  for (const opening of openings) {
    const chunk = chunkOf(bundle, join(root, opening.module));
    if (!chunk) throw new Error(`${opening.path} has no file of its own: ${opening.module}`);
    const own = [...filesOf(chunk, bundle)].filter((file) => !startFiles.has(file));
    const drawn = opening.frames.map((html) => html.split(PIECES).map(pieces.numberOf));
    let place = pages;
    for (const part of opening.path.toLowerCase().split("/").filter(Boolean)) {
      const key = part.startsWith(":") ? ":" : part;
      place[key] ??= {};
      place = place[key];
    }
    place["/"] = [
      2 * frames.numberOf(JSON.stringify(drawn)),
      own.map(files.numberOf),
      opening.preloads.map((preload) => preloads.numberOf(JSON.stringify(preload))),
    ];
  }
  return {
    pages,
    start: [...new Set([...steps, ...startFiles])],
    files: files.all(),
    names: [chunkOf(bundle, join(root, NAMES)).fileName],
    preloads: preloads.all().map((preload) => JSON.parse(preload)),
    frames: frames.all().flatMap((drawn) => JSON.parse(drawn)),
    pieces: pieces.all(),
  };
}

/** Removes forms from a frame but keeps their space: typed text would be lost when the page loads. */
const FORMS = ".frame :is(main,footer) :is(form,input,select,textarea){visibility:hidden}";

/** The styles that the frames need. The full style sheet is loaded with the page. */
async function stylesOf(html, root, fontFaces) {
  const folder = join(root, "src/base");
  const { build } = await compile(readFileSync(join(folder, "styles.css"), "utf8"), {
    base: folder,
    onDependency() {},
  });
  const classes = [...html.matchAll(/class="([^"]*)"/g)].flatMap(([, names]) =>
    names.replaceAll("&amp;", "&").split(" "),
  );
  // Nobody points at anything or prints before the style sheet has loaded.
  const needed = classes.filter((name) => !/hover:|^print:/.test(name));
  const styles = build([...new Set(needed), "contents"]);
  return fontFaces + FORMS + forOldBrowsers(optimize(styles, { minify: true }).code);
}

async function scriptFrom(entry, format, root, mode, more = {}) {
  const [{ output }] = await build({
    configFile: false,
    root,
    mode,
    logLevel: "warn",
    build: {
      write: false,
      target: OLDEST_BROWSERS,
      lib: { entry: `src/app/shell/${entry}`, formats: [format], name: "pageShell" },
      // Drop settings that are only read.
      rolldownOptions: {
        treeshake: { moduleSideEffects: false },
        checks: { moduleLevelDirective: false },
      },
    },
    ...more,
  });
  return output[0].code.trim();
}

/** The inline script of index.html. It defines the global "pageShell". */
const inlineScript = (root, mode) => scriptFrom("open-page.ts", "iife", root, mode);

/** The script that draws the first products with the page's own components, but without React. */
export function productScript(root, mode) {
  const folder = join(root, "src/app/shell");
  return scriptFrom("first-products.tsx", "es", root, mode, {
    // Tests run it, too.
    oxc: { jsx: { development: false } },
    resolve: {
      alias: [
        {
          find: /^(react|react\/jsx-runtime|react-router)$/,
          replacement: join(folder, "plain-react.ts"),
        },
        { find: /^.*\/use-add-to-cart$/, replacement: join(folder, "no-cart.ts") },
      ],
    },
    plugins: [
      // Nothing is pressed yet, so nothing is loaded later.
      { name: "at-once", enforce: "pre", resolveDynamicImport: () => false },
    ],
  });
}

const scriptOf = (code) =>
  `<script>${code.replaceAll("</", "<\\/").replaceAll("<!--", "<\\!--")}</script>`;

/** Head tags of index.html that a page in its own file replaces. */
const HEAD_TAGS =
  /\s*(?:<title>[^<]*<\/title>|<link\s+rel="canonical"[^>]*>|<meta\s+(?:name="(?:description|twitter:)|property="og:)[^>]*>)/g;

/** A page in its own file, with its own head tags. */
const writtenInto = (html, { head, app, structuredData }) =>
  html
    .replace(HEAD_TAGS, "")
    // If a tag exists twice, browsers use the first.
    .replace('<meta name="apple-mobile-web-app-title"', (tag) => app + tag)
    .replace("</head>", () => `${head}</head>`)
    .replace(
      "</body>",
      () => `${structuredData.replaceAll("<script ", '<script data-seo-ambient="true" ')}</body>`,
    );

/**
 * Parts of the site that start before it, each for itself: a slow phone responds in between. Their
 * code is in the start-up file.
 */
const FIRST_STEPS = ["src/platform/handles.ts", "src/app/App.tsx"];

/**
 * Adds the first view of each page to index.html, visible before any script has run, and preloads the
 * page's files. Pages that look the same for everybody are also written to their own HTML files.
 *
 * @returns {import("vite").Plugin}
 */
export function pageShell() {
  let site;
  const written = new Map();
  return {
    name: "page-shell",
    apply: "build",
    configResolved(config) {
      site = config;
    },
    buildStart() {
      for (const id of FIRST_STEPS) this.emitFile({ type: "chunk", id: join(site.root, id) });
    },
    transformIndexHtml: {
      order: "post",
      async handler(html, { bundle, chunk }) {
        const { root, mode } = site;
        const { module } = await runnerImport(join(root, "src/app/shell/frames.tsx"), {
          configFile: false,
          logLevel: "warn",
          root,
          mode,
        });
        const { openings, writtenPages, common, DATABASE_ORIGIN } = module;
        const script = await inlineScript(root, mode);
        const products = await productScript(root, mode);
        const productFile = `assets/products-${hash("sha256", products).slice(0, 8)}.js`;
        written.set(productFile, products);
        const [link, sheet] = /\s*<link rel="stylesheet"[^>]*href="\/([^"]+)">/.exec(html);
        const fontFaces = bundle[sheet].source.match(/@font-face\s*\{[^}]*\}/g).join("");
        // The SDK sends cookies with these requests.
        const preconnect =
          DATABASE_ORIGIN &&
          `\n    <link rel="preconnect" crossorigin="use-credentials" href="${DATABASE_ORIGIN}">`;

        const steps = [
          ...FIRST_STEPS.map((id) => chunkOf(bundle, join(root, id)).fileName),
          chunk.fileName,
        ];

        const shellOf = async (pages, body = "") => {
          const drawn = [
            body,
            ...pages.flatMap(({ frames }) => frames),
            ...Object.values(common.pictures),
            common.sellerFrame,
          ];
          const styles = await stylesOf(drawn.join(""), root, fontFaces);
          const table = siteTable(pages, chunk, steps, bundle, root);
          const knowledge = JSON.stringify({ ...common, ...table, products: productFile });
          return html
            .replace(/\s*<!--.*?-->/gs, "")
            .replace(/\s*<(script type="module"|link rel="modulepreload")[^>]*>(<\/script>)?/g, "")
            .replace(link, () => `${preconnect}\n    <style>${styles}</style>`)
            .replace('<div id="root" translate="no"></div>', () =>
              [
                `<div id="root" translate="no">${body && `<div class="frame contents">${body}</div>`}</div>`,
                scriptOf(`${script};pageShell.openPage(${knowledge})`),
                link.trim(),
                scriptOf(`pageShell.startSite(${JSON.stringify(steps)})`),
              ].join("\n    "),
            );
        };
        for (const page of writtenPages) {
          const { address, opening, body } = page;
          written.set(`${address}.html`, writtenInto(await shellOf([opening], body), page));
        }
        return shellOf(openings);
      },
    },
    writeBundle({ dir }) {
      for (const [file, html] of written) {
        mkdirSync(dirname(join(dir, file)), { recursive: true });
        writeFileSync(join(dir, file), html);
      }
    },
  };
}
