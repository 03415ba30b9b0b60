/*
 * Wraps the logger's context so that errors also go to the platform, and passes the page's
 * uncaught errors and rejections to the log.
 */
import { classNamed } from "#declarations/classes.ts";
import type { Stage } from "#engine/Stage.ts";
import { LogLevel } from "#shell/util/Logger.ts";
import { error, logger } from "#shell/util/log.ts";
import { MyGame } from "#shell/windows/MyGame.ts";

/** Reports all errors of the page, also to the operator. */
export function watchFailures(stage: Stage): void {
  // Taken before the replacement: the wrappers call the old context, and reading `logger.context`
  // inside them would recurse endlessly.
  const { context } = logger;
  logger.context = {
    info: (...values) => context.info(...values),
    log: (...values) => context.log(...values),
    trace: (...values) => context.trace(...values),
    warn: (...values) => context.warn(...values),
    error: (...values) => {
      context.error(...values);
      classNamed("platform").submitLog(LogLevel.ERROR, values.join(","));
    },
  };
  globalThis.window?.addEventListener("error", (event) => {
    if (event.error) tell(event.error);
  });
  globalThis.window?.addEventListener("unhandledrejection", ({ reason }) => {
    // `??=` sets the flag only while it is unset, so a refusal after the first tap, which stores
    // false, leaves it false.
    if (reason?.name !== "NotAllowedError") return reason && tell(reason);
    // Some pages refuse to play media before the first tap.
    MyGame.inst.NotAllowedError ??= true;
  });
  stage.once("touchTap", () => (MyGame.inst.NotAllowedError = false));
}

const tell = (reason: Error | string) =>
  typeof reason === "string" ? error(reason) : error(`${reason.message}\n${reason.stack}`);
