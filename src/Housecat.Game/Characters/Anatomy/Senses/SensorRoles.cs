namespace Housecat.Game.Characters.Anatomy.Senses;

/// <summary>A sensor that is cleared when the actor gives up punishing the cat.</summary>
public interface IPunishReseter
{
    void ResetSensor();
}

/// <summary>A sensor that is cleared when the actor's day starts over.</summary>
public interface IResetableSensor
{
    void ResetSensor();
}
