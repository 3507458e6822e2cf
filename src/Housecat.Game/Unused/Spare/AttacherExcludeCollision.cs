using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Attachers.AddOns;

namespace Housecat.Game.Unused.Spare;

/// <summary>Keeps a seated articulated key from colliding with the colliders around its lock.</summary>
public sealed class AttacherExcludeCollision : KeyCollisionExcluder<ArticulationAttacher>;
