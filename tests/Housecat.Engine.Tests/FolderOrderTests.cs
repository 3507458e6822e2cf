/*
 * Guards the layering of Housecat.Engine: a folder may use those listed before it, not those
 * after. FolderOrder finds the breaches, and the test compares them with the agreed exceptions.
 * The match is exact, so a new breach fails, and so does an exception that no longer occurs.
 */
using Housecat.Testing;

namespace Housecat.Engine.Tests;

/// <summary>Each folder of Housecat.Engine can be read after those before it.</summary>
public sealed class FolderOrderTests
{
    /// <summary>
    /// The project comes first, then its folders from the lowest up. Position is the rule: Audio
    /// may use Physics, but Physics may not use Audio. Moving a name changes what counts as a
    /// breach.
    /// </summary>
    private static readonly FolderOrder Order = new(
        "Housecat.Engine",
        "Maths",
        "Logging",
        "Storage",
        "Timing",
        "Routines",
        "Jobs",
        "Input",
        "Scenes",
        "Injection",
        "Tweening",
        "Graphics",
        "Physics",
        "Navigation",
        "Audio",
        "Particles",
        "Animation",
        "UI"
    );

    /// <summary>What is better left as it is: a class, the later folders that it uses, and why.</summary>
    private static readonly (string Class, string[] Folders, string Reason)[] Exceptions =
    [
        ("Timing/FrameLoop", ["Routines", "Scenes"], "It calls them all, in the order of a frame."),
        ("Routines/Routine", ["Scenes"], "It stops with the component that runs it."),
        ("Routines/RoutineScheduler", ["Scenes"], "The same."),
        (
            "Scenes/Component",
            ["Audio", "Graphics", "Navigation", "Physics", "Tweening", "UI"],
            "Through it everybody reaches the systems."
        ),
        ("Scenes/Behaviour", ["Physics"], "It hears of what its object touches."),
        ("Scenes/Lifecycle", ["Injection"], "An object is injected before it wakes."),
        ("Scenes/Scene", ["Injection"], "The same."),
        ("Scenes/SceneObject", ["Injection"], "The same."),
    ];

    /// <summary>
    /// An exception becomes one line per folder, such as "Timing/FrameLoop uses Routines" and
    /// "Timing/FrameLoop uses Scenes". Both sides are compared place by place, so the expected
    /// lines are sorted to match FindBreaches. The reasons are for readers and take no part.
    /// </summary>
    [Fact]
    public void No_folder_uses_a_later_one() =>
        Assert.Equal(
            Exceptions.SelectMany(left => left.Folders.Select(folder => $"{left.Class} uses {folder}")).Order(),
            Order.FindBreaches()
        );
}
