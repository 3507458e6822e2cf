/*
 * Compares the handle's angle with that of the frame before and keeps the squeak looping while the
 * difference is large enough.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Liquids.Streams;

/// <summary>Squeaks while a tap's handle turns about its local Z axis.</summary>
public sealed class FaucetHandler : Behaviour
{
    /// <summary>Degrees in a frame.</summary>
    private const float StillTurn = 0.1f;

    private readonly LoopingSound _loopRotatorSound = new();
    private AudioEventSystem _audioEventSystem;
    private float _previousFaucetTurnValue;

    private float Angle => Transform.LocalRotation.EulerAngles.Z;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    /// <summary>
    /// Takes the angle afresh, so a turn made while this was disabled doesn't squeak on the first
    /// frame.
    /// </summary>
    protected override void OnEnable() => _previousFaucetTurnValue = Angle;

    protected override void OnDisable() => _loopRotatorSound.Stop();

    protected override void OnFrame()
    {
        // Measured the shortest way round: from 359 to 1 degree counts as 2, not 358.
        if (MathF.Abs(Scalar.DeltaAngle(_previousFaucetTurnValue, Angle)) > StillTurn)
            _loopRotatorSound.Play(_audioEventSystem.FaucetControllerLoop, Transform);
        else
            _loopRotatorSound.Stop();
        _previousFaucetTurnValue = Angle;
    }
}
