/*
 * Holds the game's folders to one reading order, in which a class may use its own folder and
 * earlier ones. Order lists the folders and finds the uses that go against it, and the test
 * compares these with the ones that Exceptions allows.
 */
using Housecat.Testing;

namespace Housecat.Game.Tests;

/// <summary>Each folder of Housecat.Game can be read after those before it.</summary>
public sealed class FolderOrderTests
{
    /// <summary>
    /// The position in this list is the rule: Props may use Cat, but Mouth in Cat needs an
    /// exception to use Props. Characters/Anatomy has a place of its own before Props, while the
    /// rest of Characters comes after Events.
    /// </summary>
    private static readonly FolderOrder Order = new(
        "Housecat.Game",
        "Application",
        "World",
        "Sound",
        "Interaction",
        "Cat",
        "Characters/Anatomy",
        "Props",
        "Events",
        "Characters",
        "Quests",
        "Offers",
        "Hud",
        "Batching",
        "Startup",
        "Unused"
    );

    /// <summary>What is better left as it is: a class, the later folder that it uses, and why.</summary>
    private static readonly (string Class, string Folder, string Reason)[] Exceptions =
    [
        ("Application/Scenes/Fader", "Sound", "The dark takes the sound with it."),
        ("Application/Scenes/SceneController", "Sound", "A scene that ends falls silent."),
        ("World/Surfaces/SurfaceMarker", "Cat", "It is where paws and things meet, and says which paw it was."),
        ("World/Surfaces/PawSlots", "Cat", "The same."),
        ("World/Surfaces/SurfaceMarker", "Props", "It names the parts of its thing."),
        ("World/Surfaces/SurfaceMarker", "Sound", "The same."),
        ("Sound/Contacts/AudioPlayerDynamic", "Props", "A thing also sounds when it breaks, and when a lock takes it."),
        ("Cat/Mouths/Mouth", "Props", "It eats and drinks, and loses what breaks."),
        ("Cat/Grabbing/ObjectGrabInteractor", "Props", "What breaks falls out of the paw."),
        ("Cat/Grabbing/ObjectGrabber", "Batching", "What is held is drawn by itself."),
        ("Props/Eggs/EggStain", "Events", "Any egg may hit it."),
        ("Props/Garden/DiggingSurface", "Events", "Any claw may dig there."),
        ("Props/Gym/TreadmillState", "Events", "It is on the cat, and any treadmill may run."),
        ("Props/Slingshots/SlingshotBreaker", "Events", "Any slingshot may hit it."),
        ("Props/Slingshots/SlingshotRagdoll", "Events", "The same."),
        ("Props/Doors/KillableDoor", "Quests", "The story says when it gives way."),
        ("Events/EnvironmentEventCollector", "Characters", "It also passes on what the dog and the ducks do."),
        ("Quests/Awards/AwardSendMessageToInfoPanel", "Hud", "The praise is the award."),
    ];

    /// <summary>
    /// Equality works both ways: a new breach fails, and so does an exception that is no longer
    /// needed. Each entry is compared as text, such as "Cat/Mouths/Mouth uses Props", and sorted,
    /// so the list may be written in any order. The reason takes no part.
    /// </summary>
    [Fact]
    public void No_folder_uses_a_later_one() =>
        Assert.Equal(Exceptions.Select(left => $"{left.Class} uses {left.Folder}").Order(), Order.FindBreaches());
}
