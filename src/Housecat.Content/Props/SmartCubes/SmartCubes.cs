using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Props.SmartCubes;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>
/// Cubes that know when they stand in the right order, from left to right, with their drawn fronts one way.
/// </summary>
public static class SmartCubes
{
    private const float Size = 0.12f;

    /// <summary>
    /// A face feels this far around a point that lies <see cref="Ahead"/> of it, in metres. So a row that reads as a
    /// word counts as one, up to a cube's width between its cubes, and yet no face feels the one round the corner of
    /// the next cube.
    /// </summary>
    private const float Reach = 0.042f;

    private const float Ahead = 0.02f;

    /// <summary>In the order of <see cref="SmartCubeType"/>.</summary>
    private static readonly Colour[] Colours =
    [
        Palette.Tomato,
        Palette.Leaf,
        Palette.Cobalt,
        Palette.Mustard,
        Palette.Plum,
        Palette.Orange,
        Palette.Silver,
        Palette.Charcoal,
        Palette.Teal,
        Palette.Coral,
    ];

    /// <summary>The cubes of a word, out of order in a loose row.</summary>
    public static Prop Jumbled(string word = "ROSE")
    {
        var set = Prop.Named("Smart cubes");
        foreach (var (i, cube) in Word(word).Reverse().Index())
            cube.Under(set, new((i - (word.Length - 1) / 2f) * 0.24f, 0, i % 2 * 0.15f), turn: i * 23 % 50 - 25);
        return set;
    }

    /// <summary>
    /// A cube for each of two to ten letters, in order: red, green, blue, yellow and so on. Blanks give plain colours.
    /// </summary>
    public static Prop[] Word(string word, ChainQuest chain = ChainQuest.NameOfMaster) =>
        [.. word.Select((letter, i) => Cube(letter, (SmartCubeType)i, StepOf(i, word.Length, chain)))];

    private static CubeChainStep StepOf(int index, int count, ChainQuest chain) =>
        index == 0
            ? new(chain, SmartCubeSide.RightSide, (SmartCubeType)1, SmartCubeSide.LeftSide) { IsFirstStep = true }
            : new(chain, SmartCubeSide.LeftSide, (SmartCubeType)(index - 1), SmartCubeSide.RightSide)
            {
                IsFinalStep = index == count - 1,
            };

    private static Prop Cube(char letter, SmartCubeType type, CubeChainStep step)
    {
        var colour = Colours[(int)type];
        var face = Sketch.Icon(
            (nameof(Cube), letter, type),
            page => page.Fill(Palette.Cream).Text($"{letter}", 50, 50, 84, colour.Darker())
        );
        var cube = Prop.Named($"Cube {letter}")
            .Looks(
                new Model()
                    .Solid(Box(Size, Size, Size, 0.012f), colour)
                    .Add(Card(0.085f, 0.085f).At(0, Size / 2, -Size / 2 - 0.001f), face)
                    .Add(Patch(0.085f, 0.085f).At(y: Size + 0.001f), face)
            )
            .Body(0.6f, InteractionObject.SmartCube)
            .Grabbable();
        Vector3[] outwards = [Vector3.Back, Vector3.Forward, Vector3.Left, Vector3.Right, Vector3.Up, Vector3.Down];
        foreach (var side in Enum.GetValues<SmartCubeSide>())
        {
            var trigger = cube.Point(
                $"{side}",
                Vector3.Up * Size / 2 + outwards[(int)side] * (Size / 2 + Ahead)
            ).SceneObject;
            trigger.Add(new SphereCollider { Radius = Reach, IsTrigger = true });
            trigger.Add(new CubeSide { CubeSideType = side });
        }
        return cube.With(new SmartCube { CubeType = type, _chainSteps = [step] });
    }
}
