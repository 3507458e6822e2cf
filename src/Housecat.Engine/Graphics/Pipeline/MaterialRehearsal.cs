using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;

namespace Housecat.Engine.Graphics.Pipeline;

/// <summary>
/// Draws every material of a new scene once, on nothing, hidden things too. A driver compiles a shader and takes a
/// texture only when it first draws with them, and that would be a hitch on entering a room.
/// </summary>
internal static class MaterialRehearsal
{
    private static readonly Mesh Quad = Primitives.Quad();
    private static readonly Matrix4x4 Collapsed = Matrix4x4.CreateScale(0);

    public static void Run(Runtime runtime)
    {
        var graphics = runtime.Graphics;
        var counted = graphics.Statistics;
        var seen = new HashSet<Material>();
        foreach (var renderer in runtime.Scene.FindAll<Renderer>(includeInactive: true))
        {
            runtime.LetHostAnswer();
            var instances = (renderer as InstancedRenderer)?.Instances;
            foreach (var material in renderer.SharedMaterials)
                if (seen.Add(material) || renderer.HasProperties || instances is not null)
                    graphics.Commands.DrawGuarded(renderer, material, 0, new Geometry(Quad, Collapsed, instances));
        }
        graphics.Statistics = counted;
    }
}
