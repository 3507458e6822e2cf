/*
 * Builds lamps whose state is changed in play by game components. Each method assembles the fixed
 * look first, then the controls, and last adds a component that gets the buttons, renderers or
 * materials it works on. What must change alone gets a new material, while a garland's bulbs share
 * one so that they change together. Patches and beams of light use a common haze material and
 * carry their strength in the alpha of their points.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Lamps;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Lamps that are switched, by themselves or from somewhere else.</summary>
public static class SwitchedLamps
{
    /// <summary>A dome on a front face, dull red until its <see cref="TVLamp"/> is activated.</summary>
    public static Prop Indicator()
    {
        // The off colours are used twice, in the new material and as the component's inactive
        // colours, and must agree for the lamp to start out looking inactive. The green of 1.4
        // goes beyond the normal range of 1.
        var (off, on) = (Palette.OxBlood, new Colour(0.5f, 1.4f, 0.5f));
        var glass = new Material(BuiltInShaders.Toon, off);
        glass.EnableKeyword("CV_USE_FRESNEL");
        glass.SetColour("_FresnelColor", Palette.Coral);
        var lamp = Prop.Named("Indicator lamp")
            .Looks(new Model().Add(Cylinder(0.04f, 0.012f, 0.004f).Facing(), Palette.Steel.Glossy()).Floating());
        return lamp.With(
            new TVLamp
            {
                completeLamp = lamp.Part(
                    "Dome",
                    new Model().Add(Dome(0.03f).Facing().At(z: -0.012f), glass).Floating()
                ).Renderer,
                activeColor = on,
                inactiveColor = off,
                fresnelActiveColor = Palette.Lemon,
                fresnelInactiveColor = Palette.Coral,
            }
        );
    }

    /// <summary>
    /// Five bulbs and four switches on a board for the foot of a wall. All but the second switch must be on.
    /// </summary>
    public static Prop BulbPuzzle()
    {
        // For each bulb, the switches wired to it, counted from 0. With switches 0, 2 and 3 on,
        // the bulbs have 1, 1, 3, 1 and 1 of theirs on: all odd. Under an odd-count rule no other
        // setting works: bulb 4 needs switch 2 on, so bulb 1 needs switch 1 off, and then bulbs 0
        // and 3 need switches 0 and 3 on. Check this again after any rewiring.
        int[][] switchesOfBulb =
        [
            [0, 1],
            [1, 2],
            [0, 2, 3],
            [1, 3],
            [2],
        ];
        var board = Prop.Named("Bulb puzzle")
            .Looks(
                new Model()
                    .Add(Panels.Plate(0.9f, 0.62f, 0.04f, Palette.Slate), new Vector3(0, 0.1f, 0))
                    .Solid(Block(0.9f, 0.62f, 0.04f).At(0, 0.1f, -0.02f))
                    .Add(Box(0.84f, 0.025f, 0.1f, 0.006f).At(0, 0.4f, -0.08f), Palette.Steel)
                    .Add(Box(0.1f, 0.14f, 0.008f, 0.003f).Row(4, x: 0.19f).At(0, 0.18f, -0.042f), Palette.SafetyYellow)
            )
            .Fixed(SurfaceMaterial.Metal);
        // Kept as an array so that each lever is built once and the bulbs share the same
        // instances; a lazy query would build new levers on each pass. Their x runs from -0.285 to
        // 0.285, matching the yellow plates.
        var switches = Enumerable
            .Range(0, 4)
            .Select(i =>
                board
                    .ThrowLever(
                        $"Switch {i + 1}",
                        ControlLooks.Lever(Palette.Tomato, length: 0.1f),
                        new((i - 1.5f) * 0.19f, 0.25f, -0.046f),
                        Links.OnFront
                    )
                    .StaysAwake()
                    .Get<Lever>()
            )
            .ToArray();
        // The bulbs stand at 0.425, the top of the steel shelf.
        foreach (var (i, wired) in switchesOfBulb.Index())
            Bulb(board, new((i - 2) * 0.16f, 0.425f, -0.085f), [.. wired.Select(index => switches[index])]);
        return board
            .Tagged<CurretLightBulbTriggerTag>()
            .With(new LightGameLogic { tvLamp = Indicator().Under(board, new(0, 0.65f, -0.04f)).Get<TVLamp>() });
    }

    /// <summary>
    /// It hangs from its origin's height on a wall, with its button on a flex <paramref name="drop"/> metres lower.
    /// </summary>
    public static Prop Garland(float width = 1.8f, float drop = 0.9f)
    {
        // One pair of materials serves the whole garland, so the logic changes every bulb through
        // two references. The bulbs' separate colours come from their finishes.
        var (glass, halo) = (LampMaterials.Bulb(), LampMaterials.Halo());
        // Rounded down, so gaps are never narrower than 0.14: a width of 1.8 gives 12 gaps of 0.15
        // and 13 hooks. The width must be at least 0.14, or the count is 0 and the hook positions
        // divide by it.
        var count = (int)(width / 0.14f);
        // The absolute sine makes two swags. With 12 gaps, hooks 0, 6 and 12 are at the top and
        // hooks 3 and 9 hang 0.16 lower.
        var hooks = Enumerable
            .Range(0, count + 1)
            .Select(i => new Vector3(
                width * (i / (float)count - 0.5f),
                -0.16f * MathF.Abs(float.SinPi(2f * i / count)),
                -0.03f
            ))
            .ToArray();
        // Straight below the last hook, where the flex comes down. The plate, brass trim and
        // button are all placed from this point.
        var box = new Vector3(width / 2, -drop, -0.015f);
        var look = new Model()
            .Add(Tube(hooks, _ => 0.004f, steps: 1, sides: 4), Palette.Forest)
            .Add(Rod(hooks[^1], box, 0.004f, sides: 4), Palette.Forest)
            // As deep as the flex hangs away from the wall.
            .Solid(Box(0.1f, 0.13f, 0.054f, 0.014f).Centred().At(box + Vector3.Forward * 0.018f), Palette.China)
            .Add(Box(0.086f, 0.116f, 0.012f, 0.006f).Centred().At(box + Vector3.Back * 0.01f), Palette.Linen)
            .Add(Torus(0.031f, 0.005f, sides: 18).Facing().At(box + Vector3.Back * 0.015f), Palette.Brass)
            .Add(Sphere(0.005f, sides: 6).Row(2, y: 0.096f).At(box + Vector3.Back * 0.015f), Palette.Brass);
        var (bulbs, halos) = (new Model(), new Model());
        foreach (var (i, hook) in hooks.Index())
        {
            // The colours start again when there are more hooks than brights. The halo takes the
            // same colour as its bulb.
            var colour = Palette.Brights[i % Palette.Brights.Count];
            look.Add(Cylinder(0.009f, 0.02f, sides: 6).At(hook + Vector3.Down * 0.02f), Palette.Forest);
            bulbs.Add(
                Blob(0.034f, 0.052f, 0.034f, sides: 8).At(hook + Vector3.Down * 0.042f),
                new Finish(glass, colour)
            );
            halos.Add(Sphere(0.06f, sides: 10).At(hook + Vector3.Down * 0.042f), new Finish(halo, colour));
        }
        var garland = Prop.Named("Garland").Looks(look.Floating()).Fixed();
        garland.Part("Bulbs", bulbs.Floating());
        garland.Part("Halos", halos.Floating()).Shadowless();
        var button = garland
            .PushButton(
                "Garland button",
                ControlLooks.Button(Palette.Tomato),
                box + Vector3.Back * 0.016f,
                Links.OnFront
            )
            .StaysAwake()
            .Tagged<GarlandTumblerTag>();
        return garland.With(
            new GarlandLogic
            {
                tumbler = button.Get<ButtonLinear>(),
                garlandLightMaterial = glass,
                garlandLightShineMaterial = halo,
            }
        );
    }

    /// <summary>A ring on a stand that shines along -Z, on the wall behind it too, with a switch on its foot.</summary>
    /// <param name="wall">Metres from the stand to that wall.</param>
    /// <param name="turn">How far the stand is turned from the wall.</param>
    public static Prop RingLight(float height = 0.75f, float wall = 0.3f, float turn = 0)
    {
        const float Radius = 0.17f;
        var stand = Prop.Named("Ring light")
            .Looks(
                new Model()
                    .Solid(Cylinder(0.15f, 0.035f, 0.012f), Palette.Charcoal)
                    .Solid(Cylinder(0.012f, height - Radius), Palette.Steel)
                    .Add(Torus(Radius, 0.032f).Facing().At(0, height, 0.012f), Palette.Charcoal)
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal)
            .Tagged<RingLightTag>();
        var bulb = Materials.Matte.Clone();
        stand.Part(
            "Bulb",
            new Model().Add(Torus(Radius, 0.026f).Facing(), new Finish(bulb, Palette.Silver)).Floating(),
            new(0, height, -0.006f)
        );
        var beam = new Model()
            .Add(
                Lathe([(Radius, 0), (Radius * 2.2f, 0.7f)]).TwoSided().Facing(),
                Materials.Get(nameof(SwitchedLamps), Haze),
                at => Palette.Butter.WithAlpha(at.Z < -0.3f ? 0 : 0.35f)
            )
            .Floating();
        var light = stand.Part("Beam", beam, Vector3.Up * height).Shadowless();
        // Undoes the stand's own turn, so the patch lands on the wall however the stand is set.
        // With a turn of 90 and a wall at 0.3, it goes to x -0.3 in the stand's frame.
        var toWall = Quaternion.Euler(0, -turn, 0);
        var halo = light.Part("Light on the wall", Pool(0.9f, 0.8f).Floating(), toWall * Vector3.Forward * wall);
        // The patch is built facing up: OnFront tips it first, then toWall turns it. The other
        // order would tip it about the wrong axis.
        halo.Shadowless().Transform.LocalRotation = toWall * Links.OnFront;
        // The beam's origin is at the ring's height, so taking the height off again leaves the
        // patch 0.012 above the floor. Both patches are parts of the beam, the one object the
        // logic gets.
        light.Part("Light on the floor", Pool(0.8f, 0.6f).Floating(), new(0, 0.012f - height, -0.95f)).Shadowless();
        return stand.With(
            new RingLightLogic
            {
                _controller = stand
                    .PushButton("Switch", ControlLooks.Button(Palette.Tomato, 0.035f), new(0, 0.035f, -0.08f))
                    .Get<ButtonLinear>(),
                _lightFX = light,
                _lightBulbMat = bulb,
            }
        );
    }

    /// <summary>A round patch of light that faces up, strongest in the middle.</summary>
    internal static Model Pool(float radius, float strength) =>
        new Model().Add(
            Lathe([(radius, 0), (radius * 0.75f, 0), (radius * 0.5f, 0), (radius * 0.25f, 0), (0, 0)], sides: 24),
            Materials.Get(nameof(SwitchedLamps), Haze),
            at =>
            {
                // Share is 1 in the middle and 0 at the rim, and the curve is level at both ends,
                // so no edge shows. Alpha is set only at the rings, hence the extra ones: from the
                // middle out they get 1, 0.84, 0.5, 0.16 and 0 of the strength. The radius must be
                // above 0.
                var share = 1 - at.XZ.Length() / radius;
                return Palette.Butter.Lighter().WithAlpha(strength * share * share * (3 - 2 * share));
            }
        );

    /// <summary>
    /// Each call makes its own glass and halo materials, so one bulb can change without the others.
    /// The halo is a part of the bulb and moves with it.
    /// </summary>
    private static void Bulb(Prop board, Vector3 at, List<PhysicController> switches)
    {
        var bulb = board.Part(
            "Bulb",
            new Model()
                .Add(Cylinder(0.02f, 0.035f, 0.004f), Palette.Brass.Glossy())
                .Add(
                    Lathe(
                        [
                            (0.016f, 0.035f),
                            (0.022f, 0.055f),
                            (0.033f, 0.069f),
                            (0.041f, 0.084f),
                            (0.042f, 0.1f),
                            (0.037f, 0.115f),
                            (0.023f, 0.128f),
                            (0, 0.133f),
                        ],
                        sides: 22
                    ),
                    new Finish(LampMaterials.Bulb(), Palette.Lemon)
                )
                .Floating(),
            at
        );
        var halo = bulb.Part(
            "Halo",
            new Model().Add(Sphere(0.1f).At(y: 0.09f), new Finish(LampMaterials.Halo(), Palette.Lemon)).Floating()
        ).Renderer;
        halo.CastsShadows = false;
        bulb.With(
            new LightBulb
            {
                affectButtons = switches,
                bulbMeshRenderer = bulb.Renderer,
                bulbShineMeshRenderer = halo,
                volume = 0.3f,
            }
        );
    }

    /// <summary>
    /// Made from a clone, because the blending would otherwise change the shared glowing material.
    /// Alpha blending is what lets the points' alpha fade the light out.
    /// </summary>
    private static Material Haze() => Materials.Glowing.Clone().WithBlending(BlendMode.Alpha);
}
