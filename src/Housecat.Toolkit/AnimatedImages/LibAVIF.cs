/*
 * Binds the native AVIF library and settles which record layout its version needs. The static
 * constructor tries several file names, keeps the first library whose version it knows, and points
 * the imports below at that handle. Callers check Layout first, since it also decides where
 * RgbImage finds its pixels and how AllocatePixels judges success.
 */
using System.Runtime.InteropServices;

namespace Housecat.Toolkit.AnimatedImages;

/// <summary>The system's libavif. Nothing may be called while <see cref="Layout"/> is unknown.</summary>
internal static unsafe partial class LibAVIF
{
    public const int SourceTracks = 2;
    public const int ChromaFastest = 1;

    private const string Library = "avif";

    /// <summary>
    /// Being explicit, this constructor runs before the first import or read of Layout, so the
    /// resolver is in place by then.
    /// </summary>
    static LibAVIF()
    {
        foreach (var name in (string[])["libavif.so.16", "libavif.so.15", "libavif.16.dylib", Library])
        {
            if (
                !NativeLibrary.TryLoad(name, out var handle)
                || !NativeLibrary.TryGetExport(handle, "avifVersion", out var version)
            )
                continue;

            // The version is called through a bare pointer because the imports are not yet tied to
            // this handle.
            Layout = LayoutOf(Marshal.PtrToStringUTF8(((delegate* unmanaged<nint>)version)()));
            if (Layout == AvifLayout.Unknown)
                continue;

            // An assembly accepts only one resolver and a second call throws, hence the return
            // right after. Zero leaves other library names to the default search.
            NativeLibrary.SetDllImportResolver(
                typeof(LibAVIF).Assembly,
                (wanted, _, _) => wanted == Library ? handle : 0
            );
            return;
        }
    }

    /// <summary>Unknown also when there is no library.</summary>
    public static AvifLayout Layout { get; }

    /// <summary>
    /// "0.11.1" gives Version0_11 and "1.0.4" Version1, while "0.10.0", null or text that does not
    /// parse gives Unknown. A 32-bit process is refused because the records' fixed offsets assume
    /// 8-byte pointers.
    /// </summary>
    public static AvifLayout LayoutOf(string? version) =>
        (Environment.Is64BitProcess && Version.TryParse(version, out var parsed) ? parsed : null) switch
        {
            { Major: 0, Minor: 11 } => AvifLayout.Version0_11,
            { Major: 1 } => AvifLayout.Version1,
            _ => AvifLayout.Unknown,
        };

    public static string? Describe(AvifResult result) => Marshal.PtrToStringUTF8(avifResultToString(result));

    public static AvifResult AllocatePixels(RgbImage* rgb)
    {
        // Before 1.0 the call returns nothing.
        var result = avifRGBImageAllocatePixels(rgb);
        // With 0.11 the result is meaningless, so a null pixel pointer is what tells of failure.
        return Layout == AvifLayout.Version1 ? result
            : rgb->Pixels is null ? AvifResult.OutOfMemory
            : AvifResult.Ok;
    }

    [LibraryImport(Library)]
    public static partial Decoder* avifDecoderCreate();

    [LibraryImport(Library)]
    public static partial AvifResult avifDecoderSetIOMemory(Decoder* decoder, byte* data, nuint size);

    [LibraryImport(Library)]
    public static partial AvifResult avifDecoderParse(Decoder* decoder);

    [LibraryImport(Library)]
    public static partial AvifResult avifDecoderNthImage(Decoder* decoder, uint index);

    [LibraryImport(Library)]
    public static partial void avifDecoderDestroy(Decoder* decoder);

    [LibraryImport(Library)]
    public static partial void avifRGBImageSetDefaults(RgbImage* rgb, Image* image);

    [LibraryImport(Library)]
    public static partial void avifRGBImageFreePixels(RgbImage* rgb);

    [LibraryImport(Library)]
    public static partial AvifResult avifImageYUVToRGB(Image* image, RgbImage* rgb);

    [LibraryImport(Library)]
    private static partial AvifResult avifRGBImageAllocatePixels(RgbImage* rgb);

    /// <summary>
    /// Returned as a raw pointer because the library owns the text, which marshalling to a string
    /// would try to free.
    /// </summary>
    [LibraryImport(Library)]
    private static partial nint avifResultToString(AvifResult result);
}
