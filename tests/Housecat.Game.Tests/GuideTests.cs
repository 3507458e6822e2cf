/*
 * Keeps the guide's code examples working and equal to the methods here. One test runs EggCup,
 * AddRooms and AddTask; the other reads this source and the guide from the checkout and looks for
 * each example in the source. A change to one of the three methods must therefore be made in the
 * guide too, and that includes a comment inside its body, since only white space and static usings
 * are ignored.
 */
using System.Text.RegularExpressions;
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Kit.Stories;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Quests.Story;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using Housecat.Testing;
using static Housecat.Content.Kit.Modelling.Shapes;
using static Housecat.Content.Kit.Stories.Changes;
using static Housecat.Content.Kit.Stories.Tasks;

namespace Housecat.Game.Tests;

/// <summary>The examples of docs/authoring.md, which whoever adds something copies.</summary>
public sealed partial class GuideTests
{
    [Fact]
    public void Its_examples_work()
    {
        using var game = new FixtureGame(scene =>
        {
            AddRooms(scene);
            scene.Spawn(EggCup(), new(1, 0.5f, 1), Quaternion.Identity);
        });
        var cup = game.Scene.FindNamed("Egg cup")!.Get<Breakable>()!;
        cup.Break();
        Assert.True(cup.IsBreaked);
        // Four is the height of the stack of plates in AddRooms, so the tag has to be on each
        // plate and not on the stack as a whole.
        Assert.Equal(4, game.Scene.FindAll<BreakPlatesHintTag>().Length);

        var story = new Story(SceneType.GrannyHouseScene);
        AddTask(story);
        // Three comes from Times(3) in AddTask. Single also demands that the story has exactly one
        // phase.
        Assert.Equal(3, Assert.Single(((QuestContainer)story).QuestPhases).Tasks[0].SubTaskCount);
    }

    [Fact]
    public void They_stand_there_as_they_are_here()
    {
        // Reads the source at run time, so the test needs the checkout and not just the built
        // assembly.
        var here = Squeezed(File.ReadAllText(Checkout.PathTo("tests/Housecat.Game.Tests/GuideTests.cs")));
        var examples = Examples()
            .Matches(File.ReadAllText(Checkout.PathTo("docs/authoring.md")))
            .Select(match => match.Groups[1].Value)
            // The squeaking toy is made up, down to its sound.
            .Where(example => !example.Contains("Squeak"))
            .ToArray();

        // Without this count, a pattern that found nothing would pass, because Assert.All accepts
        // an empty list.
        Assert.Equal(3, examples.Length);
        Assert.All(examples, example => Assert.Contains(Squeezed(example), here));
    }

    /// <summary>
    /// Without a glaze the cup is mint.
    /// </summary>
    public static Prop EggCup(Colour? glaze = null) =>
        Prop.Named("Egg cup")
            .Looks(
                new Model()
                    .Add(Vessel([(0.03f, 0), (0.012f, 0.02f), (0.03f, 0.045f), (0.033f, 0.07f)]), glaze ?? Palette.Mint)
                    .Add(Spot(0.006f, wall: 0.032f).At(y: 0.057f).Around(6), Palette.China)
                    .Glossy()
            )
            .Body(mass: 0.5f, InteractionObject.Cup, SurfaceMaterial.Glass)
            .Grabbable()
            .Breaks(into: 4);

    /// <summary>
    /// The kitchen is placed from the parlour, so the parlour comes first, and the house is built
    /// and spawned only once both rooms are furnished.
    /// </summary>
    private static void AddRooms(Scene scene)
    {
        var house = new Building("House", Daylight.Homely());
        var parlour = house.Room("Parlour", width: 5.5f, depth: 5, RoomStyle.Parlour).Zone(AreaZoneType.LivingRoom);
        var kitchen = parlour.Beside(Side.East, "Kitchen", width: 4, depth: 5, RoomStyle.Kitchen);
        parlour.DoorwayTo(kitchen, at: 1.2f);

        parlour.North.Window(at: 1.6f).Put(Plants.Geranium());
        parlour.North.Place(Fabrics.Curtains(), at: 1.6f);
        parlour.East.Hang(WallArt.Painting(), at: 3, height: 1.6f);

        var table = kitchen.Place(Tables.Dining(), at: (2.3f, 2.4f));
        table.Top.Stack(4, _ => Crockery.Plate(), x: -0.5f).Tagged<BreakPlatesHintTag>();
        kitchen.Place(Seats.Chair(), at: (2.6f, 1.7f), turn: 180);

        kitchen.View("from the door", from: (0.4f, 1.2f), towards: (2.3f, 3));
        scene.Spawn(house.Build());
    }

    /// <summary>
    /// The scene point is made before the phase, because the errand refers to it in Sets.
    /// </summary>
    private static void AddTask(Story story)
    {
        var gone = story.Point("Cake gone", Hiding<CakeFullTag>());
        story.Phase(
            "Teatime",
            CatPersona.SweetyOrmily,
            "Granny has laid the table. How careless of her.",
            new Errand("Smash the plates", Breaking<BreakPlatesHintTag>())
                .Shown(TaskIcons.Plate, "Push three plates off the kitchen table.")
                .Times(3)
                .Hint<BreakPlatesHintTag>()
                .Pays(experience: 40, money: 10)
                .Sets(gone)
        );
    }

    /// <summary>Without what the formatter decides.</summary>
    private static string Squeezed(string code) => Space().Replace(Using().Replace(code, ""), "");

    /// <summary>
    /// Multiline lets ^ match at each line and Singleline lets the dot cross line breaks. The lazy
    /// group stops at the first closing fence, so two examples never run together.
    /// </summary>
    [GeneratedRegex(@"^```csharp\n(.*?)^```", RegexOptions.Multiline | RegexOptions.Singleline)]
    private static partial Regex Examples();

    /// <summary>
    /// An example may need static usings that stand at the top of this source, away from the
    /// method, so they are dropped from both texts. The dot stops at the line's end here.
    /// </summary>
    [GeneratedRegex("^using static .*;", RegexOptions.Multiline)]
    private static partial Regex Using();

    /// <summary>
    /// Removing all white space also joins words, as in "newModel()", which does no harm because
    /// both texts are treated alike.
    /// </summary>
    [GeneratedRegex(@"\s+")]
    private static partial Regex Space();
}
