/*
 * Plays a cat that carries a price gun, and checks where stickers end up, how many are stuck at
 * once and what they stay attached to. In each test a scene is built in code, the gun is put one
 * unit ahead and taken, and after a three-second wait it is pressed against a target or swung. The
 * results are read back from the scene's Sticker components whose IsStickered is set, so stickers
 * that are not stuck are left out.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Engine.Physics;
using Housecat.Game.Events;
using Housecat.Game.Props.Mincers;
using Housecat.Game.Props.Stickers;
using Housecat.Game.Quests.Tasks.Shopkeeping;

namespace Housecat.Game.Tests.Props;

public sealed class StickerTests
{
    [Fact]
    public void A_price_gun_walked_into_a_wall_leaves_a_sticker_each_time_and_reuses_the_oldest()
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(PriceGuns.PriceGun(), 0, 0, 1);
            CatGame.Block(scene, new(0, 0, 2.5f), new(8, 1, 1));
        });
        var hits = new List<RaycastHit>();
        game.Service<EnvironmentEventCollector>().OnStickerSticked += hits.Add;
        var player = game.Take(game.Thing("Price gun")).LookAt(new Vector3(0, 0.35f, 9)).Wait(3);

        // Each round takes a new spot 0.2 further along the wall and holds W only until the next
        // hit is reported. With i = 3 the wait ends at the fourth hit, so one approach accounts
        // for one sticker.
        for (var i = 0; i < 10; i++)
            player.Before(new(i * 0.2f, 0.35f, 2), 0.7f).Wait(0.5f).HoldUntil(Key.W, () => hits.Count > i);

        var stuck = game.Scene.FindAll<Sticker>().Where(sticker => sticker.IsStickered).ToList();
        // Ten hits leave seven stickers, so three of the hits must have moved a sticker that was
        // already on the wall.
        Assert.Equal((10, 7), (hits.Count, stuck.Count));
        // The wall is one deep around z = 2.5, so its near face lies at 2 and a sticker may stand
        // off it by at most 0.02.
        Assert.All(stuck, sticker => Assert.InRange(sticker.Transform.Position.Z, 1.98f, 2));
        Assert.All(stuck, sticker => Assert.Equal("3$", sticker.costLabel.Text));
    }

    [Fact]
    public void A_sticker_goes_with_the_loose_thing_that_it_is_on_and_ends_the_task()
    {
        var task = new TaskStickerOnBlenderProduct();
        using var game = PaintGames.With(
            task,
            scene =>
            {
                scene.Put(PriceGuns.PriceGun(), 0, 0, 1);
                scene.Put(
                    Prop.Named("Crate")
                        .Looks(Shapes.Block(0.6f, 0.5f, 0.4f), Palette.Oak)
                        .Body(20)
                        .Tagged<BlenderProductTag>(),
                    0,
                    0,
                    2.2f
                );
            }
        );
        // Searches afresh at each call, because no sticker is stuck until the gun touches the
        // crate; null means not yet.
        Sticker? Stuck() => game.Scene.FindAll<Sticker>().FirstOrDefault(sticker => sticker.IsStickered);
        var crate = game.Thing("Crate");
        game.Take(game.Thing("Price gun"))
            .LookAt(new Vector3(0, 0.35f, 9))
            .Wait(3)
            .Before(new(0, 0.35f, 2), 0.7f)
            .HoldUntil(Key.W, () => Stuck() is not null);
        game.Player.StandAt(Vector3.Zero).Wait(0.2f);
        // Keeping the sticker's place in the crate's own space lets the last check compare
        // positions after the crate has moved.
        var place = crate.Transform.InverseTransformPoint(Stuck()!.Transform.Position);

        crate.Rigidbody.Velocity = new(3, 0, 0);
        game.Player.Wait(1.5f);

        Assert.True(task.IsCompleted);
        Assert.True(crate.Transform.Position.X > 0.2f);
        Assert.Equal(0, Vector3.Distance(crate.Transform.TransformPoint(place), Stuck()!.Transform.Position), 0.002f);
    }

    [Fact]
    public void A_swipe_labels_even_a_light_thing_that_would_slide_away_from_the_nose()
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(PriceGuns.PriceGun(), 0, 0, 1);
            scene.Put(Prop.Named("Salami").Looks(Shapes.Cylinder(0.05f, 0.3f), Palette.Coral).Body(1), 0, 0, 3);
        });
        var salami = game.Thing("Salami");
        game.Take(game.Thing("Price gun"))
            .Wait(3)
            .StandBy(salami.SceneObject)
            .LookAt(salami.SceneObject)
            .Hit()
            .Wait(0.5f);

        var stuck = game.Scene.FindAll<Sticker>().Single(sticker => sticker.IsStickered);
        Assert.True(stuck.Transform.IsWithin(salami.Transform));
    }

    [Fact]
    public void A_swipe_labels_the_furniture_that_the_cat_looks_at()
    {
        var spot = new Vector3(0.5f, 0.4f, 2);
        using var game = new CatGame(scene =>
        {
            scene.Put(PriceGuns.PriceGun(), 0, 0, 1);
            CatGame.Block(scene, new(0, 0, 2.5f), new(8, 1, 1));
        });

        game.Take(game.Thing("Price gun")).Wait(3).Before(spot, 0.7f).Hit().Wait(0.5f);

        Assert.Contains(
            game.Scene.FindAll<Sticker>(),
            sticker => sticker.IsStickered && Vector3.Distance(sticker.Transform.Position, spot) < 0.04f
        );
    }
}
