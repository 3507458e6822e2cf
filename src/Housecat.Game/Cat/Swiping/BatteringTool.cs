using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Interaction.Hitting;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Cat.Swiping;

/// <summary>Collides with the wall or thing ahead when it is swung, though what a paw holds touches nothing.</summary>
public sealed class BatteringTool : Component, IHitHandable
{
    /// <summary>Metres from the eyes.</summary>
    private const float Reach = 1f;

    /// <summary>Newton seconds.</summary>
    private const float Impulse = 3f;

    public void OnHit()
    {
        if (
            Graphics.MainCamera?.Gaze is { } gaze
            && Physics.Raycast(gaze, out var ahead, Reach, GameLayers.Scenery, QueryTriggers.Ignore)
            && !SurfaceMarker.IsFloor(ahead.Collider)
        )
            Physics.ReportBlow(GetInChildren<Collider>()!, ahead, gaze.Direction * Impulse);
    }
}
