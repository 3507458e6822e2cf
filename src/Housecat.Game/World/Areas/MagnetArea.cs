using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.World.Areas;

/// <summary>Pulls metal towards its centre. What it has caught stays pulled when it is switched off.</summary>
public sealed class MagnetArea : FunctionalArea
{
    /// <summary>Metres a second gained in each step at the centre; nothing at the rim.</summary>
    [SetByContent]
    internal float _magnetForce = 10f;

    private readonly List<SurfaceMarker> _magneticObjectsInArea = [];

    protected override FunctionAreaType AreaType => FunctionAreaType.MagnetArea;

    protected override void OnObjectEntered(SurfaceMarker marker)
    {
        if (marker.SurfaceMaterial != SurfaceMaterial.Metal)
            return;

        _magneticObjectsInArea.Add(marker);
        Mark(marker);
    }

    protected override void OnObjectLeft(SurfaceMarker marker)
    {
        Unmark(marker);
        _magneticObjectsInArea.Remove(marker);
    }

    protected override void OnPhysicsStep()
    {
        var radius = _distanceCheckArea.Transform.LocalScale.X / 2f;
        foreach (var marker in _magneticObjectsInArea)
        {
            if (marker.IsDestroyed || marker.Bodies is not [var body, ..])
                continue;

            var toCentre = Transform.Position - marker.Transform.Position;
            var strength = _magnetForce * (1f - Scalar.InverseLerp(0f, radius, toCentre.Length()));
            body.AddForce(toCentre.Normalized * strength, ForceMode.VelocityChange);
        }
    }
}
