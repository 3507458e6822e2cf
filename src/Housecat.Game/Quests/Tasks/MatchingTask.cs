/*
 * Lets derived tasks report things to CountIfMatches, which checks them by list or by kind as
 * _typeCheck says. Init fills the list from FindTargets, and after EraseData nothing matches by
 * list until Init runs again.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Quests.Tasks;

/// <summary>Counts things that something happens to: those on a list, or those of a kind.</summary>
public abstract class MatchingTask<T> : QuestTask
    where T : Component
{
    internal TypeCheck _typeCheck;

    private List<T> _uncounted = [];

    protected abstract InteractionObject Kind { get; }

    public override void Init()
    {
        base.Init();
        _uncounted = FindTargets();
    }

    public override void EraseData() => _uncounted.Clear();

    protected abstract List<T> FindTargets();

    protected void CountIfMatches(T thing)
    {
        // Removing a listed thing uses up its entry, while a match by kind leaves no trace and can
        // repeat. A thing without a marker matches no kind.
        if (
            _typeCheck == TypeCheck.List
                ? _uncounted.Remove(thing)
                : thing.Get<SurfaceMarker>()?.InteractionObject == Kind
        )
            CountOne(thing);
    }
}
