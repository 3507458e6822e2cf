using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Props.Paints;
using Housecat.Toolkit.Painting;

namespace Housecat.Game.Props.Pranks.Hair;

/// <summary>Paints growth into the hair mask of whichever character it hits, with the painters beside it.</summary>
public abstract class HairTool : Behaviour
{
    private WorldspacePainter[] Brushes => field ??= GetAll<WorldspacePainter>();

    protected void PaintHair(RaycastHit hit)
    {
        if (hit.Collider.GetInParent<ActorAI>()?.GetModule<CharacterPaintableContainer>() is not { } masks)
            return;
        foreach (var brush in Brushes)
            brush.Draw(masks, hit.Point);
    }
}
