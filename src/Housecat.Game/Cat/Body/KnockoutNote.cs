using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Hud.Effects;

namespace Housecat.Game.Cat.Body;

/// <summary>Tells the player who is after the cat, and who got it: that from the blow until the scene is in view again.</summary>
public sealed class KnockoutNote : Behaviour
{
    /// <summary>Seconds after the load, of which the first are dark.</summary>
    private const float ReadingTime = 5f;

    /// <summary>Seconds. There is no time to read much.</summary>
    private const float WarningTime = 2.5f;

    internal InfoPanelHUD _panel;

    private CatDeathAnimator _catDeathAnimator;
    private Routine? _closing;

    public void Construct(CatDeathAnimator catDeathAnimator) => _catDeathAnimator = catDeathAnimator;

    protected override void OnEnable()
    {
        _catDeathAnimator.OnCatHunted += Warn;
        _catDeathAnimator.OnCatHitted += ShowBlow;
    }

    // After the panel's own start, which closes it.
    protected override void OnStart() =>
        After(
            0f,
            () =>
            {
                var last = Runtime.State<LastNote>();
                if (last.Text is not { } text)
                    return;

                last.Text = null;
                Show(text, ReadingTime);
            }
        );

    protected override void OnDisable()
    {
        _catDeathAnimator.OnCatHunted -= Warn;
        _catDeathAnimator.OnCatHitted -= ShowBlow;
    }

    // A blow may come from behind, with no other sign of who is on the way.
    private void Warn(string hunter) => Show($"{hunter} is after you!", WarningTime);

    private void ShowBlow()
    {
        var text = $"{_catDeathAnimator.Culprit ?? "Something"} got you! What you have finished stays finished.";
        Runtime.State<LastNote>().Text = text;
        Show(text);
    }

    // Without the fanfare of a message that brings good news.
    private void Show(string text, float seconds = float.PositiveInfinity)
    {
        _closing?.Stop();
        _panel.SetMessage(text);
        _panel.OpenHUD();
        _closing = After(seconds, _panel.CloseHUD);
    }

    private sealed class LastNote
    {
        public string? Text { get; set; }
    }
}
