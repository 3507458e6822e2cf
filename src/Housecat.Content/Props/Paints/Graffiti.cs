/*
 * Makes three spray cans and the walls they are used on, tied together by position: the index of a
 * can is the motif of its picture. A wall makes one hidden picture for each can and hands its
 * logic two lists in the same order, the pictures and the cans' particle systems. Colours and the
 * arrays in Draw are read with that same index, so a new motif needs an entry in each of them. The
 * cans must exist before a wall, which takes the spray from the PaintGraffiti on each can.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Paints;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Spray cans, and walls that show each can's picture.</summary>
public static class Graffiti
{
    /// <summary>
    /// The order is the numbering of the motifs: pink is 0, the paw; mint is 1, the fish; orange is
    /// 2, the cat's face. Reordering it recolours the pictures as well as the cans.
    /// </summary>
    private static readonly Colour[] Colours = [Palette.Pink, Palette.Mint, Palette.Orange];

    /// <summary>One can for each picture. The cat carries one, and squeezes it at a wall.</summary>
    public static Prop[] Cans() => [.. Colours.Select(Can)];

    /// <param name="cans">From <see cref="Cans"/>; several walls can share them.</param>
    public static Prop Wall(int id, Prop[] cans)
    {
        // The brick face is at z -0.065, the chalk card at -0.068 and the pictures at -0.072, so
        // each layer clears the one behind it. The cards measure 1.52 by 0.95, a ratio of 1.6, as
        // do the 384 by 240 chalk drawing and the 512 by 320 pictures, so nothing is stretched.
        var wall = Prop.Named("Graffiti wall")
            .Looks(
                new Model()
                    .Solid(Block(1.7f, 1.05f, 0.13f), Patterns.Bricks(Palette.China))
                    .Add(
                        Card(1.52f, 0.95f).At(0, 0.53f, -0.068f),
                        Materials.CutOut(Sketch.Paint(nameof(DrawChalk), 384, 240, DrawChalk))
                    )
                    .Solid(Block(0.2f, 1.15f, 0.22f).At(x: 0.93f).Paired(), Patterns.Bricks(Palette.Brick))
                    .Add(Box(0.26f, 0.05f, 0.28f).At(0.93f, 1.15f).Paired(), Palette.Slate)
                    .Add(Box(1.7f, 0.05f, 0.2f).At(y: 1.05f), Palette.Slate)
            )
            .Fixed();
        // Entry i of both lists belongs to can i. Pass the cans in the order that Cans gives, and
        // no more than three, since Draw has no entry for a motif above 2. The particle systems
        // are the cans' own, not copies, which lets several walls share one set of cans.
        return wall.With(
            new PaintGraffitiWall
            {
                Id = id,
                Renderers = [.. cans.Select((_, motif) => AddPicture(wall, motif))],
                ParticleSystems = [.. cans.Select(can => can.Get<PaintGraffiti>()._particles)],
            }
        );
    }

    private static Prop Can(Colour colour)
    {
        // The colour goes on the sleeve here and on the spray below, so a can shows what it will
        // spray.
        var can = Prop.Named("Spray can")
            .Looks(
                new Model()
                    .Solid(Cylinder(0.032f, 0.12f, 0.004f), Palette.Charcoal)
                    .Add(Cylinder(0.033f, 0.075f).At(y: 0.025f), colour)
                    .Add(Spot(0.016f, 0.034f).At(y: 0.062f).Around(2), Palette.China)
                    .Add(Dome(0.03f).Scaled(1, 0.6f, 1).At(y: 0.119f), Palette.Silver)
                    .Glossy()
            )
            .JointedBody(0.6f, material: SurfaceMaterial.Metal)
            .Grabbable(grip: new(0, 0.01f, -0.01f));
        // Pressing this button is the squeeze: its ButtonLinear is handed to PaintGraffiti at the
        // end.
        var nozzle = can.BareButton(
            "Nozzle",
            new Model().Add(Cylinder(0.01f, 0.018f, 0.003f), Palette.China),
            new(0, 0.136f, 0),
            depth: 0.006f
        );

        // The can is held to the right, so it sprays a little inwards, at what the cat looks at.
        var jet = can.Point("Jet", new(0, 0.146f, 0.012f), Quaternion.Euler(0, -10, 0)).SceneObject;
        jet.Add(new ParticleRenderer(ParticleLook.Glow));
        // Each play is a short puff: 0.1 s at 70 a second gives about 7 particles. They fly at 2
        // to 2.8 m/s for at most 0.5 s, which is a reach of 1 to 1.4 m, and collide with scenery
        // only. Nothing plays until the logic asks for it.
        var spray = jet.Add(
            new ParticleSystem
            {
                PlaysOnEnable = false,
                IsLooping = false,
                Duration = 0.1f,
                RateOverTime = 70,
                Space = ParticleSpace.World,
                Shape = EmitterShape.Cone(9),
                StartColour = colour,
                StartSpeed = (2, 2.8f),
                StartSize = 0.12f,
                StartLifetime = 0.5f,
                SizeOverLife = Curve.Straight((0, 0.08f), (0.7f, 1), (1, 0.4f)),
                Collision = new(GameLayers.Scenery),
            }
        );
        // Comes last because it needs the finished jet and button. Wall reads _particles back from
        // this component.
        return can.With(
            new PaintGraffiti
            {
                AreaZoneType = AreaZoneType.PaintGraffiti,
                _surfaceMarker = can.Marker,
                _particles = spray,
                _source = jet.Transform,
                _button = nozzle.Get<ButtonLinear>(),
            }
        );
    }

    private static MeshRenderer AddPicture(Prop wall, int motif)
    {
        // The motif is part of the key, so the three drawings don't share one. The material is new
        // for each wall and motif, so a wall can change its own picture without touching
        // another's.
        var drawing = Sketch.Paint((nameof(Graffiti), motif), 512, 320, page => Draw(page, motif));
        var picture = wall.Part(
            "Graffiti",
            new Model().Add(Card(1.52f, 0.95f), PaintLooks.Graffiti(drawing)).Floating(),
            new(0, 0.53f, -0.072f)
        );
        // Hidden from the start, which leaves the chalk invitation in view until the wall's logic
        // turns a picture on.
        picture.SceneObject.SetActive(false);
        return picture.Renderer;
    }

    /// <summary>An invitation, within what any of the pictures will cover.</summary>
    private static void DrawChalk(Sketch page) =>
        page.Box(20, 22, 11, 22, Palette.Teal, 2)
            .Box(23.5f, 17.5f, 4, 4, Palette.Navy, 1)
            .Paw(25.5f, 33, 3.6f, Palette.China)
            .Line(30, 18, 38, 15, Palette.Pink, 1.2f)
            .Line(30, 20, 39, 20, Palette.Pink, 1.2f)
            .Line(32, 22.5f, 38, 25, Palette.Pink, 1.2f)
            .At(
                63,
                30,
                slanted =>
                    slanted.Text("YOUR ART", 0, -6, 10, Palette.Plum, 42).Text("HERE", 0, 7, 14, Palette.Coral, 42),
                turn: -6
            );

    private static void Draw(Sketch page, int motif)
    {
        const string Splat =
            "M10 30 C2 12 24 4 36 10 C46 0 68 3 72 10 C92 4 100 24 91 34 C98 50 76 55 64 50 C52 57 36 55 30 49 C12 54 2 42 10 30 Z";
        // Also the bounds check for the whole method: a motif outside 0 to 2 throws here, so the
        // default arm of the switch below only ever means 2.
        var ground = new[] { Palette.Plum, Palette.Navy, Palette.Teal }[motif];
        page.Path(Splat, ground);
        // Drips of paint. They start at y 46, still inside the lower edge of the splat, so no gap
        // shows where they leave it, and run down to their own ends, y growing downwards.
        foreach (var (x, end) in new[] { (20f, 58f), (41f, 61f), (47f, 57f), (78f, 59f) })
            page.Line(x, 46, x, end, ground, 1.6f);

        // The same colour as the can's, here for the figure and the word. The ground is a darker
        // one, and the outlines keep the art apart from it.
        var colour = Colours[motif];
        page.Outlined(
            Palette.China,
            1.6f,
            art =>
                _ = motif switch
                {
                    0 => art.Paw(28, 28, 15, colour).Heart(82, 42, 4, Palette.Lemon),
                    1 => art.Fish(28, 29, 15, colour).Circle(80, 42, 2.5f, Palette.SkyBlue),
                    _ => art.CatFace(28, 30, 14, colour).Paw(80, 42, 4, Palette.Lemon),
                }
        );
        // Drawn after the figure, so it lies on top where they meet, and held to a width of 42 so
        // that a longer word still fits on the splat.
        var word = new[] { "MINE!", "YUM!", "MEOW" }[motif];
        page.Outlined(
            Palette.Ink,
            1.6f,
            art => art.At(68, 27, slanted => slanted.Text(word, 0, 0, 16, colour, maxWidth: 42), turn: -10)
        );
    }
}
