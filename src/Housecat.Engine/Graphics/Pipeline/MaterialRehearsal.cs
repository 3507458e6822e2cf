using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;

namespace Housecat.Engine.Graphics.Pipeline;

/// <summary>
/// Draws every material of a new scene once, on nothing, hidden things too. A driver compiles a shader and takes a
/// texture only when it first draws with them, and that would be a hitch on entering a room.
/// </summary>
internal sealed class MaterialRehearsal(Runtime runtime)
{
    private static readonly Matrix4x4 Collapsed = Matrix4x4.CreateScale(0);

    private readonly List<Mesh> _standIns = [];
    private readonly Dictionary<object, Texture> _tinyPictures = [];
    private readonly InstanceBuffer _oneInstance = new();
    private readonly List<(Material Material, VertexLayout Layout)> _unseen = [];
    private int _rehearsedUnseen;

    /// <summary>What is left of the scene's own. Null until its first picture.</summary>
    private Queue<(Renderer Renderer, Material Material, Geometry Shape)>? _seen;

    /// <summary>
    /// A material that no renderer of a scene has to begin with. Fog, say, gives it another variant there.
    /// </summary>
    public void Add(Material material, VertexLayout layout)
    {
        var sample = material.Clone();
        sample.ExchangeTextures(TinyPictureLike);
        _unseen.Add((sample, layout));
    }

    public void StartScene() => (_seen, _rehearsedUnseen) = (null, 0);

    /// <summary>Draws what is new since the last picture, or as much of that as there is time for.</summary>
    public void Run()
    {
        var graphics = runtime.Graphics;
        var counted = graphics.Statistics;
        _seen ??= ListScene();
        while (_seen.Count + _unseen.Count > _rehearsedUnseen && graphics.WarmUpTurns.Take())
        {
            runtime.LetHostAnswer();
            DrawNext(_seen, graphics.Commands);
        }
        graphics.Statistics = counted;
    }

    /// <summary>At once, on whatever is the target.</summary>
    public void Draw(Material material, VertexLayout layout) =>
        runtime.Graphics.Commands.DrawMesh(StandIn(layout), Collapsed, material);

    private Queue<(Renderer, Material, Geometry)> ListScene()
    {
        if (_oneInstance.Count == 0)
            _oneInstance.Add(Matrix4x4.Identity);
        var list = new Queue<(Renderer, Material, Geometry)>();
        var known = new HashSet<(Material, VertexLayout)>();
        foreach (var renderer in runtime.Scene.FindAll<Renderer>(includeInactive: true))
        {
            var isInstanced = renderer is InstancedRenderer;
            var shape = new Geometry(StandIn(renderer.Layout), Collapsed, isInstanced ? _oneInstance : null);
            foreach (var material in renderer.SharedMaterials)
                if (known.Add((material, shape.Mesh!.Layout)) || renderer.HasProperties || isInstanced)
                    list.Enqueue((renderer, material, shape));
        }
        return list;
    }

    private void DrawNext(Queue<(Renderer, Material, Geometry)> seen, CommandBuffer commands)
    {
        if (_rehearsedUnseen < _unseen.Count)
        {
            var (unseen, layout) = _unseen[_rehearsedUnseen++];
            Draw(unseen, layout);
            return;
        }

        var (renderer, material, shape) = seen.Dequeue();
        if (!renderer.IsDestroyed)
            commands.DrawGuarded(renderer, material, 0, shape);
    }

    /// <summary>
    /// The material's own would be painted and handed over anew for every scene, most of which never show it. A driver
    /// may compile a shader again for a texture of another kind, but not for another picture.
    /// </summary>
    private Texture TinyPictureLike(Texture texture)
    {
        if (texture is not ImageTexture { HasMipMaps: var hasMipMaps })
            return texture;

        var (width, height) = (SmallestLike(texture.Width), SmallestLike(texture.Height));
        var key = (width, height, texture.Format, texture.Filter, texture.Wrap, hasMipMaps);
        if (!_tinyPictures.TryGetValue(key, out var tiny))
            _tinyPictures[key] = tiny = new ImageTexture(width, height, texture.Format)
            {
                Filter = texture.Filter,
                Wrap = texture.Wrap,
                HasMipMaps = hasMipMaps,
            };
        return tiny;

        static int SmallestLike(int side) => BitOperations.IsPow2(side) ? 2 : 3;
    }

    /// <summary>A triangle. Some drivers compile a shader again for vertices of another layout.</summary>
    private Mesh StandIn(VertexLayout layout)
    {
        foreach (var known in _standIns)
        {
            if (known.Layout.Matches(layout.Attributes))
                return known;
        }

        var data = new MeshData();
        data.ResizeVertices(3, layout);
        data.SetIndices([0, 1, 2]);
        var standIn = new Mesh("Stand-in");
        standIn.Apply(data);
        _standIns.Add(standIn);
        return standIn;
    }
}
