import type { ReactNode } from "react";
import { useLang } from "../../base/lang";
import { CART_STORAGE_NOTE } from "../cart";

/** The cart's heading and note. The page shell shows them before the scripts have loaded. */
export function CartFrame({ children }: { children: ReactNode }) {
  const { t } = useLang();
  return (
    <div className="mx-auto w-full max-w-content px-4 pb-12 md:px-6">
      <h1 className="text-xl">{t("Your Cart", "আপনার কার্ট")}</h1>
      {children}
      <p className="mt-8 text-muted text-sm">
        {t(CART_STORAGE_NOTE, "সাইন ইন করলে কার্ট আপনার অ্যাকাউন্টে থাকবে। তার আগে শুধু এই ট্যাবেই থাকে।")}
      </p>
    </div>
  );
}
