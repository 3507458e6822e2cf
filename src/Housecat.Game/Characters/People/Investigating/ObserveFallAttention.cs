/*
 * After a short pause she turns to where the fatal strike came and looks round from the spot,
 * while the search of the base class runs alongside. She blames the cat only if it was seen and is
 * within bounds.
 */
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Characters.CatWatching;

namespace Housecat.Game.Characters.People.Investigating;

/// <summary>Back on her feet, she looks for whatever knocked her over.</summary>
public sealed class ObserveFallAttention : AttentionAction
{
    private const float CatRadius = 0.1f;

    // Seconds.
    private const float Daze = 0.25f;
    private const float SearchTime = 4f;
    private const float Glare = 0.15f;

    internal float maxDistanceToCat = 3f;

    /// <summary>A cat outside its areas is let off.</summary>
    internal AreaCheckSensor? _areaCheckSensor;

    /// <summary>
    /// Asked anew at each reading, so the blame lapses while the cat is out of bounds.
    /// </summary>
    public override bool IsCatBlamed => base.IsCatBlamed && IsWithinBounds;

    /// <summary>
    /// Without a sensor, everywhere is within bounds.
    /// </summary>
    private bool IsWithinBounds => _areaCheckSensor is not { IsInCorrectArea: false };

    protected override void OnActionBegin()
    {
        Mover.CanMove = true;
        base.OnActionBegin();
    }

    protected override IEnumerator<Wait> OnPerformAction()
    {
        yield return Pause(Daze);
        StartSearch(CatRadius, maxDistanceToCat);
        yield return Observe(Ragdoll.LastFatalStrikePosition, SearchTime, turnFirst: true, () => CatWasSeen);
        if (!CatWasSeen || !IsWithinBounds)
            yield break;

        yield return Wait.For(StopAndFace(CatHead.Position));
        yield return Pause(Glare);
        BlameTheCat();
    }

    protected override void OnCompleteAction(bool success)
    {
        base.OnCompleteAction(success);
        // After a failure the sensor keeps the fall.
        if (success)
            Module<GrannyWasFallenSensor>().ResetSensor();
    }
}
