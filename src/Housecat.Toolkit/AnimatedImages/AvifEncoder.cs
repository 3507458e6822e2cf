using System.Diagnostics;
using Housecat.Engine.Graphics.Textures;

namespace Housecat.Toolkit.AnimatedImages;

/// <summary>
/// Makes animated images with the avifenc program. It is for tools and tests; the game only plays them.
/// </summary>
public static class AvifEncoder
{
    /// <summary>No forced key frames: with them, libaom 3.6 aborts on some clips.</summary>
    private const string Settings = "--yuv 420 --speed 5 --min 14 --max 30 --jobs 1";

    public static byte[] Encode(IEnumerable<ImageTexture> frames, int framesPerSecond)
    {
        var folder = Directory.CreateTempSubdirectory("housecat-clip-");
        try
        {
            var start = new ProcessStartInfo("avifenc", $"{Settings} --fps {framesPerSecond} --output clip.avif")
            {
                WorkingDirectory = folder.FullName,
                RedirectStandardOutput = true,
            };
            foreach (var (index, frame) in frames.Index())
            {
                File.WriteAllBytes(Path.Combine(folder.FullName, $"{index}.png"), frame.EncodePng());
                start.Arguments += $" {index}.png";
            }

            using var encoder = Process.Start(start)!;
            var report = encoder.StandardOutput.ReadToEnd();
            encoder.WaitForExit();
            return encoder.ExitCode == 0
                ? File.ReadAllBytes(Path.Combine(folder.FullName, "clip.avif"))
                : throw new IOException($"avifenc failed: {report}");
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}
