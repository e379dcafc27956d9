import { plainText } from '@/shared/format/text';

export const defaultMaskGiftCardConfig = { applyFrom: 12, lengthOfGroups: 4 };

type MaskSettings = Partial<typeof defaultMaskGiftCardConfig> & { initialValue?: string; autoCapitalize?: boolean };

/** Groups a code by dashes once it is longer than `applyFrom`. */
export class MaskRegex {
  value: string;
  private settings: Required<MaskSettings>;

  constructor(settings: MaskSettings = {}) {
    this.settings = { ...defaultMaskGiftCardConfig, initialValue: '', autoCapitalize: true, ...settings };
    this.value = this.settings.initialValue;
  }

  remove(kind: 'invalid-characters' | 'dashes') {
    this.value = kind === 'dashes' ? this.removeDashes(this.value) : this.removeCharacters(this.value);
    return this;
  }

  add(_kind: 'dashes') {
    this.value = this.addDashes(this.value);
    return this;
  }

  removeCharacters(text: string) {
    const kept = plainText(text).replace(/[^a-zA-Z0-9-]/g, '');
    return this.settings.autoCapitalize ? kept.toUpperCase() : kept;
  }

  removeDashes(text: string) {
    return this.removeCharacters(text).replace(/-/g, '');
  }

  addDashes(text: string) {
    const { applyFrom, lengthOfGroups } = this.settings;
    if (this.value.length <= applyFrom) return text;
    return (this.removeDashes(text).match(new RegExp(`.{1,${lengthOfGroups}}`, 'g')) ?? []).join('-');
  }
}

/** What a code field shows for the text that was typed into it. */
export const maskGiftCardCode = (initialValue: string) =>
  new MaskRegex({ initialValue, autoCapitalize: false }).remove('invalid-characters').add('dashes').value;
