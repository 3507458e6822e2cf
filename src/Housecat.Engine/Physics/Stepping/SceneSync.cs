using Housecat.Engine.Physics.Joints;

namespace Housecat.Engine.Physics.Stepping;

/// <summary>
/// Brings the solver up to date with the scene. Changes are only noted as they happen and applied together when
/// somebody needs the result, so the order in which a prop is put together does not matter.
/// </summary>
internal sealed class SceneSync
{
    private bool _isApplying;

    public List<PhysicsBody> Bodies { get; } = [];

    public List<Collider> Colliders { get; } = [];

    public List<PhysicsBody> ChangedBodies { get; } = [];

    public List<Collider> ChangedColliders { get; } = [];

    public List<PhysicsBody> UnweighedBodies { get; } = [];

    public List<Joint> ChangedJoints { get; } = [];

    public void ApplyChanges()
    {
        if (
            _isApplying
            || ChangedBodies.Count + ChangedColliders.Count + UnweighedBodies.Count + ChangedJoints.Count == 0
        )
            return;

        _isApplying = true;
        try
        {
            foreach (var body in ChangedBodies)
                body.MeasureDepth();
            ChangedBodies.Sort(PhysicsBody.OutermostFirst);
            Drain(ChangedBodies, static body => body.ApplyChanges());
            Drain(ChangedColliders, static collider => collider.ApplyChanges());
            Drain(UnweighedBodies, static body => body.Weigh());
            Drain(ChangedJoints, static joint => joint.ApplyChanges());
        }
        finally
        {
            _isApplying = false;
        }
    }

    public void FollowTransforms(bool forStep)
    {
        ApplyChanges();
        foreach (var body in Bodies)
            body.FollowTransform(forStep);
        ApplyChanges();
        foreach (var collider in Colliders)
            collider.FollowTransform();
        ApplyChanges();
    }

    /// <summary>An item may queue others. One that throws is not tried again, or it would block all the rest.</summary>
    private static void Drain<T>(List<T> queue, Action<T> apply)
    {
        var done = 0;
        try
        {
            while (done < queue.Count)
                apply(queue[done++]);
        }
        finally
        {
            queue.RemoveRange(0, done);
        }
    }
}
