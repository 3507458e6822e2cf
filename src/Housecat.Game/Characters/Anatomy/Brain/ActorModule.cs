using Housecat.Engine.Injection;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Characters.Anatomy.Brain;

/// <summary>A part of an actor that its other parts can ask for.</summary>
public abstract class ActorModule : Behaviour
{
    public virtual void Bind(Container container) => container.Bind(this);
}
