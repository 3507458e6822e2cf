/*
 * Splits the extinguisher's work between two clocks, both reading the squeeze from the
 * SurfaceMarker on the same object. OnFrame sets the foam's rate and the hiss, while OnPhysicsStep
 * pushes whatever the jet meets first. Both treat an extinguisher that is not held as not
 * squeezed.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Sound;
using Housecat.Game.World.Animations;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Fires;

/// <summary>Blows out foam for as long as it is squeezed, and whatever stands in the way along with it.</summary>
public sealed class Extinguisher : Behaviour
{
    private const float LeastSqueeze = 0.1f;

    // Metres.
    private const float Range = 1.8f;
    private const float Width = 0.08f;

    /// <summary>Newtons.</summary>
    private const float Blast = 14f;

    /// <summary>It blows along its forward direction.</summary>
    internal DynamicFx _foam;

    private readonly LoopingSound _hiss = new();
    private AudioEventSystem _audioEventSystem;

    private SurfaceMarker Marker => field ??= Require<SurfaceMarker>();

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnWake() => _foam.Initialize();

    protected override void OnDisable() => _hiss.FadeOut();

    protected override void OnFrame()
    {
        var squeeze = Marker.IsGrabbed ? Marker.Squeeze : 0f;
        // The foam gets the squeeze as it is, even below the threshold: at 0.05 it is given that
        // rate, but there is neither hiss nor push.
        _foam.UpdateRate(squeeze);
        if (squeeze > LeastSqueeze)
            _hiss.Play(_audioEventSystem.SprayLoop, Transform, squeeze);
        else
            _hiss.FadeOut();
    }

    protected override void OnPhysicsStep()
    {
        if (!Marker.IsGrabbed || Marker.Squeeze <= LeastSqueeze)
            return;

        var nozzle = _foam.Transform;
        // A thick ray finds the nearest thing only, so a wall shields what is behind it. Scenery
        // without a body takes no push. The force acts at the point hit, so a prop struck off
        // centre also turns, and it is the full blast however hard the squeeze.
        if (
            Physics.SphereCast(
                nozzle.Position,
                Width,
                nozzle.Forward,
                out var hit,
                Range,
                GameLayers.SceneryAndProps,
                QueryTriggers.Ignore
            )
        )
            hit.Rigidbody?.AddForceAtPosition(nozzle.Forward * Blast, hit.Point);
    }
}
