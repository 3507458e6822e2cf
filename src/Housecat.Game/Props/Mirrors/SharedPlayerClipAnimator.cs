/*
 * Plays clips on one layer according to the behaviour that Select picks from the smoothed speed.
 * Apply swaps the running routine: GetGoing stands the cat up and starts the walk, while SitDown
 * seats it and then watches the head for shuffling until it is stopped. Both set
 * CurrentAnimationBehaviour after their transition, and GetGoing reads it to decide whether
 * standing up is needed. Steer adjusts the mixers that OnWake builds, and paw and voice events
 * work the claws and the mouth.
 */
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.Mixing;
using Housecat.Engine.Animation.Playback;
using Housecat.Engine.Routines;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Cat.Paws;

namespace Housecat.Game.Props.Mirrors;

/// <summary>Drives the whole-body cat by playing clips: it walks while the player does, and otherwise sits.</summary>
public sealed class SharedPlayerClipAnimator : AvatarDriver
{
    /// <summary>How much lower the body is than the collider, as a share of its scale.</summary>
    private const float HeightDifference = 0.11f;

    /// <summary>Metres a second below which a seated cat settles.</summary>
    private const float ShufflingSpeed = 0.01f;

    internal ClipPlayer _clipPlayer;
    internal AvatarClips _clips;
    internal BoneMask? _avatarMask;
    internal CatVoice _catVoice;

    private SharedClawsTemporaryAnimator[] _clawAnimators = [];
    private DirectionalMixer _move;
    private DirectionalMixer _sit;
    private PlayableClip _sitIdle;
    private PlayableClip _stayToSit;
    private PlayableClip _sitToStay;
    private Routine? _behaving;

    /// <summary>It is shuffling along while seated.</summary>
    public bool IsMoving { get; private set; }

    /// <summary>Follows <see cref="AvatarDriver.TargetAnimationBehaviour"/> once the change has been played.</summary>
    public AnimationBehaviour CurrentAnimationBehaviour { get; private set; } = AnimationBehaviour.Idle;

    protected override float OpenMouthWeight => 50f;

    /// <summary>
    /// Walking, sitting and the changes between them share this layer, so they fade into one
    /// another.
    /// </summary>
    private PlayerLayer Layer => _clipPlayer.Layer(0);
    private PawStatePoser LeftPoser => _locomotion.Rig.LeftSurfaceDetector.PawStatePoser;
    private PawStatePoser RightPoser => _locomotion.Rig.RightSurfaceDetector.PawStatePoser;

    public void OpenClawsRight() => SetClaws(isRight: true, areOut: true);

    public void OpenClawsLeft() => SetClaws(isRight: false, areOut: true);

    public void CloseClawRight() => SetClaws(isRight: true, areOut: false);

    public void CloseClawLeft() => SetClaws(isRight: false, areOut: false);

    protected override AnimationBehaviour Select() =>
        LerpedMovementSpeed > WalkingSpeed ? AnimationBehaviour.Movement : AnimationBehaviour.Sit;

    protected override void Apply(AnimationBehaviour behaviour)
    {
        // A SitDown stopped before its end leaves CurrentAnimationBehaviour at Movement, so the
        // GetGoing that follows skips the standing up and returns straight to the walk.
        _behaving?.Stop();
        _behaving = StartRoutine(behaviour == AnimationBehaviour.Movement ? GetGoing() : SitDown());
    }

    protected override void Steer()
    {
        // The clips in FourWays lie at 1 and -1 on the axes, so the parameter is kept within that
        // range.
        _move.Parameter = _sit.Parameter = Vector2.Clamp(
            new(LerpedDirectWalk, LerpedSideWalk),
            -Vector2.One,
            Vector2.One
        );
        // Steps quicken with speed but never fall below 0.5 for a speed of zero or more. A speed
        // of 0.5 gives 4.5 for the walk and 3 for the strafe.
        var (walk, strafe) = (8f * LerpedMovementSpeed + 0.5f, 5f * LerpedMovementSpeed + 0.5f);
        // Relies on the order in FourWays: forward, right, back, left. The last two play the same
        // clips in reverse, hence the minus signs.
        var ways = _move.Children;
        (ways[0].Speed, ways[1].Speed, ways[2].Speed, ways[3].Speed) = (walk, strafe, -walk, -strafe);
        // A faster start stands up faster: 2 at rest, 3 at a speed of 0.5. The wait in GetGoing is
        // fixed and does not follow it.
        _sitToStay.Speed = 2f * LerpedMovementSpeed + 2f;
    }

