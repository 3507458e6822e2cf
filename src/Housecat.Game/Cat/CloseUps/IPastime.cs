namespace Housecat.Game.Cat.CloseUps;

/// <summary>Something that the player may be in the middle of even while no key is pressed.</summary>
public interface IPastime
{
    bool IsGoingOn { get; }
}
