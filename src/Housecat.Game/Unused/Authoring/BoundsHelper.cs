using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Authoring;

/// <summary>For debugging: logs the world bounds of the collider beside it.</summary>
public sealed class BoundsHelper : Component
{
    public void LogWorldMinMax()
    {
        var bounds = Require<Collider>().Bounds;
        Log.Info($"Max: {Format(bounds.Max)}, min: {Format(bounds.Min)}");
    }

    private static string Format(Vector3 point) =>
        FormattableString.Invariant($"({point.X:F9}, {point.Y:F9}, {point.Z:F9})");
}
