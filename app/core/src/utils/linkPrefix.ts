/** Links that open the app begin with this. The path of a screen follows. */
export const linkPrefix = 'diradevorozazo://';
