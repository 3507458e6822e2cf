using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.World.Activity;

namespace Housecat.Game.Props.Mowers;

/// <summary>Sends flying what stands on a table that the mower runs into. The table itself stands fast.</summary>
internal sealed class Jolt(Rigidbody mower)
{
    // Metres ahead of the mower's middle, above the ground, and around that.
    private const float Ahead = 1.3f;
    private const float Height = 0.6f;
    private const float Reach = 0.9f;

    // Metres a second.
    private const float Push = 1.6f;
    private const float Hop = 1.3f;

    private readonly List<Collider> _near = [];
    private readonly HashSet<Rigidbody> _thrown = [];

    /// <param name="way">In which the mower drove, level and one metre long.</param>
    public void Pass(Vector3 way)
    {
        var middle = mower.Transform.Position + way * Ahead + Vector3.Up * Height;
        mower.Runtime.Physics.OverlapSphere(
            middle,
            Reach,
            _near,
            LayerMask.Of(GameLayers.Dynamic),
            QueryTriggers.Ignore
        );
        _thrown.Clear();
        foreach (var collider in _near)
            if (collider.Rigidbody is { } thing && thing != mower && _thrown.Add(thing))
            {
                thing.GetInParent<ObjectActivityController>()?.ActivateObject();
                thing.AddForce(way * Push + Vector3.Up * Hop, ForceMode.VelocityChange);
            }
    }
}
