/** An icon at the edge of a screen, as the lists store it. */
export interface HomeIcon {
  /** The id of its row in `iconInfo` or `activity`. */
  id: number;
  name: string;
  /** The picture by its resource name. */
  icon: string;
  /** 1 for a picture, 2 for an animation. */
  iconType: number;
  /** The command for a tap. */
  click: string;
  position: number;
  sort: number;
  /** The end of the activity in seconds; −1 for never. */
  showTime: number;
  /** The module that has to be open for the icon to exist. */
  openid?: number;
  /** The module that has to be open for using the icon. Until then it looks closed, and a tap tells why. */
  lockOpen?: number;
}

type Order = (a: HomeIcon, b: HomeIcon) => number;
const rising: Order = (a, b) => a.sort - b.sort;
const falling: Order = (a, b) => b.sort - a.sort;

/** The first list grows towards the middle of the screen. */
export const orderOf = (list: number): Order => (list === 0 ? falling : rising);
