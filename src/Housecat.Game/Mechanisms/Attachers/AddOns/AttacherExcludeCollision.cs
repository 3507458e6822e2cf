namespace Housecat.Game.Mechanisms.Attachers.AddOns;

/// <summary>Keeps a seated articulated key from colliding with the colliders around its lock.</summary>
public sealed class AttacherExcludeCollision : KeyCollisionExcluder<ArticulationAttacher>;
