using Housecat.Content.Kit;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Grass;

namespace Housecat.Desktop.Tests.OpenGL;

public class LawnTests
{
    [Fact]
    public void A_ring_mown_into_a_lawn_is_bare()
    {
        using var test = new DrawnRuntime(960, 540);
        var grass = new InstancerRendererFeature { _layer = LayerMask.All };
        test.Graphics.Renderers[0].Features.Add(grass);
        grass.Initialize();
        var camera = test.AddCamera(new Vector3(5, 1.6f, 2), towards: new Vector3(5, 0, 4.2f));
        camera.Background = Colour.Black;
        test.Spawn(Lawns.Patch(10, 10));
        test.RunSeconds(0.2f);
        var middle = new Vector3(5, 0, 4.5f);
        var lawn = grass.GetSurface(0)!;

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
        lawn.UpdateColors();

        var mown = test.Draw();
        Assert.Equal(0, GrassAround(middle - Vector3.UnitZ * 1.2f));
        Assert.InRange(GrassAround(middle), 0.1, 1);

        double GrassAround(Vector3 place)
        {
            const int Side = 20;
            var centre = camera.WorldToScreenPoint(place);
            return Enumerable
                .Range(0, Side * Side)
                .Average(i =>
                    mown.GetPixel((int)centre.X + i % Side - Side / 2, (int)centre.Y + i / Side - Side / 2).G > 0.1f
                        ? 1
                        : 0
                );
        }
    }
}
