namespace Housecat.Game.Characters.StreetPeople.Smoker;

/// <summary>The events of the smoker's clips.</summary>
public static class SmokerAnimationEvents
{
    public const string ShakeOff = nameof(ShakeOff);
    public const string BreathOut = nameof(BreathOut);
}
