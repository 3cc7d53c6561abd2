/*
 * Exports the one handle for calling backend functions, sent to the local emulator when `IS_LOCAL`
 * is set.
 */
import { connectFunctionsEmulator, getFunctions } from "firebase/functions";
import { firebaseApp } from "./handles";
import { API_URL, FUNCTIONS_REGION, IS_LOCAL, LOCAL_HOST, LOCAL_PORT } from "./settings";

export const functions = getFunctions(firebaseApp, IS_LOCAL ? FUNCTIONS_REGION : API_URL);

if (IS_LOCAL) connectFunctionsEmulator(functions, LOCAL_HOST, LOCAL_PORT);
