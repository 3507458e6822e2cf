using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Props.Blenders;
using Housecat.Game.Props.Blenders.Mincers;
using Housecat.Game.Props.Drinks;
using Housecat.Game.Props.Garden;
using Housecat.Game.Props.Liquids;
using Housecat.Game.Props.Trash;
using Housecat.Game.Quests.Tasks.Foods;

namespace Housecat.Game.Tests.Props;

public sealed class BlenderTests
{
    private static readonly Vector3 Bowl = new(0, 0.15f, 1);

    [Fact]
    public void A_tomato_is_minced_into_a_strand_that_the_mouth_carries_whole()
    {
        using var game = new KitchenGame((Blenders.Mincer, 0, 0, 1), (Vegetables.Tomato, 1, 0, 0));
        var task = game.Start(new TaskBlenderTubeCreate());
        var tomato = game.Thing("Tomato");
        ExtrudedTube? strand = null;
        game.Hub.OnBlenderTubeCreated += tube => strand = tube;
        game.Take("Tomato");
        game.DropOn(Bowl);
        game.Player.StandAt(new(0, 0, 0.4f));
        game.Use("Mincer pedal");
        game.RunUntil(() => strand?.CenterFood is not null, withinSeconds: 12);

        Assert.True(task.IsCompleted);
        Assert.False(tomato.SceneObject.IsActiveSelf);
        var bodies = strand!.UsedBlenderProductTags.ConvertAll(body => body.Transform);
        Assert.InRange(bodies.Count, 8, 14);
        Assert.All(bodies, body => Assert.InRange(body.Position.Y, 0, 0.08f));
        game.Player.StandAt(bodies[2].Position.WithY(0) + Vector3.Back * 0.18f)
            .LookAt(bodies[2])
            .Wait(0.5f)
            .Turn(0, 60)
            .StandAt(new(3, 0, 0))
            .Wait(0.5f);
        var mouth = game.The<Mouth>().Transform;
        Assert.All(
            new[] { bodies[0], bodies[^1] },
            end => Assert.True(mouth.InverseTransformPoint(end.Position) is { Y: < -0.02f, Z: < 0.05f })
        );

        game.Player.Drop().Wait(2);
        Assert.All(bodies, body => Assert.True(body.Position.X > 2));
        Assert.All(
            bodies.Zip(bodies.Skip(1)),
            link => Assert.InRange(Vector3.Distance(link.First.Position, link.Second.Position), 0, 0.06f)
        );
    }

    [Fact]
    public void A_long_sausage_is_minced_to_its_end()
    {
        using var game = new KitchenGame((Blenders.Mincer, 0, 0, 1), (Sausages.Salami, 1, 0, 0));
        var task = game.Start(new TaskBlenderTubeCreate());
        game.Take("Salami");
        game.DropOn(Bowl);
        game.Player.StandAt(new(0, 0, 0.4f));
        game.Use("Mincer pedal");
        game.RunUntil(() => task.IsCompleted, withinSeconds: 12);
    }

    [Fact]
    public void Every_link_of_a_strand_of_trash_gives_off_fumes()
    {
        using var game = new KitchenGame(
            (Blenders.Mincer, 0, 0, 1),
            (() => Vegetables.Tomato().Tagged<TrashTag>(), Bowl.X, Bowl.Y, Bowl.Z)
        );
        ExtrudedTube? strand = null;
        game.Hub.OnBlenderTubeCreated += tube => strand = tube;
        game.Player.StandAt(new(0, 0, 0.4f)).Wait(0.5f);
        game.Use("Mincer pedal");
        game.RunUntil(() => strand is not null, withinSeconds: 12);

        Assert.All(
            strand!.UsedBlenderProductTags,
            link => Assert.True(link.SceneObject.FindNamed("Stink")?.IsActiveInHierarchy)
        );
    }

