namespace Housecat.Game.Characters.Anatomy.Navigation;

/// <summary>How far a locator has got with its latest path.</summary>
public enum LocatorPathState
{
    Unknown = -1,
    Empty,
    Pending,
    Ready,
    Completed,
    Failed,
}
