using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Arrows;

namespace Housecat.Game.Hud.Hints;

/// <summary>A pool of arrows that hints borrow.</summary>
public sealed class HintArrowsContainer : Component
{
    internal ArrowMarker[] _arrowMarkers = [];

    /// <summary>Null when all are lent.</summary>
    public ArrowMarker? GetAvailableArrowMarker()
    {
        var arrow = Array.Find(_arrowMarkers, arrow => !arrow.IsHintBussy && !arrow.IsDestroyed);
        arrow?.IsHintBussy = true;
        return arrow;
    }

    public void ReturnArrowToContainer(ArrowMarker arrow) => arrow.IsHintBussy = false;
}
