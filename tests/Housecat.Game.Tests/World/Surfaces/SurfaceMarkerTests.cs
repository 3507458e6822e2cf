/*
 * Checks three duties of SurfaceMarker: weighing and capping the rigidbodies that belong to a
 * prop, tracking which paws touch it, and letting the event hub tell when it reaches or leaves the
 * floor. The first two tests work on bare objects and call the marker directly, while the last
 * moves a cube in a full PawGame.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Events;
using Housecat.Game.Tests.Cat.Paws;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Tests.World.Surfaces;

public class SurfaceMarkerTests
{
    [Fact]
    public void It_weighs_and_caps_its_bodies_but_not_the_separate_ones()
    {
        using var game = new FixtureGame();
        var prop = new SceneObject("Prop");
        prop.Add(new Rigidbody { Mass = 2 });
        var marker = prop.Add<SurfaceMarker>();
        new SceneObject("Handle", prop).Add(new Rigidbody { Mass = 0.5f });
        var lid = new SceneObject("Lid", prop).Add(new Rigidbody { Mass = 1 });
        // A marker of its own takes the lid out of the parent's weight but still caps its speed.
        lid.SceneObject.Add<SurfaceMarker>();
        var loose = new SceneObject("Loose", prop).Add(new Rigidbody { Mass = 4 });
        loose.SceneObject.Add<SeparateRigidbodyTag>();

        game.Spawn(prop);

        // The prop's 2 and the handle's 0.5 count; the lid's 1 and the loose body's 4 do not.
        Assert.Equal(2.5f, marker.SummaryWeight);
        Assert.Equal(10f, lid.MaxVelocity);
        Assert.NotEqual(10f, loose.MaxVelocity);
        Assert.DoesNotContain(loose, marker.SurfaceRigidbodies);
    }

    [Fact]
    public void It_stays_touched_until_both_paws_have_left()
    {
        using var game = new FixtureGame();
        var marker = game.Spawn<SurfaceMarker>();
        var (left, right, stranger) = (new SurfaceDetector(), new SurfaceDetector(), new SurfaceDetector());

        // Left fills the first slot and right the second. The stranger's leaving changes nothing,
        // and when left goes its slot turns null while right stays in the second, so code reading
        // the first slot alone would miss a touch.
        marker.RaiseTouch(left);
        marker.RaiseTouch(right);
        marker.RaiseDeTouch(stranger);
        marker.RaiseDeTouch(left);
        Assert.Equal(
            (true, null, right),
            (marker.IsPawTuched, marker.FirstTouchedSurfaceDetector, marker.SecondTouchedSurfaceDetector)
        );

        marker.RaiseDeTouch(right);
        Assert.False(marker.IsPawTuched);
    }

    [Fact]
    public void The_hub_hears_a_prop_reach_and_leave_the_floor_but_not_the_shelf()
    {
        using var game = PawGame.WithCube(out var cube);
        var (hub, heard) = (game.Service<EnvironmentEventCollector>(), new List<string>());
        hub.OnDynamicObjectOnFloor += marker => heard.Add($"{marker.SceneObject.Name} on");
        hub.OnDynamicObjectLeaveFloor += marker => heard.Add($"{marker.SceneObject.Name} off");

        // The first place is just above the floor and the second on the shelf. Going there must
        // give one off and no further on.
        foreach (var place in new[] { new Vector3(2, 0.02f, 2), PawGame.OnShelf })
        {
            cube.Transform.Position = place;
            game.RunSeconds(0.5f);
        }

        Assert.Equal(["Cube on", "Cube off"], heard);
    }
}
