using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Content.Kit.Modelling;

// What sticks out of the solids, such as a lid or a flap, and would be seen from within by a cat that walks into it.
public sealed partial class Model
{
    /// <summary>Metres in two directions: a head doesn't get into anything smaller.</summary>
    private const float HeadSize = 0.1f;

    /// <summary>Metres out of the solids that the cat's own girth keeps its eyes from.</summary>
    private const float Girth = 0.05f;

    /// <summary>Metres above its foot. What ends lower stays below the eyes.</summary>
    private const float Chin = 0.3f;

    /// <summary>
    /// The share of its own box that a board or a block fills. Leaves, cloth and rings fill less, and give way.
    /// </summary>
    private const float Fullness = 0.6f;

    /// <summary>Adds colliders that only the cat meets. A model without solids is meant to be walked through.</summary>
    internal void AddTrimTo(SceneObject thing)
    {
        if (_solids.Count == 0)
            return;

        var solids = _solids.ConvertAll(solid => (solid.Box, solid.Place, Back: solid.Place.Inverted));
        SceneObject? trim = null;
        foreach (var shape in _parts.Select(part => part.Shape))
        {
            var box = shape.OwnBounds;
            foreach (var place in shape.Places)
            {
                if (!IsAsLargeAsAHead(box.Size * Vector3.Abs(place.LossyScale)) || !IsFull(shape, box))
                    continue;

                var points = Array.ConvertAll(shape.Vertices, vertex => place.MultiplyPoint(vertex.Position));
                if (Bounds.Around(points).Max.Y < Chin || !Array.Exists(points, SticksOut))
                    continue;

                trim ??= new SceneObject("Trim", thing) { Layer = GameLayers.Trim };
                trim.Add(Hulls.ColliderFor(new Model().Add(shape.AtOnly(place), Colour.White).Floating().ToMesh()));
            }
        }

        bool SticksOut(Vector3 point) =>
            solids.TrueForAll(solid =>
            {
                var nearest = Vector3.Clamp(solid.Back.MultiplyPoint(point), solid.Box.Min, solid.Box.Max);
                return Vector3.Distance(point, solid.Place.MultiplyPoint(nearest)) > Girth;
            });
    }

    private static bool IsAsLargeAsAHead(Vector3 size) =>
        size.X + size.Y + size.Z - size.MinComponent - size.MaxComponent >= HeadSize;

    private static bool IsFull(Shape shape, Bounds box)
    {
        var volume = 0f;
        for (var i = 0; i < shape.Indices.Length; i += 3)
            volume += Vector3.Dot(Corner(i), Vector3.Cross(Corner(i + 1), Corner(i + 2))) / 6;
        return MathF.Abs(volume) > Fullness * box.Size.X * box.Size.Y * box.Size.Z;

        Vector3 Corner(int index) => shape.Vertices[shape.Indices[index]].Position - box.Centre;
    }
}
