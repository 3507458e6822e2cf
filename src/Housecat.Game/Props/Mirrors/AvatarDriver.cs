/*
 * Drives a cat's body and face, leaving the choice of animation to subclasses. In each frame
 * OnFrame asks Select for a state, calls Apply if it differs from the last, smooths the speed and
 * direction of the head, and calls Steer to pass them on. The mouth and eyelids are blend shapes
 * moved by tweens, while two endless routines started in OnStart make it blink and glance about.
 * OnWake has to run first, as StretchBody depends on the scale measured there.
 */
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat;
using Housecat.Game.Cat.Paws;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Props.Mirrors;

/// <summary>Animates the whole-body cat from the rig and the speed of the head, and keeps its face alive.</summary>
public abstract class AvatarDriver : Behaviour
{
    /// <summary>Above this it counts as walking.</summary>
    protected const float WalkingSpeed = 0.1f;

    /// <summary>Metres a second from standing to full speed.</summary>
    private const float SpeedRange = 1.4f;
    /// <summary>
    /// Share of the remaining gap closed per second, taken frame by frame: at 0.02 seconds a frame,
    /// a tenth of it each time.
    /// </summary>
    private const float Smoothing = 5f;

    private const int MouthShape = 0;
    private const int EyelidShape = 1;

    /// <summary>Metres.</summary>
    private const float EyeJump = 0.004f;

    internal Locomotion _locomotion;
    internal Speedometer _headSpeedometer;

    /// <summary>Their first blend shape opens the mouth, and the second shuts the eyes.</summary>
    internal SkinnedMeshRenderer[] _bodyMeshes = [];

    /// <summary>Stretched to the height of the rig's collider.</summary>
    internal Transform _bodyRoot;
    internal Transform[] _eyes = [];
    internal bool _blinks;

    /// <summary>
    /// Taken from the Z scale, which StretchBody leaves alone while it changes Y.
    /// </summary>
    private float _skeletonBaseHeight;
    /// <summary>
    /// Kept so that a new pulse can stop the one before it.
    /// </summary>
    private Tween? _mouth;
    private Tween? _eyelids;

    /// <summary>From 0 when standing to 1 at full speed.</summary>
    public float CurrentClampedSpeed { get; private set; }
    public float LerpedMovementSpeed { get; private set; }

    /// <summary>The share of the motion that goes to the right.</summary>
    public float LerpedDirectWalk { get; private set; }

    /// <summary>The share of the motion that goes forward.</summary>
    public float LerpedSideWalk { get; private set; }
    public float LerpedVerticalWalk { get; private set; }
    /// <summary>
    /// Starts as Idle, so Apply is not called until Select first returns something else.
    /// </summary>
    public AnimationBehaviour TargetAnimationBehaviour { get; private set; } = AnimationBehaviour.Idle;

    [Uncalled]
    public AnimationBehaviour PreviousAnimationBehaviour { get; private set; } = AnimationBehaviour.Idle;

    protected abstract float OpenMouthWeight { get; }
    protected float HeadSpeed => _headSpeedometer.WorldLinearSpeed;
    /// <summary>
    /// Height of the rig's collider on waking; CurrentHeight follows it from then on.
    /// </summary>
    protected float BaseHeight { get; private set; }
    protected float CurrentHeight => _locomotion.BodyCollider.Height;

    /// <summary>
    /// Opens for 0.3 seconds, holds for 0.4 and closes for 0.3, one second in all.
    /// </summary>
    public virtual void PlayMeow() => OpenCloseMouth(time: 0.4f, speed: 0.3f);

    /// <summary>Opens over <paramref name="speed"/> seconds, and stays open for <paramref name="time"/>.</summary>
    public void OpenCloseMouth(float time, float speed) => Pulse(ref _mouth, MouthShape, OpenMouthWeight, time, speed);

    public void BlinkEyes(float time, float speed) =>
        Pulse(ref _eyelids, EyelidShape, BlendShape.FullWeight, time, speed);

    /// <summary>
    /// One paw with a detected surface is enough.
    /// </summary>
    public bool CheckPawsGroundTouch() =>
        IsTouching(_locomotion.Rig.LeftSurfaceDetector) || IsTouching(_locomotion.Rig.RightSurfaceDetector);

    protected abstract AnimationBehaviour Select();

    protected abstract void Apply(AnimationBehaviour behaviour);

    /// <summary>Hands this frame's motion on to the animation.</summary>
    protected abstract void Steer();

    /// <summary>
    /// Starts from the present weight of the first mesh and sets the same weight on the others. The
    /// tween is not kept in _mouth, so a later OpenCloseMouth does not stop it.
    /// </summary>
    protected Tween MoveMouthTo(float weight, float seconds) =>
        Shaping(MouthShape, _bodyMeshes[0].GetBlendShapeWeight(MouthShape), weight, seconds).For(this);

