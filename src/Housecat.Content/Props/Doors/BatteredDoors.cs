using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Props.Doors;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Props;

/// <summary>Doors that give way to blows, and the hammer that is best at it.</summary>
public static class BatteredDoors
{
    private const int Planks = 5;
    private const int Rows = 4;
    private const float Thickness = 0.04f;

    /// <summary>Boards that come off from the middle outwards. No hit counts until <c>CanBeHitted</c> is set.</summary>
    public static Prop Boarded(float width = 0.9f, float height = 2.05f, int hits = 3) =>
        Battered(
            "Boarded door",
            width,
            height,
            hits,
            parent => Boards(width, height).Select(board => parent.Part("Board", board.Look, board.At).Renderer)
        );

    /// <summary>A boarded leaf with a sign, which the first blow knocks off. The boarded part carries the <see cref="KitchenDoorTag"/>.</summary>
    public static Prop StaffOnly()
    {
        const float Width = Wall.DoorWidth,
            Height = Wall.DoorHeight;
        var door = Prop.Named("Kitchen door");
        var boarded = Boarded(Width, Height).Tagged<KitchenDoorTag>().Under(door);
        boarded.SceneObject.GetInChildren<KillableDoorPart>()!.disablePartsAtStart = true;
        // Of the boards that it gives way to, or the first blow would put another door in its place.
        var leaf = new Model();
        foreach (var (look, at) in Boards(Width, Height))
            leaf.Add(look, at);
        leaf.Add(
            Shapes.Card(0.6f, 0.3f).At(0, 0.85f, -0.025f),
            Pictures.Sign("STAFF\nONLY", Palette.China, Palette.Tomato)
        );
        leaf.Add(Shapes.Block(Width + 0.12f, Height + 0.05f, 0.01f).At(y: -0.02f), Patterns.Wood(Palette.Walnut));
        var splinters = new Model()
            .Add(
                Shapes.Extrusion(SplitPlank(Height), Thickness, bevel: 0.004f).At(x: Width / 2).Paired(),
                Patterns.Wood(Palette.Honey).Lengthwise()
            )
            .Add(
                Shapes
                    .Box(0.05f, 0.09f, Thickness + 0.012f, 0.004f)
                    .Centred()
                    .Row(2, y: 1.3f)
                    .At(Width / 2 - 0.012f, 1.02f)
                    .Paired(),
                Patterns.Wood(Palette.Slate)
            )
            .Floating();
        var whole = door.Part("Leaf", leaf);
        return door.With(
                new KitchenDoor
                {
                    shopToKitchenDoor = whole,
                    kitchenToShopDoor = boarded,
                    shopToKitchenDoorDistanced = door.Part("Splinters", splinters).Renderer,
                }
            )
            .With(new OpeningCover(whole.Renderer));
    }

    /// <summary>Slats across the mouth of a vent. It carries the <see cref="VentDoorTag"/>.</summary>
    public static Prop Grille(float width = 0.8f, float height = 0.75f)
    {
        const int Slats = 7;
        var slat = new Model()
            .Add(
                Shapes.Box(width, height / Slats * 0.8f, 0.012f, 0.004f).Centred().Turned(x: 30),
                Palette.Steel.Glossy()
            )
            .Floating();
        var grille = Battered(
            "Vent grille",
            width,
            height,
            hits: 3,
            parent =>
                Enumerable
                    .Range(0, Slats)
                    .Select(row => parent.Part("Slat", slat, Vector3.Up * (row + 0.5f) * height / Slats).Renderer)
        );
        return grille
            .Tagged<VentDoorTag>()
            .With(
                new VentDoor
                {
                    killableDoor = grille.Get<KillableDoor>(),
                    parts = grille.SceneObject.GetAllInChildren<KillableDoorPart>(),
                }
            );
    }

