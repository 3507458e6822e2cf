/*
 * Tries out single fittings of the house one at a time: loose things, the mole cabinet, stairs,
 * paw, tap, flower pot, peephole and big watch. Each test starts its own scene, brings the cat
 * into position, acts by key or paw, lets time run and reads the state of the component concerned.
 * Places are given as world coordinates or as offsets from named objects, so the numbers depend on
 * the layout of the house.
 */
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Hud.Notes;
using Housecat.Game.Props.Aquariums;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.CatHoles;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.FlowerPots;
using Housecat.Game.Props.MoleGames;
using Housecat.Game.Props.Robots;
using Housecat.Game.Quests.ScenePoints.Locks;
using Housecat.Toolkit.Painting;
using Housecat.Walkthroughs;

namespace Housecat.Play.Tests.House;

public sealed class HouseTests
{
    [Fact]
    public void Left_alone_everything_stays_where_it_was_put()
    {
        using var game = TestGame.In(SceneType.GrannyHouseScene);
        // Things that belong to a character, fish and pet robots are left out, because they move
        // by themselves. The rest are stored with their starting positions.
        var things = game
            .Scene.FindAll<GrabbableObject>()
            .Where(thing =>
                thing.GetInParent<ActorAI>() is null
                && thing.Get<AquariumFish>() is null
                && thing.Get<PetRobot>() is null
            )
            .ToDictionary(thing => thing, thing => thing.Transform.Position);

        // Things only stir while the cat is near.
        foreach (
            var place in (Vector3[])
                [new(-3, 0, 2), new(-2.5f, 0, 5), new(7.5f, 0, 3.5f), new(7, 2.8f, 4.5f), new(-2.5f, 2.8f, 1.9f)]
        )
            game.Player.StandAt(place).Wait(2);

        // A thing that has been switched off counts as a stray too, not only one that moved. The 6
        // cm leave room for settling under physics.
        var strays = things.Where(pair =>
            !pair.Key.IsActiveAndEnabled || Vector3.Distance(pair.Value, pair.Key.Transform.Position) > 0.06f
        );
        // Comparing names and positions instead of bare pairs makes a failure say what moved and
        // where it went.
        Assert.Empty(strays.Select(pair => $"{pair.Key.SceneObject.Name} {pair.Key.Transform.Position}"));
        // A completed side task would mean that something counted although nobody had touched it.
        Assert.DoesNotContain(game.Quests.SceneSideTasks, task => task.IsCompleted);
    }

    [Fact]
    public void When_the_moles_time_is_up_the_cat_leaves_the_cabinet_and_reads_how_many_it_got()
    {
        using var game = TestGame.In(SceneType.GrannyHouseScene);
        var cabinet = game.Scene.Require<MoleHunter>();
        var cabinetAt = cabinet.Transform.Position;
        game.Player.StandAt(cabinetAt + new Vector3(0, 0, 0.8f))
            .Interact(cabinetAt + new Vector3(0, 0.2f, 0.2f))
            .Wait(3);
        Assert.True(cabinet.IsGameLaunched);

        game.RunUntil(() => !cabinet.IsGameLaunched, withinSeconds: 70);
        game.RunSeconds(1);

        // The cat strikes at nothing while the game runs, so the message has to report a score of
        // none.
        Assert.StartsWith("Time's up! Not one mole.", game.Scene.Require<InfoPanelHUD>()._messageText.Text);
    }

    [Fact]
    public void The_cat_gets_upstairs_along_the_wall()
    {
        using var game = TestGame.In(SceneType.GrannyHouseScene);
        var player = game.Player.StandAt(new(3.3f, 0, 2.3f));

        // Turning by the difference ends at a heading of 12 degrees whatever the start: from 90 it
        // turns by -78. At that slight angle the cat walks on along the wall instead of straight
        // up.
        player.Turn(12 - player.Movement.Transform.EulerAngles.Y);

        // The time limit is the test: the cat has to be above 2.7 within 4.5 seconds of holding
        // one key.
        player.HoldUntil(Key.W, () => player.Position.Y > 2.7f, withinSeconds: 4.5f);
    }

    [Fact]
    public void In_a_pause_the_paw_neither_throws_nor_drops()
    {
        using var game = TestGame.In(SceneType.GrannyHouseScene);
        var paw = game.Scene.Require<PawControls>()._paw;
        game.Player.StandBy(game.Scene.Require<CatPoopTag>()).Interact().Wait(0.5f);

        game.Player.Press(Key.Escape).Wait(1).Throw().Drop();
        Assert.True(paw.IsGrabbing);

        // The second press closes the pause, and the same drop now works. That shows it was the
        // pause that held it back before.
        game.Player.Press(Key.Escape).Wait(1).Drop();
        Assert.False(paw.IsGrabbing);
    }

