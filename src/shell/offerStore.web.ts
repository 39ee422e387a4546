import { offer } from '@/platform/phone';
import { store } from '@/store';

// Tests prepare and read the state where the way to it on the screen is not what they are about.
offer('store', store);