    /// <summary>Nailed shut: only the <see cref="Hammer"/> opens it, at one blow.</summary>
    public static Prop NailedShut(float width = 0.9f, float height = 1.7f)
    {
        const int Strips = 3;
        var solid = new BoxCollider { Centre = Vector3.Up * height / 2, Size = new(width, height, Thickness) };
        var door = Prop.Named("Nailed door").With(solid).Fixed();
        var plank = new Model()
            .Solid(
                Shapes.Box(width / Strips - 0.012f, height, Thickness / 2, 0.006f).Centred(),
                Patterns.Wood(Palette.Oak).Lengthwise()
            )
            .Add(
                Shapes.Box(width / Strips, 0.1f, Thickness, 0.005f).Centred().Row(2, y: height * 0.6f).At(z: -0.01f),
                Patterns.Wood(Palette.Walnut)
            )
            .Add(
                Shapes.Dome(0.014f, sides: 12).Facing().Row(2, x: 0.14f).Row(2, y: height * 0.6f).At(z: -0.03f),
                Patterns.Wood(Palette.Steel)
            )
            .Floating();
        var burst = new KitchenDestroyableDoor
        {
            parts =
            [
                .. Enumerable
                    .Range(0, Strips)
                    .Select(strip =>
                        door.Part("Plank", plank, new((strip + 0.5f) * width / Strips - width / 2, height / 2, 0))
                            .With(new Rigidbody { IsKinematic = true })
                            .Rigidbody
                    ),
            ],
            killForce = 150,
            killRadius = 3,
            hitOffset = 0.3f,
        };
        burst.OnDoorKilled += () => solid.Enabled = false;
        return door.With(burst);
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

    private static Prop Battered(
        string name,
        float width,
        float height,
        int hits,
        Func<Prop, IEnumerable<MeshRenderer>> addFragments
    )
    {
        var door = Prop.Named(name);
        var solid = new BoxCollider { Centre = Vector3.Up * height / 2, Size = new(width, height, Thickness) };
        door.With(solid).Fixed().With(new KillableDoor { colliders = [solid], killHitCount = hits });

        Prop boards = door.Point("Boards").SceneObject;

        // Off the floor, or the cat would see a way through before there is one.
        var firstHole = Vector3.Up * height * 0.42f;
        var fragments = addFragments(boards)
            .OrderBy(board => Vector3.Distance(board.Transform.LocalPosition, firstHole))
            .ToArray();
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

    /// <summary>What stays at the frame: a board split along its grain, with slivers that point up and down.</summary>
    private static (float X, float Y)[] SplitPlank(float height)
    {
        // How far it reaches into the doorway in metres, at each share of its height.
        (float Reach, float Up)[] edge =
        [
            (0.055f, 0),
            (0.05f, 0.1f),
            (0.034f, 0.22f),
            (0.04f, 0.28f),
            (0.075f, 0.17f),
            (0.07f, 0.3f),
            (0.03f, 0.44f),
            (0.022f, 0.58f),
            (0.045f, 0.5f),
            (0.052f, 0.63f),
            (0.032f, 0.8f),
            (0.062f, 0.7f),
            (0.07f, 0.88f),
            (0.058f, 1),
        ];
        return [(0, 0), (0, height), .. edge.Reverse().Select(point => (-point.Reach, point.Up * height))];
    }

    private static IEnumerable<(Model Look, Vector3 At)> Boards(float width, float height)
    {
        // All in one finish, for each board is a draw of its own.
        Colour[] woods = [Palette.Honey, Palette.Oak, Palette.Honey.Darker(0.08f)];
        var (across, up) = (width / Planks, height / Rows);
        for (var plank = 0; plank < Planks; plank++)
        for (var row = 0; row < Rows; row++)
        {
            var look = new Model()
                .Add(
                    Shapes.Box(across, up, Thickness, 0.006f).Centred(),
                    Patterns.Wood(woods[plank % woods.Length]).Lengthwise()
                )
                .Floating();
            if (row is 0 or Rows - 1)
                look.Add(Shapes.Box(across, 0.09f, Thickness + 0.03f, 0.005f).Centred(), Patterns.Wood(Palette.Walnut))
                    .Add(Shapes.Blob(0.02f, 0.02f, Thickness + 0.045f, sides: 12), Patterns.Wood(Palette.Steel));
            yield return (look, new((plank + 0.5f) * across - width / 2, (row + 0.5f) * up, 0));
        }
    }
}
