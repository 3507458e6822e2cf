/*
 * Builds the look of the gym and everything in it. Furnish marks the room as the Gym zone, hands
 * it to one helper for each part of the hall, then adds the lamps and the named views. Positions
 * are metres in the room's own frame: a pair is x and z on the floor, while a wall takes one
 * distance along itself, which is x for north and south and z for east and west. The helpers share
 * only the room, and the tags and zones they leave there are what tasks and hints can look for.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.Props.Gym;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Locations.Garage;

/// <summary>The mechanic's boxing club. The ring is in the middle, with the machines round the walls.</summary>
internal static class GymHall
{
    /// <summary>Seconds.</summary>
    public const int Run = 12;

    /// <summary>
    /// Sizes both the ring and its zone, so those two grow together. The red corner doesn't follow:
    /// its offset of 1.15 plus half of its 1.1 zone makes 1.7, half of 3.4, which sets that zone's
    /// outer edges exactly on the ring's. Change one and the others need working out again.
    /// </summary>
    private const float RingSize = 3.4f;

    public static RoomStyle Style =>
        new(Patterns.Planks(Palette.Pine), Patterns.Bricks(Palette.Cream))
        {
            Wainscot = Patterns.Boards(Palette.Teal),
            WainscotHeight = 1.1f,
            Trim = Palette.Tomato,
            Ceiling = Patterns.Boards(Palette.PowderBlue),
        };

    /// <summary>
    /// The key isn't placed by itself. AddRing builds the training dummy with it, so the caller
    /// must have made the key before the gym is furnished.
    /// </summary>
    public static void Furnish(Room room, Prop carKey)
    {
        room.Zone(AreaZoneType.Gym);
        AddRing(room, carKey);
        AddCardio(room);
        AddClimbing(room);
        AddWeights(room);
        AddBoxing(room);
        AddChangingCorner(room);

        room.HangFromCeiling(Lamps.Strip(), (1.8f, 4));
        room.HangFromCeiling(Lamps.Strip(), (8.2f, 4));
        // A pair gives only a place on the floor. The last two views use vectors because they
        // start higher up, at 0.65 for the ring and 2.65 for the climbing wall.
        room.View("from the shaft", from: (4.7f, 0.4f), towards: (5.4f, 6))
            .View("west", from: (4f, 1.9f), towards: (0, 4.6f))
            .View("east", from: (5.6f, 2.3f), towards: (9.6f, 3.6f))
            .View("from the ring", from: new Vector3(4.4f, 0.65f, 5.9f), towards: new(5.2f, 0.8f, 0))
            .View("from the wall", from: new Vector3(2.4f, 2.65f, 7.5f), towards: new(6, 0.4f, 3));
    }

    private static void AddRing(Room room, Prop carKey)
    {
        // Y is the height of the canvas, so that the dummy and the red corner stand on top of it.
        // The ring itself goes down with Y put back to 0, because it stands on the floor.
        var middle = new Vector3(5.2f, GymFittings.CanvasHeight, 4.9f);
        var canvas = room.Place(GymFittings.Ring(RingSize), middle.WithY(0)).Top;
        // The box is 1.3 high and centred 0.7 above the canvas, so it runs from 0.05 to 1.35 above
        // it.
        room.Zone(AreaZoneType.Ring, middle + Vector3.Up * 0.7f, new(RingSize, 1.3f, RingSize));
        room.Place(Boxing.TrainingDummy(carKey), middle).Tagged<DummyHintTag>();
        room.HangFromCeiling(Lamps.Pendant(0.9f), (middle.X, middle.Z));
        canvas.Put(Seats.Stool(0.35f, Palette.Cobalt), x: -1, z: 1).Top.Put(Fabrics.Towel(Palette.SkyBlue));

        var corner = room.Spot("Red corner", middle + new Vector3(1.15f, 0, -1.15f)).Tagged<GlovesHintTag>();
        room.Zone(AreaZoneType.BoxingGloves, corner.Transform.LocalPosition + Vector3.Up * 0.5f, new(1.1f));
        (float X, float Z)[] strays = [(2.4f, 1.5f), (8.7f, 5.4f)];
        foreach (var (i, at) in strays.Index())
        {
            // The glove is placed first because its ghost is made from it. Ghost 0 sits on the
            // corner's own spot and ghost 1 is 0.2 to the left, so the pair show side by side. The
            // gloves themselves lie at opposite ends of the hall, turned 40 and 130 degrees.
            var glove = room.Place(Boxing.Glove(), at, turn: 40 + i * 90).Tagged<GlovesHintTag>();
            glove.With(
                new HologramCreator
                {
                    hologramObject = KeysAndLocks.GhostOf(glove, corner.Point("Place", Vector3.Left * 0.2f * i)),
                }
            );
        }

        room.North.Hang(
            WallArt.Sign("KNOCKOUT CLUB", 2.6f, aspect: 5, ink: Palette.Lemon, board: Palette.Navy),
            middle.X,
            height: 2.35f
        );
        room.North.Hang(Parties.Bunting(6.2f), 6.2f, height: 3.35f, gap: 0.06f);
        // Six bottles read Brights[0] to Brights[5], so the palette needs at least six colours.
        // This is the longest such row in the gym.
        room.North.Place(GymFittings.Bench(2.6f), middle.X)
            .Top.Row(6, i => GymShakes.WaterBottle(Palette.Brights[i]), gap: 0.3f);
    }

    private static void AddCardio(Room room)
    {
        var treadmill = room.Place(Exercisers.Treadmill(Run), (0.75f, 2.9f));
        // The hint tag goes on the button's own object, so that the hint marks what has to be
        // pressed and not the whole machine. The reaction trainer below is treated the same way.
        treadmill.Get<TreadmillLogic>()._button.SceneObject.Add<TreadmillHintTag>();
        room.Place(Boxes.Crate(0.3f), (1.55f, 3.4f), turn: 20).Top.Put(Fans.DeskFan());
        room.West.Window(2.8f, width: 1.8f, height: 1.3f, sill: 1.5f);
        room.West.Place(Exercisers.ReactionTrainer(), 5.1f, gap: 0.03f)
            .Get<ReactionTrainerLogic>()
            ._activationButton.SceneObject.Add<ReactionHintTag>();
        room.Place(GymFittings.Mat(1.6f, 1.5f, Palette.Lavender), (0.95f, 5.1f), turn: 90);
        room.West.Hang(WallArt.Painting(GymPictures.NoPain, 0.7f, Palette.China), 5.1f, height: 1.95f);
        room.HangFromCeiling(GymFittings.Rings(), (2.4f, 4.6f));
    }

    private static void AddClimbing(Room room)
    {
        // The zone is measured from the top of the wall, so it follows if the wall's height
        // changes. It is centred 0.62 above the top and is 0.84 high, which makes it run from 0.2
        // to 1.04 above it.
        var top = room.North.Place(GymFittings.ClimbingWall(), 1.5f, gap: 0.02f).Top;

        // Wider than the wall, where a cat can stand half over its end.
        room.Zone(AreaZoneType.GymWall, top.Middle + Vector3.Up * 0.62f, new(3, 0.84f, 0.6f));
        room.Spot("Summit", top.Middle + Vector3.Up * 0.1f).Tagged<SummitHintTag>();
        top.Put(Ornaments.Trophy(), x: -0.95f, z: 0.1f);
        top.Put(Ornaments.Trophy(Palette.Steel), x: 0.95f, z: 0.1f);
        room.Place(GymFittings.Mat(2.4f, 1.1f, Palette.Tomato), (1.5f, 6.85f));
        var shelf = room.North.Place(GymFittings.ClimbingPole(), 3.3f, gap: 0.02f).Top;
        shelf.Put(Exercisers.Kettlebell(Palette.Tomato), x: -0.24f, z: 0.12f);
        shelf.Put(GymShakes.ProteinTub(Palette.Leaf), x: 0.24f, z: 0.12f);
        room.Place(Exercisers.ExerciseBall(), (3.2f, 5.9f));
    }

    private static void AddWeights(Room room)
    {
        room.Place(GymFittings.Mat(2.8f, 2.2f, Palette.Slate), (8.4f, 2.2f), turn: 90);
        room.East.Hang(WallMirrors.Wide(), 2.2f, height: 0.96f, gap: 0.03f);
        room.East.Place(GymFittings.Bench(), 2.2f, gap: 0.08f)
            .Top.Row(5, i => Exercisers.Dumbbell(Palette.Brights[i]), gap: 0.1f);
        room.Place(Exercisers.Dumbbell(Palette.Orange), (8.6f, 2.6f), turn: 30);
        // The step of 0.25 sets the three in a line along the east wall, at z 3.45, 3.7 and 3.95.
        foreach (var (i, paint) in ((Colour[])[Palette.Navy, Palette.Berry, Palette.Teal]).Index())
            room.Place(Exercisers.Kettlebell(paint), (9.25f, 3.45f + i * 0.25f), turn: 90);
        room.Place(GymFittings.BenchPress(), (7.9f, 1.3f), turn: 180).Top.Put(Fabrics.Towel(), z: -0.3f);
        room.Place(Exercisers.ExerciseBall(Palette.Orange), (9.15f, 0.5f));
        room.Place(Exercisers.ExerciseBall(Palette.Walnut, radius: 0.13f), (7.5f, 3.1f));
    }

    private static void AddBoxing(Room room)
    {
        // The tag goes on whichever object within the prop carries PunchingBagLogic, not on the
        // prop's root. The lookup is taken to succeed, so a bag built without that component would
        // fail here.
        room.Place(Boxing.PunchingBag(), (8.8f, 4.7f), turn: 90)
            .SceneObject.GetInChildren<PunchingBagLogic>()!
            .SceneObject.Add<BagHintTag>();
        room.East.Hang(WallArt.Painting(GymPictures.FightNight, 0.8f, Palette.Charcoal), 4.7f, height: 1.9f);
        room.East.Place(Boxing.StrengthMachine(), 6.2f).Tagged<StrengthHintTag>();
        room.East.Window(6.4f, width: 1.6f, height: 1.3f, sill: 1.5f);

        // The index picks the shelf, so the order of the metals matters: copper on shelf 0, steel
        // on 1 and brass on 2.
        var podium = room.North.Place(GymFittings.Podium(), 8.2f);
        foreach (var (place, metal) in ((Colour[])[Palette.Copper, Palette.Steel, Palette.Brass]).Index())
            podium.Shelf(place).Put(Ornaments.Trophy(metal));
        room.North.Hang(WallArt.Painting(Pictures.CatPortrait(Palette.Slate), 0.6f), 8.2f, height: 1.8f);
    }

    private static void AddChangingCorner(Room room)
    {
        // This wall is the other side of the workshop's north wall, so the door and the clock over
        // the shaft take their places from WorkshopFloor. One number serves both rooms only while
        // they start at the same x. Move the door there and both of its faces move together.
        room.South.Place(Hatchways.SteelDoor(), WorkshopFloor.DoorAt, gap: 0);
        room.South.Hang(Clocks.Wall(), WorkshopFloor.ShaftAt, height: 2.2f);
        room.South.Hang(Parties.Bunting(8), 4.8f, height: 3.35f, gap: 0.06f);
        room.South.Place(GymFittings.Lockers(), 1.82f)
            .Top.Spread(1.6f, Ornaments.Trophy(Palette.Copper), BlueFish.Numbered(10));
        room.Place(GymFittings.VaultingBox(1.25f), (0.46f, 0.3f), turn: 180);
        room.Place(GymFittings.VaultingBox(), (0.46f, 0.85f), turn: 180);
        var bench = room.Place(GymFittings.Bench(1.4f), (1.65f, 0.95f)).Top;
        bench.Stack(3, i => Fabrics.Towel(Palette.Brights[i].Lighter()), x: 0.45f);
        bench.Put(GymShakes.WaterBottle(), x: 0.1f);

        var bar = room.South.Place(Tables.Plain(1.3f, 0.5f, height: 0.5f, Palette.Honey), 6.1f).Top;
        bar.Spread(
            1.2f,
            GymShakes.ProteinTub(),
            Drinks.GlassOfJuice(),
            GymShakes.ProteinTub(Palette.Cobalt),
            Crockery.Bowl(Palette.Lemon)
        );
        room.South.Hang(
            WallArt.Sign("PROTEIN BAR\nToday: salmon", 1, ink: Palette.Berry, board: Palette.Pink),
            6.1f,
            height: 1.55f
        );
        room.Place(Fabrics.RoundRug(1.1f, 0.7f, Palette.Pink, Palette.China), (6.1f, 0.95f));
        room.Floor.Row(2, _ => Drinks.ProteinShake(), x: 6.1f, z: 0.9f, gap: 0.45f);
    }
}
