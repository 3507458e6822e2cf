using Housecat.Game.Application.Scenes;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Unused.Headset;

/// <summary>
/// Knows the surfaces that could vibrate a controller. A desktop has none, so it is not among the global services.
/// </summary>
public sealed class SurfaceHapticService : SceneBoundService
{
    public IReadOnlyList<SurfaceMarker> SurfaceMarkers { get; private set; } = [];

    public override void OnInitialize()
    {
        Log.Info("<color=#E87CFF>[HapticService] Surface haptic service ready</color>");
        base.OnInitialize();
    }

    protected override void EnterScene() => SurfaceMarkers = Scene.FindAll<SurfaceMarker>(includeInactive: true);

    protected override void LeaveScene() => SurfaceMarkers = [];
}
