using Housecat.Engine.Scenes;

namespace Housecat.Game.Application.Services;

/// <summary>A desktop has nothing to shake.</summary>
public sealed class HapticService : Component
{
    public void PlayLoadingHit() { }
}
