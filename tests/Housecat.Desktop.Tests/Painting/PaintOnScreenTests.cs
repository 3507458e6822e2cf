/*
 * Paints one red stroke across a white board, first without a display and then with one, and
 * expects exactly equal progress. PaintStroke serves both runs, and the drawn run is also checked
 * by its pixels.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics;
using Housecat.Engine.Maths;
using Housecat.Testing;
using Housecat.Toolkit.Painting;

namespace Housecat.Desktop.Tests.Painting;

public sealed class PaintOnScreenTests
{
    [Fact]
    public void A_stroke_shows_on_screen_and_makes_the_same_progress_as_headless()
    {
        float headless;
        using (var test = new TestRuntime())
        {
            test.Spawn<Camera>();
            headless = PaintStroke(test);
        }

        using var drawn = new DrawnRuntime();
        drawn.AddCamera();

        Assert.Equal(headless, PaintStroke(drawn));
        // Bounds the progress, because two strokes that painted nothing would also be equal.
        Assert.InRange(headless, 0.005f, 0.5f);
        Assert.True(drawn.ColourAt() is { R: > 0.4f, G: < 0.2f });
        // Green is high in white and low in red, so this point away from the stroke must still be
        // bare.
        Assert.True(drawn.ColourAt(0.5f, 0.7f).G > 0.4f);
    }

    private static float PaintStroke(TestRuntime test)
    {
        var feature = new TexturePainterRenderFeature();
        test.Runtime.Graphics.Renderers[0].Features.Add(feature);
        feature.Initialize();
        // A 0.02 thick block centred at z = 0.51 has its near face at 0.5, exactly where the dabs
        // land.
        var board = Prop.Named("Board")
            .Looks(new Model().Add(Shapes.Block(1, 1, 0.02f).Centred().At(z: 0.51f), Colour.White).Unwrapped())
            .Paintable();
        test.Spawn(board.SceneObject);
        var painter = test.Spawn(
            new SimpleWorldspacePainter { Category = SimplePaintableCategory.Paint, color = new(1, 0, 0, 1) }
        );
        for (var x = -0.4f; x < 0.4f; x += 0.05f)
        {
            test.RunFrames();
            painter.Draw(board.SceneObject, new Vector3(x, 0, 0.5f));
        }
        test.RunFrames(3);
        return board.Get<SimpleWorldspacePaintable>().Progress;
    }
}
