// Writes the app's own fonts: those of the packages, cut down to what the app writes and draws. `--check` only says whether
// they are up to date.
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import subsetFont from 'subset-font';
import { GLYPHS } from '../src/config/glyphCodes.ts';

const require = createRequire(import.meta.url);
const FOLDER = 'src/assets/fonts';

/** Latin letters and punctuation. Anything else that people type is drawn in a font of the phone. */
const LETTERS = [
  [0x20, 0x7e],
  [0xa0, 0x17f],
  [0x2010, 0x2027],
  [0x2030, 0x203a],
  [0x20ac, 0x20ac],
  [0x2122, 0x2122],
  [0x2212, 0x2212],
].flatMap(([first, last]) => Array.from({ length: last - first + 1 }, (_, index) => first + index));

const MONTSERRAT = '@expo-google-fonts/montserrat';
const NUNITO = '@expo-google-fonts/nunito';
const ICONS = '@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts';

const FONTS = {
  'Montserrat-Regular': [`${MONTSERRAT}/400Regular/Montserrat_400Regular.ttf`, LETTERS],
  'Montserrat-Medium': [`${MONTSERRAT}/500Medium/Montserrat_500Medium.ttf`, LETTERS],
  'Montserrat-SemiBold': [`${MONTSERRAT}/600SemiBold/Montserrat_600SemiBold.ttf`, LETTERS],
  'Montserrat-Bold': [`${MONTSERRAT}/700Bold/Montserrat_700Bold.ttf`, LETTERS],
  'Montserrat-BoldItalic': [`${MONTSERRAT}/700Bold_Italic/Montserrat_700Bold_Italic.ttf`, LETTERS],
  'Nunito-Regular': [`${NUNITO}/400Regular/Nunito_400Regular.ttf`, LETTERS],
  'Nunito-Bold': [`${NUNITO}/700Bold/Nunito_700Bold.ttf`, LETTERS],
  MaterialIcons: [`${ICONS}/MaterialIcons.ttf`, Object.values(GLYPHS.material)],
  FontAwesome: [`${ICONS}/FontAwesome.ttf`, Object.values(GLYPHS.fontAwesome)],
};

for (const [name, [source, codes]] of Object.entries(FONTS)) {
  const font = await subsetFont(readFileSync(require.resolve(source)), String.fromCodePoint(...codes), {
    targetFormat: 'truetype',
    // Leaves out small capitals and other forms of the letters, which no text of the app asks for.
    noLayoutClosure: true,
    // The copyright and the licence.
    preserveNameIds: [0, 13, 14],
  });
  const file = `${FOLDER}/${name}.ttf`;
  if (existsSync(file) && font.equals(readFileSync(file))) continue;
  if (process.argv.includes('--check')) {
    console.error(`${file} lacks something that the app draws, or has too much: "npm run fonts" writes it anew.`);
    process.exitCode = 1;
  } else {
    writeFileSync(file, font);
    console.log(`${name}: ${(font.length / 1000).toFixed(0)} KB`);
  }
}
