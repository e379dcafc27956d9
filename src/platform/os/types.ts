export type Os = { isAndroid: boolean; isIOS: boolean };
