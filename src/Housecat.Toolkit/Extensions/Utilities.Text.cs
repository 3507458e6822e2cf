/*
 * Turns sizes, bytes, vectors and files into text, and converts asset paths between their full and
 * local forms. The methods keep no state, and those that open a file or cut a path throw when it
 * is missing or does not match.
 */
using System.Security.Cryptography;
using System.Text;

namespace Housecat.Toolkit.Extensions;

public static partial class Utilities
{
    private const int BytesPerUnit = 1024;
    private const string AssetsFolder = "Assets";

    /// <summary>
    /// The largest long is just under 8 EB, so the unit index cannot run past the end.
    /// </summary>
    private static readonly string[] SizeUnits = ["B", "KB", "MB", "GB", "TB", "PB", "EB"];

    /// <summary>A size such as "1.5KB".</summary>
    public static string BytesToString(long byteCount)
    {
        // As a double, even the lowest long has an absolute value; as a long, Math.Abs would
        // overflow.
        var (size, unit) = ((double)byteCount, 0);
        for (; Math.Abs(size) >= BytesPerUnit; unit++)
            size /= BytesPerUnit;
        // Rounding comes after the unit is chosen: 1536 gives 1.5KB, but 1048575 gives 1024KB, not
        // 1MB. The decimal separator follows the current culture.
        return Math.Round(size, 1) + SizeUnits[unit];
    }

    public static byte[] GetBytes(string text) => Encoding.UTF8.GetBytes(text);

    public static string GetString(byte[] data) => Encoding.UTF8.GetString(data);

    /// <summary>
    /// The invariant culture keeps the decimal mark a point, so it can't be confused with the
    /// commas between components.
    /// </summary>
    public static string ToStringFullPrecision(this Vector2 v) => FormattableString.Invariant($"({v.X:F9}, {v.Y:F9})");

    public static string ToStringFullPrecision(this Vector3 v) =>
        FormattableString.Invariant($"({v.X:F9}, {v.Y:F9}, {v.Z:F9})");

    public static string ToStringFullPrecision(this Vector4 v) =>
        FormattableString.Invariant($"({v.X:F9}, {v.Y:F9}, {v.Z:F9}, {v.W:F9})");

    public static string GetMD5ChecksumFromFile(string filename)
    {
        // The file is hashed as a stream, so it need not fit in memory.
        using var file = File.OpenRead(filename);
        return Convert.ToHexStringLower(MD5.HashData(file));
    }

    /// <summary>Where a path that begins "Assets/" lies, beside the executable.</summary>
    public static string GetGlobalAssetPath(string localAssetPath) => AppContext.BaseDirectory + localAssetPath;

    /// <summary>The end of a path, from its last "Assets/" on.</summary>
    public static string GetAssetLocalPath(string path) =>
        path.LastIndexOf($"/{AssetsFolder}/", StringComparison.Ordinal) is var at and >= 0
            ? path[(at + 1)..]
            : throw new ArgumentException($"'{path}' is not in an assets folder.", nameof(path));
}
