using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Authoring;

/// <summary>Shows in the log that a call has reached the whole-body cat.</summary>
public sealed class SharedPlayerTest : Component
{
    public void Test() => Log.Info("SharedPlayerTest.Test()");
}
