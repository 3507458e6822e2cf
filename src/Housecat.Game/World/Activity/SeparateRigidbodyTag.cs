using Housecat.Engine.Scenes;

namespace Housecat.Game.World.Activity;

/// <summary>A component whose object's rigid body is not put to sleep or woken with the prop around it.</summary>
public interface IKeepsOwnBody;

/// <summary>Marks a rigid body as no part of the prop around it: one that must stay kinematic, say.</summary>
public sealed class SeparateRigidbodyTag : Component, IKeepsOwnBody;
