import { connectFunctionsEmulator, getFunctions } from "firebase/functions";
import { firebaseApp, localHost } from "./handles";
import { FUNCTIONS_REGION, IS_LOCAL, LOCAL_PORT } from "./settings";

export const functions = getFunctions(firebaseApp, FUNCTIONS_REGION);

if (IS_LOCAL) connectFunctionsEmulator(functions, localHost, LOCAL_PORT);
