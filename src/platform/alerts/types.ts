export type AlertButton = { text?: string; onPress?: () => void; style?: 'default' | 'cancel' | 'destructive' };

export type AlertOptions = {
  /** A tap beside the alert, or the back key, closes it too. */
  cancelable?: boolean;
  /** Called when the alert was closed without one of its buttons. */
  onDismiss?: () => void;
};

export interface Alerts {
  alert(title: string, message?: string, buttons?: AlertButton[], options?: AlertOptions): void;
  /**
   * Says something in passing: the notice asks for no answer and goes away by itself. iPhones have none, and show an
   * alert.
   */
  tell(text: string): void;
}
// index exports: alerts. Browser: drawn as a box over the app, role "alertdialog"; what is told in passing: role "status"
