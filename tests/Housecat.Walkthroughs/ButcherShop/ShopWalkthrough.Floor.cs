/*
 * Plays the quest tasks of the shop floor, the show window and the toilet. FloorStep picks an
 * action by task name, and most actions take a thing, stand at a spot that was measured for it,
 * then throw, drop or use it. Coordinates are relative to a room, so moving furniture inside one
 * means adjusting them here. ClimbCounter and Shop also serve the kitchen tasks.
 */
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Cars;
using Housecat.Game.Props.Fires;
using Housecat.Game.Props.Mincers;
using Housecat.Game.Quests.Tasks;
using Housecat.Testing.Game;

namespace Housecat.Walkthroughs.ButcherShop;

// The shop floor, its window and the toilet.
internal sealed partial class ShopWalkthrough
{
    /// <summary>
    /// Gives null for a task that is not played here. Where a helper is called as an argument, as
    /// with FetchKey, it runs in full before the outer call.
    /// </summary>
    private Action? FloorStep(QuestTask task) =>
        task.TaskName switch
        {
            "Open the shop" => () => Player.StandAt(Shop(4.85f, 2.55f)).Wait(2).Interact(Thing("Sign board")),
            "Bin the litter" => () => Until(task, All<LitterTag>(), Bin),
            "Light the garland" => LightGarland,
            "Burn the cobwebs" => BurnCobwebs,
            "Egg the portraits" => () =>
                Until(
                    task,
                    All<SpringCleanKitTag>().Where(thing => thing.Name == "Egg"),
                    egg => EggAPortrait(egg, All<PortraitTag>()[task.SubTaskCompletedCount])
                ),
            "Restyle the pigs" => RestylePigs,
            "Fetch the blue key" => () => Carry(task, FetchKey()),
            "Open the showcase" => () => OpenShowcase(task),
            "Serve a salmon" => ServeSalmon,
            "Dress the window" => () =>
                Until(task, All<WindowFoodHintTag>().Where(thing => thing.Name == "Chicken leg"), Display),
            "Make mince" => Mince,
            "Price the mince" => () => PriceMince(task),
            "Bring down a ham" => () => Player.StandAt(Shop(0.9f, 4.92f)).LookAt(All<HangingHamTag>()[0]).Hit().Wait(1),
            "Mind the till" => () => ClimbCounter().WalkTo(Shop(5.2f, 3.7f)),
            "Free the cake" => () =>
                Take(Thing("Tin")).StandAt(Shop(3.05f, 2.2f)).LookAt(Shop(3.05f, 3.5f, y: 1.2f)).Throw(),
            "Read the small print" => () => WipeNotice(task),
            "Find blue fish 21" => () =>
                EatFish(task, 21, Player.StandAt(Shop(0.8f, 1.9f)).Face(Shop(0, 1.9f)).ClimbTo(1.7f)),
            "Find blue fish 22" => () => EatFish(task, 22, Player.StandAt(In("Toilet", 1.5f, 0.6f))),
            _ => null,
        };

    /// <summary>Fails if something is in the way.</summary>
    public void Snatch<TTag>(Vector3 from)
        where TTag : Component
    {
        Player.StandAt(from);
        Use(The<TTag>());
    }

    private Vector3 Shop(float x, float z, float y = 0) => In("Shop floor", x, z, y);

    /// <summary>
    /// Lets go 15 cm above the can's position so that the litter falls in.
    /// </summary>
    private void Bin(SceneObject litter)
    {
        Take(litter).StandAt(Shop(4.05f, 1.2f));
        PutInto(Thing("Trash can").Transform.Position + Vector3.Up * 0.15f);
    }

    private void LightGarland()
    {
        Player.StandAt(Shop(4.75f, 0.6f)).WalkTo(In("Show window", 0.35f, 0.6f));
        Use("Garland button");
    }

    /// <summary>
    /// The lighter is taken once and stays in the paw for all webs, with a 0.3 second squeeze at
    /// each.
    /// </summary>
    private void BurnCobwebs()
    {
        Take(Thing("Gas lighter"));
        foreach (var web in All<SpiderWeb>())
            Player.StandBy(web).Squeeze(0.3f);
    }

    private void EggAPortrait(SceneObject egg, SceneObject portrait) =>
        Take(egg).StandAt(Shop(1.4f, 3.6f)).LookAt(portrait).Throw().Wait(1);

    /// <summary>Paints two and smashes one.</summary>
    private void RestylePigs()
    {
        // Needs at least three pigs: the first two are painted and the third is thrown.
        var pigs = All<PlasterPigTag>();
        Take(Thing("Paint brush"))
            .StandAt(Shop(7.2f, 0.67f))
            .LookAt(Shop(7.2f, 0.35f, y: 0.35f))
            .Turn(0, -25)
            .Wait(0.6f);
        foreach (var pig in pigs[..2])
        {
            var paint = pig.Require<PaintableProgressDetector>();
            Player.StandAt(pig.Transform.Position.WithY(0) + Vector3.Forward * 0.5f).LookAt(pig);
            // Each stroke turns 30 steps sideways, alternately left and right, and creeps up by 30
            // × 0.05 = 1.5. Progress is checked between strokes, so painting ends after the stroke
            // that reaches a half, or after six.
            for (var stroke = 0; stroke < 6 && paint.Progress < 0.5f; stroke++)
            for (var degree = 0; degree < 30; degree++)
                Player.Turn(stroke % 2 == 0 ? -1 : 1, up: 0.05f);
        }
        // The brush has to be put down before the third pig can be picked up.
        Player.StandAt(Shop(6, 1)).Drop();

        // Away from the table, where its shards would bury what goes into the window next.
        Take(pigs[2]).StandAt(Shop(6.5f, 1)).LookAt(Shop(8.4f, 0.3f, y: 0.6f)).Throw();
    }

