import { builtinEnvironments, type Environment } from "vitest/runtime";

const { jsdom } = builtinEnvironments;

/** A page that stays until its process ends: what a test has begun may still need its browser. */
export default {
  ...jsdom,
  async setup(global, options) {
    await jsdom.setup(global, options);
    return { teardown() {} };
  },
} satisfies Environment;
