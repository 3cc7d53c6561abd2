/** Pill colours: amber waits, blue is in progress, green is done, red is a problem. */
export const AMBER = { bg: "#FEF3C7", color: "#92400E" };
export const BLUE = { bg: "#DBEAFE", color: "#1E40AF" };
export const INDIGO = { bg: "#E0E7FF", color: "#3730A3" };
export const GREEN = { bg: "#DCFCE7", color: "#166534" };
export const RED = { bg: "#FEE2E2", color: "#991B1B" };
export const GREY = { bg: "#F3F4F6", color: "#4B5563" };
export const VIOLET = { bg: "#EDE9FE", color: "#5B21B6" };
export const TEAL = { bg: "#CCFBF1", color: "#115E59" };
export const CYAN = { bg: "#CFFAFE", color: "#155E75" };
export const ORANGE = { bg: "#FFEDD5", color: "#9A3412" };
export const YELLOW = { bg: "#FEF9C3", color: "#854D0E" };
export const EMERALD = { bg: "#D1FAE5", color: "#065F46" };
