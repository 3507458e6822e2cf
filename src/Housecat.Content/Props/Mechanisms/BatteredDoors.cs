/*
 * Builds a boarded door that breaks up blow by blow, and a hammer to throw at it. Boarded puts one
 * collider across the whole doorway and hands it to KillableDoor, while the boards from Boards are
 * only for show and go to KillableDoorPart. The same hit count sets when the door gives way and
 * how many steps the boards fall in, so the two stay in line.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Cat.Surfaces;
using Housecat.Game.Mechanisms.Doors;

namespace Housecat.Content.Props.Mechanisms;

/// <summary>Doors that give way to blows, and the hammer that is best at it.</summary>
public static class BatteredDoors
{
    /// <summary>
    /// Columns and rows of the grid, 20 boards in all. The steps in Boarded take two boards a hit,
    /// so these numbers also decide how many are left for the last blow.
    /// </summary>
    private const int Planks = 5;
    private const int Rows = 4;
    private const float Thickness = 0.04f;

    /// <summary>Boards that come off from the middle outwards. No hit counts until <c>CanBeHitted</c> is set.</summary>
    public static Prop Boarded(float width = 0.9f, float height = 2.05f, int hits = 3)
    {
        var door = Prop.Named("Boarded door");
        var solid = new BoxCollider { Centre = Vector3.Up * height / 2, Size = new(width, height, Thickness) };
        door.With(solid).Fixed().With(new KillableDoor { colliders = [solid], killHitCount = hits });

        Prop boards = door.Point("Boards").SceneObject;

        // Off the floor, or the cat would see a way through before there is one.
        var firstHole = Vector3.Up * height * 0.42f;
        // Boards creates its parts as it is read, so ToArray is needed: reading it a second time
        // would add a second set. For the default size the first board is the middle one of the
        // second row.
        var fragments = Boards(boards, width, height)
            .OrderBy(board => Vector3.Distance(board.Transform.LocalPosition, firstHole))
            .ToArray();
        // Each step lists the boards gone so far, not just the new ones. Three hits give 2, 4 and
        // then all 20, and a single hit gives all at once.
        boards.With(
            new KillableDoorPart
            {
                partRenderers = fragments,
                hitProgress =
                [
                    .. Enumerable
                        .Range(1, hits)
                        .Select(hit => new HitStep([.. fragments.Take(hit == hits ? fragments.Length : hit * 2)])),
                ],
                hitForce = 130,
            }
        );
        return door;
    }

    /// <summary>Thrown, it fells a <see cref="KillableDoor"/> at the first blow.</summary>
    public static Prop Hammer() =>
        Prop.Named("Hammer")
            .Looks(
                new Model()
                    .Solid(Shapes.Rod(new(0, 0.03f, -0.16f), new(0, 0.03f, 0.1f), 0.013f), Palette.Honey)
                    .Add(Shapes.Rod(new(0, 0.03f, -0.16f), new(0, 0.03f, -0.07f), 0.016f), Palette.Tomato)
                    .Solid(Shapes.Box(0.12f, 0.06f, 0.06f).At(z: 0.1f), Palette.Steel)
            )
            .Body(mass: 1.2f, InteractionObject.WoodSmall, SurfaceMaterial.Metal)
            .Grabbable(grip: new(0, 0.03f, -0.1f))
            .Tagged<KitchenHummer>();

    private static IEnumerable<MeshRenderer> Boards(Prop parent, float width, float height)
    {
        Colour[] woods = [Palette.Honey, Palette.Oak, Palette.Honey.Darker(0.08f)];
        // For the default door a board is 0.18 wide and 0.5125 high, and the grid fills the
        // doorway with no gaps.
        var (across, up) = (width / Planks, height / Rows);
        for (var plank = 0; plank < Planks; plank++)
        for (var row = 0; row < Rows; row++)
        {
            // The wood is chosen by column, so the boards in one column look like a single long
            // plank until they break.
            var look = new Model()
                .Add(Shapes.Box(across, up, Thickness, 0.006f).Centred(), woods[plank % woods.Length])
                .Floating();
            // The top and bottom rows carry a piece of crossbar as wide as the board. The pieces
            // meet to form two rails, and each falls with its own board.
            if (row is 0 or Rows - 1)
                look.Add(Shapes.Box(across, 0.09f, Thickness + 0.03f, 0.005f).Centred(), Palette.Walnut)
                    .Add(Shapes.Blob(0.02f, 0.02f, Thickness + 0.045f), Palette.Steel);
            // Places the middle of the board: column 0 is at x 0.09 - 0.45 = -0.36, and row 0 at y
            // 0.256. Boarded sorts by these positions.
            yield return parent
                .Part("Board", look, new((plank + 0.5f) * across - width / 2, (row + 0.5f) * up, 0))
                .Renderer;
        }
    }
}
