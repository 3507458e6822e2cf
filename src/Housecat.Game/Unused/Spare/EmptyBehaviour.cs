using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>Does nothing itself: a host for routines on any object.</summary>
public sealed class EmptyBehaviour : Behaviour;
