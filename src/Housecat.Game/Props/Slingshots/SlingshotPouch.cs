using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Hitting;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Slingshots;

/// <summary>Shoots as soon as it is thrown: the paw's swing would spoil the aim.</summary>
public sealed class SlingshotPouch : Component, IHitHandable
{
    public bool OnThrow()
    {
        Require<SurfaceMarker>().ReleaseFromPaws();
        return true;
    }
}
