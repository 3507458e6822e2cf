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
    private const int StickerCount = 8;

    /// <summary>Metres above and below its nose that it feels, so that something thin is hard to miss.</summary>
    private const float Sweep = 0.06f;

    /// <summary>The gun and its roll of stickers. The cat carries it, and swipes with it or walks its nose into things. One to a scene.</summary>
    public static Prop PriceGun(int cost = 3)
    {
        var set = Prop.Named("Price gun and stickers");
        var gun = Prop.Named("Price gun")
            .Looks(
                new Model()
                    // It stands on more than it shows: a longer foot would come out of the paw that holds it.
                    .Solid(Block(0.06f, 0.02f, 0.13f).At(z: 0.02f))
                    .Add(Box(0.044f, 0.02f, 0.052f, 0.008f).At(z: -0.018f), Palette.Charcoal)
                    .Solid(Box(0.034f, 0.08f, 0.04f).At(0, 0.01f, -0.02f), Palette.Charcoal)
                    .Solid(Box(0.056f, 0.055f, 0.16f, 0.018f).At(0, 0.075f, 0.03f), Palette.Tomato)
                    .Add(Cylinder(0.036f, 0.04f, 0.004f).Centred().Turned(z: 90).At(0, 0.14f, 0.01f), Palette.Lemon)
                    .Add(Cylinder(0.014f, 0.05f, 0.003f).Centred().Turned(z: 90).At(0, 0.14f, 0.01f), Palette.Slate)
                    .Add(Box(0.012f, 0.05f, 0.01f, 0.004f).At(0, 0.03f, 0.025f), Palette.Steel)
                    .Add(Box(0.03f, 0.006f, 0.06f, 0.002f).At(0, 0.099f, 0.13f), Palette.Steel)
                    .Glossy()
            )
            .JointedBody(0.8f)
            .Grabbable(grip: new(0, 0.03f, -0.02f))
            .Under(set);
        var nose = gun.Point("Nose", new(0, 0.102f, 0.135f));
        gun.With(
            new StickerMachine
            {
                stickerPoint = nose,
                spawnPoint = nose,
                cost = cost,
            }
        );
        return set.With(
            new StickersPool { _stickers = [.. Enumerable.Range(0, StickerCount).Select(_ => Sticker(set))] }
        );
    }

    private static Sticker Sticker(Prop set)
    {
        var sticker = new Prop(set.Point("Sticker").SceneObject)
            .OnLayer(GameLayers.Dynamic)
            .With(new BoxCollider { Size = new(0.07f, 0.045f, 0.004f) })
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
        var label = sticker.Part(
            "Label",
            new Model().Add(Box(0.075f, 0.048f, 0.002f, 0.001f).Centred(), Palette.Lemon.Glowing()).Floating()
        );
        label.Transform.LocalRotation = Quaternion.Euler(80, 0, 0);
        var price = WorldLabel.Create("", 0.026f, Palette.Tomato, label);
        price.Transform.LocalPosition = new(0, 0, -0.002f);

        // It leaves the gun while that is held, and must not keep the layer of held things.
        foreach (var part in new[] { sticker.SceneObject, label.SceneObject, price.SceneObject })
            part.Add<StableGrabLayerTag>();
        sticker.SceneObject.SetActive(false);
        return sticker.SceneObject.Add(
            new Sticker
            {
                flipPart = label.Transform,
                costLabel = price,
                detectFrom = sticker.Point("First feeler", new(0, Sweep, 0.003f)),
                detectTo = sticker.Point("Last feeler", new(0, -Sweep, 0.003f)),
                detectPointsCount = 7,
                detectRange = 0.05f,
                jointDetectionLayer = LayerMask.Of(
                    GameLayers.Default,
                    GameLayers.Climbable,
                    GameLayers.Dynamic,
                    GameLayers.Character
                ),
                jointMoveLimits = new(-0.015f, 0.03f),
            }
        );
    }
}
