/**
 * Builds a product page's path: "p1" gives "/devivor/products/p1", the id unescaped.
 */
export const productPath = (productId: string): string => `/devivor/products/${productId}`;
