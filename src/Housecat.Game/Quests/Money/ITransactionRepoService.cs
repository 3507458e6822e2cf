namespace Housecat.Game.Quests.Money;

/// <summary>The cat's money.</summary>
public interface ITransactionRepoService
{
    /// <summary>The total, and whether to show it without a count-up.</summary>
    event Action<int, bool>? OnMoneyUpdated;

    void OnInitialize();

    int CalculateMoney();

    void SendMoneyUdatedEvent(bool isSilentMoneyUdate);
}
