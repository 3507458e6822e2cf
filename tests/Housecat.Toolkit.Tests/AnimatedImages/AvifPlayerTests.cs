/*
 * Plays a four-frame picture through AvifPlayer in a runtime stepped by hand, once from encoded
 * AVIF data and once from frames drawn on demand. Each frame has its own colour above and black
 * below, so two pixels tell which frame is up and whether it is upright. NextFrameOf waits for the
 * texture's version to rise, so the tests follow the player's writes and not the engine's frames.
 */
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Testing;
using Housecat.Toolkit.AnimatedImages;

namespace Housecat.Toolkit.Tests.AnimatedImages;

public sealed class AvifPlayerTests : IDisposable
{
    private const int Size = 32;

    /// <summary>
    /// The index here is the frame number that the tests expect. A new colour must differ from the
    /// others by more than IsNear forgives, or the first match would hide it.
    /// </summary>
    private static readonly Colour[] Tops =
    [
        Colour.White,
        Colour.Hex(0xD02020),
        Colour.Hex(0x20C040),
        Colour.Hex(0x2040E0),
    ];

    /// <summary>Each frame has its colour above and black below.</summary>
    private static readonly AvifMediaAsset Flags = new(
        "Flags",
        AvifEncoder.Encode(
            Tops.Select(top => ImageTexture.Generate(Size, Size, uv => uv.Y > 0.5f ? top : Colour.Black)),
            framesPerSecond: 6
        )
    );

    /// <summary>
    /// The same pictures and timing as Flags, but without the encoder: four frames at six a second
    /// last 4 / 6 s.
    /// </summary>
    private static readonly AvifMediaAsset DrawnFlags = new(
        "Drawn flags",
        new DrawnFrames(
            Size,
            Size,
            Tops.Length,
            duration: Tops.Length / 6f,
            (frame, into) =>
            {
                // Rows run from the bottom up, so the second half of the pixels is the upper half
                // of the picture: of 1024 pixels, those from 512 on take the colour.
                into.Pixels[(Size * Size / 2)..].Fill(Tops[frame]);
                into.Pixels[..(Size * Size / 2)].Fill(Colour.Black);
            }
        )
    );

    private readonly TestRuntime _test = new();

    public void Dispose() => _test.Dispose();

    /// <summary>
    /// Frame 3 comes twice before a loop goes on with 1. Without looping the last frame is still
    /// written again and again, or NextFrameOf would time out.
    /// </summary>
    [Theory]
    [InlineData(false, false, new[] { 1, 2, 3, 3, 3, 3 })]
    [InlineData(false, true, new[] { 1, 2, 3, 3, 1, 2 })]
    [InlineData(true, false, new[] { 1, 2, 3, 3, 3, 3 })]
    [InlineData(true, true, new[] { 1, 2, 3, 3, 1, 2 })]
    public void Frames_come_upright_and_in_order_from_the_second(bool areDrawn, bool loops, int[] expected)
    {
        var player = _test.Spawn(
            new AvifPlayer
            {
                avifMediaAsset = areDrawn ? DrawnFlags : Flags,
                playOnStart = true,
                loopPlayback = loops,
            }
        );

        // The selection is lazy, so it is this comparison that steps the runtime, by one write of
        // the player for each expected number.
        Assert.Equal(expected, expected.Select(_ => NextFrameOf(player)));
        Assert.Equal(4 / 6f, player.Duration, 0.001f);
        Assert.Equal(0, _test.AllocatedIn(12));
    }

    [Fact]
    public void It_pauses_seeks_and_restarts()
    {
        var screen = new ImageTexture(Size, Size);
        var player = _test.Spawn(new AvifPlayer { avifMediaAsset = Flags, sharedTexture = screen });
        _test.RunSeconds(1);
        // Without playOnStart nothing may be written, however long the runtime runs.
        Assert.Equal(0, screen.Version);

        // 0.7 of four frames is 2.8, which lies within frame 2, so the next one written is 3.
        player.CurrentTime = player.Duration * 0.7f;
        player.Play();
        Assert.Equal(3, NextFrameOf(player));
        player.Restart();
        Assert.Equal(1, NextFrameOf(player));

        player.Pause();
        _test.RunSeconds(1);
        // One write followed Play and one followed Restart; the paused second must add none.
        Assert.Equal(2, screen.Version);
    }

