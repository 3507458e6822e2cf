using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>Offers the collector a moment between frames, so that it seldom needs one inside a frame.</summary>
public sealed class GarbageCollectionService : Behaviour
{
    internal int maxFramesWithoutCollecting = 72;

    private int _framesSinceLastCollection;

    protected override void OnWake() => Log.Info("Attempt to set GarbageCollector to Manual");

    protected override void OnFrameEnd()
    {
        if (++_framesSinceLastCollection < maxFramesWithoutCollecting)
            return;

        // The youngest generation only, and only if the collector finds it worth while.
        GC.Collect(0, GCCollectionMode.Optimized, blocking: false);
        _framesSinceLastCollection = 0;
    }
}
