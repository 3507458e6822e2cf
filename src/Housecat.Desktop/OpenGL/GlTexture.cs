/*
 * Keeps one engine texture in OpenGL, as a texture or, with several samples, as a renderbuffer.
 * The constructor reserves the storage, and clears it for a render texture. An image gets its
 * pixels in Bind, which first settles the sampling and then uploads if the version differs.
 * Framebuffer makes one on demand, so an image that is never copied from has none.
 */
using System.Buffers;
using System.Runtime.InteropServices;
using Housecat.Engine.Graphics.Textures;
using Silk.NET.OpenGL;
using Texture = Housecat.Engine.Graphics.Textures.Texture;

namespace Housecat.Desktop.OpenGL;

/// <summary>A texture, with a framebuffer once something draws into it or copies from it.</summary>
internal sealed unsafe class GlTexture : IDisposable
{
    private const float Anisotropy = 8;

    /// <summary>
    /// Without anisotropic filtering a floor seen from a cat's height blurs early, so it leans on finer mip maps.
    /// </summary>
    private const float SharperMipMaps = -1;

    private readonly GL _gl;

    /// <summary>
    /// If not, the processor does the sampling. Then a blend of two mip maps is dear, and nobody sees it.
    /// </summary>
    private readonly bool _isAnisotropic;
    private readonly bool _isDepth;
    /// <summary>
    /// Either this or _colourSamples is 0, depending on the number of samples.
    /// </summary>
    private readonly uint _texture;
    private readonly uint _colourSamples;
    private readonly uint _depth;
    private uint _framebuffer;
    /// <summary>
    /// The image version uploaded last; null asks for a new upload.
    /// </summary>
    private int? _version;
    private (TextureFilter, TextureWrap, bool)? _sampling;

    public GlTexture(GL gl, Texture texture, bool isAnisotropic)
    {
        (_gl, _isAnisotropic, _isDepth) = (gl, isAnisotropic, texture.Format == TextureFormat.Depth);
        var (storage, format, type) = FormatOf(texture);
        // An image has one sample. A render texture gets what it asks for up to the driver's
        // limit: 8 become 4 where 4 is the most.
        var samples = Math.Min((texture as RenderTexture)?.Samples ?? 1, gl.GetInteger(GLEnum.MaxSamples));
        if (samples > 1)
        {
            // A renderbuffer can't be sampled by a shader, so such a picture has to be copied into
            // another texture before it is drawn with.
            _colourSamples = CreateRenderbuffer(texture, storage, samples);
        }
        else
        {
            _texture = gl.GenTexture();
            gl.BindTexture(TextureTarget.Texture2D, _texture);
            // Null reserves the storage without filling it. Upload later writes into it, so the
            // size and format must stay the same.
            gl.TexImage2D(
                TextureTarget.Texture2D,
                0,
                storage,
                (uint)texture.Width,
                (uint)texture.Height,
                0,
                format,
                type,
                null
            );
        }

        // Has the same number of samples as the colour, since a framebuffer's attachments must
        // agree in that.
        if (texture is RenderTexture { HasDepth: true })
            _depth = CreateRenderbuffer(texture, InternalFormat.Depth24Stencil8, samples);
        if (texture is RenderTexture)
            CreateFramebuffer(isCleared: true);
    }

    /// <summary>
    /// A render texture has had its framebuffer since the constructor. An image's is made here and
    /// not cleared, as that would wipe its pixels.
    /// </summary>
    public uint Framebuffer => _framebuffer != 0 ? _framebuffer : CreateFramebuffer(isCleared: false);

    /// <summary>Binds it to the active unit, brought up to date.</summary>
    public void Bind(Texture texture)
    {
        _gl.BindTexture(TextureTarget.Texture2D, _texture);
        var hasMipMaps = texture is ImageTexture { HasMipMaps: true };
        // Before the version check, because SetSampling resets _version: an image that now wants
        // mip maps is uploaded again and gets them.
        if (_sampling != (texture.Filter, texture.Wrap, hasMipMaps))
            SetSampling(texture, hasMipMaps);
        if (texture is ImageTexture image && _version != image.Version)
            Upload(image);
    }

