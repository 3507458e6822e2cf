using Housecat.Content.Characters.Bodies;
using Housecat.Content.Characters.Cat.Figures;
using Housecat.Content.Characters.Dog;
using Housecat.Content.Characters.StreetPeople;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Lights;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;

namespace Housecat.Content.Locations.Outside;

/// <summary>
/// From south to north: the street, the main yard, Granny's garage and house with a passage east of them, and the
/// backyard. The main yard's corner is the world's origin.
/// </summary>
public static class OutsideScene
{
    /// <summary>Metres from west to east.</summary>
    public const float Width = 20;

    /// <summary>Metres. A camera above this sees over the house, so nothing is hidden from it.</summary>
    private const float Headroom = 4.8f;

    private static Lighting Light =>
        new()
        {
            Direction = new(0.5f, -0.75f, 0.4f),
            KeyColour = new(0.32f, 0.27f, 0.14f),
            AmbientAbove = new(0.73f, 0.76f, 0.86f),
            AmbientBelow = new(0.95f, 0.96f, 0.94f),
            ShadowReach = 14,
            FogAmount = 0.7f,
            Sky = Clouds.In(Daylight.Sky()),
        };

    public static void Build(Scene scene)
    {
        Ahead.Make(
            () => Graphs.Of(DogClips.Graph),
            () => SmokerActor.Design,
            () => GirlActor.Design,
            () => TeamanActor.Design,
            () => CatBody.Shapes(Friends.HarbeckAtHome)
        );
        var outside = new Building("Neighbourhood", Light)
        {
            HidesUnseenRooms = true,
            ShadesGround = true,
            LargestTile = 7,
            WorthTiling = 1000,
            // Less than a bar of the greenhouse, which would change its shape in view.
            FarDetail = 0.054f,
        };
        var lawn = RoomStyle.Yard with { Trim = Palette.Soil };
        var paved = lawn with { Floor = Patterns.Paving(Palette.Linen) };
        var yard = outside.Room("Main yard", Width, depth: 11, lawn, height: Headroom).OpenGround();
        var street = yard.Beside(Side.South, "Street", Width, depth: 7, paved).OpenGround();
        var passage = yard.Beside(Side.North, "Passage", width: 4.3f, depth: 5.4f, paved, shift: 15.7f).OpenGround();
        var backyard = passage.Beside(Side.North, "Backyard", Width, depth: 14, lawn, shift: -15.7f).OpenGround();
        JoinByViews(outside, street, yard, passage, backyard);

        var butchersKey = Keys.DoorKey(Palette.OxBlood, "Butcher's key").Tagged<ButcherDoorKeyTag>();
        Surroundings.Raise(outside);
        MainYard.Furnish(yard);
        Passage.Furnish(passage);
        Street.Furnish(street, butchersKey);
        var stool = StreetFolk.Furnish(street);
        Backyard.Furnish(backyard);
        var sewer = Sewer.Dig(outside, backyard, street, butchersKey);
        DuckPond.Furnish(backyard);
        var dogsRound = DogRun.Furnish(backyard);
        Turf.Lay(yard, backyard);

        var backyardGate = backyard.Spot("Backyard's entrance", new(17.5f, 0, 0.9f));
        var middle = passage.Corner.X - yard.Corner.X + passage.Width / 2;
        yard.WayTo(new(middle, 0.8f, yard.Depth), [passage, backyard, .. sewer]);
        backyard.WayTo(new(middle, 0.8f, 0), passage, yard, street);
        Sewer.ShowTheWay(sewer, backyard, [street, yard, passage, backyard]);
        scene.Spawn(outside.Build());
        new Stage(scene, SceneType.OutsideScene, new SceneController(), MainYard.Start, yaw: 150)
        // Nobody catches the cat but the dog and his bees.
        .Arrival(SceneType.OutsideScene, backyardGate.Transform.Position);
        DogActor.Spawn(scene, dogsRound);
        StreetFolk.Spawn(scene, street, stool);
    }

    /// <summary>
    /// The house hides the backyard from the front, but for what shows down the passage and over the garage.
    /// </summary>
    private static void JoinByViews(Building outside, Room street, Room yard, Room passage, Room backyard)
    {
        const float Far = 60;
        outside.Join(street, yard, Across(-Far, Far, z: -0.1f));
        outside.Join(yard, passage, Across(Houses.East, Far, Houses.Front));
        outside.Join(passage, backyard, Across(Houses.East, Far, Houses.Back));
        outside.Join(yard, backyard, Across(-Far, Houses.West, Houses.Front, above: Houses.GarageRoof));

        static Bounds Across(float west, float east, float z, float above = -1) =>
            Bounds.FromMinMax(new(west, above, z - 0.1f), new(east, Far, z + 0.1f));
    }
}
