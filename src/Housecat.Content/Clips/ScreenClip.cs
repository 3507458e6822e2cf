using System.Reflection;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Toolkit.AnimatedImages;

namespace Housecat.Content.Clips;

/// <summary>A short loop for a screen. <c>./dev.sh clips</c> turns its drawing into the file that the game plays.
/// Where the system has no decoder for that, the game draws it as it plays.</summary>
/// <param name="Draw">Draws a page of 100 by 75 units, for a moment of the loop from 0 to 1.</param>
public sealed record ScreenClip(string Name, float Seconds, Action<Sketch, float> Draw)
{
    public const int Width = 320;
    public const int Height = 240;

    /// <summary>A player's clock runs fast: it shows a file of this rate at <see cref="ShownRate"/>.</summary>
    internal const int EncodedRate = 5;

    /// <summary>Frames a second.</summary>
    private const int ShownRate = 15;

    /// <summary>Every clip that is a public static property somewhere in the content.</summary>
    internal static IEnumerable<ScreenClip> All =>
        typeof(ScreenClip)
            .Assembly.GetTypes()
            .SelectMany(type => type.GetProperties(BindingFlags.Public | BindingFlags.Static))
            .Where(property => property.PropertyType == typeof(ScreenClip))
            .Select(property => (ScreenClip)property.GetValue(null)!);

    internal string FileName => $"{Name}.avif";

    internal int FrameCount => (int)MathF.Round(Seconds * ShownRate);

    /// <summary>A looping player. Show its <c>sharedTexture</c>, which is black until it plays.</summary>
    public AvifPlayer ToPlayer(bool playsAtOnce = true, ImageTexture? screen = null) =>
        new()
        {
            avifMediaAsset = Shared<AvifMediaAsset>.Get(Name, AvifPlayer.CanDecode ? Load : ToDrawing),
            sharedTexture = screen ?? NewScreen(),
            loopPlayback = true,
            playOnStart = playsAtOnce,
            decodingMaxThreads = 1,
        };

    /// <summary>A black texture that the players of any clips can take turns on.</summary>
    public static ImageTexture NewScreen()
    {
        var screen = new ImageTexture(Width, Height) { Wrap = TextureWrap.Clamp };
        screen.Pixels.Fill(Colour.Black);
        return screen;
    }

    internal ImageTexture Frame(int index) => Sketch.PaintAnew(Width, Height, page => DrawFrame(page, index));

    /// <summary>Plays like the file, and needs no decoder.</summary>
    internal AvifMediaAsset ToDrawing() =>
        new(
            Name,
            new DrawnFrames(
                Width,
                Height,
                FrameCount,
                duration: (float)FrameCount / EncodedRate,
                (index, screen) => Sketch.PaintOver(screen, page => DrawFrame(page, index))
            )
        );

    private void DrawFrame(Sketch page, int index) => Draw(page.Fill(Colour.Black), (float)index / FrameCount);

    private AvifMediaAsset Load()
    {
        using var file =
            typeof(ScreenClip).Assembly.GetManifestResourceStream(FileName)
            ?? throw new InvalidOperationException($"The clip {Name} has no file yet: run ./dev.sh clips {Name}");
        var bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        return new AvifMediaAsset(Name, bytes);
    }
}
