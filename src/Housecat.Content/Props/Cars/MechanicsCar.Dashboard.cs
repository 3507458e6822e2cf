/*
 * Builds the dashboard of the car with its dials, warning lamps, ignition and glove box, and hands
 * the pieces that move or light up to the logic that drives them. AddDashboard makes one point
 * that all of it hangs from and calls the other methods, so their positions are in that point's
 * frame, where -Z is towards the seats. The ignition and the glove box also connect things that
 * the player has to do: to bring the key once the car is ready, and to screw a broken lid back on
 * before a button can swing it.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Hud.Notes;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.Props.Cars.Screws;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.MovedParts;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

public sealed partial class MechanicsCar
{
    /// <summary>
    /// Needs the car, the key and the set to be there already. Small steps along -Z decide what
    /// lies in front of what. The loop over the renderers comes last because it only reaches those
    /// that exist by then: a part added after it would cast a shadow.
    /// </summary>
    private void AddDashboard()
    {
        // It faces the seats, with the driver's side at -X.
        Prop dash = _car.Point("Dashboard", new(0.29f, 0.64f, 0), Quaternion.Euler(0, 90, 0)).SceneObject;
        (_logic._speedometerRenderer, _logic._speedometerArrow) = AddDial(
            dash,
            new(-0.4f, 0.06f, 0),
            radius: 0.065f,
            restAngle: 120
        );
        (_logic._fuelRenderer, _logic._fuelArrow) = AddDial(dash, new(-0.26f, 0.06f, 0), radius: 0.045f, restAngle: 40);

        // The lamps light up white, which would not show on the cream.
        dash.Part(
            "Lamp panel",
            new Model().Add(Card(0.17f, 0.055f), Palette.Charcoal).Floating(),
            new(-0.1f, -0.03f, -0.001f)
        );
        // The lamps are 0.05 apart and centred on the panel, which is 0.17 wide round X -0.1.
        // AddLamp gives them the panel's height of -0.03, so a panel that moves needs changes in
        // both places.
        _logic._light1 = AddLamp(dash, -0.15f, Palette.Tomato);
        _logic._light2 = AddLamp(dash, -0.1f, Palette.Leaf);
        _logic._light3 = AddLamp(dash, -0.05f, Palette.Cobalt);
        AddIgnition(dash);
        AddGloveBox(dash);

        // They lie in the body's shadow.
        foreach (var part in dash.SceneObject.GetAllInChildren<Renderer>(includeInactive: true))
            part.CastsShadows = false;
    }

    /// <summary>
    /// Returns the two things that change while the car runs: the renderer of the face, which can
    /// light up, and the needle's transform, which turns.
    /// </summary>
    private static (Renderer Face, Transform Needle) AddDial(Prop dash, Vector3 at, float radius, float restAngle)
    {
        // The marks are laid out flat round the upright axis and only then stood up by Facing, so
        // the order of these calls matters. Each covers 0.65 to 0.85 of the radius, which is 0.042
        // to 0.055 on the speedometer.
        var face = new Model()
            .Add(Disc(radius).Facing().At(z: -0.004f), OwnGlow(Palette.Linen))
            .Add(Torus(radius, 0.007f).Facing(), Palette.Silver.Glossy())
            .Add(
                Block(0.004f, 0.003f, radius / 5).At(0, 0.004f, radius * 0.75f).Around(10).Facing(),
                Palette.Ink.Glossy()
            )
            .Floating();
        // Only the Z of the position is replaced, to bring the needle in front of the face at
        // -0.004 and the marks on it. At 0.8 of the radius it stays clear of the rim.
        var needle = dash.Part("Needle", CarParts.Needle(radius * 0.8f), at with { Z = -0.01f }).Transform;
        needle.LocalRotation = Quaternion.Euler(0, 0, restAngle);
        return (dash.Part("Dial", face, at).Renderer, needle);
    }

    /// <summary>
    /// Half as bright as its colour while it is off, so that lighting it makes a difference.
    /// </summary>
    private static Renderer AddLamp(Prop dash, float x, Colour colour) =>
        dash.Part(
            "Lamp",
            new Model().Add(Sphere(0.016f), OwnGlow(colour.Darker(0.5f))).Floating(),
            new(x, -0.03f, 0)
        ).Renderer;

    /// <summary>
    /// A clone, because glow belongs to the material: with the shared glossy one, lighting one lamp
    /// would light up everything else that is glossy.
    /// </summary>
    private static Finish OwnGlow(Colour colour) => new(Materials.Glossy.Clone(), colour);

    /// <summary>
    /// There are two keys: the one that is carried, which starts on the floor of the set, and a
    /// copy in the lock, which is what turns.
    /// </summary>
    private void AddIgnition(Prop dash)
    {
        // Right below the windscreen, through which there will be something to see.
        var socket = dash.AddLock(Key, new(-0.1f, 0.08f, 0), Keys.Keyhole(CarBodywork.Paint));
        var keyhole = socket.Require<AttacherInteractable>();
        // Makes a key that comes before the car is ready count as brought too early, which the
        // note below answers. Without it the player would not be told why the car won't start.
        keyhole._waitsForLock = true;
        keyhole.OnBroughtTooEarly += keyhole
            .SceneObject.Add(new Note("That's its key! But finish the jobs\non your watch first, or it won't start."))
            .Tell;
        // Made at the lock's own transform, so that it sits in the keyhole; the logic gets it as
        // the key to turn.
        var turning = Key.CopyAt(socket.LockTransform);
        Key.StaysAs(turning).Under(Set, new(1.2f, 0.02f, 1.7f), turn: 50);
        (_logic._attacher, _logic._keyAttacher, _logic._keyVisual) = (socket, socket, turning.Transform);
        _logic._keyHologram = Key.Get<AttacherHologram>();
        // The key's ghost would invite the player to a lock that still waits, so it is held back
        // from the start. The logic has the reference with which to allow it later.
        _logic._keyHologram.CanBeActivated = false;
    }

    /// <summary>Deep, and full of what belongs there.</summary>
    private static void DrawGloves(Sketch page)
    {
        // The page is 100 by 50 units, in the two-to-one shape of both the texture and the card.
        // Four slanting walls join the opening, 2 to 98 across, to a back wall from 14 to 86,
        // which makes a flat card look deep. The floor is the lightest of them and the ceiling the
        // darkest.
        var (dark, lining) = (Palette.Ink.Darker(0.35f), Palette.OxBlood.Darker(0.45f));
        page.Fill(Palette.Silver)
            .Box(1.2f, 1.2f, 97.6f, 47.6f, Palette.Ink, round: 2)
            .Path("M2 2 H98 L86 12 H14 Z", dark)
            .Path("M2 2 L14 12 V38 L2 48 Z", lining.Darker(0.3f))
            .Path("M98 2 L86 12 V38 L98 48 Z", lining.Darker(0.2f))
            .Path("M2 48 L14 38 H86 L98 48 Z", lining.Lighter(0.1f))
            .Box(14, 12, 72, 26, dark.Lighter(0.05f));

        // A tin of sardines and a map, and a pair of mittens before them.
        page.Box(60, 19, 20, 20.5f, Palette.Butter.Darker(0.25f), round: 0.6f)
            .Path("M62 24 Q67 21 70 26 T78 23 M66 20 V38 M73 20 V38", Palette.Leaf.Darker(0.2f), 0.7f)
            .Box(20, 30, 17, 10.5f, Palette.Steel.Darker(0.3f), round: 3)
            .Box(21, 32.5f, 15, 5.5f, Palette.Cobalt.Darker(0.2f), round: 1)
            .Path("M24 35.2 Q28 32.6 31 35.2 L33.6 33.6 V36.8 L31 35.2 Q28 37.8 24 35.2 Z", Palette.Silver);
        // The cast gives the list a type, which a bare collection expression in a foreach doesn't
        // have. Each mitten is drawn round its own origin and then moved and turned, from the dark
        // outline to the cuff, as later shapes cover earlier ones.
        foreach (var (x, turn, wool) in ((float, float, Colour)[])[(46, -16, Palette.Tomato), (56, 12, Palette.Coral)])
            page.At(
                x,
                38,
                mitten =>
                    mitten
                        .Path(
                            "M-5 6 V-4 Q-5 -12 0.5 -12 Q6 -12 6 -4 V6 Z M5 1 Q11 -1 10 -6 Q7 -8 5 -3 Z",
                            wool.Darker(0.3f)
                        )
                        .Path("M-4.4 5.4 V-4 Q-4.4 -11.2 0 -11.2 Q4.8 -11.2 4.8 -4 V5.4 Z", wool.Darker(0.08f))
                        .Path("M-2.6 -7 V2 M-0.6 -9 V2 M1.4 -9 V2 M3.2 -7 V2", wool.Darker(0.22f), 0.4f)
                        .Box(-5.4f, 3.4f, 11, 4.6f, Palette.Cream.Darker(0.12f), round: 1.4f),
                turn
            );
    }

    /// <summary>
    /// The lid starts broken, is then screwed shut, and only from there can it swing open. The
    /// first step belongs to the glove box's logic and the second to the moveable object that it
    /// controls.
    /// </summary>
    private static void AddGloveBox(Prop dash)
    {
        // The middle of the lid's lower edge, and the origin of the lid's model, so that a turn
        // about X swings the lid like a hinge. Card, poses and screws are all placed from here.
        var hinge = new Vector3(0.36f, -0.09f, -0.012f);
        // Lies 0.018 behind the shut lid and is smaller than it on all sides, so nothing of it
        // shows until the lid moves.
        dash.Part(
            "Glove box",
            new Model()
                .Add(Card(0.32f, 0.16f).At(y: 0.09f), Sketch.Paint("Glove box", 512, 256, DrawGloves))
                .Floating(),
            hinge with
            {
                Z = 0.006f,
            }
        );
        // The rings at 0.14 to either side and 0.02 up have to match the offsets of the two screws
        // below, which belong to the dashboard and don't move with the lid.
        var lid = dash.Part(
            "Glove box lid",
            new Model()
                .Add(Box(0.35f, 0.18f, 0.016f, 0.007f), Patterns.Wood(Palette.Honey))
                .Add(Box(0.09f, 0.016f, 0.016f, 0.006f).At(0, 0.13f, -0.01f), Palette.Silver.Glossy())
                // Where the screws belong, which are left in the dashboard.
                .Add(Torus(0.014f, 0.004f, sides: 18).Facing().At(0.14f, 0.02f, -0.008f).Paired(), Palette.Silver)
                .Add(Disc(0.014f, sides: 18).Facing().At(0.14f, 0.02f, -0.0085f).Paired(), Palette.Ink)
                .Floating(),
            hinge
        );
        var broken = dash.Point("Lid broken", hinge + new Vector3(0, -0.04f, -0.01f), Quaternion.Euler(-10, 0, -22));
        var shut = dash.Point("Lid shut", hinge);
        // The part was made at the hinge, as if shut; this is what makes it start out broken.
        lid.Transform.SetLocalPose(broken.LocalPosition, broken.LocalRotation);
        // Runs between shut and open and knows nothing of the broken pose. Turned by -85 degrees
        // about X, the lid's top comes down towards the seats.
        var opening = new MoveableObjectLogic
        {
            _visual = lid.Transform,
            _initialTransform = shut,
            _targetTransform = dash.Point("Lid open", hinge, Quaternion.Euler(-85, 0, 0)),
            TransitionDuration = 0.3f,
        };
        // On the dashboard and beside the lid, whose near edge is at 0.36 - 0.175 = 0.185, so it
        // stays put and within reach when the lid opens.
        var button = dash.PushButton(
            "Glove box button",
            ControlLooks.Button(Palette.Mustard),
            new(0.1f, 0.03f, -0.005f),
            Links.OnFront
        );
        lid.With(opening)
            .Tagged<AudioPlayerSmallMovingObject>()
            .With(
                new GloveBoxLogic
                {
                    _screwL = dash.AddScrew(ScrewType.GloveBoxScrew, hinge + new Vector3(-0.14f, 0.02f, -0.01f)),
                    _screwR = dash.AddScrew(ScrewType.GloveBoxScrew, hinge + new Vector3(0.14f, 0.02f, -0.01f)),
                    _lid = lid.Transform,
                    _lidBrokenTransform = broken,
                    _lidFixedTransform = shut,
                    _lidMoveableLogic = opening,
                    _controller = button.Get<ButtonLinear>(),
                }
            );
    }
}
