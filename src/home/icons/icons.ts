/** An icon at the edge of a screen, as its list holds it. */
export interface HomeIcon {
  /** Of its row in `iconInfo` or `activity`. */
  id: number;
  name: string;
  /** The picture by its resource name. */
  icon: string;
  /** 1 a picture, 2 a moving one. */
  iconType: number;
  /** The command that a tap runs. */
  click: string;
  position: number;
  sort: number;
  /** Until when an activity runs, in seconds; −1 for always. */
  showTime: number;
  /** The module without which the icon is not there. */
  openid?: number;
  /** The module that is shown as closed and asked for at a tap. */
  lockOpen?: number;
}

type Order = (a: HomeIcon, b: HomeIcon) => number;
const rising: Order = (a, b) => a.sort - b.sort;
const falling: Order = (a, b) => b.sort - a.sort;

/** The first list grows towards the middle of the screen. */
export const orderOf = (list: number): Order => (list === 0 ? falling : rising);
