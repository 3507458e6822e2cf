using Housecat.Engine.Scenes;
using Housecat.Game.Application.Services;

namespace Housecat.Game.Unused.Headset;

// What a headset's control scheme asks for. Without such hardware they have nothing to do.

public sealed class HMDControllerTracker : Component, IGlobalInitializable
{
    public bool IsInGame => true;

    public void OnInitialize() { }
}

public sealed class VRInputSystem : Component, IGlobalInitializable
{
    public void OnInitialize() { }
}

/// <summary>The headset's pause. The pause screen belongs to each scene.</summary>
public sealed class PauseService : Component, IGlobalInitializable
{
    public void OnInitialize() { }
}
