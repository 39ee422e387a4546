/**
 * The start, stage by stage:
 *
 * 1. `draw.ts` puts the root component on the screen.
 * 2. `root/setOut.ts` asks the server for what the first screen shows. In a browser it comes first, while the code that
 *    draws is still on its way.
 * 3. `Start.tsx` waits for the fonts, and has the store, the cache and the notices around everything else.
 * 4. `root/App.tsx` shows the logo until the session is known, then the sign-in or the app.
 * 5. `_features/home/HomeBody.tsx` shows the home's blocks from the top down, and then its places.
 * 6. `services/firstScreen.ts` says that the first screen stands. What nobody sees yet waits for that.
 */
import { draw } from './draw';
import { setOut } from './root/setOut';

draw();
setOut();
