using Housecat.Engine.Scenes;

namespace Housecat.Game.Quests.Tasks;

/// <summary>Counts every time that something happens to one of the tagged things.</summary>
public abstract class TaggedThingsTask<T> : QuestTask
    where T : Component
{
    private List<T> _things = [];

    protected abstract Type[] Tags { get; }

    public override void Init()
    {
        base.Init();
        _things = SceneLookups.Tagged<T>(Tags);
    }

    protected void CountIfTagged(T thing)
    {
        if (_things.Contains(thing))
            CountOne();
    }
}
