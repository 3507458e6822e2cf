using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.CatWatching;

namespace Housecat.Game.Characters.Granny.Lifting;

/// <summary>Goes to the cat that asks for her, and then wants to lift it.</summary>
public sealed class ComeToCat : CharacterAction
{
    /// <summary>Metres from the cat at which she stops.</summary>
    private const float ArmsLength = 0.6f;

    /// <summary>Metres from the cat at which she needn't come any nearer.</summary>
    private const float NearEnough = 0.8f;

    /// <summary>Metres that the cat may move before she needs a new path.</summary>
    private const float CatStep = 0.25f;

    /// <summary>Seconds after which she leaves a cat alone that she can't get at.</summary>
    private const float Patience = 12f;

    /// <summary>Seconds for which that puts her off gazes.</summary>
    private const float Sulk = 20f;

    /// <summary>Must be due before she lifts the cat. She makes it so.</summary>
    internal int reloadTimer;

    private CatBegsSensor _begging;
    private CatWantsHugSensor _request;

    public void Construct(CatBegsSensor begging, CatWantsHugSensor request) =>
        (_begging, _request) = (begging, request);

    private bool IsThere => Ground.Distance(CatHead.Position, Body.Position) < NearEnough;

    protected override void OnActionBegin()
    {
        _begging.TryStopTimeoutCoroutine();
        Mover.StopMoving();
        Look.SetLookAtTarget(CatHead);
        Feel(Emotions.Happy, Patience);
    }

    protected override IEnumerator<Wait> OnPerformAction()
    {
        var goal = Vector3.PositiveInfinity;
        for (var walked = 0f; !IsThere && walked < Patience; walked += Time.FixedDeltaTime)
        {
            if (Ground.Distance(CatHead.Position, goal) > CatStep)
            {
                goal = CatHead.Position;
                Locator.SetTargetPosition(goal, ArmsLength);
            }
            if (!Locator.IsPathPending())
                Mover.MoveByPath();
            yield return Wait.PhysicsStep;
        }
    }

    protected override void OnCompleteAction(bool success)
    {
        _begging.ResetSensor();
        Mover.StopMoving();
        Look.FreeLookAtTarget();
        if (!success)
            return;

        Timers.UpdateTimer(reloadTimer, IsThere ? 0f : Sulk);
        if (IsThere)
            _request.ActivateSensor();
    }
}
