/*
 * Writes "name event" into a list for each turn in a component's life, such as "lamp wake". Tests
 * hand several probes the same list to see the order across objects.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Tests.Scenes;

/// <summary>Writes down each turn of its life.</summary>
internal class Probe : Behaviour
{
    public List<string> Diary = [];

    /// <summary>
    /// Not an override: the engine calls it to inject the runtime, before waking.
    /// </summary>
    public void Construct(Runtime runtime) => Note("inject");

    protected override void OnWake() => Note("wake");

    protected override void OnEnable() => Note("enable");

    protected override void OnStart() => Note("start");

    protected override void OnDisable() => Note("disable");

    protected override void OnDestroy() => Note("destroy");

    private void Note(string what) => Diary.Add($"{SceneObject.Name} {what}");
}
