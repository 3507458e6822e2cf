/*
 * Builds a glass piggy bank that breaks into rubble, and the coins inside it. PiggyBank first
 * makes a breakable pig, then parents five inactive coins to it and adds their bodies to the parts
 * of its Breakable. If savings are given, they are hidden above the coins and tied to the first
 * one by a CoinKeyEnabler. Coin also stands alone as a prop to grab.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Locks;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Piggy banks, and the coins in them.</summary>
public static class PiggyBanks
{
    /// <param name="savings">Hidden inside until it breaks.</param>
    public static Prop PiggyBank(Prop? savings = null)
    {
        // The brass disc on the back belongs to the look and isn't one of the coins inside. On
        // edge it reaches from 0.182 to 0.238 while the body ends at 0.205, so it seems stuck half
        // way in a slot.
        var model = new Model()
            .Add(Blob(0.2f, 0.18f, 0.25f, squareness: 0.15f).At(y: 0.115f), Palette.Pink)
            .Add(Cone(0.024f, 0.06f, 0.028f, sides: 12).AtCorners(0.052f, 0.065f), Palette.Pink.Darker(0.08f))
            .Add(Cylinder(0.037f, 0.026f, 0.009f, sides: 18).Facing().At(0, 0.11f, -0.122f), Palette.Coral)
            .Add(Sphere(0.007f, sides: 8).Scaled(1, 1.4f, 0.7f).At(0.013f, 0.112f, -0.149f).Paired(), Palette.Berry)
            .Add(Sphere(0.012f, sides: 12).Scaled(1, 1.3f, 0.7f).At(0.043f, 0.153f, -0.111f).Paired(), Palette.Ink)
            .Add(Sphere(0.0035f, sides: 6).At(0.04f, 0.16f, -0.1175f).Paired(), Palette.China)
            .Add(
                Cone(0.03f, 0.06f, sides: 12)
                    .Scaled(1, 1, 0.5f)
                    .Turned(-20, 0, -25)
                    .At(0.055f, 0.178f, -0.055f)
                    .Paired(),
                Palette.Coral
            )
            .Add(
                Tube(
                    [
                        (0, 0.13f, 0.12f),
                        (0.016f, 0.14f, 0.14f),
                        (0.004f, 0.162f, 0.146f),
                        (-0.014f, 0.146f, 0.15f),
                        (0, 0.13f, 0.164f),
                    ],
                    0.006f,
                    0.004f,
                    steps: 4,
                    sides: 8
                ),
                Palette.Coral
            )
            .Add(Cylinder(0.028f, 0.006f, sides: 20).Turned(z: 90).At(0.003f, 0.21f, 0.01f), Palette.Brass)
            .Glossy();
        var pig = Prop.Named("Piggy bank")
            .Looks(model)
            .Body(mass: 1.2f, InteractionObject.Figure, SurfaceMaterial.Glass)
            .Grabbable()
            .Breaks(into: 7, wall: 0.006f, isRubble: true);

        // The array fixes the five coins. Left as a query, they would be built anew at each
        // reading, and the hidden coins wouldn't be the ones listed as parts.
        var coins = Enumerable
            .Range(0, 5)
            .Select(number => Coin().Under(pig, new(0, 0.07f + number * 0.016f, 0)))
            .ToArray();
        Array.ForEach(coins, coin => coin.SceneObject.SetActive(false));
        var breakable = pig.Get<Breakable>();
        // The existing parts come first and are kept. Left out of this list, the coins wouldn't
        // count among what the break deals with.
        breakable._partsOfBreakable = [.. breakable._partsOfBreakable, .. coins.Select(coin => coin.Rigidbody)];
        if (savings is null)
            return pig;

        savings.Under(pig, new(0, 0.16f, 0)).SceneObject.SetActive(false);
        // The enabler goes on the lowest coin and holds the savings, so it is added only when
        // there are some.
        coins[0].With(new CoinKeyEnabler { coinKey = savings, IsReadyForEnable = true });
        return pig;
    }

    public static Prop Coin() =>
        Prop.Named("Coin")
            .Looks(
                new Model()
                    .Add(Cylinder(0.028f, 0.01f, sides: 20), Palette.Brass)
                    .Add(Slab(Contours.Star(0.018f, 0.008f), 0.012f), Palette.Lemon)
                    .Glossy()
                    .Floating()
            )
            .Body(mass: 0.3f, InteractionObject.Coin, SurfaceMaterial.Metal)
            .Grabbable();
}
