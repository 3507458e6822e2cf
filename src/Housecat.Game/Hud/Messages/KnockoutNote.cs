using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Hud.Watch;

namespace Housecat.Game.Hud.Messages;

/// <summary>
/// Tells the player who is after the cat, and who got it: that from the blow until the scene is in view again. The first
/// times it then also says what would have helped.
/// </summary>
public sealed class KnockoutNote : Behaviour
{
    /// <summary>Seconds after the load, of which the first are dark.</summary>
    private const float ReadingTime = 5f;

    /// <summary>Seconds. There is no time to read much.</summary>
    private const float WarningTime = 2.5f;

    /// <summary>After that many blows from somebody, the player knows.</summary>
    private const int Lessons = 3;

    internal InfoPanelHUD _panel;
    internal TaskWatch? _watch;

    /// <summary>By culprit.</summary>
    internal IReadOnlyDictionary<string, string> _advice = new Dictionary<string, string>();

    private CatDeathAnimator _catDeathAnimator;
    private ActorsContainer? _actors;
    private PlayerMovement? _cat;
    private string? _hunter;
    private string? _side;
    private float _warnedUntil;
    private bool _wasMessageOpen;

    public void Construct(CatDeathAnimator catDeathAnimator) => _catDeathAnimator = catDeathAnimator;

    protected override void OnEnable() => _catDeathAnimator.OnCatHitted += ShowBlow;

    protected override void OnStart()
    {
        (_actors, _cat) = (Scene.Find<ActorsContainer>(), Scene.Find<PlayerMovement>());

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
        var pursuit = _actors?.CatPursuit;
        var isNew = pursuit?.Hunter != _hunter;
        _hunter = pursuit?.Hunter;
        if (pursuit is null || _catDeathAnimator.IsDead || (!isNew && Time.Now > _warnedUntil))
            return;

        // It stays true as the cat looks round.
        var side = SideOf(pursuit.HunterHead.Position);
        if (isNew)
        {
            _warnedUntil = Time.Now + WarningTime;
            _panel.Tell("", WarningTime);
        }
        if (isNew || side != _side)
            _panel.SetMessage($"{pursuit.Hunter} is after you{side}!");
        _side = side;
    }

    private string SideOf(Vector3 hunter)
    {
        var way = _cat?.Transform.InverseTransformPoint(hunter) ?? Vector3.Forward;
        return MathF.Abs(way.X) <= MathF.Abs(way.Z)
            ? way.Z < 0f
                ? ", from behind"
                : ""
            : way.X < 0f
                ? ", from the left"
                : ", from the right";
    }

    private void ShowBlow()
    {
        const string Comfort = "What you have finished stays finished.";
        var culprit = _catDeathAnimator.Culprit ?? "Something";
        var last = Runtime.State<LastNote>();
        last.Blows[culprit] = last.Blows.GetValueOrDefault(culprit) + 1;
        var isLesson = last.Blows[culprit] <= Lessons;
        last.Text = $"{culprit} got you! {(isLesson ? _advice.GetValueOrDefault(culprit, Comfort) : Comfort)}";
        _panel.Tell($"{culprit} got you! {Comfort}");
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
        /// <summary>For when the scene is in view again.</summary>
        public string? Text { get; set; }

        /// <summary>In this run, by culprit.</summary>
        public Dictionary<string, int> Blows { get; } = [];
    }
}
