import { AvatarIconGeneratorUrl } from '@/config/constants';
import { colors } from '@/config/theme';
import { encodeQueryData } from '@/helpers';

const hexDigits = (color: string) => color.replace('#', '');

/** A round picture with the initials of a name, drawn by an outside service. */
export class AvatarIcon {
  readonly params;

  constructor(name = '', isBrandColored = false, hasTwoLetters = false) {
    this.params = {
      name,
      background: hexDigits(isBrandColored ? colors.newBrand : colors.veryLightPink),
      color: hexDigits(isBrandColored ? colors.white : colors.defaultGray70),
      rounded: true,
      size: 80,
      uppercase: true,
      length: hasTwoLetters ? 2 : 1,
    };
  }

  get url(): string {
    return `${AvatarIconGeneratorUrl}?${encodeQueryData(this.params)}`;
  }
}
