using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Content.Kit.Modelling;

/// <summary>
/// Coloured shapes that become one mesh, and the boxes that it collides as. Its origin is where it stands.
/// </summary>
public sealed partial class Model
{
    private readonly List<ModelPart> _parts = [];
    private readonly List<(Bounds Box, Matrix4x4 Place)> _solids = [];
    private bool _isFloating;
    private bool _isUnwrapped;

    /// <summary>One for each of the mesh's sub-meshes.</summary>
    public Material[] Materials => [.. _parts.Select(part => part.Finish.Material).Distinct()];

    public Model Add(Shape shape, Finish finish) => Add(new ModelPart(shape, finish));

    /// <summary>Colours each vertex by where it is in the model: stripes, blushes, gradients.</summary>
    public Model Add(Shape shape, Func<Vector3, Colour> colourAt) => Add(new ModelPart(shape, Colour.White, colourAt));

    /// <summary>A finish that is shaded by where each vertex is.</summary>
    public Model Add(Shape shape, Finish finish, Func<Vector3, Colour> tintAt) =>
        Add(new ModelPart(shape, finish, tintAt));

    /// <summary>Takes in another model's parts and solids.</summary>
    public Model Add(Model other, Vector3 at = default, float turn = 0, float scale = 1) =>
        Add(other, Matrix4x4.TRS(at, Quaternion.Euler(0, turn, 0), new Vector3(scale)));

    public Model Add(Model other, Matrix4x4 place)
    {
        _parts.AddRange(other._parts.Select(part => part.Transformed(place)));
        _solids.AddRange(other._solids.Select(solid => (solid.Box, solid.Place * place)));
        return this;
    }

    /// <summary>A part that also collides, as the box round it.</summary>
    public Model Solid(Shape shape, Finish finish) => Add(shape, finish).Solid(shape);

    /// <summary>An unseen box that collides, standing in for several parts.</summary>
    public Model Solid(Shape shape)
    {
        var box = shape.OwnBounds;
        _solids.AddRange(shape.Places.Select(place => (box, place)));
        return this;
    }

    /// <summary>Turns every matte part glossy.</summary>
    public Model Glossy()
    {
        for (var i = 0; i < _parts.Count; i++)
        {
            if (_parts[i].Finish.Material == Kit.Materials.Matte)
                _parts[i] = _parts[i] with { Finish = _parts[i].Finish.Colour.Glossy() };
        }
        return this;
    }

    /// <summary>Leaves its foot undarkened: for what hangs, flies or is a part of something else.</summary>
    public Model Floating()
    {
        _isFloating = true;
        return this;
    }

    /// <summary>Gives every face a place of its own in the texture, so that it can be painted and scratched.</summary>
    public Model Unwrapped()
    {
        _isUnwrapped = true;
        return this;
    }

    /// <summary>Models that come out alike share their mesh: clone it before changing it.</summary>
    public Mesh ToMesh() => ModelBaker.Bake(_parts, Materials, darkensFoot: !_isFloating, _isUnwrapped);

    public MeshRenderer ToRenderer() => new(ToMesh(), Materials);

    /// <summary>A plain object that shows it and has its solids.</summary>
    public SceneObject ToObject(string name, SceneObject? parent = null, Vector3 at = default)
    {
        var thing = new SceneObject(name, parent) { Layer = parent?.Layer ?? 0 };
        thing.Transform.LocalPosition = at;
        if (_parts.Count > 0)
            thing.Add(ToRenderer());
        AddSolidsTo(thing);
        return thing;
    }

    /// <summary>Upright boxes go on the object itself, slanted ones on children.</summary>
    public void AddSolidsTo(SceneObject thing)
    {
        foreach (var (box, place) in _solids)
        {
            if (IsAlongAnAxis(place.AxisX) && IsAlongAnAxis(place.AxisY))
            {
                var (centre, size) = box.Transformed(place);
                thing.Add(new BoxCollider { Centre = centre, Size = size });
                continue;
            }

            var slanted = new SceneObject("Collider", thing) { Layer = thing.Layer };
            slanted.Transform.LocalPosition = place.MultiplyPoint(box.Centre);
            slanted.Transform.LocalRotation = place.Rotation;
            slanted.Add(new BoxCollider { Size = box.Size * Vector3.Abs(place.LossyScale) });
        }

        static bool IsAlongAnAxis(Vector3 axis) => Vector3.Abs(axis.Normalized).MaxComponent > 0.9999f;
    }

    private Model Add(ModelPart part)
    {
        _parts.Add(part);
        return this;
    }
}
