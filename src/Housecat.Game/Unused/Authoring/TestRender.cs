using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Authoring;

/// <summary>For debugging: draws a mesh, such as a lawn's unseen ground, with a copy of a material.</summary>
public sealed class TestRender : Behaviour
{
    private const float BoundsSize = 5f;

    internal Mesh _mesh;
    internal Material _material;

    protected override void OnStart()
    {
        var shown = _mesh.Clone();
        shown.Bounds = new Bounds(Vector3.Zero, new Vector3(BoundsSize));
        SceneObject.Add(new MeshRenderer(shown, _material.Clone()));
    }
}
