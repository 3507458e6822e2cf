using Housecat.Engine.Physics.Geometry;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Physics.Stepping;
using Housecat.Engine.Scenes;
using Jitter2.Dynamics;

namespace Housecat.Engine.Physics;

/// <summary>
/// What rigid bodies and articulated links share. A body is the compound of the colliders at and below its object;
/// while it is disabled they fall to the body above, or turn into scenery.
/// </summary>
public abstract partial class PhysicsBody : Component
{
    private bool _isChanged;
    private int _depth;
    private int _seenVersion;
    private Frame _seenFrame;

    private protected PhysicsBody() { }

    /// <summary>Colliders on these layers neither touch this body nor trigger it.</summary>
    public LayerMask ExcludedLayers
    {
        get;
        set => ChangeFilter(ref field, value);
    }

    /// <summary>Without it the body meets nothing, and queries miss it.</summary>
    public bool DetectsCollisions
    {
        get;
        set => ChangeFilter(ref field, value);
    } = true;

    /// <summary>There while it is enabled.</summary>
    internal RigidBody? Native { get; private set; }

    internal List<Collider> Colliders { get; } = [];

    /// <summary>The enabled joints that hold it, at either end.</summary>
    internal List<Joint> Joints { get; } = [];

    internal bool IsDynamic => (Native?.MotionType ?? Motion) == MotionType.Dynamic;

    /// <summary>Where its transform is as far as the solver knows.</summary>
    internal Frame SolverFrame =>
        Native?.Frame is { } centred ? centred with { Position = centred * -SolverCentre } : Frame.Of(Transform);

    internal Simulation Simulation => Runtime.Physics.Simulation;

    private protected abstract MotionType Motion { get; }

    internal static int OutermostFirst(PhysicsBody a, PhysicsBody b) =>
        a._depth != b._depth ? a._depth.CompareTo(b._depth) : a.InstanceId.CompareTo(b.InstanceId);

    /// <summary>Also among objects that are dormant or switched off.</summary>
    internal static PhysicsBody? AtOrAbove(SceneObject? place) =>
        place is null
            ? null
            : (place.Get<PhysicsBody>() is { Enabled: true, IsDestroyed: false } body ? body : AtOrAbove(place.Parent));

    internal static PhysicsBody? LiveAtOrAbove(SceneObject? place) =>
        place is null
            ? null
            : (place.Get<PhysicsBody>() is { Native: not null } body ? body : LiveAtOrAbove(place.Parent));

    internal bool Admits(Collider other) => DetectsCollisions && !ExcludedLayers.Contains(other.Layer);

    /// <summary>
    /// Whether it is joined to <paramref name="other"/>, none being the scenery, so that they never collide.
    /// </summary>
    internal virtual bool PassesThrough(PhysicsBody? other)
    {
        foreach (var joint in Joints)
            if (joint.KeepsApart(this, other))
                return true;
        return false;
    }

    internal void MarkChanged()
    {
        if (_isChanged || Native is null)
            return;

        _isChanged = true;
        Simulation.Scene.ChangedBodies.Add(this);
    }

    internal void MeasureDepth()
    {
        _depth = 0;
        for (var above = Transform.Parent; above is not null; above = above.Parent)
            _depth++;
    }

    internal void ApplyChanges()
    {
        _isChanged = false;
        if (Native is not null)
            Refresh();
    }

    internal void FollowTransform(bool forStep)
    {
        if (_seenVersion != Transform.Version)
            OnTransformWritten(forStep);
    }

    internal void ReviewContacts()
    {
        foreach (var collider in Colliders)
            collider.ReviewContacts();
    }

    protected override void OnEnable()
    {
        SolverCentre = Vector3.Zero;
        NoteTransform();
        Native = Simulation.CreateBody(_seenFrame, Motion, this);
        Simulation.Scene.Bodies.Add(this);
        StartMoving();
        MarkUnweighed();
        MarkAffected();
    }

    protected override void OnDisable()
    {
        while (Colliders is [.., var last])
        {
            last.Detach();
            last.MarkChanged();
        }

        MarkAffected();
        Simulation.World.Remove(Native!);
        Native = null;
        Simulation.Scene.Bodies.RemoveUnordered(this);
        StopMoving();
        DropQueued();
    }

    protected override void OnParentChanged() => MarkChanged();

    private protected virtual void Refresh()
    {
        ApplyMotion();
        Teleport();
    }

    private protected virtual void OnTransformWritten(bool forStep) => Teleport();

    private protected void ApplyMotion()
    {
        if (Native is null || Native.MotionType == Motion)
            return;

        Native.MotionType = Motion;
        StopMoving();
        DropQueued();
        WakeUp();
        MarkUnweighed();
        foreach (var collider in Colliders)
            if (collider is MeshCollider { IsConvex: false })
                collider.MarkChanged();
    }

    /// <summary>Returns whether the pose is really another than the one last seen.</summary>
    private protected bool NoteTransform()
    {
        _seenVersion = Transform.Version;
        if (Frame.Of(Transform) is not { IsFinite: true } frame || frame == _seenFrame)
            return false;

        _seenFrame = frame;
        return true;
    }

    /// <summary>Takes the solver's body to where the transform is.</summary>
    private protected void Teleport()
    {
        if (!NoteTransform() || _seenFrame.IsCloseTo(SolverFrame))
            return;

        var staysAsleep = _wasPutToSleep && IsSleeping;
        Native!.MoveTo(CentreAt(_seenFrame));
        if (staysAsleep)
            Sleep();
        else
            WakeUp();

        if (Motion == MotionType.Static)
            foreach (var collider in Colliders)
                Simulation.WakeAround(collider);
    }

    private protected Frame CentreAt(Frame frame) => frame with { Position = frame * SolverCentre };

    private protected void WriteTransform(Frame frame)
    {
        frame.ApplyTo(Transform);
        NoteTransform();
    }

    private static void MarkBelow(SceneObject place)
    {
        for (var i = 0; i < place.Components.Count; i++)
        {
            (place.Components[i] as Collider)?.MarkChanged();
            (place.Components[i] as PhysicsBody)?.MarkChanged();
        }

        foreach (var child in place.Transform.Children)
            if (child.SceneObject.IsActiveInHierarchy)
                MarkBelow(child.SceneObject);
    }

    /// <summary>A body that comes or goes changes whom the colliders, links and joints around it belong to.</summary>
    private void MarkAffected()
    {
        MarkBelow(SceneObject);
        foreach (var joint in Joints)
            joint.MarkChanged();
    }

    private void ChangeFilter<T>(ref T setting, T value)
        where T : IEquatable<T>
    {
        if (setting.Equals(value))
            return;

        setting = value;
        ReviewContacts();
    }
}
