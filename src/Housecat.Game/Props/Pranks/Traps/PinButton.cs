using Housecat.Engine.Physics;

namespace Housecat.Game.Props.Pranks.Traps;

/// <summary>A drawing pin that reports who bumps into it.</summary>
public sealed class PinButton : CharacterToucher<PinButton>
{
    protected override void OnCollisionEnter(Collision collision) => Report(collision);
}
