using Housecat.Content.Locations.Garage;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.Props.Cars;
using Housecat.Game.Props.Cranes;
using Housecat.Game.Props.Ropes;
using Housecat.Game.World.Surfaces;
using Housecat.Testing;
using Housecat.Toolkit.Extensions;
using Housecat.Walkthroughs;
using Housecat.Walkthroughs.Garage;

namespace Housecat.Play.Tests.Garage;

public sealed class GarageStoryTests
{
    /// <summary>Once with everybody awake, and once with peace and a restart after each task.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_task_can_be_done_in_story_order_and_the_wreck_stays(bool restartsAfterEach)
    {
        using var game = TestGame.In(SceneType.GrannyGarageScene, isDrawn: restartsAfterEach);
        var walkthrough = new GarageWalkthrough(game) { AreMindsAwake = !restartsAfterEach };

        walkthrough.PlayStory(restartsAfterEach);
        walkthrough.Restart();
        game.Player.Wait(3);

        var (car, lift) = (game.Scene.Require<CarLogic>(), game.Scene.Require<EngineLiftLogic>());
        var wreck = Bay.CarPlace + Vector3.Right * CarLogic.DriveDistance;
        Assert.Equal(GarageStory.CarSteps, car.CarProgress);
        Near.Equal(wreck, car._carRB.Transform.Position);
        Near.Equal(wreck, car.Transform.Position);
        Near.Equal(lift._engineTarget.Position, lift._engine.Position);
        Assert.True(car._crashedGate.IsActiveSelf);
        Assert.False(car._wholeGate.IsActiveSelf);
        Assert.True(game.Scene.Require<StreetLockTag>().Require<ArticulationAttacher>().IsKeyAttached);
        Assert.Equal(1, game.Scene.Require<RollersTag>().Require<Rope>().StateIndex);
        walkthrough.LeaveFor(restartsAfterEach ? SceneType.GrannyHouseScene : SceneType.OutsideScene);
        Assert.Equal("", string.Join('\n', game.LateShaders));
    }

    [Fact]
    public void Nothing_that_can_be_done_only_once_is_there_before_its_chapter()
    {
        using var game = TestGame.In(SceneType.GrannyGarageScene);
        game.Player.Wait(1);

        Assert.Empty(
            Utilities.FindObjectsByTag([
                typeof(HouseKeyTag),
                typeof(WheelTag),
                typeof(EngineLiftTag),
                typeof(SawTag),
                typeof(ScrewdriverTag),
                typeof(LoosePlateTag),
                typeof(LooseMirrorTag),
                typeof(PigeonTag),
                typeof(StreetKeyTag),
            ])
        );
    }

    [Fact]
    public void A_wire_in_the_fuse_box_stays_there_when_the_cat_is_caught_before_it_has_the_other()
    {
        using var game = TestGame.In(SceneType.GrannyGarageScene);
        var walkthrough = new GarageWalkthrough(game);
        walkthrough.SkipTo("Mend the fuse box");
        walkthrough.NextTask();
        Sockets().Last().AttachKey();
        game.Player.Wait(1);

        walkthrough.Restart();
        game.Player.Wait(1);
        Sockets().Single(socket => !socket.IsKeyAttached).AttachKey();
        game.Expect("Mend the fuse box");

        IEnumerable<RigidbodyAttacher> Sockets() =>
            game.Scene.FindAll<WireSocketTag>().Select(tag => tag.Require<RigidbodyAttacher>());
    }

    [Fact]
    public void Every_side_task_can_be_done()
    {
        using var game = TestGame.In(SceneType.GrannyGarageScene);

        new GarageWalkthrough(game).PlaySideTasks();
    }

    [Fact]
    public void A_full_wheel_shows_its_place_on_the_axle_after_a_restart_too()
    {
        using var game = TestGame.In(SceneType.GrannyGarageScene);
        game.Quests.SkipTo(game.Task("Put the wheel on"));
        var walkthrough = new GarageWalkthrough(game);
        walkthrough.Restart();
        walkthrough.NextTask();

        var wheel = game.Find<SurfaceMarker>("Spare wheel");
        game.Player.StandBy(wheel).Interact();
        Assert.True(wheel.Require<AttacherHologram>().IsActive);
    }
}
