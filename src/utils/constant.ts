/** One for each caption of the welcome page. It shows a single picture for all of them, and these are not loaded. */
export const welcomeImgList = ['assets/images/log1.png', 'assets/images/log2.png', 'assets/images/log3.png']
