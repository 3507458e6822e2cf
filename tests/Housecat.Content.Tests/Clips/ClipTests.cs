/*
 * Plays each clip to its middle frame in a test runtime, then checks both when that frame came and
 * how it looks against the drawing it was made from. This catches a clip that was not made again
 * after its drawing changed.
 */
using Housecat.Content.Clips;
using Housecat.Content.Locations.Tutorial;
using Housecat.Testing;

namespace Housecat.Content.Tests.Clips;

public class ClipTests
{
    public static TheoryData<string, bool> Players
    {
        get
        {
            var players = new TheoryData<string, bool>();
            foreach (var clip in ScreenClip.All)
                players.Add(clip.Name, false);
            // One clip is played a second time with its drawing as the player's asset, to test the
            // way that needs no decoder.
            players.Add(nameof(LessonClips.WalkLesson), true);
            return players;
        }
    }

    [Theory]
    [MemberData(nameof(Players))]
    public void A_clip_plays_its_present_drawing_at_its_true_speed(string name, bool hasNoDecoder)
    {
        using var test = new TestRuntime();
        var clip = ScreenClip.All.Single(clip => clip.Name == name);
        var player = clip.ToPlayer();
        if (hasNoDecoder)
            player.avifMediaAsset = clip.ToDrawing();
        test.Spawn(player);
        // In a clip of 100 frames and 4 seconds, this is frame 50, due at 2 seconds.
        var frame = clip.FrameCount / 2;

        var seconds = test.RunUntil(() => player.OutputTexture!.Version == frame, withinSeconds: clip.Seconds);

        Assert.Equal(clip.Seconds / 2, seconds, tolerance: 0.1f);
        // The error is the mean difference of the bytes: differences of 2 and 6 give 4, which is
        // already too much.
        var error = clip.Frame(frame)
            .Bytes.ToArray()
            .Zip(player.OutputTexture!.Bytes.ToArray(), (a, b) => Math.Abs(a - b))
            .Average();
        Assert.True(error < 4, $"{name} is {error:0.0} levels from its drawing: run ./dev.sh clips {name}");
    }
}
