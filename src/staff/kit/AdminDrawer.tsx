/*
 * Opens the shared Modal at the side; place and className come after the spread and stay fixed.
 */
import type { ComponentProps } from "react";
import { Modal } from "../../widgets/Modal";
import "./kit.css";

export const AdminDrawer = (drawer: Omit<ComponentProps<typeof Modal>, "place" | "className">) => (
  <Modal
    {...drawer}
    place="side"
    className="zm-print-area text-console-text text-sm sm:max-w-[520px]! print:max-w-none!"
  />
);
