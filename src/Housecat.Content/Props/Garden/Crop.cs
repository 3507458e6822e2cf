/*
 * Describes what can be grown in a bed: five ready-made crops, each with its colours, fruit size
 * and tags. The tags are factories rather than components, so each plant or fruit that calls one
 * gets an instance of its own. Fruit builds a new model at each reading, as a flower spike or a
 * berry by IsFlower. CropPlants sizes the collider and hangs the fruit by Size, so a model has to
 * keep within it and stay centred on the origin.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Something that grows in a bed.</summary>
/// <param name="Size">Of its fruit, in metres.</param>
/// <param name="Tag">Makes the tag that its plant carries.</param>
public sealed record Crop(string Name, Colour Skin, Colour Juice, Vector3 Size, Func<Component> Tag)
{
    public static Crop Tomato { get; } =
        new(nameof(Tomato), Palette.Tomato, Palette.Tomato, new(0.085f, 0.075f, 0.085f), () => new TomatoTag());
    public static Crop Pepper { get; } =
        new(nameof(Pepper), Palette.Lemon, Palette.Mustard, new(0.065f, 0.1f, 0.065f), () => new PepperTag());
    public static Crop Zucchini { get; } =
        new(nameof(Zucchini), Palette.Forest, Palette.SpringGreen, new(0.05f, 0.13f, 0.05f), () => new ZucchiniTag());
    public static Crop Watermelon { get; } =
        new(nameof(Watermelon), Palette.Leaf, Palette.Berry, new(0.13f, 0.12f, 0.13f), () => new WatermelonTag());
    public static Crop Catnip { get; } =
        new(nameof(Catnip), Palette.Lavender, Palette.Plum, new(0.055f, 0.13f, 0.055f), () => new KotovnikTag())
        {
            FruitTag = () => new KotovnikFruitTag(),
            IsFlower = true,
        };

    /// <summary>Makes the tag that each of its fruits carries.</summary>
    public Func<Component>? FruitTag { get; init; }

    /// <summary>What is picked is a spike of small flowers, which stands on its bough.</summary>
    public bool IsFlower { get; init; }

    /// <summary>What is picked, centred on the origin.</summary>
    internal Model Fruit => IsFlower ? Spike() : Berry();

    private Model Spike()
    {
        const int Whorls = 7;
        // The model is centred, so its stem starts half a height below the origin.
        var (foot, model) = (-Size.Y / 2, new Model());
        model
            .Add(Cone(0.011f, Size.Y * 0.95f, 0.004f, sides: 8).At(y: foot), Colour.Lerp(Juice, Palette.Leaf, 0.45f))
            .Add(
                Sprays.Blade(0.055f, 0.032f, curl: 60).Turned(x: -50).At(y: foot + 0.004f).Around(3),
                Sprays.In(Palette.Leaf)
            );
        for (var i = 0; i < Whorls; i++)
        {
            var up = (i + 0.2f) / Whorls;
            // Going up, the whorls get narrower and sparser: the first has a reach of 1.1 half
            // widths and 7 flowers, the last (up = 0.89) a reach of 0.59 and 4, because i / 2 is a
            // whole-number division.
            var (reach, count) = (Size.X / 2 * (1.1f - 0.65f * up * up), 7 - i / 2);
            model.Add(
                Sprays.Tulip(reach).Turned(x: 58 - 30 * up).Turned(y: i * 25).At(y: foot + Size.Y * up).Around(count),
                Sprays.In(Colour.Lerp(Juice.Lighter(0.15f), Skin.Lighter(0.1f), 0.3f + 0.4f * (i % 2) + 0.3f * up))
            );
        }
        return model.Floating();
    }

    /// <summary>
    /// The skin is palest from 0.3 of its height below the middle, where the blend is 0, and
    /// reaches its full colour 0.2 above it, where the blend is 1.
    /// </summary>
    private Model Berry() =>
        new Model()
            .Add(Blob(Size.X, Size.Y, Size.Z), at => Colour.Lerp(Skin.Lighter(0.2f), Skin, 0.6f + at.Y / Size.Y * 2))
            .Add(Leaf(0.035f, 0.016f, curl: 50).Turned(x: -65).At(y: Size.Y / 2 - 0.002f).Around(5), Palette.Leaf)
            .Glossy()
            .Floating();
}
