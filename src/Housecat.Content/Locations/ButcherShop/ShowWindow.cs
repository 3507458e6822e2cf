/*
 * Furnishes the strip behind the street window: a mat of grass with a ledge to put things on, a
 * hedge along the glass, and the pigs and ornaments. Furnish places Grass first, because the pigs
 * and the spot for food are set out on the ledge that it returns. Grass, Blades and Hedge build
 * their models in code, with a fixed seed or plain arithmetic in place of chance, so the window
 * looks the same each time. Mat and blades take their size from the room, while the hedge, the
 * pigs and the garland have fixed widths.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Locations.ButcherShop;

/// <summary>A mat of false grass between the shop and the street.</summary>
internal static class ShowWindow
{
    /// <summary>Metres.</summary>
    private const float BladeLength = 0.035f;

    /// <summary>
    /// The zone is centred 0.3 up and is 1.2 high, so it ends at 0.9, well under the rails at 1.7.
    /// </summary>
    public static void Furnish(Room room)
    {
        // Below the sausages on the rails, which are for sale already.
        room.Zone(
            AreaZoneType.ShowWindow,
            new(room.Width / 2, 0.3f, room.Depth / 2),
            new(room.Width + Room.Between, 1.2f, room.Depth + Room.Between)
        );
        var stage = room.Place(Grass(room), (room.Width / 2, room.Depth / 2)).Top;
        room.Place(Hedge(), (room.Width / 2, 0.075f));
        // Their turns are 162, 174, 186 and 198 degrees, so the row fans out slightly. The gap
        // from -0.3 to 0.3 leaves the middle free for the spot below.
        foreach (var x in new[] { -0.9f, -0.3f, 0.3f, 0.9f })
            stage
                .Put(Ornaments.PlasterPig(), x, z: 0.2f, turn: 180 + x * 20)
                .Tagged<PlasterPigTag>()
                .Tagged<SpringCleanKitTag>();
        room.Spot("Middle of the window", stage.Middle).Tagged<ButcherMainShopWindowTag>().Tagged<WindowFoodHintTag>();

        room.South.Window(room.Width / 2, width: 2.5f, height: 1.35f, sill: 0.65f, isOnStreet: true)
            .Spread(2.3f, Plants.Geranium(), Ornaments.Gnome(Palette.OxBlood), Ornaments.ChinaDuck(), Plants.Fern());
        room.South.Hang(SwitchedLamps.Garland(width: 3, drop: 1.8f), room.Width / 2, height: 2.2f, gap: 0.03f);
        room.South.Hang(ShopSigns.GrimyNotice("Cats eat free.\nThe Founder"), room.Width / 2, height: 0.38f);
        room.Place(ShopFloor.Cobweb(), (room.Width - 0.22f, 0.22f), turn: 135);
        room.West.Hang(MeatRails.OnTheWall(0.7f), 0.5f, height: 1.7f);
        room.East.Hang(MeatRails.OnTheWall(0.7f), 0.5f, height: 1.7f);
        room.View("from the shop", from: (1.2f, 2.5f), towards: (1.8f, 0));
    }

    /// <summary>Tufts all over the mat, as light as the mat itself. Their tips lean out, and each is seen from outside.</summary>
    private static Shape Blades(float width, float depth)
    {
        // 220 tufts of 4 blades make 880 triangles, with three vertices each that no other blade
        // shares.
        const int Tufts = 220;
        const int InATuft = 4;
        const float HalfBlade = 0.0045f;
        var (builder, random) = (new ShapeBuilder(), new SeededRandom(3));
        for (var i = 0; i < Tufts; i++)
        {
            // Depth starts at -0.4 and not at -0.49, which keeps the tufts off the strip by the
            // glass where the hedge stands.
            var middle = new Vector3(random.Range(-0.49f, 0.49f) * width, 0.004f, random.Range(-0.4f, 0.49f) * depth);
            var (turn, size) = (random.Range(0f, 120f), random.Range(0.7f, 1.1f));
            for (var blade = 0; blade < InATuft; blade++)
            {
                // Four blades stand 90 degrees apart, so the tuft's own turn, drawn from 0 to 120,
                // is enough to give any direction.
                var pose = Quaternion.Euler(0, turn + 360f / InATuft * blade, 0);
                var (left, right, tip) = (
                    Add(-HalfBlade, 0, 0.004f),
                    Add(HalfBlade, 0, 0.004f),
                    Add(0, BladeLength, 0.02f)
                );
                builder.Triangle(left, right, tip);

                // Only the blade's own offset is scaled, so the root of the tuft stays in place
                // whatever its size. Each normal points straight up, not out from the blade, which
                // is what gives it the light of the flat mat.
                int Add(float x, float y, float z) =>
                    builder.Add(middle + pose * new Vector3(x, y, z) * size, Vector3.Up);
            }
        }
        return builder.ToShape();
    }

    /// <summary>It has no collider: the floor runs on under it.</summary>
    private static Prop Grass(Room room)
    {
        // Blades are coloured by height: a root gives about 0.11, near the dark green, and the tip
        // of a tuft of size 0.7 about 0.81, near the light one.
        var mat = Prop.Named("False grass")
            .Looks(
                new Model()
                    .Add(
                        Shapes.Block(room.Width, 0.006f, room.Depth),
                        Patterns.Grass(Palette.SpringGreen) with
                        {
                            Repeat = 0.9f,
                        }
                    )
                    .Add(
                        Blades(room.Width, room.Depth),
                        at =>
                            Colour.Lerp(
                                Palette.SpringGreen.Darker(0.16f),
                                Palette.SpringGreen.Lighter(0.18f),
                                at.Y / BladeLength
                            )
                    )
            )
            .Fixed(SurfaceMaterial.Fabric)
            .WithLedge(0);
        mat.Shadowless();
        return mat;
    }

    /// <summary>No two of its bushes are as tall or as green.</summary>
    private static Prop Hedge()
    {
        const int Bushes = 9;
        var model = new Model();
        for (var i = 0; i < Bushes; i++)
        {
            // Heights repeat after seven bushes and greens after five, so no pairing of the two
            // comes twice among nine. Bush 7 is as tall as bush 0, at 0.85, but its green is mixed
            // at 0.27 and not at 0.
            var size = 0.85f + i * 5 % 7 * 0.06f;
            // Counted from the middle bush, so the row runs from -1.08 to 1.08. The centre rises
            // with the size.
            var middle = new Vector3((i - (Bushes - 1) / 2f) * 0.27f, 0.055f * size, 0);
            model
                .Add(Shapes.Blob(0.28f, 0.19f, 0.13f, sides: 10).Scaled(size).At(middle), Palette.Forest.Darker(0.35f))
                .Add(
                    Sprays
                        .Crown(1, 26, 1.2f, from: -0.2f)
                        .Turned(y: i * 67)
                        .Scaled(0.15f, 0.105f, 0.08f)
                        .Scaled(size)
                        .At(middle),
                    Sprays.In(Colour.Lerp(Palette.Leaf, Palette.SpringGreen, i * 4 % 5 * 0.09f))
                );
            // They look up at the shop, from where the cat comes.
            var bloom = new Vector3(i * 3 % 5 * 0.2f - 0.4f, 0.55f, 0.75f).Normalized;
            // The offset grows with the bush but the rose doesn't, so the blooms are all of one
            // size. Bushes 1 and 5 get the pink ones.
            model.Add(
                new Model().Add(Sprays.FullRose(0.032f), Sprays.In(i % 4 == 1 ? Palette.Pink : Palette.Lemon)),
                Matrix4x4.TRS(
                    middle + bloom * new Vector3(0.17f, 0.12f, 0.1f) * size,
                    Quaternion.FromTo(Vector3.Up, bloom),
                    Vector3.One
                )
            );
        }
        return Prop.Named("Hedge").Looks(model).Fixed(SurfaceMaterial.Fabric);
    }
}
