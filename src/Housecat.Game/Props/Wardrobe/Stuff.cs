/*
 * Holds the state of one copy of an item and switches its visible parts on and off. The same item
 * can have several copies, each with its own flags, and StuffEquiper matches them by Stuffobject.
 * Changing a flag does not show or hide anything: whoever changes it must also call ShowStuff or
 * HideStuff.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Props.Mirrors;

namespace Housecat.Game.Props.Wardrobe;

/// <summary>One copy of a wardrobe item, on a shelf or on a cat.</summary>
public sealed class Stuff : Component
{
    public StuffObject Stuffobject;
    public StuffType Type;

    /// <summary>In fish.</summary>
    public int Price;

    /// <summary>Owned from the start.</summary>
    public bool IsBaseStuff;

    /// <summary>It stands for wearing nothing in its place.</summary>
    public bool IsUnequipStuff;
    public bool IsBought;
    public bool IsEquiped;

    /// <summary>Kept off the shelves.</summary>
    public bool IsHided;

    internal Transform[] _stuffVisualObjects = [];

    [Uncalled]
    public event Action<Stuff>? OnStuffBought;

    [Uncalled]
    public event Action<Stuff>? OnStuffEquiped;

    [Uncalled]
    public event Action<Stuff>? OnStuffUnequiped;

    [Uncalled]
    public StuffRole StuffRole { get; private set; }

    [Uncalled]
    public void BuyStuff()
    {
        IsBought = true;
        OnStuffBought?.Invoke(this);
    }

    [Uncalled]
    public void SetEquipState(bool isEquipped)
    {
        IsEquiped = isEquipped;
        (isEquipped ? OnStuffEquiped : OnStuffUnequiped)?.Invoke(this);
    }

    public void ShowStuff() => SetShown(true);

    public void HideStuff() => SetShown(false);

    protected override void OnWake()
    {
        // The first match wins, so the order decides for a copy that has several of these above
        // it.
        StuffRole =
            GetInParent<SharedPlayer>() is not null ? StuffRole.InSharedPlayer
            : GetInParent<PlayerTransformManipulator>() is not null ? StuffRole.InLocalPlayer
            : GetInParent<ITransactionRepoService>() is not null ? StuffRole.InTransactionRepo
            : StuffRole.InStore;
        // Overwrites whatever was set before waking, so ownership from elsewhere has to be applied
        // afterwards.
        IsBought = IsBaseStuff;
    }

    private void SetShown(bool isShown)
    {
        foreach (var part in _stuffVisualObjects)
            part.SceneObject.SetActive(isShown);
    }
}
