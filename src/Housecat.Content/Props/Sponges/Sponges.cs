/*
 * Makes two sponges, the second built on the first. PaintSponge builds the prop and gives it logic
 * that works through a painter and a yielding tip made for that same prop. CarSponge takes the
 * finished paint sponge and adds further logic, so a change to PaintSponge reaches both, and the
 * colliders that CarSponge collects are those the prop already has by then.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Props.Sponges;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Sponges, which wipe off paint and dirt.</summary>
public static class Sponges
{
    /// <summary>Wipes paint off, and glides while a paw is on it.</summary>
    public static Prop CarSponge() =>
        Sponges
            .PaintSponge()
            .With(sponge =>
                sponge.With(
                    new SpongeLogic
                    {
                        _colliders = sponge.SceneObject.GetAllInChildren<Collider>(includeInactive: true),
                        _defaultPhysicMat = new(),
                        _onGrabPhysicMat = new() { DynamicFriction = 0.1f, StaticFriction = 0.1f },
                        _surfaceMarkers = [sponge.Marker],
                    }
                )
            );

    /// <summary>Wipes off paint and dirt.</summary>
    public static Prop PaintSponge()
    {
        var sponge = Prop.Named("Sponge")
            .Looks(
                new Model()
                    .Solid(Box(0.12f, 0.04f, 0.08f, 0.012f), Palette.Lemon)
                    .Add(Box(0.121f, 0.014f, 0.081f, 0.005f).At(y: 0.037f), Palette.Leaf)
                    .Add(Blob(0.011f, 0.008f, 0.003f).At(0, 0.026f, -0.04f).Row(4, x: 0.026f), Palette.Mustard)
                    .Add(Blob(0.007f, 0.006f, 0.003f).At(0, 0.015f, -0.04f).Row(3, x: 0.028f), Palette.Mustard)
            )
            .Body(0.5f, material: SurfaceMaterial.Fabric)
            .Grabbable();
        // Wiping is painting with a colour that has no opacity. The painter and the tip are both
        // made from the sponge, so the prop has to exist before this logic is put together.
        return sponge.With(
            new SpongePaintLogic
            {
                _painter = PaintTools.AddPainter(sponge, new Colour(0, 0, 0, 0), size: 0.07f),
                _tip = PaintTools.YieldingTip(sponge, from: -0.2f, to: 0.12f),
                _radius = 0.04f,
                _layerMask = PaintTools.Surfaces,
            }
        );
    }
}
