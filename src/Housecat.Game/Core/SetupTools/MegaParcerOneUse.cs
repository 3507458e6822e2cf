/*
 * Holds no code of its own and serves only as a type to put on an object.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Core.SetupTools;

public sealed class MegaParcerOneUse : Component;
