/*
 * Sets up a throwaway stage for one prop, photographs it through a viewpoint fitted to its bounds,
 * and lays such pictures out in a grid saved as a PNG. Open gives the hidden host whose runtime
 * Photograph draws with; Photograph spawns a stage, takes its picture and destroys it again before
 * returning. WriteSheet accepts pictures from other callers too, provided that none is larger than
 * Width by Height. Captions and sheets both go through Paste, which counts rows of pixels from the
 * bottom up.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Desktop.Hosting;
using Housecat.Desktop.Windowing;
using Housecat.Engine;
using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Dev.Shots;

/// <summary>Photographs props one at a time on a plain floor, and lays the pictures out on sheets.</summary>
internal static class PropStudio
{
    public const int Width = 400;
    public const int Height = 320;
    public const int Columns = 5;
    public const int PerSheet = Columns * 4;

    private const int CaptionHeight = 24;
    private const float FieldOfView = 30;

    /// <summary>A hidden window of the size of one picture.</summary>
    public static GameHost Open()
    {
        var host = new GameHost(
            new WindowOptions
            {
                IsHidden = true,
                Width = Width,
                Height = Height,
            },
            new RuntimeOptions { InputSource = new ScriptedInput() }
        );
        host.Runtime.Graphics.Quality = Quality.Best;
        return host;
    }

    /// <summary>Captioned with its name and its count of triangles.</summary>
    public static ImageTexture Photograph(Runtime runtime, string name, Prop prop)
    {
        var stage = new SceneObject("Stage");
        stage.Add(Daylight.Homely());
        new Model()
            .Add(Shapes.Patch(400, 400), Palette.Linen.Darker(0.1f))
            .ToObject("Floor", stage)
            .Get<MeshRenderer>()!
            .CastsShadows = false;

        var (centre, size) = prop.Bounds;
        // Lifts the prop until its lowest point rests on the floor at zero. With a centre at 0.3
        // and a height of 1 the bottom lies at -0.2, so the lift is 0.5 - 0.3 = 0.2.
        prop.Under(stage, Vector3.Up * (size.Y / 2 - centre.Y));
        var middle = centre.WithY(size.Y / 2);
        // Half the diagonal of the bounds, and a tenth more as a margin, must fit in half the
        // angle of view. A diagonal of 1 gives 0.55 / tan 15°, which is about 2.05.
        var distance = size.Length() * 0.55f / MathF.Tan(FieldOfView / 2 * Scalar.DegToRad);
        var eye = middle + Quaternion.Euler(20, -25, 0) * Vector3.Back * distance;
        Viewpoint.Create(stage.Name, eye, middle, stage).Get<Viewpoint>()!.FieldOfView = FieldOfView;

        // Only a renderer's own active flag decides whether it counts, whatever its parents' flags
        // say. Three indices make a triangle, and a renderer without a mesh adds nothing to the
        // sum.
        var triangles = prop
            .SceneObject.GetAllInChildren<MeshRenderer>(includeInactive: true)
            .Where(renderer => renderer.SceneObject.IsActiveSelf)
            .Sum(renderer => renderer.Mesh?.IndexCount / 3);
        runtime.Scene.Spawn(stage);
        // The viewpoint bears the stage's name, which picks it out here. Single throws unless
        // exactly one picture comes back.
        var picture = Photographer.TakeAll(runtime, stage.Name).Single().Picture;
        stage.DestroyNow();

        var caption = $"{name}  {triangles}";
        Paste(
            Sketch.Paint(
                caption,
                Width,
                CaptionHeight,
                page => page.Fill(Palette.China).Text(caption, 50, page.Height / 2, 4.2f, Palette.Ink)
            ),
            picture,
            0,
            0
        );
        return picture;
    }

    public static void WriteSheet(DirectoryInfo folder, string name, ImageTexture[] pictures)
    {
        folder.Create();
        var path = Path.Combine(folder.FullName, $"{name}.png");
        File.WriteAllBytes(path, Sheet(pictures).EncodePng());
        Console.WriteLine(path);
    }

    private static ImageTexture Sheet(ImageTexture[] pictures)
    {
        // Rounds up, so that a last row that isn't full still gets its space: 7 pictures make (7 +
        // 4) / 5 = 2 rows.
        var rows = (pictures.Length + Columns - 1) / Columns;
        var sheet = new ImageTexture(Math.Min(pictures.Length, Columns) * Width, rows * Height);
        // The first picture goes to the top left, which is the highest row of pixels. Of 7
        // pictures, the last has index 6 and lands at left 400, bottom 0.
        for (var i = 0; i < pictures.Length; i++)
            Paste(pictures[i], sheet, i % Columns * Width, (rows - 1 - i / Columns) * Height);
        return sheet;
    }

    private static void Paste(ImageTexture picture, ImageTexture onto, int left, int bottom)
    {
        // Copies a row at a time, since the two images differ in width. A picture reaching past
        // the right edge would run on into the next row without an exception, so callers must make
        // sure that it fits.
        for (var y = 0; y < picture.Height; y++)
            picture
                .Pixels.Slice(y * picture.Width, picture.Width)
                .CopyTo(onto.Pixels[((bottom + y) * onto.Width + left)..]);
    }
}