    [Fact]
    public void The_tap_wets_the_towel_in_the_sink_and_a_nap_puts_the_house_back_as_it_was()
    {
        using var game = TestGame.In(SceneType.GrannyHouseScene);
        Assert.False(IsTowelWet());
        game.Player.StandAt(game.Scene.FindNamed("Kitchen")!.Transform.Position + new Vector3(4.1f, 0.92f, 4.95f));
        game.Player.Interact(game.Scene.FindNamed("Tap handle")!).Wait(2);
        Assert.True(IsTowelWet());

        // The nap loads the house anew. The towel is looked up by name at each check, so the last
        // one reads the new scene's towel.
        game.Player.StandAt(new(1.26f, 0, 7.2f)).HoldOn(game.Scene.Require<FallAsleepPaw>());
        game.AwaitNextScene();
        Assert.Equal(SceneType.GrannyHouseScene, game.SceneType);
        Assert.False(IsTowelWet());

        // Wet means that at least one pixel of the paint texture is not fully transparent.
        bool IsTowelWet() =>
            game.Find<SimpleWorldspacePaintable>("Tea towel").PaintTexture.Pixels.ToArray().Any(pixel => pixel.A > 0);
    }

    [Fact]
    public void The_rooted_flower_stays_in_its_pot_until_that_is_swiped_to_the_floor()
    {
        using var game = TestGame.In(SceneType.GrannyHouseScene);
        var (pot, plant) = (game.Scene.Require<FlowerPotNew>(), game.Scene.Require<PlantNew>());
        var landing = game.Scene.FindNamed("Landing")!.Transform.Position;
        game.Player.StandAt(landing + new Vector3(0.35f, 0.5f, 5.85f)).Wait(2);
        // Two seconds let physics act on the plant first. Being within 1 cm of the attach point
        // then shows that the pot holds it.
        Assert.InRange(Vector3.Distance(plant.Transform.Position, pot._plantAttachPoint.Position), 0, 0.01f);

        game.Player.LookAt(pot).Hit().Wait(3);
        Assert.True(pot.Require<Breakable>().IsBreaked, $"The pot is at {pot.Transform.Position - landing}.");
        // Measured from the landing's floor, so the plant has to have come down with the pot and
        // not stayed at the height where it stood.
        Assert.InRange(plant.Transform.Position.Y - landing.Y, -0.01f, 0.2f);
    }

    [Fact]
    public void The_peephole_shows_the_porch_to_a_cat_on_the_stool_that_faces_it()
    {
        using var game = TestGame.In(SceneType.GrannyHouseScene);
        var scope = game.Scene.Require<ViewScope>();

        game.Player.StandAt(new(1.8f, 0, 0.9f)).Face(new Vector3(1.8f, 0, 0)).Wait(0.5f);
        // From the floor, facing the right way does not open the view. The jump onto the stool
        // then opens it, and turning 60 degrees away closes it again.
        Assert.False(scope.IsViewScopeActive);
        game.Player.JumpTo(new Vector3(1.8f, 0, 0.25f)).Wait(0.5f);
        Assert.True(scope.IsViewScopeActive);
        game.Player.Turn(right: 60).Wait(0.5f);
        Assert.False(scope.IsViewScopeActive);
    }

    [Fact]
    public void The_big_watch_stays_shut_until_the_story_frees_it_and_then_leads_to_the_secret_room()
    {
        using var game = TestGame.In(SceneType.GrannyHouseScene);
        var cubby = game.Scene.FindNamed("Cubby")!.Transform.Position + new Vector3(0, 0, 0.85f);
        game.Player.StandAt(cubby + Vector3.UnitX * 3).Face(cubby).Hold(Key.W, 3);
        // Three seconds of walking from 3 m away end more than 1.9 m short of the target, so the
        // shut watch stopped the cat.
        Assert.True(game.Player.Position.X > cubby.X + 1.9f);

        var point = game.Quests.ScenePointsInScene.OfType<ScenePointBigWatch>().Single();
        // Frees the watch through its scene point, without playing the story up to there.
        point.ChangeState(1);
        point.RealizeState();
        // The wait gives the watch time to open, and the cat then walks on from where it was
        // stopped, still facing the cubby.
        game.Player.Wait(1.5f).Hold(Key.W, 1.5f);
        game.AwaitNextScene();
        Assert.Equal(SceneType.SecretRoomScene, game.SceneType);
    }
}
