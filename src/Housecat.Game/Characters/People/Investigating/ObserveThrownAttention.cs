/*
 * Sends the actor to the average point of the landings held by the thrown-object sensor, where she
 * looks about for the cat and blames it if it was seen at any stage.
 */
using Housecat.Engine.Routines;
using Housecat.Game.Characters.CatWatching;

namespace Housecat.Game.Characters.People.Investigating;

/// <summary>Hurries to the middle of the things she has seen fall.</summary>
public sealed class ObserveThrownAttention : InvestigationAction
{
    // Seconds.
    private const float Hesitation = 0.5f;
    private const float SearchTime = 2f;

    private CatThrownObjectSensor _thrownSensor;

    public override string Description => "Observes thrown objects";

    public void Construct(CatThrownObjectSensor thrownSensor) => _thrownSensor = thrownSensor;

    protected override IEnumerator<Wait> OnPerformAction()
    {
        var landings = _thrownSensor.ThrownedPositions;
        // The average and the minimum below both need at least one landing.
        if (landings.Count == 0)
            yield break;

        var middle = landings.Aggregate(Vector3.Add) / landings.Count;
        // Half the way from the middle to the nearest landing. Landings at 0, 0 and 6 on one axis
        // have their middle at 2 and give a radius of 1; a single landing gives 0.
        var radius = landings.Min(landing => Vector3.Distance(landing, middle)) / 2f;
        Locator.TryToCompletePath();
        yield return Wait.For(StopAndFace(middle));
        yield return Pause(Hesitation);
        yield return Wait.For(RunTo(middle, radius));
        if (!CatWasSeen)
        {
            yield return Wait.For(StopAndFace(middle));
            yield return Pause(Hesitation);
            yield return Pause(SearchTime, () => CatWasSeen);
        }

        if (CatWasSeen)
            BlameTheCat();
    }

    protected override void OnCompleteAction(bool success)
    {
        // Does not depend on success, so an interrupted search does not leave old landings for the
        // next one.
        _thrownSensor.ResetSensor();
        base.OnCompleteAction(success);
    }
}
