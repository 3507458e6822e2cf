/*
 * Builds the furnishings of a party: bunting, cheering guests, a throne, a stage, confetti, cords
 * and a fountain of sparks. Each public method but AddPennant returns a prop of its own and none
 * relies on another having been called, so they can be placed in any number. The throne and the
 * stage give the height of their ledge by hand, and it must equal the top of their highest flat
 * block: 0.4 + 0.06 = 0.46 for the cushion, 0.28 + 0.02 = 0.3 for the stage. Confetti and the
 * fountain are particle plumes whose systems are adjusted after they are made.
 */
using Housecat.Content.Characters.Cat.Figures;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Game.Props.Parties;
using Housecat.Game.Quests.Story;
using Housecat.Game.World.Shades;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>A celebration, and the four cats of the transmissions in person.</summary>
public static class Parties
{
    /// <summary>A string of flags that sags from a line through its origin.</summary>
    public static Prop Bunting(float length = 3)
    {
        // A flag for every full 0.24 m, rounded down: 3 m gives 12.5, so 12 flags. Under 0.24 m
        // there are none, and the loop below is skipped, so nothing divides by zero.
        var (model, flags) = (new Model(), (int)(length / 0.24f));
        // Maps a share of the length, 0 to 1, to a point on the string. Half a sine wave makes the
        // sag, so both ends are at the height of the origin and the middle hangs 0.28 m lower,
        // whatever the length. For 3 m, 0 gives x -1.5, 0.5 gives x 0 and y -0.28, and 1 gives x
        // 1.5.
        Vector3 Along(float share) => new(length * (share - 0.5f), -0.28f * MathF.Sin(share * MathF.PI), 0);
        // Seven points, so that both ends are included: i / 6 runs from 0 to exactly 1. They lie
        // on the same curve as the flags, which keeps the flags on the string.
        model.Add(Tube([.. Enumerable.Range(0, 7).Select(i => Along(i / 6f))], _ => 0.005f, sides: 4), Palette.China);
        // Each flag hangs from the middle of its own share, so there is half a gap at either end.
        // With 12 flags the first is at 0.5 / 12, about 0.04, and the last at about 0.96. The
        // index also picks the colour, which starts again when the brights run out.
        for (var i = 0; i < flags; i++)
            model.AddPennant(Along((i + 0.5f) / flags), i);
        return Prop.Named("Bunting").Looks(model.Floating()).Fixed();
    }

    /// <summary>Hangs from its origin. Each in a row has the next colour.</summary>
    public static Model AddPennant(this Model model, Vector3 at, int index) =>
        model.Add(
            Extrusion([(-0.085f, 0), (0, -0.2f), (0.085f, 0)], 0.004f).At(at),
            Palette.Brights[index % Palette.Brights.Count]
        );

    /// <summary>One of the cat's friends, who sits and cheers in a paper hat.</summary>
    public static Prop Guest(CatPersona who = CatPersona.SweetyOrmily)
    {
        var guest = Prop.Named("Guest");
        // The body is built on the guest, so the prop comes first. The same persona picks the
        // friend's looks here, and the motions and the yowl further down; they must agree, or a
        // guest would cheer in another cat's voice.
        var body = new CatBody(Friends.Of(who), guest);
        // Turns the figure alone, not the prop, so that it looks along -Z. The colliders and the
        // shade below are placed for a cat that faces that way, with the head at z -0.15, and
        // don't turn with it.
        body.Figure.Transform.LocalRotation = Quaternion.Euler(0, 180, 0);
        // The capsule stands on the floor, from 0 to 0.26 high, and the ball for the head spans
        // 0.23 to 0.49, so they overlap and leave no gap at the neck. The yowl is a function
        // because the sounds are only handed over when it is called; any persona without a case of
        // its own gets Ormily's, which includes the default guest. The gaze solver sits on the
        // turned figure, with a small share for the body and the head held to 45 degrees.
        return guest
            .With(
                new CapsuleCollider
                {
                    Centre = new(0, 0.13f, 0.01f),
                    Radius = 0.1f,
                    Height = 0.26f,
                }
            )
            .With(new SphereCollider { Centre = new(0, 0.36f, -0.15f), Radius = 0.13f })
            .Fixed(SurfaceMaterial.Fabric)
            // Its shadow is too coarse to reach its feet.
            .With(new GroundShade { _shape = new(new(0, 0.12f, -0.03f), new(0.17f, 0.24f, 0.24f)) })
            .With(
                new PartyGuest
                {
                    _animator = body.Figure.Animated(layer => FriendMotions.AddTo(layer, who)),
                    _face = body.Face,
                    _yowl = sounds =>
                        who switch
                        {
                            CatPersona.FluffyTamsel => sounds.TamselYowl,
                            CatPersona.ScratchyBrenvia => sounds.BrenviaYowl,
                            CatPersona.SkinnyHarbeck => sounds.HarbeckYowl,
                            _ => sounds.OrmilyYowl,
                        },
                    _gaze = body.Figure.SceneObject.Add(new LookAtSolver { BodyWeight = 0.1f, HeadLimit = 45 }),
                }
            );
    }

