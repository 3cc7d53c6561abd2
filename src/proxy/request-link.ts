/** The request form for something that was seen in a shop in Japan. */
export const proxyRequestLink = (title: string, jpy?: number, marketplace?: string): string => {
  const query = new URLSearchParams({ title });
  if (jpy) query.set("jpy", String(jpy));
  if (marketplace) query.set("marketplace", marketplace);
  return `/zavovado/request?${query}`;
};
