/*
 * Turns a squeeze of the can into a press of its nozzle button, and a lowered nozzle into
 * particles and paint on people. Each frame, OnFrame reads the squeeze and the mouth's grip, moves
 * the button if need be, then sprays and sets the hiss. Construct has to supply the audio system
 * before the can is first squeezed.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Paints;

/// <summary>A can that sprays while its nozzle is down, whether squeezed or pushed, but never in the mouth.</summary>
public sealed class PaintGraffiti : Behaviour
{
    // Shares of a full squeeze.
    private const float SprayAbove = 0.5f;
    private const float HissAbove = 0.1f;

    /// <summary>Metres that it reaches people, and that it covers of them.</summary>
    private const float Reach = 1.1f;
    private const float Width = 0.05f;

    /// <summary>The zone that it belongs in.</summary>
    [Uncalled]
    public AreaZoneType AreaZoneType;

    internal SurfaceMarker _surfaceMarker;

    /// <summary>It must not loop.</summary>
    internal ParticleSystem _particles;
    internal Transform _source;
    internal ButtonLinear _button;

    private readonly LoopingSound _hiss = new();
    private AudioEventSystem _audioEventSystem;
    private bool _isTriggeredByController;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnFrame()
    {
        var trigger = _surfaceMarker.Squeeze;
        var isInMouth = _surfaceMarker.IsMouthGrabbed;
        var isSqueezed = trigger > SprayAbove && !isInMouth;
        // Comparing with the last frame makes a held squeeze press only once, and keeps a slack
        // trigger from releasing a nozzle that was pushed down in another way. In the mouth, a
        // pressed nozzle is let go whatever pushed it.
        if (isSqueezed && !_isTriggeredByController)
            _button.SetButtonPress();
        else if (!isSqueezed && (_isTriggeredByController || (isInMouth && _button.IsPressed)))
            _button.SetButtonRelease();
        _isTriggeredByController = isSqueezed;

        if (isSqueezed || (_button.IsPressed && !isInMouth))
        {
            _particles.Play();
            SprayPeople();
        }
        // A squeeze of 0.3 hisses at volume 0.6 but is too weak to press the nozzle. Volume is
        // full from 0.5, just above which the squeeze sprays.
        if (trigger > HissAbove)
            _hiss.Play(_audioEventSystem.GasLoop, _source, Scalar.Clamp01(trigger * 2));
        else
            _hiss.FadeOut();
    }

    protected override void OnDisable() => _hiss.FadeOut();

    private void SprayPeople()
    {
        var way = _source.Forward;
        // Scenery is in the mask so that a wall in between takes the hit instead of the person
        // behind it. Dab ignores calls within 0.1 seconds of the last mark, so this may run every
        // frame.
        if (
            Physics.SphereCast(
                _source.Position,
                Width,
                way,
                out var hit,
                Reach,
                GameLayers.Characters | GameLayers.Scenery,
                QueryTriggers.Ignore
            )
        )
            SplashedBody.Of(hit.Collider)?.Dab(hit.Point, way, _particles.StartColour.Colour, Width);
    }
}
