using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Breaking;

/// <summary>It lies on the floor without a collider, so what is spilled runs in under it, and has to show on it.</summary>
public sealed class Rug : Component
{
    private const int SidesOfRound = 24;

    /// <summary>Metres from its middle to its edges.</summary>
    internal Vector2 _reach;

    /// <summary>Metres from the floor to its upper side.</summary>
    internal float _pile;

    internal bool _isRound;

    public float Top => Transform.Position.Y + _pile;

    /// <summary>What of a flat thing lies over it, or null.</summary>
    /// <param name="place">Where the thing is in the world.</param>
    public Mesh? CutOut(Mesh thing, Matrix4x4 place)
    {
        Matrix4x4.Invert(place, out var fromWorld);
        var toThing = Transform.LocalToWorld * fromWorld;
        var (middle, radius) = (thing.Bounds.Centre, thing.Bounds.Size.XZ.Length() / 2f);
        var (slicer, part) = (new MeshSlicer(), thing);
        var sides = _isRound ? SidesOfRound : 4;
        for (var side = 0; side < sides; side++)
        {
            var way = new Vector2(MathF.Cos(MathF.Tau * side / sides), MathF.Sin(MathF.Tau * side / sides));
            var (at, outwards) = (_reach * way, way / _reach);
            var edge = Plane.Through(
                Vector3.Transform(new(at.X, 0f, at.Y), toThing),
                Vector3.TransformNormal(new(outwards.X, 0f, outwards.Y), toThing).Normalized
            );
            var beyond = edge.SignedDistance(middle);
            if (beyond > radius)
                return null;
            if (beyond > -radius)
                part = slicer.Open(part, edge);
        }
        if (part.IndexCount == 0)
            return null;

        var builder = new MeshBuilder();
        builder.AppendSubMeshes([part], thing.SubMeshes.Length);
        return builder.ToMesh("Soaked");
    }
}
