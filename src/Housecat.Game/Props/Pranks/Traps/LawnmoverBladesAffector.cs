using Housecat.Game.Props.Mowers;

namespace Housecat.Game.Props.Pranks.Traps;

/// <summary>Tosses an actor every time that the mower runs over them, standing or fallen.</summary>
public sealed class LawnmoverBladesAffector : ActorAffector<LawnmoverBlades>
{
    internal LawnmoverBlades[] blades = [];

    protected override LawnmoverBlades[] Traps => blades;

    protected override bool SparesTheFallen => false;
}
