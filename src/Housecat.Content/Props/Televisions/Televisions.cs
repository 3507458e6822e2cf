/*
 * Builds two television sets and a remote control. Television links its TV and a TVRemote to each
 * other, making a remote when it is given none, and has its channels play into one shared picture.
 * RateUs needs no remote: it shows the painted Review or a promotional clip, and hands its star
 * button and both halves of its switch to a RateUSTV. Bezel and Aerial serve both sets, while Back
 * and Side dress only the second. Each builder makes the visible parts first, since the behaviour
 * added afterwards holds references to them.
 */
using Housecat.Content.Clips;
using Housecat.Content.Hud;
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.UI;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Televisions;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Outlines;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Television sets, and the remote control.</summary>
public static class Televisions
{
    /// <summary>A set on legs, 0.8 m wide. Its picture moves only while the cat is in a ground-floor zone.</summary>
    /// <param name="remote">From <see cref="Remote"/>, and placed apart. Without one, a new one lies in front.</param>
    public static Prop Television(Prop? remote = null)
    {
        const float Legs = 0.26f,
            Front = -0.22f,
            Width = 0.56f,
            Height = 0.42f;
        // The picture is moved left to make room for the knobs at x = 0.315. Its frame is 0.61
        // wide, so it ends at -0.07 + 0.305 = 0.235. In height it is centred on the case, which is
        // 0.56 tall.
        var middle = new Vector3(-0.07f, Legs + 0.28f, Front);
        // The ledge is level with the top of the case, at 0.26 + 0.56 = 0.82, and lies to the
        // left, clear of the aerial at x = 0.2. The legs are 0.01 longer than the space below the
        // case, so they reach into it and leave no gap.
        var set = Prop.Named("Television")
            .Looks(
                new Model()
                    .Solid(Box(0.8f, 0.56f, 0.44f, 0.04f).At(y: Legs), Patterns.Wood(Palette.Oak))
                    .Solid(Cone(0.016f, Legs + 0.01f, 0.028f).AtCorners(0.32f, 0.15f), Palette.Walnut)
                    .Add(Bezel(Width, Height), middle)
                    .Add(
                        Cylinder(0.032f, 0.025f, 0.006f).Facing().Row(2, y: 0.09f).At(0.315f, Legs + 0.4f, Front),
                        Palette.Brass
                    )
                    .Add(
                        Box(0.09f, 0.012f, 0.012f, 0.004f).Row(6, y: 0.028f).At(0.315f, Legs + 0.16f, Front),
                        Palette.Walnut
                    )
                    .Add(Aerial(), new Vector3(0.2f, Legs + 0.56f, 0.1f))
            )
            .Fixed()
            .WithLedge(Legs + 0.56f, x: -0.15f);

        // One texture serves the screen and the three players. A channel draws into it when it
        // plays, so the screen's material can stay the same from channel to channel.
        var picture = ScreenClip.NewScreen();
        var screen = set.Part(
            "Screen",
            new Model().Add(Card(Width, Height), Materials.GlowingTextured(picture)).Floating(),
            middle + Vector3.Back * 0.014f
        );
        // The layers are kept a few millimetres apart, or they would flicker through one another:
        // the dead glass is 12 mm in front of middle, the picture 14 and the writing 17.
        var overlay = middle + Vector3.Back * 0.017f;
        var channel = set.Writing("", 0.08f, Palette.Lemon, overlay + new Vector3(0.2f, 0.15f, 0))
            .Outlined(Palette.Ink)
            .Hidden();
        var volume = set.Writing("", 0.05f, Palette.Lemon, overlay + new Vector3(0.2f, -0.16f, 0))
            .Outlined(Palette.Ink)
            .Hidden();
        // Moved by half its width of 0.37, so that its left edge is at the origin. Scaled along x,
        // it then grows or shrinks from that edge and not from its middle.
        var bar = new Model().Add(Card(0.37f, 0.025f).At(x: 0.185f), Palette.Lemon.Glowing()).Floating();

        // A new remote is put under the set, 0.6 in front of its origin. One that is passed in
        // stays where the caller placed it.
        remote ??= Remote().Under(set, new(0.2f, 0.01f, -0.6f), turn: 20);
        // The clips' order here is their order in _channels, so the aquarium has index 0. Each
        // player sits on a point of its own, named after its clip, and does not start by itself.
        var tv = new TV
        {
            _remote = remote.Get<TVRemote>(),
            _screen = screen.Renderer,
            _channelIndexText = channel,
            _volumePercentText = volume,
            _volumeBar = bar.ToObject("Bar", volume.SceneObject, new(-0.45f, 0, 0)).Transform,
            _channels =
            [
                .. new[] { Channels.Aquarium, Channels.Birds, Channels.Cookery }.Select(clip =>
                    set.Point(clip.Name).SceneObject.Add(clip.ToPlayer(playsAtOnce: false, picture))
                ),
            ],
        };
        // The link back can be made only once tv exists. A remote holds a single _tv, so giving
        // the same one to a second set turns it over to that set, while the first still keeps its
        // reference to the remote.
        tv._remote._tv = tv;
        return set.With(tv);
    }

