/*
 * Builds a price gun together with the stickers it gives out. PriceGun makes an empty parent, puts
 * the gun under it and gives the gun its machine, then fills a pool on the parent with stickers
 * from the Sticker method. Gun and stickers are siblings, so a sticker isn't part of the gun's own
 * hierarchy. The stickers are made once, switched off, and wait in the pool until something turns
 * them on.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Props.Stickers;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>A shop's price gun.</summary>
public static class PriceGuns
{
    /// <summary>
    /// The whole pool is built along with the gun, so raising this adds as many bodies, labels and
    /// price texts to the scene from the start.
    /// </summary>
    private const int StickerCount = 8;

    /// <summary>Metres above and below its nose that it feels, so that something thin is hard to miss.</summary>
    private const float Sweep = 0.06f;

    /// <summary>
    /// The gun and its roll of stickers. The cat carries it, and swipes with it or walks its nose into things. One to a
    /// scene.
    /// </summary>
    public static Prop PriceGun(int cost = 3)
    {
        var set = Prop.Named("Price gun and stickers");
        // A Solid without a finish collides but isn't seen, which is how the foot and the case get
        // plain boxes. The parts overlap or stand apart on purpose: the shells begin 9 mm from the
        // middle and the slate works reach 10 mm, so no gap shows; the white card is 0.5 mm off
        // the shell and its ink 0.3 mm further out. The lemon strip falls from y 0.158 at the roll
        // to 0.105 at the nose, bulging by 1 cm halfway.
        var gun = Prop.Named("Price gun")
            .Looks(
                new Model()
                    // It stands on more than it shows: a longer foot would come out of the paw that holds it.
                    .Solid(Block(0.06f, 0.02f, 0.13f).At(z: 0.02f))
                    .Add(Box(0.04f, 0.018f, 0.044f, 0.008f).At(z: -0.018f), Palette.Charcoal)
                    .Solid(Box(0.028f, 0.08f, 0.034f, 0.012f).At(0, 0.01f, -0.018f), Palette.Charcoal)
                    // Two shells, with the works between them.
                    .Solid(Block(0.056f, 0.055f, 0.16f).At(0, 0.075f, 0.03f))
                    .Add(Extrusion(Shell, 0.019f, bevel: 0.006f).Turned(y: -90).At(x: 0.0185f).Paired(), Palette.Tomato)
                    .Add(
                        Extrusion(Shell, 0.02f).Scaled(0.94f, 0.94f, 1).Turned(y: -90).At(0, 0.006f, 0.002f),
                        Palette.Slate
                    )
                    .Add(Sphere(0.0045f, sides: 8).At(0.028f, 0.088f, -0.03f).Paired(), Palette.Steel)
                    .Add(Sphere(0.0045f, sides: 8).At(0.028f, 0.088f, 0.07f).Paired(), Palette.Steel)
                    .Add(Card(0.05f, 0.022f).Turned(y: -90).At(0.0285f, 0.1f, 0.02f).Paired(), Palette.China)
                    .Add(
                        Card(0.036f, 0.004f).Row(2, y: 0.009f).Turned(y: -90).At(0.0288f, 0.1f, 0.02f).Paired(),
                        Palette.Ink
                    )
                    // The roll, and the strip that runs from it to the nose.
                    .Add(
                        Cylinder(0.036f, 0.034f, 0.003f, sides: 28).Centred().Turned(z: 90).At(0, 0.145f, 0.005f),
                        Palette.Lemon
                    )
                    .Add(
                        Torus(0.026f, 0.0008f, sides: 20).Turned(z: 90).Row(2, x: 0.0345f).At(0, 0.145f, 0.005f),
                        Palette.Mustard
                    )
                    .Add(
                        Cylinder(0.013f, 0.046f, 0.004f, sides: 16).Centred().Turned(z: 90).At(0, 0.145f, 0.005f),
                        Palette.Slate
                    )
                    .Add(
                        Sheet(
                                1,
                                5,
                                (u, v) =>
                                    new(
                                        (u - 0.5f) * 0.032f,
                                        0.158f - v * 0.053f + 0.01f * float.SinPi(v),
                                        0.038f + v * 0.085f
                                    )
                            )
                            .TwoSided(),
                        Palette.Lemon
                    )
                    .Add(
                        Tube([(0, 0.078f, 0.03f), (0, 0.05f, 0.036f), (0, 0.03f, 0.026f)], 0.006f, 0.007f, sides: 10),
                        Palette.Steel
                    )
                    .Add(Box(0.034f, 0.007f, 0.05f, 0.002f).At(0, 0.096f, 0.125f), Palette.Steel)
                    .Glossy()
            )
            .JointedBody(0.8f)
            .Grabbable(grip: new(0, 0.03f, -0.02f))
            .Under(set);
        // Just inside the top of the steel lip, which ends at y 0.103, and 12 mm beyond the end of
        // the lemon strip. Stickers appear and are applied at this one point, so it has to move
        // with the lip if the model changes.
        var nose = gun.Point("Nose", new(0, 0.102f, 0.135f));
        gun.With(
            new StickerMachine
            {
                stickerPoint = nose,
                spawnPoint = nose,
                cost = cost,
            }
        );
        // The index is ignored: each turn builds a new sticker, and the spread runs through them
        // at once, so the pool is full when it is attached. The parent is what is returned, so
        // that the gun and its stickers are placed together.
        return set.With(
            new StickersPool { _stickers = [.. Enumerable.Range(0, StickerCount).Select(_ => Sticker(set))] }
        );
    }

    /// <summary>Of the gun from its left side, its nose to the right.</summary>
    private static (float, float)[] Shell =>
        [
            (-0.046f, 0.08f),
            (-0.04f, 0.074f),
            (0.06f, 0.074f),
            (0.104f, 0.086f),
            (0.112f, 0.096f),
            (0.106f, 0.11f),
            (0.07f, 0.122f),
            (-0.03f, 0.128f),
            (-0.044f, 0.12f),
        ];

    /// <summary>
    /// Builds one sticker under the set and returns its logic rather than the prop, since that is
    /// what the pool holds. It comes back inactive.
    /// </summary>
    private static Sticker Sticker(Prop set)
    {
        // As built, the body neither falls nor touches anything: gravity is off and its collider
        // leaves out all layers. The slide runs along the sticker's own Z, the way the gun's nose
        // points. The body comes before the slide, which needs something to act on.
        var sticker = new Prop(set.Point("Sticker").SceneObject)
            .OnLayer(GameLayers.Dynamic)
            .With(new BoxCollider { Size = new(0.054f, 0.034f, 0.004f) })
            .With(
                new ArticulationBody
                {
                    Mass = 0.2f,
                    UsesGravity = false,
                    ExcludedLayers = LayerMask.All,
                }
            )
            .Tagged<StickerTag>()
            .Sliding(Vector3.Forward, new() { Damping = 10 })
            .With(new SurfaceMarker { SurfaceType = SurfaceType.Dynamic, CanBeMouthGrabbed = false });
        // A part of its own, so that the logic can flip what is seen while the collider and the
        // feelers keep their direction. The card is 1 mm larger than the collider on each side.
        var label = sticker.Part(
            "Label",
            new Model().Add(Card(0.056f, 0.036f).TwoSided(), Palette.Lemon.Glowing()).Floating()
        );
        // The card is made upright; 80 degrees about X leaves it 10 degrees short of lying flat.
        label.Transform.LocalRotation = Quaternion.Euler(80, 0, 0);
        var price = WorldLabel.Create("", 0.02f, Palette.Tomato, label);
        // The text is a child of the label and so turns with it. It stands 1.2 mm out on the side
        // that a card faces, or the two would flicker.
        price.Transform.LocalPosition = new(0, 0, -0.0012f);

        // It leaves the gun while that is held, and must not keep the layer of held things.
        foreach (var part in new[] { sticker.SceneObject, label.SceneObject, price.SceneObject })
            part.Add<StableGrabLayerTag>();
        // Switched off before the logic is added, so that the sticker is never active without its
        // fields filled in.
        sticker.SceneObject.SetActive(false);
        // The feelers stand 12 cm apart, so seven points with both ends counted come to one every
        // 2 cm. They start at z 0.003, 1 mm beyond the collider's face, which is at 0.002.
        return sticker.SceneObject.Add(
            new Sticker
            {
                flipPart = label.Transform,
                costLabel = price,
                detectFrom = sticker.Point("First feeler", new(0, Sweep, 0.003f)),
                detectTo = sticker.Point("Last feeler", new(0, -Sweep, 0.003f)),
                detectPointsCount = 7,
                detectRange = 0.05f,
                jointDetectionLayer = LayerMask.Of(GameLayers.Default, GameLayers.Climbable, GameLayers.Dynamic),
                jointMoveLimits = new(-0.015f, 0.03f),
            }
        );
    }
}
