/*
 * An empty component: its presence on an object is all it says.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Core.Rendering;

public sealed class EditorRenderingSwitcher : Component;
