import { tipografy } from '@/config/theme';

/** The older kit's brand colours under their older names. On Black Friday they stay purple; the newer ones do not. */
export const legacyTheme = {
  colors: {
    Brand: '#9B4DEE',
    BrandRed: '#E0457B',
    BrandYellow: '#F7EA48',
    white: '#ffffff',
    black: '#000000',
    default10: '#CFD8DC',
    defaultGray10: '#D9D7D7',
    defaultGray70: '#707070',
    lightVioletTwo: '#d8b8f9',
  },
  tipografy: {
    sizeMini: tipografy.sizeMini,
    sizeSmallBody: tipografy.sizeSubTitle,
    sizeMiniBig: tipografy.sizeMiniBig,
    fontFamilies: {
      montserratRegular: 'Montserrat-Regular',
      montserratSemiBold: 'Montserrat-SemiBold',
      montserratBold: 'Montserrat-Bold',
    },
  },
} as const;
