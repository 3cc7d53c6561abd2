/** Leaves the hosted project out of the settings. Import this before they are loaded. */
process.env.VITE_FIREBASE_API_KEY = "";
