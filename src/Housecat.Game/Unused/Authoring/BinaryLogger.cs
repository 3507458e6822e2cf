/*
 * Looks up the bound BaseLoggerProxy instances whenever a scene has finished loading, and in each
 * late frame logs and empties those that were written to. Construct must come first: it supplies
 * the container for that search and subscribes to the loading event, which OnDestroy undoes.
 */
using Housecat.Engine.Injection;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Diagnostics;
using Housecat.Game.Application.Scenes;

namespace Housecat.Game.Unused.Authoring;

/// <summary>Dumps each record written in a frame to the device log, as one line of hexadecimal.</summary>
public sealed class BinaryLogger : Behaviour
{
    private SceneLoadingService _sceneLoadingService;
    private Container _container;
    private BaseLoggerProxy[] _loggers = [];

    public static new void Log(string data) =>
        AndroidNativeLogger.LogLongMessage(Diagnostic.Tag, data, LogPriority.DEBUG);

    public void Construct(SceneLoadingService sceneLoadingService, Container container)
    {
        _sceneLoadingService = sceneLoadingService;
        _container = container;
        sceneLoadingService.OnEndSceneLoading += OnEndSceneLoading;
    }

    protected override void OnLateFrame()
    {
        foreach (var logger in _loggers)
        {
            if (!logger.WasWritten)
                continue;

            Log(logger.GetWrittenData());
            // Has to follow GetWrittenData, because it empties the stream. It also clears
            // WasWritten, so an idle proxy isn't logged again in the next frame.
            logger.EndWrite();
        }
    }

    protected override void OnDestroy() => _sceneLoadingService.OnEndSceneLoading -= OnEndSceneLoading;

    /// <summary>
    /// Replaces the whole list, so a proxy bound after this moment isn't dumped until another load
    /// has ended.
    /// </summary>
    private void OnEndSceneLoading() => _loggers = _container.ResolveAll<BaseLoggerProxy>();
}
