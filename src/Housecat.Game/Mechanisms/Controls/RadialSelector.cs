namespace Housecat.Game.Mechanisms.Controls;

/// <summary>A selector whose state only its owner changes.</summary>
public sealed class RadialSelector : PhysicController
{
    public int CurrentStateIndex;

    internal PhysicController[] _controllersChain = [];
}
