/*
 * Opens and closes a window by tweening its scale together with the darkness behind it, without
 * switching its object off. OnWake saves the full scale, so it must run before a subclass calls
 * SetOpen. Each SetOpen replaces the change still under way.
 */
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;

namespace Housecat.Game.Props.Computers.Screens;

/// <summary>Grows out of nothing when it opens, and darkens the screen behind it.</summary>
public abstract class ScreenWindow : Behaviour
{
    /// <summary>Seconds.</summary>
    private const float OpenTime = 0.3f;

    private const float Darkness = 0.9f;

    internal Image _blockScreen;

    private Vector3 _baseScale;
    private Tween? _change;

    public bool IsOpen { get; private set; }

    /// <summary>
    /// The right side is read first, so the full scale is saved before it is zeroed.
    /// </summary>
    protected override void OnWake() => (_baseScale, Transform.LocalScale) = (Transform.LocalScale, Vector3.Zero);

    protected void SetOpen(bool isOpen)
    {
        _change?.Kill();
        _change = Tweens
            .Sequence()
            .Append(Transform.TweenScale(isOpen ? _baseScale : Vector3.Zero, OpenTime))
            .Join(_blockScreen.TweenAlpha(isOpen ? Darkness : 0f, OpenTime))
            .For(this);
        // Changes at once, not when the tween ends.
        IsOpen = isOpen;
    }
}
