/*
 * Exercises the scene helpers on a chain of three objects, Root, Child and Leaf, that the
 * constructor builds afresh for each test case. The tests cover searching by tag, name and path,
 * placing and scaling transforms, tweens, and visibility in a camera. Tweens are stepped either by
 * hand with Advance or by running the runtime, so no real waiting is involved.
 */
using Housecat.Engine.Graphics;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Testing;
using Housecat.Toolkit.Extensions;

namespace Housecat.Toolkit.Tests.Extensions;

public sealed class UtilitiesSceneTests : IDisposable
{
    private readonly TestRuntime _test = new();
    private readonly SceneObject _root;
    private readonly SceneObject _child;
    private readonly SceneObject _leaf;

    public UtilitiesSceneTests()
    {
        _root = _test.Spawn(new SceneObject("Root"));
        _child = new SceneObject("Child", _root);
        _leaf = new SceneObject("Leaf", _child);
    }

    public void Dispose() => _test.Dispose();

    [Fact]
    public void Tagged_objects_are_found_type_by_type_and_once_each()
    {
        _root.Add<CupTag>();
        _child.Add<CupTag>();
        _child.Add<KeyTag>();
        _leaf.Add<SpareKeyTag>();
        _leaf.SetActive(false);

        // The order follows the requested types: KeyTag yields Child first, then CupTag adds Root,
        // and Child is not repeated. The inactive Leaf is skipped until asked for, and it then
        // matches KeyTag because SpareKeyTag derives from it.
        Assert.Equal([_child, _root], Utilities.FindObjectsByTag([typeof(KeyTag), typeof(CupTag)]));
        Assert.Equal([_child, _leaf], Utilities.FindObjectsByTag([typeof(KeyTag)], includeInactive: true));
        Assert.Null(Utilities.FindObjectByTag<SpareKeyTag>());
        // The failed search above logs one message that names the missing type.
        Assert.Contains(nameof(SpareKeyTag), Assert.Single(_test.Messages));
    }

    [Fact]
    public void Names_and_paths_lead_to_the_right_object()
    {
        var laterLeaf = new SceneObject("Leaf", _root);
        // The search goes depth first, so the Leaf under Child is found before the one directly
        // under Root. The starting transform itself is not a candidate, as the next check shows.
        Assert.Same(_leaf.Transform, _root.Transform.FindRecursive("Leaf"));
        Assert.Null(_root.Transform.FindRecursive("Root"));
        Assert.Same(_leaf, Utilities.GetObjectFromScenePath(_leaf.GetObjectPath()));
        _child.SetActive(false);
        // Leaf under Child is now inactive through its parent, which leaves the later one as the
        // match.
        Assert.Same(laterLeaf, Utilities.GetObjectFromScenePath("/Leaf"));

        // Of the layers 3 and 31 in the mask, the higher one is picked. It reaches the descendants
        // while Root stays on layer 0.
        _root.SetAbsoluteLayer(LayerMask.Of(3, 31).ToSingleLayer());
        Assert.Equal((0, 31), (_root.Layer, _leaf.Layer));
    }

    [Fact]
    public void Aligning_by_an_anchor_lands_the_anchor_on_the_target()
    {
        _root.Transform.SetPose(Vector3.Up, Quaternion.Euler(0, 50, 20));
        _leaf.Transform.SetLocalPose(new Vector3(1, 2, 3), Quaternion.Euler(10, 20, 30));
        // The anchor sits two levels below, so the pose given to Root has to undo the offset and
        // rotation of the whole chain between them.
        _root.Transform.AlignTransformByAnchorSet(_leaf.Transform, Vector3.Left, Quaternion.Euler(0, 90, 0));
        Near.Equal(Vector3.Left, _leaf.Transform.Position);
        Near.Equal(Quaternion.Euler(0, 90, 0), _leaf.Transform.Rotation);
    }

    [Fact]
    public void A_world_scale_is_reached_under_a_scaled_parent()
    {
        _root.Transform.LocalScale = new Vector3(2, 4, 0.5f);
        // Leaf inherits (2, 4, 0.5), so its local scale has to become (1.5, 0.75, 6).
        _leaf.Transform.SetLossyScale(new Vector3(3));
        Near.Equal(new Vector3(3), _leaf.Transform.LossyScale);
    }

    [Fact]
    public void A_tremble_rocks_both_ways_and_comes_to_rest()
    {
        var tremble = _root.Transform.TweenZTrembleRotate();
        // The steps add up: the roll is checked at 0.15, 0.45, 1.65 and 1.89 seconds. The third
        // step of 1.2 seconds ends at the same roll as it began.
        foreach (var (seconds, roll) in new[] { (0.15f, -25f), (0.3f, 25f), (1.2f, 25f), (0.24f, 0f) })
        {
            Assert.False(tremble.IsDone);
            tremble.Advance(seconds);
            Near.Equal(Quaternion.Euler(0, 0, roll), _root.Transform.LocalRotation);
        }
    }

    [Fact]
    public void A_pulse_repeats_and_a_jump_lands_facing_where_it_came_from()
    {
        _leaf.Transform.TweenLoopedPulse().Advance(3.96525f + 0.32175f);
        Near.Equal(new Vector3(0.925f), _leaf.Transform.LocalScale);

        _root.Transform.TweenJumpLookAt(new Vector3(4, 1, 0), 1f, 2, 1f);
        _test.RunSeconds(1f);
        Near.Equal(new Vector3(4, 1, 0), _root.Transform.Position);
        // The jump went towards +X, so a negative X in the forward axis means that Root looks back
        // to its start.
        Assert.True(_root.Transform.Forward.X < 0f);
    }

    [Theory]
    [InlineData(0.5f, 3f, true, true, true)]
    [InlineData(0.05f, 3f, true, true, false)]
    [InlineData(-0.05f, 3f, false, true, false)]
    [InlineData(0.5f, -3f, false, false, false)]
    public void A_number_widens_the_screen_and_a_vector_narrows_it(
        float x,
        float depth,
        bool plain,
        bool widened,
        bool narrowed
    )
    {
        var camera = _root.Add<Camera>();
        _root.Transform.SetPose(Vector3.One, Quaternion.Euler(10, 70, 0));
        var point = camera.ViewportToWorldPoint(new Vector3(x, 0.5f, depth));

        // The margin of 0.1 works in opposite directions. At x = -0.05 the number lets the point
        // in, and at x = 0.05 the vector shuts it out. A point behind the camera fails these three
        // checks even when it is centred.
        Assert.Equal(plain, Utilities.IsVisibleInCamera(point));
        Assert.Equal(widened, Utilities.IsVisibleInCamera(point, 0.1f));
        Assert.Equal(narrowed, Utilities.IsVisibleInCamera(point, new Vector2(0.1f)));
        // Here the expected value depends on x alone, so the case with a depth of -3 expects true
        // as well.
        Assert.Equal(
            x > 0f,
            Utilities.IsVisibleInCameraNative(point, 0f, Vector3.One, _root.Transform.Rotation, camera.View.Projection)
        );
    }

    /// <summary>
    /// Left unsealed because SpareKeyTag derives from it to test matching by base type.
    /// </summary>
    private class KeyTag : Component, ITag;

    private sealed class SpareKeyTag : KeyTag;

    private sealed class CupTag : Component, ITag;
}
