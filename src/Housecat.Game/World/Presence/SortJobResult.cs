/*
 * Turns each new list of detected agents into arrivals and departures, swapping two sets so that
 * the last round's agents are at hand without a new allocation.
 */
namespace Housecat.Game.World.Presence;

/// <summary>Who has entered and left one area since the last comparison, by agent index.</summary>
internal sealed class SortJobResult
{
    private HashSet<int> _inside = [];
    private HashSet<int> _wasInside = [];

    public List<int> InArea { get; } = [];

    public List<int> LeaveArea { get; } = [];

    public void Compare(List<int> detected)
    {
        (_wasInside, _inside) = (_inside, _wasInside);
        _inside.Clear();
        InArea.Clear();
        LeaveArea.Clear();

        foreach (var agent in detected)
        {
            _inside.Add(agent);
            // Whatever Remove doesn't find is new, and whatever it leaves behind has gone: after 1
            // and 2, a list of 2 and 3 gives 3 in InArea and 1 in LeaveArea.
            if (!_wasInside.Remove(agent))
                InArea.Add(agent);
        }

        foreach (var agent in _wasInside)
            LeaveArea.Add(agent);
    }
}
