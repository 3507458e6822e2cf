using System.Runtime.InteropServices;
using Housecat.Engine.Graphics.Textures;
using static Housecat.Toolkit.AnimatedImages.LibAVIF;

namespace Housecat.Toolkit.AnimatedImages;

/// <summary>Owns the native memory that decoding one file takes. One thread at a time may use it.</summary>
internal sealed unsafe class AvifDecoder : IFrameSource, IDisposable
{
    private GCHandle _avifRawData;
    private Decoder* _decoder;
    private RgbImage* _rgb;

    public int Width => _rgb->Width;
    public int Height => _rgb->Height;
    public int ImageCount => _decoder->ImageCount;

    public float Duration => (float)_decoder->Duration;

    /// <summary>Returns what went wrong, or null.</summary>
    public string? Open(byte[] file, AvifCodecChoice codec, int maxThreads)
    {
        if (Layout == AvifLayout.Unknown)
            return "Initialization failed. Install libavif 0.11 or 1.x (on Debian, libavif15 or libavif16).";

        _decoder = avifDecoderCreate();
        if (_decoder is null)
            return "Initialization failed.";

        (_decoder->CodecChoice, _decoder->MaxThreads, _decoder->RequestedSource) = (codec, maxThreads, SourceTracks);
        (_decoder->AllowProgressive, _decoder->IgnoreExif, _decoder->IgnoreXmp, _decoder->StrictFlags) = (0, 1, 1, 0);

        // The decoder reads the bytes in place for as long as it lives.
        _avifRawData = GCHandle.Alloc(file, GCHandleType.Pinned);
        var result = avifDecoderSetIOMemory(_decoder, (byte*)_avifRawData.AddrOfPinnedObject(), (nuint)file.Length);
        if (result != AvifResult.Ok)
            return $"Cannot open asset for read, {Describe(result)}";

        result = avifDecoderParse(_decoder);
        if (result != AvifResult.Ok)
            return $"Failed to parse image: {Describe(result)}";

        result = PrepareConversion(maxThreads);
        return result == AvifResult.Ok ? null : $"Allocation of RGB samples failed: ({Describe(result)})";
    }

    public AvifResult Decode(int frame, ImageTexture into)
    {
        var result = avifDecoderNthImage(_decoder, (uint)frame);
        if (result != AvifResult.Ok)
            return result;

        // A frame may be of another size than the file's header said, and would overrun the pixels.
        if (_decoder->Image->Width != Width || _decoder->Image->Height != Height)
            return AvifResult.IncompatibleImage;

        result = avifImageYUVToRGB(_decoder->Image, _rgb);
        if (result != AvifResult.Ok)
            return result;

        // The image's rows run down, and a texture's up.
        var rowBytes = Width * 4;
        for (var row = 0; row < Height; row++)
            new Span<byte>(_rgb->Pixels + row * rowBytes, rowBytes).CopyTo(
                into.Bytes[((Height - 1 - row) * rowBytes)..]
            );
        return result;
    }

    public void Dispose()
    {
        if (_rgb is not null)
            avifRGBImageFreePixels(_rgb);
        NativeMemory.Free(_rgb);
        if (_decoder is not null)
            avifDecoderDestroy(_decoder);
        if (_avifRawData.IsAllocated)
            _avifRawData.Free();
        _rgb = null;
        _decoder = null;
    }

    private AvifResult PrepareConversion(int maxThreads)
    {
        _rgb = (RgbImage*)NativeMemory.AllocZeroed((nuint)sizeof(RgbImage));
        avifRGBImageSetDefaults(_rgb, _decoder->Image);
        (_rgb->Depth, _rgb->IsFloat, _rgb->AvoidLibYuv, _rgb->IgnoreAlpha) = (8, 0, 0, 1);
        _rgb->ChromaUpsampling = _rgb->ChromaDownsampling = ChromaFastest;
        if (Layout == AvifLayout.Version1)
            _rgb->MaxThreadsSinceVersion1 = maxThreads;

        var result = AllocatePixels(_rgb);

        // The conversion may leave an ignored alpha channel unwritten.
        if (result == AvifResult.Ok)
            NativeMemory.Fill(_rgb->Pixels, (nuint)Width * (nuint)Height * 4, byte.MaxValue);
        return result;
    }
}
