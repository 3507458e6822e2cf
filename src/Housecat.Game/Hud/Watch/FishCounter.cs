/*
 * Answers a money update that is neither silent nor without gain with a label that fades in, moves
 * to its anchor and fades out. The gain is the new total less the number in the count label's
 * text, so it depends on what that label says at that moment.
 */
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Props.Wardrobe;

namespace Housecat.Game.Hud.Watch;

/// <summary>Pops the gain up beside the money total.</summary>
public sealed class FishCounter : Behaviour
{
    // Seconds.
    private const float FadeTime = 0.2f;
    private const float MoveDelay = 0.5f;
    private const float MoveTime = 0.5f;
    private const float FadeOutDelay = 0.75f;

    internal UiGroup incrementorGroup;
    internal Label incrementorLabel;
    internal Label currentCountLabel;
    internal float startIncrementOffsetedY;

    private ITransactionRepoService _transactionRepoService;
    private Sequence? _popUp;

    public void Construct(ITransactionRepoService transactionRepoService) =>
        _transactionRepoService = transactionRepoService;

    protected override void OnWake() => incrementorGroup.SetShown(false);

    protected override void OnStart() => _transactionRepoService.OnMoneyUpdated += PopUp;

    protected override void OnDestroy() => _transactionRepoService.OnMoneyUpdated -= PopUp;

    private void PopUp(int targetMoney, bool silent)
    {
        if (silent)
            return;

        // Some story tasks pay nothing.
        var gain = targetMoney - int.Parse(currentCountLabel.Text);
        if (gain == 0)
            return;

        // A label at 120 and a total of 150 give +30. If 160 follows before the label has moved,
        // the next says +40.
        incrementorLabel.Text = $"+{gain}";
        var panel = incrementorGroup.Panel;
        // Two sequences would pull at the same position and alpha, so the old one ends before the
        // start height is set.
        _popUp?.Kill();
        panel.AnchoredPosition = panel.AnchoredPosition with { Y = startIncrementOffsetedY };
        // Visible by 0.2 s, moving from 0.5 to 1, fading from 0.75 to 0.95: it is gone just before
        // the move ends.
        _popUp = Tweens
            .Sequence()
            .For(this)
            .Insert(0f, incrementorGroup.TweenAlpha(1f, FadeTime))
            .Insert(MoveDelay, panel.TweenAnchoredPosition(Vector2.Zero, MoveTime))
            .Insert(FadeOutDelay, incrementorGroup.TweenAlpha(0f, FadeTime));
    }
}
