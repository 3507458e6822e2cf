using Housecat.Engine.Scenes;

namespace Housecat.Toolkit.Unused;

/// <summary>
/// Gathers world positions for other jobs. It runs in place: reading a transform refreshes its cache.
/// </summary>
public readonly record struct CopyTransformsToFloat3Job(Vector3[] Points)
{
    public void Run(ReadOnlySpan<Transform> transforms)
    {
        for (var i = 0; i < transforms.Length; i++)
            Points[i] = transforms[i].Position;
    }
}
