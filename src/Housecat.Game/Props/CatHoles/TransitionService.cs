/*
 * Gathers the spawn points, transition actions, player manipulator and controller of a scene as it
 * is entered, and lets go of them as it is left. An action's event leads either to GoToScene,
 * which fades through the scene's controller, or to TeleportHandler, which moves the cat within
 * the scene. The two scene types outlive each scene: leaving copies the current type to the
 * previous one, and after the next entry the spawn point is chosen by it. EnterScene must
 * therefore have filled the lists before OnSceneEntered runs.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Movement;

namespace Housecat.Game.Props.CatHoles;

/// <summary>
/// Carries out the scene's transitions, and starts the cat at the spawn point for the scene it came from.
/// </summary>
public sealed class TransitionService : SceneBoundService
{
    /// <summary>Seconds.</summary>
    private const float TeleportFadeTime = 0.5f;

    /// <summary>As the scenes' controllers name them.</summary>
    public SceneType CurrentSceneType { get; private set; } = SceneType.SplashScene;

    public SceneType PreviousSceneType { get; private set; } = SceneType.SplashScene;

    public List<SpawnPoint> SpawnPoints { get; } = [];

    public List<TransitionAction> TransitionActions { get; } = [];

    public PlayerTransformManipulator? PlayerTransformManipulator { get; private set; }

    public SceneController? SceneController { get; private set; }

    public void GoToScene(SceneType type) => SceneController?.FadeToLoadScene(type);

    public void TeleportHandler(Transform target) => Teleport(target, withFade: true);

    /// <summary>Without a fitting point, the cat stays where the scene put it.</summary>
    public void TeleportPlayerToSpawnPoint()
    {
        // A point for the scene just left comes first, and one marked None serves for arrivals
        // from anywhere else.
        if ((PointFrom(PreviousSceneType) ?? PointFrom(SceneType.None)) is { } start)
            Teleport(start.Transform, withFade: false);
    }

    protected override void EnterScene()
    {
        Scene.FindAll(SpawnPoints);
        Scene.FindAll(TransitionActions);
        PlayerTransformManipulator = Scene.Find<PlayerTransformManipulator>();
        SceneController = Scene.Find<SceneController>();
        // A scene without a controller takes its type from the loading service.
        CurrentSceneType = SceneController?.ThisSceneType ?? _sceneLoadingService.CurrentSceneType;
        foreach (var action in TransitionActions)
        {
            action.OnSceneTransitionActivated += GoToScene;
            action.OnTeleportTransitionActivated += TeleportHandler;
        }
    }

    protected override void OnSceneEntered() => TeleportPlayerToSpawnPoint();

    protected override void LeaveScene()
    {
        // Kept now, because the next EnterScene overwrites CurrentSceneType.
        PreviousSceneType = CurrentSceneType;
        // The handlers must come off before the list is cleared, as the list is what tells which
        // actions have them.
        foreach (var action in TransitionActions)
        {
            action.OnSceneTransitionActivated -= GoToScene;
            action.OnTeleportTransitionActivated -= TeleportHandler;
        }

        SpawnPoints.Clear();
        TransitionActions.Clear();
        PlayerTransformManipulator = null;
        SceneController = null;
    }

    /// <summary>
    /// If several points name the same scene, the last in the list wins.
    /// </summary>
    private SpawnPoint? PointFrom(SceneType scene) => SpawnPoints.FindLast(point => point.SpawnFromScene == scene);

    private void Teleport(Transform target, bool withFade) =>
        PlayerTransformManipulator?.TeleportTo(target, 0f, false, withFade, TeleportFadeTime);
}
