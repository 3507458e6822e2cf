using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Locations.ButcherShop;

/// <summary>A mat of false grass between the shop and the street.</summary>
internal static class ShowWindow
{
    public static void Furnish(Room room)
    {
        // Below the sausages on the rails, which are for sale already.
        room.Zone(
            AreaZoneType.ShowWindow,
            new(room.Width / 2, 0.3f, room.Depth / 2),
            new(room.Width + Room.Between, 1.2f, room.Depth + Room.Between)
        );
        var stage = room.Place(Grass(room), (room.Width / 2, room.Depth / 2)).Top;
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

    /// <summary>It has no collider: the floor runs on under it.</summary>
    private static Prop Grass(Room room) =>
        Prop.Named("False grass")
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
                        Shapes.Blob(0.29f, 0.2f, 0.14f, sides: 8).Row(9, x: 0.27f).At(0, 0.06f, 0.07f - room.Depth / 2),
                        Palette.Forest
                    )
                    .Add(
                        Sprays
                            .Crown(1, 16, 1.2f, from: -0.2f)
                            .Scaled(0.14f, 0.1f, 0.075f)
                            .Row(9, x: 0.27f)
                            .At(0, 0.06f, 0.07f - room.Depth / 2),
                        Sprays.In(Palette.Leaf)
                    )
                    .Add(
                        Sprays.Rose(0.032f).Turned(x: -50).Row(8, x: 0.28f).At(0, 0.14f, 0.155f - room.Depth / 2),
                        Sprays.In(Palette.Lemon)
                    )
            )
            .Fixed(SurfaceMaterial.Fabric)
            .WithLedge(0);
}
