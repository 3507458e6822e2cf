/*
 * Puts up what closes the outside scene in: house fronts, fences, unseen walls and a distant
 * landscape. Raise gathers everything under one scenery object, then adds contact shade and merges
 * the static meshes, so a new piece belongs before those two steps. The four edges are shared by
 * the fences, the walls and the land, which keeps them in line when one is moved.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Locations.Outside;

/// <summary>The buildings and fences that shut the neighbourhood in, and the town that is seen beyond them.</summary>
internal static class Surroundings
{
    // The world's edges, in metres.
    private const float West = -0.1f;
    private const float East = OutsideScene.Width + 0.1f;
    private const float South = -7.3f;
    private const float North = 30.9f;

    public static void Raise(Building outside)
    {
        var scenery = new SceneObject("Surroundings", outside.SceneObject);
        AddBuildings(scenery);
        AddFences(scenery);
        AddDistance(scenery);
        Limits().Under(scenery);
        ContactShade.Add(scenery);
        // Comes last, since it works on what is under the scenery by then. A piece added
        // afterwards would be left out of the merge.
        StaticMerger.Merge(scenery, tile: new(11, 11));
    }

    private static void AddBuildings(SceneObject scenery)
    {
        Houses.Garage().Under(scenery, new(Houses.West / 2, 0, Houses.Front));
        Houses.Grannys().Under(scenery, new((Houses.West + Houses.East) / 2, 0, Houses.Front));
        Houses.Harbecks().Under(scenery, new(East, 0, 10.3f), turn: 90);
        // The terrace below leaves a gap for this front: the house at 5.85 ends at 8.8 and the one
        // at 20.2 begins at 17.2, which makes 13 the middle.
        Houses.Butchers().Under(scenery, new(13, 0, South), turn: 180);

        (float X, float Width, Colour Walls, Colour Roof, Colour Paint)[] terrace =
        [
            (-13, 7, Palette.Sage, Palette.Brick, Palette.Tomato),
            (-6.2f, 6.6f, Palette.Coral.Lighter(), Palette.Slate, Palette.Navy),
            (0, 5.8f, Palette.PowderBlue, Palette.Terracotta, Palette.Mustard),
            (5.85f, 5.9f, Palette.Butter, Palette.Brick, Palette.Teal),
            (20.2f, 6, Palette.Mint, Palette.Terracotta, Palette.Berry),
            (26.7f, 7, Palette.DustyRose, Palette.Slate, Palette.Forest),
        ];

        // Neighbours stand a little out of line, or their fronts would flicker where they meet.
        foreach (var (i, (x, width, walls, roof, paint)) in terrace.Index())
            Facades
                .TownHouse(width, Patterns.Plaster(walls), roof, paint, eaves: 4.9f + i % 2 * 0.3f)
                .Under(scenery, new(x, 0, South + 0.01f + i % 2 * 0.02f), turn: 180);
        Facades
            .TownHouse(9, Patterns.Bricks(Palette.Terracotta), Palette.Slate)
            .Under(scenery, new(-19, 0, -3), turn: -90);
        Facades.TownHouse(9, paint: Palette.Cobalt).Under(scenery, new(36, 0, -3), turn: 90);
        Facades
            .TownHouse(7, Patterns.Boards(Palette.Mint), paint: Palette.Coral)
            .Under(scenery, new(-6.5f, 0, 8), turn: -90);
    }

    private static void AddFences(SceneObject scenery)
    {
        // The west fence stops at Houses.Front and goes on from Houses.Back, as the garage stands
        // between. On the east, Harbeck's house takes up part of the line.
        Run(Fences.Boarded, new(West, 0), new(West, Houses.Front));
        Run(Fences.Boarded, new(West, Houses.Back), new(West, North));
        Run(Fences.Boarded, new(West, North), new(East, North));
        Run(Fences.Boarded, new(East, 16.8f), new(East, North));
        Run(Fences.Hedge, new(East + 0.3f, -0.1f), new(East + 0.3f, 3.8f));
        Run(Fences.Hedge, new(East + 0.8f, 0.3f), new(27, 0.3f));
        // Its last clump is fuller than it is long, and would grow through the fence.
        Run(Fences.Hedge, new(-6.5f, 0.3f), new(West - 0.6f, 0.3f));

        foreach (var x in (float[])[6.8f, 14.3f])
            Greenery.Verge(5.8f).Under(scenery, new(x, 0, -0.05f)).Shadowless();

        // Places one piece at the middle of the run, as long as the run: from -6.5 to -0.7 is 5.8
        // m about x = -3.6. It knows only two directions, so a slanting run would lie along x.
        void Run(Func<float, float, Prop> make, Vector2 from, Vector2 to) =>
            make(Vector2.Distance(from, to), 1.6f)
                .Under(scenery, ((from + to) / 2).ToXZ(0), turn: from.X == to.X ? 90 : 0);
    }

    private static void AddDistance(SceneObject scenery)
    {
        const float Reach = 70,
            Width = East - West,
            Length = Reach * 2 + North - South;
        var (middle, grass) = (
            new Vector3(Width / 2 + West, 0, (North + South) / 2),
            Patterns.Grass(Palette.SpringGreen)
        );
        // A frame of four grass patches around the neighbourhood. The two side ones run the full
        // length, and the other two fill in north and south, their middles Length - Reach apart,
        // which leaves a hole from South to North for the rooms. The paving carries the street on
        // at both ends, 2 mm above the grass.
        var land = new Model()
            .Add(Patch(Reach, Length).Row(2, x: Reach + Width).At(middle), grass)
            .Add(Patch(Width, Reach).Row(2, z: Length - Reach).At(middle), grass)
            .Add(Patch(20, 7.2f).Row(2, x: 20 + Width).At(middle.X, 0.002f, -3.7f), Patterns.Paving(Palette.Linen));
        // Nine hills, 40 degrees apart, make a full ring. Each is moved out by 75 before it is
        // turned, so the turn swings it round the middle; the other way about, they would all
        // stand in one place.
        for (var i = 0; i < 9; i++)
            land.Add(
                Dome(26, sides: 14).Scaled(1, 0.4f + i % 3 * 0.1f, 1).At(z: 75).Turned(y: i * 40).At(middle),
                Colour.Lerp(Palette.SpringGreen, Palette.Leaf, i % 2 * 0.5f)
            );
        Prop.Named("Land").Looks(land.Floating()).Fixed().Under(scenery).Shadowless();

        (float X, float Z)[] trees =
        [
            (-3, 3),
            (-4, 13),
            (-3.5f, 26),
            (3, 34),
            (12, 35),
            (19, 34),
            (24, 27),
            (23.5f, 20),
            (24, 1.8f),
            (-15, 2),
            (31, 2),
        ];
        // Heights go 5.5, 6.5, 7.5 and round again, and the trees numbered 0, 4 and 8 are in
        // blossom.
        foreach (var (i, (x, z)) in trees.Index())
            Greenery.Tree(5.5f + i % 3, isInBlossom: i % 4 == 0, i).Under(scenery, new(x, 0, z)).Shadowless();
        (float X, float Z)[] firs = [(-6, 20), (-4, 33), (7.5f, 37), (16, 39), (25, 33), (28, 23), (-11, 16)];
        foreach (var (i, (x, z)) in firs.Index())
            Greenery.Fir(7 + i % 3).Under(scenery, new(x, 0, z)).Shadowless();
    }

    /// <summary>Unseen walls just behind the fences, for a cat or a key that leaves a roof at speed.</summary>
    private static Prop Limits()
    {
        const float Height = 16;
        var middle = new Vector3((West + East) / 2, 0, (North + South) / 2);
        // Blocks are 1 m thick, and the extra 1 in the spacing puts their inner faces right on the
        // world's edges. The side walls are 2 m longer than the world, so they cover the ends of
        // the other two and leave no gap at the corners.
        var limits = new Model()
            .Solid(Block(1, Height, North - South + 2).Row(2, x: East - West + 1).At(middle))
            .Solid(Block(East - West, Height, 1).Row(2, z: North - South + 1).At(middle));
        return new Prop(limits.ToObject("Limits")).Fixed();
    }
}
