import { checkIfTodayIsBlackFriday } from '../blackFriday';

// Decided once, when the app starts: a day that begins meanwhile counts from the next start on.
const isBlackFriday = checkIfTodayIsBlackFriday();
const seasonal = (ordinary: string, blackFriday: string): string => (isBlackFriday ? blackFriday : ordinary);

/** Names of equal value stay apart: each may change without the other. */
export const colors = {
  // Brand purple
  brand20: seasonal('#9B4DEE', 'rgba(0, 0, 0, 0.96)'),
  newBrand: seasonal('#9B4DEE', 'rgba(0, 0, 0, 0.96)'),
  brandDark: seasonal('#520165', 'rgba(0, 0, 0, 0.95)'),
  newBrandLightPurple: seasonal('#8D69EC', 'rgba(0, 0, 0, 0.80)'),
  brandLight: 'rgba(114, 13, 137, 0.05)',
  newBrandDarkLight: '#68349F',
  newBrandDarkLittlePurple: '#5E469D',
  nuPayPurple: '#4C0A77',

  // Light violets
  lightPurple: '#DAC0FC',
  lightVioletTwo: '#d8b8f9',
  lightVioletTwoWithTransparency: 'rgba(216, 184, 249, 0.5)',
  lightVioletThree: '#EDDDFF',

  // Accents
  newBrandRed: '#E0457B',
  newBrandRedWithOpacity: 'rgba(224, 69, 123, 0.06)',
  newBrandGreen: '#7FE261',
  newBrandGreen10: '#5C9D51',
  newBrandYellow: '#F7EA48',
  newBrandDarkYellow: '#F8BE32',
  newLightBlue: '#485963',
  newLightPink: '#F8E9E9',
  pinkLight: '#FBE9EF',

  // Success
  success20: '#43a047',
  success25: '#4BA047',
  success30: '#1b5e20',
  successLight: '#5bcc5f',
  midGreen: '#4ba047',

  // Warning and danger
  warning10: '#FFF3E0',
  warning20: '#FB8C00',
  gold: '#febf00',
  danger20: '#E53935',
  danger30: '#B71C1C',
  feedbackErrorMedium: '#F90202',
  highlight: '#FF0000',

  // Blue-greys
  default10: '#CFD8DC',
  default30: '#212121',

  // Greys
  defaultGray10: '#D9D7D7',
  defaultGray20: '#ACACAC',
  defaultGray30: '#EDEDED',
  defaultGray40: '#C4CBCF',
  defaultGray50: '#585858',
  defaultGray60: '#656565',
  /** The ordinary text grey. */
  defaultGray70: '#707070',
  defaultGray90: '#E1E6E8',
  defaultGray95: '#D1D8DC',
  defaultGray100: '#D1D8DC66',
  brownGray: '#ACACAC',

  // Light surfaces and borders
  sutil: '#F5F5F5',
  veryLightPink: '#f1f1f1',
  verySoftGray: '#F6F6F6',
  lightGrayBg: '#F8F9FA',
  lightGrayToBorder: '#E6E6E6',
  placeholder: '#CECED2',

  white: '#ffffff',
  black: '#000000',
  lightBlack: '#1F0F30',
  transparent: 'rgba(0,0,0,0)',

  // Overlays
  bgModal: seasonal('rgba(155,77,238,.95)', 'rgba(0, 0, 0, 0.8)'),
  bgModalBeige: 'rgba(255, 243, 224, 0.95)',
  modalBlackSemiTransparentBg: 'rgba(0,0,0,0.5)',
};

export type ColorName = keyof typeof colors;
