/*
 * Builds small props that carry a trap component, each limited to the character layer so that
 * scenery and other props don't count as victims. The models are made from code, and the trap is
 * attached last, once looks, body and grip are in place.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Pranks.Traps;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Small things to leave where someone will step on them.</summary>
public static class FootTraps
{
    /// <summary>It only fells a person who has been told of it.</summary>
    public static Prop DrawingPin() =>
        Prop.Named("Drawing pin")
            .Looks(
                new Model()
                    .Add(Cylinder(0.035f, 0.012f, 0.005f), Palette.Tomato)
                    .Add(Cone(0.006f, 0.05f).At(y: 0.01f), Palette.Steel)
                    .Solid(Block(0.06f, 0.05f, 0.06f))
                    .Glossy()
            )
            .Body(0.5f, material: SurfaceMaterial.Metal)
            .Grabbable()
            .With(new PinButton { _layers = LayerMask.Of(GameLayers.Character) });

    /// <summary>Leave it where someone will step on it.</summary>
    public static Prop BananaPeel()
    {
        // Here v runs from the middle of the peel to a flap's tip, and u runs across. The width
        // shrinks from about 0.05 to 0.007 m; 1.02 instead of 1 keeps the tip from closing to a
        // point. The height falls from 0.061 at the middle to about 0.013 halfway, then curls up
        // to 0.018 at the tip.
        var flap = Sheet(
            4,
            6,
            (u, v) =>
                new Vector3(
                    (u - 0.5f) * 0.05f * MathF.Sqrt(1.02f - v * v),
                    0.006f + 0.055f * MathF.Pow(1 - v, 3) + 0.012f * MathF.Pow(v, 6),
                    0.012f + 0.115f * v
                )
        );
        // The browning goes by distance from the upright axis, so turning and repeating the flap
        // doesn't alter it: along a flap's middle it starts near v = 0.9, where 0.012 + 0.115 ×
        // 0.9 passes 0.115.
        return Prop.Named("Banana peel")
            .Looks(
                new Model()
                    .Add(
                        flap.TwoSided().Turned(y: 20).Around(4),
                        at => at.XZ.Length() > 0.115f ? Palette.Oak : Palette.Lemon
                    )
                    .Add(
                        Tube([(0, 0.04f, 0), (0.002f, 0.075f, 0), (0.016f, 0.11f, 0)], 0.024f, 0.008f, sides: 6),
                        Palette.Lemon
                    )
                    .Add(Rod(new(0.014f, 0.105f, 0), new(0.028f, 0.13f, 0), 0.007f), Palette.Walnut)
                    .Solid(Block(0.15f, 0.06f, 0.15f))
            )
            .Body(mass: 0.5f, InteractionObject.Banana, SurfaceMaterial.Fabric)
            .Grabbable()
            .Mouthful()
            .With(new Banana { _layers = LayerMask.Of(GameLayers.Character) });
    }
}
