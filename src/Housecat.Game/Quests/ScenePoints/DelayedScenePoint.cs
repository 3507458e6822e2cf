using Housecat.Engine.Routines;

namespace Housecat.Game.Quests.ScenePoints;

/// <summary>Applies its state a moment after it is asked to. Asking again restarts the wait.</summary>
public abstract class DelayedScenePoint : ScenePoint
{
    /// <summary>Seconds.</summary>
    internal float realizeDelay = 0.1f;

    private Routine? realizeCor;

    public sealed override void RealizeState()
    {
        realizeCor?.Stop();
        realizeCor = After(realizeDelay, Apply);
    }

    protected abstract void Apply();
}
