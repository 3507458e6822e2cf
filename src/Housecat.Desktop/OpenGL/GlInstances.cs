/*
 * Keeps an instance buffer's data in OpenGL and feeds it to instanced draws. The order is to bind
 * the mesh, Attach, draw, then Detach, because the attributes are set in whichever vertex array is
 * bound.
 */
using Housecat.Engine.Graphics.Meshes;
using Silk.NET.OpenGL;

namespace Housecat.Desktop.OpenGL;

/// <summary>An instance buffer, which joins the bound mesh's vertex array for the length of one draw.</summary>
internal sealed unsafe class GlInstances(GL gl) : IDisposable
{
    private readonly uint _buffer = gl.GenBuffer();
    /// <summary>
    /// Null until the first Attach, so that one uploads.
    /// </summary>
    private int? _version;

    /// <summary>Where Common.glsl expects the matrix's four rows and the colour.</summary>
    private static ReadOnlySpan<byte> Locations => [8, 9, 10, 11, 14];

    public void Attach(InstanceBuffer instances)
    {
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _buffer);
        if (_version != instances.Version)
            gl.BufferData(BufferTargetARB.ArrayBuffer, instances.Instances, BufferUsageARB.DynamicDraw);
        _version = instances.Version;

        for (var i = 0; i < Locations.Length; i++)
        {
            gl.EnableVertexAttribArray(Locations[i]);
            gl.VertexAttribPointer(
                Locations[i],
                4,
                VertexAttribPointerType.Float,
                false,
                (uint)sizeof(MeshInstance),
                (void*)(i * sizeof(Vector4))
            );
            // Moves on once per instance instead of once per vertex.
            gl.VertexAttribDivisor(Locations[i], 1);
        }
    }

    public void Detach()
    {
        foreach (var location in Locations)
            gl.DisableVertexAttribArray(location);
    }

    public void Dispose() => gl.DeleteBuffer(_buffer);
}
