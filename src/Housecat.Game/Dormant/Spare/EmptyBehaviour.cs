using Housecat.Engine.Scenes;

namespace Housecat.Game.Dormant.Spare;

/// <summary>Does nothing itself: a host for routines on any object.</summary>
public sealed class EmptyBehaviour : Behaviour;
