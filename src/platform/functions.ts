import { connectFunctionsEmulator, getFunctions } from "firebase/functions";
import { firebaseApp } from "./handles";
import { FUNCTIONS_REGION, IS_LOCAL, LOCAL_HOST, LOCAL_PORT } from "./settings";

export const functions = getFunctions(firebaseApp, FUNCTIONS_REGION);

if (IS_LOCAL) connectFunctionsEmulator(functions, LOCAL_HOST, LOCAL_PORT);
