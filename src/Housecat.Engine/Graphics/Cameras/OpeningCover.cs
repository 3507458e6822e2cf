using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Graphics.Cameras;

/// <summary>
/// Fills an opening between two rooms, so that neither is seen from the other, for as long as all of its leaves are
/// shown where they were hung. They must hang between the two, or they would be hidden with the far one.
/// </summary>
public sealed class OpeningCover(params Renderer[] leaves) : Component
{
    /// <summary>Metres, and about as many radians.</summary>
    private const float Slack = 0.001f;

    private (Vector3 Position, Quaternion Rotation)[] _hung = [];

    /// <summary>In the world.</summary>
    public Vector3 Centre
    {
        get
        {
            var all = leaves[0].Bounds;
            foreach (var leaf in leaves)
                all.Encapsulate(leaf.Bounds);
            return all.Centre;
        }
    }

    public bool IsShut
    {
        get
        {
            for (var i = 0; i < _hung.Length; i++)
            {
                var place = leaves[i].Transform;
                if (
                    !leaves[i].IsActiveAndEnabled
                    || Vector3.DistanceSquared(place.Position, _hung[i].Position) > Slack * Slack
                    || MathF.Abs(Quaternion.Dot(place.Rotation, _hung[i].Rotation)) < 1 - Slack * Slack
                )
                    return false;
            }
            return _hung.Length > 0;
        }
    }

    protected override void OnWake() =>
        _hung = [.. leaves.Select(leaf => (leaf.Transform.Position, leaf.Transform.Rotation))];
}
