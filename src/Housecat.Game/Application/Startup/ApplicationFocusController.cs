/*
 * An empty component that adds no behaviour of its own.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Application.Startup;

public sealed class ApplicationFocusController : Component;
