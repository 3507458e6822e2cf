using Housecat.Engine.Scenes;
using Housecat.Engine.UI;

namespace Housecat.Game.Unused.Authoring;

/// <summary>A numbered label in the world, for debugging code to find and write on.</summary>
public sealed class DebugTextMarker : Component
{
    public int OrdinalNumber;

    public WorldLabel? Text => Get<WorldLabel>();
}
