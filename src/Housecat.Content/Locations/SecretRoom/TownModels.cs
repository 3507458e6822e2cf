/*
 * Builds the small models that TownMap sets on the buttons of the four places that can be visited.
 * Each public method starts from a fresh Lawn and adds simple shapes to it, in metres. The ground
 * is at height 0, shapes are placed by their underside, and fronts face towards negative z, which
 * the map turns towards the cat.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Locations.SecretRoom;

/// <summary>Little wooden houses on the map's buttons, as large as a paw. Each stands on a lawn of its own.</summary>
internal static class TownModels
{
    /// <summary>
    /// Shared by the walls, so that -Depth / 2 is the front of each building. The lawn is 0.014 m
    /// deeper, 0.059 m in all, and half of that has to fit into TownMap's button of 0.03 m; a
    /// greater depth would come out at its back.
    /// </summary>
    private const float Depth = 0.045f;

    /// <summary>
    /// The roof starts at 0.056 m, 2 mm down in the walls of 0.058 m, so that no gap shows. Panes
    /// and door knob stand a little further forward than what they sit on, or they would vanish in
    /// it.
    /// </summary>
    public static Model House() =>
        Lawn()
            .Add(Box(0.1f, 0.058f, Depth, round: 0.004f), Palette.Butter)
            .Add(Roof(0.062f, 0.05f, Depth + 0.014f).At(y: 0.056f), Palette.Tomato)
            .Add(Box(0.014f, 0.034f, 0.014f, round: 0.002f).At(0.032f, 0.078f), Palette.Brick)
            .Add(Box(0.02f, 0.036f, 0.006f, round: 0.002f).At(-0.024f, 0, -Depth / 2), Palette.Teal)
            .Add(Sphere(0.002f, sides: 6).At(-0.018f, 0.017f, -Depth / 2 - 0.004f), Palette.Brass)
            .Add(Window(0.024f, 0.02f).At(0.022f, 0.019f, -Depth / 2), Palette.China)
            .Add(Window(0.009f, 0.016f).Row(2, x: 0.011f).At(0.022f, 0.021f, -Depth / 2 - 0.002f), Palette.SkyBlue)
            .Add(Cylinder(0.009f, 0.005f, sides: 12).Facing().At(0, 0.074f, -Depth / 2 - 0.005f), Palette.China);

    /// <summary>
    /// The gable rises 0.028 m over a half width of 0.058 m, which is a slope of about 25.8
    /// degrees. The two roof slabs take that angle and lie near the middle of each slope, so a
    /// change to the outline needs a new angle and place for them.
    /// </summary>
    public static Model Garage() =>
        Lawn()
            .Add(
                Extrusion([(-0.058f, 0), (-0.058f, 0.058f), (0, 0.086f), (0.058f, 0.058f), (0.058f, 0)], Depth),
                Palette.Slate.Lighter(0.15f)
            )
            .Add(Box(0.074f, 0.006f, Depth + 0.014f, round: 0.002f).Turned(z: 25.8f).At(-0.031f, 0.072f), Palette.Navy)
            .Add(Box(0.074f, 0.006f, Depth + 0.014f, round: 0.002f).Turned(z: -25.8f).At(0.031f, 0.072f), Palette.Navy)
            .Add(Block(0.08f, 0.048f, 0.002f).At(z: -Depth / 2), Palette.Ink)
            // The door is rolled up half way, and the car looks out.
            .Add(Box(0.084f, 0.007f, 0.006f, round: 0.002f).Row(2, y: 0.008f).At(0, 0.045f, -Depth / 2), Palette.Steel)
            .Add(Box(0.056f, 0.02f, 0.024f, round: 0.007f).At(0, 0.006f, -Depth / 2), Palette.SafetyYellow)
            .Add(Box(0.042f, 0.016f, 0.016f, round: 0.006f).At(0, 0.022f, -Depth / 2), Palette.Frost)
            .Add(Sphere(0.005f, sides: 8).At(0.019f, 0.017f, -Depth / 2 - 0.011f).Paired(), Palette.China)
            .Add(Cylinder(0.008f, 0.008f, sides: 10).Facing().At(0.021f, 0.007f, -Depth / 2).Paired(), Palette.Ink);

    /// <summary>
    /// Things are stacked by height: the road is 0.004 m thick and its marks start there, and the
    /// lamp's globe, with its middle at 0.087 m, overlaps both the post that ends at 0.078 m and
    /// the cap that starts at 0.096 m.
    /// </summary>
    public static Model Street() =>
        Lawn()
            .Add(Block(0.036f, 0.004f, Depth + 0.012f).At(0.008f, 0, 0), Palette.Slate)
            .Add(Block(0.004f, 0.001f, 0.012f).Row(3, z: -0.02f).At(0.008f, 0.004f), Palette.China)
            .Add(Cone(0.007f, 0.045f, topRadius: 0.005f, sides: 8).At(-0.034f), Palette.Walnut)
            .Add(Blob(0.052f, 0.056f, 0.044f, sides: 12).Lumpy(0.12f).At(-0.034f, 0.062f), Palette.Leaf)
            .Add(Blob(0.026f, 0.026f, 0.026f, sides: 8).At(-0.022f, 0.052f, -0.016f), Palette.SpringGreen)
            .Add(Cylinder(0.008f, 0.006f, sides: 10).At(0.038f), Palette.Navy)
            .Add(Rod(new(0.038f, 0, 0), new(0.038f, 0.078f, 0), 0.0028f, sides: 6), Palette.Navy)
            .Add(Cone(0.012f, 0.01f, topRadius: 0.003f, sides: 10).At(0.038f, 0.096f), Palette.Navy)
            .Add(Sphere(0.0105f, sides: 12).At(0.038f, 0.087f), Palette.Lemon);

    public static Model Butcher()
    {
        // Odd, so that the awning begins and ends with a red stripe.
        const int Stripes = 7;
        // The awning is 0.114 m wide, 5 mm more than the shop on either side. Each of the seven
        // stripes gets about 0.0163 m.
        const float Stripe = 0.114f / Stripes;
        // The window's pane is 6 mm smaller each way than the frame, set 3 mm higher and 2 mm
        // further forward, which leaves an even rim of 3 mm.
        var shop = Lawn()
            .Add(Box(0.104f, 0.092f, Depth, round: 0.004f), Palette.WhiteTile)
            .Add(Box(0.112f, 0.008f, Depth + 0.01f, round: 0.003f).At(y: 0.088f), Palette.OxBlood)
            .Add(Window(0.05f, 0.034f).At(-0.018f, 0.012f, -Depth / 2), Palette.OxBlood)
            .Add(Window(0.044f, 0.028f).At(-0.018f, 0.015f, -Depth / 2 - 0.002f), Palette.Frost)
            .Add(Box(0.022f, 0.044f, 0.006f, round: 0.002f).At(0.032f, 0, -Depth / 2), Palette.Teal)
            // A string of sausages in the window.
            .Add(
                Blob(0.014f, 0.008f, 0.006f, sides: 8).Turned(z: 24).At(0.007f, 0.026f, -0.006f).Paired(),
                Palette.Terracotta
            );
        // Subtracting 3 centres the row: the stripes' middles run from about -0.049 m to 0.049 m,
        // and the fourth lies at 0. The division is by 2f, so that an even number of stripes would
        // be centred too.
        for (var i = 0; i < Stripes; i++)
            shop.Add(
                Box(Stripe, 0.004f, 0.034f, round: 0.0015f)
                    .Turned(x: -38)
                    .At((i - (Stripes - 1) / 2f) * Stripe, 0.058f, -Depth / 2 - 0.012f),
                i % 2 == 0 ? Palette.Tomato : Palette.China
            );
        return shop;
    }

    /// <summary>
    /// Its top is at height 0, where the buildings stand. At 0.13 m wide it stays within the
    /// button's round of 0.2 m even at its lower corners. A new model is made on each call, so the
    /// callers can go on adding to it.
    /// </summary>
    private static Model Lawn() =>
        new Model().Add(Box(0.13f, 0.008f, Depth + 0.014f, round: 0.004f).At(y: -0.008f), Palette.Leaf).Floating();

    /// <summary>
    /// The eaves are measured from the middle, so 0.062 gives a roof 0.124 m wide.
    /// </summary>
    private static Shape Roof(float eaves, float height, float depth) =>
        Extrusion([(-eaves, 0), (0, height), (eaves, 0)], depth, bevel: 0.003f);

    /// <summary>
    /// Centred on its depth, so a window placed on the wall's front is half sunk in and stands out
    /// by 2 mm.
    /// </summary>
    private static Shape Window(float width, float height) => Box(width, height, 0.004f, round: 0.0012f);
}
