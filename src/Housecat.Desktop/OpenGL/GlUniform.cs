/*
 * Sends one shader property to OpenGL, and leaves out the call when the numbers are those of last
 * time. Send brings a value to a fixed count of floats and compares them with its copy, and Upload
 * then picks the call that fits the type. The program must be in use before Send, and nothing else
 * may write to this location, or the copy no longer tells what the program holds.
 */
using System.Runtime.InteropServices;
using Housecat.Engine.Graphics.Materials;
using Silk.NET.OpenGL;

namespace Housecat.Desktop.OpenGL;

/// <summary>A program's number, vector or matrix, or an array of them, with the value it was last sent.</summary>
internal sealed unsafe class GlUniform(ShaderProperty property, int location, UniformType type, int length)
{
    /// <summary>
    /// NaN equals no ordinary number, zero included, so the first such value is sent. An
    /// unsupported type throws here, before anything can be uploaded.
    /// </summary>
    private readonly float[] _sent = [.. Enumerable.Repeat(float.NaN, length * ComponentsOf(type))];

    public ShaderProperty Property => property;

    /// <summary>An array that is too short ends in zeros.</summary>
    public void Send(GL gl, PropertyValue value)
    {
        var numbers = value.Numbers;
        var given = value.Reference is float[] array
            ? array
            : MemoryMarshal.Cast<Vector4, float>(new Span<Vector4>(ref numbers));
        // A FloatVec3 takes three of the four numbers in a Vector4. Where there is room for six
        // floats, four given ones leave two to be zero.
        given = given[..Math.Min(given.Length, _sent.Length)];
        var rest = _sent.AsSpan(given.Length);
        if (given.SequenceEqual(_sent.AsSpan(0, given.Length)) && !rest.ContainsAnyExcept(0f))
            return;

        given.CopyTo(_sent);
        rest.Clear();
        fixed (float* floats = _sent)
            Upload(gl, floats);
    }

    private static int ComponentsOf(UniformType type) =>
        type switch
        {
            UniformType.Float or UniformType.Int or UniformType.Bool => 1,
            UniformType.FloatVec2 => 2,
            UniformType.FloatVec3 => 3,
            UniformType.FloatVec4 => 4,
            UniformType.FloatMat4 => 16,
            _ => throw new NotSupportedException($"A shader cannot have a property of type {type}."),
        };

    private void Upload(GL gl, float* floats)
    {
        switch (type)
        {
            // OpenGL refuses floats for an int uniform, so each element is cast, which cuts 2.9 to
            // 2, and goes to its own location.
            case UniformType.Int:
                for (var i = 0; i < length; i++)
                    gl.Uniform1(location + i, (int)floats[i]);
                break;
            case UniformType.FloatVec2:
                gl.Uniform2(location, (uint)length, floats);
                break;
            case UniformType.FloatVec3:
                gl.Uniform3(location, (uint)length, floats);
                break;
            case UniformType.FloatVec4:
                gl.Uniform4(location, (uint)length, floats);
                break;
            case UniformType.FloatMat4:
                gl.UniformMatrix4(location, (uint)length, false, floats);
                break;
            default:
                gl.Uniform1(location, (uint)length, floats);
                break;
        }
    }
}
