/*
 * Builds a jigsaw whose pieces, places and picture cuts are all matched by one index, counted row
 * by row. Board makes the loose pieces first, then a place for each with its lock, ghost and
 * socket. Cut gives both the piece and its faint copy the same part of the picture that Draw
 * paints.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Jigsaws;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Jigsaw boards and their pieces.</summary>
public static class Jigsaws
{
    /// <summary>
    /// Draw paints 100 by 67, the proportion of three columns to two rows, so a new grid needs a
    /// new picture.
    /// </summary>
    public const int Rows = 2;
    public const int Columns = 3;

    private const float Piece = 0.16f;
    private const float Thickness = 0.025f;
    private const float Tray = 0.012f;

    /// <summary>Row by row from the top left.</summary>
    public static readonly string[] PieceNames =
    [
        .. Enumerable.Range(0, Rows * Columns).Select(static i => $"Piece {i}"),
    ];

    /// <summary>A tray that lies flat, 0.54 by 0.38 m, with a place for each of the pieces that lie in front.</summary>
    public static Prop Board()
    {
        var board = Prop.Named("Jigsaw")
            .Looks(new Model().Solid(Box(Piece * Columns + 0.06f, Tray, Piece * Rows + 0.06f, 0.005f), Palette.Oak))
            .Fixed();
        // Spots 0, 1 and 2 get x of -0.26, 0.26 and 0, and the next three repeat that 0.24 further
        // out. Both distances exceed a piece's diagonal of about 0.223, so turned pieces don't
        // overlap.
        Prop[] pieces =
        [
            .. Pieces()
                .Select(
                    (piece, i) =>
                        piece.Under(
                            board,
                            new((i * 2 % 3 - 1) * 0.26f, Thickness / 2, -0.36f - i / 3 * 0.24f),
                            turn: i * 67
                        )
                ),
        ];
        foreach (var (i, piece) in pieces.Index())
        {
            // Index 4 gives row 1, column 1, and so x 0 and z -0.08. Row 0 lies at +Z.
            var (row, column) = Math.DivRem(i, Columns);
            var at = new Vector3((column - (Columns - 1) / 2f) * Piece, Tray, ((Rows - 1) / 2f - row) * Piece);
            // A faint copy of the piece shows where it goes.
            var faint = new Model()
                .Solid(Block(Piece, 0.002f, Piece))
                .Add(Patch(Piece - 0.006f, Piece - 0.006f).At(y: 0.002f), Cut(i, fade: 0.75f));
            var place = board.Part($"Place {i}", faint.Floating(), at);
            // A piece's origin is its middle, so the seat is half a thickness up, plus 0.003 to
            // clear the faint picture.
            piece.WithGhostIn(place.AsLock(place.Point("Seat", Vector3.Up * (Thickness / 2 + 0.003f)), piece));
            // The columns get 100, 10 and 1, so every set of columns in a row has its own sum.
            // Both calls below come after these values are set.
            var socket = place
                .Tagged<AudioPlayerPuzzleAttacher>()
                .SceneObject.Add(new PuzzleSocket { raw = row, mapValue = (int)Math.Pow(10, Columns - 1 - column) });
            socket.CalculateMapStep();
            socket.PasteToPuzzle();
        }
        return board;
    }

    /// <summary>Row by row from the top left.</summary>
    private static Prop[] Pieces() =>
        [
            .. PieceNames.Select(
                (name, i) =>
                    Prop.Named(name)
                        .Looks(
                            new Model()
                                .Add(Box(Piece - 0.002f, Thickness, Piece - 0.002f, 0.004f).Centred(), Palette.Pine)
                                .Add(
                                    Patch(Piece - 0.006f, Piece - 0.006f).At(y: Thickness / 2 + 0.001f),
                                    Cut(i, fade: 0)
                                )
                                .Floating()
                        )
                        .AsKey(kind: InteractionObject.WoodSmall, material: SurfaceMaterial.Wood)
                        .Mouthful()
                        .Tagged<PuzzlePanel>()
            ),
        ];

    /// <summary>
    /// The picture is drawn three times as large and shifted by whole cells: index 4 moves it by
    /// -100 both ways, which leaves its middle cell on the page. Cream goes on top, so a fade of 0
    /// leaves the picture clear.
    /// </summary>
    private static ImageTexture Cut(int index, float fade) =>
        Sketch.Icon(
            (nameof(Jigsaws), index, fade),
            page =>
                page.At(index % Columns * -100, index / Columns * -100, Draw, scale: Columns)
                    .Box(0, 0, 100, 100, Palette.Cream.WithAlpha(fade))
        );

    private static void Draw(Sketch page) =>
        page.Box(0, 0, 100, 67, Palette.SkyBlue)
            .Circle(86, 13, 9, Palette.Lemon)
            .Cloud(16, 13, 10)
            .Path("M0 48 Q30 36 60 48 T100 44 V67 H0 Z", Palette.SpringGreen)
            .Oval(50, 58, 17, 18, Palette.Ginger)
            .CatFace(50, 29, 20, Palette.Ginger)
            .Flower(14, 54, 8, Palette.Berry)
            .Fish(84, 55, 10, Palette.Cobalt);
}
