/*
 * Finds the program for a draw call's shader variant, linking it when first asked for, and puts it
 * in use. Use remembers the current program in _inUse to skip needless switches, so programs must
 * not be switched elsewhere.
 */
using Housecat.Engine.Graphics.Devices;
using Housecat.Engine.Graphics.Materials;
using Silk.NET.OpenGL;

namespace Housecat.Desktop.OpenGL;

/// <summary>Compiles each variant of a shader once, and keeps it for the whole run.</summary>
internal sealed class GlPrograms(GL gl) : IDisposable
{
    private readonly Dictionary<ShaderVariant, GlProgram> _programs = [];
    private GlProgram? _inUse;

    public int Count => _programs.Count;

    public GlProgram Use(in DrawCall call)
    {
        var variant = ShaderVariant.Of(call);
        // A new program is already in use when its constructor returns, so only one from the
        // dictionary needs switching to.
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

    private uint Link(ShaderVariant variant)
    {
        var program = gl.CreateProgram();
        var errors = Attach(program, ShaderType.VertexShader, variant.SourceFor("VERTEX"));
        errors += Attach(program, ShaderType.FragmentShader, variant.SourceFor("FRAGMENT"));
        gl.LinkProgram(program);
        // Compile errors show up here, too, as a program with a broken stage doesn't link. The
        // messages gathered so far go into the exception; after a success they are dropped.
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) != 0)
            return program;

        errors += gl.GetProgramInfoLog(program);
        gl.DeleteProgram(program);
        throw new InvalidOperationException($"The shader {variant} doesn't compile:\n{errors}");
    }

    /// <summary>Returns what the compiler said.</summary>
    private string Attach(uint program, ShaderType stage, string source)
    {
        var shader = gl.CreateShader(stage);
        gl.ShaderSource(shader, source);
        gl.CompileShader(shader);
        var messages = gl.GetShaderInfoLog(shader);
        gl.AttachShader(program, shader);
        // The shader is only marked for deletion while it is attached, and goes away with the
        // program.
        gl.DeleteShader(shader);
        return messages;
    }
}
