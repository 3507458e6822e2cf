using System.Globalization;
using System.Reflection;
using System.Text;
using System.Text.RegularExpressions;
using Housecat.Engine.Graphics.Textures;

namespace Housecat.Engine.Graphics.Materials;

/// <summary>Fills in a shader's includes, and collects its defaults from uniform initialisers and pragmas.</summary>
internal sealed partial class ShaderParser
{
    private static readonly Dictionary<string, Type> StateTypes = new()
    {
        [ShaderProperties.SourceBlend.Name] = typeof(BlendWeight),
        [ShaderProperties.DestinationBlend.Name] = typeof(BlendWeight),
        [ShaderProperties.AlphaSourceBlend.Name] = typeof(BlendWeight),
        [ShaderProperties.AlphaDestinationBlend.Name] = typeof(BlendWeight),
        [ShaderProperties.BlendOperation.Name] = typeof(BlendOperation),
        [ShaderProperties.DepthTest.Name] = typeof(Comparison),
        [ShaderProperties.Cull.Name] = typeof(CullMode),
        [ShaderProperties.ColourMask.Name] = typeof(ColourMask),
        [ShaderProperties.StencilTest.Name] = typeof(Comparison),
        [ShaderProperties.StencilPass.Name] = typeof(StencilOperation),
    };

    /// <summary>The constant has the property's default.</summary>
    private const string UniformOrConstant = "#ifdef HAS$2\nuniform $1\n#else\nconst $1\n#endif";

    private readonly StringBuilder _source = new();
    /// <summary>
    /// A file is filled in where it is first included and left out after that, which also ends
    /// circles of includes.
    /// </summary>
    private readonly HashSet<string> _included = [];
    private readonly Assembly _assembly;

    public ShaderParser(string source, Assembly assembly)
    {
        // Must come before Append, which looks for includes in this assembly.
        _assembly = assembly;
        Append(source);
    }

    public string Source => _source.ToString();
    public PropertyBlock Defaults { get; } = new();
    public int RenderQueue { get; private set; } = RenderQueues.Opaque;
    public ShaderProperty StencilReference { get; private set; } = ShaderProperties.StencilReference;

    [GeneratedRegex("""^\s*#include\s+"([^"]+)""")]
    private static partial Regex Include { get; }

    [GeneratedRegex(@"^\s*#pragma\s+(default|queue|stencil_reference)\s+(\w+)\s*([^/]*)")]
    private static partial Regex Pragma { get; }

    /// <summary>
    /// From "uniform vec3 _Tint = vec3(1, 0.5, 0);" it takes vec3, _Tint and "1, 0.5, 0". Arrays
    /// and names without a leading underscore don't match, and so get no default.
    /// </summary>
    [GeneratedRegex(@"^\s*(?:OPTIONAL\s+)?uniform\s+(\w+)\s+(_\w+)\s*(?:=\s*(?:\w+\()?([^);]+)\)?)?;")]
    private static partial Regex Uniform { get; }

    /// <summary>
    /// "OPTIONAL uniform float _Glow = 1.0;" becomes a uniform under HAS_Glow and otherwise a
    /// const, each with the whole rest of the line.
    /// </summary>
    [GeneratedRegex(@"^\s*OPTIONAL\s+uniform\s+(\w+\s+(_\w+).*)")]
    private static partial Regex OptionalUniform { get; }

    [GeneratedRegex(@"^\s*#ifn?def HAS(_\w+)", RegexOptions.Multiline)]
    private static partial Regex HasProperty { get; }

    /// <summary>
    /// Finds both the conditions written by hand and those that Append made from OPTIONAL uniforms.
    /// Only #ifdef and #ifndef count, not #if defined.
    /// </summary>
    public ShaderProperty[] FindOptionalProperties() =>
        [.. HasProperty.Matches(Source).Select(match => ShaderProperty.Named(match.Groups[1].Value)).Distinct()];

    public static string ReadFile(string fileName, Assembly assembly)
    {
        // The shader's own assembly goes first, so its file wins over one of the engine's with the
        // same name.
        using var stream =
            assembly.GetManifestResourceStream(fileName)
            ?? typeof(Shader).Assembly.GetManifestResourceStream(fileName)
            ?? throw new FileNotFoundException($"{assembly.GetName().Name} has no shader file {fileName}.");
        return new StreamReader(stream).ReadToEnd();
    }

    private void Append(string text)
    {
        foreach (var line in text.Split('\n'))
        {
            if (Include.Match(line) is { Success: true } include)
            {
                // Conditions such as #ifdef VERTEX are not looked at: a file first included inside
                // one is not filled in again outside it.
                if (_included.Add(include.Groups[1].Value))
                    Append(ReadFile(include.Groups[1].Value, _assembly));
            }
            else if (Pragma.Match(line) is { Success: true } pragma)
            {
                ReadPragma(pragma.Groups[1].Value, pragma.Groups[2].Value, pragma.Groups[3].Value.Trim());
            }
            else
            {
                if (Uniform.Match(line) is { Success: true } uniform)
                    ReadUniform(uniform.Groups[1].Value, uniform.Groups[2].Value, uniform.Groups[3].Value);
                // The default was read from the line before this rewrites it; lines that aren't
                // optional pass unchanged.
                _source.Append(OptionalUniform.Replace(line, UniformOrConstant)).Append('\n');
            }
        }
    }

    private void ReadPragma(string kind, string name, string value)
    {
        // For queue and stencil_reference the word after the kind is the value itself, not a
        // property's name.
        if (kind == "queue")
            RenderQueue = int.Parse(name, CultureInfo.InvariantCulture);
        else if (kind == "stencil_reference")
            StencilReference = name;
        else if (StateTypes.TryGetValue(name, out var type))
            Defaults.SetInt(name, (int)Enum.Parse(type, value));
        else if (NamedTexture(value) is { } texture)
            Defaults.SetTexture(name, texture);
        else
            Defaults.SetVector(name, ParseNumbers(value, fill: 1));
    }

    private void ReadUniform(string type, string name, string initialiser)
    {
        // The last character of vec3 gives 3, so "vec3(0.5)" becomes (0.5, 0.5, 0.5, 0). Other
        // types fill one component.
        if (initialiser != "")
            Defaults.SetVector(name, ParseNumbers(initialiser, fill: type.StartsWith("vec") ? type[^1] - '0' : 1));
        else if (name.EndsWith("_ST"))
            Defaults.SetVector(name, new Vector4(1, 1, 0, 0));
        else if (!Defaults.Has(name))
            Defaults.SetVector(name, Vector4.Zero);
    }

    private static Texture? NamedTexture(string name) =>
        name switch
        {
            "white" => ImageTexture.White,
            "black" => ImageTexture.Black,
            "transparent" => ImageTexture.Transparent,
            "flat" => ImageTexture.FlatNormal,
            _ => null,
        };

    /// <summary>As in GLSL, a lone number fills all the components.</summary>
    private static Vector4 ParseNumbers(string text, int fill)
    {
        var words = text.Split([',', ' '], StringSplitOptions.RemoveEmptyEntries);
        var numbers = Vector4.Zero;
        // The last number is repeated up to fill: "1, 0.5" with a fill of 4 gives (1, 0.5, 0.5,
        // 0.5). The text needs one to four plain numbers; an expression, or none at all, throws.
        for (var i = 0; i < Math.Max(words.Length, fill); i++)
            numbers[i] = float.Parse(words[Math.Min(i, words.Length - 1)], CultureInfo.InvariantCulture);
        return numbers;
    }
}
