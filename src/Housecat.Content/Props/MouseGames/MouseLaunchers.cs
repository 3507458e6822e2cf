/*
 * Builds a cheese with a row of bays, a toy mouse in each, and the works that let them out. The
 * works are a launch button and a sprung fence on a jointed child, with a MouseLauncher that holds
 * the clock, the holes and the mice. Holes and mice are made from one list of places, so they
 * agree in number and order. The launcher's events of launch, full catch and time up are told
 * through a single note.
 */
using Housecat.Content.Hud;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Game.Application.Physics;
using Housecat.Game.Hud.Cards;
using Housecat.Game.Hud.Notes;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.MouseGames;
using Housecat.Game.World.Activity;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Games of catching mice as they are let out.</summary>
public static class MouseLaunchers
{
    /// <summary>
    /// This is the distance between partitions as well as the width of a hole's lining. The heights
    /// below are measured from the foot of the cheese, but AddHole works from the top of the bay's
    /// floor and so takes Floor off them.
    /// </summary>
    private const float Bay = 0.16f;
    private const float Depth = 0.22f;
    private const float Floor = 0.008f;
    private const float Ceiling = 0.12f;
    private const float Roof = 0.15f;

    /// <summary>There is a mouse, and a hole for it, for each.</summary>
    private static readonly Colour[] Coats = [Palette.Silver, Palette.PowderBlue, Palette.Pink, Palette.Mint];

    /// <summary>A slab of cheese, 0.7 m wide, with four mice in it. It stands on a floor, with room in front.</summary>
    public static Prop Cheese(float seconds = 90)
    {
        const float Front = -Depth / 2;
        // Four bays make 0.64, and the 0.04 adds half a partition at either end, 0.68 in all. The
        // width follows the number of Coats.
        var width = Bay * Coats.Length + 0.04f;
        var cheese = Prop.Named("Mouse game")
            .Looks(
                new Model()
                    .Solid(Box(0.04f, Roof, Depth, 0.008f).Row(Coats.Length + 1, x: Bay), Palette.Mustard)
                    .Solid(Box(width, 0.22f, 0.04f, 0.015f).At(0, Roof - 0.02f, Depth / 2 - 0.02f), Palette.Mustard)
                    .Add(Box(0.6f, 0.14f, 0.008f, 0.004f).At(0, Roof + 0.04f, Depth / 2 - 0.04f), Palette.Ink)
                    .Add(Disc(0.022f).Row(2, x: 0.36f).At(0.04f, Roof + 0.001f, -0.05f), Palette.Orange)
                    .Add(Disc(0.014f).Row(2, x: 0.42f).At(-0.06f, Roof + 0.001f, 0.01f), Palette.Orange)
            )
            .Fixed()
            .Tagged<CatchMouseHintTag>();

        // The cheese itself is fixed, so the jointed works get a child of their own to stand on.
        Prop works = cheese.Point("Works").SceneObject;
        var button = works
            .JointedFixture()
            .SilentButton("Launch", ControlLooks.Button(Palette.Tomato, 0.045f), new(0, Roof, -0.035f));
        // The fence stands upright at 0 and turns outwards about its foot, to just past flat at
        // 92. The target of -30 lies beyond upright, so the spring still pulls when the fence is
        // shut instead of going slack there.
        var fence = works
            .Link(
                "Fence",
                new Model().Add(Box(width, 0.045f, 0.006f, 0.002f), Palette.Tomato),
                new(0, 0.004f, Front - 0.006f),
                mass: 1
            )
            .Turning(
                Vector3.Left,
                new()
                {
                    UpperLimit = 92,
                    Target = -30,
                    Damping = 0.003f,
                }
            );
        var flap = fence.Get<ArticulationBody>();
        // Just off the hinge: enough for it to fall, and little enough for its weak spring to lift it.
        (flap.UsesGravity, flap.CentreOfMass) = (true, new(0, 0.008f, -0.005f));

        // The cheese's front is towards -Z, but a hole and a mouse both face +Z in their own
        // space, so this half turn points them out of the bays.
        var outwards = Quaternion.Euler(0, 180, 0);
        // The row is centred on the cheese: four coats give x of -0.24, -0.08, 0.08 and 0.24.
        // Dividing by 2f matters, as 3 / 2 in whole numbers is 1 and would put the row half a bay
        // off.
        var bays = Coats.Select((_, i) => new Vector3((i - (Coats.Length - 1) / 2f) * Bay, Floor, 0)).ToArray();
        // Mouse i starts in hole i, since both lists follow the order of bays. There is a place
        // for every coat, so Zip leaves none out. Both lists are filled as the launcher is made,
        // so the mice and holes are built once.
        var launcher = works
            .Point("Launcher", default, outwards)
            .SceneObject.Add(
                new MouseLauncher
                {
                    _timeForRound = seconds,
                    _launchButton = button.Get<ButtonLinear>(),
                    _launchButtonInteractable = button.Get<ButtonInteractable>(),
                    _buttonCollider = button.Get<Collider>(),
                    _border = flap,
                    _fenceCollider = fence.Get<Collider>(),
                    _timerText = cheese.Writing(
                        "00:00",
                        0.07f,
                        Palette.Lemon,
                        new(0, Roof + 0.14f, Depth / 2 - 0.047f)
                    ),
                    _messageText = cheese.Writing("", 0.05f, Palette.Mint, new(0, Roof + 0.075f, Depth / 2 - 0.047f)),
                    _holes = [.. bays.Select(at => cheese.AddHole(at, outwards))],
                    _mouseToys =
                    [
                        .. bays.Zip(Coats, (at, coat) => Mouse(coat).Under(cheese, at, turn: 180).Get<MouseToy>()),
                    ],
                }
            );
        var news = launcher.SceneObject.Add(new Note { _rank = CardRank.News });
        launcher.OnLaunched += () =>
            news.Tell("Bring them all back to their holes: E takes a mouse, and E puts it in.");
        launcher.OnMousesCatch += () => news.Tell("All the mice are home, and you beat the clock!");
        // The event hands over how many mice are home, which Result turns into words.
        launcher.OnTimeOvered += home => news.Tell(Result(home));
        return cheese;
    }

