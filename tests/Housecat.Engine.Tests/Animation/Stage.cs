/*
 * Gives the playback tests a runtime with a tiny hierarchy whose positions are easy to predict. At
 * and Ramp make clips, Animate or Start puts a pose source on Root and spawns it, and AssertA
 * reads the result after some frames.
 */
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.Playback;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Animation;

/// <summary>An object with the children "A" and "B", whose X positions tell what is playing.</summary>
internal sealed class Stage : TestRuntime
{
    public Stage()
    {
        Root = new SceneObject("Root");
        (A, B) = (new SceneObject("A", Root).Transform, new SceneObject("B", Root).Transform);
    }

    public SceneObject Root { get; }
    public Transform A { get; }
    public Transform B { get; }
    public List<string> Events { get; } = [];

    /// <summary>
    /// "A" at 3 gives a clip named "A3".
    /// </summary>
    public static Clip At(float x, string bone = "A") => ClipBuilder.Still($"{bone}{x}", Pose.Rest.Move(bone, x));

    /// <summary>"A" goes from 0 to 1 in a second.</summary>
    public static ClipBuilder Ramp(string name = "Ramp") =>
        new ClipBuilder(name).Key(0, Pose.Rest).Key(1, Pose.Rest.Move("A", 1), Ease.Linear);

    public Animator Animate(AnimatorGraph graph) => Start(new Animator { Graph = graph });

    public Animator Animate(Action<AnimatorLayer> fill)
    {
        var graph = new AnimatorGraph();
        fill(graph.Layer("Base"));
        return Animate(graph);
    }

    /// <summary>
    /// The handler is attached before the spawn, so Events misses nothing from the first frame on.
    /// The source is returned so that calls can be chained.
    /// </summary>
    public T Start<T>(T source)
        where T : PoseSource
    {
        Root.Add(source).OnClipEvent += Events.Add;
        Spawn(Root);
        return source;
    }

    /// <summary>
    /// The tolerance is a little more than the 0.017 that Ramp moves in one frame.
    /// </summary>
    public void AssertA(float x) => Assert.Equal(x, A.LocalPosition.X, 0.02f);
}
