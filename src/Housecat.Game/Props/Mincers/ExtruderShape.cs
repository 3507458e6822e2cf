using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Mincers;

/// <summary>The skin of one link of a strand, stretched between two bones.</summary>
public sealed class ExtruderShape : Component
{
    /// <summary>Follows the newer body.</summary>
    internal Transform boneA;
    internal Transform boneB;
    internal Renderer renderer;

    /// <summary>About its own origin.</summary>
    [Uncalled]
    public Bounds Bounds { get; private set; }

    [Uncalled]
    public float Length { get; private set; }

    [Uncalled]
    public void CalculateBounds()
    {
        Bounds = new(Transform.InverseTransformPoint(renderer.Bounds.Centre), renderer.Bounds.Size);
        Length = Vector3.Distance(boneA.Position, boneB.Position);
    }
}
