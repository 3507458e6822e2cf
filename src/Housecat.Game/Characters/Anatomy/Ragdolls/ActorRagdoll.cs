using Housecat.Engine.Animation.Ragdolls;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Cat;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Navigation;
using Housecat.Game.Characters.Anatomy.Voices;
using Housecat.Game.Characters.Anatomy.Walking;
using Housecat.Game.World.Shades;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Characters.Anatomy.Ragdolls;

/// <summary>Lets an actor be knocked over, and stands it up again when nobody is looking.</summary>
public sealed partial class ActorRagdoll : ActorModule, IStateDataProvider
{
    /// <summary>How much of a fall's flailing that is.</summary>
    private const float StirShare = 0.5f;

    internal ActorRig grannyRig;
    internal RagdollMixer ragdollMixer;
    internal ActorBodySensor[] sensors = [];
    internal SurfaceMarker[] surfaceMarkers = [];

    /// <summary>Under whoever lies there, or he would seem to hover.</summary>
    internal GroundShade[] _shades = [];
    internal PhysicsMaterial? normalMaterial;
    internal PhysicsMaterial? fallenMaterial;
    internal int isFallenAtThisTimeState;

    private Locomotion _catLocomotion;
    private ActorIK _actorIK;
    private ActorFace _actorFace;
    private ActorLocator _locator;
    private ActorMover _mover;
    private AudioPlayerCharacter _audioPlayerCharacter;

    /// <summary>After a hit was examined, with whether it knocked the actor over.</summary>
    public event Action<bool>? OnBodyWasHitted;
    public event Action? OnFall;
    public event Action? OnStandUp;

    public int Order => 2;
    public ActorRig Rig => grannyRig;
    public RagdollMixer RagdollMixer => ragdollMixer;
    public SurfaceMarker[] SurfaceMarkers => surfaceMarkers;
    public Collider[] Colliders { get; private set; } = [];
    public bool IsFallen { get; private set; }

    public void Construct(
        Locomotion catLocomotion,
        ActorIK actorIK,
        ActorFace actorFace,
        ActorLocator locator,
        ActorMover mover,
        AudioPlayerCharacter audioPlayerCharacter
    )
    {
        (_catLocomotion, _actorIK, _actorFace) = (catLocomotion, actorIK, actorFace);
        (_locator, _mover, _audioPlayerCharacter) = (locator, mover, audioPlayerCharacter);
    }

    public void GetData(StateMap world) => world.TryAdd(isFallenAtThisTimeState, IsFallen);

    /// <summary>The point and the impulse move nothing: follow this with one of the pushes.</summary>
    public void ForceFall(Vector3 point, Vector3 impulse, bool playSound = true)
    {
        LastFatalStrikePosition = point;
        Fall(playSound);
        OnBodyWasHitted?.Invoke(true);
    }

    /// <summary>A push that dies away at 1 / <paramref name="distanceMultiplier"/> metres from the point.</summary>
    public void AddForce(Vector3 force, Vector3 point, ForceMode forceMode, float distanceMultiplier)
    {
        foreach (var bone in ragdollMixer.Bones)
            bone.Body.AddForce(
                force * (1 - Scalar.Clamp01(Vector3.Distance(bone.Body.Position, point) * distanceMultiplier)),
                forceMode
            );
    }

    /// <summary>
    /// A positive force pulls the bones within a metre towards the point; a negative one blows them away.
    /// </summary>
    public void Explosion(float force, Vector3 point, ForceMode forceMode)
    {
        foreach (var bone in ragdollMixer.Bones)
        {
            var toPoint = point - bone.Body.Position;
            bone.Body.AddForce(toPoint.Normalized * force * (1 - MathF.Min(toPoint.LengthSquared(), 1)), forceMode);
        }
    }

    /// <summary>The same push for every bone.</summary>
    public void HitMultiplier(float impulse, Vector3 direction, ForceMode forceMode = ForceMode.Impulse)
    {
        foreach (var bone in ragdollMixer.Bones)
            bone.Body.AddForce(direction.Normalized * impulse, forceMode);
    }

    /// <summary>A limp body moves its limbs a little.</summary>
    public void Stir()
    {
        if (!_limpBody.IsBeingLaid && !IsHeld())
            _limpBody.Flail(StirShare);
    }

    protected override void OnStart()
    {
        foreach (var sensor in sensors)
            sensor.OnHitted += OnHitted;
        Colliders = ragdollMixer.GetAllInChildren<Collider>();
        Dress(IsFallen);
    }

    private void Fall(bool playSound)
    {
        (IsFallen, _fallenFor, _judgedAt) = (true, 0f, 0f);
        ragdollMixer.TransitionTo(RagdollState.Knockout.Name);
        _limpBody.Flail();
        if (playSound)
            _audioPlayerCharacter.PlayOneShotCharacterSound(_audioPlayerCharacter.FallSound, Rig.Head);
        Log.Info("[ActorRagdoll] Fall");

        _standingUp?.Stop();
        _standingUp = StartRoutine(StandUpUnseen());

        _actorIK.LookingIK?.FreeLookAtTarget();
        _actorIK.SetGlobalWeight(0);
        _actorFace.BlinkController.IsForceClosed = true;
        _mover.CanMove = false;
        Dress(isFallen: true);
        OnFall?.Invoke();
    }

    /// <summary>A fallen body is a prop like any other, to be dragged about.</summary>
    private void Dress(bool isFallen)
    {
        foreach (var marker in surfaceMarkers)
            marker.SurfaceType = isFallen ? SurfaceType.Dynamic : SurfaceType.None;
        foreach (var collider in Colliders)
            collider.Material = isFallen ? fallenMaterial : normalMaterial;
        foreach (var shade in _shades)
            shade.Enabled = isFallen;
    }
}