    [Fact]
    public void A_shared_texture_that_does_not_fit_is_replaced()
    {
        // This texture has the right size but the wrong kind, and the one below has the right kind
        // but the wrong size, so each meets a different check. The messages come in the order of
        // spawning.
        _test.Spawn(new AvifPlayer { avifMediaAsset = Flags, sharedTexture = new RenderTexture(Size, Size) });
        var player = _test.Spawn(
            new AvifPlayer
            {
                avifMediaAsset = Flags,
                sharedTexture = new ImageTexture(8, 8),
                playOnStart = true,
            }
        );

        // Playing goes on in a replacement: the pixels that this reads lie outside an 8 by 8
        // texture.
        Assert.Equal(1, NextFrameOf(player));
        Assert.Collection(
            _test.Messages,
            text => Assert.StartsWith("[AvifPlayer][Flags] Provided shared texture must be readable.", text),
            text => Assert.StartsWith("[AvifPlayer][Flags] Provided shared texture resolution must be equal", text)
        );
    }

    [Fact]
    public void Garbage_and_a_missing_file_are_logged_once_and_play_nothing()
    {
        // The cast wraps, as 7 * 37 = 259 becomes 3, which gives the same noise in every run.
        var garbage = _test.Spawn(
            new AvifPlayer
            {
                avifMediaAsset = new("Noise", [.. Enumerable.Range(0, 500).Select(i => (byte)(i * 37))]),
                playOnStart = true,
            }
        );
        _test.Spawn(
            new AvifPlayer
            {
                loadFromDataFolder = true,
                dataFolderPath = "none.avif",
                playOnStart = true,
            }
        );
        // A second of frames would show a message that is repeated each frame. The failures must
        // also be logged without an exception attached, or the test runtime would throw here.
        _test.RunSeconds(1);

        Assert.Null(garbage.OutputTexture);
        Assert.Collection(
            _test.Messages,
            text => Assert.StartsWith("[AvifPlayer][Noise] Failed to parse image: ", text),
            text => Assert.StartsWith("[AvifPlayer][none.avif] Failed to parse image: ", text)
        );
    }

    [Theory]
    [InlineData("0.11.1", true)]
    [InlineData("1.2.1", true)]
    [InlineData("0.9.3", false)]
    [InlineData("2.0.0", false)]
    [InlineData("odd", false)]
    public void Only_known_versions_of_the_library_are_used(string version, bool isKnown) =>
        Assert.Equal(isKnown, LibAVIF.LayoutOf(version) != AvifLayout.Unknown);

    private int NextFrameOf(AvifPlayer player)
    {
        // The version is read before any frame runs, so only a later write ends the wait. The
        // texture is held as well, so a player that changed to another one meanwhile would time
        // out.
        var (screen, version) = (player.OutputTexture!, player.OutputTexture!.Version);
        _test.RunUntil(() => screen.Version > version, withinSeconds: 1);
        Assert.True(IsNear(Colour.Black, screen.GetPixel(16, 4)));
        // Row 28 lies in the coloured half and row 4, checked above, in the black one. A colour
        // that matches none gives -1, which fails the caller's comparison.
        return Array.FindIndex(Tops, top => IsNear(top, screen.GetPixel(16, 28)));
    }

    /// <summary>
    /// The distance spans all four channels together, with some room for what encoding does to a
    /// colour.
    /// </summary>
    private static bool IsNear(Colour a, Colour b) => Vector4.Distance((Vector4)a, (Vector4)b) < 0.04f;
}
