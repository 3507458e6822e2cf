using Housecat.Game.Props.Controls;

namespace Housecat.Game.Unused.Spare;

/// <summary>A selector whose state only its owner changes.</summary>
public sealed class RadialSelector : PhysicController
{
    public int CurrentStateIndex;

    internal PhysicController[] _controllersChain = [];
}
