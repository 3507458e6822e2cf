/*
 * Adds nothing to Component, so it can only mark its object.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Core.Composition;

public sealed class ApplicationFocusController : Component;
