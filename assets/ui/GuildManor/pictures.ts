import { bad, gold, good } from "#assets/art/colors.ts";
import { chestPictures } from "#assets/art/chests.ts";
import { manorHouse, manorHouses } from "#assets/art/manorHouses.ts";
import { hill, manorGround, manorMountains, manorSky } from "#assets/art/manorLand.ts";
import { emptySign } from "#assets/art/emblems.ts";
import { type Picture, type Pictures, shown } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";

/** The pictures of the guild's manor. The windows of the manor belong to the package "Guild". */

/** The top of the ground's picture. Above it is only sky. */
export const groundTop = hill - 70;

/** The plate behind the name of a territory. It is dark enough for any background. */
const plate = (edge: string, ground = "#0b1220"): Picture => ({
  svg: `<rect x="1.5" y="1.5" width="37" height="37" rx="10" fill="${ground}" opacity=".84"/><rect x="1.5" y="1.5" width="37" height="37" rx="10" fill="none" stroke="${edge}" stroke-width="2.5"/>`,
  width: 40,
  height: 40,
  slice: [13, 13, 13, 13],
});

/** The ring around the chosen territory. */
const ring: Picture = {
  svg: `<ellipse cx="110" cy="46" rx="104" ry="40" fill="${gold.light}" opacity=".3"/><ellipse cx="110" cy="46" rx="104" ry="40" fill="none" stroke="${gold.light}" stroke-width="6"/>`,
  width: 220,
  height: 92,
};

export const pictures: Pictures = {
  sky: shown(manorSky(), 0.6),
  mountains: shown(manorMountains(), 0.8),
  ground: shown(manorGround(), 1, groundTop),
  ...Object.fromEntries(manorHouses.map((id) => [`territory${id}`, manorHouse(id)])),
  ring,
  contestedPlate: plate("#c98a5a"),
  quietPlate: plate("#6f9f78"),
  chosenPlate: plate(gold.light, "#3a2a14"),
  troops: sign("shield", "#9fe6ff", 4.5),
  morale: sign("fire", "#ffb648", 4.5),
  monopoly: sign("crown", gold.light, 4.5),
  crowd: sign("heroes", bad, 4.5),
  fight: sign("fight", "#ffb08a", 4.5),
  rest: sign("leaf", "#9fe0a8", 4.5),
  yields: chestPictures(gold.dark).boxReady!,
  settled: sign("flag", "#9fe6ff", 4.5),
  won: sign("fight", good, 4.5),
  lost: sign("fight", bad, 4.5),
  held: sign("shield", good, 4.5),
  beaten: sign("shield", bad, 4.5),
  noSettler: emptySign("camp"),
  noFight: emptySign("fight"),
};
