using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;

namespace Housecat.Game.World.Animations;

/// <summary>
/// Plays a flipbook by moving the texture's window over a sheet: left to right, from the top row down.
/// </summary>
public sealed class TextureSheetAnimation : Behaviour
{
    [SetByContent]
    internal int _columns = 1;
    internal int _rows = 1;

    /// <summary>Seconds for each frame.</summary>
    internal float _frameRate = 0.1f;

    /// <summary>Seconds.</summary>
    internal float _pauseBetweenLoops;

    private Routine? _animationCoroutine;

    /// <summary>
    /// On an interface image the window is the image's own; otherwise it is the renderer's material's.
    /// </summary>
    private Rect Window
    {
        get;
        set
        {
            field = value;
            if (TryGet<Image>(out var image))
            {
                image.Window = value;
                return;
            }

            var material = Require<Renderer>().Material;
            material.SetTextureScale(ShaderProperties.BaseMap, value.Size);
            material.SetTextureOffset(ShaderProperties.BaseMap, value.Min);
        }
    }

    private Vector2 FrameSize => new(1f / _columns, 1f / _rows);

    public void StartAnimation() => Play(isLooping: true);

    public void PlayOneLoop() => Play(isLooping: false);

    /// <summary>The present frame stays.</summary>
    public void StopAnimation() => _animationCoroutine?.Stop();

    public void SetTextureSize() => Window = new Rect(Window.Min, FrameSize);

    public void SetTextureOffset(int index) =>
        Window = new Rect(new Vector2(index % _columns, _rows - 1 - index / _columns) * FrameSize, FrameSize);

    protected override void OnWake() => SetTextureSize();

    private void Play(bool isLooping)
    {
        StopAnimation();
        if (SceneObject.IsActiveInHierarchy)
            _animationCoroutine = StartRoutine(Flip(isLooping));
    }

    private IEnumerator<Wait> Flip(bool isLooping)
    {
        var last = _columns * _rows - 1;
        while (true)
        {
            for (var index = 0; index < last; index++)
            {
                SetTextureOffset(index);
                yield return Wait.Seconds(_frameRate);
            }

            SetTextureOffset(isLooping ? last : 0);
            if (!isLooping)
                yield break;
            yield return Wait.Seconds(_pauseBetweenLoops);
        }
    }
}
