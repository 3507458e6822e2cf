/*
 * Supplies the skeletons, graphs and dormant animators that the animation tests share. Walker
 * builds a skeleton's bones under a new object and adds an animator with the matching graph; the
 * caller adds its solvers and then spawns it.
 */
using Housecat.Engine.Animation.Gaits;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Tests.Animation;

/// <summary>A person and a dog that move by the parameters "speed" and "turn".</summary>
internal static class Figures
{
    /// <summary>
    /// Static fields are set in the order they are written, so the skeletons must stay above the
    /// graphs that are built from them.
    /// </summary>
    public static readonly Skeleton Person = new HumanProportions().ToSkeleton();
    public static readonly Skeleton Dog = new AnimalProportions().ToSkeleton();

    /// <summary>
    /// Walkers of one kind share this graph. A test that needs other states assigns a new graph
    /// instead of changing this one.
    /// </summary>
    private static readonly AnimatorGraph PersonGraph = Steered(Person);
    private static readonly AnimatorGraph DogGraph = Steered(Dog);

    /// <summary>Dormant, so that solvers can be added before it wakes.</summary>
    public static Animator Walker(Skeleton skeleton, SceneObject? parent = null)
    {
        var figure = new SceneObject("Figure", parent);
        skeleton.Build(figure);
        // Any skeleton other than Dog itself gets the person's graph.
        return figure.Add(new Animator { Graph = skeleton == Dog ? DogGraph : PersonGraph, ApplyRootMotion = true });
    }

    private static AnimatorGraph Steered(Skeleton skeleton)
    {
        var walk = Gait.Walk(skeleton, 0.85f) with { StepEvent = "Step" };
        var run = Gait.Run(skeleton, 2) with { StepEvent = "Step" };
        var graph = new AnimatorGraph();
        // Tests that set limb goals in OnIkPass rely on this pass, and one cross-fades to "Moving"
        // by name.
        graph.Layer("Base", hasIkPass: true).State("Moving", GaitTree.Steered("speed", "turn", walk, run));
        return graph;
    }
}
