/*
 * Keeps a cat's visible clothes to one item for each type other than bundles. EquipStuff takes any
 * copy of an item, finds this cat's own and swaps it with the one recorded in _worn. It changes
 * what is seen and leaves IsEquiped alone.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Wardrobe;

/// <summary>Shows on a cat the one item that it wears in each place.</summary>
public sealed class StuffEquiper : Component
{
    private readonly Dictionary<StuffType, Stuff> _worn = [];

    public Stuff[] StuffInEquiper { get; private set; } = [];

    [Uncalled]
    public Stuff? EquipedHat => _worn.GetValueOrDefault(StuffType.Hats);

    [Uncalled]
    public Stuff? EquipedGlasses => _worn.GetValueOrDefault(StuffType.Glasses);

    [Uncalled]
    public Stuff? EquipedFur => _worn.GetValueOrDefault(StuffType.Fur);

    [Uncalled]
    public Stuff? EquipedWatch => _worn.GetValueOrDefault(StuffType.Watches);

    [Uncalled]
    public Stuff? EquipedClaws => _worn.GetValueOrDefault(StuffType.Claws);

    /// <summary>Puts on this cat's own copy of the item, if it has one.</summary>
    public void EquipStuff(Stuff target)
    {
        if (Array.Find(StuffInEquiper, item => item.Stuffobject == target.Stuffobject) is not { } own)
            return;
        own.ShowStuff();
        // Bundles are shown without being recorded, so they push nothing off.
        if (own.Type == StuffType.Bundles)
            return;
        // With PirateHat on, SantaHat is shown and PirateHat hidden. Putting on the same item
        // twice must not hide what was just shown.
        if (_worn.TryGetValue(own.Type, out var previous) && previous != own)
            previous.HideStuff();
        _worn[own.Type] = own;
    }

    protected override void OnWake()
    {
        // EquipStuff searches this array, so it is filled first. Of two equipped items of one
        // type, the later stays visible.
        StuffInEquiper = GetAllInChildren<Stuff>();
        foreach (var item in StuffInEquiper.Where(item => item.IsEquiped))
            EquipStuff(item);
    }
}
