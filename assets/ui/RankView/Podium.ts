import { button, component, group, holder, image, text } from "#kit/layout/layout.ts";

const strong = { bold: true, outline: "#0b1220", align: "center", valign: "middle", fit: "shrink" } as const;

/** Where the heroes' feet are. Whoever stands further back comes first, so that the others stand before him. */
const seats = {
  1: { x: 280, y: 196, scale: 1.2 },
  2: { x: 94, y: 214, scale: 1 },
  3: { x: 466, y: 214, scale: 1 },
} as const;
type Place = keyof typeof seats;

const step = (place: Place) => {
  const { x, y } = seats[place];
  return image(`RankView/podium${place}`, [x - 90, y - 22, 180, 112]);
};
const unknown = (place: Place) => {
  const { x, y, scale } = seats[place];
  return image("RankView/unknown", [x - 40 * scale, y - 126 * scale, 80 * scale, 80 * scale]);
};
const figure = (place: Place) => holder([seats[place].x, seats[place].y + 2, 0, 0], { touchable: false });
const name = (place: Place) =>
  text([seats[place].x - 88, seats[place].y + 22, 176, 34], { ...strong, size: "name" });

const worship = { group: "worship" } as const;
const times = (place: Place) =>
  text([seats[place].x - 80, 268, 160, 28], { ...strong, size: "note", color: "#9fb4d6", ...worship });
const look = (place: Place) =>
  button("common/BlueButton", [seats[place].x - 70, 296, 140, 60], {
    ...{ title: "膜 拜", inside: { title: { size: "name" } } },
    ...worship,
  });

/** The first three of a ranking with their heroes, and below them the buttons by which others look up to them. */
export const Podium = component({
  size: [560, 360],
  passive: true,
  children: {
    step1: step(1),
    step2: step(2),
    step3: step(3),
    wenhao1: unknown(1),
    wenhao2: unknown(2),
    wenhao3: unknown(3),
    heroGraph1: figure(1),
    heroGraph2: figure(2),
    heroGraph3: figure(3),
    nameTxt1: name(1),
    nameTxt2: name(2),
    nameTxt3: name(3),
    numWorship1: times(1),
    numWorship2: times(2),
    numWorship3: times(3),
    btnWorship1: look(1),
    btnWorship2: look(2),
    btnWorship3: look(3),
    worship: group(),
  },
});
