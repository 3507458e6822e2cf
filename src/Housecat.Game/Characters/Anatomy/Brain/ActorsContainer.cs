using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Knowledge;

namespace Housecat.Game.Characters.Anatomy.Brain;

/// <summary>The parent of all of a scene's actors, and the keeper of their state names.</summary>
public sealed class ActorsContainer : Component
{
    /// <summary>The state group of this scene's actors. Group 0 applies everywhere.</summary>
    internal byte targetGroup;
    internal StatesList[] availableStates = [];

    private ActorAI[] _actors = [];
    private ActorAction[] _pursuits = [];
    private (ICatSuspicion Suspicion, ICatPursuit Pursuit)[] _suspicions = [];

    [Uncalled]
    public ActorEntriesList Categories { get; } = new(Enum.GetNames<StateCategory>());

    public List<StateDescription> StateDescriptions { get; } = [];

    /// <summary>Of whoever is out to hit or bite the cat at this moment, or is about to be.</summary>
    public ICatPursuit? CatPursuit =>
        Array.Find(
            _pursuits,
            static pursuit => pursuit is { Status: ActionStatus.Running } and ICatPursuit { IsHunterDown: false }
        ) as ICatPursuit
        ?? Array
            .Find(_suspicions, static pair => pair is { Suspicion.IsCatBlamed: true, Pursuit.IsHunterDown: false })
            .Pursuit;

    /// <summary>Actors added after this are not registered.</summary>
    public void LinkActors()
    {
        _actors = GetAllInChildren<ActorAI>();
        _pursuits = [.. GetAllInChildren<ActorAction>().Where(action => action is ICatPursuit)];
        _suspicions =
        [
            .. from actor in _actors
            let pursuit = actor.GetAllInChildren<ActorAction>().OfType<ICatPursuit>().FirstOrDefault()
            where pursuit is not null
            from suspicion in actor.GetAllInChildren<ActorAction>().OfType<ICatSuspicion>()
            select (suspicion, pursuit),
        ];
    }

    [Uncalled]
    public ActorAI? GetActor(ActorPersonality personality) =>
        Array.Find(_actors, actor => actor.Personality == personality);

    public void SetActorsActivity(bool isActive)
    {
        foreach (var actor in _actors)
            actor.IsPaused = !isActive;
    }

    public StateDescription? FindState(int key) => StateDescriptions.Find(state => state.Pack() == key);

    protected override void OnWake() =>
        StateDescriptions.AddRange(
            availableStates
                .SelectMany(list => list.states)
                .Where(state => state.group == 0 || state.group == targetGroup)
        );
}
