using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Quests.Story;

namespace Housecat.Game.Props.Doors;

/// <summary>A door or panel that counts hard hits, sheds fragments at each, and gives way at the last.</summary>
public sealed class KillableDoor : Behaviour
{
    /// <summary>Beyond any piece's last step.</summary>
    private const int KillStrength = 100;

    private const float ShakeSeconds = 0.2f;

    private static readonly Shake Jolt = new(0.008f, vibrato: 1);

    /// <summary>Newton seconds.</summary>
    internal float detectHitForce = 0.7f;

    /// <summary>Newton seconds, for an <see cref="IKillDoor"/>.</summary>
    internal float detectKillerHitForce = 0.7f;

    internal int killHitCount = 3;

    /// <summary>The count that is enough when the last hit is by an <see cref="IKillDoor"/>.</summary>
    internal int killerHitCount = 1;

    internal Collider[] colliders = [];

    /// <summary>Whether hits count only during the scene's phase <see cref="checkQuestPhaseIndex"/>.</summary>
    internal bool isNeedToCheckPhaseIndex;
    internal int checkQuestPhaseIndex;

    /// <summary>Seconds after a hit in which no other counts.</summary>
    internal float delayToHit = 0.2f;

    private QuestSystem _questSystem;
    private KillableDoorPart[] doorParts = [];
    private float currentHitDelay;
    private int currentHitCount;
    private bool isKilled;

    public event Action<KillableDoor>? OnFirstHit;

    /// <summary>With whether the door is down now.</summary>
    public event Action<KillableDoor, bool>? OnHit;
    public event Action<KillableDoor>? OnKill;

    /// <summary>No hit counts until a task allows it.</summary>
    public bool CanBeHitted { get; set; }

    public Collider[] Colliders => colliders;

    private bool IsInRightPhase =>
        !isNeedToCheckPhaseIndex
        || _questSystem.SceneQuestPhases.ElementAtOrDefault(checkQuestPhaseIndex) is { IsPhaseInProgress: true };

    public void Construct(QuestSystem questSystem) => _questSystem = questSystem;

    internal void DisableColliders()
    {
        foreach (var collider in colliders)
            collider.Enabled = false;
    }

    protected override void OnWake() => doorParts = GetAllInChildren<KillableDoorPart>();

    protected override void OnLateFrame() =>
        currentHitDelay = Scalar.Clamp(currentHitDelay - Time.DeltaTime, 0f, delayToHit);

    protected override void OnCollisionEnter(Collision collision)
    {
        if (!CanBeHitted || currentHitDelay > 0f || !IsInRightPhase)
            return;

        var isKiller = collision.SceneObject.GetInParent<IKillDoor>() is not null;
        if (collision.Impulse.Length() >= (isKiller ? detectKillerHitForce : detectHitForce))
            CountHit(isKiller ? killerHitCount : killHitCount);
    }

    private void CountHit(int hitsToKill)
    {
        Transform.ShakePosition(Jolt, ShakeSeconds);
        currentHitDelay = delayToHit;
        if (currentHitCount == 0)
            OnFirstHit?.Invoke(this);

        var strength = currentHitCount++;
        if (currentHitCount >= hitsToKill && !isKilled)
        {
            Kill();
            strength = KillStrength;
        }

        OnHit?.Invoke(this, isKilled);
        foreach (var part in doorParts)
            part.Hit(strength);
    }

    private void Kill()
    {
        OnKill?.Invoke(this);
        isKilled = true;
        DisableColliders();
    }
}
