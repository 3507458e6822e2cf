/*
 * Has the container collect its actors before the base class installs its bindings.
 */
using Housecat.Game.Application.Services;

namespace Housecat.Game.Characters.Anatomy.Brain;

public sealed class ActorsContainerInstaller : InstanceInstaller<ActorsContainer>
{
    public override void InstallBindings()
    {
        Require<ActorsContainer>().LinkActors();
        base.InstallBindings();
    }
}
