/*
 * Holds no state or behaviour, so only its presence tells anything.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Breaking;

public sealed class Cutable : Component;