    /// <summary>Its buttons are big enough for a paw, and its bare end is for picking it up.</summary>
    public static Prop Remote()
    {
        // The thickness of the body, and so also the height at which the keys stand.
        const float Top = 0.03f;
        var remote = Prop.Named("Remote control")
            .Looks(
                new Model()
                    .Solid(Box(0.13f, Top, 0.28f, 0.012f), Palette.Charcoal)
                    .Add(Box(0.04f, 0.012f, 0.01f, 0.004f).At(0, 0.01f, 0.14f), Palette.OxBlood)
                    .Add(Box(0.07f, 0.003f, 0.008f, 0.001f).Row(3, z: 0.018f).At(0, Top, -0.1f), Palette.Steel)
                    .Glossy()
            )
            .JointedBody(0.8f, InteractionObject.TVRemote)
            .Grabbable()
            .Mouthful(new(0, Top / 2, -0.12f));
        // The four smaller keys stand 0.06 apart both ways, so caps of 0.05 leave 0.01 between
        // them, with channels on the left and volume on the right. The remote's _tv is not set
        // here: Television does that when it takes the remote.
        return remote
            .With(
                new TVRemote
                {
                    power = Button("Power", "ON", Palette.Tomato, 0, 0.1f, aspect: 1.6f),
                    channelUp = Button("Channel up", "^", Palette.Cobalt, -0.03f, 0.035f),
                    channelDown = Button("Channel down", "v", Palette.Cobalt, -0.03f, -0.025f),
                    volumeUp = Button("Volume up", "+", Palette.Leaf, 0.03f, 0.035f),
                    volumeDown = Button("Volume down", "-", Palette.Leaf, 0.03f, -0.025f),
                }
            )
            .With(new TVRemoteHintTag { closeArrow = HintArrows.Over(remote, new(0, 0.1f, 0)) });

        // Adds a key to the remote and returns its ButtonLinear, which is the part that TVRemote
        // holds.
        ButtonLinear Button(string name, string legend, Colour colour, float x, float z, float aspect = 1) =>
            remote
                .SilentButton(name, DeviceParts.KeyCap(legend, colour, 0.05f, aspect), new(x, Top, z))
                .Get<ButtonLinear>();
    }

