using Housecat.Engine.Maths;

namespace Housecat.Game.Props.Snow;

/// <summary>
/// The way of snow or ice from its hidden place to its shown one: cold brings it out, and warmth takes it back.
/// </summary>
internal sealed class FrostSlide(Vector3 hidePosition, Vector3 showPosition)
{
    /// <summary>0 is hidden and 1 shown.</summary>
    public float ShowStep { get; private set; }

    /// <param name="temperatureStep">From 0, coldest, to 1.</param>
    /// <param name="distance">The share of the way that it goes at either extreme.</param>
    public Vector3 Step(float temperatureStep, float distance)
    {
        ShowStep = Scalar.Clamp01(ShowStep - (temperatureStep - 0.5f) * 2f * distance);
        return Vector3.Lerp(hidePosition, showPosition, ShowStep);
    }
}
