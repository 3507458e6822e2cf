using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Engine.UI.Drawing;

/// <summary>Packs small pictures into as few textures as it can, so that they are drawn together.</summary>
internal sealed class Atlas(TextureFormat format, bool hasMipMaps)
{
    private const int PageSize = 1024;

    /// <summary>Anything larger gets a texture of its own.</summary>
    private const int LargestShared = PageSize / 2;

    /// <summary>
    /// Texels of repeated edge around each picture, which keep neighbours out of the smaller mip maps.
    /// </summary>
    private readonly int _gutter = hasMipMaps ? 4 : 1;
    private readonly int _texelBytes = format == TextureFormat.R8 ? 1 : 4;
    private readonly List<(ImageTexture Texture, ShelfPacker Packer)> _pages = [];

    /// <summary>The pages, and the pictures too large for them.</summary>
    public List<ImageTexture> Textures { get; } = [];

    /// <summary>Copies in a picture whose bottom row comes first.</summary>
    public AtlasRegion Add(ReadOnlySpan<byte> texels, int width, int height)
    {
        var (page, x, y) = FindRoom(CellSize(width), CellSize(height));
        for (var row = 0; row < CellSize(height); row++)
        {
            var source = texels[(Math.Clamp(row - _gutter, 0, height - 1) * width * _texelBytes)..];
            var target = page.Bytes[(((y + row) * page.Width + x) * _texelBytes)..];
            source[..(width * _texelBytes)].CopyTo(target[(_gutter * _texelBytes)..]);
            for (var column = 0; column < _gutter; column++)
                source[.._texelBytes].CopyTo(target[(column * _texelBytes)..]);
            for (var column = _gutter + width; column < CellSize(width); column++)
                source.Slice((width - 1) * _texelBytes, _texelBytes).CopyTo(target[(column * _texelBytes)..]);
        }

        page.Apply();
        var pageSize = new Vector2(page.Width, page.Height);
        return new AtlasRegion(
            page,
            new Rect(new Vector2(x + _gutter, y + _gutter) / pageSize, new Vector2(width, height) / pageSize)
        );
    }

    public void Clear()
    {
        foreach (var texture in Textures)
            texture.Dispose();
        Textures.Clear();
        _pages.Clear();
    }

    private int CellSize(int size) => (size + 3 * _gutter - 1) / _gutter * _gutter;

    private (ImageTexture Page, int X, int Y) FindRoom(int width, int height)
    {
        if (Math.Max(width, height) > LargestShared)
            return (CreateTexture(width, height), 0, 0);

        for (var i = 0; ; i++)
        {
            if (i == _pages.Count)
                _pages.Add((CreateTexture(PageSize, PageSize), new ShelfPacker(PageSize)));
            if (_pages[i].Packer.TryPlace(width, height, out var x, out var y))
                return (_pages[i].Texture, x, y);
        }
    }

    private ImageTexture CreateTexture(int width, int height)
    {
        var texture = new ImageTexture(width, height, format)
        {
            Name = "Interface atlas",
            HasMipMaps = hasMipMaps,
            Wrap = TextureWrap.Clamp,
        };
        Textures.Add(texture);
        return texture;
    }
}
