using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Interaction.Hitting;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Parties;

/// <summary>A friend who looks the cat in the eye and blinks, and who ducks and complains when it is swiped.</summary>
public sealed class PartyGuest : Behaviour, IHitInteractable
{
    public const string Celebrating = nameof(Celebrating);
    public const string Ducking = nameof(Ducking);

    // Seconds.
    private const float BlinkTime = 0.22f;
    private const float DuckFade = 0.07f;
    private const float RecoveryFade = 0.35f;

    /// <summary>Degrees to its side from which it turns round to the cat, and doesn't only look.</summary>
    private const float SideGlance = 55f;

    /// <summary>Degrees a second.</summary>
    private const float TurnSpeed = 150f;

    /// <summary>Seconds for which it cowers.</summary>
    private const float DuckTime = 0.7f;

    internal Animator _animator;
    internal LookAtSolver _gaze;
    internal BlendshapeAnimator _face;
    internal string _blinkShape = "Blink";

    /// <summary>Its own voice.</summary>
    internal Func<AudioEventSystem, SoundEvent> _yowl;

    private AudioEventSystem _audioEventSystem;
    private float _blinksAt;
    private float _upAgainAt;
    private bool _isTurning;
    private Quaternion _placed;

    /// <summary>A swipe has just landed.</summary>
    public bool IsDucking => Time.Now < _upAgainAt;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void OnHitInteract()
    {
        if (!IsDucking)
        {
            _audioEventSystem.PlayOnObject(_yowl(_audioEventSystem), SceneObject);
            After(DuckTime, () => _animator.CrossFade(Celebrating, RecoveryFade));
        }
        _animator.CrossFade(Ducking, DuckFade);
        _upAgainAt = Time.Now + DuckTime;
    }

    protected override void OnWake() => _placed = Transform.LocalRotation;

    /// <summary>He comes as he was placed, wherever the cat was when he was last there.</summary>
    protected override void OnEnable() => Transform.LocalRotation = _placed;

    protected override void OnFrame()
    {
        _gaze.Target = Graphics.MainCamera?.Transform;
        if (_gaze.Target is { } eye && !IsDucking)
            TurnTo(eye.Position);
        if (Time.Now > _blinksAt + BlinkTime)
            _blinksAt = Time.Now + Random.Range(1.5f, 5f);
        var share = Scalar.InverseLerp(_blinksAt, _blinksAt + BlinkTime, Time.Now);
        _face.SetBlendShape(_blinkShape, IsDucking ? 1 : MathF.Min(1, 1.6f * float.SinPi(share)));
    }

    /// <summary>It faces along its own back.</summary>
    private void TurnTo(Vector3 cat)
    {
        const float OverHead = 0.15f;
        var away = (Transform.Position - cat).WithY(0f);
        if (away.Length() < OverHead)
            return;

        var facing = Quaternion.LookRotation(away, Vector3.Up);
        _isTurning = Quaternion.Angle(Transform.Rotation, facing) > (_isTurning ? 2f : SideGlance);
        if (_isTurning)
            Transform.Rotation = Quaternion.RotateTowards(Transform.Rotation, facing, TurnSpeed * Time.DeltaTime);
    }
}
