using Housecat.Content.Clips;
using Housecat.Testing;

namespace Housecat.Content.Tests.Clips;

public class ClipTests
{
    public static TheoryData<string> Names => [.. ScreenClip.All.Select(clip => clip.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void A_clip_plays_its_present_drawing_at_its_true_speed(string name)
    {
        using var test = new TestRuntime();
        var clip = ScreenClip.All.Single(clip => clip.Name == name);
        var player = test.Spawn(clip.ToPlayer());
        var frame = clip.FrameCount / 2;

        var seconds = test.RunUntil(() => player.OutputTexture!.Version == frame, withinSeconds: clip.Seconds);

        Assert.Equal(clip.Seconds / 2, seconds, tolerance: 0.1f);
        var error = clip.Frame(frame)
            .Bytes.ToArray()
            .Zip(player.OutputTexture!.Bytes.ToArray(), (a, b) => Math.Abs(a - b))
            .Average();
        Assert.True(error < 4, $"{name} is {error:0.0} levels from its drawing: run ./dev.sh clips {name}");
    }
}
