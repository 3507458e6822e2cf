/*
 * Describes one way into a state: where it leads, how long the fade lasts and which parameter
 * tests must all pass. The On and When methods add tests and return the transition, so calls can
 * be chained. PlayingLayer asks IsDue, then cross-fades to Target and hands Trigger back for the
 * animator to clear.
 */
namespace Housecat.Engine.Animation.StateMachines;

/// <summary>A cross-fade to a state that starts when all its conditions hold.</summary>
public sealed class AnimatorTransition
{
    internal const float DefaultFade = 0.2f;

    private readonly List<(NameHash Parameter, Func<float, bool> Holds)> _conditions = [];

    internal AnimatorTransition(AnimatorState target, float fade) => (Target, Fade) = (target, fade);

    internal AnimatorState Target { get; }
    internal float Fade { get; }

    /// <summary>Used up when the transition is taken.</summary>
    internal NameHash? Trigger { get; private set; }

    public AnimatorTransition OnTrigger(NameHash trigger)
    {
        Trigger = trigger;
        return When(trigger);
    }

    /// <summary>
    /// Reads as (actual != 0) == value, so a flag that was never set counts as false.
    /// </summary>
    public AnimatorTransition When(NameHash flag, bool value = true) => Add(flag, actual => actual != 0 == value);

    public AnimatorTransition WhenAbove(NameHash parameter, float value) => Add(parameter, actual => actual > value);

    public AnimatorTransition WhenBelow(NameHash parameter, float value) => Add(parameter, actual => actual < value);

    /// <summary>
    /// The absolute time lets a motion that runs backwards end too, at -1.
    /// </summary>
    internal bool IsDue(Dictionary<int, float> parameters, double stateTime)
    {
        // One without conditions waits for the motion to play through.
        if (_conditions.Count == 0 && Math.Abs(stateTime) < 1)
            return false;
        foreach (var (parameter, holds) in _conditions)
        {
            if (!holds(parameters.GetValueOrDefault(parameter.Value)))
                return false;
        }
        return true;
    }

    private AnimatorTransition Add(NameHash parameter, Func<float, bool> holds)
    {
        _conditions.Add((parameter, holds));
        return this;
    }
}
