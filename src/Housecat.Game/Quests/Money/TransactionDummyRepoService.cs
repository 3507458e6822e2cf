using Housecat.Engine.Scenes;
using Housecat.Game.Application.Services;
using Housecat.Game.Props.Wardrobe;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Game.Quests.Money;

/// <summary>Works the money out from the finished tasks. None is stored, so none can be spent.</summary>
public sealed class TransactionDummyRepoService : Component, ITransactionRepoService, IGlobalInitializable
{
    /// <summary>The stored setting that is 1 once the community link has been opened.</summary>
    public const string CommunityBonusKey = "DiscordMoney";

    private const int DebugMoney = 1000;

    internal bool addDebugMoney;
    internal int discordMoney = 100;

    private QuestSystem _questSystem;

    public event Action<int, bool>? OnMoneyUpdated;

    public void Construct(QuestSystem questSystem) => _questSystem = questSystem;

    public void OnInitialize()
    {
        _questSystem.OnStoryTaskCompleted += () => SendMoneyUdatedEvent(isSilentMoneyUdate: false);
        // Some tasks are done as their phase starts.
        _questSystem.OnPhaseStarted += _ => SendMoneyUdatedEvent(isSilentMoneyUdate: false);
        _questSystem.OnSideTaskCompleted += () => SendMoneyUdatedEvent(isSilentMoneyUdate: false);
        SendMoneyUdatedEvent(isSilentMoneyUdate: true);
        Log.Info("Init");
    }

    public int CalculateMoney() =>
        _questSystem.AllStoryTasks.Sum(task => Earned(task) + (task.IsDoubleRewarded ? task.MoneyAward : 0))
        + _questSystem.AllSideTasks.Sum(Earned)
        + (addDebugMoney ? DebugMoney : 0)
        + (Settings.GetInt(CommunityBonusKey, 0) == 1 ? discordMoney : 0);

    public void SendMoneyUdatedEvent(bool isSilentMoneyUdate)
    {
        Log.Info("SendMoneyUdatedEvent");
        OnMoneyUpdated?.Invoke(CalculateMoney(), isSilentMoneyUdate);
    }

    // With nothing to spend, nothing in the wardrobe changes hands.
    public bool TryToBuyStuff(Stuff item) => false;

    public void ChangeEquipStateOnSharedAndPlayer(Stuff item) { }

    public void ChangeEquipStateOnSharedAndPlayer(IReadOnlyList<Stuff> items) { }

    public void RevertEquippedStuff() { }

    public void ShowEquipedStuff() { }

    public void UnpackStuffPack(StuffPack pack, bool isEquipped, bool isShown) { }

    public void UpdateStuff(StuffPack pack, bool isEquipped, bool isShown) { }

    private static int Earned(QuestTask task) => task.IsCompleted ? task.MoneyAward : 0;
}
