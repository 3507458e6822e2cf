/*
 * Runs food through a kitchen mincer and checks the strand that comes out. Tests listen to
 * OnBlenderTubeCreated for the ExtrudedTube, or watch the task, and then inspect its linked
 * bodies, fumes or centre food. Three tests work the pedal as a player would, while the reuse test
 * drives BlenderLogic directly.
 */
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Props.Mincers;
using Housecat.Game.Props.Trash;
using Housecat.Game.Quests.Tasks.Foods;

namespace Housecat.Game.Tests.Props;

public sealed class MincerTests
{
    /// <summary>
    /// Sits over the mincer, which every test places at z = 1, so food dropped here falls into it.
    /// </summary>
    private static readonly Vector3 Bowl = new(0, 0.15f, 1);

    [Fact]
    public void A_tomato_is_minced_into_a_strand_that_the_mouth_carries_whole()
    {
        using var game = new KitchenGame((Mincers.Mincer, 0, 0, 1), (Vegetables.Tomato, 1, 0, 0));
        var task = game.Start(new TaskBlenderTubeCreate());
        var tomato = game.Thing("Tomato");
        ExtrudedTube? strand = null;
        game.Hub.OnBlenderTubeCreated += tube => strand = tube;
        game.Take("Tomato");
        game.DropOn(Bowl);
        game.Player.StandAt(new(0, 0, 0.4f));
        game.Use("Mincer pedal");
        // Waits for CenterFood as well as for the report; the null-conditional keeps the wait
        // going until both exist.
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
        // With the cat about three metres from the mincer, a link left behind would be far outside
        // half a metre.
        Assert.All(bodies, body => Assert.InRange(Vector3.Distance(body.Position, mouth.Position), 0, 0.5f));

        game.Player.Drop().Wait(2);
        Assert.All(bodies, body => Assert.True(body.Position.X > 2));
        // Pairs each link with the next, so 8 bodies give 7 gaps, and a gap over 0.06 means the
        // strand has come apart.
        Assert.All(
            bodies.Zip(bodies.Skip(1)),
            link => Assert.InRange(Vector3.Distance(link.First.Position, link.Second.Position), 0, 0.06f)
        );
    }

    [Fact]
    public void A_long_sausage_is_minced_to_its_end()
    {
        using var game = new KitchenGame((Mincers.Mincer, 0, 0, 1), (Sausages.Salami, 1, 0, 0));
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
            (Mincers.Mincer, 0, 0, 1),
            (() => Vegetables.Tomato().Tagged<TrashTag>(), Bowl.X, Bowl.Y, Bowl.Z)
        );
        ExtrudedTube? strand = null;
        game.Hub.OnBlenderTubeCreated += tube => strand = tube;
        game.Player.StandAt(new(0, 0, 0.4f)).Wait(0.5f);
        game.Use("Mincer pedal");
        game.RunUntil(() => strand is not null, withinSeconds: 12);

        // A link with no Stink object yields null, which Assert.True rejects just as it rejects
        // false.
        Assert.All(
            strand!.UsedBlenderProductTags,
            link => Assert.True(link.SceneObject.FindNamed("Stink")?.IsActiveInHierarchy)
        );
    }

    [Fact]
    public void Reused_strands_are_reported_once_and_become_food_again_and_a_squirt_leaves_none()
    {
        using var game = new KitchenGame((Mincers.Mincer, 0, 0, 1));
        var blender = game.The<BlenderLogic>();
        List<ExtrudedTube> made = [];
        game.Hub.OnBlenderTubeCreated += made.Add;
        // A squirt this short must report nothing, so the counts below start from zero.
        Run(0.05f);
        Assert.Empty(made);

        for (var count = 1; count <= 10; count++)
        {
            // Odd rounds press for 1 second and even ones for 3, and each must add exactly one
            // report.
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
}
