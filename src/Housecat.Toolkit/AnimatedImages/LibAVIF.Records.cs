using System.Runtime.InteropServices;

namespace Housecat.Toolkit.AnimatedImages;

// Each record mirrors the start of its C struct, as far as we use it. Flags are C ints.
internal static unsafe partial class LibAVIF
{
    /// <summary>Made only by the library. The same in 0.11 and 1.x.</summary>
    [StructLayout(LayoutKind.Sequential)]
    public struct Decoder
    {
        public AvifCodecChoice CodecChoice;
        public int MaxThreads;
        public int RequestedSource;
        public int AllowProgressive;
        public int AllowIncremental;
        public int IgnoreExif;
        public int IgnoreXmp;
        public uint ImageSizeLimit;
        public uint ImageDimensionLimit;
        public uint ImageCountLimit;
        public uint StrictFlags;
        public Image* Image;
        public int ImageIndex;
        public int ImageCount;
        public int ProgressiveState;
        public fixed long ImageTiming[5];
        public ulong Timescale;
        public double Duration;
    }

    /// <summary>Made only by the library. The same in 0.11 and 1.x.</summary>
    [StructLayout(LayoutKind.Sequential)]
    public struct Image
    {
        public int Width;
        public int Height;
    }

    /// <summary>
    /// 1.x put a thread count before the pixels. The spare size leaves room for fields that it may add.
    /// </summary>
    [StructLayout(LayoutKind.Explicit, Size = 256)]
    public struct RgbImage
    {
        [FieldOffset(0)]
        public int Width;

        [FieldOffset(4)]
        public int Height;

        [FieldOffset(8)]
        public int Depth;

        [FieldOffset(16)]
        public int ChromaUpsampling;

        [FieldOffset(20)]
        public int ChromaDownsampling;

        [FieldOffset(24)]
        public int AvoidLibYuv;

        [FieldOffset(28)]
        public int IgnoreAlpha;

        [FieldOffset(36)]
        public int IsFloat;

        [FieldOffset(40)]
        public byte* PixelsBeforeVersion1;

        [FieldOffset(40)]
        public int MaxThreadsSinceVersion1;

        [FieldOffset(48)]
        public byte* PixelsSinceVersion1;

        public readonly byte* Pixels => Layout == AvifLayout.Version1 ? PixelsSinceVersion1 : PixelsBeforeVersion1;
    }
}
