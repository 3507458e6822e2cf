/*
 * Describes a room's surfaces as an immutable record: floor and wall finishes are required, and
 * the rest have defaults that a preset overrides only where it differs. Each preset property
 * builds a new instance on every read. Wall reads the finishes, trim and wainscot height when it
 * decorates, while RoomAcoustics takes the echo from Ceiling and Underfoot. A null Ceiling also
 * thins the walls' colliders, widens the cornice into a coping and silences the echo.
 */
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Kit.Rooms;

/// <summary>How a room is decorated. Vary one with <c>with</c>.</summary>
public sealed record RoomStyle(Finish Floor, Finish Walls)
{
    public static RoomStyle Parlour =>
        new(Patterns.Planks(Palette.Honey), Patterns.Floral(Palette.Cream, Palette.DustyRose))
        {
            Wainscot = Patterns.Boards(Palette.Sage),
        };

    public static RoomStyle Hall =>
        new(Patterns.Planks(Palette.Oak), Patterns.Stripes(Palette.Cream, Palette.Butter))
        {
            Wainscot = Patterns.Boards(Palette.DustyRose),
        };

    /// <summary>
    /// With no wainscot, the floral finish starts at the floor and no rail is added.
    /// </summary>
    public static RoomStyle Bedroom =>
        new(Patterns.Planks(Palette.Pine), Patterns.Floral(Palette.PowderBlue, Palette.China));

    public static RoomStyle Kitchen =>
        new(Patterns.Chequer(Palette.Cream, Palette.Terracotta.Lighter(0.2f)), Patterns.Limewash(Palette.Butter))
        {
            Wainscot = Patterns.Tiles(Palette.China),
            WainscotHeight = 1.35f,
            Underfoot = SurfaceMaterial.Stone,
        };

    public static RoomStyle Garage =>
        new(Patterns.Plaster(Palette.Concrete), Patterns.Bricks(Palette.Brick.Lighter(0.15f)))
        {
            Trim = Palette.Slate,
            Ceiling = Patterns.Boards(Palette.Steel),
            Underfoot = SurfaceMaterial.Stone,
        };

    public static RoomStyle Shop =>
        new(Patterns.Chequer(Palette.WhiteTile, Palette.Steel), Patterns.Tiles(Palette.WhiteTile))
        {
            Wainscot = Patterns.Tiles(Palette.OxBlood.Lighter(0.12f)),
            Ceiling = Palette.Frost,
            Trim = Palette.Steel,
            Underfoot = SurfaceMaterial.Stone,
        };

    /// <summary>A lawn under the sky, inside garden walls.</summary>
    public static RoomStyle Yard =>
        new(Patterns.Grass(Palette.SpringGreen), Patterns.Bricks(Palette.Terracotta))
        {
            Trim = Palette.Concrete,
            Ceiling = null,
            Underfoot = SurfaceMaterial.Grass,
        };

    /// <summary>The lower part of the walls, under a rail.</summary>
    public Finish? Wainscot { get; init; }

    /// <summary>
    /// Metres from the floor to where Walls takes over; ignored while Wainscot is null. At 0.8 the
    /// rail's strip spans 0.78 to 0.83, hiding the seam.
    /// </summary>
    public float WainscotHeight { get; init; } = 0.8f;

    /// <summary>None leaves the room open to the sky.</summary>
    public Finish? Ceiling { get; init; } = Palette.Cream.Lighter(0.4f);

    /// <summary>The backs of the walls, where they can be seen.</summary>
    public Finish? Outside { get; init; }

    /// <summary>Skirting, rails, cornices and frames.</summary>
    public Colour Trim { get; init; } = Palette.China;

    /// <summary>
    /// Not derived from Floor, so a style with another floor must set both. Stone loses 0.14 per
    /// bounce against wood's 0.25, so the same room echoes about 1.8 times as long.
    /// </summary>
    public SurfaceMaterial Underfoot { get; init; } = SurfaceMaterial.Wood;
}
