using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Injection;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.Progress;

namespace Housecat.Game.Quests.ScenePoints;

/// <summary>
/// Remembers one lasting change to a scene, and makes it again after every load. Its object's name is its key in the
/// save.
/// </summary>
public abstract class ScenePoint : Behaviour
{
    /// <summary>0 is the scene as authored and 1 the change made; some kinds know more.</summary>
    public int StateIndex;

    /// <summary>Seconds, and longer than any animation that a point starts.</summary>
    private const float LongestAnimation = 10f;

    [Inject]
    protected SceneLoadingService _sceneLoadingService;
    private SaveLoadProgressService _saveLoadProgressService;

    public void Construct(SaveLoadProgressService saveLoadProgressService) =>
        _saveLoadProgressService = saveLoadProgressService;

    /// <summary>Its scene has loaded: look its objects up.</summary>
    public abstract void Init();

    /// <summary>Its scene is about to go, so nothing that is still waiting may act on it.</summary>
    public virtual void EraseData() => StopAllRoutines();

    /// <summary>Applies <see cref="StateIndex"/> to the scene.</summary>
    public abstract void RealizeState();

    /// <summary>Saves at once, and leaves the scene alone.</summary>
    public void ChangeState(int stateIndex)
    {
        StateIndex = stateIndex;
        _saveLoadProgressService.SaveProgress();
    }

    [Uncalled]
    public void RealChangeState(int stateIndex)
    {
        ChangeState(stateIndex);
        RealizeState();
    }

    /// <summary>After a load, whatever the animator has just been told to do was done long ago.</summary>
    private protected void SkipIfRestoring(Animator animator)
    {
        if (_sceneLoadingService.IsSettling)
            animator.Evaluate(LongestAnimation);
    }
}