    /// <summary>
    /// Two steps up to a cushion, which is its ledge, and as deep as a day bed for a cat that still runs as it arrives.
    /// </summary>
    public static Prop Throne() =>
        Prop.Named("Throne")
            .Looks(
                new Model()
                    .Solid(Box(1.3f, 0.2f, 1.5f, 0.03f).At(z: -0.3f), Palette.OxBlood)
                    .Add(Box(1.33f, 0.04f, 1.53f, 0.016f).At(y: 0.165f, z: -0.3f), Palette.Brass)
                    .Add(Box(1.33f, 0.045f, 1.53f, 0.016f).At(z: -0.3f), Palette.Brass)
                    .Add(Box(1.24f, 0.008f, 1.44f, 0.003f).At(y: 0.2f, z: -0.3f), Patterns.Weave(Palette.OxBlood))
                    .Add(Studs(7, 1.3f).At(0, 0.105f, -1.05f), Palette.Lemon)
                    .Add(Studs(8, 1.5f).Turned(y: 90).At(-0.65f, 0.105f, -0.3f).Paired(), Palette.Lemon)
                    .Solid(Box(0.8f, 0.2f, 1.25f, 0.03f).At(y: 0.2f, z: -0.225f), Palette.Brass)
                    .Add(Box(0.6f, 0.12f, 0.02f, 0.008f).At(0, 0.24f, -0.85f), Palette.Berry)
                    .Add(
                        Extrusion(Contours.Star(0.045f, 0.021f), 0.012f).Row(3, x: 0.17f).At(0, 0.3f, -0.864f),
                        Palette.Lemon
                    )
                    .Add(Blob(0.72f, 0.14f, 1.15f, 0.6f).At(y: 0.42f, z: -0.225f), Palette.Berry)
                    .Solid(Block(0.8f, 0.06f, 1.25f).At(y: 0.4f, z: -0.225f))
                    .Solid(Extrusion(Contours.Arch(0.85f, 1.2f, 0.4f), 0.1f, 0.02f).At(0, 0.2f, 0.4f), Palette.Brass)
                    .Add(Extrusion(Contours.Arch(0.66f, 0.85f, 0.3f), 0.06f, 0.02f).At(0, 0.45f, 0.35f), Palette.Berry)
                    .Add(
                        Cone(0.14f, 0.3f, sides: 4).Scaled(1, 1, 0.35f).Turned(z: -24).At(0.25f, 1.24f, 0.4f).Paired(),
                        Palette.Brass
                    )
                    .Add(Extrusion(Contours.Star(0.15f, 0.07f), 0.03f).At(0, 0.98f, 0.31f), Palette.Lemon)
                    .Solid(Box(0.08f, 0.4f, 0.7f, 0.035f).At(0.42f, 0.2f).Paired(), Palette.Brass)
            )
            .Fixed(SurfaceMaterial.Fabric)
            .WithLedge(0.46f);

    /// <summary>A row of round nails along an edge of that length.</summary>
    private static Shape Studs(int count, float length) => Sphere(0.014f, sides: 6).Row(count, x: length / count);

