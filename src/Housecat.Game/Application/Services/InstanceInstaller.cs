using Housecat.Engine.Injection;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Application.Services;

/// <summary>Binds the <typeparamref name="T"/> on its own object in the scene's container.</summary>
public abstract class InstanceInstaller<T> : Installer
    where T : Component
{
    public override void InstallBindings() => Container.Bind(Require<T>());
}
