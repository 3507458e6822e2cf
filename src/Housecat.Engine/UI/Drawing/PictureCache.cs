using Housecat.Engine.Graphics.Text;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using SkiaSharp;

namespace Housecat.Engine.UI.Drawing;

/// <summary>The glyphs and sprites that have been shown, each painted once into an atlas.</summary>
internal sealed class PictureCache
{
    private const float SpriteTexelsPerUnit = 2;
    private const float LargestSpriteTexels = 2048;

    private readonly Atlas _glyphAtlas = new(TextureFormat.R8, hasMipMaps: false);
    private readonly Atlas _spriteAtlas = new(TextureFormat.Rgba8, hasMipMaps: true);
    private readonly Dictionary<Glyph, (AtlasRegion, Rect)?> _glyphs = new(ReferenceEqualityComparer.Instance);
    private readonly Dictionary<Sprite, AtlasRegion> _sprites = [];

    /// <summary>Changes when regions that were handed out are no longer good.</summary>
    public int Generation { get; private set; }

    /// <summary>The textures of all pictures so far, and of all letters.</summary>
    public (List<ImageTexture> Sprites, List<ImageTexture> Glyphs) Textures =>
        (_spriteAtlas.Textures, _glyphAtlas.Textures);

    /// <summary>The glyph's picture and its rectangle from the pen, in ems; null if it has no ink.</summary>
    public (AtlasRegion Region, Rect Bounds)? Get(Glyph glyph)
    {
        if (_glyphs.TryGetValue(glyph, out var known))
            return known;
        if (GlyphImage.Draw(glyph) is not { } image)
            return _glyphs[glyph] = null;

        var bounds = new Rect(image.Origin, new Vector2(image.Width, image.Height) / GlyphImage.TexelsPerEm);
        return _glyphs[glyph] = (_glyphAtlas.Add(image.Texels, image.Width, image.Height), bounds);
    }

    public AtlasRegion Get(Sprite sprite)
    {
        if (sprite.Texture is { } texture)
            return new AtlasRegion(texture, new Rect(0, 0, 1, 1));
        if (!_sprites.TryGetValue(sprite, out var region))
            _sprites[sprite] = region = Paint(sprite);
        return region;
    }

    /// <summary>Each scene makes its own sprites, so the atlas would otherwise fill with dead ones.</summary>
    public void ForgetSprites()
    {
        _sprites.Clear();
        _spriteAtlas.Clear();
        Generation++;
    }

    // Premultiplied, or the clear texels around a shape would darken its edge when filtered.
    private AtlasRegion Paint(Sprite sprite)
    {
        var density = MathF.Min(SpriteTexelsPerUnit, LargestSpriteTexels / MathF.Max(sprite.Size.X, sprite.Size.Y));
        var width = (int)MathF.Ceiling(sprite.Size.X * density);
        var height = (int)MathF.Ceiling(sprite.Size.Y * density);
        using var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Translate(0, height);
        canvas.Scale(width / sprite.Size.X, -height / sprite.Size.Y);
        sprite.Painter!(canvas);
        return _spriteAtlas.Add(bitmap.GetPixelSpan(), width, height);
    }
}
