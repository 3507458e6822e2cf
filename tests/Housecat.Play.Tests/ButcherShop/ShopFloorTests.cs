using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Hud.Notes;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.Eggs;
using Housecat.Game.Props.Fires;
using Housecat.Testing.Game;
using Housecat.Toolkit.Painting;
using Housecat.Walkthroughs;
using Housecat.Walkthroughs.ButcherShop;

namespace Housecat.Play.Tests.ButcherShop;

public sealed class ShopFloorTests : IDisposable
{
    private readonly TestGame _game = TestGame.In(SceneType.ButcherShopScene);

    private TestPlayer Player => _game.Player;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_cat_gets_down_between_the_kitchens_fryer_and_the_sacks_beside_it()
    {
        var kitchen = _game.Scene.FindNamed("Kitchen")!.Transform.Position;
        Player
            .StandAt(kitchen + new Vector3(6.2f, 0.32f, 2.8f))
            .WalkTo(kitchen + new Vector3(5.8f, 0, 3.6f), withinSeconds: 3);
    }

    [Fact]
    public void After_a_restart_the_shop_is_as_the_cat_left_it()
    {
        var walkthrough = new ShopWalkthrough(_game);
        while (!_game.Task("Break into the vent").IsCompleted)
            walkthrough.PlayStory(atMost: 1);
        walkthrough.Restart();
        Player.Wait(4);

        var scene = _game.Scene;
        Assert.True(scene.Require<WellcomeBoard>().IsOpen);
        Assert.True(scene.Require<BoardTurner>().Transform.Forward.Z < -0.99f);
        Assert.Empty(scene.FindAll<LitterTag>());
        Assert.Empty(scene.FindAll<SpiderWeb>());
        Assert.All(scene.FindAll<EggStain>(), portrait => Assert.True(portrait._stain.IsActiveSelf));
        Assert.All(
            scene.FindAll<PlasterPigTag>(),
            pig => Assert.True(pig.Require<SimpleWorldspacePaintable>().PaintTexture.Pixels[0].A > 0)
        );
        Assert.True(_game.Find<ArticulationBody>("Showcase pane").JointPosition[0] > 0.6f);

        var kitchen = scene.FindNamed("Kitchen")!.Transform.Position;
        Player
            .StandAt(new(1.3f, 0, 5.6f))
            .WalkAlong(kitchen + new Vector3(1.3f, 0, 1), kitchen + new Vector3(0.8f, 0, 4));
        Assert.All(scene.Require<VentDoor>().killableDoor.Colliders, slats => Assert.False(slats.Enabled));
    }

    [Fact]
    public void Locked_things_stay_locked_until_the_story_asks()
    {
        var walkthrough = new ShopWalkthrough(_game);
        walkthrough.ThrowTinsAtKitchenDoor();
        Assert.Throws<TimeoutException>(() =>
            Player.StandAt(new(1.3f, 0, 5.6f)).WalkTo(new Vector3(1.3f, 0, 7), withinSeconds: 2)
        );

        Assert.Throws<InvalidOperationException>(() => walkthrough.Snatch<BestSalmonTag>(from: new(3.1f, 0, 3.1f)));
        Assert.Throws<InvalidOperationException>(() => walkthrough.Snatch<CashTag>(from: new(5.3f, 0.92f, 3.7f)));
        Assert.Null(_game.Scene.Find<ShowcaseKeyTag>());
    }

    [Fact]
    public void The_cat_door_leads_back_to_the_street() => new ShopWalkthrough(_game).LeaveFor(SceneType.OutsideScene);

    [Fact]
    public void Each_swipe_turns_the_sign_over()
    {
        var board = _game.Scene.Require<WellcomeBoard>();
        Player.StandAt(new(4.85f, 0, 2.6f)).Wait(2).LookAt(board.physicPanel);
        foreach (var isOpen in new[] { true, false, true })
        {
            Player.Hit().Wait(1.5f);
            Assert.Equal(isOpen, board.IsOpen);
        }
    }

    [Fact]
    public void A_tip_names_the_key_for_as_long_as_there_is_something_in_the_mouth()
    {
        var (tip, mouth) = (_game.Scene.Require<MouthfulTip>()._card, _game.Scene.Require<Mouth>());
        Assert.False(tip.IsActiveSelf);

        mouth.MouthAttach(_game.Scene.Require<MouthAttach>());
        Player.Wait(0.5f);
        Assert.True(tip.IsActiveSelf);

        Player.Press(Key.Q);
        Assert.False(tip.IsActiveSelf);
    }

