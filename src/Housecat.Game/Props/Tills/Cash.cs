using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Tills;

/// <summary>On a key that is a banknote.</summary>
public sealed class Cash : Component
{
    internal int amount = 20;

    [Uncalled]
    public int Amount => amount;
}
