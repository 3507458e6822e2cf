namespace Housecat.Toolkit.AnimatedImages;

/// <summary>How a version of libavif lays out its records.</summary>
internal enum AvifLayout
{
    Unknown,
    Version0_11,
    Version1,
}
