using Housecat.Engine.Scenes;

namespace Housecat.Game.Application.Services;

// The services of a headset's control scheme. A desktop has no such hardware, so they have nothing to do.

public sealed class HMDControllerTracker : Component, IGlobalInitializable
{
    [Uncalled]
    public bool IsInGame => true;

    public void OnInitialize() { }
}

public sealed class VRInputSystem : Component, IGlobalInitializable
{
    public void OnInitialize() { }
}

public sealed class HapticService : Component
{
    public void PlayLoadingHit() { }
}

/// <summary>The headset's pause. The pause screen belongs to each scene.</summary>
public sealed class PauseService : Component, IGlobalInitializable
{
    public void OnInitialize() { }
}
