using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Mowers;
using Housecat.Toolkit.Grass;

namespace Housecat.Content.Props;

/// <summary>Grass that can be mown. It grows on whatever ground is modelled under it.</summary>
public static partial class Lawns
{
    /// <summary>Metres between the points at which its height is kept.</summary>
    private const float Cell = 0.2f;

    /// <summary>Metres from the edge of long grass to where it is fully grown.</summary>
    private const float Margin = 0.8f;

    private static readonly Shader GrassShader = Shader.Load(typeof(Lawns), "Grass.glsl");

    /// <summary>
    /// A level patch that reaches east and north from its origin. A mower cuts the first one in the scene.
    /// </summary>
    public static Prop Patch(float width, float depth, float height = 0.16f, int tuftsToASquareMetre = 60) =>
        Growing(
            "Lawn",
            new Vector2(width, depth),
            growsAt: null,
            Margin,
            new(Tuft(height), tuftsToASquareMetre, Reach: 1)
            {
                Nearby = ArchedTuft(height),
                Afar = Tuft(height, isFar: true),
            },
            new(Undergrowth(height * 0.6f), tuftsToASquareMetre, Reach: 0.2f)
            {
                Nearby = Undergrowth(height * 0.6f, isArched: true),
            }
        );

    /// <summary>Short grass and daisies here and there, for ground with a painted lawn.</summary>
    /// <param name="growsAt">Leaves paths and beds bare, by x and z.</param>
    public static Prop Mown(Vector2 size, Func<Vector2, bool> growsAt) =>
        Growing(
            "Mown lawn",
            size,
            growsAt,
            margin: 0,
            new(Turf(), 8, Reach: 0.35f) { Nearby = Turf(isArched: true) },
            new(Turf(isArched: true), 15, Reach: 0.14f),
            new(Daisy(), 3, Reach: 0.5f) { Nearby = OpenDaisy() }
        );

    /// <summary>What a mower leaves on that much ground, east and north of its origin.</summary>
    public static Prop Stripes(Vector2 size)
    {
        const float PixelsToAMetre = 25;

        // Above the ground, so that neither shows through the other from afar.
        const float Lift = 0.005f;
        var picture = new ImageTexture((int)(size.X * PixelsToAMetre), (int)(size.Y * PixelsToAMetre));
        var ground = Shapes.Patch(size.X, size.Y).At(size.X / 2, Lift, size.Y / 2);
        var look = new Model().Add(ground, new Material(BuiltInShaders.Sprite) { Texture = picture }).ToRenderer();
        (look.CastsShadows, look.Enabled) = (false, false);
        return Prop.Named("Stripes")
            .With(look)
            .With(
                new LawnStripes
                {
                    _look = look,
                    _picture = picture,
                    _size = size,
                    _light = Palette.Lemon.Lighter(0.15f).WithAlpha(0.28f),
                    _dark = Palette.Forest.WithAlpha(0.3f),
                }
            );
    }

    private static Prop Growing(
        string name,
        Vector2 size,
        Func<Vector2, bool>? growsAt,
        float margin,
        params Plant[] plants
    ) =>
        Prop.Named(name)
            .With(
                new MeshInstancer
                {
                    _surface = Ground(size, growsAt, margin),
                    _instances =
                    [
                        .. plants.Select(kind => new MeshInstancer.Instance(
                            kind.Shape,
                            [Materials.Get(nameof(GrassShader), () => new Material(GrassShader))],
                            Math.Max(
                                1,
                                (int)(size.X * size.Y * kind.ToASquareMetre / InstancerRendererFeature.THREAD_COUNT)
                            ),
                            kind.Reach,
                            kind.Nearby,
                            kind.Afar
                        )),
                    ],
                }
            );

    /// <param name="margin">Metres from its edges over which grass gets taller, more in some places than in others.</param>
    private static Mesh Ground(Vector2 size, Func<Vector2, bool>? growsAt, float margin)
    {
        var builder = new MeshBuilder();
        var (columns, rows) = ((int)MathF.Ceiling(size.X / Cell), (int)MathF.Ceiling(size.Y / Cell));
        for (var row = 0; row <= rows; row++)
        for (var column = 0; column <= columns; column++)
        {
            var point = size * new Vector2(column, row) / new Vector2(columns, rows);
            var corner = builder.AddVertex(
                point.ToXZ(0),
                Vector3.Up,
                growsAt?.Invoke(point) == false ? Colour.Black : new Colour(TallnessAt(point), 1, 1)
            );
            if (row > 0 && column > 0)
                builder.AddQuad(corner - columns - 2, corner - 1, corner, corner - columns - 1);
        }
        return builder.ToMesh("Lawn");

        float TallnessAt(Vector2 point)
        {
            var inwards = Vector2.Min(point, size - point);
            var ragged = margin * (0.35f + 1.3f * Noise.Perlin(point.X * 1.7f + 3, point.Y * 1.7f));
            return ragged > 0 ? Scalar.Lerp(0.3f, 1, MathF.Min(inwards.X, inwards.Y) / ragged) : 1;
        }
    }

    /// <param name="Reach">As in <see cref="MeshInstancer.Instance"/>.</param>
    private sealed record Plant(Mesh Shape, float ToASquareMetre, float Reach)
    {
        /// <inheritdoc cref="MeshInstancer.Instance.NearMesh"/>
        public Mesh? Nearby { get; init; }

        /// <inheritdoc cref="MeshInstancer.Instance.FarMesh"/>
        public Mesh? Afar { get; init; }
    }
}
