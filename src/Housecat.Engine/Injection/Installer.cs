using Housecat.Engine.Scenes;

namespace Housecat.Engine.Injection;

/// <summary>
/// Fills the container of its scene, or of the <see cref="InjectionScope"/> it is in, before anything is injected.
/// </summary>
public abstract class Installer : Component
{
    protected Container Container => SceneObject.Container;

    public abstract void InstallBindings();
}
