/*
 * Builds an axe and a log that belongs to it. The link is the axe's surface marker: Axe gives it
 * to its AxeLogic, and Log gives the same one to its LogLogic, so an axe has to exist before its
 * log. AxeAndLog does both in that order and puts the two under one parent.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Woodcutting;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Props;

/// <summary>An axe, and logs for it.</summary>
public static class Woodcutting
{
    /// <summary>
    /// It stands on its head, edge away from the viewer. Only the claws take it: a carried thing strikes nothing.
    /// </summary>
    public static Prop Axe()
    {
        // The head is at the origin and the handle rises to 0.42. Blade and edge are outlined
        // along X, then turned by -90 degrees about Y so that the edge points along +Z. The silver
        // outline overlaps the red one but is thinner, 0.012 against 0.024, so it shows only where
        // it reaches past it.
        var axe = Prop.Named("Axe")
            .Looks(
                new Model()
                    .Solid(
                        Shapes.Tube([(0, 0.02f, 0), (0, 0.15f, 0.004f), (0, 0.3f, -0.004f), (0, 0.42f, 0)], 0.018f),
                        Palette.Honey
                    )
                    .Add(Shapes.Rod(new(0, 0.3f, -0.003f), new(0, 0.42f, 0), 0.022f), Palette.Charcoal)
                    .Solid(Shapes.Box(0.06f, 0.07f, 0.09f).At(z: -0.005f), Palette.Tomato)
                    .Solid(
                        Shapes
                            .Extrusion(
                                [(0.03f, 0.005f), (0.11f, 0), (0.12f, 0.055f), (0.105f, 0.115f), (0.03f, 0.065f)],
                                0.024f,
                                0.005f
                            )
                            .Turned(y: -90),
                        Palette.Tomato
                    )
                    .Add(
                        Shapes
                            .Extrusion(
                                [(0.105f, 0), (0.135f, 0), (0.147f, 0.06f), (0.128f, 0.13f), (0.1f, 0.113f)],
                                0.012f,
                                0.004f
                            )
                            .Turned(y: -90),
                        Palette.Silver
                    )
                    .Glossy()
            )
            .Body(mass: 1, InteractionObject.Axe);
        axe.Marker.IsHaveReleaseAcceleration = true;
        return axe.With(new AxeLogic { _surfaceMarker = axe.Marker });
    }

    /// <summary>The axe, with a log standing before its edge.</summary>
    public static Prop AxeAndLog()
    {
        var yard = Prop.Named("Axe and log");
        // The inner call parents the axe and passes it on to Log. The log then stands at z = 0.45,
        // on the side that the edge faces.
        Log(Axe().Under(yard)).Under(yard, new(0, 0, 0.45f));
        return yard;
    }

    /// <summary>Only that axe splits it.</summary>
    public static Prop Log(Prop axe)
    {
        const float Radius = 0.1f;
        const float Height = 0.32f;
        // Each smaller disc lies 1 mm above the last, from 0.321 to 0.324, so the rings show
        // without flickering against each other.
        var log = Prop.Named("Log")
            .Looks(
                new Model()
                    .Add(
                        Shapes.Cylinder(Radius, Height, round: 0.012f, sides: 24),
                        Patterns.Bark(Palette.Oak.Darker(0.1f))
                    )
                    // Discs, since a solid inside another is cut as a hole.
                    .Add(Shapes.Disc(Radius * 0.84f).At(y: Height + 0.001f), Palette.Pine)
                    .Add(Shapes.Disc(Radius * 0.6f).At(y: Height + 0.002f), Palette.Honey)
                    .Add(Shapes.Disc(Radius * 0.52f).At(y: Height + 0.003f), Palette.Pine)
                    .Add(Shapes.Disc(Radius * 0.2f).At(y: Height + 0.004f), Palette.Honey)
            )
            .Body(mass: 4, InteractionObject.Log)
            .Breaks(into: 4, inside: Palette.Pine)
            .Tagged<LogTag>();
        // Breaks has to come first, since the Breakable is fetched from the finished log.
        var breakable = log.Get<Breakable>();
        // Collisions alone must not split the log, or any hard knock would do it; LogLogic gets
        // the Breakable together with the marker of its axe.
        breakable._canBeBrokenFromCollision = false;
        return log.With(new LogLogic { _breakable = breakable, _axeMarker = axe.Marker });
    }
}
