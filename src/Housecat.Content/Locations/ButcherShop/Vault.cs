/*
 * Furnishes the vault in three layers: the treasure, the party and the finale. The exhibit, its
 * glass, the party and the finale are each made through Changeable and given a tag of their own,
 * so that each can be found and handled apart from the rest. Furnish needs AddParty's result, the
 * seat of the throne, before it can place the zone and the teleport point there. Both groups of
 * cats go through AddGuests: the welcome looks at the threshold, the finale at the throne. Almost
 * everything is lined up on Middle, so the carpet, podium, throne and signs share one axis from
 * the door.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Props.Parties;
using Housecat.Game.Quests.Story;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Locations.ButcherShop;

/// <summary>Where the Golden Sausage is kept, and where the game ends with a party.</summary>
internal static class Vault
{
    /// <summary>The teleport point just inside the door.</summary>
    public const int Threshold = 19;

    /// <summary>The teleport point on the throne, which faces the room.</summary>
    public const int Enthroned = 20;

    /// <summary>
    /// The x of that axis. It is a fixed number and isn't worked out from the room's width, so a
    /// wider or narrower room needs it changed too.
    /// </summary>
    private const float Middle = 2.3f;

    /// <summary>
    /// Built from scratch, unlike a style that copies another with changes, so floor and walls must
    /// be given here.
    /// </summary>
    public static RoomStyle Style =>
        new(
            Patterns.Chequer(Palette.Cream, Palette.Navy.Lighter(0.15f), 0.4f),
            Patterns.Stripes(Palette.Plum, Palette.Plum.Lighter(0.15f))
        )
        {
            Wainscot = Patterns.Boards(Palette.OxBlood),
            Ceiling = Palette.Butter,
            Trim = Palette.Brass,
            Underfoot = SurfaceMaterial.Stone,
        };

    /// <summary>
    /// The room needs its width and height beforehand, for the bunting and for the cords of the
    /// last sign.
    /// </summary>
    public static void Furnish(Room room)
    {
        // The same point, 0.9 in from the door, is what the welcoming cats are turned to in
        // AddParty. Move both together.
        room.Spot("Threshold", new(Middle, 0.02f, 0.9f)).With(new TeleportPoint { OrdinalNumber = Threshold });
        room.Place(Fabrics.Rug(3.2f, 1.1f, Palette.Tomato, Palette.Brass), (Middle, 1.8f), turn: 90);
        AddTreasure(room);

        // Read from the throne itself, so the zone and the teleport point follow if the throne is
        // moved.
        var seat = AddParty(room);
        // It reaches beyond the cushion, for a cat that has only its front paws on it feels enthroned.
        room.SeatZone(AreaZoneType.HighestPoint, seat + Vector3.Back * 0.35f, width: 1, depth: 1.5f);

        // Well back on the cushion, for a cat that is still running as it arrives there.
        room.Place(Prop.Named("Seat of the throne"), seat + new Vector3(0, 0.02f, 0.2f), turn: 180)
            .Tagged<ThroneHintTag>()
            .With(new TeleportPoint { OrdinalNumber = Enthroned });
        AddFinale(room);
        room.View("from the door", from: (Middle, 0.9f), towards: (Middle, 4.5f))
            .View("from the throne", from: new Vector3(Middle, 0.8f, 4.3f), towards: new(Middle, 0.8f, 0));
    }

    private static void AddTreasure(Room room)
    {
        room.Changeable(
                "Exhibit",
                floor =>
                    floor.Put(Vaults.Podium(), Middle, 3).Top.Put(Vaults.GoldenSausage(), z: -0.13f).Tagged<TrophyTag>()
            )
            .Tagged<PodiumTag>();
        // Apart from the exhibit, so that the glass can change while the podium stays. It shares
        // only numbers with the podium: the same Middle and 3, raised by PodiumHeight. If one
        // moves, the other must be moved by hand.
        room.Changeable(
                "Trophy's glass",
                floor => Vaults.GlassCover().Under(floor.Parent, new(Middle, Vaults.PodiumHeight, 3))
            )
            .Tagged<TrophyGlassTag>();
        room.Place(Vaults.CoinHeap(1.1f), (0.65f, 4.35f));
        room.Place(Vaults.CoinHeap(1.2f), (4, 4.4f));
        room.Place(Vaults.CoinHeap(0.8f), (0.5f, 0.55f));
        room.Place(Vaults.CoinHeap(0.7f), (4.15f, 0.5f));

        var shelves = room.West.Place(Storage.Bookcase(1.2f, shelves: 3, Palette.Walnut), 1.9f);
        // Three levels, as many as the bookcase is made with, and four bars on each.
        for (var level = 0; level < 3; level++)
            shelves.Shelf(level).Row(4, _ => Vaults.GoldBar());
        shelves.Top.Spread(1, Crockery.Vase(Palette.Brass), Lamps.Candlestick(), Crockery.Vase(Palette.Brass));
        room.East.Place(Storage.Trunk(Palette.OxBlood), 3.2f).Top.Stack(4, _ => Vaults.GoldBar());
        room.North.Place(Fabrics.Curtains(1.5f, 2.4f, Palette.OxBlood), Middle);
        room.North.Hang(
            WallArt.Sign("Best banger\nin town", 0.85f, ink: Palette.OxBlood, board: Palette.Butter),
            0.55f,
            height: 1.6f
        );
        room.West.Hang(WallArt.Painting(Pictures.Sailboat), 3.5f, height: 1.6f);
        room.Floor.Stack(3, _ => Vaults.GoldBar(), 0.35f, 3.2f);
        room.East.Hang(WallMirrors.Oval(), 3.2f, height: 1.4f);
        room.East.Hang(WallArt.Painting(Pictures.Bouquet), 1.6f, height: 1.6f);
    }

    /// <summary>The guests bring the throne with them. Returns its seat.</summary>
    private static Vector3 AddParty(Room room)
    {
        // Made outside the callback, though placed inside it, because its seat is still needed for
        // the return value.
        var throne = Parties.Throne();
        room.Changeable(
                "Party",
                floor =>
                {
                    var party = floor.Parent;
                    throne.Under(party, new(Middle, 0, 4.45f)).Tagged<AudioPlayerPartyTune>();
                    // The cats get a holder with its own tag within the party, so that they can be
                    // told apart from the decorations.
                    AddGuests(
                        new Prop(party).Holder("Welcome").Tagged<WelcomeTag>(),
                        facing: new(Middle, 0, 0.9f),
                        floor: 0,
                        // On all sides, as the cat may arrive looking anywhere.
                        (-0.75f, 0.45f),
                        (-0.65f, 1.6f),
                        (0.65f, 1.6f),
                        (0.75f, 0.45f)
                    );
                    Parties.Bunting(room.Width).Shadowless().Under(party, new(Middle, 2.45f, 2.4f));
                    Parties.Bunting(room.Width).Shadowless().Under(party, new(Middle, 2.45f, 3.7f));
                    WallArt.Sign("Top cat!", 1.3f, aspect: 3).Under(party, new(Middle, 1.85f, 4.8f));
                    Tables
                        .Plain(1.2f, 0.5f, height: 0.3f)
                        .Under(party, new(4.2f, 0, 1.7f), turn: 90)
                        .Top.Spread(1.1f, Pantry.Cake(), Fishes.Sardine(), Meats.Sausage(), Boxes.Present());
                    // The left balloons take colours 0 to 2 and the right ones 3 to 5, so no two
                    // are alike, and Brights must hold at least six. The second number rises on
                    // the left, 0.9, 1.05, 1.2, and falls on the right, 1.2, 1.1, 1.0. The left
                    // ones also stand 0.3 nearer the door than their partners.
                    foreach (var (i, z) in ((float[])[1.4f, 2.6f, 3.3f]).Index())
                    {
                        Toys.Balloon(Palette.Brights[i], 0.9f + i * 0.15f)
                            .Under(party, new(Middle - 1.3f, 0, z - 0.3f));
                        Toys.Balloon(Palette.Brights[i + 3], 1.2f - i * 0.1f).Under(party, new(Middle + 1.25f, 0, z));
                    }
                }
            )
            .Tagged<PartyTag>();
        return throne.Top.Middle;
    }

    /// <summary>
    /// Set out to be seen from the throne, and so turned the other way from the party: signs and
    /// dais have a turn of 180.
    /// </summary>
    private static void AddFinale(Room room) =>
        room.Changeable(
                "Finale",
                floor =>
                {
                    var finale = floor.Parent;
                    Parties.Confetti(4).Under(finale, new(Middle, 2.5f, 2.8f));
                    Parties.Fountain().Under(finale, new(Middle - 0.56f, 0.2f, 4.1f));
                    Parties.Fountain(Palette.Pink).Under(finale, new(Middle + 0.56f, 0.2f, 4.1f));
                    WallArt.Sign("The End", 1.9f, aspect: 3.2f).Under(finale, new(Middle, 1.85f, 1.7f), turn: 180);
                    WallArt
                        .Sign("Thank you for playing!", 1.9f, aspect: 7, Palette.OxBlood, Palette.Butter)
                        .Under(finale, new(Middle, 1.38f, 1.7f), turn: 180);
                    // They start at the ceiling, a centimetre behind the signs as seen from the
                    // throne.
                    Parties.Cords(1.6f, drop: 1.2f).Under(finale, new(Middle, room.Height, 1.69f));

                    // Up there, and this far off, all are seen with their hats, even from the cushion's edge.
                    var dais = Parties.Dais().Under(finale, new(Middle, 0, 2), turn: 180);
                    // The cats' height is read from the top of the dais, so they still stand on it
                    // if its height changes.
                    AddGuests(
                        finale,
                        facing: new(Middle, 0, 4.45f),
                        floor: dais.Top.Middle.Y,
                        (-0.84f, 2.08f),
                        (-0.28f, 1.96f),
                        (0.28f, 1.96f),
                        (0.84f, 2.08f)
                    );
                }
            )
            .Tagged<FinaleTag>();

    /// <param name="places">One for each cat, from the middle of the carpet.</param>
    private static void AddGuests(SceneObject group, Vector3 facing, float floor, params (float X, float Z)[] places)
    {
        // Zip stops at the shorter of the two lists: a persona without a place is left out, and so
        // is a place without a persona. Personas come in the order of their enum values, so the
        // first place goes to the lowest.
        foreach (var (who, (x, z)) in Enum.GetValues<CatPersona>().Zip(places))
        {
            // Only x counts from Middle; z is measured in the room. So (-0.75, 0.45) becomes
            // (1.55, 0, 0.45).
            var at = new Vector3(Middle + x, 0, z);
            // Points away from what the cat is to look at, since at turn 0 a guest looks towards
            // lower z, as the throne does. The finale's first cat, at -0.84 and 2.08, gets about
            // 199.5 degrees and so looks slightly inwards. Both points lie at height 0, which
            // keeps the direction level; the real height is put in afterwards.
            var turn = Quaternion.LookRotation(at - facing).EulerAngles.Y;
            Parties.Guest(who).Under(group, at.WithY(floor), turn);
        }
    }
}
