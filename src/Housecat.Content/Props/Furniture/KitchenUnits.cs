/*
 * Builds kitchen units whose width is a whole number of bays. Counter and Basin both start from
 * Base, which makes the plinth, carcass, doors and optional drawers up to a given height, and then
 * put a worktop or a china bowl on top. WallCupboard builds its own shallower carcass but shares
 * Middle and KnobSide, which place each door and choose its knob. Backs line up at z = Depth / 2,
 * or Shallow / 2 on the wall.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Fitted cupboards, in bays of 0.6 m. Their doors and drawers are only for show.</summary>
public static class KitchenUnits
{
    public const float Bay = 0.6f;
    public const float Height = 0.9f;
    public const float Depth = 0.6f;
    private const float Plinth = 0.1f;
    private const float Worktop = 0.05f;

    /// <summary>Only for show.</summary>
    public static Prop CupboardDoor(Colour? paint = null) =>
        Prop.Named("Cupboard door").Looks(Fittings.PanelledDoor(0.7f, 1.45f, paint ?? Palette.DustyRose)).Fixed();

    /// <param name="isIsland">Panelled all round, to stand away from any wall.</param>
    public static Prop Counter(int bays = 2, Colour? paint = null, bool isIsland = false)
    {
        // The carcass stops at 0.85 and the worktop fills the rest up to Height. It is 4 cm deeper
        // and moved by -0.02, so it overhangs at the front and stays flush at the back.
        var model = Base(bays, paint ?? Palette.Sage, Height - Worktop)
            .Solid(
                Box(bays * Bay, Worktop, Depth + 0.04f).At(0, Height - Worktop, -0.02f),
                Patterns.Wood(Palette.Honey)
            );
        if (isIsland)
            AddPanels(model, bays, paint ?? Palette.Sage);
        return Prop.Named("Counter").Looks(model).Fixed().WithLedge(Height);
    }

    /// <summary>One bay with a deep china basin, whose bottom is its ledge. It has no tap.</summary>
    public static Prop Basin(Colour? paint = null)
    {
        const float Bottom = 0.7f;
        const float Rim = 0.045f;
        // Depth of the bowl, 0.9 + 0.01 - 0.7 = 0.21, so its rim stands 1 cm above a neighbouring
        // worktop. Floor and walls are separate solids, which leaves the bowl open to step into.
        const float Deep = Height + 0.01f - Bottom;
        var china = Palette.WhiteTile.Glossy();
        var model = Base(1, paint ?? Palette.Sage, Bottom - 0.04f, hasDrawers: false)
            .Solid(Box(Bay - 0.01f, 0.04f, Depth).At(0, Bottom - 0.04f, -0.02f), china.Darker(0.1f))
            .Solid(
                Box(Rim, Deep + 0.03f, Depth + 0.04f, round: 0.02f)
                    .At((Bay - Rim) / 2, Bottom - 0.03f, -0.02f)
                    .Paired(),
                china
            )
            .Solid(Box(Bay, Deep + 0.03f, Rim, round: 0.02f).At(0, Bottom - 0.03f, -0.02f - Depth / 2), china)
            .Solid(Box(Bay, Deep, 0.14f, round: 0.02f).At(0, Bottom, Depth / 2 - 0.07f), china)
            .Add(Cylinder(0.035f, 0.003f).At(0, Bottom, -0.06f), Palette.Slate.Glossy());
        return Prop.Named("Sink").Looks(model).Fixed(SurfaceMaterial.Stone).WithLedge(Bottom, z: -0.06f);
    }

    /// <summary>Hang it at about 1.45 m.</summary>
    public static Prop WallCupboard(int bays = 2, Colour? paint = null)
    {
        const float Tall = 0.66f;
        const float Shallow = 0.32f;
        var colour = paint ?? Palette.Sage;
        // The cornice ends 1 mm above the carcass, so that their top faces don't coincide.
        var model = new Model()
            .Solid(Box(bays * Bay, Tall, Shallow), colour.Darker(0.14f))
            .Add(Box(bays * Bay + 0.04f, 0.04f, Shallow + 0.04f).At(0, Tall - 0.039f, -0.02f), Palette.Cream);
        for (var i = 0; i < bays; i++)
            model.Add(
                Fittings.PanelledDoor(Bay - 0.03f, Tall - 0.07f, colour, KnobSide(i)),
                new Vector3(Middle(i, bays), 0.02f, -Shallow / 2)
            );
        return Prop.Named("Wall cupboard").Looks(model.Floating()).Fixed().WithLedge(Tall);
    }

    private static Model Base(int bays, Colour paint, float height, bool hasDrawers = true)
    {
        // Height set aside for a drawer and its gap. On a counter of 0.85 the door runs from 0.12
        // to 0.66 and the drawer front from 0.68 to 0.83. Without drawers the door takes that
        // height too.
        var drawer = hasDrawers ? 0.17f : 0;
        var model = new Model()
            .Add(Block(bays * Bay, Plinth, Depth - 0.06f).At(z: 0.03f), paint.Darker(0.4f))
            .Add(Box(bays * Bay, height - Plinth, Depth).At(y: Plinth), paint.Darker(0.14f))
            .Add(
                Fittings.Flanks(bays * Bay, height - Plinth, Depth, Patterns.Wood(paint.Darker(0.07f))),
                new Vector3(0, (height + Plinth) / 2, 0)
            )
            .Solid(Block(bays * Bay, height, Depth + 0.04f).At(z: -0.02f));
        for (var i = 0; i < bays; i++)
        {
            var front = new Vector3(Middle(i, bays), 0, -Depth / 2);
            model.Add(
                Fittings.PanelledDoor(Bay - 0.03f, height - Plinth - drawer - 0.04f, paint, KnobSide(i)),
                front.WithY(Plinth + 0.02f)
            );
            if (hasDrawers)
                model.Add(Fittings.DrawerFront(Bay - 0.03f, drawer - 0.02f, paint), front.WithY(height - drawer));
        }
        return model;
    }

    private static void AddPanels(Model model, int bays, Colour paint)
    {
        const float Low = Plinth + 0.07f,
            Tall = Height - Worktop - Low - 0.07f;
        // Row spreads its copies about the middle, so a step of bays * Bay puts one panel on each
        // end: at -0.6 and 0.6 for two bays.
        model
            .Add(Box(Bay - 0.1f, Tall, 0.024f).Row(bays, x: Bay).At(y: Low, z: Depth / 2), paint)
            .Add(Box(0.024f, Tall, Depth - 0.12f).Row(2, x: bays * Bay).At(y: Low), paint);
    }

    /// <summary>
    /// Centre of a bay, with the whole run centred on x = 0: two bays give -0.3 and 0.3, three give
    /// -0.6, 0 and 0.6. Dividing by 2f keeps the half that integers would drop.
    /// </summary>
    private static float Middle(int bay, int bays) => (bay - (bays - 1) / 2f) * Bay;

    /// <summary>
    /// Alternates, so that doors 0 and 1 have their knobs on opposite sides and make a pair, as do
    /// 2 and 3.
    /// </summary>
    private static int KnobSide(int bay) => bay % 2 == 0 ? 1 : -1;
}
