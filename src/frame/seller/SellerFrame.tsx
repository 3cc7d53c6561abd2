/*
 * Assembles a whole seller centre page: title and description go to the head, the description only
 * when not empty, and the remaining props, children included, go to the shell.
 */
import type { ComponentProps } from "react";
import { PrivateHead } from "../../base/PrivateHead";
import { SiteFooter } from "../Footer";
import { SellerShell } from "./SellerShell";

type SellerFrameProps = ComponentProps<typeof SellerShell> & ComponentProps<typeof PrivateHead>;

/** A whole page of the seller centre. */
export const SellerFrame = ({ title, description, ...shell }: SellerFrameProps) => (
  <>
    <PrivateHead title={title} {...(description && { description })} />
    <SellerShell {...shell} />
    <SiteFooter />
  </>
);