    protected override void OnWake()
    {
        base.OnWake();
        // Inactive ones are included because the list is made once, and claws switched on later
        // must be in it.
        _clawAnimators = [.. Scene.FindAll<SharedClawsTemporaryAnimator>(includeInactive: true)];
        (_move, _sit) = (FourWays(_clips.Walk, _clips.Strafe), FourWays(_clips.SitWalk, _clips.SitStrafe));
        (_sitIdle, _stayToSit, _sitToStay) = (new(_clips.SitIdle), new(_clips.StayToSit), new(_clips.SitToStay));
        Layer.Mask = _avatarMask;
        // Holds the cat standing until the first behaviour is applied.
        Layer.Play(new PlayableClip(_clips.Stand));
    }

    protected override void OnEnable()
    {
        // OnDisable has to remove exactly these handlers, or enabling again would have each event
        // handled twice.
        _catVoice.OnMeow += PlayMeow;
        RightPoser.OnClawsOpen += OpenClawsRight;
        RightPoser.OnClawsHided += CloseClawRight;
        LeftPoser.OnClawsOpen += OpenClawsLeft;
        LeftPoser.OnClawsHided += CloseClawLeft;
    }

    protected override void OnDisable()
    {
        _catVoice.OnMeow -= PlayMeow;
        RightPoser.OnClawsOpen -= OpenClawsRight;
        RightPoser.OnClawsHided -= CloseClawRight;
        LeftPoser.OnClawsOpen -= OpenClawsLeft;
        LeftPoser.OnClawsHided -= CloseClawLeft;
    }

    protected override void OnLateFrame() => StretchBody(BaseHeight, less: HeightDifference);

    /// <summary>
    /// Steer indexes the children of the walk by this order. It leaves those of the seated mixer
    /// alone, whose pace Shuffle sets as a whole.
    /// </summary>
    private static DirectionalMixer FourWays(Clip forward, Clip right) =>
        new(
            (0, 1, new PlayableClip(forward)),
            (1, 0, new PlayableClip(right)),
            (0, -1, new PlayableClip(forward) { Speed = -1 }),
            (-1, 0, new PlayableClip(right) { Speed = -1 })
        );

    private void SetClaws(bool isRight, bool areOut)
    {
        foreach (var claws in _clawAnimators.Where(claws => claws.IsRight == isRight))
        {
            if (areOut)
                claws.ShowClaws();
            else
                claws.HideClaws();
        }
    }

    private IEnumerator<Wait> GetGoing()
    {
        // From Idle, as at the start, or from an unfinished sitting down, there is no seated pose
        // to rise from.
        if (CurrentAnimationBehaviour == AnimationBehaviour.Sit)
        {
            Layer.Play(_sitToStay, 0.1f);
            yield return Wait.Seconds(0.5f);
        }
        Layer.Play(_move, 0.3f);
        // Set last, so a cat stopped while still rising counts as seated and will rise again next
        // time.
        CurrentAnimationBehaviour = AnimationBehaviour.Movement;
    }

    private IEnumerator<Wait> SitDown()
    {
        const float SettleSeconds = 0.3f;

        // Apply may have stopped an earlier shuffle before Settle could clear this.
        IsMoving = false;
        yield return Wait.Seconds(0.1f);
        // Waits for the whole clip. If it lasts 1.2 seconds, the cat counts as seated 1.3 seconds
        // after the start.
        yield return Wait.Seconds(Layer.Play(_stayToSit, 0.2f).Length);
        Layer.Play(_sit);
        Layer.Play(_sitIdle);
        CurrentAnimationBehaviour = AnimationBehaviour.Sit;

        var stillFor = 0f;
        // Has no end of its own: Apply stops it when the behaviour changes.
        while (true)
        {
            // One frame of movement starts the count again. With frames of 0.02 seconds, the cat
            // settles after about 15 still ones, so a short pause does not break off the shuffle.
            stillFor = HeadSpeed >= ShufflingSpeed ? 0f : stillFor + Time.DeltaTime;
            if (HeadSpeed >= ShufflingSpeed)
                Shuffle();
            else if (IsMoving && stillFor >= SettleSeconds)
                Settle();
            yield return Wait.Frame;
        }
    }

    private void Shuffle()
    {
        // Fades in once per shuffle. Later frames just adjust speed and weights.
        if (!IsMoving)
            Layer.Play(_sit, 0.5f);
        IsMoving = true;
        _sit.Speed = HeadSpeed * 10f + 1f;
        // The two weights add up to 1: a head speed of 0.1 gives 0.3 to the shuffle and 0.7 to the
        // idle clip.
        _sit.Weight = HeadSpeed * 3f;
        _sitIdle.Weight = 1f - _sit.Weight;
    }

    private void Settle()
    {
        Layer.Play(_sitIdle, 0.2f);
        IsMoving = false;
    }
}
