using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Wardrobe;

namespace Housecat.Game.Cat.Avatar;

/// <summary>Marks the whole-body cat. Wardrobe items below it are worn by it.</summary>
public sealed class SharedPlayer : Component
{
    /// <summary>Always so: there is only one player.</summary>
    public bool IsMine => true;

    public Closet? Closet { get; private set; }

    protected override void OnWake() => Closet = Scene.Find<Closet>();
}
