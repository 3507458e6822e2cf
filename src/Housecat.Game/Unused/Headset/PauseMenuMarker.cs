using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>Lists the paws that belong to the pause menu.</summary>
public sealed class PauseMenuMarker : Component
{
    public Renderer[] PausePaws = [];
}
