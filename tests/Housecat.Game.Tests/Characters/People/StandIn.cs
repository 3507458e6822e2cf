/*
 * Builds a human design out of the granny's proportions, body and face, with an animator graph in
 * which every state added by name holds the rest pose. Such states matter only through their
 * names, lengths and events. Design hands Graph to a shared cache, and Graph adds the plain states
 * from Poses, then those with events, then a separate layer for the upper body.
 */
using Housecat.Content.Characters.Granny;
using Housecat.Content.Characters.People;
using Housecat.Content.Characters.People.Motions;
using Housecat.Content.Kit;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Gaits;
using Housecat.Engine.Animation.Playback;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;

namespace Housecat.Game.Tests.Characters.People;

/// <summary>The shared human rig with a still pose for each state that the other people's actions ask for.</summary>
internal static class StandIn
{
    /// <summary>Seconds into its clip.</summary>
    public const float ThrowRelease = 1f;

    /// <summary>
    /// Each name becomes a one-second clip without events. A state whose event an action waits for
    /// belongs in Graph instead, with its event time.
    /// </summary>
    private static readonly string[] Poses =
    [
        "SharpingKnifeComplete",
        "CleaningTable",
        "CleaningTable 2",
        "StudingPicture",
        "EatingMeat",
        "Sweeting",
        "LookAround",
        "IdleToPose",
        "SitIdle",
        "SitDrink",
        "LookAtPosters",
        "CarPartRepaired",
        "CarDestroyed",
        "Mechanic Sit",
        "Mechanic Stay To Sit",
        "Mechanic Sit To Stay",
        "Swipe",
        "LookAtCrate",
        "Beat Nail Start",
        "Beat Nail",
        "Beat Nail Miss",
        "Beat Nail End",
    ];

    public static HumanDesign Design =>
        Shared<HumanDesign>.Get(
            nameof(StandIn),
            () => new(GrannyFigure.Proportions, GrannyFigure.Body(), GrannyFigure.Face, Graph())
        );

    private static AnimatorGraph Graph()
    {
        var bones = GrannyFigure.Skeleton;
        ClipBuilder Still(string name) => new ClipBuilder(name, bones).Key(0, Pose.Rest);

        var graph = HumanGraph.Build(
            Pose.Rest,
            Gait.Walk(bones, 0.8f),
            Gait.Run(bones, 1.8f),
            body =>
            {
                foreach (var name in Poses)
                    body.State(Still(name).Once(1));
                // Event times are seconds into the clip and must lie within its length, as 0.25
                // does in this loop of 0.5 and 1.7 in the clips of 2.
                body.State(Still("SharpingKnife").Event(0.25f, "OnKnifeSharp").Loop(0.5f));
                body.State(Still("ShakeOff").Event(0.7f, "ShakeOff").Once(1));
                body.State(Still("Smoke").Event(0.7f, "BreathOut").Once(1));
                body.State(Still("Throw").Event(ThrowRelease, "ThrowKey").Once(2));
                body.State(Still("Drink").Event(0.7f, "BottleOut").Event(1.7f, "BottleIn").Once(2));
                body.State(Still("BookAndCar").Event(0.7f, "BookOut").Event(1.7f, "BookIn").Once(2));
            }
        );
        // At weight 0 the layer leaves the pose alone until something raises it. The petting test
        // expects 0 again after an interruption.
        graph.Layer("BodyTop", weight: 0, BoneMask.Of(HumanBone.Spine)).State(Still("TalkWithCat").Loop(1));
        return graph;
    }
}
