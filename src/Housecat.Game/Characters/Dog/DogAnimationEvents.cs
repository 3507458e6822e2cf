namespace Housecat.Game.Characters.Dog;

/// <summary>The events of the dog's clips.</summary>
public static class DogAnimationEvents
{
    public const string OnBark = nameof(OnBark);
    public const string OnShaking = nameof(OnShaking);
}
