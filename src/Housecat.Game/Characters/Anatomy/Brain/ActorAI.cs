using Housecat.Engine.Injection;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Planning;

namespace Housecat.Game.Characters.Anatomy.Brain;

/// <summary>
/// An actor's brain: each physics step it takes in the world, plans, and runs one action of each set.
/// </summary>
public sealed partial class ActorAI : Behaviour
{
    internal ActorPersonality actorPersonality;

    /// <summary>The world state is refreshed on every so many frames.</summary>
    internal int worldStateUpdateFrequency = 1;

    /// <summary>Plans are searched for on every so many frames.</summary>
    internal int planRebuildFrequency = 1;

    private ActorPlanner[] _planners = [];
    private PreviousActionData[] _previousActions = [];
    private ActorWorldStates _actorEnvironment;
    private Container _diContainer;

    public ActorPersonality Personality => actorPersonality;

    /// <summary>False while it sleeps, and once the cat is hit.</summary>
    public bool IsActive { get; set; } = true;

    /// <summary>Wakes nobody who slept before the pause, or who fell asleep in it.</summary>
    public bool IsPaused { get; set; }

    /// <summary>Every action stays exactly where it is.</summary>
    public bool IsHeld => !IsActive || IsPaused || Runtime.IsTruce;

    public void Construct(ActorPlanner[] planners, ActorWorldStates worldStates, Container container)
    {
        _planners = planners;
        _previousActions = new PreviousActionData[planners.Length];
        _actorEnvironment = worldStates;
        _diContainer = container;
    }

    /// <summary>Null when the actor has no such module.</summary>
    public T? GetModule<T>()
        where T : class => _diContainer.TryResolve<T>();

    public void AddOnCompleteAction(int setIndex, Action<ActorPlanner> handler)
    {
        if (setIndex >= 0 && setIndex < _planners.Length)
            _planners[setIndex].AddOnComplete(handler);
        else
            Log.Warning($"{nameof(ActorAI)} doesn't have set with index {setIndex}");
    }

    protected override void OnStart()
    {
        foreach (var planner in _planners)
            planner.InitializeActions();
    }

    protected override void OnDestroy()
    {
        foreach (var planner in _planners)
            planner.Dispose();
    }
}
