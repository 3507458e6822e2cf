/*
 * Checks that rooms and their furniture suit a moving cat: doorways, windows, stairs, climbable
 * props, curtains and the cat tree, and also that a sunken key rises and that repeated furniture
 * is merged. Each test furnishes a 6 by 6 m room through RoomGame, steers the player with keys or
 * walking helpers, and then judges the height above the room's floor or the position. Coordinates
 * given to At count from the room's corner, with north at z = 6. Two curtain tests share
 * AddCurtainedWindow.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Articulations;
using Housecat.Game.World.Presence;
using static Housecat.Game.Tests.Kit.RoomGame;

namespace Housecat.Game.Tests.Kit;

public sealed class RoomTests
{
    /// <summary>
    /// The two numbers are the unit vector pointing out through that wall, so one body can serve
    /// all four sides.
    /// </summary>
    [Theory]
    [InlineData(Side.North, 0, 1)]
    [InlineData(Side.East, 1, 0)]
    [InlineData(Side.South, 0, -1)]
    [InlineData(Side.West, -1, 0)]
    public void A_doorway_leads_into_the_next_rooms_zone_and_a_window_leads_nowhere(Side side, float east, float north)
    {
        using var game = new RoomGame(room =>
        {
            room.DoorwayTo(
                room.Beside(side, "Kitchen", 4, 4, RoomStyle.Kitchen, shift: 0.5f).Zone(AreaZoneType.Kitchen),
                at: 1.5f
            );
            // The sill is only 2 cm high, so it is hardly an obstacle in itself and the window has
            // to hold the cat back.
            room[side].Window(at: 4, sill: 0.02f);
        });
        var outwards = new Vector3(east, 0, north);

        game.Player.StandAt(Facing(at: 4, metresOut: -1)).Face(Facing(4, 1)).Hold(Engine.Input.Key.W, 2);
        // The dot product measures how far the cat got beyond the wall, whichever way the wall
        // faces. Up to 10 cm is allowed.
        Assert.True(Vector3.Dot(game.Player.Position - Facing(4, 0), outwards) < 0.1f);

        game.Player.StandAt(Facing(at: 1.5f, metresOut: -1)).WalkTo(Facing(1.5f, 1)).Wait(0.2f);
        Assert.InRange(HeightOf(game.Player.Position), -0.02f, 0.02f);
        Assert.Contains(
            game.Scene.FindAll<DistanceCheckAgent>().SelectMany(agent => agent.Areas),
            area => area.AreaZoneType == AreaZoneType.Kitchen
        );

        // Starts from the room's middle, 3, on the axis that crosses the wall and uses at along
        // the wall. For north, at 4 and -1 out, this gives (4, 0, 3) + (0, 0, 2) = (4, 0, 5); for
        // east it is (5, 0, 4).
        Vector3 Facing(float at, float metresOut) =>
            At(east == 0 ? at : 3, 0, north == 0 ? at : 3) + outwards * (3 + metresOut);
    }

    [Fact]
    public void The_cat_walks_up_the_stairs_and_down_again()
    {
        using var game = new RoomGame(room =>
        {
            room.StairwellTo(room.Above("Bedroom", 6, 6, RoomStyle.Bedroom), new Rect(0, 1.5f, 1, 3.5f));
            room.Place(Stairs.Flight(width: 1, rise: 2.8f, run: 4, Palette.Berry), (0.5f, 1));
        });

        // The route first goes sideways to x = 0.5 at z = 0.4, so that the cat meets the flight at
        // its foot and not from the side. The flight rises 2.8 m, which is the height expected at
        // the top.
        game.Player.WalkAlong(At(3, 0, 0.4f), At(0.5f, 0, 0.4f), At(0.5f, 0, 5.6f), At(2, 0, 5.6f)).Land();
        Assert.InRange(HeightOf(game.Player.Position), 2.78f, 2.82f);

        game.Player.WalkAlong(At(0.5f, 0, 5.6f), At(0.5f, 0, 0.4f)).Land();
        Assert.InRange(HeightOf(game.Player.Position), -0.02f, 0.02f);
    }

    /// <summary>
    /// x shifts the cat sideways from the prop's middle to the part that it can climb, and height
    /// is what it must reach.
    /// </summary>
    [Theory]
    [InlineData("Storage.Bookcase", 0, 1.75f)]
    [InlineData("Seats.Sofa", 0, 0.85f)]
    [InlineData("CatThings.ScratchingPost", 0, 0.85f)]
    [InlineData("CatThings.Tree", 0.36f, 0.85f)]
    [InlineData("Fabrics.Curtains", 0.86f, 2)]
    public void The_cat_climbs_all_the_way_up(string template, float x, float height)
    {
        using var game = new RoomGame(room => room.North.Place(PropCatalogue.Templates[template](), at: 3));

        var cat = game.Player.StandAt(At(3 + x, 0, 4.5f)).Face(At(3 + x, 0, 6));

        // There is no assertion after this, so the test rests on HoldUntil and its limit of five
        // seconds.
        cat.HoldUntil(Engine.Input.Key.W, () => HeightOf(cat.Position) >= height, withinSeconds: 5);
    }

    [Theory]
    [InlineData(-0.4f)]
    [InlineData(0.4f)]
    public void A_cat_that_pushes_on_stays_up_on_the_curtains_rail(float aslant)
    {
        using var game = new RoomGame(room => room.North.Place(Fabrics.Curtains(), at: 3));

        // The cat starts 1 m from the wall and 0.4 m to one side of its target, so it pushes at
        // about 22 degrees. The six seconds go on well after the top is reached, to see whether it
        // slides off.
        game.Player.StandAt(At(3.86f - aslant, 0, 5)).Face(At(3.86f, 0, 6)).Hold(Engine.Input.Key.W, 6);

        Assert.InRange(HeightOf(game.Player.Position), 2, 2.2f);
    }

    [Theory]
    [InlineData(1.4f, 5.4f, 65)]
    [InlineData(3.65f, 5.1f, 0)]
    public void A_cat_that_jumps_at_a_curtain_gets_up_it_and_past_the_sill(float x, float z, float yaw)
    {
        using var game = new RoomGame(AddCurtainedWindow);

        var cat = game.Player.StandAt(At(x, 0, z)).Turn(yaw);

        // W stays down through the jump and the four seconds after it, so the cat keeps pressing
        // into the curtain when it arrives.
        cat.Holding(Engine.Input.Key.W, () => cat.Press(Engine.Input.Key.Space).Wait(4));
        Assert.InRange(HeightOf(cat.Position), 2, 2.2f);
    }

    [Fact]
    public void A_cat_leaps_down_from_the_sill_past_the_curtain_beside_it()
    {
        using var game = new RoomGame(AddCurtainedWindow);
        // Stands on the sill, 0.92 m up. A yaw of 150 points back into the room and slightly
        // towards larger x, where the curtain hangs.
        var cat = game.Player.StandAt(At(3.6f, 0.92f, 5.9f)).Turn(150);

        cat.Holding(Engine.Input.Key.W, () => cat.Press(Engine.Input.Key.Space).Wait(1));

        Assert.InRange(HeightOf(cat.Land().Position), -0.02f, 0.02f);
    }

    [Fact]
    public void The_cat_jumps_up_its_tree_from_platform_to_platform()
    {
        Vector3[] platforms = [];
        using var game = new RoomGame(room =>
        {
            var tree = room.Place(CatThings.Tree(), (3, 5));
            // The callback runs inside the constructor, so the array is filled before it is used
            // below. Shelf middles are relative to the room, hence the added corner.
            platforms = [.. Enumerable.Range(0, 3).Select(level => room.Corner + tree.Shelf(level).Middle)];
        });

        game.Player.StandAt(platforms[0] - new Vector3(0, 0.45f, 0.6f));
        // Each jump starts from the platform reached before, so the order from low to high
        // matters.
        foreach (var platform in platforms)
            Assert.Equal(platform.Y, game.Player.JumpTo(platform).Land().Position.Y, tolerance: 0.03f);
    }

    [Theory]
    [InlineData(0.008f)]
    [InlineData(0.02f)]
    public void A_key_that_is_trodden_into_the_floor_comes_up_again(float depth)
    {
        using var game = new RoomGame(room => room.Floor.Put(Keys.DoorKey(), x: 3, z: 4));
        var key = game.Named("Key");
        game.Player.Wait(1);
        var height = HeightOf(key.Transform.Position);

        key.Transform.Position += Vector3.Down * depth;
        // After a second at rest the body may be asleep, and a sleeping body would stay sunk. The
        // tolerance of 2 mm is below the smaller depth of 8 mm, so a key that does not rise fails.
        key.Require<ArticulationBody>().WakeUp();
        game.Player.Wait(1);

        Assert.Equal(height, HeightOf(key.Transform.Position), tolerance: 0.002f);
    }

    [Fact]
    public void More_of_the_same_fixed_furniture_costs_no_more_draws()
    {
        // The renderers under the house stand for draws. The chairs differ in colour, so equal
        // counts show that colour does not keep them from sharing renderers.
        Assert.Equal(RenderersWith(chairs: 1), RenderersWith(chairs: 5));

        static int RenderersWith(int chairs)
        {
            using var game = new RoomGame(room => room.Floor.Row(chairs, i => Seats.Chair(Palette.Brights[i]), 3, 5));
            return game.Named("House").GetAllInChildren<Renderer>().Length;
        }
    }

    private static void AddCurtainedWindow(Room room)
    {
        room.North.Place(Fabrics.Curtains(), at: 3);
        room.North.Window(at: 3);
    }
}
