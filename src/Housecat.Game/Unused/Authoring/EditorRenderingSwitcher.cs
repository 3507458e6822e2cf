/*
 * Declares an empty component, with no state or behaviour of its own.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Authoring;

public sealed class EditorRenderingSwitcher : Component;
