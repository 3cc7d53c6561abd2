/** For what Markdown has become. */
export const ARTICLE_BODY_STYLE = [
  "mt-6 text-[16.5px] leading-[1.8] wrap-break-word",
  "[&_h2]:mt-10 [&_h2]:mb-3 [&_h2]:font-extrabold [&_h2]:text-[22px] [&_h2]:leading-snug",
  "[&_h3]:mt-8 [&_h3]:mb-2 [&_h3]:font-bold [&_h3]:text-[18px]",
  "[&_p]:my-4 [&_ul]:my-4 [&_ol]:my-4 [&_li]:my-1.5",
  "[&_ul]:list-disc [&_ul]:pl-6 [&_ol]:list-decimal [&_ol]:pl-6",
  "[&_a]:text-proxy [&_a]:underline [&_a:hover]:no-underline [&_strong]:text-ink",
  "[&_blockquote]:my-6 [&_blockquote]:border-proxy [&_blockquote]:border-l-4 [&_blockquote]:bg-alt [&_blockquote]:px-5 [&_blockquote]:py-1",
  "[&_table]:my-6 [&_table]:w-full [&_table]:text-[14.5px] [&_th]:bg-alt [&_th]:p-3 [&_th]:text-left",
  "[&_td]:border-line [&_td]:border-t [&_td]:p-3 [&_td]:align-top",
  "[&_code]:rounded [&_code]:bg-alt [&_code]:px-1.5 [&_code]:py-0.5 [&_code]:text-[0.9em]",
].join(" ");
