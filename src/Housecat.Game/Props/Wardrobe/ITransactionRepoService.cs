namespace Housecat.Game.Props.Wardrobe;

/// <summary>The cat's money.</summary>
public interface ITransactionRepoService
{
    /// <summary>The total, and whether to show it without a count-up.</summary>
    event Action<int, bool>? OnMoneyUpdated;

    void OnInitialize();

    int CalculateMoney();

    void SendMoneyUdatedEvent(bool isSilentMoneyUdate);

    /// <summary>Whether the item is now owned and worn.</summary>
    bool TryToBuyStuff(Stuff item);

    void ChangeEquipStateOnSharedAndPlayer(Stuff item);

    void ChangeEquipStateOnSharedAndPlayer(IReadOnlyList<Stuff> items);

    /// <summary>Takes off whatever was only being tried on.</summary>
    void RevertEquippedStuff();

    void ShowEquipedStuff();

    /// <summary>Lets a pack's items out on to the shelves, as owned.</summary>
    void UnpackStuffPack(StuffPack pack, bool isEquipped, bool isShown);

    /// <summary>Puts all of a pack's items on, or takes them off.</summary>
    void UpdateStuff(StuffPack pack, bool isEquipped, bool isShown);
}
