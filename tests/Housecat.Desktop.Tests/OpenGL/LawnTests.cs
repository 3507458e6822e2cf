/*
 * Draws a patch of grass on black and looks for green pixels to see where blades stand. Both tests
 * first add the grass feature through AddGrass, then spawn a lawn and let the runtime run for a
 * moment before they draw. One looks from within the grass, the other cuts a ring into the
 * surface's arrays and checks that it shows.
 */
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Grass;

namespace Housecat.Desktop.Tests.OpenGL;

public class LawnTests
{
    [Fact]
    public void Long_grass_makes_way_for_a_cats_face()
    {
        using var test = new DrawnRuntime(480, 480);
        AddGrass(test);
        var camera = test.AddCamera(new Vector3(2, 0.1f, 2), towards: new Vector3(2, 0.15f, 3));
        (camera.Background, camera.FieldOfView) = (Colour.Black, 90);
        test.Spawn(Lawns.Patch(4, 4, tuftsToASquareMetre: 400));
        test.RunSeconds(0.2f);

        var picture = test.Draw();

        // Only what stands within a paw's reach would rise this far up the picture.
        var horizon = (int)camera.WorldToScreenPoint(new Vector3(2, 0.1f, 3)).Y;
        Assert.Contains(Rows(horizon), IsGrass);
        Assert.DoesNotContain(Rows(horizon + 90), IsGrass);

        // The pixels from the given row up to the top of the picture.
        IEnumerable<Colour> Rows(int from) =>
            Enumerable.Range(from * 480, (480 - from) * 480).Select(i => picture.GetPixel(i % 480, i / 480));
    }

    [Fact]
    public void A_ring_mown_into_a_lawn_is_bare()
    {
        using var test = new DrawnRuntime(960, 540);
        var grass = AddGrass(test);
        var camera = test.AddCamera(new Vector3(5, 1.6f, 2), towards: new Vector3(5, 0, 4.2f));
        camera.Background = Colour.Black;
        test.Spawn(Lawns.Patch(10, 10));
        test.RunSeconds(0.2f);
        var middle = new Vector3(5, 0, 4.5f);
        // The feature has a surface only once a lawn is there, so this comes after the spawning.
        var lawn = grass.GetSurface(0)!;

        // 72 cuts on a circle of radius 1.3 lie about 0.11 apart, close enough for their 0.4 to
        // overlap into an unbroken ring.
        for (var degrees = 0; degrees < 360; degrees += 5)
        {
            var mower = middle + Quaternion.Euler(0, degrees, 0) * Vector3.UnitZ * 1.3f;
            new GrassCutterJob(
                new float[2],
                lawn.PositionsArray,
                lawn.ColorsArray,
                mower,
                0.4f,
                0.16f,
                new Vector2(0.4f)
            ).Execute();
        }
        // The job has changed only the arrays. This hands the changes on to what is drawn.
        lawn.UpdateColors();

        var mown = test.Draw();
        // A point 1.2 from the middle lies within the ring, while the middle itself is 1.3 from
        // the nearest cut and keeps its grass.
        Assert.Equal(0, GrassAround(middle - Vector3.UnitZ * 1.2f));
        Assert.InRange(GrassAround(middle), 0.1, 1);

        double GrassAround(Vector3 place)
        {
            const int Side = 20;
            var centre = camera.WorldToScreenPoint(place);
            // The share of grass among the 20 by 20 pixels around the place.
            return Enumerable
                .Range(0, Side * Side)
                .Average(i =>
                    IsGrass(mown.GetPixel((int)centre.X + i % Side - Side / 2, (int)centre.Y + i / Side - Side / 2))
                        ? 1
                        : 0
                );
        }
    }

    private static InstancerRendererFeature AddGrass(DrawnRuntime test)
    {
        var grass = new InstancerRendererFeature { _layer = LayerMask.All };
        test.Graphics.Renderers[0].Features.Add(grass);
        grass.Initialize();
        return grass;
    }

    private static bool IsGrass(Colour pixel) => pixel.G > 0.1f;
}
