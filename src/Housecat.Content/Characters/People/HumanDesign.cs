using Housecat.Content.Characters.People.Faces;
using Housecat.Content.Characters.People.Figures;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Graphics.Meshes;

namespace Housecat.Content.Characters.People;

/// <summary>
/// What sets one person apart from another. It holds nothing of a running game, so it is made once and shared.
/// </summary>
public sealed record HumanDesign(HumanProportions Proportions, Mesh Body, HumanFace Face, AnimatorGraph Graph)
{
    public SkinShapes Clothes { get; } = SkinShapes.Of(Body).Unwrapped();

    /// <summary>From farthest off nobody sees it talk or blink.</summary>
    public SkinShapes Features { get; } =
        new SkinShapes(
            Face.ToMesh(),
            (Face with { IsFar = true }).ToMesh(),
            (Face with { IsFar = true }).ToStillMesh().Coarsened(0.04f)
        ).Unwrapped();

    /// <summary>What the body's skirt, apron or coat hangs from.</summary>
    public ClothNet? Cloth { get; init; }

    /// <summary>Kilograms.</summary>
    public float Mass { get; init; } = 70;

    /// <summary>Multiplies the thickness of the parts that things hit.</summary>
    public float Girth { get; init; } = 1;

    /// <summary>Sits down at times, so a cat that lands on the thighs knocks nobody over.</summary>
    public bool HasLap { get; init; }
}
