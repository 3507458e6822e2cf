using System.Text;
using Housecat.Engine.Graphics.Devices;
using Silk.NET.OpenGL;
using Shader = Housecat.Engine.Graphics.Materials.Shader;

namespace Housecat.Desktop.OpenGL;

/// <summary>Compiles each variant of a shader once, and keeps it for the whole run.</summary>
internal sealed class GlPrograms(GL gl) : IDisposable
{
    private readonly Dictionary<Variant, GlProgram> _programs = [];
    private GlProgram? _inUse;

    public int Count => _programs.Count;

    public GlProgram Use(in DrawCall call)
    {
        var variant = VariantOf(call);
        if (!_programs.TryGetValue(variant, out var program))
            _programs[variant] = _inUse = program = new GlProgram(gl, Link(variant));
        else if (program != _inUse)
            (_inUse = program).Use();
        return program;
    }

    public void Dispose()
    {
        foreach (var program in _programs.Values)
            program.Dispose();
        _programs.Clear();
    }

    private static Variant VariantOf(in DrawCall call)
    {
        var shader = call.Material.Shader;
        var set = 0;
        for (var i = 0; i < shader.OptionalProperties.Count; i++)
        {
            if (call.Sets(shader.OptionalProperties[i]))
                set |= 1 << i;
        }
        return new Variant(shader, call.Material.Variant, set, call.Geometry.Instances is not null);
    }

    private uint Link(Variant variant)
    {
        var program = gl.CreateProgram();
        var errors = Attach(program, ShaderType.VertexShader, variant.SourceFor("VERTEX"));
        errors += Attach(program, ShaderType.FragmentShader, variant.SourceFor("FRAGMENT"));
        gl.LinkProgram(program);
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) != 0)
            return program;

        errors += gl.GetProgramInfoLog(program);
        gl.DeleteProgram(program);
        throw new InvalidOperationException(
            $"The shader {variant.Shader} [{variant.Keywords}] doesn't compile:\n{errors}"
        );
    }

    /// <summary>Returns what the compiler said.</summary>
    private string Attach(uint program, ShaderType stage, string source)
    {
        var shader = gl.CreateShader(stage);
        gl.ShaderSource(shader, source);
        gl.CompileShader(shader);
        var messages = gl.GetShaderInfoLog(shader);
        gl.AttachShader(program, shader);
        gl.DeleteShader(shader);
        return messages;
    }

    /// <param name="Set">A bit for each of the shader's optional properties that differs from its default.</param>
    private readonly record struct Variant(Shader Shader, string Keywords, int Set, bool IsInstanced)
    {
        public string SourceFor(string stage)
        {
            var source = new StringBuilder($"#version 330 core\n#define {stage}\n");
            if (IsInstanced)
                source.Append("#define INSTANCED\n");
            foreach (var keyword in Keywords.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                source.Append($"#define {keyword}\n");
            for (var i = 0; i < Shader.OptionalProperties.Count; i++)
            {
                if ((Set & (1 << i)) != 0)
                    source.Append($"#define HAS{Shader.OptionalProperties[i]}\n");
            }
            return source.Append("#line 1\n").Append(Shader.Source).ToString();
        }
    }
}
