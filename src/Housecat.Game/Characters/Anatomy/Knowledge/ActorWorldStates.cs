namespace Housecat.Game.Characters.Anatomy.Knowledge;

/// <summary>What an actor knows at this moment, rebuilt from its providers at every refresh.</summary>
public sealed class ActorWorldStates
{
    private readonly List<IStateDataProvider> _providers = [];
    private readonly StateDataComparer _comparer = new();

    /// <summary>The same map for the actor's whole life.</summary>
    public StateMap WorldData { get; } = new(capacity: 10);

    /// <summary>Providers of equal order write in the order in which they were added.</summary>
    public void AddProvider(IStateDataProvider provider) =>
        _providers.Insert(_providers.FindLastIndex(other => _comparer.Compare(other, provider) <= 0) + 1, provider);

    public void Update()
    {
        WorldData.Clear();
        foreach (var provider in _providers)
            provider.GetData(WorldData);
    }
}
