using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Cat.PlayerInput;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Anatomy.Gaze;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Anatomy.Voices;
using Housecat.Game.Characters.Anatomy.Walking;
using Housecat.Game.Characters.CatWatching;
using Housecat.Game.Sound;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.Granny.Lifting;

/// <summary>
/// Works the lift from the offer until the cat is back on the floor. It goes on only for as long as the actor's plan
/// keeps asking for it, so that whatever else comes up, she lets the cat go.
/// </summary>
public sealed partial class CatLiftDriver : ActorModule, IStateDataProvider
{
    /// <summary>Seconds without being asked after which she has other things on her mind.</summary>
    private const float Patience = 0.1f;

    /// <summary>Seconds for which she is sorry that she can't pick it up.</summary>
    private const float Regret = 4f;

    // Seconds. The first three are moments of the lift's clip, whose reverse puts the cat down.
    private const float GraspTime = 0.8f;
    private const float CarriedTime = 1.4f;
    private const float LiftTime = 2f;

    /// <summary>Metres from her at which the cat has turned the offer down.</summary>
    private const float FarthestCat = 0.9f;

    /// <summary>Metres above her floor. She doesn't take it off the furniture.</summary>
    private const float HighestCat = 0.15f;

    /// <summary>Metres from her at which she holds it, and the free space that this takes.</summary>
    private const float ArmsLength = 0.55f;
    private const float RoomRadius = 0.2f;

    /// <summary>The fewest and the most seconds until she lifts it again.</summary>
    private static readonly Vector2 Cooldown = new(25f, 40f);

    internal int _isInArmsState;
    internal int _isContentState;

    /// <summary>Must be due before she lifts the cat again.</summary>
    internal int _reloadTimer;

    private ActorCatLifting _lifting;
    private ActorAnimator _animator;
    private ActorFace _face;
    private ActorIK _ik;
    private ActorMover _mover;
    private ActorRagdoll _ragdoll;
    private ActorTimersManager _timers;
    private AudioPlayerCharacter _voice;
    private CatWantsHugSensor _request;
    private Locomotion _cat;
    private PlayerMovement _catMovement;
    private PCInputListener _input;
    private AudioEventSystem _audio;
    private float _askedAt;
    private float _elapsed;

    private Stage _stage;

    private enum Stage
    {
        Idle,
        Turning,
        Lifting,
        Holding,
        Releasing,
    }

    public int Order => -1;

    private Routine Turn => field ??= new Routine(Time);

    /// <summary>It stands on the floor.</summary>
    private bool IsCatFree =>
        _catMovement.Enabled
        && _cat.IsGrounded
        && MathF.Abs(_cat.Transform.Position.Y - _mover.WalkingYPosition) < HighestCat;

    private Grabber[] CatsPaws =>
        field ??= [_cat.Rig.LeftPawPoser.SurfaceDetector.Grabber, _cat.Rig.RightPawPoser.SurfaceDetector.Grabber];

    public void Construct(
        ActorCatLifting lifting,
        ActorAnimator animator,
        ActorFace face,
        ActorIK ik,
        ActorMover mover,
        ActorRagdoll ragdoll,
        ActorTimersManager timers,
        AudioPlayerCharacter voice,
        CatWantsHugSensor request,
        Locomotion cat,
        PlayerMovement catMovement,
        PCInputListener input,
        AudioEventSystem audio
    )
    {
        (_lifting, _animator, _face, _ik, _mover) = (lifting, animator, face, ik, mover);
        (_ragdoll, _timers) = (ragdoll, timers);
        (_voice, _request, _cat, _catMovement, _input, _audio) = (voice, request, cat, catMovement, input, audio);
    }

    public void GetData(StateMap world)
    {
        world.TryAdd(_isInArmsState, _stage is Stage.Holding or Stage.Releasing);
        world.TryAdd(_isContentState, _stage == Stage.Releasing || _stage == Stage.Holding && _elapsed > HoldTime);
    }

    /// <summary>The plan wants the cat up. Asking again goes on with it.</summary>
    public void Lift()
    {
        GoOn();
        if (_stage != Stage.Idle)
            return;
        if (!IsCatFree || !HasRoom())
        {
            _face.ChangeTo(Emotions.Sad, 1f, Regret);
            _request.ResetSensor();
            return;
        }

        _mover.StopMoving();
        _ik.LookingIK.SetLookAtTarget(_cat.Rig.Head);
        Turn.Run(
            StandardRoutines.RotateInDirectionRoutine(
                _mover,
                _cat.Rig.Head.Position - _ragdoll.Rig.MovingBody.Position,
                StandardRoutines.FacingTolerance
            )
        );
        Enter(Stage.Turning);
    }

