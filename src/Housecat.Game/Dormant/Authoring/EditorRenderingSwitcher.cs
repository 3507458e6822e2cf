/*
 * An empty component, separate from the class of the same name in Core.Rendering.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Dormant.Authoring;

public sealed class EditorRenderingSwitcher : Component;
