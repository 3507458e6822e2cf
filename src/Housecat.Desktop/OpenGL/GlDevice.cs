/*
 * Carries out draw calls, clears, copies and reads with OpenGL. Engine meshes, instance buffers
 * and textures are looked up in caches of their OpenGL counterparts, and Draw joins these with a
 * program, a target and a render state. SetTarget merely notes the target; BindTarget binds it at
 * the next Clear or Draw, and whatever disturbs the binding has to reset _isTargetBound. With a
 * software renderer and a window, _screen stands for the window's own framebuffer, so
 * FinishPicture just flushes; otherwise it blits the screen across.
 */
using Housecat.Engine.Graphics;
using Housecat.Engine.Graphics.Devices;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Silk.NET.OpenGL;
using Texture = Housecat.Engine.Graphics.Textures.Texture;

namespace Housecat.Desktop.OpenGL;

/// <summary>
/// Draws with OpenGL 3.3. Its screen is a framebuffer of its own, so it needs no window of that size; only a software
/// renderer can draw into the window itself, which saves it a copy.
/// </summary>
public sealed unsafe class GlDevice : IGraphicsDevice, IDisposable
{
    /// <summary>
    /// A software renderer only begins to shade at a flush. Until then all cores but one would wait. But each flush
    /// costs it time, so there is none while it is still busy with the last.
    /// </summary>
    private const int DrawsToFlush = 12;

    private const uint WindowFramebuffer = 0;

    private static readonly string[] SoftwareRenderers = ["llvmpipe", "softpipe", "Software", "Basic Render"];

    private readonly GL _gl;
    private readonly GlState _state;
    private readonly GlPrograms _programs;
    private readonly GlCopies<Mesh, GlMesh> _meshes;
    private readonly GlCopies<InstanceBuffer, GlInstances> _instances;
    private readonly GlCopies<Texture, GlTexture> _textures;
    private readonly bool _isScreenWindow;
    private RenderTexture _screen;
    /// <summary>
    /// Null stands for the screen, so a resize needs no change here.
    /// </summary>
    private RenderTexture? _target;
    /// <summary>
    /// True while the bound draw framebuffer and viewport belong to _target. Code that binds or
    /// deletes framebuffers must set it to false, or the next draw lands in the wrong picture.
    /// </summary>
    private bool _isTargetBound;
    private int _unflushedDraws;

    /// <summary>Passed once the draws before the last flush are done.</summary>
    private nint _lastFlush;

    /// <param name="hasWindow">Whether there is a window of that size to show the pictures in.</param>
    public GlDevice(GL gl, int width, int height, bool hasWindow = false)
    {
        _gl = gl;
        var renderer = gl.GetStringS(StringName.Renderer);
        // A case-sensitive search for part of the driver's name: "llvmpipe (LLVM)" counts as
        // software, and a name without a match as hardware.
        Kind = SoftwareRenderers.Any(renderer.Contains) ? DeviceKind.Software : DeviceKind.Hardware;
        _isScreenWindow = hasWindow && Kind == DeviceKind.Software;
        // False for a software renderer even if it has the extension, which also decides how
        // GlTexture filters and makes mip maps.
        var isAnisotropic = Kind == DeviceKind.Hardware && gl.IsExtensionPresent("EXT_texture_filter_anisotropic");

        _state = new GlState(gl);
        _programs = new GlPrograms(gl);
        // Meshes and instance buffers get their data when they are bound, so their factories
        // ignore the engine object. A texture needs it at once, for its size and format.
        _meshes = new(_ => new GlMesh(gl));
        _instances = new(_ => new GlInstances(gl));
        _textures = new(texture => new GlTexture(gl, texture, isAnisotropic));
        _screen = CreateScreen(width, height);
    }

    /// <summary>
    /// Before something is drawn over the picture in the window. A software renderer finishes all its work before it
    /// shows a picture, so this is when that costs least: the scene has to be done now, too.
    /// </summary>
    public event Action? ReplacingPicture;

    public int Width => _screen.Width;

    public int Height => _screen.Height;

    public DeviceKind Kind { get; }

    /// <summary>The meshes, instance buffers, textures and shader programs that it holds now.</summary>
    public int ObjectCount => _meshes.Count + _instances.Count + _textures.Count + _programs.Count;

    public int ProgramCount => _programs.Count;

    public void Resize(int width, int height)
    {
        if ((width, height) == (Width, Height))
            return;

        _screen.Dispose();
        _screen = CreateScreen(width, height);
        // Lets go of the old screen's copy and resets _isTargetBound, so the next draw binds the
        // new screen with its new viewport.
        ReleaseUnused();
    }

    /// <summary>
    /// Sees that the screen's picture gets into the window's back buffer, which must be of the same size.
    /// </summary>
    public void FinishPicture()
    {
        if (_isScreenWindow)
        {
            // The picture is already in the window's framebuffer, so it is enough to hand the
            // commands over.
            _gl.Flush();
            return;
        }

        // A blit is clipped by the scissor, so one left on would bring over just a part of the
        // picture. It stays off until the next SetScissor.
        SetScissor(null);
        Blit(FramebufferOf(_screen), Width, Height, WindowFramebuffer, Width, Height, ClearBufferMask.ColorBufferBit);
    }

