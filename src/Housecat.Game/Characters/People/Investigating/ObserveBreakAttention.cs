/*
 * Faces the broken thing, runs to it and looks round there, until the cat is seen or the time is
 * up. Only a sighting leads on to the glare and the blame.
 */
using Housecat.Engine.Routines;
using Housecat.Game.Characters.CatWatching;

namespace Housecat.Game.Characters.People.Investigating;

/// <summary>Hurries to where something broke.</summary>
public sealed class ObserveBreakAttention : InvestigationAction
{
    // Seconds.
    private const float Hesitation = 0.1f;
    private const float SearchTime = 4f;
    private const float Glare = 0.5f;

    private BrokenObjectSensor _breakSensor;

    public override string Description => "Observes broken objects";

    public void Construct(BrokenObjectSensor breakSensor) => _breakSensor = breakSensor;

    protected override IEnumerator<Wait> OnPerformAction()
    {
        Locator.TryToCompletePath();
        yield return Wait.For(StopAndFace(_breakSensor.ObjectPosition));
        yield return Pause(Hesitation);
        yield return Wait.For(RunTo(_breakSensor.ObjectPosition, _breakSensor.ObjectRadius));
        // The search that RunTo started is still running, so she may yet see the cat while she
        // looks round.
        if (!CatWasSeen)
            yield return Observe(_breakSensor.ObjectPosition, SearchTime, turnFirst: true, () => CatWasSeen);
        if (!CatWasSeen)
            yield break;

        yield return Wait.For(StopAndFace(CatHead.Position));
        yield return Pause(Glare);
        BlameTheCat();
    }

    protected override void OnCompleteAction(bool success)
    {
        // Done on failure too, but not before the end, since the routine reads the place from the
        // sensor throughout.
        _breakSensor.ResetSensor();
        base.OnCompleteAction(success);
    }
}
