import { builtinEnvironments, type Environment } from "vitest/runtime";

const { jsdom } = builtinEnvironments;

/** Keeps the page until the process ends: unfinished work of a test may still need it. */
export default {
  ...jsdom,
  async setup(global, options) {
    await jsdom.setup(global, options);
    return { teardown() {} };
  },
} satisfies Environment;
