using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Scenes;

namespace Housecat.Game.World.Animations;

/// <summary>Starts its animator at a random point of the cycle, so that like things don't move in step.</summary>
public sealed class CycleOffsetSetter : Behaviour
{
    public const string Parameter = "CycleOffset";

    protected override void OnStart() => Require<Animator>().SetFloat(Parameter, Random.Range(0f, 1f));
}
