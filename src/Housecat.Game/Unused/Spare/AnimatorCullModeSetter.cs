using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>Lets its object's animator rest while unseen, once it has had a second to strike its first pose.</summary>
public sealed class AnimatorCullModeSetter : Behaviour
{
    private const float Delay = 1f;

    protected override void OnStart() => After(Delay, () => Require<Animator>().IsCulledWhenUnseen = true);
}
