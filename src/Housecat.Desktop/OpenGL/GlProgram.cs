/*
 * Wraps a linked program and finds its uniforms once, when it is built. Samplers get fixed texture
 * units then, and the other uniforms are kept for SetUniforms. That sends the matrix at every
 * draw, but the rest only if the material, the globals or their versions differ from what _sent
 * holds, or if the call has overrides.
 */
using Housecat.Engine.Graphics.Devices;
using Housecat.Engine.Graphics.Materials;
using Silk.NET.OpenGL;

namespace Housecat.Desktop.OpenGL;

/// <summary>One linked shader variant, which sends only the values that changed since its last draw.</summary>
internal sealed unsafe class GlProgram : IDisposable
{
    private const string ObjectToWorld = "objectToWorld";

    private readonly GL _gl;
    private readonly uint _handle;
    private readonly int _matrixLocation;
    private readonly List<GlUniform> _uniforms = [];
    /// <summary>
    /// Null when the values in the program can't be relied on, so the next draw sends them all.
    /// </summary>
    private (int Material, int MaterialVersion, PropertyBlock Globals, int GlobalsVersion)? _sent;

    /// <summary>Leaves the program in use.</summary>
    public GlProgram(GL gl, uint handle)
    {
        (_gl, _handle) = (gl, handle);
        // Needed before the samplers are set below, since Uniform1 writes to the program in use.
        Use();
        _matrixLocation = gl.GetUniformLocation(handle, ObjectToWorld);
        var count = gl.GetProgram(handle, ProgramPropertyARB.ActiveUniforms);
        for (var i = 0u; i < count; i++)
        {
            // OpenGL names an array after its first element, so "x[0]" becomes "x", and length
            // tells how many elements it has.
            var name = gl.GetActiveUniform(handle, i, out var length, out var type).Replace("[0]", "");
            var location = gl.GetUniformLocation(handle, name);
            if (type == UniformType.Sampler2D)
            {
                // The first sampler gets unit 0, the next unit 1, in the order of the list. This
                // never changes, so it is sent just once.
                gl.Uniform1(location, Samplers.Count);
                Samplers.Add(name);
            }
            else if (name != ObjectToWorld && location >= 0)
            {
                _uniforms.Add(new GlUniform(name, location, type, length));
            }
        }
    }

    /// <summary>By texture unit.</summary>
    public List<ShaderProperty> Samplers { get; } = [];

    public void Use() => _gl.UseProgram(_handle);

    public void SetUniforms(in DrawCall call)
    {
        var matrix = call.Geometry.Matrix;
        _gl.UniformMatrix4(_matrixLocation, 1, false, (float*)&matrix);

        var sources = (call.Material.Id, call.Material.Version, call.Globals, call.Globals.Version);
        if (call.Overrides is null && _sent == sources)
            return;

        // Overrides have no version to compare. After a draw with them _sent is null, so the next
        // draw puts the plain values back.
        _sent = call.Overrides is null ? sources : null;
        foreach (var uniform in _uniforms)
            uniform.Send(_gl, call.ValueOf(uniform.Property));
    }

    public void Dispose() => _gl.DeleteProgram(_handle);
}
