/*
 * Gives a prop's own object one pulsing white outline, then returns the prop so that wiring can go
 * on.
 */
using Housecat.Engine.Maths;
using Housecat.Toolkit.Outlines;

namespace Housecat.Content.Kit;

public sealed partial class Prop
{
    /// <summary>Lights up while the cat aims at it. Every interactable wants this.</summary>
    public Prop Outlined()
    {
        // Grabbable calls this too, so a prop already outlined keeps its first renderer, settings
        // and all.
        if (thing.Get<OutlineRenderer>() is null)
            thing.Add(
                new OutlineRenderer
                {
                    OutlineColor = Colour.White,
                    OutlineWidth = 1.4f,
                    OutlineVisibilityMode = VisibilityMode.Default,
                    UseOutlineAnimation = true,
                    OutlineAnimationSpeed = 8f,
                }
            );
        return this;
    }
}
