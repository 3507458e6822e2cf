using Housecat.Engine.Physics;

namespace Housecat.Game.Props.Pranks.Traps;

/// <summary>A peel that reports the characters who step on it.</summary>
public sealed class Banana : CharacterToucher<Banana>
{
    protected override void OnCollisionEnter(Collision collision) => Report(collision);
}