    /// <summary>A portable set that asks for a rating, with a rocker switch and a big button.</summary>
    /// <param name="promo">Makes it a display copy, which shows this clip and remembers nothing.</param>
    public static Prop RateUs(ScreenClip? promo = null)
    {
        // Front is half the case's depth of 0.3. Depth is the travel of the star and the switch,
        // and RateUSTV gets it too, negated, as the pressed depth, so that the two agree.
        const float Front = -0.15f,
            Depth = 0.012f;
        var middle = new Vector3(0, 0.3f, Front);
        // The case's sides are at x = 0.23, and what is on them must stand a little proud to be
        // seen: the slots are 0.006 thick about 0.2285, so they reach 0.2315. The seam is a thin
        // box that sticks out 0.0035 all round.
        var set = Prop.Named("Rate-us television")
            .Looks(
                new Model()
                    .Solid(Box(0.46f, 0.49f, 0.3f, 0.04f), Palette.Coral)
                    // Its back, with slots to let out the heat, and the seam where the case comes apart.
                    .Add(Box(0.467f, 0.497f, 0.008f, 0.003f).At(y: -0.0035f, z: 0.02f), Palette.Coral.Darker(0.3f))
                    .Add(Box(0.32f, 0.34f, 0.06f, 0.03f).At(0, 0.08f, 0.15f), Palette.Charcoal.Lighter(0.15f))
                    .Add(Back())
                    .Add(Side().Paired(), Palette.Coral.Darker(0.45f))
                    .Add(Pawprint(0.07f, 0.005f).Turned(y: -90).At(0.2305f, 0.35f, -0.062f).Paired(), Palette.Cream)
                    .Add(
                        Box(0.006f, 0.012f, 0.08f, 0.003f).Row(6, y: 0.032f).At(0.2285f, 0.25f, 0.085f).Paired(),
                        Palette.Coral.Darker(0.45f)
                    )
                    .Add(Bezel(0.36f, 0.27f), middle)
                    .Add(Aerial(), new Vector3(0, 0.49f, 0.05f))
                    .Glossy()
            )
            .JointedFixture();
        // Null without a promo, and the rest follows from that: the tube shows Review, promoMode
        // is false and avifPlayer is null.
        var player = promo is null ? null : set.SceneObject.Add(promo.ToPlayer(playsAtOnce: false));
        var tube = DeviceParts.PictureTube(player?.sharedTexture ?? Review);
        var screen = set.Part(
            "Screen",
            new Model().Add(Card(0.36f, 0.27f), tube).Floating(),
            middle + Vector3.Back * 0.014f
        );
        var star = new Model().Add(Slab(Contours.Star(0.058f, 0.032f), 0.03f, 0.005f), Colour.White.Glossy());
        var rate = set.SilentButton("Rate", star, new(-0.06f, 0.07f, Front), Links.OnFront, Depth);

        Prop frame = set.Point("Switch", new(0.14f, 0.075f, Front), Links.OnFront).SceneObject;
        // Has to be outlined before End is called, because End fetches the rocker's
        // OutlineRenderer.
        var rocker = frame.Part("Rocker", ControlLooks.Rocker(Palette.China).Floating()).Outlined();
        // One visible rocker is worked by two buttons. Each is 0.045 long and centred 0.0225 to
        // its side of the middle, so they meet there without overlapping. The group takes both, so
        // it comes after them.
        var (on, off) = (End("Switch on", 1), End("Switch off", -1));
        Buttons.Group(on, off);
        return set.With(
            new RateUSTV
            {
                maxDistanceToCat = 2,
                switchButtonAngle = -12,
                switchButtonPressedDepth = -Depth,
                promoMode = player is not null,
                avifPlayer = player,
                defaultButtonColor = Palette.Mustard,
                claimedButtonColor = Palette.Lemon,
                defaultButtonEmissionColor = Colour.Black,
                claimedButtonEmissionColor = Palette.Orange,
                rateUsButton = rate.Get<ButtonLinear>(),
                tvOnButton = on.Get<ButtonLinear>(),
                tvOffButton = off.Get<ButtonLinear>(),
                screenRenderers = [screen.Renderer],
                rateButtonRenderer = rate.Renderer,
                switchButton = rocker.Transform,
            }
        );

        // Makes the button for one half of the rocker, with side as 1 or -1. Its block is given no
        // colour, and its outline connection points to the rocker, so that either half marks the
        // part that is seen.
        Prop End(string name, int side) =>
            frame
                .SilentButton(
                    name,
                    new Model().Solid(Block(0.05f, 0.03f, 0.045f)),
                    new(0, 0, side * 0.0225f),
                    depth: Depth
                )
                .With(new InteractableOutlineConnection { connectedOutlines = [rocker.Get<OutlineRenderer>()] });
    }

