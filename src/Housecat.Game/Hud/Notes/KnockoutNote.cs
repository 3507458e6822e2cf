using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Hud.Cards;

namespace Housecat.Game.Hud.Notes;

/// <summary>
/// Tells the player who got the cat, from the blow until the scene is in view again. The first times it then also says
/// what would have helped.
/// </summary>
public sealed class KnockoutNote : Behaviour
{
    /// <summary>Seconds after the load, of which the first are dark.</summary>
    private const float ReadingTime = 5f;

    /// <summary>After that many blows from somebody, the player knows.</summary>
    private const int Lessons = 3;

    internal InfoPanelHUD _panel;

    /// <summary>What to say of a culprit, and with which comfort or advice.</summary>
    internal Func<string, string, string> _blow;

    /// <summary>The same of one who does it again, with the way to a refuge.</summary>
    internal Func<string, string, string> _nextBlow;

    internal string _comfort = "";

    /// <summary>By culprit.</summary>
    internal IReadOnlyDictionary<string, string> _advice = new Dictionary<string, string>();

    private CatDeathAnimator _catDeathAnimator;
    private PlayerMovement _cat;

    public void Construct(CatDeathAnimator catDeathAnimator, PlayerMovement cat) =>
        (_catDeathAnimator, _cat) = (catDeathAnimator, cat);

    protected override void OnEnable() => _catDeathAnimator.OnCatHitted += ShowBlow;

    protected override void OnStart() => RecallBlow();

    protected override void OnDisable() => _catDeathAnimator.OnCatHitted -= ShowBlow;

    private void ShowBlow()
    {
        var culprit = _catDeathAnimator.Culprit ?? "Something";
        var last = Runtime.State<LastNote>();
        last.Blows[culprit] = last.Blows.GetValueOrDefault(culprit) + 1;
        var isLesson = last.Blows[culprit] <= Lessons;
        var advice = isLesson ? _advice.GetValueOrDefault(culprit, _comfort) : _comfort;
        last.Text =
            last.Blows[culprit] > 1 && NearestRefuge() is { } refuge
                ? _nextBlow(culprit, refuge.Way)
                : _blow(culprit, advice);
        _panel.Tell(_blow(culprit, _comfort), CardRank.Blow, float.PositiveInfinity);
    }

    private Refuge? NearestRefuge() =>
        Scene.FindAll<Refuge>().MinBy(refuge => Vector3.Distance(refuge.Transform.Position, _cat.Transform.Position));

    private void RecallBlow()
    {
        var last = Runtime.State<LastNote>();
        if (last.Text is { } text)
            _panel.Tell(text, seconds: ReadingTime);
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
