using System.Text.RegularExpressions;

namespace Housecat.Game.Tests;

/// <summary>Holds the order in which the folders of Housecat.Game use one another, so that each can be read after those before it.</summary>
public sealed partial class FolderOrderTests
{
    /// <summary>As docs/map.md lists them. A folder uses only those before it.</summary>
    private static readonly string[] Order =
    [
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
        "Dormant",
    ];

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

    [Fact]
    public void No_folder_uses_a_later_one()
    {
        var root = SourceFolder();
        var against = new SortedSet<string>();
        foreach (var file in Directory.EnumerateDirectories(root).SelectMany(SourcesIn))
        {
            var path = Path.GetRelativePath(root, file).Replace('\\', '/');
            var place = PlaceOf(path);
            foreach (Match use in Uses().Matches(File.ReadAllText(file)))
                if (PlaceOf(use.Groups[1].Value.Replace('.', '/') + '/') is var used && used > place)
                    against.Add($"{path.Split('.')[0]} uses {Order[used]}");
        }

        Assert.Equal(Exceptions.Select(left => $"{left.Class} uses {left.Folder}").Order(), against.Order());
    }

    private static IEnumerable<string> SourcesIn(string folder) =>
        Directory.EnumerateFiles(folder, "*.cs", SearchOption.AllDirectories);

    /// <summary>The longest name that fits decides, since one folder of the order lies in another.</summary>
    private static int PlaceOf(string path)
    {
        var folder = Order.Where(folder => path.StartsWith(folder + '/')).MaxBy(folder => folder.Length);
        Assert.True(folder is not null, $"{path} lies in no folder of the order");
        return Array.IndexOf(Order, folder);
    }

    private static string SourceFolder()
    {
        for (var above = new DirectoryInfo(AppContext.BaseDirectory); above is not null; above = above.Parent)
            if (Path.Combine(above.FullName, "src", "Housecat.Game") is var source && Directory.Exists(source))
                return source;
        throw new DirectoryNotFoundException("The tests must lie in the project's folder.");
    }

    [GeneratedRegex(@"^using (?:static |\w+ = )?Housecat\.Game\.([\w.]+);", RegexOptions.Multiline)]
    private static partial Regex Uses();
}
