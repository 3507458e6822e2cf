using Housecat.Engine.Scenes;

namespace Housecat.Engine.Injection;

/// <summary>Gives its object and everything below it a container of their own, inside the one above.</summary>
public sealed class InjectionScope : Component
{
    public Container Container => field ??= new Container(SceneObject.OuterContainer);
}
