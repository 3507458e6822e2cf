using Housecat.Engine.Scenes;
using Housecat.Game.Hud.Effects;

namespace Housecat.Game.Cat.Body;

/// <summary>Tells the player who got the cat, from the blow until the scene is in view again.</summary>
public sealed class KnockoutNote : Behaviour
{
    /// <summary>Seconds after the load, of which the first are dark.</summary>
    private const float ReadingTime = 5f;

    internal InfoPanelHUD _panel;

    private CatDeathAnimator _catDeathAnimator;

    public void Construct(CatDeathAnimator catDeathAnimator) => _catDeathAnimator = catDeathAnimator;

    protected override void OnEnable() => _catDeathAnimator.OnCatHitted += ShowBlow;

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
                Show(text);
                After(ReadingTime, _panel.CloseHUD);
            }
        );

    protected override void OnDisable() => _catDeathAnimator.OnCatHitted -= ShowBlow;

    private void ShowBlow()
    {
        var text = $"{_catDeathAnimator.Culprit ?? "Something"} got you! What you have finished stays finished.";
        Runtime.State<LastNote>().Text = text;
        Show(text);
    }

    // Without the fanfare of a message that brings good news.
    private void Show(string text)
    {
        _panel.SetMessage(text);
        _panel.OpenHUD();
    }

    private sealed class LastNote
    {
        public string? Text { get; set; }
    }
}
