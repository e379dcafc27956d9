export type AlertButton = { text: string; style?: 'cancel'; onPress?: () => void };

/** The system's own dialog; every button closes it. */
export type ShowAlert = (title: string, message: string, buttons: AlertButton[]) => void;
