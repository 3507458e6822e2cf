/*
 * Holds a mesh's indices and vertex streams in OpenGL buffers, with a vertex array that says how
 * to read them. Bind uploads them if the mesh's version has changed, and Upload calls Describe if
 * the layout has, too.
 */
using Housecat.Engine.Graphics.Meshes;
using Silk.NET.OpenGL;

namespace Housecat.Desktop.OpenGL;

/// <summary>A mesh's buffers and vertex array.</summary>
internal sealed unsafe class GlMesh(GL gl) : IDisposable
{
    private readonly uint _vertexArray = gl.GenVertexArray();
    private readonly uint _indices = gl.GenBuffer();
    /// <summary>
    /// 0 marks a stream without a buffer yet; deleting it does nothing.
    /// </summary>
    private readonly uint[] _streams = new uint[VertexLayout.MaxStreams];
    private VertexLayout? _layout;
    private int? _version;

    public void Bind(Mesh mesh)
    {
        gl.BindVertexArray(_vertexArray);
        if (_version != mesh.Version)
            Upload(mesh);
        // An attribute without an array takes a constant: white here, an upward normal below. The
        // constants belong to the context, not to the vertex array, so each Bind sets them again.
        if (!mesh.Has(VertexAttribute.Colour))
            gl.VertexAttrib4((uint)VertexAttribute.Colour, 1f, 1f, 1f, 1f);
        if (!mesh.Has(VertexAttribute.Normal))
            gl.VertexAttrib3((uint)VertexAttribute.Normal, 0f, 1f, 0f);
    }

    public void Dispose()
    {
        gl.DeleteVertexArray(_vertexArray);
        gl.DeleteBuffer(_indices);
        gl.DeleteBuffers(_streams);
    }

    private void Upload(Mesh mesh)
    {
        // The first upload is marked as lasting, and any later one as data that changes.
        var usage = _version is null ? BufferUsageARB.StaticDraw : BufferUsageARB.DynamicDraw;
        // The vertex array remembers this binding, so Bind has to bind it before it calls Upload.
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, _indices);
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, mesh.IndexBytes, usage);
        for (var stream = 0; stream < _streams.Length; stream++)
        {
            // A stride of 0 means that the layout doesn't use the stream.
            if (mesh.Layout.StrideOf(stream) == 0)
                continue;
            if (_streams[stream] == 0)
                _streams[stream] = gl.GenBuffer();
            gl.BindBuffer(BufferTargetARB.ArrayBuffer, _streams[stream]);
            gl.BufferData(BufferTargetARB.ArrayBuffer, mesh.VertexBytes(stream), usage);
        }

        // New data goes into the same buffers, so the description stays valid until the layout
        // changes.
        if (_layout != mesh.Layout)
            Describe(mesh.Layout);
        _version = mesh.Version;
    }

    private void Describe(VertexLayout layout)
    {
        // An attribute that the new layout lacks would otherwise go on reading its old stream.
        foreach (var old in _layout is null ? [] : _layout.Attributes)
            gl.DisableVertexAttribArray((uint)old.Attribute);

        foreach (var (attribute, format, dimension, stream) in layout.Attributes)
        {
            var type = format switch
            {
                VertexFormat.UNorm8 => VertexAttribPointerType.UnsignedByte,
                VertexFormat.UInt32 => VertexAttribPointerType.UnsignedInt,
                _ => VertexAttribPointerType.Float,
            };
            // VertexAttribPointer records the buffer bound at that moment, so the stream has to be
            // bound first. UNorm8 is scaled, so 255 arrives as 1; a UInt32 of 3 arrives as 3.
            gl.BindBuffer(BufferTargetARB.ArrayBuffer, _streams[stream]);
            gl.EnableVertexAttribArray((uint)attribute);
            gl.VertexAttribPointer(
                (uint)attribute,
                dimension,
                type,
                format == VertexFormat.UNorm8,
                (uint)layout.StrideOf(stream),
                (void*)layout.OffsetOf(attribute)
            );
        }
        _layout = layout;
    }
}
