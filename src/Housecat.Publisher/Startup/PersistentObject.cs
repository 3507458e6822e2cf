using Housecat.Engine;
using Housecat.Engine.Scenes;

namespace Housecat.Publisher.Startup;

/// <summary>Makes the objects that the SDK's routines run on, which outlive every scene.</summary>
internal static class PersistentObject
{
    public static T Create<T>(string name)
        where T : Component, new()
    {
        var sceneObject = new SceneObject(name);
        var component = sceneObject.Add<T>();
        Runtime.Current.Scenes.Keep(sceneObject);
        return component;
    }
}
