namespace Housecat.Engine.Animation.Playback;

/// <summary>The clock that clips play by.</summary>
public enum AnimationUpdate
{
    Frame,
    PhysicsStep,

    /// <summary>Every frame in real time, for menus that move while the game is paused.</summary>
    UnscaledTime,
}
