/**
 * Shows a message with its line breaks, scrolling when it is long.
 */
export const MessagePreview = ({ text }: { text: string }) => (
  <pre className="wrap-anywhere max-h-56 overflow-y-auto whitespace-pre-wrap rounded-[9px] bg-alt p-3 font-body text-xs">
    {text}
  </pre>
);
