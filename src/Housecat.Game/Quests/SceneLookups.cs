using Housecat.Engine;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Quests;

/// <summary>
/// How quests, which outlive scenes, find their objects in the loaded one. Objects without a <c>T</c> are passed over.
/// </summary>
internal static class SceneLookups
{
    public static List<T> Tagged<T>(IEnumerable<Type> tags, bool includeInactive = false)
        where T : class =>
        [.. Utilities.FindObjectsByTag(tags, includeInactive).Select(found => found.Get<T>()).OfType<T>()];

    public static T? FirstTagged<T>(Type tag, bool includeInactive = false)
        where T : class => Utilities.FindObjectByTag(tag, includeInactive)?.Get<T>();

    public static List<T> Named<T>(ICollection<string> names, bool includeInactive = false)
        where T : Component =>
        [.. Runtime.Current.Scene.FindAll<T>(includeInactive).Where(found => names.Contains(found.SceneObject.Name))];
}
