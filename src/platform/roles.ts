/** What holds the options of a menu. Phones know no other name for it. */
export const LISTBOX = 'list'
