using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Characters.Mechanic.Tablet;

/// <summary>A tablet whose picture is four pages side by side, which a swipe scrolls through.</summary>
public sealed class TabletLogic : Component
{
    private const float Pages = 4f;

    private static readonly ShaderProperty TilingAndOffset = "_BaseMap_ST";

    internal Material _screenMat;

    /// <summary>Seconds.</summary>
    internal float _scrollDuration = 0.5f;

    private Tween? _scrollTween;

    /// <summary>A scroll that is under way is finished from the page that it is nearest to.</summary>
    public void ScrollNextPage(float delay)
    {
        _scrollTween?.Kill();
        var view = _screenMat.GetVector(TilingAndOffset);
        var next = (MathF.Round(view.Z * Pages) - 1f) / Pages;
        _scrollTween = Tweens
            .Value(
                view.Z,
                next,
                _scrollDuration,
                offset => _screenMat.SetVector(TilingAndOffset, view with { Z = offset })
            )
            .Delayed(delay)
            .For(this);
    }
}