    public void Hold() => GoOn();

    public void Release()
    {
        GoOn();
        if (_stage != Stage.Holding)
            return;
        _cooing?.Stop();
        _animator.ChangeTo(GrannyAnimations.CatRelease, SharedAnimatorLayers.Base, 1f, 0f);
        Enter(Stage.Releasing);
    }

    protected override void OnStart() => _timers.UpdateTimer(_reloadTimer, 0f);

    protected override void OnEnable()
    {
        _input.OnJumpPressed += WriggleFree;
        _input.OnHitPressed += TakeSlap;
    }

    protected override void OnDisable()
    {
        _input.OnJumpPressed -= WriggleFree;
        _input.OnHitPressed -= TakeSlap;
        LetGo();
    }

    protected override void OnPhysicsStep()
    {
        if (_stage == Stage.Turning && !Turn.Step())
            OfferHands();
    }

    protected override void OnFrame()
    {
        if (_stage == Stage.Idle)
            return;

        // Nobody asks for anything in a truce, and a cuddle may go on through it.
        if (Runtime.IsTruce)
            _askedAt = Time.Now;
        _elapsed += Time.DeltaTime;
        if (_ik.LookingIK.CurrentLookingState == LookingState.IdleLooking)
            _ik.LookingIK.SetLookAtTarget(_cat.Rig.Head);
        if (Time.Now - _askedAt > Patience || !IsCarrying && HasCatLeft())
            LetGo();
        else if (_stage == Stage.Lifting)
            LiftOn();
        else if (_stage == Stage.Releasing)
            LowerOn();
    }

    /// <summary>The request has to outlast the cuddle, which only its end fulfils.</summary>
    private void GoOn()
    {
        _askedAt = Time.Now;
        _request.TryStopTimeoutCoroutine();
    }

    /// <summary>Nothing stands where the cat would hang.</summary>
    private bool HasRoom()
    {
        var body = _ragdoll.Rig.MovingBody.Position;
        var way = (_cat.Transform.Position - body).WithY(0f).Normalized;
        return !Physics.CheckSphere(
            body + way * ArmsLength + Vector3.Up * _ragdoll.Rig.Head.Position.Y,
            RoomRadius,
            GameLayers.Scenery,
            QueryTriggers.Ignore
        );
    }

    private void Enter(Stage stage) => (_stage, _elapsed) = (stage, 0f);

    private bool HasCatLeft() =>
        _stage != Stage.Releasing
        && Ground.Distance(_cat.Transform.Position, _ragdoll.Rig.MovingBody.Position) > FarthestCat;

    private void OfferHands()
    {
        _lifting.ResetMotionTime();
        _animator.ChangeTo(GrannyAnimations.CatLift, SharedAnimatorLayers.Base, 1f, ActorAnimator.UsualFade);
        _face.ChangeTo(Emotions.Happy, 1f, LiftTime + HoldTime);
        _voice.PlayOneShotCharacterSound(_voice.GreetingSound, _ragdoll.Rig.Head);
        Enter(Stage.Lifting);
    }

    private void LiftOn()
    {
        if (!IsCarrying && _elapsed >= GraspTime)
            Grasp();
        Carry(Scalar.InverseLerp(GraspTime, CarriedTime, _elapsed), _elapsed / LiftTime);
        if (_elapsed < LiftTime)
            return;

        _animator.ChangeTo(GrannyAnimations.CatHold, SharedAnimatorLayers.Base, 1f, ActorAnimator.UsualFade);
        Carry(1f, 0f);
        _cooing = StartRoutine(Coo());
        Enter(Stage.Holding);
    }

    private void LowerOn()
    {
        var left = LiftTime - _elapsed;
        if (IsCarrying)
            Carry(Scalar.InverseLerp(GraspTime, CarriedTime, left), 0f);
        if (IsCarrying && left <= GraspTime)
            Open();
        if (left <= 0f)
            LetGo();
    }

    private void LetGo()
    {
        if (_stage == Stage.Idle)
            return;
        if (IsCarrying)
            Open();
        _cooing?.Stop();
        Turn.Stop();
        Carry(0f, 0f);
        _request.ResetSensor();
        _timers.UpdateTimer(_reloadTimer, Cooldown.RandomBetween());
        _ik.LookingIK.FreeLookAtTarget();
        if (!_ragdoll.IsFallen)
            _animator.ChangeTo(SharedAnimations.Idle, SharedAnimatorLayers.Base, 1f, ActorAnimator.UsualFade);
        Enter(Stage.Idle);
    }
}
