/*
 * Turns the behaviour chosen in Select into fading weights on an animator. Apply raises the weight
 * of the new behaviour and lowers the rest, and Steer passes on the smoothed speeds and sets the
 * body's height. The animator holds the current weights, while _weightChanges holds the latest
 * tween for each name. Construct has to supply the sound system before PlayMeow is called.
 */
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Routines;
using Housecat.Engine.Tweening;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Mirrors;

/// <summary>Drives the whole-body cat through an animator that has a weight for each behaviour.</summary>
public sealed class SharedPlayerAnimation : AvatarDriver
{
    public const string MovementWeight = "MovementAnimation";
    public const string SitWeight = "SitAnimation";
    public const string LieDownWeight = "LieDownAnimation";
    public const string StayToSitWeight = "StayToSitAnimation";
    public const string IdleWeight = "IdleAnimation";
    /// <summary>
    /// Steer writes these four directly and nothing fades them, so they stay out of Weights.
    /// </summary>
    public const string Speed = "Speed";
    public const string DirectWalk = "DirectWalk";
    public const string SideWalk = "SideWalk";
    public const string VerticalWalk = "VerticalWalk";

    /// <summary>The share of its full height below which the cat lies down.</summary>
    private const float LyingShare = 0.7f;

    /// <summary>
    /// The animator floats that ShowOnly clears. A behaviour's weight that is missing here would
    /// stay up after a change to another behaviour.
    /// </summary>
    private static readonly string[] Weights =
    [
        "JumpAnimation",
        "FallAnimation",
        "ScrambleAnimation",
        "ClimbingAnimation",
        MovementWeight,
        SitWeight,
        IdleWeight,
        LieDownWeight,
        StayToSitWeight,
        "SitToStayAnimation",
    ];

    internal Animator _animator;

    /// <summary>
    /// By weight name. A finished tween stays here until the next change to that weight replaces
    /// it.
    /// </summary>
    private readonly Dictionary<string, Tween> _weightChanges = [];
    private AudioEventSystem _audioEventSystem;
    private float _lieDownHeight;
    private Routine? _sitting;

    public SharedPlayerAnimation() => _blinks = true;

    protected override float OpenMouthWeight => BlendShape.FullWeight;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public override void PlayMeow()
    {
        base.PlayMeow();
        _audioEventSystem.PlayMeow();
    }

    public void ChangeAnimationWeight(string name, float value, float time)
    {
        // Two tweens on one weight would overwrite each other. The new one starts from the
        // animator's present value, so a fade cut off at 0.4 goes on from 0.4 without a jump.
        _weightChanges.GetValueOrDefault(name)?.Kill();
        _weightChanges[name] = Tweens
            .Value(_animator.GetFloat(name), value, time, weight => _animator.SetFloat(name, weight))
            .For(this);
    }

    public void DiscardAnimationWeight(float time)
    {
        foreach (var name in Weights)
            ChangeAnimationWeight(name, 0f, time);
    }

    [Uncalled]
    public void TestOpen() => MoveMouthTo(BlendShape.FullWeight, 0.1f);

    [Uncalled]
    public void TestClose() => MoveMouthTo(0f, 0.1f);

    [Uncalled]
    public void TestMove() => _bodyRoot.TweenLocalY(0.1f, 0.5f).Yoyo(2);

    protected override AnimationBehaviour Select()
    {
        // Height is tested first, so a low cat lies down even while it moves. With a full height
        // of 0.3 the limit is 0.21.
        if (CurrentHeight < _lieDownHeight)
            return AnimationBehaviour.LieDown;
        return HeadSpeed > WalkingSpeed || CheckPawsGroundTouch()
            ? AnimationBehaviour.Movement
            : AnimationBehaviour.Sit;
    }

    protected override void Apply(AnimationBehaviour behaviour)
    {
        // SitDown raises the sit weight after a wait, and would do so on top of the new behaviour
        // if it were left running.
        _sitting?.Stop();
        if (behaviour == AnimationBehaviour.Sit)
            _sitting = StartRoutine(SitDown());
        else if (behaviour == AnimationBehaviour.Movement)
            ShowOnly(MovementWeight, 0.3f);
        else
            ShowOnly(LieDownWeight, 1f);
    }

    protected override void Steer()
    {
        _animator.SetFloat(Speed, LerpedMovementSpeed);
        _animator.SetFloat(DirectWalk, LerpedDirectWalk);
        _animator.SetFloat(SideWalk, LerpedSideWalk);
        _animator.SetFloat(VerticalWalk, LerpedVerticalWalk);
        // Playback keeps pace with the walk: a speed of 0.4 plays at 0.6, and at zero the playback
        // rate is zero too.
        _animator.Speed = LerpedMovementSpeed * 1.5f;
        StretchBody(TargetAnimationBehaviour == AnimationBehaviour.LieDown ? _lieDownHeight : BaseHeight);
    }

    protected override void OnStart()
    {
        // Select compares against this and Steer stretches to it, so it is ready before the base
        // class starts.
        _lieDownHeight = LyingShare * BaseHeight;
        base.OnStart();
    }

    private void ShowOnly(string weight, float seconds)
    {
        // Order matters: this starts a fade to zero for the wanted weight as well, which the next
        // call kills and replaces with a rise to 1.
        DiscardAnimationWeight(seconds);
        ChangeAnimationWeight(weight, 1f, seconds);
    }

    private IEnumerator<Wait> SitDown()
    {
        ShowOnly(StayToSitWeight, 0.2f);
        // Lets the 0.2 second fade finish first. The sit weight is full half a second after the
        // start.
        yield return Wait.Seconds(0.3f);
        ChangeAnimationWeight(SitWeight, 1f, 0.2f);
    }
}
