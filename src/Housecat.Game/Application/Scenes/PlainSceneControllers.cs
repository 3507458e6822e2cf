/*
 * Gives four scenes controller types of their own, with the behaviour of SceneController
 * unchanged.
 */
namespace Housecat.Game.Application.Scenes;

public sealed class ButcherShopSceneController : SceneController;

public sealed class GrannyGarageSceneController : SceneController;

public sealed class SecretRoomSceneController : SceneController;

public sealed class WardrobeSceneController : SceneController;
