/*
 * Empty marker components that identify pin buttons and logs by type.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Mechanisms.Tools;

public sealed class PinButtonTag : Component, ITag;

public sealed class LogTag : Component, ITag;
