using Housecat.Engine.Graphics;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Application.Transitions;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Offers;
using Housecat.Game.Quests.Story;

namespace Housecat.Game.Cat.Caught;

/// <summary>The cat is hit: a bang, a look at who it was, a shaken view, darkness, and the scene starts again.</summary>
public sealed class CatDeathAnimator : Behaviour
{
    /// <summary>Seconds for which the culprit's face stands still in the view before the blow shakes it.</summary>
    private const float Recognition = 0.4f;

    /// <summary>The share of the way to the face that the view turns in a second.</summary>
    private const float TurnRate = 14f;

    /// <summary>Metres beyond which one would only see somebody small. The view then closes up on him.</summary>
    private const float Afar = 2f;

    /// <summary>Metres that fill the height of a close-up.</summary>
    private const float CloseUp = 1.1f;

    /// <summary>The share of the way to that close-up in a second.</summary>
    private const float ZoomRate = 8f;

    /// <summary>Metres a second, away from the culprit and up. From below, a skirt or a belly would hide the face.</summary>
    private static readonly Vector2 KnockBack = new(2.5f, 1f);

    /// <summary>Metres.</summary>
    private const float KnockBackRoom = 0.9f;
    private const float ShoulderHeight = 0.15f;
    private const float HalfWidth = 0.1f;

    /// <summary>Degrees from straight away, in the order of preference: there may be a wall behind the cat.</summary>
    private static readonly float[] WaysOut = [0f, 45f, -45f, 90f, -90f];

    private static readonly LayerMask InTheWay = GameLayers.Scenery | LayerMask.Of(GameLayers.Dynamic);

    internal SceneController sceneController;
    internal PlayerMovement playerMovement;
    internal Locomotion locomotion;
    internal LocomotionControllersTracker inputTracker;
    internal Grabber[] pawGrabbers = [];
    internal Fader fader;
    internal Camera camera;

    /// <summary>The darkness over the fade's progress.</summary>
    internal Curve fadeOutCurve;

    // Seconds.
    internal float fadeOutDuration = 0.25f;
    internal float positionShakeDuration = 2f;
    internal float rotationShakeDuration = 2f;

    // Strength (metres, degrees), vibrato and randomness.
    internal Shake positionShake = new(3f);
    internal Shake rotationShake = new(3f);

    private QuestSystem _questSystem;
    private Transform? _culpritsHead;
    private float _fieldOfView;
    private bool _isFromAfar;

    public event Action? OnCatHitted;

    /// <summary>As a sentence begins: "The dog". Null for a cat that was hit by nobody in particular.</summary>
    public string? Culprit { get; private set; }

    /// <summary>From the hit until the scene has been loaded again.</summary>
    public bool IsDead { get; private set; }

    public void Construct(QuestSystem questSystem) => _questSystem = questSystem;

    /// <summary>Does nothing to a cat that is dead already.</summary>
    /// <param name="head">What the cat then sees of the culprit, wherever it was looking.</param>
    public void AnimateDeath(string? culprit = null, Transform? head = null)
    {
        if (IsDead)
            return;
        (IsDead, Culprit, _culpritsHead) = (true, culprit, head);
        _fieldOfView = camera.FieldOfView;
        _isFromAfar = head is not null && DistanceTo(head) > Afar;

        fader.PlayBangEffect();
        foreach (var grabber in pawGrabbers)
            grabber.Release();
        OnCatHitted?.Invoke();
        if (head is not null && !_isFromAfar)
            GiveWay(head.Position);
        After(head is null ? 0f : Recognition, ShakeView);
        Tweens
            .Progress(fadeOutDuration, progress => fader.SetBlackScreenIntensity(fadeOutCurve.Evaluate(progress)))
            .OnComplete(Restart)
            .For(this);
        if (_questSystem.CurrentActivePhase is { } phase)
            Analytics.LevelFailed(phase.PhaseNumber);
    }

    /// <summary>From the eyes, which sink with the cat: the neck that they turn on stays up.</summary>
    protected override void OnFrame()
    {
        if (_culpritsHead is not { SceneObject.IsDestroyed: false } head)
            return;

        playerMovement.LookAlong(head.Position - inputTracker.head.Position, MathF.Min(1f, TurnRate * Time.DeltaTime));
        var field =
            _isFromAfar && Sees(head)
                ? 2f * MathF.Atan2(CloseUp / 2f, DistanceTo(head)) * Scalar.RadToDeg
                : _fieldOfView;
        camera.FieldOfView += (field - camera.FieldOfView) * MathF.Min(1f, ZoomRate * Time.DeltaTime);
    }

    /// <summary>False if a table leg or the like would fill the close-up.</summary>
    private bool Sees(Transform head) =>
        !Physics.Linecast(camera.Transform.Position, head.Position, InTheWay, QueryTriggers.Ignore);

    private float DistanceTo(Transform head) => Vector3.Distance(head.Position, camera.Transform.Position);

    private void GiveWay(Vector3 culprit)
    {
        var away = (playerMovement.Transform.Position - culprit).WithY(0f).Normalized;
        var ways = Array.ConvertAll(WaysOut, degrees => Quaternion.Euler(0f, degrees, 0f) * away);
        var free = Array.FindIndex(ways, HasRoom);
        playerMovement.Throw(ways[Math.Max(free, 0)] * KnockBack.X + Vector3.Up * KnockBack.Y);
    }

    private bool HasRoom(Vector3 way) =>
        !Physics.SphereCast(
            playerMovement.Transform.Position + Vector3.Up * ShoulderHeight,
            HalfWidth,
            way,
            out _,
            KnockBackRoom,
            InTheWay,
            QueryTriggers.Ignore
        );

    private void ShakeView()
    {
        if (positionShakeDuration > 0f)
            DipView();
        RockView();
    }

    /// <summary>Late, since the tracker rewrites the height in every frame.</summary>
    private void DipView()
    {
        var rest = inputTracker.PositionOffset;
        Tweens
            .Shake(
                () => inputTracker.PositionOffset,
                shaken => inputTracker.PositionOffset = rest - Vector3.Abs(shaken),
                positionShake with
                {
                    IgnoresZ = true,
                },
                positionShakeDuration
            )
            .During(TweenPhase.Late)
            .For(this);
    }

    private void RockView() =>
        Tweens
            .Shake(
                () => inputTracker.RotationOffset,
                shaken => inputTracker.RotationOffset = shaken,
                rotationShake with
                {
                    // A close-up shows every degree larger.
                    Strength = rotationShake.Strength * (camera.FieldOfView / _fieldOfView),
                    IgnoresZ = true,
                },
                rotationShakeDuration
            )
            .For(this);

    private void Restart()
    {
        locomotion.SetLocomotionActivity(false);
        sceneController.RestartScene();
    }
}
