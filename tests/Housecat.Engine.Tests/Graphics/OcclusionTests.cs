/*
 * Checks which boxes Occlusion hides when rooms are joined by openings. A test adds rooms, then
 * openings that name two rooms by their index, calls LookFrom with a camera and asks Hides about a
 * small box. Hides answers for the latest view, so LookFrom has to come first. Rooms are mostly 4
 * m cubes set 4.2 m apart, and an opening fills the 0.2 m of wall between two of them.
 */
using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Graphics;

public sealed class OcclusionTests
{
    /// <summary>
    /// Three rooms of 4 m in a row along Z, with doors at x = 0 and x = 1.5, and a sealed one beside the second.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1.5f, 1.5f, false)] // In the same room.
    [InlineData(0, 0, 0, 5, false)] // Through the door.
    [InlineData(0, 0, 1.8f, 3, true)] // Behind the wall beside it.
    [InlineData(0, -1.5f, 1.5f, 8, true)] // The two doors don't line up.
    [InlineData(-0.6f, 0, 1.9f, 8, false)] // From here they do.
    [InlineData(0, 2.1f, 1.5f, 5.5f, false)] // From the doorway itself.
    [InlineData(0, 0, 3, 5, true)] // In the sealed room.
    [InlineData(0, -5, 3, 5, false)] // From outside.
    [InlineData(0, 0, -4, 9, false)] // In no room.
    public void Only_what_shows_through_the_doors_is_drawn(float eyeX, float eyeZ, float x, float z, bool isHidden)
    {
        var occlusion = new Occlusion();
        // A room's index is its place in this list. The last, index 3, gets no opening and is
        // therefore sealed.
        foreach (var centre in (Vector3[])[new(0, 0, 0), new(0, 0, 4.2f), new(0, 0, 8.4f), new(4.2f, 0, 4.2f)])
            occlusion.AddRoom(new Bounds(centre, new(4)));
        occlusion.AddOpening(0, 1, new Bounds(new(0, 0, 2.1f), new(0.6f, 2, 0.2f)));
        // From (0, -1.5) the first door lets sight reach no further than x = 0.64 at the far side
        // of this one, short of its edge at 1.2. From (-0.6, 0) it reaches about 2.0, so the doors
        // line up.
        occlusion.AddOpening(1, 2, new Bounds(new(1.5f, 0, 6.3f), new(0.6f, 2, 0.2f)));

        // An eye at z = -5 stands in no room, and then even the sealed room is not hidden.
        // Likewise a box outside the rooms is drawn wherever the eye is.
        occlusion.LookFrom(CameraView.Perspective(new(eyeX, 0, eyeZ), Quaternion.Identity, 100, 1, 0.05f, 50));

        Assert.Equal(isHidden, occlusion.Hides(new Bounds(new(x, 0, z), new(0.2f))));
    }

    [Fact]
    public void A_door_hides_what_is_behind_it_until_it_moves_or_is_gone()
    {
        using var test = new TestRuntime();
        // The leaf is as wide and high as the opening, so when shut it covers it completely.
        var leaf = new SceneObject("Leaf").Add(new MeshRenderer(Primitives.Box(new(0.6f, 2, 0.05f))));
        leaf.Transform.Position = new(0, 0, 2.1f);
        var occlusion = new Occlusion();
        foreach (var centre in (Vector3[])[new(0, 0, 0), new(0, 0, 4.2f)])
            occlusion.AddRoom(new Bounds(centre, new(4)));
        occlusion.AddOpening(
            0,
            1,
            new Bounds(leaf.Transform.Position, new(0.6f, 2, 0.2f)),
            leaf.SceneObject.Add(new OpeningCover(leaf))
        );
        test.Spawn(leaf.SceneObject);

        Assert.True(IsHidden());
        // Five degrees are enough to count as ajar. Turning the leaf back must hide the room
        // again, so the answer can't be remembered from the first look.
        leaf.Transform.LocalEulerAngles = new(0, 5, 0);
        Assert.False(IsHidden());
        leaf.Transform.LocalEulerAngles = default;
        Assert.True(IsHidden());
        // A leaf that isn't drawn can hide nothing, even though it still stands in the doorway.
        leaf.Enabled = false;
        Assert.False(IsHidden());

        bool IsHidden()
        {
            // Looks afresh for each question, since the view is where a change of the leaf is
            // taken in.
            occlusion.LookFrom(CameraView.Perspective(Vector3.Zero, Quaternion.Identity, 100, 1, 0.05f, 50));
            return occlusion.Hides(new Bounds(new(0, 0, 4), new(0.2f)));
        }
    }