    private void WipeNotice(QuestTask task)
    {
        var notice = The<GrimyNoticeTag>().Transform.Position;
        Take(Thing("Sponge")).StandAt(notice.WithY(0) + Vector3.Forward * 0.42f);
        // Wipes in a zigzag. A stroke runs 0.25 m to either side and starts where the last one
        // ended, at heights 0.12, 0.04, -0.04 and -0.12, after which the four rows repeat.
        // Completion is checked only between strokes, each about a second long.
        for (var stroke = 0; stroke < 8 && !task.IsCompleted; stroke++)
        for (var step = -10; step <= 10; step++)
            Player
                .LookAt(notice + new Vector3((stroke % 2 == 0 ? step : -step) * 0.025f, 0.12f - stroke % 4 * 0.08f, 0))
                .Wait(0.05f);
        Player.Drop();
    }

    /// <summary>Returns the way out.</summary>
    private Vector3 FetchKey()
    {
        // The key is reached by three jumps in a row, each starting from where the last one
        // landed.
        Player
            .StandAt(In("Toilet", 1.45f, 1.1f))
            .JumpTo(In("Toilet", 2.02f, 1.1f))
            .JumpTo(In("Toilet", 2.42f, 1.1f))
            .JumpTo(In("Toilet", 2.42f, 1.52f));
        Use(The<ShowcaseKeyTag>()).WalkAlong(In("Toilet", 1.2f, 1.3f), In("Toilet", 0.5f, 0.9f));
        return Shop(7, 1.3f);
    }

    private void OpenShowcase(QuestTask task)
    {
        var key = The<ShowcaseKeyTag>();
        // Stops here with a clear failure if the key is still up high, as this step has no way of
        // climbing to it.
        Check(key.Transform.Position.Y < 1);
        Take(key);
        Unlock(Player.StandAt(Shop(4.3f, 2.5f)), The<ShowcaseAttacherTag>());

        // It is ajar now, and a paw does the rest.
        var pane = Thing("Showcase pane").Transform;
        // The pane moves with each hit, so its point is converted to world space anew each time to
        // keep the aim on it.
        Repeat(
            task,
            times: 4,
            () => Player.StandAt(Shop(4.3f, 3)),
            () => Player.LookAt(pane.TransformPoint(new(0.32f, 0.3f, 0))).Hit().Wait(0.4f)
        );
    }

    /// <summary>
    /// Goes up in two jumps, by way of z = 3.1, and returns the player so that callers can go on
    /// from the top.
    /// </summary>
    private TestPlayer ClimbCounter() =>
        Player.StandAt(Shop(5.6f, 2.5f)).JumpTo(Shop(5.6f, 3.1f)).JumpTo(Shop(5.6f, 3.7f));

    private void ServeSalmon()
    {
        // Not the one that the hint points at.
        Player.StandAt(Shop(3.65f, 3.1f));
        // Taken before climbing, so the fish is already held when the player goes up to the
        // cutting spot.
        Use(All<BestSalmonTag>()[1]);
        ClimbCounter();
        PutInto(Thing("Cutting spot").Transform.Position);
    }

    private void Display(SceneObject food) =>
        Take(food).StandAt(Shop(6.1f, 0.5f)).WalkTo(In("Show window", 1.7f, 0.6f)).Drop();

    private void Mince()
    {
        var blender = Game.Scene.Require<BlenderLogic>();
        ExtrudedTube? strand = null;
        // Subscribed before the pedal is pressed, so that the tube made by this run is not missed.
        blender.OnTubeCreated += made => strand = made;
        Take(All<MincerHintTag>().First(thing => thing.Name == "Stewing meat"))
            .StandAt(Shop(6.65f, 1.7f))
            .JumpTo(Shop(6.65f, 2.3f))
            .JumpTo(Shop(6.65f, 2.85f))
            .WalkTo(Shop(7.52f, 2.85f));
        PutInto(blender.Transform.Position + Vector3.Up * 0.4f, from: 0.4f);
        Player.StandAt(Shop(7.55f, 1.55f));
        Use("Mincer pedal");
        // Until the tube is made, strand is null and the condition is simply false. After that it
        // still waits for the tube to have its CenterFood, 15 seconds in all.
        Game.RunUntil(() => strand?.CenterFood is not null, withinSeconds: 15, "the mince");
    }

    private void PriceMince(QuestTask task)
    {
        // Read before the gun is fetched; the standing place and the aim are both worked out from
        // it.
        var mince = The<BlenderProductTag>().Transform.Position;
        Take(Thing("Price gun"))
            .StandAt(mince.WithY(0) + new Vector3(-0.1f, 0, -0.8f))
            .LookAt(mince + Vector3.Left * 0.1f)
            .Wait(3);
        // Walks forward with the gun held out until the task completes, and gives up after 2
        // seconds.
        Player.HoldUntil(Key.W, () => task.IsCompleted, withinSeconds: 2);
    }
}
