using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Content.Characters.Cat.Paws;

/// <summary>
/// A plump ginger foreleg with four toes, pink pads and sheathed claws. Its coat is drawn by Paw.glsl.
/// </summary>
internal sealed class ForelegModel
{
    private const int Shoulder = 0;
    private const int Elbow = 1;
    private const int Paw = 2;
    private const int FirstToe = 3;
    private const int FirstClaw = FirstToe + Foreleg.ToeCount;
    private const int TuftCount = 44;

    /// <summary>Metres along the leg, where a watch is worn.</summary>
    private const float Wrist = -0.02f;

    private static readonly Colour Crease = Colour.Hex(0xDACFD6);
    private static readonly Colour Cream = Colour.Hex(0xFFF1DC);

    private readonly MeshBuilder _mesh = new();
    private readonly List<BoneWeight> _weights = [];

    /// <summary>The coat, then the bare parts.</summary>
    public static Material[] NewMaterials()
    {
        var bare = new Material(Shader.Load(typeof(ForelegModel), "Paw.glsl"));
        var coat = bare.Clone();
        coat.EnableKeyword("COAT");
        coat.SetFloat("_RimStrength", 0.3f);
        bare.EnableKeyword("CV_USE_SPECULAR");
        bare.SetFloat("_Glossiness", 0.18f);
        return [coat, bare];
    }

    /// <param name="wears">What is strapped to its wrist.</param>
    public static SkinnedMeshRenderer Skin(Foreleg leg, Material[] materials, Func<Model>? wears = null)
    {
        var skin = new SceneObject("Skin", leg.Root.SceneObject) { Layer = GameLayers.Overlay };
        var renderer = skin.Add(new SkinnedMeshRenderer { SharedMaterials = materials, CastsShadows = false });
        var mesh = Shared<Mesh>.Get((nameof(ForelegModel), wears), () => new ForelegModel().Build(wears?.Invoke()));
        renderer.Bind(mesh.Clone(), [leg.Shoulder, leg.Elbow, leg.Paw, .. leg.Toes, .. leg.Claws]);
        return renderer;
    }

    private static float RadiusAt(float z) =>
        0.021f + 0.009f * MathF.Sqrt(Scalar.InverseLerp(-0.02f, Foreleg.ShoulderZ, z));

    private static BoneWeight AlongLeg(Vector3 point) =>
        point.Z > Foreleg.ElbowZ / 2
            ? BoneWeight.Between(Elbow, Paw, Scalar.InverseLerp(-0.035f, 0.012f, point.Z))
            : BoneWeight.Between(Shoulder, Elbow, Scalar.InverseLerp(-0.05f, 0.05f, point.Z - Foreleg.ElbowZ));

    private Mesh Build(Model? wears)
    {
        AddCoat(isBareAtWrist: wears is not null);
        _mesh.NextSubMesh();
        AddPadsAndClaws();
        if (wears is not null)
            AddStrapped(wears);
        var mesh = _mesh.ToMesh("Foreleg");
        mesh.SetBoneWeights([.. _weights]);
        return mesh;
    }

    private void AddCoat(bool isBareAtWrist)
    {
        float[] rings = [-0.55f, -0.3f, -0.22f, -0.17f, -0.12f, -0.08f, -0.05f, -0.035f, -0.02f, -0.008f, 0.004f];
        var leg = rings.Select(z => (RadiusAt(z), z)).Concat([(0.0215f, 0.016f), (0f, 0.03f)]);
        Add(Shapes.Lathe([.. leg], sides: 16).Turned(x: 90).Scaled(1.08f, 0.92f, 1), Colour.White, AlongLeg);
        Add(PawShapes.Hand(), Colour.White, AlongLeg);
        AddTufts(isBareAtWrist);
        for (var i = 0; i < Foreleg.ToeCount; i++)
            Add(PawShapes.Toe(i), Colour.White, FirstToe + i);
    }

    /// <summary>Locks that lie back along the leg and break up its outline.</summary>
    private void AddTufts(bool isBareAtWrist)
    {
        for (var i = 0; i < TuftCount; i++)
        {
            var z = -0.004f - 0.14f * i / TuftCount;
            // They would stick out through a strap.
            if (isBareAtWrist && MathF.Abs(z - Wrist) < 0.02f)
                continue;
            var tuft = Shapes.Cone(0.0055f, 0.016f + 0.003f * (i % 3), sides: 5).Scaled(1, 1, 0.55f).Turned(x: -64);
            var around = Quaternion.Euler(0, 0, i * Scalar.GoldenAngle);
            var placed = tuft.At(0, RadiusAt(z) - 0.003f, z).Turned(around).Scaled(1.08f, 0.92f, 1);

            // It moves as the skin at its root does, or a stretched leg would pull it out into a spike. It is shaded as
            // that skin, too, so that only its outline shows.
            var root = AlongLeg(new(0, 0, z));
            Add(placed, Colour.White, _ => root, around * Vector3.Up);
        }
    }

    private void AddPadsAndClaws()
    {
        Add(PawShapes.Pad(), PawShapes.PadPink, Paw);
        var claw = Shapes.Tube(
            [(0, 0.001f, 0.003f), (0, 0.002f, 0.012f), (0, -0.004f, 0.0205f)],
            0.0032f,
            0.0003f,
            sides: 6
        );
        for (var i = 0; i < Foreleg.ToeCount; i++)
        {
            Add(PawShapes.ToePad(i), PawShapes.PadPink, FirstToe + i);
            Add(PawShapes.OnToe(i, claw), Cream, FirstClaw + i);
        }
    }

    /// <param name="thing">Made for an upright leg, with its face to the front.</param>
    private void AddStrapped(Model thing)
    {
        const float Snug = 0.88f,
            StrapHeight = 0.007f;
        var wrist = new Vector3(0, 0, Wrist);
        var first = _mesh.VertexCount;
        _mesh.Append(thing.Floating().ToMesh(), Matrix4x4.TRS(wrist, Quaternion.Euler(90, 0, 0), new(Snug)));
        // What lies on the skin bends with it, or a bent wrist would come through. The rest stays stiff.
        foreach (var vertex in _mesh.Vertices[first..])
        {
            var at = vertex.Position;
            var lies = new Vector2(at.X, at.Y).Length() < RadiusAt(at.Z) + StrapHeight;
            _weights.Add(AlongLeg(lies ? at : wrist));
        }
    }

    private void Add(Shape shape, Colour colour, int bone) => Add(shape, colour, _ => BoneWeight.Rigid(bone));

    private void Add(Shape shape, Colour colour, Func<Vector3, BoneWeight> weightAt, Vector3? normal = null)
    {
        var first = _mesh.VertexCount;
        ModelBaker.Append(_mesh, shape, _ => colour);
        foreach (ref var vertex in _mesh.Vertices[first..])
        {
            // The coat is patterned by where a point lies at rest: round from the top, and along.
            var point = vertex.Position;
            vertex.Uv = new Vector2(MathF.Atan2(MathF.Abs(point.X), point.Y) / MathF.PI, point.Z);
            vertex.Normal = normal ?? vertex.Normal;
            if (colour == Colour.White)
                vertex.Colour = Colour.Lerp(colour, Crease, PawShapes.CreaseAt(point));
            _weights.Add(weightAt(point));
        }
    }
}
