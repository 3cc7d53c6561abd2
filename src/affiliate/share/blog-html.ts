const ENTITIES: Record<string, string> = { "&": "&amp;", "<": "&lt;", '"': "&quot;" };

const escaped = (text: string): string => text.replace(/[&<"]/g, (sign) => ENTITIES[sign] ?? sign);

type Product = {
  link: string;
  title: string;
  /** In full: the page that shows it lies elsewhere. Null without a picture. */
  imageUrl: string | null;
};

/** A product as a link with its picture, for a page of the affiliate's own. */
export function blogHtml({ link, title, imageUrl }: Product): string {
  const [address, name] = [link, title].map(escaped);
  const picture = imageUrl
    ? `<img src="${escaped(imageUrl)}" alt="${name}" width="240" style="display:block;border-radius:8px"><br>`
    : "";
  return `<a href="${address}" target="_blank" rel="noopener">${picture}${name} — Zemora</a>`;
}
