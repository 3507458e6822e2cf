/*
 * Makes a water bottle and a protein tub as loose props that can be grabbed. GymKit has methods of
 * the same names, so the class decides which model a caller gets; these have more sides and so
 * look rounder. Both build a glossy model from turned profiles, then add a Body and Grabbable.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What boxers drink. None of it breaks or spills.</summary>
public static class GymShakes
{
    /// <summary>
    /// The waist keeps a radius of 0.032 from 0.09 to 0.104, which gives a straight grip between
    /// two slopes. Only the lower profile takes the colour, and it ends where the cap begins.
    /// </summary>
    public static Prop WaterBottle(Colour? colour = null) =>
        Prop.Named("Water bottle")
            .Looks(
                new Model()
                    .Add(
                        Lathe(
                            [
                                (0, 0),
                                (0.038f, 0),
                                (0.038f, 0.076f),
                                (0.032f, 0.09f),
                                (0.032f, 0.104f),
                                (0.038f, 0.12f),
                                (0.036f, 0.16f),
                            ],
                            sides: 16
                        ),
                        colour ?? Palette.SkyBlue
                    )
                    .Add(
                        Lathe(
                            [(0.036f, 0.16f), (0.03f, 0.18f), (0.01f, 0.182f), (0.01f, 0.21f), (0, 0.21f)],
                            sides: 16
                        ),
                        Palette.China
                    )
                    .Glossy()
            )
            .Body(0.5f)
            .Grabbable();

    /// <summary>
    /// The star is wrapped round the tub at 0.0828, just outside the label's 0.082. Its sides match
    /// the label's 20, so that it follows the same flat facets and does not sink into them.
    /// </summary>
    public static Prop ProteinTub(Colour? colour = null) =>
        Prop.Named("Protein tub")
            .Looks(
                new Model()
                    .Add(
                        Lathe([(0, 0), (0.08f, 0), (0.08f, 0.16f), (0.06f, 0.19f)], sides: 20),
                        colour ?? Palette.Berry
                    )
                    .Add(Cylinder(0.064f, 0.03f, sides: 20).At(y: 0.185f), Palette.Charcoal)
                    .Add(Cylinder(0.082f, 0.09f, sides: 20).At(y: 0.04f), Palette.China)
                    .Add(Print(Contours.Star(0.036f, 0.017f), 0.0828f, sides: 20).At(y: 0.085f), Palette.Orange)
                    .Glossy()
            )
            .Body(0.7f)
            .Grabbable();
}
