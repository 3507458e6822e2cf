using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Faces;

namespace Housecat.Game.Characters.People.Punishment;

/// <summary>
/// Before the chase: gasps at the cat, scolds it and brandishes the can. Whoever is caught at it right beside her thus
/// has as much time to run as somebody whom she must first run to.
/// </summary>
public sealed class ScoldCat : CharacterAction, ICatSuspicion
{
    /// <summary>Seconds for a cat within her reach.</summary>
    private const float Notice = 1.7f;

    // Metres: where she begins to need time to get to the cat, and where that is notice enough.
    private const float WithinReach = 1f;
    private const float FarOff = 4f;

    internal int scoldedState;

    public bool IsCatBlamed => Status == ActionStatus.Running;

    protected override void OnActionBegin()
    {
        Face.Startle();
        Feel(Emotions.TalkAngry);
        Say(Voice.AngryCatFindingSound);
        BlameTheCat();
    }

    protected override IEnumerator<Wait> OnPerformAction()
    {
        var distance = Ground.Distance(Body.Position, CatHead.Position);
        var end = Notice * Scalar.InverseLerp(FarOff, WithinReach, distance);
        Mover.StopMoving();
        Look.SetLookAtTarget(CatHead);
        yield return TurnTo(CatHead.Position);
        yield return Pause(end - Elapsed);
        Blackboard.SetValue(scoldedState, true);
    }

    protected override void OnCompleteAction(bool success) => Look.FreeLookAtTarget();
}
