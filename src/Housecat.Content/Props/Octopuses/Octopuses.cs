/*
 * Builds the octopus props, with the banknote and tentacle that two of them are solved with. Their
 * octopuses share the measures at the top and the legs, head and clips made from them, and differ
 * in what holds them: a sprung joint to the ice, a toll with a till and a bar, or a platter with
 * sockets. The usual path is to make the root, add legs and Head, fill in the game component, and
 * call Animate with the trigger to idle in. One component instance is often handed to two owners,
 * so it has to be complete by then.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Octopuses;
using Housecat.Game.Props.Tills;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;
using static Housecat.Game.Props.Octopuses.OctopusAnimator;

namespace Housecat.Content.Props;

/// <summary>The butcher's octopus, in its three predicaments and at rest.</summary>
public static partial class Octopuses
{
    /// <summary>
    /// The number of legs, 45 degrees apart. The ice lumps and the tip bones are spread by it as
    /// well as the model.
    /// </summary>
    private const int Legs = 8;
    /// <summary>
    /// How far a leg's tip is from the middle. The tip bones, the ice lumps and the limits of the
    /// leg weights are all measured from it.
    /// </summary>
    private const float Reach = 0.24f;
    /// <summary>
    /// The height at which the head sits on the legs, whose roots reach 0.02 above it so that the
    /// join is hidden.
    /// </summary>
    private const float Waist = 0.06f;

    /// <summary>
    /// The base colour; Blush lightens it below and mixes berry into it above.
    /// </summary>
    private static readonly Colour Hide = Colour.Hex(0xD9709A);

    /// <summary>Stuck in a sheet of ice by its legs. Hook it with the right button and back away.</summary>
    public static Prop Frozen()
    {
        // The lumps stand at 0.21 from the middle and start from +Z like the legs, so there is one
        // over the end of every leg.
        var ice = Prop.Named("Frozen octopus")
            .Looks(
                new Model()
                    .Add(Blob(0.72f, 0.04f, 0.72f, 0.3f, sides: 36).Lumpy(0.06f), Palette.Frost)
                    .Add(
                        Blob(0.09f, 0.09f, 0.1f, 0.5f, sides: 12).Lumpy().At(0, 0.02f, Reach - 0.03f).Around(Legs),
                        Palette.SkyBlue.Lighter(0.5f)
                    )
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Glass)
            .Tagged<OctopusFridgeTag>();
        // Two levels are needed: this holder stays with the ice and carries the tips, while the
        // body below it is the piece that gets pulled.
        var octopus = ice.Holder("Octopus").Tagged<OctopusCenterTag>();
        // Covers the head from 0.06, the waist, up to 0.28.
        var body = octopus.Holder("Body").With(new SphereCollider { Centre = Vector3.Up * 0.17f, Radius = 0.11f });
        // A low box for the legs, kept in a variable because OctopusPart needs it apart from the
        // head's collider.
        var legsCollider = body.SceneObject.Add(
            new BoxCollider { Centre = Vector3.Up * 0.035f, Size = new(0.26f, 0.06f, 0.26f) }
        );
        var eyes = Head(body);
        body.Body(mass: 1, InteractionObject.Octopus, SurfaceMaterial.Fabric)
            .Grabbable(grip: new(-0.02f, 0.095f, -0.12f), isClasped: true);

        // The directions of the legs, beginning at +Z in steps of 45 degrees. Tips, weights and
        // limp points all follow this order.
        var ways = Enumerable
            .Range(0, Legs)
            .Select(i => Quaternion.Euler(0, i * 360f / Legs, 0) * Vector3.Forward)
            .ToArray();
        // These belong to the holder and not to the body. Were they on the body they would travel
        // with it, and the legs would not stretch.
        var tips = ways.Select(way => octopus.Point("Tip", way * Reach)).ToList();
        SkinLegs(body, ways, tips);
        // The joint lets the body slide but not turn, and its drives draw it back. The drive in Y
        // is far stiffer than the other, so the body gives way along the ice much more than
        // upwards. Both bone lists are made from ways, so an index means the same leg in each; the
        // limp points lie at 0.168, nearer in than the tips.
        var part = new OctopusPart
        {
            connectJoint = ice.Hold(
                body,
                default,
                new SixAxisJoint
                {
                    LinearMotion = AxisMotion.Free,
                    AngularMotion = AxisMotion.Locked,
                    LinearDrive = new(250, 20),
                    YDrive = new(10000, 40),
                }
            ),
            visualBones = tips,
            animationBones = [.. ways.Select(way => body.Point("Limp tip", way * Reach * 0.7f))],
            distanceLimits = new(0.03f, 0.25f),
            legsCollider = legsCollider,
            eyes = eyes,
        };
        body.With(part);
        // The same part is on the body and in the Octopus, so both work on one state.
        Animate(octopus, AnimationTrigger.Fridge).With(new Octopus { octopusPart = part });
        return ice;
    }

    /// <summary>
    /// It bars a passage half a metre wide until a banknote is put in its till, and then runs off along +Z.
    /// </summary>
    /// <param name="zone">It asks for the money while the cat is in this zone.</param>
    public static Prop InTheVents(Prop? banknote = null, AreaZoneType zone = AreaZoneType.Vents)
    {
        // An empty root at the bar, so that the octopus can leave while the till and the bar stay
        // behind.
        var toll = Prop.Named("Octopus's toll");
        var octopus = toll.Part("Octopus", WholeLegs(), new(0, 0, 0.2f));
        var till = toll.Part(
            "Till",
            new Model()
                .Solid(Box(0.16f, 0.14f, 0.12f), Palette.Brass)
                .Add(Block(0.12f, 0.004f, 0.016f).At(y: 0.139f), Palette.Ink)
                .Add(Box(0.135f, 0.007f, 0.034f, 0.003f).At(y: 0.136f), Palette.OxBlood)
                .Add(Box(0.17f, 0.012f, 0.13f, 0.005f).Row(2, y: 0.126f).At(y: 0.064f), Palette.Brass.Darker(0.2f))
                .Add(Box(0.12f, 0.045f, 0.01f, 0.004f).At(0, 0.02f, -0.061f), Palette.OxBlood)
                .Add(Sphere(0.008f, sides: 12).At(0, 0.043f, -0.069f), Palette.Lemon)
                .Add(Extrusion(Contours.Star(0.025f, 0.012f), 0.006f).At(0, 0.096f, -0.061f), Palette.Lemon)
                .Glossy(),
            new(0.2f, 0, -0.15f)
        );
        // The solid block is what bars the way: 0.6 wide, 1 high, and around the octopus at z =
        // 0.2. A cylinder stands on its base, so after a quarter turn the pole lies from -0.78 to
        // 0 and the shift of 0.39 centres it; the bands are shifted by half their 0.07 for the
        // same reason.
        var bar = toll.Part(
                "Bar",
                new Model()
                    .Solid(Block(0.6f, 1, 0.3f).At(z: 0.2f))
                    .Add(Cylinder(0.012f, 0.78f).Turned(z: 90).At(0.39f, 0.12f, 0.02f), Palette.China)
                    .Add(
                        Cylinder(0.0135f, 0.07f).Turned(z: 90).Row(5, x: 0.156f).At(0.035f, 0.12f, 0.02f),
                        Palette.Tomato
                    )
                    .Floating()
            )
            .With(new SurfaceMarker { SurfaceType = SurfaceType.Static, SurfaceMaterial = SurfaceMaterial.Fabric });
        // The path starts at the octopus's own position, so it sets off without a jump, and weaves
        // 0.1 to either side before it ends at z = 3. With no banknote given, the lock gets an
        // empty list of keys.
        var blocker = new CashBlocker
        {
            attacher = till.AsLock(till.Point("Slot", Vector3.Up * 0.16f), banknote is null ? [] : [banknote]),
            moveObject = octopus.Transform,
            bezierPath = BezierPath.Through([
                octopus.Transform.LocalPosition,
                new(0.1f, 0, 1),
                new(-0.1f, 0, 2),
                new(0, 0, 3),
            ]),
            cashTargetPoint = till.Point("Inside", Vector3.Up * 0.07f),
            collider = bar,
            audioStrength = 30,
        };
        till.Tagged<AudioPlayerOctopusCashAttacher>();
        // Hung on the octopus, so it goes along when the octopus runs.
        var bubble = Bubbles.Speech(octopus, new(-0.16f, 0.4f, 0));
        // Back is -Z, the side the bubble faces, so the text stands just ahead of it.
        bubble.Writing("$20", 0.055f, Palette.Forest, Vector3.Back * 0.012f);
        // Animate runs before Head here, because the argument of With is evaluated after it. The
        // clips know the head only by name.
        Animate(octopus, AnimationTrigger.Vent)
            .With(
                new OctopusVents
                {
                    cashBlocker = blocker,
                    eyes = Head(octopus),
                    _infoBubble = bubble.SceneObject.Add(new InfoBubble { checkZoneType = zone }),
                }
            );
        return toll.With(blocker);
    }

    /// <summary>The toll of <see cref="InTheVents"/>.</summary>
    public static Prop Banknote() =>
        Prop.Named("Banknote")
            .Looks(
                new Model()
                    .Solid(Block(0.15f, 0.01f, 0.075f))
                    .Add(
                        // It has been folded once.
                        Sheet(8, 2, (u, v) => new((u - 0.5f) * 0.15f, Crease(u), (v - 0.5f) * 0.075f)).TwoSided(),
                        Twenty
                    )
            )
            // From below: it is thinner than the toes.
            .AsKey(kind: InteractionObject.Book, material: SurfaceMaterial.Fabric, grip: new(0, -0.02f, 0))
            .Tagged<Cash>()
            .Tagged<CashTag>();

    /// <summary>
    /// Twice as wide as it is high, like the 0.15 by 0.075 note it covers; another ratio would
    /// stretch the drawing.
    /// </summary>
    private static ImageTexture Twenty =>
        Sketch.Paint(
            nameof(Twenty),
            384,
            192,
            page =>
                page.Fill(Palette.Mint.Lighter(0.3f))
                    .Scatter(
                        70,
                        14,
                        wave => wave.Path("M-12 0 q3 -3 6 0 t6 0 t6 0 t6 0", Palette.Sage, 0.25f),
                        maxTurn: 4
                    )
                    .Border(2, 1.2f, Palette.Forest, round: 2)
                    .Border(4.4f, 0.4f, Palette.Forest, round: 1.5f)
                    .Oval(50, 25, 17, 18, Palette.Butter)
                    .Oval(50, 25, 17, 18, Palette.Forest, outline: 0.8f)
                    .CatFace(50, 27, 11, Palette.Sage.Darker())
                    .Text("20", 19, 25, 17, Palette.Forest)
                    .Text("20", 81, 25, 17, Palette.Forest)
                    .Text("fish", 19, 38, 6, Palette.Forest)
                    .Text("fish", 81, 38, 6, Palette.Forest)
        );

    /// <summary>
    /// Height of the paper along the note, from 0 to 1: 0.002 at the fold in the middle, about
    /// 0.0045 at a quarter and 0.009 at the ends, which stays within the solid block's 0.01.
    /// </summary>
    private static float Crease(float along) => 0.002f + 0.007f * MathF.Pow(MathF.Abs(2 * along - 1), 1.5f);

    /// <summary>A loose leg for <see cref="InPieces"/>.</summary>
    public static Prop Tentacle() =>
        Prop.Named("Tentacle")
            .Looks(new Model().Add(LooseArm, Skin, _ => Hide).Add(Suckers, Skin, _ => Hide.Lighter(0.45f)).Floating())
            .AsRigidKey(kind: InteractionObject.Octopus, material: SurfaceMaterial.Fabric, grip: new(0, 0.035f, -0.08f))
            .Tagged<OctopusKeyTag>();

    /// <summary>
    /// A platter with a place for each of those tentacles, six at most. When all are laid, the octopus is whole again.
    /// </summary>
    public static Prop InPieces(params Prop[] tentacles)
    {
        // The floor of the platter is at 0.005, and the places are laid just above it.
        var platter = Prop.Named("Octopus platter")
            .Looks(
                new Model().Add(
                    Lathe([(0.3f, 0), (0.36f, 0.02f), (0.35f, 0.022f), (0.3f, 0.005f), (0, 0.005f)], sides: 48),
                    Palette.China.Glossy()
                )
            )
            .Fixed(SurfaceMaterial.Glass);
        var octopus = platter
            .Part("Octopus", WholeLegs())
            .With(new SphereCollider { Centre = Vector3.Up * 0.17f, Radius = 0.11f })
            .Tagged<CollisionExcluder>();
        Head(octopus);
        // Must come after Head, since it collects the renderers that are under the octopus at this
        // moment; a head added later would be left out.
        var kitchen = new OctopusKitchen
        {
            mainRenderers = [.. octopus.SceneObject.GetAllInChildren<Renderer>()],
            collisionExcluder = octopus.Get<CollisionExcluder>(),
        };
        foreach (var i in Enumerable.Range(0, tentacles.Length))
        {
            // The first place is on the -Z side, in front of the face, and the rest are spread
            // evenly: three give 180, 300 and 60 degrees. Six is the limit because places 0.18 out
            // are then 0.18 apart and their discs are 0.17 across; with seven the discs would
            // overlap. With no tentacles the loop does not run, so nothing is divided by zero.
            var turn = Quaternion.Euler(0, 180 + i * 360f / tentacles.Length, 0);
            // The outline is the loose arm pressed to a twentieth of its height and made slightly
            // larger, so a rim still shows around a tentacle once it is laid.
            var socket = platter
                .Part(
                    "Place",
                    new Model()
                        .Add(LooseArm.Scaled(1.15f, 0.05f, 1.06f).At(y: 0.0055f), Hide.Lighter(0.4f))
                        .Solid(Cylinder(0.085f, 0.01f))
                        .Floating(),
                    turn * Vector3.Forward * 0.18f
                )
                .Tagged<OctopusSocketTag>();
            // Turns the place to match its direction, so the thick root of the outline points at
            // the octopus and its curl outwards.
            socket.Transform.LocalRotation = turn;
            var holder = socket.AsRigidLock(
                socket.Point("Seat", Vector3.Up * 0.007f),
                tentacles.StartingWith(tentacles[i])
            );

            // The cat has to tread on the platter to reach the far places, and must not kick out what it has laid.
            holder._dettachForceOnFree = float.PositiveInfinity;
            // The kitchen is attached only after the loop, when its list of places is full.
            kitchen.octopusAttachers.Add(holder);
        }
        Animate(octopus, AnimationTrigger.None).With(kitchen);
        return platter;
    }

    /// <summary>It only sits, looks ahead and breathes.</summary>
    public static Prop AtEase()
    {
        // The solid block stands in for the detailed shape: 0.28 high, nearly up to the crown.
        var octopus = Prop.Named("Resting octopus")
            .Looks(WholeLegs().Solid(Block(0.2f, 0.28f, 0.2f)))
            .Fixed(SurfaceMaterial.Fabric)
            .Unmerged();
        // The eyes are not kept, because no component here needs them.
        Head(octopus);
        // Idles with the same slow breath as the one in the vents, 0.05 deep and two seconds long.
        return Animate(octopus, AnimationTrigger.Vent);
    }
}