    /// <summary>
    /// The singular needs its own sentence, and so does none; 3 gives "You brought 3 mice home."
    /// </summary>
    private static string Result(int home) =>
        home switch
        {
            0 => "Time's up! They found the way home without you.",
            1 => "Time's up! You brought one mouse home.",
            _ => $"Time's up! You brought {home} mice home.",
        };

    /// <summary>Its floor, back and roof are all there to be aimed at.</summary>
    private static MouseHole AddHole(this Prop cheese, Vector3 at, Quaternion outwards)
    {
        // The origin is on top of the bay's floor, facing out. The floor block therefore starts at
        // -Floor, and the roof slab at 0.12 - 0.008 = 0.112, from where its 0.03 reaches the Roof
        // height of 0.15.
        Prop hole = cheese.Point("Hole", at, outwards).SceneObject;
        var lining = new Model()
            .Solid(Block(Bay, Floor, Depth).At(y: -Floor), Palette.Honey)
            .Solid(Block(Bay, Roof - Floor, 0.02f).At(z: 0.01f - Depth / 2), Palette.Honey)
            .Solid(
                Box(Bay, Roof - Ceiling, Depth + 0.004f, 0.004f).At(y: Ceiling - Floor),
                Palette.Mustard.Lighter(0.15f)
            )
            .Floating();
        // The lining is what the player aims at: it carries the outline and the interactable,
        // apart from the small trigger on the hole itself.
        hole.Part("Bay", lining).OnLayer(GameLayers.Dynamic).Outlined().Tagged<MouseHoleInteractable>();
        // The trigger spans z from -0.06 to 0.02, well behind the mouth at 0.11. A mouse 0.13
        // long, pushed straight in, is 0.09 inside before it touches, so one that merely stands at
        // the mouth does not count as touching.
        return hole.With(
                new BoxCollider
                {
                    Centre = new(0, 0.04f, -0.02f),
                    Size = new(0.05f, 0.05f, 0.08f),
                    IsTrigger = true,
                }
            )
            .SceneObject.Add<MouseHole>();
    }

    /// <summary>It drives along +Z.</summary>
    private static Prop Mouse(Colour coat)
    {
        // Taking the minimum keeps the mouse sliding easily on rough ground: against a floor of
        // 0.6 the friction is still 0.12.
        var wheels = new PhysicsMaterial
        {
            StaticFriction = 0.12f,
            DynamicFriction = 0.12f,
            FrictionCombine = MaterialCombine.Minimum,
        };
        // The collider is a plain box about the body and wheels; the ears and the end of the tail
        // reach outside it and touch nothing. Body has to come before the drag is set below, which
        // needs the Rigidbody.
        var mouse = Prop.Named("Toy mouse")
            .Looks(
                new Model()
                    .Add(Blob(0.07f, 0.058f, 0.11f).At(0, 0.035f, -0.01f), coat)
                    .Add(Cone(0.024f, 0.05f, 0.006f).Turned(x: 90).At(0, 0.032f, 0.025f), coat)
                    .Add(Sphere(0.008f).At(0, 0.032f, 0.076f), Palette.Berry)
                    .Add(Sphere(0.005f).At(0.014f, 0.048f, 0.042f).Paired(), Palette.Ink)
                    .Add(Blob(0.032f, 0.032f, 0.008f).At(0.023f, 0.068f, 0.018f).Paired(), Palette.Coral)
                    .Add(
                        Cylinder(0.015f, 0.008f).Centred().Turned(z: 90).At(0.033f, 0.015f, -0.02f).Paired(),
                        Palette.Charcoal
                    )
                    .Add(
                        Tube([(0, 0.03f, -0.06f), (0.01f, 0.04f, -0.08f), (0, 0.075f, -0.082f)], 0.004f),
                        Palette.Coral
                    )
                    .Glossy()
            )
            .With(
                new BoxCollider
                {
                    Centre = new(0, 0.03f, 0),
                    Size = new(0.07f, 0.06f, 0.13f),
                    Material = wheels,
                }
            )
            .Body(0.5f)
            .Grabbable()
            .Dissolves(coat)
            .Mouthful()
            .Tagged<CatchMouseHintTag>();
        (mouse.Rigidbody.LinearDrag, mouse.Rigidbody.AngularDrag) = (2.5f, 6);
        // Its hole decides when it is held still, however far off the cat is.
        mouse.Get<ObjectActivityController>().NeedToManipulatePhysicsBody = false;
        // The weight is put 0.005 above the ground, far below the collider's middle at 0.03, so
        // that the mouse is hard to tip over as it drives and turns.
        return mouse.With(
            new MouseToy
            {
                _arrowMarker = HintArrows.Over(mouse, Vector3.Up * 0.12f),
                centerOfMassSetter = mouse.SceneObject.Add(
                    new CenterOfMassSetter { _centerOfMass = mouse.Point("Weight", Vector3.Up * 0.005f) }
                ),
                _moveSpeed = 0.1f,
                _rotationSpeed = 0.0014f,
            }
        );
    }
}
