/*
 * Keeps the theme in React state and copies it to the root element's class and to local storage.
 * Components read and flip it through the context.
 */
import { createContext, type ReactNode, useContext, useLayoutEffect, useState } from "react";
import { localStore } from "../lib/browser-storage";

type Theme = "light" | "dark";

type ThemeSetting = { theme: Theme; isDark: boolean; toggleTheme: () => void };

const THEME_KEY = "zemora-theme";

const ThemeContext = createContext<ThemeSetting>({
  theme: "light",
  isDark: false,
  toggleTheme: () => {},
});

export const useTheme = (): ThemeSetting => useContext(ThemeContext);

function startTheme(): Theme {
  const stored = localStore.get(THEME_KEY);
  // Other stored texts, such as "blue", count as nothing stored.
  if (stored === "dark" || stored === "light") return stored;
  return window.matchMedia?.("(prefers-color-scheme: dark)").matches ? "dark" : "light";
}

/** Provides the stored theme, or at the first visit that of the device. */
export function ThemeProvider({ children }: { children: ReactNode }) {
  const [theme, setTheme] = useState(startTheme);
  const isDark = theme === "dark";

  // A layout effect runs before the browser paints, so the class is in place by then. The first
  // run already stores the device's theme, which decides from then on.
  useLayoutEffect(() => {
    document.documentElement.classList.toggle("dark", isDark);
    document.documentElement.classList.toggle("light", !isDark);
    localStore.set(THEME_KEY, theme);
  }, [theme, isDark]);

  const toggleTheme = () => setTheme(isDark ? "light" : "dark");
  return <ThemeContext value={{ theme, isDark, toggleTheme }}>{children}</ThemeContext>;
}
