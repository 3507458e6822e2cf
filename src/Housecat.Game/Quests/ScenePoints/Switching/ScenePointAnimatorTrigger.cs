/*
 * Sets the trigger directly inside RealizeState, with no delay, on each animator found by tag in
 * Init.
 */
using Housecat.Engine.Animation.StateMachines;

namespace Housecat.Game.Quests.ScenePoints.Switching;

/// <summary>In any state but 0, sets a trigger on tagged animators.</summary>
public sealed class ScenePointAnimatorTrigger : ScenePoint
{
    internal Type[] Tags = [];
    internal string TriggerName = "";

    private List<Animator> _animators = [];

    public override void Init() => _animators = SceneLookups.Tagged<Animator>(Tags);

    public override void RealizeState()
    {
        Log.Info($"{nameof(ScenePointAnimatorTrigger)}: {SceneObject.Name} StateIndex {StateIndex}");
        if (StateIndex == 0)
            return;

        foreach (var animator in _animators)
        {
            animator.SetTrigger(TriggerName);
            // Has to come after SetTrigger: during a load it runs the animator on by 10 seconds,
            // which carries it past the animation just triggered.
            SkipIfRestoring(animator);
        }
    }
}
