import { loadEnv } from "vite";
import { root } from "./prepare.mjs";

/** Modules read the settings as soon as they are loaded: whoever needs those of a build loads this first. */
Object.assign(process.env, loadEnv(process.env.NODE_ENV ?? "production", root));
