using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Interaction.Hitting;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Sewers;

/// <summary>
/// Jaws full of air, which rise and fall as if they breathed. They snap at a swipe, and when the bait is taken. Nothing
/// in them can bite.
/// </summary>
public sealed class SnappingJaws : Behaviour, IHitInteractable
{
    // Degrees by which the upper jaw stands up.
    private const float Agape = 40f;
    private const float Breath = 2.5f;
    private const float Shut = 5f;

    // Seconds.
    private const float BreathTime = 3.5f;
    private const float SnapTime = 0.09f;
    private const float BiteTime = 0.25f;
    private const float OpenTime = 1.1f;

    internal Transform _jaw;

    /// <summary>What lies on the tongue.</summary>
    internal SurfaceMarker? _bait;

    private AudioEventSystem _audioEventSystem;
    private Sequence? _snap;
    private float _angle = Agape;

    private bool IsSnapping => _snap is { IsDone: false };

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void OnHitInteract() => Snap();

    protected override void OnEnable() => _bait?.OnSurfaceGrab += TakeBait;

    protected override void OnDisable() => _bait?.OnSurfaceGrab -= TakeBait;

    protected override void OnFrame()
    {
        var breath = IsSnapping ? 0f : Breath * MathF.Sin(Time.Now * MathF.Tau / BreathTime);
        _jaw.LocalRotation = Quaternion.Euler(_angle + breath, 0f, 0f);
    }

    private void TakeBait(SurfaceDetector paw, SurfaceMarker bait) => Snap();

    private void Snap()
    {
        if (IsSnapping)
            return;
        _snap = Tweens
            .Sequence()
            .AppendCallback(() => _audioEventSystem.PlayOnObject(_audioEventSystem.BallFallStrong, _jaw.SceneObject))
            .Append(Tweens.Value(Agape, Shut, SnapTime, angle => _angle = angle))
            .AppendInterval(BiteTime)
            .Append(Tweens.Value(Shut, Agape, OpenTime, angle => _angle = angle).Eased(Ease.OutElastic))
            .For(this);
    }
}
