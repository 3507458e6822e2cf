using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Hud.Messages;
using Housecat.Game.Hud.Watch;

namespace Housecat.Game.Cat.Caught;

/// <summary>Tells the player who is after the cat, and who got it: that from the blow until the scene is in view again.</summary>
public sealed class KnockoutNote : Behaviour
{
    /// <summary>Seconds after the load, of which the first are dark.</summary>
    private const float ReadingTime = 5f;

    /// <summary>Seconds. There is no time to read much.</summary>
    private const float WarningTime = 2.5f;

    internal InfoPanelHUD _panel;
    internal TaskWatch? _watch;

    private CatDeathAnimator _catDeathAnimator;
    private ActorsContainer? _actors;
    private string? _hunter;
    private bool _wasMessageOpen;

    public void Construct(CatDeathAnimator catDeathAnimator) => _catDeathAnimator = catDeathAnimator;

    protected override void OnEnable() => _catDeathAnimator.OnCatHitted += ShowBlow;

    protected override void OnStart()
    {
        _actors = Scene.Find<ActorsContainer>();

        // After the panel's own start, which closes it.
        After(0f, RecallBlow);
    }

    protected override void OnFrame()
    {
        MakeWayForMessages();
        WarnOfHunters();
    }

    protected override void OnDisable() => _catDeathAnimator.OnCatHitted -= ShowBlow;

    // They open in the same place.
    private void MakeWayForMessages()
    {
        var isMessageOpen = _watch is { IsTransmissionPlaying: true };
        if (isMessageOpen && !_wasMessageOpen && _panel.IsOpened)
            _panel.CloseHUD();
        _wasMessageOpen = isMessageOpen;
    }

    // A blow may come from behind, with no other sign of who is on the way.
    private void WarnOfHunters()
    {
        var hunter = _actors?.CatHunter;
        if (hunter == _hunter)
            return;

        _hunter = hunter;
        if (hunter is not null && !_catDeathAnimator.IsDead)
            _panel.Tell($"{hunter} is after you!", WarningTime);
    }

    private void ShowBlow()
    {
        var text = $"{_catDeathAnimator.Culprit ?? "Something"} got you! What you have finished stays finished.";
        Runtime.State<LastNote>().Text = text;
        _panel.Tell(text);
    }

    private void RecallBlow()
    {
        var last = Runtime.State<LastNote>();
        if (last.Text is { } text)
            _panel.Tell(text, ReadingTime);
        last.Text = null;
    }

    private sealed class LastNote
    {
        public string? Text { get; set; }
    }
}