    public void Dispose()
    {
        // Names that were never made are 0, and deleting 0 does nothing.
        _gl.DeleteFramebuffer(_framebuffer);
        _gl.DeleteTexture(_texture);
        _gl.DeleteRenderbuffer(_colourSamples);
        _gl.DeleteRenderbuffer(_depth);
    }

    private static (InternalFormat, PixelFormat, PixelType) FormatOf(Texture texture) =>
        texture.Format switch
        {
            TextureFormat.R8 => (InternalFormat.R8, PixelFormat.Red, PixelType.UnsignedByte),
            TextureFormat.Rg16 => (InternalFormat.RG16, PixelFormat.RG, PixelType.UnsignedShort),
            TextureFormat.Rgba16 => (InternalFormat.Rgba16, PixelFormat.Rgba, PixelType.UnsignedShort),
            TextureFormat.RgbaHalf => (InternalFormat.Rgba16f, PixelFormat.Rgba, PixelType.HalfFloat),
            TextureFormat.Depth => (InternalFormat.Depth24Stencil8, PixelFormat.DepthStencil, PixelType.UnsignedInt248),
            _ => (InternalFormat.Rgba8, PixelFormat.Rgba, PixelType.UnsignedByte),
        };

    private void Upload(ImageTexture image)
    {
        var (_, format, type) = FormatOf(image);
        _gl.TexSubImage2D<byte>(
            TextureTarget.Texture2D,
            0,
            0,
            0,
            (uint)image.Width,
            (uint)image.Height,
            format,
            type,
            image.Bytes
        );
        // The halving works on whole pixels of four bytes, so other formats leave their mip maps
        // to the driver.
        if (image.HasMipMaps && !_isAnisotropic && image.Format == TextureFormat.Rgba8)
            UploadMipMaps(image);
        else if (image.HasMipMaps)
            _gl.GenerateMipmap(TextureTarget.Texture2D);
        // Only after the last use of the image's bytes, in UploadMipMaps included.
        image.LetGo();
        _version = image.Version;
    }

    /// <summary>A renderer on the processor would take several times as long to make them.</summary>
    private void UploadMipMaps(ImageTexture image)
    {
        var (storage, format, type) = FormatOf(image);
        var (width, height) = (image.Width, image.Height);
        ReadOnlySpan<uint> picture = MemoryMarshal.Cast<byte, uint>(image.Bytes);
        // One array holds all the smaller levels, since together they are smaller than the
        // picture: 4 × 4 has 16 pixels, and its levels 4 + 1. Rent may give a longer array, with
        // old contents.
        var all = ArrayPool<uint>.Shared.Rent(picture.Length);
        var free = all.AsSpan();
        // Ends once the 1 × 1 level is made; a picture of that size has no further levels.
        for (var level = 1; width > 1 || height > 1; level++)
        {
            var (halfWidth, halfHeight) = (MipMaps.Half(width), MipMaps.Half(height));
            var half = free[..(halfWidth * halfHeight)];
            MipMaps.Halve(picture, width, height, half);
            _gl.TexImage2D<uint>(
                TextureTarget.Texture2D,
                level,
                storage,
                (uint)halfWidth,
                (uint)halfHeight,
                0,
                format,
                type,
                half
            );
            (width, height) = (halfWidth, halfHeight);
            // The next level is made from this one, so it has to go into the space behind it and
            // not over it.
            picture = half;
            free = free[half.Length..];
        }
        // OpenGL has copied each level by the time TexImage2D returns, so the array can go back.
        ArrayPool<uint>.Shared.Return(all);
    }

