/*
 * Lets the cat put a held toy mouse back, by dropping it from the paw and moving it to the parent
 * hole's position. The hole's runaway and return events decide whether there is an outline.
 */
using Housecat.Game.Cat.Aiming;
using Housecat.Toolkit.Outlines;

namespace Housecat.Game.Props.MouseGames;

/// <summary>Takes a toy mouse from the paw into the hole that it is a part of.</summary>
public sealed class MouseHoleInteractable : ReceptacleInteractable
{
    private MouseHole _hole;
    private bool isMouseRunned;

    public override bool IsCanInteract => !_hole.IsHoleBusy && Held<MouseToy>() is not null;

    public override OutlineRenderer? Outline => isMouseRunned ? base.Outline : null;

    public override bool Interact()
    {
        if (Held<MouseToy>() is { } toy)
        {
            DropHeld();
            toy.Transform.Position = _hole.Transform.Position;
        }
        return true;
    }

    protected override void OnWake()
    {
        _hole = GetInParent<MouseHole>()!;
        _hole.OnMouseRunaway += _ => isMouseRunned = true;
        _hole.OnMouseReturned += _ =>
        {
            // Has to come before the flag is cleared, since Outline is null from then on.
            Outline?.Deactivate();
            isMouseRunned = false;
        };
    }
}
