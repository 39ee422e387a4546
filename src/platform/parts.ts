// Loads every part of the phone at the start, so that the control desk and the tests also find those that the app has
// not asked for yet.
import './appState';
import './links';
import './network';
import './opener';
import './permissions';
import './position';
import './push';
import './tracking';
import './updates';
