using System.Text;
using Housecat.Engine.Graphics.Devices;

namespace Housecat.Engine.Graphics.Materials;

/// <summary>A shader as a driver has to compile it for some draw.</summary>
/// <param name="Keywords">Those that the material enables, separated by spaces.</param>
/// <param name="Set">A bit for each of the shader's optional properties that differs from its default.</param>
public readonly record struct ShaderVariant(Shader Shader, string Keywords, int Set, bool IsInstanced)
{
    public static ShaderVariant Of(in DrawCall call)
    {
        var shader = call.Material.Shader;
        var set = 0;
        for (var i = 0; i < shader.OptionalProperties.Count; i++)
        {
            if (call.Sets(shader.OptionalProperties[i]))
                set |= 1 << i;
        }
        return new ShaderVariant(shader, call.Material.Variant, set, call.Geometry.Instances is not null);
    }

    public string SourceFor(string stage)
    {
        var source = new StringBuilder($"#version 330 core\n#define {stage}\n");
        if (IsInstanced)
            source.Append("#define INSTANCED\n");
        foreach (var keyword in Keywords.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            source.Append($"#define {keyword}\n");
        foreach (var property in SetProperties())
            source.Append($"#define HAS{property}\n");
        return source.Append("#line 1\n").Append(Shader.Source).ToString();
    }

    public override string ToString() =>
        string.Join(' ', [Shader.Name, Keywords, .. SetProperties(), IsInstanced ? "instanced" : ""]);

    private IEnumerable<ShaderProperty> SetProperties()
    {
        var set = Set;
        return Shader.OptionalProperties.Where((_, i) => (set & (1 << i)) != 0);
    }
}
