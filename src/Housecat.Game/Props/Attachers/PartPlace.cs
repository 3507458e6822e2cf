using Housecat.Game.Cat.Aiming;
using Housecat.Game.Interaction.Aiming;
using Housecat.Toolkit.Outlines;

namespace Housecat.Game.Props.Attachers;

/// <summary>
/// The place of a loose part that also finds the part by itself. A paw puts the part in without letting go first.
/// </summary>
public abstract class PartPlace : ReceptacleInteractable
{
    /// <summary>The part's ghost shows the place.</summary>
    public override OutlineRenderer? Outline => null;
}

public sealed class PartPlaceInteractor : KindInteractor<PartPlace>;
