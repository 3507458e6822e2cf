/*
 * Exposes the position and velocity of a link's joint as short lists that hold only its unlocked
 * axes, linear before angular. Getters apply pending changes before they read; setters store the
 * new state, mark the link changed and apply that, so that the refresh carries it to the transform
 * and the solver's body. The list methods go through the same properties for each jointed link of
 * the tree, and saving and restoring share one way of gathering links so that the values line up.
 */
using Housecat.Engine.Physics.Constraints;
using Housecat.Engine.Physics.Geometry;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Physics.Articulations;

public sealed partial class ArticulationBody
{
    private JointPose _pose;
    /// <summary>
    /// Kept along the joint's own axes and in engine units, whereas callers see metres; WriteBack
    /// replaces it with what the joint measures.
    /// </summary>
    private Vector3 _linearRate;
    private Vector3 _angularRate;

    /// <summary>The coordinates were set by hand, and hold over wherever the transform is.</summary>
    private bool _isPosed;

    /// <summary>How many ways its joint can move; none for a root.</summary>
    public int FreedomCount => IsRoot ? 0 : CountFreedoms();

    /// <summary>
    /// Metres or radians, counting whole turns. Setting it moves the link, and those below it, at once.
    /// </summary>
    [NotCloned]
    public JointCoordinates JointPosition
    {
        // The first argument is evaluated first, so the angles too are read after pending changes
        // have been applied.
        get => Pack(ApplyPendingChanges()._pose.Offset, _pose.Angles);
        set
        {
            SetPosition(value);
            ApplyPendingChanges();
        }
    }

    [NotCloned]
    public JointCoordinates JointVelocity
    {
        get => Pack(ApplyPendingChanges()._linearRate, _angularRate);
        set
        {
            SetVelocity(value);
            ApplyPendingChanges();
        }
    }

    /// <summary>
    /// Replaces the list's contents with the positions of every joint of the tree that this link is in.
    /// </summary>
    public void GetJointPositions(List<float> positions) => Save(positions, static link => link.JointPosition);

    public void GetJointVelocities(List<float> velocities) => Save(velocities, static link => link.JointVelocity);

    /// <summary>
    /// Takes what <see cref="GetJointPositions"/> gave. Ignored if the tree has gained or lost freedoms since.
    /// </summary>
    public void SetJointPositions(List<float> positions) =>
        Restore(positions, static (link, value) => link.JointPosition = value);

    public void SetJointVelocities(List<float> velocities) =>
        Restore(velocities, static (link, value) => link.JointVelocity = value);

    private int CountFreedoms()
    {
        var count = 0;
        for (var axis = 0; axis < JointSolver.AxisCount; axis++)
            if (MotionOf(axis) != AxisMotion.Locked)
                count++;
        return count;
    }

    private JointCoordinates Pack(Vector3 linear, Vector3 angular)
    {
        if (IsRoot)
            return default;

        // Three are enough: a prismatic joint frees at most one axis, a revolute one and a
        // spherical three.
        Span<float> values = stackalloc float[3];
        var count = 0;
        // Locked axes leave no gap: a spherical joint with its twist locked puts swing Y in slot 0
        // and swing Z in slot 1.
        for (var axis = 0; axis < JointSolver.AxisCount; axis++)
            if (MotionOf(axis) != AxisMotion.Locked)
                values[count++] = axis < 3 ? linear[axis] / Units.PerMetre : angular[axis - 3];
        return new(values[..count]);
    }

    private (Vector3 Linear, Vector3 Angular) Unpack(JointCoordinates values)
    {
        Span<float> all = stackalloc float[JointSolver.AxisCount];
        for (int axis = 0, next = 0; axis < all.Length; axis++)
            if (MotionOf(axis) != AxisMotion.Locked)
                all[axis] = values[next++];
        return (new Vector3(all) * Units.PerMetre, new Vector3(all[3..]));
    }

    private void SetPosition(JointCoordinates value)
    {
        // Pending changes go first, because settling a moved anchor can reset the pose and would
        // wipe out the new value.
        var (offset, angles) = ApplyPendingChanges().Unpack(value);
        (_pose, _isPosed) = (_pose with { Offset = offset, Angles = angles }, true);
        _joint.ForgetImpulses();
        MarkChanged();
        WakeUp();
    }

    private void SetVelocity(JointCoordinates value)
    {
        (_linearRate, _angularRate) = ApplyPendingChanges().Unpack(value);
        // The refresh that this brings turns the rates into the body's velocity, added to that of
        // its parent.
        MarkChanged();
        WakeUp();
    }

    private ArticulationBody[] JointedLinks() =>
        Array.FindAll(Root.GetAllInChildren<ArticulationBody>(), static link => link.Enabled && link.FreedomCount > 0);

    private void Save(List<float> values, Func<ArticulationBody, JointCoordinates> read)
    {
        values.Clear();
        foreach (var coordinates in JointedLinks().Select(read))
            for (var i = 0; i < coordinates.Count; i++)
                values.Add(coordinates[i]);
    }

    private void Restore(List<float> values, Action<ArticulationBody, JointCoordinates> write)
    {
        var links = JointedLinks();
        // Checked before the first write, so a list of the wrong length moves nothing.
        if (links.Sum(link => link.FreedomCount) != values.Count)
            return;

        var next = 0;
        foreach (var link in links)
        {
            // With links of one and three freedoms, the first takes value 0 and the second values
            // 1 to 3.
            write(link, new([.. values.GetRange(next, link.FreedomCount)]));
            next += link.FreedomCount;
        }
    }
}