    [Theory]
    [InlineData(1.5f, 0, false)] // In the yard.
    [InlineData(0, -4, false)] // Under its hatch.
    [InlineData(1.5f, -4, true)] // Elsewhere in the cellar.
    public void From_the_sky_a_cellar_shows_only_through_its_hatch(float x, float y, bool isHidden)
    {
        var occlusion = new Occlusion();
        // The eye at y = 6 is above this room and in none. Being open to the sky is what lets the
        // view start here instead of showing everything.
        occlusion.AddRoom(new Bounds(Vector3.Zero, new(4)), isOpenToSky: true);
        occlusion.AddRoom(new Bounds(new(0, -4.2f, 0), new(4)));
        // The hatch reaches 0.3 m to either side, down to y = -2.2. Seen from y = 6 that widens to
        // about 0.37 m at y = -4, so the box at x = 1.5 stays hidden.
        occlusion.AddOpening(0, 1, new Bounds(new(0, -2.1f, 0), new(0.6f, 0.2f, 0.6f)));

        occlusion.LookFrom(CameraView.Perspective(new(0, 6, 0), Quaternion.Euler(90, 0, 0), 100, 1, 0.05f, 50));

        Assert.Equal(isHidden, occlusion.Hides(new Bounds(new(x, y, 0), new(0.2f))));
    }

    [Theory]
    [InlineData(-0.45f, false)]
    [InlineData(-1.9f, true)]
    public void From_aside_a_hatch_shows_its_own_edge_and_no_cellar(float eyeX, bool isHidden)
    {
        var occlusion = new Occlusion();
        occlusion.AddRoom(new Bounds(Vector3.Zero, new(4)), isOpenToSky: true);
        occlusion.AddRoom(new Bounds(new(0, -4.2f, 0), new(4)));
        // The hatch is 0.2 m deep, which matters from aside. From x = -1.9 a line over its near
        // edge has sunk only to y = -2.13 at the far edge, so it meets the side and never gets
        // below -2.2.
        occlusion.AddOpening(0, 1, new Bounds(new(0, -2.1f, 0), new(0.6f, 0.2f, 0.6f)));

        occlusion.LookFrom(
            CameraView.Perspective(new(eyeX, -1.65f, 0), Quaternion.Euler(40, 90, 0), 100, 1, 0.05f, 50)
        );

        Assert.Equal(isHidden, occlusion.Hides(new Bounds(new(0, -2.4f, 0), new(0.2f))));
    }

    [Theory]
    [InlineData(-1.5f, false)]
    [InlineData(0, true)]
    [InlineData(1.5f, false)]
    public void The_wall_between_two_doors_hides_what_is_behind_it(float x, bool isHidden)
    {
        var occlusion = new Occlusion();
        occlusion.AddRoom(new Bounds(Vector3.Zero, new(4)));
        occlusion.AddRoom(new Bounds(new(0, 0, 4.2f), new(4)));
        // Both doors join the same two rooms. They must be kept apart: one area stretched over
        // both would show the box at x = 0, behind the wall.
        foreach (var door in (float[])[-1, 1])
            occlusion.AddOpening(0, 1, new Bounds(new(door, 0, 2.1f), new(0.6f, 2, 0.2f)));

        // Through the right door sight covers x from 1.05 to about 1.77 at z = 3, which takes in
        // the box at 1.5.
        occlusion.LookFrom(CameraView.Perspective(Vector3.Zero, Quaternion.Identity, 100, 1, 0.05f, 50));

        Assert.Equal(isHidden, occlusion.Hides(new Bounds(new(x, 0, 3), new(0.1f))));
    }

    [Theory]
    [InlineData(5, 0.01f, false)]
    [InlineData(15, 0.1f, true)]
    [InlineData(15, 0.4f, false)]
    public void Only_far_specks_are_left_out(float distance, float size, bool isHidden)
    {
        var occlusion = new Occlusion();
        // One big room holds the eye and the boxes, so no wall plays a part and only size and
        // distance decide.
        occlusion.AddRoom(new Bounds(Vector3.Zero, new(40)));

        occlusion.LookFrom(CameraView.Perspective(Vector3.Zero, Quaternion.Identity, 100, 1, 0.05f, 50));

        // Distance counts as well as apparent size: 0.01 at 5 m looks smaller than 0.1 at 15 m,
        // yet the near one is drawn and the far one left out.
        Assert.Equal(isHidden, occlusion.Hides(new Bounds(new(0, 0, distance), new(size))));
    }
}
