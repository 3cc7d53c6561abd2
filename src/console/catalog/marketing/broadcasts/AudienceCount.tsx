/*
 * Shows how many users the chosen audience reaches. Typed IDs are counted straight from the text,
 * while other audiences are resolved by a request and the IDs that come back are counted.
 */
import { attempt } from "../../../../lib/result";
import { useRequest } from "../../../../platform/use-request";
import type { Audience } from "../../../../staff/broadcast";
import { Pill } from "../../../../staff/kit/Pill";
import { GREEN, GREY } from "../../../../staff/kit/pill-colors";
import { resolveBroadcastAudience, typedUserIds } from "./audience";

type AudienceCountProps = { audience: Audience; userIds: string };

export function AudienceCount({ audience, userIds }: AudienceCountProps) {
  const isTyped = audience === "targeted";
  // The key is the audience, or null for typed IDs, which need no request.
  const { value, loading } = useRequest(isTyped ? null : audience, () =>
    attempt(async () => (await resolveBroadcastAudience(audience, "")).ids.length, {
      tag: "[Broadcast] count failed:",
      fallback: "",
    }),
  );
  // Zero stands in until a value arrives, and the pill stays grey while loading or at zero.
  const count = isTyped ? typedUserIds(userIds).length : (value ?? 0);
  const label = `Reaches ${count.toLocaleString()} ${count === 1 ? "user" : "users"}`;
  return (
    <p role="status">
      <Pill
        label={loading ? "Counting recipients…" : label}
        {...(count > 0 && !loading ? GREEN : GREY)}
      />
    </p>
  );
}
