import { createContext } from "react";

/** The style of controls: larger for customers and sellers, compact in the staff console. */
export const LookContext = createContext<"site" | "staff">("site");
