using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Claws;

/// <summary>Claws leave lines on it. It goes on a body's object, or on that of each collider without a body.</summary>
public sealed class ClawDrawableMarker : Component;

/// <summary>Claws leave scars on the character's body here.</summary>
public sealed class BodyClawMarker : Component;

/// <summary>Claws leave scars on the character's head here.</summary>
public sealed class HeadClawMarker : Component;
