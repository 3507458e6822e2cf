using Housecat.Engine.Scenes;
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

/// <inheritdoc/>
public abstract class PartPlace<TPart> : PartPlace
    where TPart : Component
{
    public override bool IsCanInteract => Part is not null;

    /// <summary>What the cat holds, if it belongs here.</summary>
    protected abstract TPart? Part { get; }

    public override bool Interact()
    {
        if (Part is not { } part)
            return false;

        DropHeld();
        Take(part);
        return true;
    }

    /// <param name="part">The cat has just let go of it.</param>
    protected abstract void Take(TPart part);
}

public sealed class PartPlaceInteractor : KindInteractor<PartPlace>;
