using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;

namespace Housecat.Game.Characters.CatWatching;

/// <summary>
/// Looks down at the cat until it gets out of the way. When that takes too long, turns to go round it.
/// </summary>
public sealed class BlockingPath : CharacterAction
{
    /// <summary>Metres from the cat that the way round it keeps.</summary>
    private const float Clearance = 0.5f;

    /// <summary>Seconds for which the walks that follow remember to keep it.</summary>
    private const float DetourTime = 8f;

    /// <summary>Metres of the way that decide where to turn.</summary>
    private const float FirstLeg = 0.5f;

    /// <summary>The cosine to the cat below which a way leads past it.</summary>
    private const float PastTheCat = 0.9f;

    /// <summary>Seconds.</summary>
    internal float patience = 1.5f;

    private PathBlockedSensor Sensor => field ??= Module<PathBlockedSensor>();

    protected override IEnumerator<Wait> OnPerformAction()
    {
        for (var waited = 0f; Sensor.IsBlocked; waited += Time.FixedDeltaTime)
        {
            Look.SetOnMoveLookTarget(CatHead.Position);
            yield return Wait.PhysicsStep;
            if (waited < patience)
                continue;

            waited = 0f;
            Locator.KeepOutOf(CatHead.Position, Clearance, DetourTime);
            Locator.RegeneratePath();
            while (Locator.IsPathPending())
                yield return Wait.PhysicsStep;
            if (WayPast() is { } way)
                yield return TurnAlong(way);
        }
    }

    protected override void OnCompleteAction(bool success) => Look.ResetOnMoveLookTarget();

    /// <summary>To the left or right of the cat, or null if the path still leads through it, as in a doorway.</summary>
    private Vector3? WayPast()
    {
        var toCat = (CatHead.Position - Body.Position).WithY(0f).Normalized;
        foreach (var point in Locator.PathPoints)
        {
            var leg = (point - Body.Position).WithY(0f);
            if (leg.Length() > FirstLeg)
                return Vector3.Dot(leg.Normalized, toCat) < PastTheCat ? leg - toCat * Vector3.Dot(leg, toCat) : null;
        }
        return null;
    }
}
