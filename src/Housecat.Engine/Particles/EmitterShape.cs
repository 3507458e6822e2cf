using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Particles;

/// <summary>Where particles are born and which way they leave, in their system's own space.</summary>
public readonly struct EmitterShape
{
    private readonly Kind _kind;
    private readonly Vector3 _size;
    private readonly float _angle;

    private EmitterShape(Kind kind, Vector3 size, float angle = 0f, Renderer? surface = null) =>
        (_kind, _size, _angle, Surface) = (kind, size, angle, surface);

    private enum Kind
    {
        Cone,
        Ring,
        Sphere,
        Hemisphere,
        Box,
    }

    /// <summary>The mesh that emits in place of a shape.</summary>
    public Renderer? Surface { get; }

    /// <summary>From a disc, along +Z and up to <paramref name="degrees"/> away from it.</summary>
    public static EmitterShape Cone(float degrees, float radius = 0f) =>
        new(Kind.Cone, new Vector3(radius), degrees * Scalar.DegToRad);

    /// <summary>From a circle across Z, outwards.</summary>
    public static EmitterShape Ring(float radius) => new(Kind.Ring, new Vector3(radius));

    /// <summary>From inside a ball, outwards.</summary>
    public static EmitterShape Sphere(float radius = 0f) => new(Kind.Sphere, new Vector3(radius));

    /// <summary>From inside the +Z half of a ball, outwards.</summary>
    public static EmitterShape Hemisphere(float radius = 0f) => new(Kind.Hemisphere, new Vector3(radius));

    /// <summary>From inside a box, along +Z.</summary>
    public static EmitterShape Box(Vector3 size) => new(Kind.Box, size);

    /// <summary>From the triangles of a mesh as it is posed now, along their normals.</summary>
    public static EmitterShape OnMesh(Renderer renderer) => new(Kind.Cone, Vector3.Zero, surface: renderer);

    internal (Vector3 Position, Vector3 Direction) Draw(SeededRandom random)
    {
        switch (_kind)
        {
            case Kind.Box:
                return (
                    (new Vector3(random.Value, random.Value, random.Value) - new Vector3(0.5f)) * _size,
                    Vector3.UnitZ
                );
            case Kind.Cone:
                var spot = random.InsideUnitCircle;
                var (sin, cos) = MathF.SinCos(_angle * spot.Length());
                return (new Vector3(spot, 0f) * _size, new Vector3(spot.Normalized * sin, cos));
            case Kind.Ring:
                var (y, x) = MathF.SinCos(random.Value * MathF.Tau);
                return (new Vector3(x, y, 0f) * _size, new Vector3(x, y, 0f));
            default:
                var direction = random.OnUnitSphere;
                if (_kind == Kind.Hemisphere)
                    direction.Z = MathF.Abs(direction.Z);
                return (direction * _size * MathF.Cbrt(random.Value), direction);
        }
    }
}
