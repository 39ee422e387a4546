export type AppStateStatus = 'active' | 'inactive' | 'background';

export interface AppStateMonitor {
  readonly currentState: AppStateStatus;
  addChangeListener(listener: (state: AppStateStatus) => void): { remove(): void };
  /** The app's window regains focus, as after a visit to the phone's settings. */
  addFocusListener(listener: () => void): { remove(): void };
}
// index exports: appState. Browser: page visibility, and window.phone.appState.set("background" | "active")
