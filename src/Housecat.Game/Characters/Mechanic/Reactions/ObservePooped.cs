/*
 * Takes the mechanic from disgust at the spot that was hit to a search around the place the
 * dropping fell from. The positions come from the sensor at each step, so a newer hit during the
 * first pause changes where he turns. A cat seen during the search leads to the wrench.
 */
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Mechanic.Senses;

namespace Housecat.Game.Characters.Mechanic.Reactions;

/// <summary>Looks at the mess on him, then up at where it came from.</summary>
public sealed class ObservePooped : CulpritSearch
{
    // Seconds.
    private const float Disgust = 0.5f;
    private const float SearchTime = 4f;

    private PoopSensor _poopSensor;

    public void Construct(PoopSensor poopSensor) => _poopSensor = poopSensor;

    protected override IEnumerator<Wait> OnPerformAction()
    {
        Say(Voice.AngryCatFindingSound);
        Locator.TryToCompletePath();
        Mover.StopMoving();
        Look.SetLookAtTarget(_poopSensor.HitPos);
        yield return Pause(Disgust);

        yield return Wait.For(StopAndFace(_poopSensor.SpawnPos));
        SearchCat();
        yield return Observe(_poopSensor.SpawnPos, SearchTime, turnFirst: true, () => CatWasSeen);
        if (CatWasSeen)
            yield return Wait.For(DrawWrench());
    }

    protected override void OnCompleteAction(bool success)
    {
        _poopSensor.ResetSensor();
        base.OnCompleteAction(success);
        // If he saw the cat, his pace and gaze are left as they are.
        if (!CatWasSeen)
            LetItGo();
    }
}
