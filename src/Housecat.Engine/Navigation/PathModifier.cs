using Housecat.Engine.Scenes;

namespace Housecat.Engine.Navigation;

/// <summary>Reshapes a path that was found. Whoever asked for the path applies it.</summary>
public abstract class PathModifier : Component
{
    public abstract void Apply(GridPath path);
}
