/** Browsers ask by themselves when a page first uses the camera or the place. */
export async function requestPermissions() {}
