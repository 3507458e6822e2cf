using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.Grabbing;

/// <summary>A part of a prop that keeps its layer while the prop is held.</summary>
public sealed class StableGrabLayerTag : Component;

/// <summary>A body of a prop that stays as kinematic or dynamic as it is while the prop is held.</summary>
public sealed class StableGrabPhysicTag : Component;

/// <summary>A prop that is drawn among the scenery, not over it, while it is held inside a dynamic paw zone.</summary>
public sealed class DynamicZoneAffectedTag : Component;
