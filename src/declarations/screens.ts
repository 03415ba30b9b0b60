/** The position of a window or pop-up. */
export const AlignType = {
  CENTER: "center",
  BOTTOM_CENTER: "bottom_center",
  TOP_CENTER: "top_center",
  LEFT: "left",
  RIGHT: "right",
} as const;

/** The icon lists of the home screen: the column `position` of the table `iconInfo`. */
export enum HomeIconListType {
  listIcon0 = 0,
  listIcon1 = 1,
  listIcon2 = 2,
  listIcon3 = 3,
  listIcon4 = 4,
  listIcon5 = 5,
  listIcon6 = 98,
  listIcon7 = 7,
  listIcon8 = 8,
  listIcon99 = 99,
  listIcon100 = 100,
  listIcon101 = 101,
  listIcon102 = 107,
  listIcon310 = 310,
  listIcon400 = 400,
}

/** The ways in which the items of a list appear. */
export enum AnimTypeListEnum {
  HorizontalMoveFade = 1,
  VerticalMoveFade,
  GridPop,
  RTMoveFace, // from the lower left
  CrossHorizontalMove,
}
