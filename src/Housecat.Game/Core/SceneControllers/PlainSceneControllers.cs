/*
 * Gives several scenes a controller type of their own; none adds anything to SceneController, so a
 * change to the base reaches them all.
 */
namespace Housecat.Game.Core.SceneControllers;

public sealed class ButcherShopSceneController : SceneController;

public sealed class GrannyGarageSceneController : SceneController;

public sealed class SecretRoomSceneController : SceneController;

public sealed class VoidSceneController : SceneController;

public sealed class WardrobeSceneController : SceneController;
