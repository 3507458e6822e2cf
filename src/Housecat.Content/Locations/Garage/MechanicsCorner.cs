using Housecat.Content.Characters.Mechanic;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Sockets;

namespace Housecat.Content.Locations.Garage;

/// <summary>The mechanic's places: along the workshop's west wall, and in the bay.</summary>
internal static class MechanicsCorner
{
    private const float West = 270;

    // Metres along the wall.
    private const float CrateAt = 0.7f;
    private const float BenchAt = 2.5f;
    private const float DeskAt = 4.7f;

    /// <summary>Metres from the wall to the nail, and to the tablet.</summary>
    private const float WorkAway = 0.52f;

    /// <summary>Metres from the tablet to where he stands before he sits.</summary>
    private const float TabletReach = 0.45f;

    public static void Furnish(Room room)
    {
        room.West.Place(Boxes.Crate(), CrateAt, gap: 0.1f).Top.Spread(0.4f, HandTools.Spanner(), Canisters.Oiler());
        room.West.Hang(WallArt.Poster("FULL TANK", Palette.Cobalt), CrateAt, height: 1.7f);

        var bench = room.West.Place(
            Workbenches.Workbench(height: MechanicClips.Nail.Y, paint: Palette.Forest),
            BenchAt
        );
        room.Place(Timber.NailInPlank(), new Vector3(WorkAway, MechanicClips.Nail.Y, BenchAt));
        bench.Top.Row(3, jar => Crockery.NutJar(jar == 1 ? Palette.Brass : Palette.Steel), x: -0.6f, z: -0.1f);
        bench.Top.Put(Canisters.PaintTin(Palette.Leaf), x: 0.45f, z: 0.15f);
        bench.Shelf(0).Spread(1.3f, Boxes.Parcel(), Canisters.Jerrycan(Palette.Cobalt), Boxes.Parcel());
        room.West.Hang(Workbenches.Pegboard(), BenchAt, height: 1.65f);

        var desk = room.West.Place(Tables.Plain(1.3f, 0.56f), DeskAt);
        room.Place(Tablets.Tablet(), desk.Top.Middle.WithX(WorkAway), West);
        desk.Top.Put(Crockery.Mug(Palette.Cobalt), x: 0.4f, z: -0.15f);
        desk.Top.Put(Canisters.BeerCan(), x: -0.35f, z: -0.2f);
        desk.Top.Put(Lamps.Table(Palette.Teal), x: -0.45f, z: 0.15f);
        room.Place(Seats.Stool(0.45f, Palette.Tomato), (WorkAway + TabletReach + MechanicClips.SeatDistance, DeskAt));
        room.Place(Tyres.Stack(), (0.4f, 3.72f));

        // The fuse is short, so it must be within a throw of his stool.
        var box = room.Place(Boxes.Crate(0.26f), (0.6f, 5.6f), West);
        room.Place(Dynamite.Crate(fits: SocketCategory.Default), box.Top.Middle, West);
        room.West.Hang(WallArt.Sign("DANGER", 0.45f, ink: Palette.China, board: Palette.Tomato), 5.68f, height: 0.7f);
        room.West.Window(DeskAt, sill: 1.2f, height: 1);
    }

    public static MechanicRound Round(Room bay, Room workshop) =>
        new()
        {
            Floor = new Rect(0, 0, bay.Width, workshop.Corner.Z + workshop.Depth),

            // He peers at the engine from so near the gate that the crash can bowl him over.
            Car = new(Bay.CarPlace + new Vector3(1.9f, 0, 1.3f), Yaw: 215),
            Wreck = new(Bay.CarPlace + new Vector3(-0.3f, 0, 1.7f), Yaw: 135),
            Posters = new(bay.Point(2.1f, 0, 5.2f), West),
            Crate = new(workshop.Point(1.1f, 0, CrateAt), West),
            Bench = new(workshop.Point(WorkAway + MechanicClips.Nail.Z, 0, BenchAt), West),
            Stool = new(workshop.Point(WorkAway + TabletReach, 0, DeskAt), West),
        };
}
