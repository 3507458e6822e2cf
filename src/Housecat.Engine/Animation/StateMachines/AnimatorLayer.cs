using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.Playback;

namespace Housecat.Engine.Animation.StateMachines;

/// <summary>One state machine of a graph. It starts in its first state.</summary>
public sealed class AnimatorLayer
{
    internal AnimatorLayer(string name, float weight, BoneMask? mask, bool hasIkPass) =>
        (Name, Weight, Mask, HasIkPass) = (name, weight, mask, hasIkPass);

    public string Name { get; }

    internal float Weight { get; }
    internal BoneMask? Mask { get; }
    internal bool HasIkPass { get; }
    internal List<AnimatorState> States { get; } = [];
    internal List<AnimatorTransition> FromAnyState { get; } = [];

    /// <summary>Adds a state named after its clip.</summary>
    public AnimatorState State(Clip clip) => State(clip.Name, clip);

    /// <summary>Adds a state; one without a motion lets the layers below show.</summary>
    public AnimatorState State(string name, Motion? motion = null)
    {
        States.Add(new AnimatorState(name, motion));
        return States[^1];
    }

    /// <summary>
    /// A transition from every state. Only a trigger makes it restart the state that is already playing.
    /// </summary>
    public AnimatorTransition AnyTo(AnimatorState state, float fade = AnimatorTransition.DefaultFade)
    {
        FromAnyState.Add(new AnimatorTransition(state, fade));
        return FromAnyState[^1];
    }

    internal AnimatorState? Find(NameHash name)
    {
        foreach (var state in States)
        {
            if (state.Hash == name)
                return state;
        }
        return null;
    }
}
