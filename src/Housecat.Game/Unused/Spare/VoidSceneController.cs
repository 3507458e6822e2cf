/*
 * Adds no members of its own to what SceneController provides.
 */
using Housecat.Game.Application.Scenes;

namespace Housecat.Game.Unused.Spare;

public sealed class VoidSceneController : SceneController;
