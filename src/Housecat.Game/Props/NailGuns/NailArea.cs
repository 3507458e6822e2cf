using Housecat.Game.World.Areas;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.NailGuns;

/// <summary>
/// The space in front of a target's face, which is along its forward axis. A nail that arrives tip first scores.
/// </summary>
public sealed class NailArea : FunctionalArea
{
    /// <summary>How squarely the nail must point into the face, as a cosine.</summary>
    internal float _hitThreshold = 0.1f;

    public event Action? NailGotInTarget;

    protected override FunctionAreaType AreaType => FunctionAreaType.None;

    public override void EnableArea() => IsActive = true;

    public override void DisableArea() => IsActive = false;

    protected override void OnObjectEntered(SurfaceMarker marker)
    {
        if (marker.Get<Nail>() is not null && -Vector3.Dot(Transform.Forward, marker.Transform.Forward) > _hitThreshold)
            NailGotInTarget?.Invoke();
    }

    protected override void OnObjectLeft(SurfaceMarker marker) { }
}
