/*
 * Fills a meter from 0 to 1 while the cat is slow and in front of the actor's body, and drains it
 * at the same pace otherwise. GetData reports the state only when it is nearly full.
 */
using Housecat.Engine.Maths;
using Housecat.Game.Characters.Anatomy.Knowledge;

namespace Housecat.Game.Characters.CatWatching;

/// <summary>The cat has lingered in front of the actor.</summary>
public sealed class CatCutenessSensor : CatSensor
{
    private const float Irresistible = 0.98f;

    [SetByContent]
    internal float maxCatMovingSpeed = 2f;
    internal float minLookDot = 0.5f;

    /// <summary>Gained or lost each second.</summary>
    internal float cutenessStep = 2f;
    internal int catCutenessDetectedState;

    private float _catCuteness;

    public override void GetData(StateMap world) => world.TryAdd(catCutenessDetectedState, _catCuteness > Irresistible);

    protected override void OnFrame()
    {
        // Flattened after normalizing, so a cat steeply below scores less: 60 degrees down leaves
        // a length of 0.5, which cannot exceed the default minLookDot.
        var toCat = (CatHead - Body.Position).Normalized.WithY(0f);
        var isCute =
            Vector3.Dot(toCat, Body.Forward) > minLookDot && Cat.Speedometer.WorldLinearSpeed < maxCatMovingSpeed;
        // By default the meter passes 0.98 after about 0.49 seconds.
        _catCuteness = Scalar.MoveTowards(_catCuteness, isCute ? 1f : 0f, cutenessStep * Time.DeltaTime);
    }
}