    /// <summary>
    /// At half of fullHeight the body gets half its base scale. The amount in less is taken off the
    /// scale itself, so it is not in metres.
    /// </summary>
    protected void StretchBody(float fullHeight, float less = 0f) =>
        _bodyRoot.LocalScale = _bodyRoot.LocalScale with
        {
            Y = CurrentHeight / fullHeight * _skeletonBaseHeight - less,
        };

    protected override void OnWake() => (_skeletonBaseHeight, BaseHeight) = (_bodyRoot.LocalScale.Z, CurrentHeight);

    protected override void OnStart()
    {
        if (_blinks)
            StartRoutine(Blink());
        StartRoutine(LookAbout());
    }

    protected override void OnFrame()
    {
        if (Select() is var behaviour && behaviour != TargetAnimationBehaviour)
        {
            (PreviousAnimationBehaviour, TargetAnimationBehaviour) = (TargetAnimationBehaviour, behaviour);
            Apply(behaviour);
        }

        // Turned into the head's own axes, so X, Y and Z mean right, up and forward for the cat
        // whichever way it faces.
        var direction = _headSpeedometer.Transform.InverseTransformDirection(_headSpeedometer.DirectionGlobal);
        var share = Smoothing * Time.DeltaTime;
        // Walking speed counts as 0: a head speed of 0.8 gives 0.5, and from 1.5 upwards it stays
        // at 1.
        CurrentClampedSpeed = Scalar.Clamp01((HeadSpeed - WalkingSpeed) / SpeedRange);
        LerpedMovementSpeed = Scalar.Lerp(LerpedMovementSpeed, CurrentClampedSpeed, share);
        LerpedDirectWalk = Scalar.Lerp(LerpedDirectWalk, direction.X, share);
        LerpedSideWalk = Scalar.Lerp(LerpedSideWalk, direction.Z, share);
        LerpedVerticalWalk = Scalar.Lerp(LerpedVerticalWalk, direction.Y, share);
        // Comes last, so that subclasses read this frame's values and the state already applied.
        Steer();
    }

    private static bool IsTouching(SurfaceDetector paw) => paw.DetectedSurfaceMarker is not null;

    private void Pulse(ref Tween? running, int shape, float weight, float hold, float seconds)
    {
        // Two tweens on one shape would overwrite each other. The new one begins at weight 0, so a
        // mouth caught half open snaps shut first.
        running?.Kill();
        running = Tweens
            .Sequence()
            .Append(Shaping(shape, 0f, weight, seconds))
            .AppendInterval(hold)
            .Append(Shaping(shape, weight, 0f, seconds))
            .For(this);
    }

    /// <summary>
    /// Writes to each body mesh, so they all need the shape at the same index.
    /// </summary>
    private Tween Shaping(int shape, float from, float to, float seconds) =>
        Tweens.Value(
            from,
            to,
            seconds,
            weight =>
            {
                foreach (var mesh in _bodyMeshes)
                    mesh.SetBlendShapeWeight(shape, weight);
            }
        );

    private IEnumerator<Wait> Blink()
    {
        while (true)
        {
            // Counted from the start of a blink. The blink takes at most 0.25 seconds and the
            // pause at least 2, so blinks from here do not overlap.
            var pause = Random.Range(2f, 5f);
            BlinkEyes(Random.Range(0.01f, 0.05f), speed: 0.1f);
            yield return Wait.Seconds(pause);
        }
    }

    private IEnumerator<Wait> LookAbout()
    {
        // Read once, before any glance. Offsets are added to these places, so the eyes do not
        // wander off over time.
        var rests = Array.ConvertAll(_eyes, eye => eye.LocalPosition);
        while (true)
        {
            var offset = new Vector3(Random.Range(-EyeJump, EyeJump), Random.Range(-EyeJump, EyeJump), 0f);
            // The look lasts at least 0.2 seconds and the move at most 0.1, so the eyes arrive
            // before they are sent back.
            var (move, look, rest) = (Random.Range(0.05f, 0.1f), Random.Range(0.2f, 0.5f), Random.Range(1f, 5f));
            LookTo(offset, move);
            yield return Wait.Seconds(look);
            LookTo(Vector3.Zero, move);
            yield return Wait.Seconds(rest);
        }

        // Gives each eye the same offset from its own resting place, so that they move together.
        void LookTo(Vector3 offset, float seconds)
        {
            for (var i = 0; i < _eyes.Length; i++)
                _eyes[i].TweenLocalPosition(rests[i] + offset, seconds);
        }
    }
}
