using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.World.Areas;

namespace Housecat.Game.Interaction.Attaching;

/// <summary>The middle of a board that draws showcase food to it.</summary>
public sealed class ShowcaseFoodPlace : PartPlace
{
    /// <summary>Seconds.</summary>
    private const float WayTime = 0.2f;

    public override bool IsCanInteract => Food is not null;

    private ShowcaseFoodTag? Food => Held<ShowcaseFoodTag>();

    public override bool Interact()
    {
        if (Food is not { } food)
            return false;

        // The board does the rest as soon as the food is over it.
        DropHeld();
        food.Transform.TweenPosition(Transform.Position, WayTime);
        return true;
    }
}
