/*
 * Merges the shades of all enabled GroundShade components into one mesh. They list themselves in
 * the shared All state; on each late frame every one of them follows its thing, and if any has
 * changed, the whole mesh is built anew. While nothing changes, the last mesh stays in use.
 */
using Housecat.Engine.Graphics.Lights;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.World.Shades;

/// <summary>Draws the shades under all loose things near the cat, in one go.</summary>
[ExecutionOrder(AfterWhatIsCarried)]
public sealed class GroundShades : Behaviour
{
    private const int AfterWhatIsCarried = 200;

    /// <summary>Metres from the eyes.</summary>
    private const float Reach = 5f;

    /// <summary>
    /// In the order of GroundShade.Corners, which runs round the square and not row by row.
    /// </summary>
    private static readonly Vector2[] _uvs = [Vector2.Zero, Vector2.UnitY, Vector2.One, Vector2.UnitX];

    internal Material _material;

    /// <summary>Of the darkest.</summary>
    [SetByContent]
    internal float _strength = 0.46f;

    private readonly MeshBuilder _builder = new();
    private MeshRenderer _renderer;
    private All _shades;
    private Lighting? _light;

    protected override void OnStart()
    {
        (_shades, _light) = (Runtime.State<All>(), Scene.Find<Lighting>());
        _renderer = SceneObject.Add(
            new MeshRenderer(new Mesh(nameof(GroundShades)), _material) { CastsShadows = false, Enabled = false }
        );
    }

    protected override void OnLateFrame()
    {
        if (Graphics.MainCamera is not { Transform.Position: var eye })
            return;

        // A removed shade is no longer in the list to report its own change, so All remembers it
        // until it is taken here.
        var hasChanged = _shades.TakeChange();
        // The operator must not stop early as || would: each shade has to follow its thing, even
        // when another has already changed.
        foreach (var shade in _shades.Shades)
            hasChanged |= shade.Follow(Vector3.DistanceSquared(shade.Transform.Position, eye) < Reach * Reach, _light);
        if (hasChanged)
            Draw();
    }

    private void Draw()
    {
        _builder.Clear();
        foreach (var shade in _shades.Shades)
        {
            // The corners of a shade without strength may be left over from an earlier place.
            if (shade.Strength <= 0f)
                continue;
            // Indices count through the whole mesh: the second shade drawn starts at vertex 4 and
            // its quad is 4, 5, 6, 7.
            var (colour, first) = (Colour.Black.WithAlpha(_strength * shade.Strength), _builder.VertexCount);
            for (var corner = 0; corner < 4; corner++)
                _builder.AddVertex(shade.Corners[corner], Vector3.Up, colour, _uvs[corner]);
            _builder.AddQuad(first, first + 1, first + 2, first + 3);
        }
        _renderer.Enabled = _builder.IndexCount > 0;
        _builder.ApplyTo(_renderer.Mesh!);
    }

    /// <summary>All that there are now.</summary>
    internal sealed class All
    {
        private bool _hasChanged;

        public List<GroundShade> Shades { get; } = [];

        /// <summary>
        /// Needs no mark of change, since a shade is enabled with no strength and reports its first
        /// darkness through Follow.
        /// </summary>
        public void Add(GroundShade shade) => Shades.Add(shade);

        public void Remove(GroundShade shade) => _hasChanged |= Shades.Remove(shade) && shade.Strength > 0f;

        public bool TakeChange()
        {
            var hasChanged = _hasChanged;
            _hasChanged = false;
            return hasChanged;
        }
    }
}
