/*
 * Renders a blue box with a red outline and samples pixels just beyond its edges. One test follows
 * the outline's animation in and out, and the other puts a sheet in front of the box to see when
 * it hides the outline. Both project a world point through the main camera to find the pixel to
 * read.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using Housecat.Toolkit.Outlines;

namespace Housecat.Desktop.Tests.Outlines;

public sealed class OutlinePictureTests
{
    [Fact]
    public void An_outline_fades_in_all_round_a_hard_edged_box_and_leaves_its_faces_alone()
    {
        using var test = new DrawnRuntime(480, 360);
        test.AddCamera(new Vector3(0, 0, -3));
        var box = test.Show(Primitives.Box(Vector3.One), new Material(BuiltInShaders.Unlit, Colour.Blue), Vector3.Zero);
        var outline = box.SceneObject.Add(
            new OutlineRenderer
            {
                OutlineColor = Colour.Red,
                OutlineWidth = 10,
                UseOutlineAnimation = true,
                OutlineAnimationSpeed = 1,
            }
        );
        test.RunFrames();
        var camera = test.Graphics.MainCamera!;
        // On plain black without a sky, a half-faded red outline reads as (0.5, 0, 0).
        camera.Background = Colour.Black;
        test.Graphics.Lighting.Sky = null;
        // The box ends at 0.5, so 0.54 is just past its front edges. The last point lies
        // diagonally off a corner, where a hard-edged mesh could leave a gap.
        Vector3[] justOutside = [new(0.54f, 0, -0.5f), new(0, -0.54f, -0.5f), new(-0.54f, 0.54f, -0.5f)];

        outline.Activate();
        // At speed 1 the fade lasts about a second: near half at 0.45 s and complete at 1.05 s.
        test.RunSeconds(0.45f);
        DrawnRuntime.AssertColour(new Colour(0.5f, 0, 0), Seen(justOutside[0]), tolerance: 0.08f);

        test.RunSeconds(0.6f);
        Assert.All(justOutside, point => DrawnRuntime.AssertColour(Colour.Red, Seen(point)));
        DrawnRuntime.AssertColour(Colour.Blue, test.ColourAt());

        outline.Deactivate();
        test.RunSeconds(1.1f);
        DrawnRuntime.AssertColour(Colour.Black, Seen(justOutside[0]));

        Colour Seen(Vector3 point)
        {
            var place = camera.WorldToViewportPoint(point);
            return test.ColourAt(place.X, place.Y);
        }
    }

    [Theory]
    [InlineData(0.05f, true)]
    [InlineData(0.3f, false)]
    public void Whoever_stands_before_a_thing_hides_its_outline_but_not_what_it_leans_against(float ahead, bool isSeen)
    {
        using var test = new DrawnRuntime(480, 360);
        test.AddCamera(new Vector3(0, 0, -3));
        var material = new Material(BuiltInShaders.Unlit, Colour.Blue);
        var outline = test.Show(Primitives.Box(Vector3.One), material, Vector3.Zero)
            .SceneObject.Add(
                new OutlineRenderer
                {
                    OutlineColor = Colour.Red,
                    OutlineWidth = 10,
                    OutlineVisibilityMode = VisibilityMode.Default,
                }
            );
        // The sheet covers both the box and the sampled point, and stands `ahead` units nearer to
        // the camera than the front face. At 0.05 it counts as touching and the outline shows
        // through; at 0.3 it hides the outline, leaving green.
        test.Show(
            Primitives.Box(new Vector3(4, 4, 0.01f)),
            new Material(BuiltInShaders.Unlit, Colour.Green),
            new(0, 0, -0.5f - ahead)
        );
        test.RunFrames();
        outline.Activate();
        test.RunSeconds(0.1f);

        var place = test.Graphics.MainCamera!.WorldToViewportPoint(new(0.54f, 0, -0.5f));
        DrawnRuntime.AssertColour(isSeen ? Colour.Red : Colour.Green, test.ColourAt(place.X, place.Y));
    }
}
