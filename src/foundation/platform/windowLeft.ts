/** Where the app begins in the coordinates of touches and `measureInWindow`: in a wide browser window it is centred. */
export const windowLeft = () => 0;
