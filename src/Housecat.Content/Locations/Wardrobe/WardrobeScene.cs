/*
 * Builds the wardrobe and its make-believe mirror. Build lays out two rooms of the same size and
 * style, one north of the other, and AddMirror cuts a matching opening in the walls between them
 * and fills it with a framed pane. Furnish then runs twice, once for the room and once with its
 * positions and turns flipped for the reflection. Last comes a second cat, which is given the
 * stage's cat and the pane's transform, so the mirror and the stage must exist before it.
 */
using Housecat.Content.Characters.Cat.Figures;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Locations.Wardrobe;

/// <summary>
/// The wardrobe. Its mirror is a hole with the room built again behind it, so the closet and the way out, which are
/// not built twice, stand against the mirror's own wall, where it cannot show them.
/// </summary>
public static class WardrobeScene
{
    // Metres.
    private const float Width = 5.4f;
    private const float Depth = 3.2f;
    private const float MirrorAt = 3.3f;
    /// <summary>
    /// Sets the openings in both walls as well as pane and frame, so that they keep fitting each
    /// other.
    /// </summary>
    private const float MirrorWidth = 1.3f;
    private const float MirrorHeight = 1.5f;

    public static void Build(Scene scene)
    {
        WholeCat.MakeAhead();
        var style = new RoomStyle(
            Patterns.Chequer(Palette.Cream, Palette.DustyRose),
            Patterns.Dots(Palette.Lavender.Lighter(), Palette.China, 0.2f)
        )
        {
            Wainscot = Patterns.Boards(Palette.Plum.Lighter(0.25f)),
            WainscotHeight = 0.6f,
        };
        var building = new Building("Wardrobe", Daylight.Homely());
        var room = building.Room("Fitting room", Width, Depth, style, height: 2.3f);
        var reflection = room.Beside(Side.North, "Reflection", Width, Depth, style);
        var glass = AddMirror(room, reflection);

        // The mirror spans x from 2.65 to 3.95, so the closet at 1.35 and the cat hole at 4.75
        // stand to either side of it.
        room.North.Place(Closets.Dressing(), 1.35f);
        room.North.Place(
            CatHoles.Open(SceneType.SecretRoomScene, "Secret room", Palette.Plum).Facing(65),
            4.75f,
            gap: 0
        );
        room.North.Hang(MuseumSign(0.8f), 4.75f, height: 1.45f);
        room.West.Hang(MuseumSign(0.55f), 2.75f, height: 0.85f);
        Furnish((thing, x, z, turn) => room.Place(thing, (x, z), turn));
        // Flipped about the mirror: x stays, z is counted from the other end, and a turn t becomes
        // 180 - t. The sofa at z = 0.5, turned 180, gets a twin at 3.2 - 0.5 = 2.7, turned 0, as
        // far behind the glass as the sofa is before it.
        Furnish((thing, x, z, turn) => reflection.Place(thing, (x, Depth - z), 180 - turn));
        room.HangFromCeiling(Lamps.Pendant(), (MirrorAt, 1.4f));
        reflection.HangFromCeiling(Lamps.Pendant(), (MirrorAt, Depth - 1.4f));
        room.View("closet", from: (1.35f, 1.3f), towards: (1.35f, Depth))
            .View("all", from: (2.4f, 1.1f), towards: (2.8f, Depth))
            .View("back", from: (2.7f, 2.7f), towards: (2.7f, 0));
        scene.Spawn(building.Build());

        // Straight in front of the mirror, 1.2 m from its wall.
        var start = room.Point(MirrorAt, 0, 2);
        var stage = new Stage(scene, SceneType.WardrobeScene, new WardrobeSceneController(), start);
        scene.Spawn(WholeCat.Reflecting(stage.Cat, glass));
    }

    private static Prop MuseumSign(float width) =>
        WallArt.Sign("Museum of fancy cats\nWorth in fish, not for sale!", width);

    /// <summary>Only with what is fixed and the same on both sides, so that it matches its reflection.</summary>
    private static void Furnish(Action<Prop, float, float, float> place)
    {
        // Things are moved and turned for the reflection but not flipped themselves, so one whose
        // left and right differ would look wrong in the mirror.
        place(Fabrics.RoundRug(1.6f, first: Palette.Teal, second: Palette.Cream), MirrorAt, 2.1f, 0);
        place(Seats.Sofa(Palette.Berry, places: 2), 3.3f, 0.5f, 180);
        place(Lamps.Floor(), 4.7f, 0.4f, 0);
        place(Seats.Pouffe(Palette.Mustard), 4.85f, 1.3f, 0);
        place(Storage.CoatStand(), 1.9f, 0.4f, 180);
        place(Storage.Wardrobe(paint: Palette.Mint), 0.85f, 0.35f, 180);
        place(Plants.RubberPlant(), 0.35f, 1.6f, 0);
    }

    /// <summary>
    /// Returns the transform of the pane, about which the cat is reflected. Both walls need the
    /// opening, at the same x, or the view through ends at the second one.
    /// </summary>
    private static Transform AddMirror(Room room, Room reflection)
    {
        const float Frame = 0.09f;
        var gilt = Patterns.Wood(Palette.Brass);

        room.North.Opening(MirrorAt, MirrorWidth, MirrorHeight);
        reflection.South.Opening(MirrorAt, MirrorWidth, MirrorHeight);
        // The frame is 0.08 deeper than the gap between the rooms, so it stands out 0.04 on either
        // side.
        var through = Room.Between + 0.08f;
        // The solid block fills the whole opening, so the cat cannot walk through into the
        // reflection. The faint cards on top of it make the hole look like glass, with two
        // slanting streaks for a shine.
        var model = new Model()
            .Solid(Block(MirrorWidth, MirrorHeight, Room.Between))
            .Add(Card(MirrorWidth, MirrorHeight).At(y: MirrorHeight / 2), Palette.Frost.Glass(0.12f))
            .Add(Card(0.06f, 0.7f).Row(2, x: 0.12f).Turned(z: -35).At(-0.3f, 1.1f, -0.005f), Palette.China.Glass(0.25f))
            .Add(Box(Frame, MirrorHeight, through, 0.02f).At(x: MirrorWidth / 2).Paired(), gilt)
            .Add(Box(MirrorWidth + Frame * 2, Frame * 1.5f, through, 0.02f).At(y: MirrorHeight - Frame / 2), gilt)
            .Add(Box(MirrorWidth, 0.02f, through, 0.008f), gilt);
        // Twelve bulbs in six pairs up the frame. The remainder picks the side and the
        // whole-number division the row: i = 7 is odd and in row 3, so it sits at x = 0.65 and
        // height 0.75 + 0.5 * 0.24 = 0.87. The rows run from 0.15 to 1.35, on the face towards the
        // real room.
        for (var i = 0; i < 12; i++)
        {
            var height = MirrorHeight / 2 + (i / 2 - 2.5f) * 0.24f;
            model.Add(Lamps.Globe(0.03f), new Vector3((i % 2 - 0.5f) * MirrorWidth, height, -through / 2));
        }
        // Half way between the two rooms, which is the plane that the flipped positions in Build
        // are counted from.
        var middle = new Vector3(MirrorAt, 0, Depth + Room.Between / 2);
        return room.Place(Prop.Named("Mirror").Looks(model).Fixed(SurfaceMaterial.Glass), middle).Transform;
    }
}
