using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Radios;

/// <summary>
/// A knob that turns about its parent's X axis, and takes a step to the left or right for each tap's worth of turning.
/// </summary>
public abstract class RotatorOfIndication : Behaviour
{
    /// <summary>Degrees in a frame.</summary>
    private const float SmallestTurn = 1f;

    /// <summary>A child that the knob carries along, and that is set straight again every frame.</summary>
    internal Transform _indicator;

    private readonly LoopingSound _loopRotatorSound = new();
    private AudioEventSystem _audioEventSystem;
    private RotatorInteractable _rotatorInteractable;
    private float _unspentTurn;

    public bool IsRotate { get; private set; }

    /// <summary>Degrees.</summary>
    protected float TapAngle => _rotatorInteractable.FastAdditionalValue;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void CheckIndicatorAngle()
    {
        var housing = Transform.Parent!;
        // Measured against the housing, which may be lying on its side.
        var up = housing.InverseTransformDirection(_indicator.Up);
        var turn = MathF.Atan2(up.Z, up.Y) * Scalar.RadToDeg;
        _indicator.Rotation = housing.Rotation;

        IsRotate = MathF.Abs(turn) > SmallestTurn;
        if (IsRotate)
            _loopRotatorSound.Play(_audioEventSystem.RadioRollLoop, Transform);
        else
            _loopRotatorSound.Stop();

        // A tap takes several frames, and must not count in each of them.
        _unspentTurn += turn;
        if (MathF.Abs(_unspentTurn) <= TapAngle / 2f)
            return;
        if (_unspentTurn > 0f)
            TakeLeftRotateAction();
        else
            TakeRightRotateAction();
        _unspentTurn -= MathF.CopySign(TapAngle, _unspentTurn);
    }

    public abstract void TakeLeftRotateAction();

    public abstract void TakeRightRotateAction();

    protected override void OnWake()
    {
        _rotatorInteractable = Require<RotatorInteractable>();
        _indicator.Rotation = Transform.Parent!.Rotation;
    }

    protected override void OnDisable() => _loopRotatorSound.Stop();

    protected override void OnFrame() => CheckIndicatorAngle();
}
