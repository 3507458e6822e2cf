/*
 * Reads the valve's progress each frame and drives the flame, the two sound loops and the breakage
 * from it. An exact zero goes to GoOut, which ends them all and mends the breakable, and any other
 * value goes to Burn. No opening is stored here, so the state follows the valve at once.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Fires;

/// <summary>A flame that grows as its valve is opened, and past half way breaks what stands over it.</summary>
public sealed class GasCylinderLogic : Behaviour
{
    private const float BreakingOpening = 0.5f;

    /// <summary>Volume for each degree turned in a frame.</summary>
    private const float SqueakGain = 10f;

    internal ReelController _reelController;
    internal ParticleSystem _fireFX;
    internal Breakable _gasBreakable;

    /// <summary>The flame's scale when the valve is wide open.</summary>
    internal Vector3 _defaultScale = new(0.25f);

    private readonly LoopingSound _audioLoopTap = new();
    private readonly LoopingSound _audioLoopGas = new();
    private AudioEventSystem _audioEventSystem;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    /// <summary>
    /// No frames come while it is disabled, so the loops would otherwise play on.
    /// </summary>
    protected override void OnDisable() => Silence();

    protected override void OnFrame()
    {
        if (_reelController.Progress == 0f)
            GoOut();
        else
            Burn(_reelController.Progress);
    }

    private void GoOut()
    {
        _fireFX.StopAndClear();
        Silence();
        // Mending on closing lets the next opening past half way break it again.
        _gasBreakable.Mend();
    }

    private void Burn(float opening)
    {
        _fireFX.Play();
        _fireFX.Transform.LocalScale = opening * _defaultScale;
        // At exactly 0.5 nothing breaks yet. The second test stops a new break on each frame that
        // the valve stays open.
        if (opening > BreakingOpening && !_gasBreakable.IsBreaked)
        {
            _gasBreakable.IsCanBreak = true;
            _gasBreakable.Break();
        }

        var valve = _reelController.Transform;
        _audioLoopGas.Play(_audioEventSystem.RefregiratorWorkNoiceLoop, valve, opening);
        // Only a positive turn squeaks: 0.05 gives half volume, and 0.1 or more gives full.
        if (_reelController.RotationDelta > 0f)
            _audioLoopTap.Play(
                _audioEventSystem.GasRollLoop,
                valve,
                Scalar.Clamp01(_reelController.RotationDelta * SqueakGain)
            );
        else
            _audioLoopTap.FadeOut();
    }

    private void Silence()
    {
        _audioLoopTap.FadeOut();
        _audioLoopGas.FadeOut();
    }
}
