/**
 * Draws a static phone frame with one notification in it, built afresh from the title and message
 * at each render and holding no state of its own. Text of nothing but spaces counts as empty, so
 * grey-box placeholders stand in until something real is typed. Long text is clamped to two lines
 * for the title and three for the message.
 */
type BroadcastPreviewProps = { title: string; message: string };

/** Shows the message as a phone notification. */
export const BroadcastPreview = ({ title, message }: BroadcastPreviewProps) => (
  <section aria-label="Live Preview" className="grid grid-cols-1 justify-items-center gap-2">
    <h2 className="justify-self-start text-base text-console-heading">Live Preview</h2>
    <div className="w-full max-w-72 rounded-[32px] border-8 border-console bg-image-surface px-3 pt-10 pb-24">
      <div className="wrap-anywhere rounded-2xl bg-white p-3">
        <p className="flex items-center gap-2 text-console-muted text-xs">
          <span className="flex size-6 items-center justify-center rounded-md bg-console font-bold text-[10px] text-white">
            ZR
          </span>
          ZEMORA <span className="ml-auto">now</span>
        </p>
        <p className="mt-2 line-clamp-2 font-semibold text-console-heading">
          {title.trim() || "Broadcast title…"}
        </p>
        <p className="line-clamp-3">{message.trim() || "Your message will appear here…"}</p>
      </div>
    </div>
    <p className="text-console-muted text-xs">Updates as you type</p>
  </section>
);
