using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;

namespace Housecat.Content.Kit;

/// <summary>
/// Wires up a thing, a step at a time: its looks, then <see cref="Fixed"/> or <see cref="Body"/>, then the rest.
/// It is only a handle on its object, and converts to and from it.
/// </summary>
public sealed partial class Prop(SceneObject thing)
{
    private readonly List<Vector3> _ledges = [];
    private Model? _model;

    public SceneObject SceneObject => thing;

    public Transform Transform => thing.Transform;

    public MeshRenderer Renderer => Get<MeshRenderer>();

    /// <summary>Round its own mesh and its parts', in its own space.</summary>
    public Bounds Bounds =>
        Bounds.Around([
            .. thing
                .GetAllInChildren<MeshRenderer>(includeInactive: true)
                .Where(renderer => renderer.SceneObject.IsActiveSelf || renderer.SceneObject == thing)
                .Select(renderer => (renderer.Mesh?.Bounds ?? default).Transformed(ToOwnSpace(renderer.Transform)))
                .SelectMany(box => new[] { box.Min, box.Max }),
        ]);

    /// <summary>Its highest ledge, or failing that the top of its mesh. Place it before putting things there.</summary>
    public Ledge Top => LedgeAt(_ledges.Count > 0 ? _ledges[^1] : Vector3.Up * Bounds.Max.Y);

    public static implicit operator SceneObject(Prop prop) => prop.SceneObject;

    public static implicit operator Prop(SceneObject thing) => new(thing);

    public static Prop Named(string name) => new(new SceneObject(name));

    /// <summary>One of its ledges, counting from 0 at the bottom.</summary>
    public Ledge Shelf(int index) => LedgeAt(_ledges[index]);

    public T Get<T>()
        where T : Component =>
        thing.Get<T>() ?? throw new InvalidOperationException($"{thing} has no {typeof(T).Name}.");

    public Prop Looks(Shape shape, Finish finish) => Looks(new Model().Add(shape, finish));

    /// <summary>Shows the model, and collides as its solids.</summary>
    public Prop Looks(Model model)
    {
        _model = model;
        thing.Add(model.ToRenderer());
        model.AddSolidsTo(thing);
        return this;
    }

    /// <summary>Declares a level place for things, from the lowest up: a shelf, a seat, the inside of a box.</summary>
    public Prop WithLedge(float height, float x = 0, float z = 0)
    {
        _ledges.Add(new Vector3(x, height, z));
        return this;
    }

    public Prop Renamed(string name)
    {
        thing.Name = name;
        return this;
    }

    /// <summary>For what is flat, gives light or is too far off for its shadow to be worth drawing.</summary>
    public Prop Shadowless()
    {
        Renderer.CastsShadows = false;
        return this;
    }

    public Prop Tagged<T>()
        where T : Component, new() => With(new T());

    public Prop With(Component component)
    {
        thing.Add(component);
        return this;
    }

    /// <summary>For wiring that needs the prop itself, without leaving the chain.</summary>
    public Prop With(Action<Prop> wire)
    {
        wire(this);
        return this;
    }

    /// <summary>
    /// Adds a child of its own that can move, hide or change: a lid, a door, a flame. Returns the child.
    /// </summary>
    public Prop Part(string name, Model model, Vector3 at = default) => model.ToObject(name, thing, at);

    /// <summary>Adds an empty child, for components that want a place. Returns it.</summary>
    public Transform Point(string name, Vector3 at = default, Quaternion? rotation = null)
    {
        var point = new SceneObject(name, thing) { Layer = thing.Layer }.Transform;
        (point.LocalPosition, point.LocalRotation) = (at, rotation ?? Quaternion.Identity);
        return point;
    }

    /// <summary>
    /// Adds writing that can change, centred on a point of a face that looks along -Z unless it is turned.
    /// </summary>
    public WorldLabel Writing(string text, float letterHeight, Colour colour, Vector3 at, float turn = 0)
    {
        var label = WorldLabel.Create(text, letterHeight, colour, thing);
        label.Transform.SetLocalPose(at, Quaternion.Euler(0, turn, 0));
        return label;
    }

    /// <summary>Moves it, and those of its children that were on the same layer.</summary>
    public Prop OnLayer(int layer)
    {
        foreach (var child in Transform.Children)
        {
            if (child.SceneObject.Layer == thing.Layer)
                new Prop(child.SceneObject).OnLayer(layer);
        }
        thing.Layer = layer;
        return this;
    }

    /// <summary>Sets it down in another object's space, turned by degrees about the vertical.</summary>
    public Prop Under(SceneObject parent, Vector3 at = default, float turn = 0)
    {
        (Transform.LocalPosition, Transform.LocalRotation) = (at, Quaternion.Euler(0, turn, 0));
        Transform.SetParent(parent.Transform, keepWorldPose: false);
        return this;
    }

    private Matrix4x4 ToOwnSpace(Transform part) =>
        part == Transform ? Matrix4x4.Identity : part.LocalToWorld * Transform.WorldToLocal;

    private Ledge LedgeAt(Vector3 place) =>
        new(
            thing.Parent ?? throw new InvalidOperationException($"Place {thing} before putting things on it."),
            Transform.LocalPosition + Transform.LocalRotation * (place * Transform.LocalScale),
            Transform.LocalRotation.EulerAngles.Y
        );
}
