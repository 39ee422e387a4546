/** The id of the text that names the window around it, for windows whose content knows its own title. */
export const WINDOW_TITLE = 'window-title';
