import { darker, lighter } from "./colors.ts";
import { around, at, circle, down, path, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";

/** The land on which the home city stands: the ground that scrolls, and two layers behind it that move slower. */

const width = 1440;
const height = 1438;
const green = "#5f9a6c";

export function citySky(): Picture {
  const stars = Array.from({ length: 70 }, (_, index) => {
    const x = (index * 397) % width;
    const y = (index * 151) % 420;
    return `M${x} ${y}h2.5v2.5h-2.5z`;
  });
  const cloud = (x: number, y: number, scale: number) =>
    at(x, y, path("M0 0q4 -30 40 -26q20 -36 62 -14q30 -12 42 16q30 2 26 24z", "#ffd9b8"), scale);
  const svg = `<defs>${down("s", [0, "#182650"], [0.45, "#4a5a9e"], [0.78, "#e88f6a"], [1, "#ffd09a"])}${around("l", [0.5, 0.5, 0.5], [0, "#fff0c0", 0.8], [1, "#ffd08a", 0])}</defs>
<rect width="${width}" height="700" fill="url(#s)"/>${path(stars.join(""), "#fff", 'opacity=".5"')}${circle(720, 520, 250, "url(#l)")}${circle(720, 520, 84, "#fff1cf")}
<g opacity=".38">${cloud(120, 250, 1.2)}${cloud(480, 180, 0.8)}${cloud(900, 290, 1.1)}${cloud(1200, 160, 0.9)}</g>`;
  return { svg, width, height: 700 };
}

export function cityMountains(): Picture {
  const peak = (x: number, top: number, half: number, base: number, color: string) =>
    `${path(`M${x - half} ${base}L${x} ${top}L${x + half} ${base}z`, color)}${path(`M${x} ${top}L${x + half} ${base}H${x + half * 0.1}L${x + half * 0.26} ${top + (base - top) * 0.5}z`, darker(color, 0.22))}${path(`M${x} ${top}l${-half * 0.2} ${(base - top) * 0.2}l${half * 0.12} -6l${half * 0.1} 14l${half * 0.1} -12l${half * 0.1} 8z`, "#e8eefc", 'opacity=".8"')}`;
  const far = [
    [90, 150, 190],
    [380, 70, 240],
    [700, 170, 200],
    [1010, 60, 250],
    [1320, 140, 210],
  ] as const;
  const near = [
    [-10, 290, 200],
    [250, 250, 210],
    [560, 300, 190],
    [850, 260, 220],
    [1170, 290, 200],
    [1430, 250, 190],
  ] as const;
  const svg = `${far.map(([x, top, half]) => peak(x, top, half, 460, "#6a72ac")).join("")}${near.map(([x, top, half]) => peak(x, top, half, 480, "#46588e")).join("")}
${path(`M0 440Q180 390 360 430T720 425T1080 430T1440 420V520H0z`, "#3f7a72")}`;
  return { svg, width, height: 520 };
}

const pine = `${path("M0 -50L24 -8H-24zM0 -74L18 -34H-18z", "#3d9a70")}${path("M0 -50L24 -8H0zM0 -74L18 -34H0z", "#2a7555")}${path("M-4 -8h8v10h-8z", "#7a5234")}`;
const bush = `${path("M-26 0q-4 -18 14 -20q8 -16 24 -4q18 0 16 24z", "#56b07a")}${path("M8 0q10 -16 4 -24q18 0 16 24z", "#3a8a5e")}`;
const rock = `${path("M-20 0l6 -16 16 -6 18 12 4 10z", "#a9b3c4")}${path("M2 -22l18 12 4 10H4z", "#7a869c")}`;
const lampPost = `${stroke("M0 0V-46", "#3c4a68", 5)}${circle(0, -52, 20, "#ffd98a", 'opacity=".22"')}${circle(0, -52, 8, "#ffe9b0")}`;

const shadowed = (marks: string, x: number, y: number, scale = 1) =>
  at(x, y, `<ellipse cy="3" rx="26" ry="8" fill="#0b1a20" opacity=".28"/>${marks}`, scale);

/** The ground, open to the sky above its hills. Paths lead to where buildings stand: see `cityPlaces`. */
export function cityGround(): Picture {
  const road =
    "M720 1500C700 1300 560 1240 640 1090S900 960 820 820S640 700 720 560M640 1090C480 1060 380 1130 210 1090M640 1090C860 1080 980 1180 1230 1120M800 880C960 860 1060 800 1230 810M720 960C520 930 380 820 200 840M735 700C560 690 480 640 380 640M740 690C900 690 960 640 1060 640";
  const trees = [
    [60, 720],
    [120, 690],
    [520, 740],
    [560, 720],
    [930, 740],
    [1380, 700],
    [1330, 730],
    [40, 960],
    [340, 950],
    [1090, 960],
    [1400, 940],
    [470, 1010],
    [70, 1230],
    [330, 1250],
    [1090, 1270],
    [1390, 1260],
    [930, 1330],
    [500, 1340],
    [180, 1370],
    [1250, 1390],
  ] as const;
  const bushes = [
    [280, 740],
    [1150, 730],
    [450, 880],
    [1010, 900],
    [90, 1100],
    [1340, 1090],
    [420, 1200],
    [860, 1240],
    [620, 1380],
    [1120, 1400],
  ] as const;
  const rocks = [
    [240, 980],
    [1190, 970],
    [560, 1150],
    [800, 1040],
    [1000, 1350],
    [60, 1330],
  ] as const;
  const lamps = [
    [610, 1240],
    [780, 1130],
    [560, 1040],
    [880, 950],
    [700, 780],
    [400, 1060],
    [1000, 1110],
  ] as const;
  const svg = `<defs>${down("g", [0, lighter(green, 0.1)], [0.5, green], [1, "#2f5f52"])}${down("w", [0, "#8fd8f0"], [1, "#3f8fc4"])}</defs>
${path(`M0 590Q180 530 380 570T720 550T1080 575T${width} 555V${height}H0z`, "url(#g)")}${path(`M0 760Q240 690 460 760T900 790T${width} 740V${height}H0z`, "#4f8a62", 'opacity=".5"')}${path(`M0 1150Q300 1060 640 1180T${width} 1130V${height}H0z`, "#2d6152", 'opacity=".5"')}
${stroke(road, "#3b6a50", 74, 'opacity=".45"')}${stroke(road, "#b28e62", 62)}${stroke(road, "#d6b483", 48)}${stroke(road, "#e8cda0", 5, 'stroke-dasharray="2 30" opacity=".7"')}
${path("M1010 1010q60 -44 150 -24q70 16 50 56q-30 44 -120 36q-120 -8 -80 -68z", "#3b6a50")}${path("M1022 1016q54 -36 134 -18q58 14 42 44q-26 34 -106 28q-104 -8 -70 -54z", "url(#w)")}${stroke("M1060 1030h50M1120 1046h44", "#e6f8ff", 5, 'opacity=".7"')}
${trees.map(([x, y], index) => shadowed(pine, x, y, 0.9 + (index % 4) * 0.14)).join("")}${bushes.map(([x, y]) => shadowed(bush, x, y, 1.1)).join("")}${rocks.map(([x, y]) => shadowed(rock, x, y)).join("")}${lamps.map(([x, y]) => shadowed(lampPost, x, y)).join("")}`;
  return { svg, width, height };
}

/** Where the middle of each building's foot fits on the ground, from far to near. */
export const cityPlaces = [
  [380, 650],
  [720, 610],
  [1060, 650],
  [190, 850],
  [1240, 820],
  [590, 850],
  [890, 830],
  [200, 1090],
  [470, 1100],
  [1250, 1130],
  [760, 1060],
  [330, 1320],
  [790, 1290],
  [1180, 1330],
] as const;
