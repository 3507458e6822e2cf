/*
 * Hands out maps in order by moving a counter, so that after the first searches few or no new ones
 * are made.
 */
using Housecat.Game.Characters.Anatomy.Knowledge;

namespace Housecat.Game.Characters.Anatomy.Planning;

/// <summary>Lends a search its state maps, and takes them all back at once.</summary>
public sealed class StateMapsPool
{
    private const int Growth = 3;

    private readonly List<StateMap> _pool = [];
    private int _activeElements;

    public StateMapsPool(int initialCount) => Grow(initialCount);

    public StateMap GetNextHashMap()
    {
        // A pool begun with 5 maps grows to 8 on the sixth request.
        if (_activeElements == _pool.Count)
            Grow(Growth);

        var map = _pool[_activeElements++];
        map.Clear();
        return map;
    }

    /// <summary>
    /// The maps aren't cleared until lent again, so nobody may hold on to one past this call.
    /// </summary>
    public void ReturnAll() => _activeElements = 0;

    private void Grow(int count)
    {
        for (var i = 0; i < count; i++)
            _pool.Add(new StateMap());
    }
}
