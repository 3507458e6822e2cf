/*
 * Remembers a box collider's flat shape after TireInflator has reshaped the box.
 */
namespace Housecat.Game.Props.Cars.Tyres;

public readonly record struct ColliderParams(Vector3 Centre, Vector3 Size);
