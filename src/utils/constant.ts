/** The pictures of the welcome carousel, a page each. */
export const welcomeImgList = ['assets/images/log1.png', 'assets/images/log2.png', 'assets/images/log3.png']
