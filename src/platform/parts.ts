// Whoever plays the phone finds every part of it from the start, also those that the app has not asked for yet.
import './appState';
import './links';
import './network';
import './opener';
import './permissions';
import './position';
import './push';
import './tracking';
import './updates';
