/*
 * Starts its video and its sound once, in OnWake, and leaves both running. Turning the channel on
 * or off only sets the volume and tweens the object's height between zero and the height it woke
 * with. OnWake has to come before TurnOn, which needs that stored height.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Toolkit.AnimatedImages;

namespace Housecat.Game.Unused.Spare;

/// <summary>A channel that plays by itself on its own object, which collapses while it is off.</summary>
public sealed class TVChannel : Behaviour
{
    // Seconds.
    private const float OpenTime = 0.1f;
    private const float CloseTime = 0.02f;
    private const float DebugSeekTime = 8f;

    internal SoundEvent _sound;
    internal Label? _debugText;

    private readonly LoopingSound _audio = new();
    private AvifPlayer _video;
    private float _normalSizeY;
    /// <summary>
    /// NaN is unequal to every number, so the first frame with a label writes its text.
    /// </summary>
    private float _shownSizeY = float.NaN;

    public void TurnOn(TVChannel? previousChannel, float volume)
    {
        SetVolume(volume);
        Transform.TweenScaleY(_normalSizeY, OpenTime);
    }

    /// <summary>
    /// The sound is muted at once, while the picture takes 0.02 seconds to collapse.
    /// </summary>
    public void TurnOff()
    {
        SetVolume(0f);
        Transform.TweenScaleY(0f, CloseTime);
    }

    public float GetVolume() => _audio.Instance.Volume;

    public void SetVolume(float volume) => _audio.SetVolume(volume);

    public void DebugMethod()
    {
        Log.Info($"DebugMethod {_video.CurrentTime} | {_video.Duration}");
        _video.CurrentTime = DebugSeekTime;
    }

    protected override void OnWake()
    {
        _video = Require<AvifPlayer>();
        _normalSizeY = Transform.LocalScale.Y;
        _video.Play();
        _audio.Play(_sound, Transform);
    }

    protected override void OnFrame()
    {
        // The assignment inside the string stores the height being shown, so the text is rebuilt
        // only after another change.
        if (_debugText is not null && _shownSizeY != Transform.LocalScale.Y)
            _debugText.Text = $"{_shownSizeY = Transform.LocalScale.Y}";
    }
}
