export type AlertButton = { text?: string; onPress?: () => void; style?: 'default' | 'cancel' | 'destructive' };

export interface Alerts {
  alert(title: string, message?: string, buttons?: AlertButton[], options?: { cancelable?: boolean }): void;
  /** Says something in passing: it asks for no answer and goes away by itself, but on iPhones, which have only alerts. */
  tell(text: string): void;
}
// index exports: alerts. Browser: drawn as a box over the app, role "alertdialog"; what is told in passing: role "status"
