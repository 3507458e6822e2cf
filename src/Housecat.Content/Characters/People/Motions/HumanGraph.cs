using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.Gaits;
using Housecat.Engine.Animation.Playback;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Walking;
using static Housecat.Content.Characters.People.Motions.HumanPoses;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.People.Motions;

/// <summary>The animator that every person has: standing, walking, running, striking, gestures and a face.</summary>
public static class HumanGraph
{
    public const string FreeForInteraction = nameof(FreeForInteraction);

    private const string AttackTime = "AttackMotionTime";

    /// <param name="posture">How the person stands; the gaits bring their own.</param>
    /// <param name="addOwnStates">Given the base layer.</param>
    public static AnimatorGraph Build(Pose posture, Gait walk, Gait run, Action<AnimatorLayer>? addOwnStates = null)
    {
        var graph = new AnimatorGraph();
        var body = graph.Layer(SharedAnimatorLayers.Base);
        var steps = GaitTree.Steered(MovementAnimator.SpeedParameter, MovementAnimator.DirectionParameter, walk, run);
        body.State(HumanClips.Idle(walk.Skeleton, posture)).Tagged(FreeForInteraction);
        body.State(MovementAnimator.LeftLegState, steps).Tagged(FreeForInteraction);
        body.State(MovementAnimator.RightLegState, steps).OffsetBy(0.5f).Tagged(FreeForInteraction);
        body.State(HumanClips.Attack(walk.Skeleton, posture)).ScrubbedBy(AttackTime);
        body.State(HumanClips.Knockout(walk.Skeleton, posture));
        addOwnStates?.Invoke(body);

        graph.Layer("Breathing").State(HumanClips.Breathing());
        AddOverlay(graph, SharedAnimatorLayers.UpperBody, Spine, HumanClips.WaveToCat())
            .State(
                "ThreatCat",
                BlendTree.Along(SharedAnimations.Stoop, (0, HumanClips.ThreatCat(0)), (1, HumanClips.ThreatCat(42)))
            );
        AddOverlay(graph, SharedAnimatorLayers.RightHand, RightUpperArm).State("CanInHand", CanInHand());
        AddOverlay(graph, SharedAnimatorLayers.Face, Jaw, FaceClips.Emotions());
        AddOverlay(graph, SharedAnimatorLayers.Head, Spine, FaceClips.Chewing(), HumanClips.Puke());
        return graph;
    }

    /// <summary>For a person whose own states are plain clips.</summary>
    public static AnimatorGraph Build(Pose posture, Gait walk, Gait run, params Clip[] own) =>
        Build(posture, walk, run, body => Array.ForEach(own, clip => body.State(clip)));

    /// <summary>For a person who only ever turns on the spot, and so needs no gait of their own.</summary>
    public static AnimatorGraph Loitering(Skeleton skeleton, Pose posture, params Clip[] own) =>
        Build(posture, Gait.Walk(skeleton, 0.7f), Gait.Run(skeleton, 1.5f), own);

    /// <summary>A layer over one branch of the body, which shows nothing until an action gives it weight.</summary>
    public static AnimatorLayer AddOverlay(AnimatorGraph graph, string name, string branch, params Clip[] clips)
    {
        var layer = graph.Layer(name, weight: 0, BoneMask.Of(branch));
        layer.State("None");
        foreach (var clip in clips)
            layer.State(clip);
        return layer;
    }

    /// <summary>During a swing it keeps only the grip, and leaves the arm to the layer below.</summary>
    private static BlendTree CanInHand()
    {
        var shaking = new ClipBuilder("Brandish").Over(Brandish).Sway(RightArm(4, 0, 7)).Loop(0.6f);
        var grip = ClipBuilder.Still("Grip", RightFist);
        return BlendTree.Along(AttackTime, (0, shaking), (0.2f, grip), (0.85f, grip), (1, shaking));
    }
}
