/*
 * Fills the shelves with the closet's items of one type and empties them again. Show builds the
 * list anew, deals it out through the shelves and then lets the places appear; Hide undoes this.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Wardrobe;

/// <summary>The shelves for one kind of item. They are empty while another kind is shown.</summary>
public sealed class StuffCategory : Component
{
    internal StuffType _type;

    private Closet _closet;

    [Uncalled]
    public StuffType Type => _type;
    public StuffShelf[] StuffShelves { get; private set; } = [];

    /// <summary>The items shown now.</summary>
    public List<Stuff> Stuffs { get; } = [];

    private IEnumerable<StuffPlace> Places => StuffShelves.SelectMany(shelf => shelf.StuffPlaces);

    public void Show()
    {
        Stuffs.Clear();
        Stuffs.AddRange(_closet.FittingRoomStuff.Where(item => item.Type == _type && !item.IsHided));
        // The shelves share one queue: with two shelves of 4 places and 6 items, the first takes 4
        // and the second 2. Items beyond the last place stay in Stuffs but are not laid out.
        var waiting = new Queue<Stuff>(Stuffs);
        foreach (var shelf in StuffShelves)
            shelf.FillFrom(waiting);
        foreach (var place in Places)
            place.Show();
    }

    public void Hide()
    {
        Stuffs.Clear();
        foreach (var place in Places)
        {
            // Must come before Clear, which forgets the item that Hide has to shrink.
            place.Hide();
            place.Clear();
        }
    }

    protected override void OnWake() =>
        (StuffShelves, _closet) = (GetAllInChildren<StuffShelf>(), Scene.Require<Closet>());
}
