/*
 * Pairs a centre with a size as an immutable value, compared by content.
 */
namespace Housecat.Game.Machines.Tyres;

public readonly record struct ColliderParams(Vector3 Centre, Vector3 Size);
