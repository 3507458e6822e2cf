using Housecat.Game.World.Areas;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Trash;

/// <summary>Reports whatever is inside it and not in a paw, once. The mouth is no protection.</summary>
public sealed class TrashCanArea : FunctionalArea
{
    private readonly List<SurfaceMarker> _waiting = [];

    public event Action<SurfaceMarker>? OnSurfaceTrashed;

    protected override FunctionAreaType AreaType => FunctionAreaType.TrashCanArea;

    protected override void OnObjectEntered(SurfaceMarker marker)
    {
        if (marker.IsActiveAndEnabled && !_waiting.Contains(marker))
            _waiting.Add(marker);
        Mark(marker);
    }

    /// <summary>What is only dipped into it is trash too, once it is let go.</summary>
    protected override void OnObjectLeft(SurfaceMarker marker) { }

    protected override void OnPhysicsStep()
    {
        while (_waiting.FindLast(static marker => !marker.IsGrabbed) is { } trash)
        {
            _waiting.Remove(trash);
            OnSurfaceTrashed?.Invoke(trash);
        }
    }
}
