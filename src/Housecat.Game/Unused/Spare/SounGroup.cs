namespace Housecat.Game.Unused.Spare;

/// <summary>The groups that the catalogue of sounds falls into.</summary>
public enum SounGroup
{
    Dynamic = 0,
    Controllers = 1,
    Uniq = 2,
    UI = 3,
    Cat = 4,
    Ambient = 5,
    Characters = 6,
}
