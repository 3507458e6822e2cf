using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;

namespace Housecat.Engine.Graphics.Devices;

/// <summary>One run of triangles with everything that decides how it looks.</summary>
public readonly record struct DrawCall(
    Geometry Geometry,
    int SubMesh,
    Material Material,
    PropertyBlock? Overrides,
    PropertyBlock Globals
)
{
    public PropertyValue ValueOf(ShaderProperty property) =>
        (Overrides is not null && Overrides.TryGet(property, out var value))
        || Material.TryGetOwn(property, out value)
        || Globals.TryGet(property, out value)
        || Material.Shader.TryGetDefault(property, out value)
            ? value
            : default;

    /// <summary>Whether it has another value than the shader's default.</summary>
    public bool Sets(ShaderProperty property)
    {
        Material.Shader.TryGetDefault(property, out var value);
        return ValueOf(property) != value;
    }
}
