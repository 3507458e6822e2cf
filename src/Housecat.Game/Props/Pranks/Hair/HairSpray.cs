/*
 * Reads the squeeze from the can's surface marker each frame and passes it to the trigger, the
 * spray clouds and a looping sound. The trigger and clouds follow any squeeze, while painting and
 * sound need more than LeastSqueeze. What the ray from the fire point hits goes to PaintHair,
 * which comes from HairTool.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.MovedParts;
using Housecat.Game.Sound;
using Housecat.Game.World.Animations;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Pranks.Hair;

/// <summary>A can that sprays, and grows hair, while it is squeezed.</summary>
public sealed class HairSpray : HairTool
{
    private const float LeastSqueeze = 0.1f;
    private const float VolumePerSqueeze = 2f;

    internal LayerMask _hitLayer;

    /// <summary>Metres.</summary>
    internal float _fireDistance;
    internal DynamicFx[] sprayFx = [];
    internal SurfaceMarker _surfaceMarker;
    internal LerpableTransform _trigger;

    /// <summary>It sprays along this point's forward direction.</summary>
    internal Transform _firePoint;

    private readonly LoopingSound _audioLoop = new();
    private AudioEventSystem _audioEventSystem;

    [Uncalled]
    public bool IsGrabbed => _surfaceMarker.IsGrabbed;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnWake() => Array.ForEach(sprayFx, cloud => cloud.Initialize());

    /// <summary>
    /// Once this is disabled, no further frame would fade the loop.
    /// </summary>
    protected override void OnDisable() => _audioLoop.FadeOut();

    protected override void OnFrame()
    {
        var squeeze = _surfaceMarker.Squeeze;
        if (squeeze != _trigger.Value)
            _trigger.UpdateLerp(squeeze);
        foreach (var cloud in sprayFx)
            cloud.UpdateRate(squeeze);
        // At 0.05, say, the trigger has moved and the clouds have their rate, but nothing is
        // painted.
        if (squeeze <= LeastSqueeze)
        {
            _audioLoop.FadeOut();
            return;
        }
        if (Physics.Raycast(_firePoint.Position, _firePoint.Forward, out var hit, _fireDistance, _hitLayer))
            PaintHair(hit);
        // Played whether or not the ray hit anything. Full volume comes at half a squeeze: 0.25
        // gives 0.5, and 0.5 or more gives 1.
        _audioLoop.Play(_audioEventSystem.GasLoop, _firePoint, Scalar.Clamp01(squeeze * VolumePerSqueeze));
    }
}
