/** How a step of the tutorial is shown: the column `type` of the table `newguide`. */
export enum StepType {
  comic = 1,
  talk,
  camera,
  tips,
  finger,
  command,
  hide,
  wait,
}
