using Housecat.Game.World.Speed;

namespace Housecat.Game.Props.Ponds;

/// <summary>A thing that makes ripples, at its speedometer's place.</summary>
/// <param name="ElementRadius">As a share of the pond's side.</param>
public sealed record WaterPondElement(Speedometer Speedometer, float ElementRadius);
