/*
 * Binds InstanceInstaller to one concrete type per class; the bodies are empty, so whatever
 * installing does comes from that base.
 */
using Housecat.Game.Application.Services;
using Housecat.Game.Hud.Hints;
using Housecat.Game.Hud.Pause;
using Housecat.Game.Hud.Watch;

namespace Housecat.Game.Hud;

public sealed class CatWatchPCInstaller : InstanceInstaller<CatWatchPC>;

public sealed class TaskViewPCInstaller : InstanceInstaller<TaskViewPC>;

public sealed class PauseServicePCInstaller : InstanceInstaller<PauseServicePC>;

public sealed class HintTargeterInstaller : InstanceInstaller<HintTargeter>;
