using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Tags;
using Housecat.Engine.Physics;
using Housecat.Game.Props.Knives;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What cuts food.</summary>
public static class Knives
{
    /// <summary>Held, a swipe with it cuts food. It lies flat, its point towards +Z.</summary>
    public static Prop KitchenKnife()
    {
        var model = new Model()
            .Add(
                Slab(
                        [(0.012f, 0), (0.012f, 0.15f), (0.004f, 0.21f), (-0.02f, 0.17f), (-0.034f, 0.1f), (-0.036f, 0)],
                        0.004f,
                        bevel: 0.001f
                    )
                    .At(y: 0.009f),
                Palette.Silver
            )
            .Solid(Box(0.028f, 0.022f, 0.115f, 0.009f).At(z: -0.057f), Palette.Walnut)
            .Add(Cylinder(0.004f, 0.023f, sides: 6).At(z: -0.057f).Row(3, z: 0.03f), Palette.Brass);
        var blade = new BoxCollider { Centre = new(-0.01f, 0.011f, 0.1f), Size = new(0.045f, 0.02f, 0.2f) };
        return Prop.Named("Knife")
            .Looks(model.Glossy())
            .With(blade)
            .Body(0.5f, InteractionObject.ChiefKnife, SurfaceMaterial.Metal)
            // Raised, or a blade that points ahead would look like a stub.
            .Grabbable(new(0, 0, -0.07f), lean: -42)
            .With(new Knife { BladeCollider = blade })
            .Tagged<HitAnimationAsKnifeTag>();
    }
}
