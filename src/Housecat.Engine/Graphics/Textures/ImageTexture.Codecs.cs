using SkiaSharp;

namespace Housecat.Engine.Graphics.Textures;

public sealed partial class ImageTexture
{
    private SKImageInfo Info => new(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);

    /// <summary>Paints a mip-mapped texture on a canvas whose origin is at the top left.</summary>
    public static ImageTexture Paint(int width, int height, Action<SKCanvas> paint)
    {
        var texture = new ImageTexture(width, height) { HasMipMaps = true };
        texture.Paint(paint);
        return texture;
    }

    /// <summary>
    /// Paints on another core, and whoever first reads the pixels waits for it. Nobody may write to it, and
    /// <paramref name="paint"/> must depend on nothing that changes, since it may be needed again.
    /// </summary>
    public static ImageTexture PaintMeanwhile(int width, int height, Action<SKCanvas> paint) =>
        new(width, height, paint) { HasMipMaps = true };

    /// <summary>Null when the bytes are not a picture.</summary>
    public static ImageTexture? Decode(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        using var bitmap = codec is null ? null : SKBitmap.Decode(codec);
        return bitmap is null ? null : FromBitmap(bitmap);
    }

    public static ImageTexture FromBitmap(SKBitmap bitmap)
    {
        var texture = new ImageTexture(bitmap.Width, bitmap.Height);
        Copy(bitmap, texture.Bytes);
        return texture;
    }

    /// <summary>Paints over the whole of the texture, on any thread. Call <see cref="Apply"/> afterwards.</summary>
    public void Paint(Action<SKCanvas> paint) => Paint(paint, Bytes);

    public byte[] EncodePng() => Encode(SKEncodedImageFormat.Png, 100);

    public byte[] EncodeJpeg(int quality = 75) => Encode(SKEncodedImageFormat.Jpeg, quality);

    /// <summary>Puts each row where it belongs, since a frame that is drawn meanwhile shows what is there.</summary>
    private static unsafe void Copy(SKBitmap bitmap, Span<byte> into)
    {
        using var source = bitmap.PeekPixels();
        var row = new SKImageInfo(bitmap.Width, 1, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        fixed (byte* target = into)
        {
            for (var y = 0; y < bitmap.Height; y++)
                source.ReadPixels(row, (nint)(target + (bitmap.Height - 1 - y) * row.RowBytes), row.RowBytes, 0, y);
        }
    }

    private Task<byte[]> StartPainting() =>
        _painting = Task.Run(() =>
        {
            var bytes = new byte[Info.BytesSize];
            Paint(_picture!, bytes);
            return bytes;
        });

    private void Paint(Action<SKCanvas> paint, Span<byte> into)
    {
        using var bitmap = new SKBitmap(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        paint(canvas);
        Copy(bitmap, into);
    }

    private byte[] Encode(SKEncodedImageFormat format, int quality)
    {
        var topDown = Bytes.ToArray();
        FlipRows(topDown, Height);
        using var image = SKImage.FromPixelCopy(Info, topDown);
        using var data = image.Encode(format, quality);
        return data.ToArray();
    }

    private static void FlipRows(Span<byte> bytes, int height)
    {
        var spare = new byte[bytes.Length / height];
        for (var y = 0; y < height / 2; y++)
        {
            var low = bytes.Slice(y * spare.Length, spare.Length);
            var high = bytes.Slice((height - 1 - y) * spare.Length, spare.Length);
            low.CopyTo(spare);
            high.CopyTo(low);
            spare.CopyTo(high);
        }
    }
}
