/*
 * Follows garden props from seed to juice: a bed is sown, watered and harvested, and the fruit is
 * blended, poured into a mug and fired from a water gun. The first test plays that whole chain
 * through the cat, and each stage needs the one before it. The others look at single rules,
 * calling the bed's hit methods directly where many waterings are needed, or trying a juicer, a
 * dandelion and a digging place alone.
 */
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Props.Drinks;
using Housecat.Game.Props.Garden;
using Housecat.Game.Props.Insects;
using Housecat.Game.Props.WaterGuns;
using Housecat.Game.Quests.Tasks.Garden;
using Housecat.Game.Quests.Tasks.Shooting;
using Housecat.Game.Sound;

namespace Housecat.Game.Tests.Props;

public sealed class GardenTests
{
    private static readonly Vector3 Bed = new(0, 0, 2);
    private static readonly Vector3 Juicer = new(2, 0, 0);

    /// <summary>
    /// Holds an item over the bed until isDone turns true or the time runs out, then drops it 1.5
    /// to the side of the bed, so that the paws are free for the next step.
    /// </summary>
    private static void HoldOverTheBed(KitchenGame game, string name, Func<bool> isDone, float withinSeconds)
    {
        game.Take(name);
        game.Player.StandAt(Bed + Vector3.Back * 0.6f).LookAt(Bed);
        game.RunUntil(isDone, withinSeconds);
        game.DropOn(new(-1.5f, 0, game.Runtime.Random.Range(0f, 2f)));
    }

    [Fact]
    public void Seeds_are_sown_watered_harvested_juiced_and_shot_from_the_gun()
    {
        using var game = new KitchenGame(
            (() => FixtureProps.Plot(), Bed.X, 0, Bed.Z),
            (() => PouringCans.WateringCan(), -1, 0, 0),
            (JuiceMugs.Juicer, Juicer.X, 0, Juicer.Z),
            (() => JuiceMugs.JuiceMug().Tagged<MagJuiceTag>(), 1, 0, -1),
            (WaterGuns.WaterGun, 0, 0, -2),
            (() => Fixtures.Toy("Target").Tagged<DogTargetTag>(), 4, 0, 4)
        );
        // The tasks start before the first seed falls, because they have to witness the events
        // that they count.
        var grown = game.Start(new TaskPlantGrow { _types = [typeof(TomatoTag)], SubTaskCount = 1 });
        var picked = game.Start(new TaskHarvest { _types = [typeof(TomatoTag)], SubTaskCount = 3 });
        var shot = game.Start(
            new TaskWatergunHit
            {
                _targetTypes = [typeof(DogTargetTag)],
                _magTypes = [typeof(MagJuiceTag)],
                _IsJuiceRequired = true,
                SubTaskCount = 3,
            }
        );
        var (bed, juicer, mug, gun) = (
            game.The<WateringSurface>(),
            game.The<LiquidBlender>(),
            game.The<WaterMag>(),
            game.The<WaterGun>()
        );

        HoldOverTheBed(game, "Tomato seeds", () => bed.SeedsPlanted, withinSeconds: 3);
        // Sowing alone must leave the soil dry; the wet layer shows only after the can has been
        // used.
        Assert.False(bed.WetSoil.Enabled);
        HoldOverTheBed(game, "Watering can", () => bed.CurrentPlant!.Progress == 1, withinSeconds: 10);
        Assert.True(bed.WetSoil.Material.Colour.A > 0.5f);
        Assert.Equal((true, 0), (grown.IsCompleted, picked.SubTaskCompletedCount));
        foreach (var fruit in game.Scene.FindAll<PlantGrowFruit>())
        {
            // The cat stands on the fruit's own side of the bed, at four times the fruit's
            // distance from the centre: a fruit 0.1 to the right is picked from 0.4 to the right.
            game.Player.StandAt((fruit.Transform.Position + (fruit.Transform.Position - Bed) * 3).WithY(0.05f))
                .Interact(fruit)
                .Wait(0.5f);
            game.DropOn(Juicer);
        }
        // Taking the last fruit also clears the bed, and all three have landed in the juicer.
        Assert.Equal((true, false, 3), (picked.IsCompleted, bed.SeedsPlanted, juicer.Fruits.Count));

        game.Take("Juice mug");
        // The mug has to sit in the juicer's socket before Pour can fill it.
        game.DropOn(juicer.WaterMagSocket.Transform.Position);
        game.Player.StandAt(Juicer + Vector3.Left * 0.7f);
        game.Use("Blend");
        // Each fruit is worth 0.25, so three give 0.75.
        Assert.Equal(0.75f, juicer.VolumeTarget);
        game.Use("Pour");
        game.RunUntil(() => mug.Volume >= 1, withinSeconds: 6);
        Assert.True(mug.IsJuice);
        Assert.True(mug.Color.R > mug.Color.B * 2);

        game.Take("Juice mug");
        game.DropOn(gun.Transform.Position);
        Assert.Same(mug, gun.WaterMag);
        game.Player.Interact(gun.Transform.TransformPoint(new(0, 0.03f, -0.1f))).Wait(0.5f);
        game.Player.StandAt(new(4, 0, 2.8f))
            .LookAt(game.Thing("Target").Transform.Position + Vector3.Up * 0.15f)
            .Squeeze(1);
        Assert.True(shot.IsCompleted);
        // A full mug loses only about a hundredth in one second of shooting, and that second must
        // also bring the three hits.
        Assert.InRange(mug.Volume, 0.985f, 0.995f);
    }

