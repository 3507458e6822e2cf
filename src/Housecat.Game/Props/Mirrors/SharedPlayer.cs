using Housecat.Engine.Scenes;
using Housecat.Game.Props.Wardrobe;

namespace Housecat.Game.Props.Mirrors;

/// <summary>Marks the whole-body cat. Wardrobe items below it are worn by it.</summary>
public sealed class SharedPlayer : Component
{
    /// <summary>Always so: there is only one player.</summary>
    [Uncalled]
    public bool IsMine => true;

    [Uncalled]
    public Closet? Closet { get; private set; }

    protected override void OnWake() => Closet = Scene.Find<Closet>();
}