    [Fact]
    public void Reused_strands_are_reported_once_and_become_food_again_and_a_squirt_leaves_none()
    {
        using var game = new KitchenGame((Blenders.Mincer, 0, 0, 1));
        var blender = game.The<BlenderLogic>();
        List<ExtrudedTube> made = [];
        game.Hub.OnBlenderTubeCreated += made.Add;
        Run(0.05f);
        Assert.Empty(made);

        for (var count = 1; count <= 10; count++)
        {
            Run(count % 2 == 0 ? 3 : 1);
            Assert.Equal(count, made.Count);
            game.RunUntil(() => made[^1].CenterFood is not null, withinSeconds: 5);
        }

        void Run(float seconds)
        {
            blender.pressDebug = 1;
            game.RunSeconds(seconds);
            blender.pressDebug = 0;
            game.RunSeconds(2);
        }
    }

    [Fact]
    public void The_fruit_blender_fills_the_mug_on_its_tray()
    {
        using var game = new KitchenGame(
            (() => Blenders.Fruit(), 0, 0, 1),
            (Vegetables.Tomato, 0, 0.15f, 1),
            (() => JuiceMugs.JuiceMug().Renamed("Mug"), 1, 0, 0)
        );
        var task = game.Start(new TaskBlenderFill { _types = [typeof(BlenderTag)], SubTaskCount = 1 });
        game.Take("Mug");
        game.DropOn(new(-0.38f, 0, 1));
        game.Player.StandAt(new(0.3f, 0, 0.5f));
        game.Use("Fruit blender button");
        game.RunSeconds(6);

        Assert.True(task.IsCompleted);
        Assert.True(game.The<WaterMag>() is { IsJuice: true, Volume: > 0.99f });
        Assert.Equal(0, game.The<FruitBlenderLogic>().ButtonHoldDuration);
    }

    [Fact]
    public void A_blended_fruit_that_its_pool_hands_out_again_can_be_picked_up_and_blended_again()
    {
        using var game = new KitchenGame((() => Blenders.Fruit(), 0, 0, 1), (() => FixtureProps.Plot(), 3, 0, 3));
        var fruit = game.The<WateringSurface>().Plants[0].FruitPool.GetFruit();
        fruit.SceneObject.Name = "Fruit";
        fruit.SceneObject.SetActive(true);
        game.The<FruitBlenderLogic>().pressDebug = 1;
        for (var life = 0; life < 2; life++)
        {
            game.Lay("Fruit", new(1, 0.1f, 0));
            game.Take("Fruit");
            game.DropOn(Bowl);
            game.RunUntil(() => !fruit.SceneObject.IsActiveSelf, withinSeconds: 12);
            fruit.Reseter.ResetFruit();
        }
    }

    [Fact]
    public void The_cup_blender_fills_an_empty_cup_to_the_brim_and_stops_when_it_is_lifted()
    {
        using var game = new KitchenGame((() => Blenders.Cup(), 0, 0, 1));
        var (blender, cup, drink) = (game.The<Blender>(), game.The<BlenderCup>(), game.The<LiquidContainer>());
        game.Player.StandAt(new(0, 0, 0.5f)).Wait(1);
        Assert.True(cup.IsCapAttached);
        Assert.True(drink.IsEmpty);
        game.Use("Blender button");
        game.RunSeconds(18);
        Assert.Equal((LiquidContainer.MaxFill, true), (drink.FillAmount, drink.IsHaveLiquid));
        Assert.InRange(blender._razor.AngularVelocity.Y, -50, -5);

        game.Take("Blender cap");
        Assert.False(cup.IsCapAttached);
        game.Player.Turn(120).Drop().Wait(1);
        Assert.True(game.Thing("Blender cap").Transform.Position.Y < 0.1f);
        game.Take("Blender cup");
        Assert.False(blender.IsBlending);
        game.Player.Turn(120).Drop();
        game.Use("Blender button");
        Assert.False(blender.IsBlending);
    }
}
