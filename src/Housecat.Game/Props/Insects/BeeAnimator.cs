using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Insects;

/// <summary>Leads a provoked swarm from its hive to the jam-covered dog, or else to the cat, and home again.</summary>
public sealed class BeeAnimator : Behaviour
{
    private const float HiveShakeDegrees = 10f;

    /// <summary>The share of the flight after which the cat is stung.</summary>
    private const float StingsAt = 0.95f;
    private const int Shoves = 15;

    /// <summary>What the bees follow. Its scale's X and Y say how widely and how fast they wander.</summary>
    public Transform Target;
    public Transform HiveTarget;
    public InsectFly[] Bees = [];

    // Over the flight, from 0 to 1.
    public Curve AmplitudeCurve;
    public Curve FrequencyCurve;
    public Curve PositionCurve;

    /// <summary>Seconds each way.</summary>
    public float Duration = 4f;

    /// <summary>Newton seconds.</summary>
    public float CatBiteForce = 1f;

    /// <summary>The hive, which shakes when it is provoked.</summary>
    public Transform Visual;

    // Each is looked for in the scene unless it is set.
    public Transform? PlayerTarget;
    public Transform? DogTarget;
    public CatDeathAnimator? CatAnimator;
    public Rigidbody? CatRigidbody;
    public IJamCovered? DogSplashModule;

    internal float defaultSoundVolume = 0.3f;
    internal float attachSoundVolume = 1f;

    private readonly LoopingSound audioLoop = new();
    private readonly LoopingSound audioLoopAttack = new();
    private AudioEventSystem _audioEventSystem;
    private float _progress;

    public bool IsInAggroState { get; private set; }

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    /// <summary>During an attack it only shakes the hive.</summary>
    public void Attack()
    {
        Visual.KillTweens(complete: true);
        Visual.PunchRotation(Random.OnUnitSphere * HiveShakeDegrees, 1f, elasticity: 2f);
        if (IsInAggroState)
            return;
        if (DogSplashModule is { IsInJam: true } dog && DogTarget is not null)
            StartRoutine(ChaseDog(dog, DogTarget));
        else if (PlayerTarget is not null)
            StartRoutine(StingCat(PlayerTarget));
    }

    protected override void OnStart()
    {
        var cat = Scene.Find<Locomotion>();
        PlayerTarget ??= cat?.Rig.Head;
        CatRigidbody ??= cat?.Rigidbody;
        CatAnimator ??= Scene.Find<CatDeathAnimator>();
        DogSplashModule ??= Scene.Find<IJamCovered>();
        DogTarget ??= Scene.Find<DogTargetTag>()?.Transform;
    }

    protected override void OnEnable() => BuzzCalmly();

    protected override void OnDisable()
    {
        audioLoop.FadeOut();
        audioLoopAttack.FadeOut();
    }

    private void BuzzCalmly()
    {
        audioLoopAttack.FadeOut();
        audioLoop.Play(_audioEventSystem.BeeIdleLoop, Bees[0].Transform, defaultSoundVolume);
    }

    private void SetOut(Transform victim)
    {
        (IsInAggroState, _progress) = (true, 0f);
        foreach (var bee in Bees)
        {
            bee.Rigidbody.IsKinematic = false;
            bee.SetLookTarget(victim);
        }
        audioLoop.FadeOut();
        audioLoopAttack.Play(_audioEventSystem.BeeAngryLoop, Bees[0].Transform, attachSoundVolume);
    }

    private IEnumerator<Wait> StingCat(Transform cat)
    {
        SetOut(cat);
        while (_progress <= StingsAt || Runtime.IsTruce)
            yield return Fly(cat.Position + cat.Forward, direction: Runtime.IsTruce ? 0f : 1f);

        Array.ForEach(Bees, bee => bee.ResetLookTarget());
        Sting(cat);
        CatAnimator?.AnimateDeath("A bee");
        for (var i = 0; i < Shoves; i++)
        {
            CatRigidbody?.IsKinematic = false;
            CatRigidbody?.AddForce(
                new Vector3(Random.Range(-1f, 1f), 1f, Random.Range(-1f, 1f)) * CatBiteForce,
                ForceMode.Impulse
            );
            yield return Wait.Seconds(Random.Range(0.1f, 0.3f));
        }
        yield return Wait.For(FlyHome(cat));
    }

    private IEnumerator<Wait> ChaseDog(IJamCovered dog, Transform target)
    {
        SetOut(target);
        while (_progress < 1f)
            yield return Fly(target.Position, direction: 1f);
        Sting(target);
        dog.BeeAttack();
        while (dog.IsInJam)
            yield return Fly(target.Position, direction: 1f);

        // Or they would catch on whatever the dog has hidden behind.
        foreach (var bee in Bees)
        {
            bee.ResetLookTarget();
            bee.ToggleCollider(false);
        }
        yield return Wait.For(FlyHome(target));
        Array.ForEach(Bees, bee => bee.ToggleCollider(true));
    }

    private void Sting(Transform victim) =>
        _audioEventSystem.PlayOnObject(_audioEventSystem.BeeHit, victim.SceneObject);

    private IEnumerator<Wait> FlyHome(Transform from)
    {
        while (_progress > 0f)
            yield return Fly(from.Position, direction: -1f);
        IsInAggroState = false;
        BuzzCalmly();
    }

    /// <summary>One frame of the flight between the hive and a point.</summary>
    private Wait Fly(Vector3 farEnd, float direction)
    {
        _progress = Scalar.Clamp01(_progress + direction * Time.DeltaTime / Duration);
        Target.Position = Vector3.LerpClamped(HiveTarget.Position, farEnd, PositionCurve.Evaluate(_progress));
        Target.LocalScale = new(AmplitudeCurve.Evaluate(_progress), FrequencyCurve.Evaluate(_progress), 1f);
        return Wait.Frame;
    }
}
