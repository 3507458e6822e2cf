using Housecat.Game.Application.Startup;

namespace Housecat.Game.Actors.Composition;

public sealed class ActorsContainerInstaller : InstanceInstaller<ActorsContainer>
{
    public override void InstallBindings()
    {
        Require<ActorsContainer>().LinkActors();
        base.InstallBindings();
    }
}
