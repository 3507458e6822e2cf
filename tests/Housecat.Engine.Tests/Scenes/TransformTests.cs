/*
 * Tests how a transform's world pose follows from its parent's, when reparenting, when the parent
 * turns and when its scale is zero. The constructor gives each test the same unattached pair: a
 * parent at (1, 0, 0), turned by 90 degrees about Y and scaled by 2, and a child at (0, 0, 1).
 */
using Housecat.Engine.Scenes;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Scenes;

public sealed class TransformTests : IDisposable
{
    private readonly TestRuntime _test = new();
    private readonly Transform _parent;
    private readonly Transform _child;

    public TransformTests()
    {
        _parent = new SceneObject("parent").Transform;
        _parent.Position = new(1f, 0f, 0f);
        _parent.EulerAngles = new(0f, 90f, 0f);
        _parent.LocalScale = new(2f);
        _child = new SceneObject("child").Transform;
        _child.Position = new(0f, 0f, 1f);
    }

    public void Dispose() => _test.Dispose();

    [Theory]
    [InlineData(true, 0f, 1f, 1f)]
    [InlineData(false, 3f, 0f, 2f)]
    public void Reparenting_keeps_either_the_world_or_the_local_pose(bool keepWorldPose, float x, float z, float scale)
    {
        // With the local pose kept, (0, 0, 1) is scaled to (0, 0, 2), turned to (2, 0, 0) and
        // moved to (3, 0, 0).
        _child.SetParent(_parent, keepWorldPose);

        AssertNear(new(x, 0f, z), _child.Position);
        AssertNear(new(scale), _child.LossyScale);
        AssertNear(Vector3.One, Vector3.Transform(_child.TransformPoint(Vector3.One), _child.WorldToLocal));
    }

    [Fact]
    public void A_parent_swinging_round_a_point_carries_its_child_and_changes_its_version()
    {
        _child.SetParent(_parent);
        var version = _child.Version;

        // A quarter turn about Y takes Z to X, so both the child's place and its forward direction
        // end on X.
        _parent.RotateAround(Vector3.Zero, Vector3.UnitY, 90f);

        AssertNear(Vector3.UnitX, _child.Position);
        AssertNear(Vector3.UnitX, _child.Forward);
        Assert.NotEqual(version, _child.Version);
    }

    [Fact]
    public void A_parent_scaled_to_nothing_breeds_no_infinities()
    {
        _parent.LocalScale = Vector3.Zero;
        _child.SetParent(_parent);
        // A scale of zero cannot be undone, so no local position leads here. The local position
        // must become zero, not infinite, which shows once the parent has its size back.
        _child.Position = Vector3.One;

        _parent.LocalScale = Vector3.One;

        AssertNear(_parent.Position, _child.Position);
        AssertNear(Vector3.One, _child.LossyScale);
    }

    /// <summary>
    /// A distance that is not a number fails the comparison too, so broken poses do not slip
    /// through.
    /// </summary>
    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-4f, $"Expected {expected}, got {actual}");
}
