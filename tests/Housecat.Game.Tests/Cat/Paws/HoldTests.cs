/*
 * Checks how a paw takes, carries and lets go of a prop, using the cat and cube that PawGame sets
 * up. The tests drive the hold through the player's interact and drop, or by calling the paw's
 * grabber directly. Listeners write short words into one list, so an assertion covers both what
 * was reported and in which order. State on the cube's marker, the grabber and the joint is then
 * compared with those reports.
 */
using Housecat.Engine.Physics.Joints;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Events;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Tests.Cat.Paws;

public class HoldTests
{
    [Fact]
    public void A_take_is_heard_as_one_touch_and_grab_and_a_drop_as_their_end()
    {
        using var game = PawGame.WithCube(out var cube);
        // Both recorders must be attached before the take, since they hear just what happens after
        // they subscribe.
        var (heard, sounds) = (PawGame.Listen(cube), game.Hear());
        var hub = game.Service<EnvironmentEventCollector>();
        hub.OnSurfaceGrabbed += (_, _) => heard.Add("hub grab");
        hub.OnSurfaceReleased += (_, _) => heard.Add("hub release");

        game.Player.Interact().Wait(1).Hit().Wait(1);

        // The hub's word comes before the cube's own "grab" although the cube's listeners
        // subscribed first, so the hub is told earlier in the same take.
        Assert.Equal(["touch", "hub grab", "grab"], heard);
        Assert.Same(game.Sensor, cube.FirstTouchedSurfaceDetector);
        Assert.Same(game.Sensor, cube.FirstGrabbedSurfaceDetector);
        Assert.Same(cube.SceneObject, game.Paw.GrabbedObject);
        Assert.Null(game.Paw.Require<SixAxisJoint>().ConnectedBody);
        Assert.Contains(game.Sounds.BookTake, sounds);

        heard.Clear();
        game.Player.Drop();

        Assert.Equal(["hub release", "release", "detouch"], heard);
        Assert.False(cube.IsGrabbed);
        Assert.False(game.Paw.IsGrabbing);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_prop_that_refuses_at_once_is_left_free_and_its_listeners_hear_things_in_order(bool onTouch)
    {
        using var game = PawGame.WithCube(out var cube);
        // The refusal subscribes before the recorder does, so it releases the cube while the touch
        // or grab is still being announced. The recorder must still hear the full sequence, with
        // the release after the grab.
        if (onTouch)
            cube.OnSurfaceTouch += (paw, _) => paw.Grabber.Release();
        else
            cube.OnSurfaceGrab += (paw, _) => paw.Grabber.Release();
        var heard = PawGame.Listen(cube);

        game.Player.Interact().Wait(0.1f);

        Assert.Equal(["touch", "grab", "release", "detouch"], heard);
        Assert.False(cube.IsGrabbed);
        Assert.False(game.Paw.IsGrabbing);
        Assert.False(ObjectGrabInteractor.IsInProcess);
        Assert.False(cube.SurfaceRigidbodies[0].IsKinematic);
        Assert.Equal(GameLayers.Dynamic, cube.SceneObject.Layer);
    }

    [Fact]
    public void A_prop_handed_to_the_paw_is_carried_from_the_next_frame_until_it_is_destroyed()
    {
        using var game = PawGame.WithCube(out var cube);
        var heard = PawGame.Listen(cube);

        game.Paw.Grab(SurfaceType.Dynamic, cube.SceneObject, 0, null);
        // The call merely asks for the grab. The cube is not held until frames have run.
        Assert.False(cube.IsGrabbed);
        game.RunFrames(2);
        Assert.True(cube.IsGrabbed);
        Assert.True(ObjectGrabInteractor.IsInProcess);

        // Nobody calls for a release here. The paw has to notice that its prop is gone, report the
        // end and clear the shared in-process flag.
        cube.SceneObject.Destroy();
        game.RunFrames(3);
        Assert.Equal(["touch", "grab", "release", "detouch"], heard);
        Assert.False(game.Paw.IsGrabbing);
        Assert.False(ObjectGrabInteractor.IsInProcess);
    }

    [Fact]
    public void The_right_button_squeezes_what_is_held_and_keeps_that_meaning_until_it_comes_up()
    {
        using var game = PawGame.WithCube(out _);
        var poser = game.Paw.PawStatePoser;
        game.Player.Interact().Wait(0.6f);

        game.PressRightButton(0.1f);
        Assert.Equal(
            (1f, TriggerAction.Pressed, GripAction.Pressed),
            (poser.TriggerValue, poser.CurrentTriggerAction, poser.CurrentGripAction)
        );
        // The right button is still down when the cube is dropped. The claws must stay hidden,
        // because this press began as a squeeze.
        game.Player.Drop().Wait(0.2f);
        Assert.Equal(ClawState.Hided, poser.CurrentClawState);

        game.ReleaseRightButton();
        Assert.Equal(
            (0f, TriggerAction.Unpressed, GripAction.Unpressed),
            (poser.TriggerValue, poser.CurrentTriggerAction, poser.CurrentGripAction)
        );
    }

    [Fact]
    public void Closing_the_claws_does_not_end_a_hold()
    {
        using var game = PawGame.WithCube(out var cube);
        // Here the button goes down before the take, so it means claws, and letting it go in
        // mid-hold must leave the cube carried.
        game.PressRightButton();
        game.Player.Interact().Wait(0.6f);
        game.ReleaseRightButton();

        Assert.True(cube.IsCarried);
        Assert.Null(cube.SecondGrabbedSurfaceDetector);
        Assert.Null(game.Paw.Require<SixAxisJoint>().ConnectedBody);
    }
}
