import { createContext } from "react";

/** How controls look: roomy for customers and sellers, dense in the frame of the staff console. */
export const LookContext = createContext<"site" | "staff">("site");
