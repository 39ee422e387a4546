/** Reloads the app from its entry. */
export type RestartApp = () => void;
// index exports: restartApp. Browser: kept in window.phone.records.restarts, then the page reloads
