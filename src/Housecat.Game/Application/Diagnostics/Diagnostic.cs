/*
 * Passes messages to the device log at debug priority while IsActive is true, and drops them
 * otherwise. Activate opens this gate and the start of a scene load closes it.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;

namespace Housecat.Game.Application.Diagnostics;

/// <summary>A log that is silent until it is activated, and again from the next scene load.</summary>
public sealed class Diagnostic : Component
{
    public const string Tag = "Veskarn";

    public bool IsActive { get; private set; }

    public void Construct(SceneLoadingService sceneLoadingService) =>
        sceneLoadingService.OnStartSceneLoading += DisableDiagnostic;

    public void Activate()
    {
        IsActive = true;
        // Must follow the line above, since Log drops what it gets while the flag is off.
        Log("----Diagnostic activated----");
    }

    public void DisableDiagnostic() => IsActive = false;

    public new void Log(string message)
    {
        if (IsActive)
            AndroidNativeLogger.LogLongMessage(Tag, message, LogPriority.DEBUG);
    }

    public new void Log<T>(string message)
    {
        // Tested here as well as in the other overload, so that the prefixed string is not built
        // while the log is silent.
        if (IsActive)
            Log($"[{typeof(T).Name}] {message}");
    }

    [Uncalled]
    public void LogWarning(string message) => Log(message);

    [Uncalled]
    public void LogError(string message) => Log(message);
}
