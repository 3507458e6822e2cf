using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Attachers.Slots;

/// <summary>A ghost of a part, shown where the part belongs.</summary>
public abstract class Hologram : Behaviour
{
    internal SceneObject hologramObject;

    [Uncalled]
    public SceneObject HologramObject => hologramObject;

    public abstract void Init();

    public abstract void Activate();

    public abstract void Deactivate();
}
