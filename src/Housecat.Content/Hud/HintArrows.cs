using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Game.Hud.Hints;
using Housecat.Game.Interaction.Arrows;
using Housecat.Game.World.Animations;
using Housecat.Toolkit.Outlines;

namespace Housecat.Content.Hud;

/// <summary>The arrows that bounce over things in the world.</summary>
public static class HintArrows
{
    /// <summary>Its tip is at that point of the parent. It stays unseen until it is enabled.</summary>
    public static ArrowMarker Over(SceneObject parent, Vector3 at = default)
    {
        // Not to be lit up with what it points at.
        parent.Get<OutlineRenderer>()?.RenderersToOutline ??= [.. parent.GetAllInChildren<MeshRenderer>()];
        var marker = new SceneObject("Hint arrow", parent);
        (marker.Transform.LocalPosition, marker.Transform.LocalScale) = (at, Vector3.Zero);
        var arrow = new Model()
            .Add(
                Shapes.Lathe([(0, 0), (0.05f, 0.06f), (0.05f, 0.07f), (0.02f, 0.07f), (0.02f, 0.13f), (0, 0.13f)]),
                Theme.Accent.Glowing()
            )
            .Floating()
            .ToObject("Arrow", marker);
        arrow.Add<ShrinkingNearEye>();
        return marker.Add(new ArrowMarker { _arrow = arrow.Transform });
    }

    /// <summary>So many arrows for a hint to borrow.</summary>
    public static HintArrowsContainer Pool(SceneObject parent, int count)
    {
        var pool = new SceneObject("Hint arrows", parent);
        return pool.Add(
            new HintArrowsContainer { _arrowMarkers = [.. Enumerable.Range(0, count).Select(_ => Over(pool))] }
        );
    }
}
