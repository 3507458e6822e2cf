/*
 * Checks when props left behind by the cat go to sleep and what they get back on waking. The
 * shared scene holds a presence area named Cat, a ball with a rigidbody and an Oven, and a frame
 * with a hinged door. Tests move the area away and back with MoveCat, then read the activity
 * state, the physics bodies and the flags that Oven keeps.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Tests.World;

public sealed class ActivityTests : IDisposable
{
    private readonly FixtureGame _game = new(scene =>
    {
        var presence = scene.Spawn(new SceneObject("Cat"));
        presence.Transform.LocalScale = new(6f);
        presence.Add(new DistanceCheckArea { AreaFunction = AreaFunction.CharacterPresenceArea });

        var ball = Prop(scene, "Ball");
        // Without gravity the ball stays put, and the drag brings a pushed ball to rest, which the
        // first test relies on to see it fall asleep at last.
        ball.Add(new Rigidbody { UsesGravity = false, LinearDrag = 5f });
        ball.Add<Oven>();

        var frame = Prop(scene, "Frame");
        frame.Add(new ArticulationBody { IsImmovable = true });
        new SceneObject("Door", frame).Add(
            new ArticulationBody { JointType = ArticulationJointType.Revolute, UsesGravity = false }
        );
    });

    public ActivityTests() => _game.RunSeconds(4f);

    private ObjectActivityController Ball => _game.Scene.FindNamed("Ball")!.Require<ObjectActivityController>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_prop_left_behind_sleeps_only_when_it_is_neither_busy_nor_moving()
    {
        var (oven, body) = (Ball.Require<Oven>(), Ball.Require<Rigidbody>());
        oven.IsBusy = true;
        MoveCat(away: true);
        Assert.True(Ball.IsActive);

        // The push is given before the oven stops being busy, so there is no moment at which
        // nothing keeps the ball awake.
        body.Velocity = Vector3.UnitY;
        oven.IsBusy = false;
        _game.RunFrames(5);
        Assert.True(Ball.IsActive);

        _game.RunUntil(() => !Ball.IsActive, withinSeconds: 5f);
        Assert.True(body.IsKinematic);
        Assert.False(oven.IsRunning);
        MoveCat(away: false);
        Assert.False(body.IsKinematic);
        Assert.True(oven.IsRunning);
    }

    [Fact]
    public void A_prop_forced_to_sleep_beside_the_cat_still_wakes_when_the_cat_comes_back()
    {
        // The cat's area still covers the ball here, so this sleep does not come from the cat
        // leaving.
        Ball.DeactivateObject(isFirstRun: true, force: true);

        MoveCat(away: true);
        MoveCat(away: false);

        Assert.True(Ball.IsActive);
    }

    [Fact]
    public void A_half_open_door_wakes_half_open()
    {
        var door = _game.Scene.FindNamed("Door")!.Require<ArticulationBody>();
        door.Root.SetJointPositions([0.7f]);
        _game.RunFrames(5);

        MoveCat(away: true);
        _game.RunUntil(() => !door.Enabled, withinSeconds: 5f);
        MoveCat(away: false);

        Assert.True(door.Enabled);
        // The joint must come back at the 0.7 set before sleeping, not at its rest position of
        // zero.
        Assert.Equal(0.7f, door.JointPosition[0], 0.01f);
    }

    private static SceneObject Prop(Scene scene, string name)
    {
        var prop = scene.Spawn(new SceneObject(name));
        prop.Add<DistanceCheckAgent>();
        prop.Add<ObjectActivityController>();
        return prop;
    }

    /// <summary>
    /// Fifty units is far beyond the area, which is six across, and ten frames give the presence
    /// check time to notice the move.
    /// </summary>
    private void MoveCat(bool away)
    {
        _game.Scene.FindNamed("Cat")!.Transform.Position = new(away ? 50f : 0f, 0f, 0f);
        _game.RunFrames(10);
    }

    /// <summary>
    /// Vetoes sleep while IsBusy is set, and records in IsRunning which of the two activation
    /// callbacks came last.
    /// </summary>
    private sealed class Oven : Component, IActivationHandler, IDeactivationBlocker
    {
        public bool IsBusy;
        public bool IsRunning = true;

        public void OnActivateObject() => IsRunning = true;

        public void OnDeactivateObject() => IsRunning = false;

        public bool IsCanBeDeactivated() => !IsBusy;
    }
}
