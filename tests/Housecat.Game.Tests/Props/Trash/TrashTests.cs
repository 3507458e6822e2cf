/*
 * Checks when a trash can counts what falls into it, and that its contents stay inside as it is
 * pushed. Litter gets in by the cat's drop or throw, or by setting a body's position above the
 * can. The outcome is read at three levels: the area's set of objects, the report events and a
 * quest task's completed count. LitteredGame builds the shared scene for the tests that place
 * litter directly.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Props.Trash;
using Housecat.Game.Quests.Tasks.Shopkeeping;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Tests.Props;

public sealed class TrashTests
{
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void A_trash_can_reports_only_trash(bool isTrash, int expected)
    {
        using var game = new Bench(
            () =>
                TrashCans
                    .TrashCan(height: 0.18f)
                    .With(can =>
                    {
                        var tin = Prop.Named("Tin")
                            .Looks(Shapes.Cylinder(0.03f, 0.07f), Palette.Steel)
                            .Body(mass: 0.5f)
                            .Grabbable()
                            .Under(can, new(0.25f, 0, -0.2f));
                        // The tag is the sole difference between the two cases: the tin lands in
                        // the can either way, and only the report depends on it.
                        if (isTrash)
                            tin.Tagged<TrashTag>();
                    }),
            distance: 0.4f
        );
        var (tin, reports) = (game.Find<Rigidbody>("Tin"), 0);
        game.Hub.OnButcherSurfaceTrashed += _ => reports++;

        game.Player.Interact(tin).LookAt(new Vector3(-0.1f, 0.38f, 0.4f)).Wait(0.3f).Drop().Wait(1);

        Assert.Single(game.Find<TrashCanArea>().ObjectsInArea);
        Assert.Equal(expected, reports);
    }

    [Fact]
    public void A_can_that_the_cat_walks_into_goes_along_with_what_was_put_into_it()
    {
        using var game = new Bench(() =>
            TrashCans.TrashCan(height: 0.15f).With(can => Rubbish.Litter().Under(can, new(0.3f, 0, -0.3f)))
        );
        var (litter, can) = (game.Find<Rigidbody>("Paper ball"), game.Find<Rigidbody>("Trash can"));

        // Interacting with the can while holding the litter puts the litter inside.
        game.Player.Interact(litter).Interact(can).Wait(1);
        Assert.Contains(litter.Require<SurfaceMarker>(), game.Find<TrashCanArea>().ObjectsInArea);

        game.Player.Hold(Key.W, 1).Wait(0.5f);
        Assert.True(can.Position.Z > 1.5f, $"{can.Position}");
        // A height near zero shows that the cat pushed the can along and did not climb onto it.
        Assert.InRange(game.Player.Position.Y, 0, 0.02f);
        Assert.Contains(litter.Require<SurfaceMarker>(), game.Find<TrashCanArea>().ObjectsInArea);
    }

    [Theory]
    [InlineData(0.7f)]
    [InlineData(1.2f)]
    public void Litter_thrown_into_a_can_counts_though_it_may_bounce_out_again(float distance)
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(TrashCans.TrashCan(height: 0.18f), 0, 0, distance);
            scene.Put(Rubbish.Litter(), 0, 0, -0.5f);
        });
        var reports = 0;
        // The count follows the event, not the objects present at the end, so a bounce back out
        // does not lower it.
        game.Scene.Find<TrashCanArea>()!.OnSurfaceTrashed += _ => reports++;

        game.Player.Interact(game.Thing("Paper ball").SceneObject)
            .LookAt(new Vector3(0, 0.15f, distance))
            .Throw()
            .Wait(1);

        Assert.Equal(1, reports);
    }

    [Fact]
    public void A_bit_of_litter_counts_as_often_as_it_is_binned()
    {
        // Nine is more than the three binnings, so the task cannot reach its goal before the last
        // of them is counted.
        var task = new TaskButcherSurfaceTrash { SubTaskCount = 9 };
        using var game = LitteredGame(task, "Bone", "Tin");

        foreach (var name in new[] { "Bone", "Bone", "Tin" })
        {
            var litter = game.Scene.FindNamed(name)!.Require<Rigidbody>();
            litter.Position = Vector3.Up * 0.25f;
            game.RunSeconds(0.5f);
            // The same bone can count again only after it has left the can, so each round ends
            // with it one unit to the side.
            litter.Position = Vector3.UnitX;
            game.RunSeconds(0.5f);
        }

        Assert.Equal(3, task.SubTaskCompletedCount);
    }

    [Fact]
    public void Litter_on_top_of_a_full_can_is_in_it()
    {
        var task = new TaskButcherSurfaceTrash { SubTaskCount = 2 };
        using var game = LitteredGame(task, "Bone");
        // The pile is 0.16 tall and starts 0.02 up, which fills the can to about its height of
        // 0.18. It has no TrashTag, so the expected count of 1 comes from the bone alone.
        game.Scene.Spawn(
            Prop.Named("Pile").Looks(Shapes.Cylinder(0.1f, 0.16f), Palette.Steel).Body(mass: 1),
            Vector3.Up * 0.02f,
            Quaternion.Identity
        );

        game.Scene.FindNamed("Bone")!.Require<Rigidbody>().Position = Vector3.Up * 0.22f;
        game.RunSeconds(3);

        Assert.Equal(1, task.SubTaskCompletedCount);
    }

    /// <summary>A can, and that litter beside it.</summary>
    private static FixtureGame LitteredGame(TaskButcherSurfaceTrash task, params string[] litter)
    {
        // The caller owns the game and must dispose of it. The block serves as a floor, and each
        // piece of litter starts at x = 1, outside the can.
        var game = new FixtureGame(
            scene =>
            {
                CatGame.Block(scene, Vector3.Down, new(4, 1, 4));
                scene.Spawn(TrashCans.TrashCan(height: 0.18f), Vector3.Zero, Quaternion.Identity);
                foreach (var name in litter)
                    scene.Spawn(
                        Prop.Named(name)
                            .Looks(Shapes.Cylinder(0.02f, 0.05f), Palette.Steel)
                            .Body(mass: 0.5f)
                            .Tagged<TrashTag>(),
                        Vector3.UnitX,
                        Quaternion.Identity
                    );
            },
            quests: () => [task.AsSideTask()]
        );
        // Lets the scene start up before a test moves anything in it.
        game.RunFrames(5);
        return game;
    }
}