    /// <summary>What the hump behind the tube has on it: slits, screws, the maker's label, and the lead tied up.</summary>
    private static Model Back()
    {
        // The hump is 0.06 deep about z = 0.15, so its face is at 0.18. This is half a millimetre
        // inside, which sinks the fittings in and leaves no gap. The label is a flat card, so it
        // is raised to 0.182 to stay clear of the face, and turned round to be read from behind.
        const float Hump = 0.1795f;
        return new Model()
            .Add(Box(0.22f, 0.007f, 0.006f, 0.002f).Row(6, y: 0.019f).At(0, 0.335f, Hump), Palette.Ink)
            .Add(
                Cylinder(0.008f, 0.004f, sides: 10).AtCorners(0.132f, 0.142f).Turned(x: 90).At(0, 0.25f, Hump),
                Palette.Silver
            )
            .Add(
                Card(0.15f, 0.075f).Turned(y: 180).At(0.045f, 0.215f, Hump + 0.0025f),
                Pictures.Sign("Warm on top.\nDo not lick.", Palette.Ink, Palette.Butter, pixels: 256)
            )
            .Add(Cylinder(0.018f, 0.01f, 0.003f, sides: 16).Turned(x: 90).At(-0.09f, 0.21f, Hump), Palette.Steel)
            .Add(
                Tube(
                    [
                        (-0.09f, 0.21f, Hump),
                        (-0.09f, 0.205f, Hump + 0.024f),
                        (-0.1f, 0.165f, Hump + 0.02f),
                        (-0.07f, 0.135f, Hump + 0.01f),
                    ],
                    0.006f,
                    sides: 7
                ),
                Palette.Cream
            )
            .Add(
                Torus(0.028f, 0.006f, sides: 18).Scaled(2.4f, 1, 1).Turned(x: 90).At(0, 0.13f, Hump + 0.006f),
                Palette.Cream
            )
            .Add(
                Torus(0.024f, 0.006f, sides: 18).Scaled(2.5f, 1, 1).Turned(x: 82).At(0, 0.13f, Hump + 0.014f),
                Palette.Cream
            )
            .Add(Box(0.014f, 0.07f, 0.028f, 0.005f).At(0, 0.095f, Hump + 0.008f), Palette.Tomato);
    }

    /// <summary>The holes of a loudspeaker in its right side.</summary>
    private static Shape Side() => Block(0.004f, 0.005f, 0.08f).Row(7, y: 0.014f).At(0.2295f, 0.15f, -0.062f);

    /// <summary>
    /// A frame and dead glass for a picture of that size, which belongs 14 mm in front of its origin.
    /// </summary>
    internal static Model Bezel(float width, float height) =>
        new Model()
            .Add(
                Extrusion(Contours.RoundedRectangle(width + 0.05f, height + 0.05f, 0.03f), 0.022f, 0.004f),
                Palette.Cream
            )
            // A little smaller than the picture before it, past whose edges it would show.
            .Add(Card(width - 0.01f, height - 0.01f).At(z: -0.012f), Palette.Ink.Lighter(0.08f))
            .Floating();

    /// <summary>
    /// The origin is the foot, which callers set on top of their case. The balls sit at the rods'
    /// tips, (0.14, 0.28), so change both places together.
    /// </summary>
    private static Model Aerial() =>
        new Model()
            .Add(Dome(0.045f), Palette.Charcoal)
            .Add(Rod(default, new(0.14f, 0.28f, 0), 0.004f).Paired(), Palette.Steel)
            .Add(Sphere(0.012f).At(0.14f, 0.28f).Paired(), Palette.Tomato);

    /// <summary>What cats think of their people.</summary>
    private static ImageTexture Review =>
        Sketch.Paint(
            nameof(Review),
            320,
            240,
            page =>
            {
                const int Stars = 5;
                // At 320 by 240 pixels the page is 100 by 75 units. That is the proportion of the
                // 0.36 by 0.27 screen, so the picture is not stretched.
                page.Fill(Palette.Plum, Palette.Berry)
                    .CatFace(50, 32, 11, Palette.Ginger)
                    .Text("Rate your Granny!", 50, 10, 10, Palette.Cream);
                // A square of 100 at a scale of 0.13 is 13 wide, the same as the step, so the row
                // runs from 18 to 18 + 5 * 13 = 83, about the middle of the page. Only the first
                // star is lit, for a rating of one out of five.
                for (var star = 0; star < Stars; star++)
                    page.At(
                        18 + star * 13,
                        44,
                        at => at.Path(Glyphs.StarPath, star == 0 ? Palette.Lemon : Palette.Plum.Darker()),
                        scale: 0.13f
                    );
                page.Text("Supper was late.", 50, 65, 7, Palette.Lemon);
            }
        );
}
