import { loadEnv } from "vite";
import { root } from "./prepare.mjs";

/** Loads the settings of a build. Import this first: modules read their settings when they are loaded. */
Object.assign(process.env, loadEnv(process.env.NODE_ENV ?? "production", root));
