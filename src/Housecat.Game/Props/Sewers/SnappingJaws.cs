using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Interaction.Hitting;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Sewers;

/// <summary>
/// Jaws full of air, which rise and fall as if they breathed. They snap at a swipe, at a cat that steps between them and
/// when the bait is taken, and open again: nothing in them can bite.
/// </summary>
public sealed class SnappingJaws : Behaviour, IHitInteractable
{
    // Degrees by which the upper jaw stands up.
    private const float Agape = 40f;
    private const float Breath = 2.5f;
    private const float Shut = 5f;

    /// <summary>The same with a cat's head between them.</summary>
    private const float OnHead = 30f;

    // Seconds.
    private const float BreathTime = 3.5f;
    private const float SnapTime = 0.09f;
    private const float BiteTime = 0.25f;
    private const float OpenTime = 1.1f;

    internal Transform _jaw;

    /// <summary>The space between the jaws.</summary>
    internal Bounds _mouth;

    /// <summary>What lies on the tongue.</summary>
    internal SurfaceMarker? _bait;

    private PlayerMovement? _cat;
    private AudioEventSystem _audioEventSystem;
    private Sequence? _snap;
    private float _angle = Agape;
    private bool _isCatIn;

    public void Construct(PlayerMovement? cat, AudioEventSystem audioEventSystem) =>
        (_cat, _audioEventSystem) = (cat, audioEventSystem);

    public void OnHitInteract() => Snap();

    protected override void OnEnable() => _bait?.OnSurfaceGrab += TakeBait;

    protected override void OnDisable() => _bait?.OnSurfaceGrab -= TakeBait;

    protected override void OnFrame()
    {
        var wasCatIn = _isCatIn;
        _isCatIn = _cat is not null && _mouth.Contains(Transform.InverseTransformPoint(_cat.Transform.Position));
        if (_isCatIn && !wasCatIn)
            Snap();
        var breath = _snap is { IsDone: false } ? 0f : Breath * MathF.Sin(Time.Now * MathF.Tau / BreathTime);
        _jaw.LocalRotation = Quaternion.Euler(_angle + breath, 0f, 0f);
    }

    private void TakeBait(SurfaceDetector paw, SurfaceMarker bait) => Snap();

    private void Snap()
    {
        if (_snap is { IsDone: false })
            return;
        var shut = _isCatIn ? OnHead : Shut;
        _audioEventSystem.PlayOnObject(_audioEventSystem.BallFallStrong, _jaw.SceneObject);
        _snap = Tweens
            .Sequence()
            .Append(Tweens.Value(Agape, shut, SnapTime, angle => _angle = angle))
            .AppendInterval(BiteTime)
            .Append(Tweens.Value(shut, Agape, OpenTime, angle => _angle = angle).Eased(Ease.OutElastic))
            .For(this);
        if (_isCatIn)
            _cat?._playerAnimator?.Bump();
    }
}
