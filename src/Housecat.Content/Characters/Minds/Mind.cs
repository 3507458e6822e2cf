using Housecat.Engine.Injection;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Planning;

namespace Housecat.Content.Characters.Minds;

/// <summary>
/// An actor's brain, with its senses and action sets. The body's modules go anywhere below <see cref="Root"/>.
/// </summary>
public sealed class Mind
{
    private readonly FactBook _facts;
    private readonly ActorInitializer _initializer;
    private readonly SceneObject _senses;
    private readonly StateCombiner _combiner;

    public Mind(FactBook facts, ActorPersonality personality)
    {
        _facts = facts;
        Root = new SceneObject("Brain", new SceneObject(personality.ToString()));
        Root.Add<InjectionScope>();
        _initializer = Root.Add<ActorInitializer>();
        Brain = Root.Add(new ActorAI { actorPersonality = personality });
        Root.Add<ActorDebugDumper>();
        Root.Add<ActorBlackboard>();
        Root.Add<ActorTimersManager>();
        _combiner = Root.Add<StateCombiner>();
        _senses = new SceneObject("Senses", Root);
    }

    public SceneObject Root { get; }

    public ActorAI Brain { get; }

    /// <summary>Joins the actors of a scene. Body, senses and sets must be complete.</summary>
    public void Enter(Scene scene)
    {
        var cast = scene.FindAll<ActorsContainer>(includeInactive: true).FirstOrDefault();
        var isFirst = cast is null;
        cast ??= NewCast();
        cast.availableStates = [.. cast.availableStates.Union([_facts.Names])];
        Root.Transform.Root.SetParent(cast.Transform, keepWorldPose: false);
        if (isFirst)
            scene.Spawn(cast.SceneObject);
    }

    public T Sense<T>(T sensor)
        where T : Component => _senses.Add(sensor);

    /// <summary>Facts that follow from others. Each may use those above it.</summary>
    public void Concludes(params CombineData[] rules) => _combiner.combineData = rules;

    /// <summary>
    /// A set without goals: it runs whichever row fits the moment. Sets run side by side, in the order they are made.
    /// </summary>
    public ActionTable Reflexes(string name) => new(AddSet(name, new() { noGoalMode = true }));

    /// <summary>A set that works towards its goals, then forgets what it has done and begins again.</summary>
    public ActionTable Round(string name, params ActorState[] goals)
    {
        var set = AddSet(name, new() { goalsBuilder = new StaticGoalsBuilder(goals) });
        set.onPlanComplete = set.SceneObject.Add<PlanReset>().ResetPlan;
        return new(set);
    }

    /// <summary>A set whose goals come from a builder of its own.</summary>
    public ActionTable Pursues(string name, IGoalsBuilder goals) => new(AddSet(name, new() { goalsBuilder = goals }));

    private static ActorsContainer NewCast()
    {
        var cast = new SceneObject("Actors").Add<ActorsContainer>();
        cast.SceneObject.Add<ActorsContainerInstaller>();
        return cast;
    }

    private ActionsSetConfigurator AddSet(string name, ActionsSetConfigurator set)
    {
        set.actionsRoot = new SceneObject(name, Root).Add(set).Transform;
        _initializer.configurators = [.. _initializer.configurators, set];
        return set;
    }
}
