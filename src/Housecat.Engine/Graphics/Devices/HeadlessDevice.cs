/*
 * Keeps, for each render texture, either one fill colour or a copy of some pixels. SetTarget
 * chooses the texture that Clear fills, Copy stores a source's picture under its destination, and
 * BeginRead stretches the stored picture over an image. Nothing is stored for the screen, so
 * reading it gives the default colour.
 */
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Devices;

/// <summary>
/// Draws nothing, but follows whole clears and copies, so reading a render texture back still makes sense.
/// </summary>
public class HeadlessDevice : IGraphicsDevice
{
    private readonly Dictionary<RenderTexture, Picture> _pictures = [];

    public int Width { get; set; } = 1280;

    public int Height { get; set; } = 720;

    public virtual DeviceKind Kind => DeviceKind.Headless;

    protected RenderTexture? Target { get; private set; }

    public void SetTarget(RenderTexture? target) => Target = target;

    public void SetScissor(Rect? pixels) { }

    public void Clear(Colour? colour, bool depth)
    {
        if (Target is not null && colour is { } fill)
            _pictures[Target] = new Picture(fill);
    }

    public virtual void Draw(in DrawCall call) { }

    public void Copy(Texture source, RenderTexture? destination)
    {
        if (destination is not null)
            _pictures[destination] = PictureOf(source);
    }

    /// <summary>
    /// The picture is looked up here and bound to the result, so a later clear or copy doesn't
    /// change what that stores.
    /// </summary>
    public Action<ImageTexture> BeginRead(RenderTexture? source) => PictureOf(source).StretchOver;

    public void ReleaseUnused() => Release(static texture => texture.IsDisposed);

    public void ReleaseScene() => Release(static texture => !texture.OutlivesScene);

    private Picture PictureOf(Texture? texture) =>
        texture switch
        {
            ImageTexture image => new Picture(default, image.Pixels.ToArray(), image.Width),
            RenderTexture drawn => _pictures.GetValueOrDefault(drawn),
            _ => default,
        };

    private void Release(Func<RenderTexture, bool> isDone)
    {
        // Dictionary allows Remove during enumeration, though not adding.
        foreach (var (texture, _) in _pictures)
        {
            if (isDone(texture))
                _pictures.Remove(texture);
        }
    }

    private readonly record struct Picture(Colour32 Fill, Colour32[]? Pixels = null, int Width = 0)
    {
        public void StretchOver(ImageTexture image)
        {
            var target = image.Pixels;
            if (Pixels is null)
            {
                target.Fill(Fill);
                return;
            }

            var height = Pixels.Length / Width;
            // Picks the nearest texel, multiplying before each whole-number division to keep the
            // fraction. From 2x2 to 4x4, i = 14 is row 3, column 2, which becomes row 1, column 1:
            // Pixels[3].
            for (var i = 0; i < target.Length; i++)
                target[i] = Pixels[
                    i / image.Width * height / image.Height * Width + i % image.Width * Width / image.Width
                ];
        }
    }
}
