/*
 * Declares a component with no state or behaviour beyond Component's own.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Startup;

public sealed class ApplicationFocusController : Component;
