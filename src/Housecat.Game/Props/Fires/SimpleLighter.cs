/*
 * Turns each new squeeze into a flip of IsBurning, which fire targets read to learn whether the
 * flame is lit. Press also sets the sound, the animator and the flame loop to the new state. While
 * it burns, and if firePointCalculations is on, each physics step casts a ray along the flame and
 * kills a snowball that it meets.
 */
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Audio;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Snow;
using Housecat.Game.Sound;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Fires;

/// <summary>A lighter that each squeeze lights or puts out. Fire targets notice its agent.</summary>
public sealed class SimpleLighter : Behaviour
{
    private const float FlameVolume = 0.2f;

    public Animator Animator;

    internal DistanceCheckAgent fireCheckAgent;

    /// <summary>Its flame bursts snowballs.</summary>
    internal bool firePointCalculations;

    /// <summary>The flame points along its up direction.</summary>
    internal Transform _firePoint;

    /// <summary>Metres.</summary>
    internal float _fireDistance;

    private readonly LoopingSound audioLoop = new();
    /// <summary>
    /// Reused by each cast to spare allocations, and it holds three hits at most.
    /// </summary>
    private readonly RaycastHit[] _flamedHits = new RaycastHit[3];
    private AudioEventSystem _audioEventSystem;
    private bool _isButtonPressed;

    public bool IsBurning { get; private set; }

    [Uncalled]
    public DistanceCheckAgent FireCheckAgent => fireCheckAgent;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    /// <summary>
    /// Letting go only readies the next squeeze; the flame stays as it was.
    /// </summary>
    protected override void OnWake() =>
        new PawTrigger(Require<SurfaceMarker>(), Press, () => _isButtonPressed = false) { NeedsGrab = true }.Listen();

    protected override void OnPhysicsStep()
    {
        if (!firePointCalculations || !IsBurning)
            return;
        var count = Physics.RaycastAll(_firePoint.Position, _firePoint.Up, _flamedHits, _fireDistance);
        // Entries past count may be left from an earlier step, so the loop must not reach them.
        foreach (var hit in _flamedHits.AsSpan(0, count))
        {
            if (hit.Collider.GetInParent<SnowBall>() is { } snowball)
            {
                snowball.ForceKill();
                // One snowball goes in a step; another in the flame has to wait for a later one.
                return;
            }
        }
    }

    private void Press()
    {
        // A second press with no release between would flip the flame straight back.
        if (_isButtonPressed)
            return;
        (_isButtonPressed, IsBurning) = (true, !IsBurning);
        // IsBurning already holds the new state here, so lighting plays the opening sound.
        _audioEventSystem.PlayOnObject(
            IsBurning ? _audioEventSystem.FlipLighterOpen : _audioEventSystem.FlipLighterClose,
            SceneObject
        );
        Animator.SetBool("Opened", IsBurning);
        if (IsBurning)
            audioLoop.Play(_audioEventSystem.FlipLighterFlameLoop, Transform, FlameVolume);
        else
            audioLoop.FadeOut();
    }
}
