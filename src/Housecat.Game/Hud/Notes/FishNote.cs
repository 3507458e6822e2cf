/*
 * Watches the cat's balance and, shortly after it rises from zero, has the info panel show a text.
 * The balance read at the start is what the first change is compared with, and each change then
 * becomes the base for the next.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Hud.Cards;
using Housecat.Game.Props.Wardrobe;

namespace Housecat.Game.Hud.Notes;

/// <summary>Says what fish are when the cat earns its first.</summary>
public sealed class FishNote : Behaviour
{
    // Seconds. The task that brought them is praised first.
    private const float Delay = 0.5f;
    private const float ReadingTime = 6f;

    internal string _text = "";

    private ITransactionRepoService _transactionRepoService;
    private int _money;

    public void Construct(ITransactionRepoService transactionRepoService) =>
        _transactionRepoService = transactionRepoService;

    protected override void OnStart()
    {
        _money = _transactionRepoService.CalculateMoney();
        _transactionRepoService.OnMoneyUpdated += CountFish;
    }

    protected override void OnDestroy() => _transactionRepoService.OnMoneyUpdated -= CountFish;

    /// <summary>
    /// A silent change is remembered too: 0 to 3 in silence shows nothing, and neither does 3 to 5
    /// afterwards.
    /// </summary>
    private void CountFish(int money, bool isSilent)
    {
        if (_money == 0 && money > 0 && !isSilent)
            After(Delay, () => Scene.Find<InfoPanelHUD>()?.Tell(_text, CardRank.News, ReadingTime));
        _money = money;
    }
}
