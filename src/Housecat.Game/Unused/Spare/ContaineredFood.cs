using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>Frees a piece of food from the container that it was placed in.</summary>
public sealed class ContaineredFood : Behaviour
{
    protected override void OnStart() => Transform.SetParent(null);
}
