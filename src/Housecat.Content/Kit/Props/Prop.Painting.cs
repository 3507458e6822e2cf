using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Props.Claws;
using Housecat.Toolkit.Painting;
using Housecat.Toolkit.Painting.Brushes;
using Housecat.Toolkit.Painting.Comparing;

namespace Housecat.Content.Kit;

public sealed partial class Prop
{
    private static readonly Shader PaintedShader = Shader.Load(typeof(Prop), "Painted.glsl");

    /// <summary>Claws leave lines on its solids, and scratching tasks hear of them.</summary>
    public Prop Scratchable()
    {
        foreach (var collider in thing.GetAllInChildren<Collider>(includeInactive: true))
            collider.SceneObject.GetOrAdd<ClawDrawableMarker>();
        thing.GetOrAdd<ClawDrawableMarker>();
        return this;
    }

    /// <summary>
    /// Takes paint from brushes and loses it to sponges. Its model must be unwrapped; its progress is the share
    /// covered.
    /// </summary>
    /// <param name="coat">The dirt that covers it to begin with.</param>
    /// <param name="counts">Picks, by their place in the model, the parts that progress is measured on.</param>
    public Prop Paintable(int resolution = 256, Colour? coat = null, Func<Vector3, bool>? counts = null)
    {
        Unmerged().Renderer.SharedMaterials = [.. Renderer.SharedMaterials.Select(TakingPaint)];
        if (coat is not null)
            Array.ForEach(Renderer.SharedMaterials, material => material.EnableKeyword("GRIMY"));
        var paintable = new SimpleWorldspacePaintable
        {
            Category = SimplePaintableCategory.Paint,
            createTextureOnAwake = true,
            _isTextureReadable = true,
            _continuousTracker = true,
            _submesh = Brush.EverySubMesh,
            _defaultColor = coat ?? new Colour(0, 0, 0, 0),
            _compareTexture = PaintingUtils.Coverage(Renderer.Mesh!, resolution, counts),
            _channelToCompareCurrent = ComparableChannel.A,
        };
        return With(paintable).With(new PaintableContainer { _paintables = [paintable] });
    }

    /// <summary>A copy of a lit material that shows the paint in its "_Mask1".</summary>
    internal static Material TakingPaint(Material material)
    {
        var copy = material.Clone();
        if (copy.Shader == BuiltInShaders.Toon)
            copy.Shader = PaintedShader;
        return copy;
    }
}
