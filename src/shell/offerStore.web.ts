import { offer } from '@/platform/phone';
import { navigate } from '@/services/navigation';
import { store } from '@/store';

// For tests: they prepare and read the state, and open a screen, where the way to it is not what they are about.
offer('store', store);
offer('screens', { open: navigate });
