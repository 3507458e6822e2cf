/*
 * Plays the house tasks that need water, the aquarium or a pot. WaterStep picks the action by task
 * name, and the actions lean on a few helpers: RunCooler and SetTap bring a flow to a wanted
 * state, and ClimbAquarium gets the player up to the fish. Some actions end with Game.Expect,
 * which gives the task a few seconds to complete.
 */
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Aquariums;
using Housecat.Game.Props.Liquids.Streams;
using Housecat.Game.Quests.Tasks;
using Housecat.Testing.Game;

namespace Housecat.Walkthroughs.House;

internal sealed partial class HouseWalkthrough
{
    private Action? WaterStep(QuestTask task) =>
        task.TaskName switch
        {
            "Leave the tap running" => () => SetTap(isOn: true),
            "Drain the cooler" => RunCooler,
            "Fill a mug" => () => FillMug(task),
            "Feed the fish" => () => FeedFish(task),
            "Go fishing" => CatchFish,
            "Rescue the lost fish" => RescueFish,
            "Wet a paw" => WetPaw,
            "Boil some water" => () => BoilTea(task),
            "Repot a flower" => Repot,
            _ => null,
        };

    /// <summary>
    /// The handle is used only if the flow differs from the wanted state, so asking for what is
    /// already so leaves the tap alone.
    /// </summary>
    private void SetTap(bool isOn)
    {
        Player.StandAt(In("Kitchen", 4.1f, 4.95f, Worktop));
        if (The<FaucetFlowTag>().Require<LiquidFlow>().IsDrawn != isOn)
            Use("Tap handle");
    }

    private void RunCooler()
    {
        Player.StandAt(In("Kitchen", 1.8f, 0.88f));
        if (!The<CoolerColdFlowTag>().Require<LiquidFlow>().IsDrawn)
            Use("Cold paddle");
    }

    /// <summary>
    /// The cooler runs before the mug is fetched, so the stream is there to aim at. The mug is the
    /// one nearest to where the player has just stood, so moving that StandAt can change which mug
    /// is taken.
    /// </summary>
    private void FillMug(QuestTask task)
    {
        RunCooler();
        Player.StandAt(In("Kitchen", 0.75f, 3.2f));
        Use(All<WaterToMugHintTag>().MinBy(mug => Vector3.Distance(mug.Transform.Position, Player.Position))!)
            .StandAt(In("Kitchen", 1.8f, 0.88f));
        // As a player does, with the stream in the crosshair: the mug is then a paw's width to the right of it.
        var stream = The<CoolerColdFlowTag>().Transform.Position + Vector3.Down * 0.08f;
        // Walking forward changes the angle to the stream, hence the second LookAt.
        Player.LookAt(stream).Hold(Key.W, 0.5f).LookAt(stream);
        Game.Expect(task.TaskName, withinSeconds: 8);
    }

    private TestPlayer ClimbAquarium() =>
        Player
            .StandAt(In("Living room", 1.05f, 3.65f))
            .JumpTo(In("Living room", 0.6f, 3.65f))
            .Land()
            .Wait(0.3f)
            .JumpTo(In("Living room", 0.28f, 3.65f));

    private void FeedFish(QuestTask task)
    {
        Take(The<FoodFishHintTag>());
        ClimbAquarium()
            .WalkTo(In("Living room", 0.26f, 3.8f), within: 0.05f)
            .LookAt(In("Living room", 0.39f, 3.19f, y: 0.8f))
            .Wait(0.3f)
            .Hit();
        Game.Expect(task.TaskName, withinSeconds: 6);
    }

    private void CatchFish()
    {
        ClimbAquarium();
        // Tries up to 30 times and stops once something is held; the fish is looked up afresh for
        // each try.
        for (var tries = 0; tries < 30 && Held is null; tries++)
            Player.Interact(The<AquariumFish>()).Wait(0.2f);
        if (Game.Input.IsPointerCaptured)
            Player.Turn(right: -120, up: 40);
    }

    private void RescueFish()
    {
        Take(The<LostFishTag>());
        ClimbAquarium().LookAt(In("Living room", 0.39f, 3.19f, y: 0.9f)).Wait(0.5f).Drop();
    }

    private void WetPaw()
    {
        RunCooler();
        Player.Wait(2).LookAt(The<CoolerColdFlowTag>().Transform.Position + Vector3.Down * 0.07f).Squeeze(1);
    }

    private void BoilTea(QuestTask task)
    {
        // Kept in a local so that the mug goes onto the same ring that gets lit.
        var hob = NearestGasRing;
        Player.StandAt(In("Kitchen", 3.05f, 4.95f, Worktop));
        Use("Mug of tea");
        PutInto(hob);
        Light(hob);
        Game.Expect(task.TaskName, withinSeconds: 10);
    }

    private void Repot()
    {
        Player.StandAt(In("Landing", 1.25f, 1.2f)).Interact(Thing("Stem")).Wait(1);
        DropOn(Thing("Empty pot").Transform.Position, Vector3.Back);
    }
}
