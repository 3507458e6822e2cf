using Housecat.Engine;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Startup;

/// <summary>Sets the frame rate, with exactly one physics step to a frame.</summary>
public sealed class ApplicationConfigurator : Component
{
    private const int FullFrameRate = 60;
    private const int ReducedFrameRate = 30;

    public static void SetFPS(bool maximum)
    {
        var clock = Runtime.Current.Time;
        clock.TargetFrameRate = maximum ? FullFrameRate : ReducedFrameRate;
        clock.FixedDeltaTime = clock.MaximumDeltaTime = 1f / clock.TargetFrameRate;
    }

    protected override void OnWake() => SetFPS(maximum: true);
}
