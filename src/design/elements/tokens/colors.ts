import { leaves } from './leaf';
import { palette } from './palette';

const { Neutral, Brand, Error, Success, Warning } = palette;
const black = Neutral['00 Black'];
const white = Neutral['100 White'];

const light = {
  Text: {
    Neutral: {
      Default: black,
      Support: Neutral[50],
      Inverted: white,
      Placeholder: Neutral[50],
      Disabled: { Default: Neutral[70] },
      Interactive: {
        Enable: black,
        'Enable support': Neutral[50],
        'Active support': black,
        'Hover support': Neutral[30],
      },
    },
    Brand: { Default: Brand[50], Interactive: { Enable: Brand[50] } },
    Status: {
      'Error medium 3': Error[45],
      'Success bold 1': Success[40],
      'Warning bold 2': Warning[35],
    },
  },
  Container: {
    Neutral: {
      Base: white,
      'Mute 2': Neutral[95],
      'Strong 1': Neutral[10],
      Static: { White: white, Black: black },
      Disabled: { Default: Neutral[90] },
      Interactive: {
        Enable: black,
        Pressed: Neutral[30],
        'Mute enable': Neutral[95],
        'Mute pressed': Neutral[85],
      },
      // Buttons append an alpha to these, so they have to stay six-digit colours.
      'Transparent interactive': { Pressed: Neutral[70], 'Mute pressed': black },
    },
    Brand: {
      'Mute 2': Brand[95],
      'Bold 1': Brand[40],
      Static: { Brand: Brand['60 brand'] },
      Interactive: { Enable: Brand[50], Pressed: Brand[30] },
      'Transparent interactive': { Pressed: Brand['60 brand'] },
    },
    Status: {
      'Error medium 3': Error[45],
      'Success subtle 1': Success[95],
      'Warning subtle 1': Warning[95],
      Interactive: { 'Enable negative': Error[45], 'Pressed negative': Error[35] },
      'Transparent interactive': { 'Pressed negative': Error[60] },
    },
  },
  Border: {
    Neutral: {
      Default: black,
      'Default 08': 'rgba(9, 9, 9, 0.08)',
      'Subtle 2': Neutral[85],
      'Subtle 3': Neutral[80],
      'Inverted 20': 'rgba(255, 255, 255, 0.2)',
      Disabled: { Default: Neutral[80] },
      'Text field': { Enable: Neutral[70] },
    },
    Brand: { 'Medium 3': Brand[50] },
    Status: {
      'Error medium 3': Error[45],
      'Success bold 1': Success[40],
      'Warning medium 3': Warning[65],
    },
  },
  Icon: {
    Neutral: {
      Default: black,
      Inverted: white,
      Interactive: {
        'Enable support': Neutral[50],
        'Inverted enable': white,
        Pressed: Neutral[70],
      },
    },
    Brand: { Default: Brand[50], Interactive: { Enable: Brand[50] } },
    Status: { 'Error medium 3': Error[45] },
  },
  'Section bg': {
    Brand: { 'Mute 2': Brand[95] },
    Neutral: { Base: white, Inverted: black, Static: { Black: black, White: white } },
  },
};

type Shape<Table> = { [Key in keyof Table]: Table[Key] extends string ? string : Shape<Table[Key]> };

const dark: Shape<typeof light> = {
  Text: {
    Neutral: {
      Default: white,
      Support: Neutral[70],
      Inverted: black,
      Placeholder: Neutral[65],
      Disabled: { Default: Neutral[50] },
      Interactive: {
        Enable: white,
        'Enable support': Neutral[70],
        'Active support': white,
        'Hover support': Neutral[80],
      },
    },
    Brand: { Default: Brand['60 brand'], Interactive: { Enable: Brand['60 brand'] } },
    Status: {
      'Error medium 3': Error[60],
      'Success bold 1': Success[70],
      'Warning bold 2': Warning[75],
    },
  },
  Container: {
    Neutral: {
      Base: Neutral['05'],
      'Mute 2': Neutral[10],
      'Strong 1': Neutral[80],
      Static: { White: white, Black: black },
      Disabled: { Default: Neutral[30] },
      Interactive: {
        Enable: white,
        Pressed: Neutral[80],
        'Mute enable': Neutral[10],
        'Mute pressed': Neutral[30],
      },
      'Transparent interactive': { Pressed: Neutral[70], 'Mute pressed': white },
    },
    Brand: {
      'Mute 2': Brand[20],
      'Bold 1': Brand['60 brand'],
      Static: { Brand: Brand['60 brand'] },
      Interactive: { Enable: Brand['60 brand'], Pressed: Brand[90] },
      'Transparent interactive': { Pressed: Brand['60 brand'] },
    },
    Status: {
      'Error medium 3': Error[60],
      'Success subtle 1': Success[10],
      'Warning subtle 1': Warning[10],
      Interactive: { 'Enable negative': Error[60], 'Pressed negative': Error[70] },
      'Transparent interactive': { 'Pressed negative': Error[60] },
    },
  },
  Border: {
    Neutral: {
      Default: white,
      'Default 08': 'rgba(255, 255, 255, 0.08)',
      'Subtle 2': Neutral[10],
      'Subtle 3': Neutral[30],
      'Inverted 20': 'rgba(9, 9, 9, 0.2)',
      Disabled: { Default: Neutral[30] },
      'Text field': { Enable: Neutral[50] },
    },
    Brand: { 'Medium 3': Brand['60 brand'] },
    Status: {
      'Error medium 3': Error[60],
      'Success bold 1': Success[70],
      'Warning medium 3': Warning[65],
    },
  },
  Icon: {
    Neutral: {
      Default: white,
      Inverted: black,
      Interactive: {
        'Enable support': Neutral[70],
        'Inverted enable': black,
        Pressed: Neutral[50],
      },
    },
    Brand: { Default: Brand['60 brand'], Interactive: { Enable: Brand['60 brand'] } },
    Status: { 'Error medium 3': Error[60] },
  },
  'Section bg': {
    Brand: { 'Mute 2': Brand[20] },
    Neutral: { Base: black, Inverted: white, Static: { Black: black, White: white } },
  },
};

export const lightColors = leaves('color', light);
export const darkColors = leaves('color', dark);
