using Housecat.Engine.Scenes;

namespace Housecat.Game.Hud.Notes;

/// <summary>Where nobody gets at the cat. Whoever is caught again and again is told of the nearest.</summary>
/// <param name="way">In a few words: "up the stairs".</param>
public sealed class Refuge(string way) : Component
{
    public string Way => way;
}
