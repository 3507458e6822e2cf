using Housecat.Engine.Animation.Clips;

namespace Housecat.Engine.Animation.StateMachines;

/// <summary>A named motion in a layer, with the ways out of it.</summary>
public sealed class AnimatorState
{
    internal AnimatorState(string name, Motion? motion) => (Name, Hash, Motion) = (name, name, motion);

    public string Name { get; }

    internal NameHash Hash { get; }
    internal Motion? Motion { get; }
    internal NameHash Tag { get; private set; }
    internal float Speed { get; private set; } = 1;
    internal NameHash? SpeedParameter { get; private set; }
    internal float CycleOffset { get; private set; }
    internal NameHash? CycleOffsetParameter { get; private set; }
    internal NameHash? TimeParameter { get; private set; }
    internal List<AnimatorTransition> Transitions { get; } = [];
    internal List<Func<StateBehaviour>> Behaviours { get; } = [];

    public AnimatorState Tagged(NameHash tag)
    {
        Tag = tag;
        return this;
    }

    public AnimatorState AtSpeed(float speed)
    {
        Speed = speed;
        return this;
    }

    /// <summary>Multiplies the speed by a parameter.</summary>
    public AnimatorState SpeedFrom(string parameter)
    {
        SpeedParameter = parameter;
        return this;
    }

    /// <summary>Shifts the motion by a part of its length.</summary>
    public AnimatorState OffsetBy(float cycles)
    {
        CycleOffset = cycles;
        return this;
    }

    public AnimatorState OffsetFrom(string parameter)
    {
        CycleOffsetParameter = parameter;
        return this;
    }

    /// <summary>Takes the phase from a parameter instead of the clock.</summary>
    public AnimatorState ScrubbedBy(string parameter)
    {
        TimeParameter = parameter;
        return this;
    }

    /// <summary>Gives every animator its own <typeparamref name="T"/> for this state.</summary>
    public AnimatorState With<T>()
        where T : StateBehaviour, new()
    {
        Behaviours.Add(() => new T());
        return this;
    }

    /// <summary>Adds a transition. With no condition it is taken when the motion ends.</summary>
    /// <param name="fade">Seconds.</param>
    public AnimatorTransition To(AnimatorState state, float fade = AnimatorTransition.DefaultFade)
    {
        Transitions.Add(new AnimatorTransition(state, fade));
        return Transitions[^1];
    }
}
