using Housecat.Engine.Routines;

namespace Housecat.Engine.Scenes;

/// <summary>A requested scene load.</summary>
public sealed class SceneLoad(string sceneName) : IWaitable
{
    public string SceneName => sceneName;

    /// <summary>Clear it to hold the load back.</summary>
    public bool IsAllowed { get; set; } = true;

    /// <summary>The scene was loaded, or a later request took this one's place.</summary>
    public bool IsDone { get; internal set; }
}
