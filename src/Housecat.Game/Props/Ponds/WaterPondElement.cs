using Housecat.Game.World.Speed;

namespace Housecat.Game.Props.Ponds;

/// <summary>A thing that makes ripples, at its speedometer's place.</summary>
/// <param name="ElementRadius">As a share of the pond's side.</param>
/// <param name="Height">Metres that it stands above its speedometer.</param>
public sealed record WaterPondElement(Speedometer Speedometer, float ElementRadius, float Height = 0f);
