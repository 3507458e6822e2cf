using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Hud.Watch;

namespace Housecat.Game.Hud.Notes;

/// <summary>
/// Shows who is after the cat, and on which side, for as long as he hunts it: he may come from behind.
/// </summary>
public sealed class HunterBadge : Behaviour
{
    /// <summary>Seconds. Between two throws he is still after it.</summary>
    private const float BreathTime = 2f;

    /// <summary>Seconds from one look at where the cat sits to the next.</summary>
    private const float LookTime = 0.25f;

    internal SceneObject _badge;
    internal Label _text;

    internal SidePointer _pointer;

    // Nobody can tell by looking at a sill or a shelf whether it is out of her reach.
    internal string _onSafePerch = "";
    internal string _onLowPerch = "";

    private CatDeathAnimator _catDeathAnimator;
    private PlayerMovement _cat;
    private ActorsContainer? _actors;
    private ICatPursuit? _pursuit;
    private (string Hunter, string Threat) _news;
    private float _lostAt;
    private float _nextLook;
    private string? _perch;

    private bool IsHunted => _pursuit is { IsHunterDown: false } && Time.Now < _lostAt && !_catDeathAnimator.IsDead;

    public void Construct(CatDeathAnimator catDeathAnimator, PlayerMovement cat) =>
        (_catDeathAnimator, _cat) = (catDeathAnimator, cat);

    protected override void OnStart() => _actors = Scene.Find<ActorsContainer>();

    protected override void OnFrame()
    {
        if (_actors?.CatPursuit is { HasThrown: false } pursuit)
        {
            if (_news != (pursuit.Hunter, pursuit.Threat))
            {
                _news = (pursuit.Hunter, pursuit.Threat);
                _text.Text = $"{_news.Hunter} {_news.Threat}";
            }
            (_pursuit, _lostAt) = (pursuit, Time.Now + BreathTime);
        }

        var isNews = IsHunted && !_badge.IsActiveSelf;
        _badge.SetActive(IsHunted);
        if (isNews)
            _badge.Require<Panel>().Punch();
        if (!IsHunted)
            return;

        if (Time.Now >= _nextLook)
            (_nextLook, _perch) = (Time.Now + LookTime, Judge(_pursuit!.IsPerchSafe));
        _pointer.PointTo(_pursuit!.HunterHead.Position, _cat.Transform, _perch);
    }

    private string? Judge(bool? isPerchSafe) =>
        isPerchSafe switch
        {
            true => _onSafePerch,
            false => _onLowPerch,
            null => null,
        };
}