    /// <summary>A low stage with a row of lights, wide enough for four cats.</summary>
    public static Prop Dais(float width = 2.15f) =>
        Prop.Named("Dais")
            .Looks(
                new Model()
                    .Solid(Box(width, 0.28f, 0.62f, 0.02f), Palette.OxBlood)
                    .Add(Box(width + 0.04f, 0.045f, 0.66f, 0.02f).At(y: 0.25f), Palette.Brass)
                    .Add(Box(width + 0.03f, 0.04f, 0.65f, 0.016f), Palette.Brass)
                    .Add(Box(width - 0.06f, 0.02f, 0.56f, 0.01f).At(y: 0.28f), Patterns.Weave(Palette.Berry))
                    // A curtain of scallops hangs from its edge, all the way round.
                    .Add(
                        Extrusion(Contours.Arc(0.05f, 180, 360, steps: 6), 0.012f)
                            .Row((int)(width / 0.108f), x: 0.108f)
                            .At(0, 0.252f, -0.312f)
                            .Around(2),
                        Palette.Berry
                    )
                    .Add(
                        Extrusion(Contours.Arc(0.05f, 180, 360, steps: 6), 0.012f)
                            .Row(5, x: 0.112f)
                            .At(0, 0.252f, -width / 2 - 0.002f)
                            .Turned(y: 90)
                            .Paired(),
                        Palette.Berry
                    )
                    .Add(
                        Sphere(0.022f, sides: 8).Row(9, x: width / 9).At(0, 0.115f, -0.31f).Around(2),
                        Palette.Lemon.Glowing()
                    )
                    .Solid(Block(width, 0.02f, 0.6f).At(y: 0.28f))
            )
            .Fixed(SurfaceMaterial.Fabric)
            .WithLedge(0.3f);

    /// <summary>Paper that flutters down from its origin's height on that much floor.</summary>
    public static Prop Confetti(float width = 3)
    {
        // The prop has no model of its own and only carries the plumes, so the shower takes up no
        // room on the floor.
        var shower = Prop.Named("Confetti");
        // A plume is given a single colour, so there is one for each of the five. Together they
        // drop 5 * 14 = 70 pieces a second, and with a life of 3.6 s about 250 are in the air at
        // once. Another colour here adds 14 a second and about 50 more pieces.
        foreach (var colour in (Colour[])[Palette.Tomato, Palette.Lemon, Palette.Mint, Palette.SkyBlue, Palette.Pink])
        {
            // The quarter turn about X points the plume downwards. It turns the emitter's box as
            // well, so the width by width face lies level above the floor and the 0.05 is its
            // height. At 0.9 m/s for 3.6 s a piece falls about 3.2 m, so hung much higher than
            // that, the paper vanishes before it lands. The shape, the spin in both directions and
            // the start on enable are set on the system that Plume returns.
            var paper = shower.Plume(
                "Paper",
                ParticleLook.Square,
                colour,
                default,
                rate: 14,
                speed: 0.9f,
                size: 0.05f,
                life: 3.6f,
                rotation: Quaternion.Euler(90, 0, 0)
            );
            (paper.Shape, paper.StartSpin, paper.PlaysOnEnable) = (
                EmitterShape.Box(new(width, width, 0.05f)),
                (-300, 300),
                true
            );
        }
        return shower;
    }

    /// <summary>Two cords that far apart, for a banner to hang by. Its origin is on the ceiling.</summary>
    public static Prop Cords(float gap = 1, float drop = 0.5f) =>
        Prop.Named("Cords")
            .Looks(
                new Model()
                    .Add(Rod(new(gap / 2, 0, 0), new(gap / 2, -drop, 0), 0.008f, sides: 4).Paired(), Palette.Brass)
                    .Floating()
            )
            .Fixed(SurfaceMaterial.Fabric);

    /// <summary>A spout of sparks.</summary>
    public static Prop Fountain(Colour? colour = null)
    {
        // The cone is 0.24 high, and the sparks start at that same height, so a taller cone needs
        // the offset below changed with it.
        var fountain = Prop.Named("Fountain")
            .Looks(
                new Model()
                    .Add(Cone(0.09f, 0.24f, 0.03f), Palette.Plum)
                    .Add(Torus(0.062f, 0.01f).At(y: 0.11f), Palette.Lemon)
            );
        // At 0.4 of normal gravity, a spark that leaves upwards at 3.4 m/s slows to a stop after
        // about 0.9 s, some 1.5 m above the spout, and is falling again when its 1.3 s are over. A
        // shorter life or weaker gravity would lose that arch. It plays as soon as it is enabled,
        // with no logic to start it.
        var sparks = fountain.Plume(
            "Sparks",
            ParticleLook.Star,
            colour ?? Palette.Lemon,
            Vector3.Up * 0.24f,
            rate: 45,
            speed: 3.4f,
            size: 0.06f,
            life: 1.3f
        );
        (sparks.GravityScale, sparks.PlaysOnEnable) = (0.4f, true);
        return fountain;
    }
}
