import { traces } from './traces';

const press = (buttons: [text: string, press: () => void][]) => ({
  buttons: buttons.map(([text]) => text),
  press: (wanted: string) => {
    const found = buttons.find(([text]) => text === wanted);
    if (!found) throw new Error(`The alert has no button ${wanted}`);
    found[1]();
  },
});

export const AlertManager = {
  alertWithArgs: ({ title, message, buttons }: any, callback: (key: string, text: string) => void) => {
    const keyed = buttons.map((one: Record<string, string>) => Object.entries(one)[0]!);
    traces.alerts.push({
      title,
      message,
      ...press(keyed.map(([key, text]: [string, string]) => [text, () => callback(key, '')])),
    });
  },
};

const KINDS = { buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3 };

export const DialogManagerAndroid = {
  getConstants: () => ({ buttonClicked: 'buttonClicked', dismissed: 'dismissed', ...KINDS }),
  showAlert: (config: any, onError: unknown, onAction: (action: string, key?: number) => void) => {
    const keyed = Object.entries(KINDS).filter(([name]) => config[name]);
    traces.alerts.push({
      title: config.title,
      message: config.message,
      ...press(keyed.map(([name, key]) => [config[name], () => onAction('buttonClicked', key)])),
    });
  },
};