    private void SetSampling(Texture texture, bool hasMipMaps)
    {
        // Depth is never blended between neighbours, whatever the texture asks for.
        var filter = texture.Filter == TextureFilter.Nearest || _isDepth ? GLEnum.Nearest : GLEnum.Linear;
        var mipMapped = _isAnisotropic ? GLEnum.LinearMipmapLinear : GLEnum.LinearMipmapNearest;
        var wrap = texture.Wrap switch
        {
            TextureWrap.Repeat => GLEnum.Repeat,
            TextureWrap.Mirror => GLEnum.MirroredRepeat,
            _ => GLEnum.ClampToEdge,
        };
        _gl.TexParameter(GLEnum.Texture2D, GLEnum.TextureMagFilter, (int)filter);
        // Mip maps matter only when the texture is shrunk, so magnifying keeps the plain filter.
        _gl.TexParameter(GLEnum.Texture2D, GLEnum.TextureMinFilter, (int)(hasMipMaps ? mipMapped : filter));
        _gl.TexParameter(GLEnum.Texture2D, GLEnum.TextureWrapS, (int)wrap);
        _gl.TexParameter(GLEnum.Texture2D, GLEnum.TextureWrapT, (int)wrap);
        // With the bias of -1, a spot that would take level 2 takes level 1.
        if (hasMipMaps && _isAnisotropic)
            _gl.TexParameter(GLEnum.Texture2D, GLEnum.TextureMaxAnisotropy, Anisotropy);
        else if (hasMipMaps)
            _gl.TexParameter(GLEnum.Texture2D, GLEnum.TextureLodBias, SharperMipMaps);

        _sampling = (texture.Filter, texture.Wrap, hasMipMaps);
        _version = null;
    }

    private uint CreateRenderbuffer(Texture texture, InternalFormat storage, int samples)
    {
        var buffer = _gl.GenRenderbuffer();
        _gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        // 0 samples makes ordinary storage, for a depth buffer beside a plain texture.
        _gl.RenderbufferStorageMultisample(
            RenderbufferTarget.Renderbuffer,
            (uint)(samples > 1 ? samples : 0),
            storage,
            (uint)texture.Width,
            (uint)texture.Height
        );
        return buffer;
    }

    /// <summary>
    /// This can happen in the middle of a draw, so it leaves the target and the masks as it found them.
    /// </summary>
    private uint CreateFramebuffer(bool isCleared)
    {
        // Just the draw binding is put back below. The read binding is left on the new
        // framebuffer, so whoever reads has to bind its own source after asking for Framebuffer.
        var outer = (uint)_gl.GetInteger(GLEnum.DrawFramebufferBinding);
        _framebuffer = _gl.GenFramebuffer();
        _gl.BindFramebuffer(GLEnum.Framebuffer, _framebuffer);
        if (_colourSamples != 0)
            _gl.FramebufferRenderbuffer(
                GLEnum.DrawFramebuffer,
                GLEnum.ColorAttachment0,
                GLEnum.Renderbuffer,
                _colourSamples
            );
        else
            _gl.FramebufferTexture(
                GLEnum.DrawFramebuffer,
                _isDepth ? GLEnum.DepthStencilAttachment : GLEnum.ColorAttachment0,
                _texture,
                0
            );
        if (_depth != 0)
            _gl.FramebufferRenderbuffer(
                GLEnum.DrawFramebuffer,
                GLEnum.DepthStencilAttachment,
                GLEnum.Renderbuffer,
                _depth
            );
        // Without a colour attachment, OpenGL 3.3 needs both of these off for the framebuffer to
        // be complete. The setting belongs to this framebuffer alone.
        if (_isDepth)
        {
            _gl.DrawBuffer(GLEnum.None);
            _gl.ReadBuffer(GLEnum.None);
        }
        if (isCleared)
            ClearWhole();

        _gl.BindFramebuffer(GLEnum.DrawFramebuffer, outer);
        return _framebuffer;
    }

    private void ClearWhole()
    {
        // Asks OpenGL itself for the current settings and restores them afterwards, so what
        // GlState remembers stays true. The clear colour isn't restored, as GlDevice.Clear sets
        // its own before it clears colour.
        var wasScissored = _gl.IsEnabled(EnableCap.ScissorTest);
        var wroteDepth = _gl.GetBoolean(GetPName.DepthWritemask);
        var channels = stackalloc bool[4];
        _gl.GetBoolean(GetPName.ColorWritemask, channels);

        // The scissor and the write masks limit a clear, so all have to be out of the way to reach
        // every pixel.
        _gl.Disable(EnableCap.ScissorTest);
        _gl.DepthMask(true);
        _gl.ColorMask(true, true, true, true);
        _gl.ClearColor(0, 0, 0, 0);
        _gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit);

        _gl.DepthMask(wroteDepth);
        _gl.ColorMask(channels[0], channels[1], channels[2], channels[3]);
        if (wasScissored)
            _gl.Enable(EnableCap.ScissorTest);
    }
}
