export const digitsOf = (text: string): string => text.replace(/\D/g, "");

/** A Bangladeshi number in national form gets its country code; other digits stay as they are. */
export function internationalDigits(phone: string): string {
  const digits = digitsOf(phone);
  return digits.length === 11 && digits.startsWith("0") ? `88${digits}` : digits;
}

/** WhatsApp's click-to-chat address, or null for a text without digits. */
export function whatsappLink(phone: string, message?: string): string | null {
  const digits = internationalDigits(phone);
  if (!digits) return null;
  const query = message ? `?text=${encodeURIComponent(message)}` : "";
  return `https://wa.me/${digits}${query}`;
}