    [Fact]
    public void Other_seeds_cannot_replace_a_plant_that_is_being_watered_and_a_bed_bears_again()
    {
        using var game = new KitchenGame((() => FixtureProps.Plot(), Bed.X, 0, Bed.Z));
        var bed = game.The<WateringSurface>();
        for (var cycle = 0; cycle < 3; cycle++)
        {
            bed.OnParticleHit(new() { Source = bed.SeedSprays[0] });
            // Water commits the bed to the first plant; the second spray that follows must change
            // nothing.
            bed.OnWaterHit(1);
            bed.OnParticleHit(new() { Source = bed.SeedSprays[1] });
            Assert.Same(bed.Plants[0], bed.CurrentPlant);

            // Enough hits to ripen the plant without pouring for real; the wait after them lets
            // the fruits settle on their sockets.
            for (var step = 0; step < 310; step++)
                bed.OnWaterHit(1);
            game.RunSeconds(1.5f);
            foreach (var plug in bed.Plants[0].AttachPlugs)
            {
                Assert.InRange(Vector3.Distance(plug.Socket!.Transform.Position, plug.Transform.Position), 0, 0.02f);
                // Moving the socket a metre away stands for picking the fruit. Once all are off,
                // the bed must be empty, or the next cycle couldn't sow again.
                plug.Socket.Transform.Position += Vector3.Right;
            }
            game.RunSeconds(1);
            Assert.Null(bed.CurrentPlant);
        }
    }

    [Fact]
    public void A_fruit_with_two_colliders_is_juiced_once()
    {
        // The added sphere gives the toy a second collider, so the juicer can be touched twice by
        // one fruit.
        using var game = new KitchenGame(
            (JuiceMugs.Juicer, 0, 0, 1),
            (
                () =>
                    Fixtures
                        .Toy()
                        .With(new SphereCollider { Radius = 0.02f })
                        .With(toy => toy.With(new PlantGrowFruit { Center = toy.Transform })),
                0,
                0.15f,
                1
            )
        );
        game.Player.StandAt(new(0, 0, 0.35f)).Wait(0.5f);
        game.Use("Blend");
        // One fruit's worth; counting each collider would give 0.5.
        Assert.Equal(0.25f, game.The<LiquidBlender>().VolumeTarget);
    }

    [Fact]
    public void A_dandelion_keeps_its_seeds_in_the_breeze_and_loses_them_to_a_swipe()
    {
        var task = new TaskDandelion();
        using var game = new PropGame(() => Weeds.Dandelion(), new(0, 0, 0.45f), task);
        game.RunSeconds(8);
        Assert.False(task.IsCompleted);

        game.Player.LookAt(game.Named("Flower")).Hit().Wait(3);

        Assert.True(task.IsCompleted);
        // The stem may lean by about 25 degrees at most after the swipe, since the cosine of that
        // is 0.9.
        Assert.True(game.Named("Flower").Transform.Up.Y > 0.9f);
    }

    [Theory]
    [InlineData(0.4f)]
    [InlineData(0.6f)]
    public void Claws_held_on_the_earth_dig_up_the_treasure(float distance)
    {
        var task = new TaskDigging { ObjectName = "Digging place" };
        using var game = new PropGame(() => Cases.BuriedTreasure(Fishes.Sardine()), new(0, 0, distance), task);

        // The claws stay on the earth while the inner wait runs, so the digging goes on until the
        // task completes or six seconds pass.
        game.Claw(
            new Vector3(0, 0.045f, distance - 0.1f),
            () => game.RunUntil(() => task.IsCompleted, withinSeconds: 6)
        );
        game.RunSeconds(1.5f);

        // The fish must have come up to lie on the ground, neither still buried nor thrown high.
        Assert.InRange(game.Named("Sardine").Transform.Position.Y, 0.03f, 0.12f);
        // The digging sound is a loop, so it has to be stopped when the claws let go.
        Assert.False(game.Hears(nameof(AudioEventSystem.DigLoop)));
    }
}
