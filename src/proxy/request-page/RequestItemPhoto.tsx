/*
 * Shows an item's picture inside a square of fixed size, loaded through the proxied image address,
 * or a translated "No photo" text when the address is empty.
 */
import { useLang } from "../../base/lang";
import { proxiedImageUrl } from "../../platform/proxied-image";

export function RequestItemPhoto({ address }: { address: string }) {
  const { t } = useLang();
  return (
    <div className="flex size-20 shrink-0 items-center justify-center overflow-hidden rounded-card bg-image-surface text-center text-muted text-xs sm:size-28">
      {address ? (
        <img src={proxiedImageUrl(address)} alt="" className="size-full object-contain p-1" />
      ) : (
        t("No photo", "ছবি নেই")
      )}
    </div>
  );
}