    [Fact]
    public void Hams_hang_until_they_are_swiped_or_taken()
    {
        var hams = _game.Scene.FindAll<HangingHamTag>();
        Player.Wait(10).WalkAlong(new Vector3(2.3f, 0, 3), new Vector3(1.9f, 0, 5.8f)).Wait(3);
        Player.StandAt(new(10, 0, 1)).Wait(5).StandAt(new(0.6f, 0, 4.2f));
        Player.WalkAlong(new Vector3(0.6f, 0, 5.9f)).Wait(3).StandAt(new(1, 0, 5.15f));
        Assert.All(hams, ham => Assert.InRange(ham.Transform.Position.Y, 0.53f, 0.59f));

        Player.Interact(hams[0]).Wait(0.5f).WalkTo(new Vector3(1.6f, 0, 3)).Drop().Wait(2);
        Assert.True(hams[0].Transform.Position is { Y: < 0.15f, Z: < 3.5f });
        Assert.True(hams[1].Transform.Position.Y > 0.5f);
    }

    [Fact]
    public void People_who_brush_past_the_hams_leave_them_hanging()
    {
        var hams = _game.Scene.FindAll<HangingHamTag>();
        var elbow = new SceneObject("Elbow") { Layer = GameLayers.Character };
        var body = elbow.Add(new Rigidbody { IsKinematic = true });
        elbow.Add(new BoxCollider { Size = new(0.2f, 1, 0.2f) });
        elbow.Transform.Position = new(0.4f, 0.6f, 4.2f);
        _game.Scene.Spawn(elbow);
        for (var z = 4.2f; z < 6.2f; z += 0.02f)
        {
            body.MovePosition(new(0.4f, 0.6f, z));
            _game.RunFrames();
        }
        Assert.All(hams, ham => Assert.InRange(ham.Transform.Position.Y, 0.5f, 0.7f));
    }

    [Fact]
    public void An_egg_stains_the_picture_that_it_hits_and_no_other()
    {
        var egg = _game.Scene.FindAll<ButcherEgg>(includeInactive: true)[0];
        egg.SceneObject.SetActive(true);
        egg.Transform.Position = _game.Scene.FindAll<PortraitTag>()[1].Transform.Position;
        _game.RunFrames();
        egg.Require<Breakable>().Break();
        _game.RunFrames(2);

        Assert.Equal(
            [false, true, false],
            _game.Scene.FindAll<EggStain>().Select(picture => picture._stain.IsActiveSelf)
        );
    }

    [Fact]
    public void The_tray_gives_up_an_egg_to_a_paw_carries_the_rest_and_spills_them_when_it_is_upset()
    {
        var tray = _game.Scene.Require<EggTrayDeattacher>();
        var cups = tray.GetAll<ArticulationAttacher>();
        Player
            .StandAt(new(0.8f, 0, 4.05f))
            .Wait(2)
            .Interact(cups[3].KeyAttacher!)
            .Wait(0.5f)
            .StandAt(new(2, 0, 5))
            .Drop()
            .Wait(1);
        Assert.True(cups[3] is { IsKeyAttached: false, KeyAttacher.Transform.Position.X: > 1 });

        Player
            .StandAt(new(0.8f, 0, 4.2f))
            .Interact(cups[3].LockTransform.Position + Vector3.Right * 0.08f)
            .Wait(0.5f)
            .StandAt(new(2, 0, 2.4f))
            .Drop()
            .Wait(2);
        Assert.True(tray.Transform.Position.X > 1);
        Assert.All(
            cups[..3],
            cup => Assert.True(cup is { IsKeyAttached: true, KeyAttacher.Transform.Position.X: > 1 })
        );

        tray.Require<ArticulationBody>().TeleportRoot(new(2, 1, 2), Quaternion.Euler(170, 0, 0));
        Player.Wait(2);
        Assert.All(cups, cup => Assert.False(cup.IsKeyAttached));
        Assert.Contains(cups, cup => cup.KeyAttacher!.Require<Breakable>().IsBreaked);
    }

    [Fact]
    public void An_egg_knocked_off_the_range_lands_fried()
    {
        var egg = _game.Scene.Require<EggSpawner>();
        Player.StandAt(egg.Transform.Position + new Vector3(0, 0.02f, 0.32f)).Wait(2).LookAt(egg).Hit().Wait(2);
        Assert.True(egg.Spawnable is { IsActiveInHierarchy: true, Transform.Position.Y: > -0.01f and < 0.05f });
    }
}
