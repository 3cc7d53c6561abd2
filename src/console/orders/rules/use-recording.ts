import { useAddressText } from "../../../base/address-choices";

/**
 * The form for money on an order's page that is open: "payment" or "extra"; empty while both are
 * closed. Kept in the address, so that other pages can lead to it.
 */
export const useRecording = () => useAddressText("record");
