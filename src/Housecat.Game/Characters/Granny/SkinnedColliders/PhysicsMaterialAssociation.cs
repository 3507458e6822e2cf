using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Physics;

namespace Housecat.Game.Characters.Granny.SkinnedColliders;

/// <summary>How the parts of a skin that are drawn with one material collide.</summary>
public sealed record PhysicsMaterialAssociation(Material Material, PhysicsMaterial PhysicsMaterial);
