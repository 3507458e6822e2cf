/*
 * Builds keys and the two containers that they open, a strongbox and a parcel locker. Each
 * container is made in the same order: a fixed body with a ledge inside, sliding leaves, a key if
 * the caller gave none, then a lock made for that key. A component added last, Safe or
 * TransitionDoor, receives the lock and the doors and so links one to the other. Sizes are worked
 * out from a few constants in each method, with the front at -Depth / 2, so the leaves, the
 * openings and the travel have to be changed together.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.Locks;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Props;

/// <summary>Keys, and what they open.</summary>
public static class Keys
{
    /// <summary>
    /// A chunky key with a coloured head, lying flat with its blade along +Z. Its lock takes the same colour.
    /// </summary>
    public static Prop DoorKey(Colour? colour = null, string name = "Key")
    {
        // The two teeth are centred on z 0.064 and 0.02 apart, so they sit at 0.054 and 0.074,
        // short of the blade's tip at 0.085. They reach from x -0.029 to -0.003, and that inner
        // end is sunk in the blade to leave no gap.
        var brass = Palette.Brass.Glossy();
        var blade = new Model()
            .Add(
                Shapes.Torus(0.029f, 0.0085f, sides: 24).Scaled(1.12f, 0.8f, 1).At(z: -0.043f),
                (colour ?? Palette.Tomato).Glossy()
            )
            .Add(Shapes.Cylinder(0.0135f, 0.008f, round: 0.003f, sides: 16).Turned(x: 90).At(z: -0.012f), brass)
            .Add(Shapes.Cylinder(0.0115f, 0.005f, round: 0.002f, sides: 16).Turned(x: 90).At(z: 0.004f), brass)
            .Add(Shapes.Rod(new(0, 0, -0.01f), new(0, 0, 0.085f), 0.008f), brass)
            .Add(Shapes.Box(0.026f, 0.009f, 0.011f, 0.002f).Centred().Row(2, z: 0.02f).At(-0.016f, z: 0.064f), brass)
            .Floating();
        // Its blade stands up from the paw, where the cat sees it.
        return Prop.Named(name).Looks(blade).AsKey(lean: -65).Mouthful();
    }

    /// <summary>A round keyhole plate facing -Z, centred on its origin.</summary>
    public static Model Keyhole(Colour colour) =>
        new Model()
            .Add(Shapes.Cylinder(0.055f, 0.012f, 0.004f, sides: 26).Facing(), colour.Glossy())
            .Add(Shapes.Cylinder(0.038f, 0.018f, 0.004f, sides: 22).Facing(), Palette.Brass.Glossy())
            .Add(Shapes.Cylinder(0.011f, 0.02f, sides: 14).Facing().At(y: 0.008f), Palette.Ink.Glossy())
            .Add(
                Shapes.Extrusion([(-0.01f, -0.024f), (0.01f, -0.024f), (0.004f, 0.004f), (-0.004f, 0.004f)], 0.04f),
                Palette.Ink.Glossy()
            )
            .Floating();

    /// <summary>
    /// A strongbox whose door slides up while the key is in the lock beside it. Its ledge is inside.
    /// </summary>
    public static Prop Strongbox(Prop? key = null)
    {
        // Pillar is the thick wall on the +X side that carries the lock, and Wall is the thickness
        // of the floor, the roof and the other side. Foot lifts the body off the ground, so
        // heights inside start from it.
        const float Width = 0.56f,
            Height = 0.42f,
            Depth = 0.36f,
            Wall = 0.03f,
            Pillar = 0.18f,
            Foot = 0.04f;
        // The space inside runs from x -0.25 to 0.10, since the pillar takes more room than the
        // wall. That makes Opening 0.35 and Middle -0.075; the ledge and the door use Middle,
        // because x 0 would be off centre.
        const float Front = -Depth / 2,
            Opening = Width - Pillar - Wall,
            Middle = (Wall - Pillar) / 2;

        // The painted side panels use the same teal as their ground. If one colour changes without
        // the other, the panels show as rectangles on the body.
        var paint = Palette.Teal.Glossy();
        // The back panel runs from y 0.055 to 0.405, ending inside the floor and the roof so that
        // no gap shows at the joins. The gilded card stands 1 mm off the -X side, and its copy is
        // turned half round rather than mirrored, so it faces outwards on the +X side.
        var box = Prop.Named("Strongbox")
            .Looks(
                new Model()
                    .Add(Shapes.Cylinder(0.03f, Foot, 0.008f).AtCorners(0.22f, 0.12f), Palette.Charcoal.Glossy())
                    .Solid(Shapes.Box(Width, Wall, Depth).At(y: Foot), paint)
                    .Solid(Shapes.Box(Width, Wall, Depth).At(y: Height - Wall), paint)
                    .Solid(Shapes.Box(Wall, Height - Foot, Depth).At((Wall - Width) / 2, Foot), paint)
                    .Solid(Shapes.Box(Pillar, Height - Foot, Depth).At((Width - Pillar) / 2, Foot), paint)
                    .Solid(
                        Shapes
                            .Box(Width - Wall, Height - Foot - Wall, Wall)
                            .At(y: Foot + Wall / 2, z: (Depth - Wall) / 2),
                        Palette.Teal.Darker().Glossy()
                    )
                    .Add(
                        Shapes
                            .Card(Depth - 0.03f, Height - Foot - 0.03f)
                            .Turned(y: 90)
                            .At(-Width / 2 - 0.001f, (Height + Foot) / 2)
                            .Copied(
                                Matrix4x4.Identity,
                                Matrix4x4.CreateRotationY(MathF.PI) * Matrix4x4.CreateScale(1, 1, 1)
                            ),
                        Materials.GlossyTextured(Gilding)
                    )
                    .Add(
                        Shapes
                            .Box(0.052f, 0.052f, 0.052f, 0.012f)
                            .AtCorners(Width / 2 - 0.022f, Depth / 2 - 0.022f)
                            .Row(2, y: Height - Foot - 0.046f)
                            .At(y: (Height + Foot) / 2 - 0.026f),
                        Palette.Brass.Glossy()
                    )
                    .Add(
                        Shapes.Sphere(0.008f).Row(3, x: 0.05f).Row(2, y: 0.29f).At((Width - Pillar) / 2, 0.23f, Front),
                        Palette.Brass.Glossy()
                    )
            )
            .Fixed(SurfaceMaterial.Metal)
            .WithLedge(Foot + Wall, Middle);

        // The door is larger than the hole it covers: 0.37 wide over an opening of 0.35, and 0.36
        // high from y 0.05 to 0.41 over a gap from 0.07 to 0.39. The overlap hides the edges when
        // it is shut.
        var size = new Vector3(Opening + 0.02f, Height - Foot - 0.02f, 0.02f);
        // Half way up the door and 0.03 out from its middle, which is 0.02 clear of the face at
        // -0.01.
        var wheel = new Vector3(0, size.Y / 2, -0.03f);
        // The rim and the five spokes share the wheel's centre. The hub is set back to z 0, inside
        // the slab, so that the wheel does not seem to float in front of it.
        var leaf = new Model()
            .Add(Shapes.Box(size.X, size.Y, size.Z, 0.008f), Palette.Steel.Glossy())
            .Add(Shapes.Torus(0.06f, 0.009f, sides: 24).Facing().At(wheel), Palette.Brass.Glossy())
            .Add(Shapes.Rod(default, new(0.075f, 0, 0), 0.007f).Around(5).Facing().At(wheel), Palette.Brass.Glossy())
            .Add(Shapes.Cylinder(0.018f, 0.042f, 0.005f).Facing().At(wheel.WithZ(0)), Palette.Brass.Glossy());
        // The leaf's back face lies on the front of the box, so it slides up outside the roof. It
        // travels 0.36 - 0.03 = 0.33, which brings its lower edge from 0.05 to 0.38 and leaves
        // only 0.01 of it below the roof.
        var door = box.AddSlideDoor(
            leaf,
            size,
            new(Middle, Foot + 0.01f, Front - size.Z / 2),
            Vector3.Up * (size.Y - Wall)
        );

        // A key is made and laid in front of the box only when none is passed in. One from the
        // caller stays where it was put. This must come before AddLock, which needs the key.
        key ??= DoorKey(name: "Strongbox key").Under(box, new(0.1f, 0.02f, -0.4f), turn: 70);
        // Centred on the pillar, clear of the door, which ends at x 0.11. Tomato is also the
        // colour that DoorKey gives a head by default, so the plate matches the key made above.
        var keyhole = box.AddLock(key, new((Width - Pillar) / 2, 0.23f, Front), Keyhole(Palette.Tomato));
        return box.With(new Safe { _attacher = keyhole, _door = door });
    }

    /// <summary>The side of an old safe: lines and flourishes in gold, on paint that many have brushed past.</summary>
    private static ImageTexture Gilding =>
        Sketch.Paint(
            nameof(Gilding),
            512,
            512,
            page =>
            {
                // The page is drawn about a centre of 50, 50, and the corner flourish is drawn
                // once from that centre and repeated four times round it, so its -32.5 lands at
                // 17.5. Order counts: the scratches and chips come last so that they wear the gold
                // as well as the paint.
                var (paint, gold) = (Palette.Teal, Palette.Brass);
                page.Fill(paint)
                    .Scatter(
                        50,
                        16,
                        sheen => sheen.Oval(0, 0, 14, 5, paint.Lighter(0.3f).WithAlpha(0.08f)),
                        maxTurn: 20
                    )
                    .Scatter(50, 16, grime => grime.Oval(0, 0, 13, 4, paint.Darker(0.4f).WithAlpha(0.08f)), maxTurn: 20)
                    .Border(7, 1.3f, gold, round: 4)
                    .Border(10, 0.5f, gold, round: 3)
                    .Around(
                        50,
                        50,
                        4,
                        corner =>
                            corner
                                .Path(
                                    "M-36 -22 Q-36 -36 -22 -36 M-31 -20 Q-22 -22 -24 -29 T-30 -29 M-20 -31 Q-22 -22 -29 -24",
                                    gold,
                                    0.9f
                                )
                                .Leaf(-27, -27, 7, gold, turn: 135)
                                .Circle(-32.5f, -32.5f, 1.5f, gold)
                    )
                    .Circle(50, 50, 19, paint.Darker(0.25f))
                    .Circle(50, 50, 19, gold, outline: 1.2f)
                    .Circle(50, 50, 16.6f, gold, outline: 0.4f)
                    .Paw(50, 51, 11, gold)
                    .Scatter(
                        40,
                        9,
                        scratch => scratch.Path("M-8 0 Q0 -1.2 8 0.4", paint.Lighter(0.5f).WithAlpha(0.3f), 0.16f)
                    )
                    .Scatter(16, 3, chip => chip.Path("M-1 0 L-0.4 -0.7 L0.8 -0.3 L0.6 0.6 Z", paint.Darker(0.55f)));
            }
        );

    /// <summary>A card for a <see cref="Locker"/>, lying flat.</summary>
    public static Prop KeyCard() =>
        Prop.Named("Key card")
            .Looks(
                new Model()
                    .Add(Shapes.Box(0.08f, 0.012f, 0.13f, 0.005f), Palette.Orange)
                    .Add(Shapes.Box(0.03f, 0.014f, 0.03f, 0.004f).At(z: 0.035f), Palette.Brass)
                    .Add(Shapes.Box(0.06f, 0.013f, 0.014f, 0.004f).At(z: -0.035f), Palette.China)
                    .Glossy()
            )
            .AsKey(material: SurfaceMaterial.Wood)
            .Tagged<KeyCardTag>();

    /// <summary>
    /// A parcel locker whose two leaves slide apart while the card is in its reader. Its ledge is inside.
    /// </summary>
    public static Prop Locker(Prop? card = null)
    {
        // Leaf is the width of one door and so half the opening, which runs from x -0.3 to 0.3.
        // Each side is a solid box as wide as a leaf, with its middle at ±0.45, and an open leaf
        // disappears into it.
        const float Leaf = 0.3f,
            Side = 0.3f,
            Height = 0.47f,
            Depth = 0.4f,
            Wall = 0.03f,
            Front = -Depth / 2;
        var paint = Palette.Cobalt.Glossy();
        // The pigeonhole on the right is the shorter one, ending at y 0.18, because the card
        // reader takes the space from 0.22 to 0.38 above it.
        var locker = Prop.Named("Parcel locker")
            .Looks(
                new Model()
                    .Solid(Shapes.Box(Side, Height, Depth).At(x: Leaf + Side / 2), paint)
                    .Solid(Shapes.Box(Side, Height, Depth).At(x: -Leaf - Side / 2), paint)
                    .Solid(Shapes.Block(Leaf * 2, Wall, Depth), Palette.Steel.Glossy())
                    .Solid(Shapes.Block(Leaf * 2, Height, Wall).At(z: (Depth - Wall) / 2), Palette.Navy.Glossy())
                    .Solid(Shapes.Box((Leaf + Side) * 2 + Wall, Wall, Depth + Wall).At(y: Height), paint)
                    .Add(
                        Shapes.Card(0.26f, 0.13f).At(-Leaf - Side / 2, 0.36f, Front - 0.002f),
                        Pictures.Sign("FISH\nBY POST", Palette.Navy, Palette.China)
                    )
                    // Pigeonholes, each with its little knob.
                    .Add(Pigeonhole(0.2f).At(-Leaf - Side / 2, 0.05f, Front), Palette.Cobalt.Lighter(0.1f).Glossy())
                    .Add(Pigeonhole(0.13f).At(Leaf + Side / 2, 0.05f, Front), Palette.Cobalt.Lighter(0.1f).Glossy())
                    .Add(
                        Shapes.Sphere(0.012f, sides: 10).At(Leaf + Side / 2 + 0.09f, 0.12f, Front - 0.014f).Paired(),
                        Palette.Brass.Glossy()
                    )
            )
            .Fixed(SurfaceMaterial.Metal)
            .WithLedge(Wall);

        // Each leaf is 4 mm narrower than its half, which leaves a thin seam where the two meet.
        // Standing on the floor at 0.03, it reaches 0.47, the underside of the roof.
        var size = new Vector3(Leaf - 0.004f, Height - Wall, 0.02f);
        // One model serves both doors, which works because it is the same on its left and right.
        // Its slats reach z -0.019, or -0.199 once in place, just behind the locker's front at
        // -0.2. Anything thicker would poke through the sides as the leaves slide in.
        var leaf = new Model()
            .Add(Shapes.Box(size.X, size.Y, size.Z, 0.008f), Palette.Orange.Darker(0.12f).Glossy())
            .Add(
                Shapes.Box(size.X - 0.05f, size.Y - 0.05f, 0.012f, 0.005f).At(0, 0.025f, -size.Z / 2),
                Palette.Orange.Lighter(0.1f).Glossy()
            )
            // Air for the fish.
            .Add(
                Shapes.Box(0.13f, 0.012f, 0.006f, 0.002f).Row(4, y: 0.026f).At(0, size.Y - 0.12f, -size.Z / 2 - 0.006f),
                Palette.Orange.Darker(0.45f).Glossy()
            );
        // The dark slot is 4 mm deeper than the case around it, so it stands 2 mm proud and is not
        // lost in the same surface.
        var reader = new Model()
            .Add(Shapes.Box(0.12f, 0.16f, 0.04f, 0.01f).Centred(), Palette.Orange.Glossy())
            .Add(Shapes.Block(0.018f, 0.1f, 0.044f).Centred(), Palette.Ink.Glossy())
            .Floating();
        // As with the strongbox, a card is laid in front only if the caller has none, and it has
        // to exist before the lock is made for it.
        card ??= KeyCard().Under(locker, new(0.1f, 0.002f, -0.5f));
        // Both doors answer to the one lock. Each call to Door adds a leaf to the locker, so it
        // must be called just once for each side.
        return locker.With(
            new TransitionDoor
            {
                _attacher = locker.AddLock(card, new(Leaf + Side / 2, 0.3f, Front), reader),
                _doors = [Door(side: -1), Door(side: 1)],
            }
        );

        static Shape Pigeonhole(float height) => Shapes.Box(0.25f, height, 0.016f, 0.006f);

        // The side, -1 or 1, sets both the place and the direction. For -1 the leaf is centred on
        // x -0.15 and travels 0.27 to -0.42, leaving about 0.03 of it in view at the edge of the
        // opening.
        SlideDoor Door(int side) =>
            locker.AddSlideDoor(
                leaf,
                size,
                new(side * Leaf / 2, Wall, Front + size.Z),
                Vector3.Right * side * (Leaf - Wall)
            );
    }
}
