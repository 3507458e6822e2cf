using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Toasters;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Toasters, with their slices.</summary>
public static class Toasters
{
    /// <summary>
    /// Takes those slices from the paw, and each slot a biscuit too. The lever starts it. Its knob winds up by one
    /// notch, good for one toasting, and starts wound. Its area carries a <see cref="ToasterHotAreaTag"/>.
    /// </summary>
    public static Prop Toaster(Prop[]? slices = null, Colour? enamel = null)
    {
        const float Height = 0.16f,
            Bed = 0.085f,
            SlotZ = 0.037f,
            Front = -0.09f;
        var colour = enamel ?? Palette.Tomato;
        var toaster = Prop.Named("Toaster")
            .Looks(
                new Model()
                    .Add(Box(0.29f, 0.02f, 0.19f, 0.008f), Palette.Charcoal)
                    .Solid(Block(0.27f, Bed - 0.01f, 0.17f), Palette.Ink)
                    .Solid(Box(0.07f, Height - 0.01f, 0.18f, 0.025f).At(0.105f, 0.01f).Paired(), colour)
                    .Solid(Box(0.2f, Height - 0.012f, 0.034f).At(y: 0.01f).Row(2, z: 0.144f), Palette.Silver)
                    .Solid(Box(0.2f, Height - 0.012f, 0.036f).At(y: 0.01f), Palette.Silver)
                    .Add(Box(0.026f, 0.098f, 0.006f, 0.002f).At(0.105f, 0.044f, Front), Palette.Silver)
                    .Add(Block(0.012f, 0.08f, 0.002f).At(0.105f, 0.052f, Front - 0.003f), Palette.Ink)
                    // Keeps loaves from under the lever.
                    .Solid(Box(0.055f, 0.045f, 0.05f, 0.006f).At(0.105f, 0, Front - 0.02f), Palette.Charcoal)
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal, InteractionObject.Toaster)
            .Anchored()
            .OnLayer(GameLayers.Dynamic)
            .Outlined();
        foreach (var z in new[] { -SlotZ, SlotZ })
        {
            toaster
                .Part("Spring", new Model().Solid(Block(0.14f, 0.01f, 0.036f)), new(0, Bed - 0.01f, z))
                .Tagged<ToasterSpring>();

            // A slice is modelled lying down, and stands on its edge here.
            var slot = toaster.Point("Slot", new(0, Bed + 0.075f, z + 0.01f), Links.OnFront).SceneObject;
            var hole = slot.Add(
                new ToasterHole { trackInHolePoint = toaster.Point("Slot probe", new(0, Bed + 0.04f, z)) }
            );
            slot.Add(new ToasterHoleInteractable { hole = hole });
        }

        var heat = toaster.AddHotArea(Vector3.Up * Bed, 0.14f, 0.11f);
        heat.SceneObject.Add<ToasterHotAreaTag>();
        var lever = toaster.SilentButton(
            "Toaster lever",
            new Model()
                .Solid(Box(0.055f, 0.022f, 0.033f, 0.009f).At(z: -0.006f), Palette.Cream.Glossy())
                .Add(Block(0.009f, 0.012f, 0.04f).At(y: 0.005f, z: 0.02f), Palette.Silver),
            new(0.105f, 0.11f, Front - 0.022f),
            depth: 0.05f
        );
        // A cat that squeezes past must not use up the winding, nor lean on it when the toast is done. Nor may a slice
        // that has slid under it keep it up.
        lever.Get<ArticulationBody>().ExcludedLayers = LayerMask.Of(GameLayers.LocomotionBody, GameLayers.Dynamic);
        return toaster
            .With(new ToasterInteractable { breadSurfaces = [.. (slices ?? []).Select(slice => slice.Marker)] })
            .With(
                new Toaster
                {
                    _toasterButton = lever.Get<ButtonLinear>(),
                    _timerController = toaster
                        .Winder(
                            "Toaster timer",
                            ControlLooks.Knob(Palette.Charcoal, 0.026f),
                            new(-0.105f, 0.075f, Front),
                            Links.OnFront,
                            degrees: 180
                        )
                        .Get<RotationController>(),
                    _hotAreas = [heat],
                    _timeStep = 18,
                    _timerStateOnStart = 1,
                }
            );
    }
}
