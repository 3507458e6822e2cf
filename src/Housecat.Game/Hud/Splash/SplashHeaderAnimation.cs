using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;

namespace Housecat.Game.Hud.Splash;

/// <summary>Lifts the splash screen's header and fades it in.</summary>
public sealed class SplashHeaderAnimation : Behaviour
{
    /// <summary>Seconds.</summary>
    private const float ShowTime = 3f;

    internal Transform _headerTransform;
    internal UiGroup _headerCanvasGroup;

    /// <summary>Seconds.</summary>
    internal float _delay;

    /// <summary>In the units of the header's parent.</summary>
    [SetByContent]
    internal float _rise = 1f;

    public void ShowHeader()
    {
        _headerTransform.TweenLocalY(_headerTransform.LocalPosition.Y + _rise, ShowTime);
        _headerCanvasGroup.TweenAlpha(1f, ShowTime);
    }

    protected override void OnStart() => After(_delay, ShowHeader);
}
