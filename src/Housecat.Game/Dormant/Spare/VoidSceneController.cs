/*
 * Adds nothing to its base, the SceneController of Application.Scenes rather than
 * Core.SceneControllers.
 */
using Housecat.Game.Application.Scenes;

namespace Housecat.Game.Dormant.Spare;

public sealed class VoidSceneController : SceneController;