    public void SetTarget(RenderTexture? target)
    {
        if (target == _target)
            return;

        // That is a flush, too.
        _unflushedDraws = 0;
        _isTargetBound = false;
        _target = target;
    }

    public void SetScissor(Rect? pixels) => _state.SetScissor(pixels);

    public void Clear(Colour? colour, bool depth)
    {
        BindTarget();
        // Also makes the next draw send its whole render state again. The scissor still holds, so
        // a clear covers no more than its area.
        _state.AllowAllWrites();
        if (colour is { } fill)
            _gl.ClearColor(fill.R, fill.G, fill.B, fill.A);
        // With no colour and no depth the mask is 0, and nothing is cleared. Stencil goes with
        // depth.
        _gl.Clear(
            (colour is null ? 0 : ClearBufferMask.ColorBufferBit)
                | (depth ? ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit : 0)
        );
    }

    public void Draw(in DrawCall call)
    {
        // The first flush comes at the 12th draw, before that draw is issued, so it covers the 11
        // before it. If the renderer is still busy then, the count goes on and each later draw
        // asks again. On hardware nothing is counted.
        if (Kind == DeviceKind.Software && ++_unflushedDraws >= DrawsToFlush && IsIdle())
            StartShading();

        var (mesh, matrix, instances) = call.Geometry;
        // The program must be in use before SetUniforms, since uniforms go to the current program.
        var program = _programs.Use(call);
        BindTarget();
        program.SetUniforms(call);
        for (var unit = 0; unit < program.Samplers.Count; unit++)
        {
            var texture = call.ValueOf(program.Samplers[unit]).Reference as Texture ?? ImageTexture.White;
            // The unit comes first, because both making a texture's copy and binding it change the
            // active unit. The unit's number is the sampler's place in Samplers, as GlProgram set
            // it. A value that is missing or no texture is drawn as white.
            _gl.ActiveTexture(TextureUnit.Texture0 + unit);
            _textures.Of(texture).Bind(texture);
        }
        // A matrix that mirrors, such as a scale of (-1, 1, 1) with determinant -1, turns the
        // triangles' winding round, so the front face has to turn with it.
        _state.Apply(call.Material.State, isMirrored: matrix.GetDeterminant() < 0);

        var range = mesh!.SubMeshes[call.SubMesh];
        var (type, size) =
            mesh.IndexFormat == IndexFormat.UInt16
                ? (DrawElementsType.UnsignedShort, 2)
                : (DrawElementsType.UnsignedInt, 4);
        // No address but a byte offset into the bound index buffer: an IndexStart of 6 gives 12
        // with 16-bit indices and 24 with 32-bit ones.
        var start = (void*)(range.IndexStart * size);
        _meshes.Of(mesh).Bind(mesh);
        if (instances is null)
        {
            _gl.DrawElements(PrimitiveType.Triangles, (uint)range.IndexCount, type, start);
            return;
        }

        var copies = _instances.Of(instances);
        // Must follow the mesh's Bind, as it adds attributes to the vertex array bound then.
        // Detach takes them out again, or later draws of the mesh without instances would still
        // read them.
        copies.Attach(instances);
        _gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)range.IndexCount, type, start, (uint)instances.Count);
        copies.Detach();
    }

    public void Copy(Texture source, RenderTexture? destination)
    {
        destination ??= _screen;
        AnnounceReplacing(destination);
        var mask =
            destination.Format == TextureFormat.Depth ? ClearBufferMask.DepthBufferBit : ClearBufferMask.ColorBufferBit;
        // For example, an 800 × 600 picture in a 1024 × 768 texture, stretched to another size, is
        // read as 799 × 599. A picture that fills its texture has nothing beyond it and is read
        // whole.
        var size = PictureSizeOf(source);
        // Stretched, the last row and column would mix with what lies beyond the picture.
        if (size != PictureSizeOf(destination) && size != (source.Width, source.Height))
            size = (Math.Max(size.Width - 1, 1), Math.Max(size.Height - 1, 1));
        Blit(
            FramebufferOf(source),
            size.Width,
            size.Height,
            FramebufferOf(destination),
            destination.PictureWidth,
            destination.PictureHeight,
            mask
        );
    }

    /// <summary>
    /// Starts a read that doesn't wait for the renderer, and returns the action that fetches the
    /// pixels. Call that action once, since it deletes the buffer, and with an image no larger than
    /// the source at four bytes a pixel. The later it is called, the likelier it is that the pixels
    /// are ready and it needn't wait.
    /// </summary>
    public Action<ImageTexture> BeginRead(RenderTexture? source)
    {
        source ??= _screen;
        _gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, FramebufferOf(source));
        _isTargetBound = false;

        var buffer = _gl.GenBuffer();
        _gl.BindBuffer(BufferTargetARB.PixelPackBuffer, buffer);
        _gl.BufferData(
            BufferTargetARB.PixelPackBuffer,
            (nuint)(source.Width * source.Height * 4),
            null,
            BufferUsageARB.StreamRead
        );
        // With a pack buffer bound, null means offset 0 in that buffer, not memory of the program.
        _gl.ReadPixels(0, 0, (uint)source.Width, (uint)source.Height, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        _gl.BindBuffer(BufferTargetARB.PixelPackBuffer, 0);
        return image =>
        {
            _gl.BindBuffer(BufferTargetARB.PixelPackBuffer, buffer);
            fixed (byte* bytes = image.Bytes)
                _gl.GetBufferSubData(BufferTargetARB.PixelPackBuffer, 0, (nuint)image.Bytes.Length, bytes);
            // Deleting the buffer also unbinds it, so later reads don't go into it.
            _gl.DeleteBuffer(buffer);
        };
    }

    public void ReleaseUnused() => Release(static resource => resource is null or { IsDisposed: true });

    public void ReleaseScene()
    {
        // Spares nothing but living render textures marked to outlive the scene, among them the
        // screen from CreateScreen. Meshes and instance buffers all go.
        Release(static resource => resource is not RenderTexture { OutlivesScene: true, IsDisposed: false });
        FreedMemory.ReturnToSystem();
    }

    public void Dispose()
    {
        Release(static _ => true);
        _programs.Dispose();
        // Does nothing for 0, when there was no flush to wait for.
        _gl.DeleteSync(_lastFlush);
    }

    /// <summary>
    /// A size of 0 × 0 becomes 1 × 1, so that there is a picture to draw into.
    /// </summary>
    private static RenderTexture CreateScreen(int width, int height) =>
        new(Math.Max(width, 1), Math.Max(height, 1)) { HasDepth = true, OutlivesScene = true };

    private void Release(Predicate<GraphicsResource?> isDone)
    {
        _meshes.Release(isDone);
        _instances.Release(isDone);
        _textures.Release(isDone);
        // If the bound framebuffer was among those deleted, OpenGL has gone back to framebuffer 0.
        _isTargetBound = false;
    }

    /// <summary>
    /// A timeout of 0 asks without waiting. Before the first flush there is no fence, and that
    /// counts as idle.
    /// </summary>
    private bool IsIdle() =>
        _lastFlush == 0
        || _gl.ClientWaitSync(_lastFlush, 0u, timeout: 0) is GLEnum.AlreadySignaled or GLEnum.ConditionSatisfied;

    private void StartShading()
    {
        _gl.DeleteSync(_lastFlush);
        // The fence stands behind all commands so far, and the flush must come after it: unsent,
        // it might never be seen to pass, and IsIdle would stay false.
        _lastFlush = _gl.FenceSync(SyncCondition.SyncGpuCommandsComplete, SyncBehaviorFlags.None);
        _gl.Flush();
        _unflushedDraws = 0;
    }

    private uint FramebufferOf(Texture texture) =>
        _isScreenWindow && texture == _screen ? WindowFramebuffer : CopyOf(texture).Framebuffer;

    /// <summary>
    /// Raised when the window's picture is bound as target or copied over, not at each draw, as
    /// BindTarget returns early while the target stays bound.
    /// </summary>
    private void AnnounceReplacing(Texture target)
    {
        if (_isScreenWindow && target == _screen)
            ReplacingPicture?.Invoke();
    }

    private static (int Width, int Height) PictureSizeOf(Texture texture) =>
        texture is RenderTexture drawn ? (drawn.PictureWidth, drawn.PictureHeight) : (texture.Width, texture.Height);

    private GlTexture CopyOf(Texture texture)
    {
        var copy = _textures.Of(texture);
        // An image's pixels reach OpenGL in Bind, so without this a copy could read an empty or
        // outdated texture. A render texture already has what was drawn into it.
        if (texture is ImageTexture)
            copy.Bind(texture);
        return copy;
    }

    private void BindTarget()
    {
        if (_isTargetBound)
            return;

        var target = _target ?? _screen;
        // Before the bind, so that a framebuffer which a handler binds is replaced by this one.
        AnnounceReplacing(target);
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, FramebufferOf(target));
        _gl.Viewport(0, 0, (uint)target.PictureWidth, (uint)target.PictureHeight);
        _isTargetBound = true;
    }

    private void Blit(
        uint source,
        int width,
        int height,
        uint destination,
        int toWidth,
        int toHeight,
        ClearBufferMask mask
    )
    {
        // At equal sizes each pixel is taken over as it is; otherwise neighbours are blended.
        var isStretched = (width, height) != (toWidth, toHeight);
        _gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, source);
        _gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, destination);
        _gl.BlitFramebuffer(
            0,
            0,
            width,
            height,
            0,
            0,
            toWidth,
            toHeight,
            mask,
            isStretched ? BlitFramebufferFilter.Linear : BlitFramebufferFilter.Nearest
        );
        _isTargetBound = false;
    }
}
