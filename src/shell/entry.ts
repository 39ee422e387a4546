import { draw } from './draw';
import { setOut } from './root/setOut';

draw();
setOut();
