namespace Housecat.Engine.Tweening;

/// <summary>When a tween advances.</summary>
public enum TweenPhase
{
    Frame,
    Late,
    PhysicsStep,

    /// <summary>Only through <see cref="Tween.Advance"/>.</summary>
    Manual,
}
