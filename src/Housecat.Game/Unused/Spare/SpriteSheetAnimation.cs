using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;

namespace Housecat.Game.Unused.Spare;

/// <summary>Plays a flipbook of sprites on an image.</summary>
public sealed class SpriteSheetAnimation : Behaviour
{
    internal Image _image;
    internal Sprite[] _sprites;

    /// <summary>Seconds for each frame.</summary>
    internal float _frameRate = 0.1f;

    /// <summary>Seconds for the last frame; zero for as long as the others.</summary>
    internal float _pause = 0.5f;

    private Routine? _animationCoroutine;

    public void StartAnimation()
    {
        StopAnimation();
        _animationCoroutine = StartRoutine(Flip());
    }

    public void StopAnimation() => _animationCoroutine?.Stop();

    protected override void OnStart() => _image.Sprite = _sprites[0];

    private IEnumerator<Wait> Flip()
    {
        for (var index = 0; ; index = (index + 1) % _sprites.Length)
        {
            _image.Sprite = _sprites[index];
            yield return Wait.Seconds(index == _sprites.Length - 1 && _pause > 0f ? _pause : _frameRate);
        }
    }
}
