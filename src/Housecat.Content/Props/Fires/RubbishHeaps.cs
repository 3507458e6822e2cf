/*
 * Builds the heap in three stages under one prop: whole, burning and ashes, the last two hidden at
 * first. The whole and burning stages use the same model builders, so that one can replace the
 * other without a visible jump. Fireplace is handed the stages, their renderers and materials, the
 * smoke and two animators made by Sinking, so it is filled in after the parts exist. Poses find
 * parts by name, which means that renaming a part also means changing its pose. DrawAsh paints the
 * burnt ground that lies both under the fire and among the ashes.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Fires;
using Housecat.Game.World.Presence;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What burns in the garden, and what it leaves.</summary>
public static class RubbishHeaps
{
    /// <summary>
    /// A lit flip lighter sets it burning, and water puts it out. It then crumbles and bares what it was built over.
    /// </summary>
    public static Prop Heap(Prop? streetCase = null, Prop? joystick = null)
    {
        var heap = Prop.Named("Rubbish heap");
        // Its floor is clear of the ashes that are left round it.
        streetCase?.Under(heap, Vector3.Up * 0.021f);
        // Either prize may be missing, and then nothing is placed. This one lies 0.28 from the
        // middle, inside the wall of Refuse whose inner face is at 0.405.
        joystick?.Under(heap, new(-0.08f, 0.035f, 0.28f), turn: 90);
        // One model holds the planks, earth, refuse and embers that the burning stage has as
        // separate parts, in the same places.
        var (whole, burning) = (
            heap.Part("Whole", Planks().Add(Compost.Mound()).Add(Refuse()).Add(Embers())).Fixed().Unmerged(),
            heap.Holder("Burning")
        );
        // Beside the rubbish, not under it, so that the rubbish can sink without taking the planks
        // along.
        var planks = burning.Part("Planks", Planks());
        var rubbish = burning.Part("Rubbish", Refuse()).Fixed().Unmerged();
        // Under the rubbish, so it sinks with it, but with a renderer of its own because its
        // charring is made from the compost's picture.
        var earth = rubbish.Part("Earth", Compost.Mound());
        // These char with the planks but are not among the renderers that dissolve.
        var embers = burning.Part("Embers", Embers());
        // From the first flame, or the grass would turn to ashes at one blow when the heap has gone.
        burning.Part("Scorched ground", Scorch());
        var flames = burning.Holder("Flames").Hidden();
        // The array matters: Select is lazy and adds a part for each tongue as it runs, so going
        // through it twice would build the fire twice.
        var tongues = Blaze().Select(tongue => flames.Part("Tongue", tongue).Shadowless().Renderer).ToArray();
        AddSparksAndSmoke(flames);
        var ashes = heap.Part("Ashes", Ashes()).Hidden();
        burning.Hidden();

        // The planks end a tenth wider, a fifth lower and slightly twisted, as if they had given
        // way.
        var slump = Pose.Rest.Scale("Planks", 1.1f, 0.8f, 1.1f).Turn("Planks", y: 12);
        // What dissolves is also charred: planks and rubbish through PlanksRenderers, earth
        // through the static list. The scorched ground is in none of these lists and only grows,
        // from 0.6 of its width to full size.
        var fire = new Fireplace
        {
            // Half a metre round the rubbish: on the screen the flame then lies on it.
            DistanceCheckArea = heap.Surroundings("Reach", Vector3.Up * 0.2f, 1.2f, AreaZoneType.Garbage),
            ObjectsToActivate = [flames],
            FireRenderers = tongues,
            PlanksRenderers = [planks.Renderer, rubbish.Renderer, embers.Renderer],
            StaticPlanksRenderers = [earth.Renderer],
            DissolveRenderers = [planks.Renderer, rubbish.Renderer, earth.Renderer],
            FireMaterial = FireMaterials.Flames(),
            PlanksMaterial = FireMaterials.Charring(),
            PlanksStaticMaterial = FireMaterials.Charring(Compost.Picture),
            DissolveMaterial = FireMaterials.Crumbling(),
            AnimatorStart = Sinking(burning, slump, Pose.Rest.Scale("Scorched ground", 0.6f, 1, 0.6f)),
            AnimatorStop = Sinking(rubbish, Pose.Rest.Scale("", 1, 0.85f, 1)),
            garbageSmokeFx = heap.Plume(
                "Reek",
                ParticleLook.Puff,
                Palette.Sage.WithAlpha(0.45f),
                new(0, 0.6f, 0),
                rate: 2,
                speed: 0.25f,
                size: 0.22f,
                life: 3,
                width: 0.4f
            ),
            burnedSmokeFx = heap.Plume(
                "Smoke",
                ParticleLook.Puff,
                Palette.Concrete.WithAlpha(0.8f),
                new(0, 0.3f, 0),
                rate: 12,
                speed: 0.7f,
                size: 0.45f,
                life: 2.5f,
                width: 0.8f
            ),
            fireSoundCenter = heap.Point("Sound", new(0, 0.3f, 0)),
            garbageStaticVisualsStart = whole,
            garbageDynamicVisuals = burning,
            garbageStaticVisualsEnd = ashes,
            streetCase = streetCase?.Transform,
            lawnmoverJoystick = joystick?.Transform,
        };
        (fire.burnedSmokeFx.IsLooping, fire.burnedSmokeFx.Duration) = (false, 7);
        // On the same prop as AnimatorStart, whose clip raises the WoodFall event named after this
        // listener.
        burning.With(new GarbageAnimatorListener { fireplace = fire });
        return heap.With(fire);
    }

    /// <summary>
    /// Gives the part an animator that stands at rest until "Play" lets it sink, or "FinalState"
    /// puts it straight into the sunk pose. A first pose, if given, is where the clip starts, and
    /// it eases to rest before the fall; without one the part keeps still for that time.
    /// </summary>
    private static Animator Sinking(Prop part, Pose sunk, Pose? first = null) =>
        part.Animated(layer =>
        {
            var standing = layer.State(ClipBuilder.Still("Standing", Pose.Rest));
            // The times add up: 2.5 seconds to reach rest, the fall until 2.8, where the event is
            // raised, then 0.1 of stillness so that the event isn't on the very end of the clip.
            var sinking = new ClipBuilder("Sinking")
                .Key(0, first ?? Pose.Rest)
                .Then(2.5f, Pose.Rest)
                .Then(0.3f, sunk, Ease.InQuad)
                .Event(GarbageAnimatorListener.WoodFall)
                .Hold(0.1f)
                .Once();
            // Leads from standing alone, so playing again once it has sunk doesn't repeat the
            // fall.
            standing.To(layer.State(sinking), 0).OnTrigger("Play");
            // From whatever state it is in, without a blend. The sunk clip is still and has no
            // event, so no wood is heard falling.
            layer.AnyTo(layer.State(ClipBuilder.Still("Sunk", sunk)), 0).OnTrigger("FinalState");
        });

    /// <summary>
    /// The middle of a fire, and six parts round it. Each is a model of its own, so that the far ones are drawn first.
    /// </summary>
    private static IEnumerable<Model> Blaze()
    {
        yield return Flames.Tongue(0.36f, 1.5f);
        for (var part = 0; part < 6; part++)
        {
            // The parts stand 60 degrees apart, and the small outer tongue is 27 further on,
            // nearly halfway to the next: part 2 has its tongues at 120 and 147.
            var (inner, outer) = (Quaternion.Euler(0, part * 60, 0), Quaternion.Euler(0, part * 60 + 27, 0));
            // Tall and short take turns: the inner tongues are 1.05 or 0.84 high, the outer ones
            // 0.65 or 0.62.
            var size = part % 2 == 0 ? 1 : 0.8f;
            // Pace also decides which way a tongue bends. The two formulas give twelve different
            // values, from 0 to 0.85 inside and 0.5 to 1.15 outside, so no two of the ring move
            // alike.
            yield return Flames
                .Tongue(0.2f, 1.05f * size, inner * new Vector3(0, 0, 0.33f), part * 0.17f)
                .Add(Flames.Tongue(0.13f, 0.5f + 0.15f * size, outer * new Vector3(0, 0, 0.56f), part * 0.13f + 0.5f));
        }
    }

    private static void AddSparksAndSmoke(Prop flames)
    {
        var sparks = flames.Plume(
            "Sparks",
            ParticleLook.Drop,
            new Gradient(Palette.Lemon, Palette.Orange),
            new(0, 0.5f, 0),
            rate: 26,
            speed: 1.6f,
            size: 0.022f,
            life: 1.5f,
            width: 0.9f
        );
        var smoke = flames.Plume(
            "Smoke of the fire",
            ParticleLook.Puff,
            Palette.Charcoal.WithAlpha(0.3f),
            new(0, 1.25f, 0),
            rate: 4,
            speed: 0.9f,
            size: 0.7f,
            life: 3,
            width: 0.4f
        );
        // Their holder is hidden until the fire is lit, so they start when it is shown and need no
        // call of their own.
        sparks.PlaysOnEnable = smoke.PlaysOnEnable = true;
    }

    /// <summary>
    /// Each plank is tilted, moved out and then repeated round the middle. Leaning 40 degrees, a
    /// 0.9 plank with its foot at 0.62 has its top about 0.04 from the centre. The pine ones are
    /// turned 38 degrees, about half of the 72 between oak ones, to fill the gaps.
    /// </summary>
    private static Model Planks() =>
        new Model()
            .Add(Box(0.12f, 0.9f, 0.025f, 0.006f).Turned(x: -40, z: 8).At(z: 0.62f).Around(5), Palette.Oak)
            .Add(
                Box(0.09f, 0.8f, 0.025f, 0.006f).Turned(x: -42, z: -14).At(z: 0.6f).Turned(y: 38).Around(5),
                Palette.Pine
            );

    /// <summary>Its solids are walls and a roof, which leave room for what lies inside.</summary>
    private static Model Refuse() =>
        new Model()
            .Add(BinBags.Bag(Palette.Forest, seed: 1, isInHeap: true), new(0.17f, 0, -0.53f), turn: 20, scale: 0.72f)
            .Add(BinBags.Bag(Palette.Forest, seed: 2, isInHeap: true), new(-0.544f, 0, 0.118f), turn: 140, scale: 0.72f)
            .Add(BinBags.Bag(Palette.Forest, seed: 3, isInHeap: true), new(0.374f, 0, 0.412f), turn: 260, scale: 0.72f)
            .Add(Compost.Junk())
            .Solid(Block(0.9f, 0.45f, 0.05f).At(z: 0.43f).Around(4))
            .Solid(Block(0.9f, 0.05f, 0.9f).At(y: 0.42f));

    private static Model Embers() =>
        new Model().Add(Box(0.4f, 0.025f, 0.08f, 0.006f).Turned(y: 25).At(z: 0.62f).Around(7), Palette.Walnut);

    /// <summary>A bed of ash, frayed where the grass has only been singed.</summary>
    private static Model Scorch()
    {
        const float Reach = 0.88f;
        // The noise multiplies the height instead of adding to it, so the thin rim stays thin
        // while the middle gets its bumps. Mapping from above lays the picture flat, so DrawAsh
        // paints it in plan.
        return new Model().Add(
            Lathe([(Reach, 0.003f), (0.68f, 0.008f), (0.5f, 0.02f), (0.28f, 0.026f), (0, 0.03f)], sides: 30)
                .Warped(at => at.WithY(at.Y * (0.7f + 0.6f * Noise.Perlin(at.X * 7 + 4, at.Z * 7 + 9))))
                .MappedFromAbove(),
            Materials.CutOut(Sketch.Paint(nameof(Scorch), 1024, 1024, DrawAsh))
        );
    }

    /// <summary>
    /// Paints from the bottom up, with the middle at 50, 50, so the order of the steps decides what
    /// covers what. The steps draw from the page's random numbers in turn, and one more draw shifts
    /// everything after it.
    /// </summary>
    private static void DrawAsh(Sketch page)
    {
        var (ash, soot) = (Palette.Concrete, Palette.Ink.Lighter(0.04f));
        var singed = Colour.Lerp(Palette.Soil, Palette.Mustard, 0.3f);

        // Singed blades lie outwards, and reach the farther the hotter it was on that side.
        for (var i = 0; i < 900; i++)
        {
            var angle = page.Random.Value * 360;
            // The angle is in degrees, and the factors make three and seven whole waves in 360, so
            // the edge meets itself without a step. Reach runs from 35 to 47.
            var reach = 41 + 3.5f * MathF.Sin(angle * 0.0524f) + 2.5f * MathF.Sin(angle * 0.1222f + 1);
            var blade = Colour.Lerp(soot, singed, page.Random.Value);
            page.At(
                50,
                50,
                ring =>
                    ring.At(
                        0,
                        -reach + ring.Random.Range(-4f, 2.5f),
                        tuft => tuft.Path("M-0.5 2.4 Q-0.2 0 0.5 -2.4 Q0.5 0 0.5 2.4 Z", blade),
                        ring.Random.Range(-40f, 40f)
                    ),
                angle
            );
        }
        // Cooler towards its edge, which is nowhere round.
        const int Layers = 24;
        // Each layer is smaller than the last and lies on top of it, so the colours end up as
        // rings from the edge inwards.
        for (var i = 0; i < Layers; i++)
        {
            var share = i / (Layers - 1f);
            // Both ramps give soot at 0.3, so they join smoothly. A share of 0.15 is halfway from
            // dark soil to soot, and 0.65 halfway from soot to ash.
            var colour =
                share < 0.3f
                    ? Colour.Lerp(Palette.Soil.Darker(0.55f), soot, share / 0.3f)
                    : Colour.Lerp(soot, ash.Darker(0.2f), (share - 0.3f) / 0.7f);
            for (var lobe = 0; lobe < 60; lobe++)
            {
                var (sin, cos) = MathF.SinCos(lobe * 0.10472f);
                // Sixty lobes, 6 degrees apart, close the circle, and 0.733 makes seven whole
                // waves of it. The random part frays the edge.
                var reach = (38 + 2.4f * MathF.Sin(lobe * 0.733f) + page.Random.Range(-2.5f, 1.5f)) * (1 - share);
                // The circle's far side is at reach plus 1.2: for a reach of 38, its centre is
                // 30.4 out and its radius 8.8, which makes 39.2.
                page.Circle(50 + sin * reach * 0.8f, 50 + cos * reach * 0.8f, reach * 0.2f + 1.2f, colour);
            }
            // Fills the hole inside the lobes. At 33 it stays within even the shortest of them,
            // which ends at about 34.3, so the outline remains ragged.
            page.Circle(50, 50, 33 * (1 - share), colour);
        }
        Strew(2600, 40, flake => flake.Oval(0, 0, 0.42f, 0.22f, ash.Lighter(0.3f).WithAlpha(0.42f)));
        Strew(
            1500,
            41,
            crumb =>
                crumb.Oval(0.1f, 0.15f, 0.5f, 0.36f, soot.Darker(0.4f)).Oval(0, 0, 0.4f, 0.24f, soot.Lighter(0.16f))
        );
        Strew(
            150,
            39,
            coal =>
                coal.Path("M-1.5 0.7 L-1.1 -0.7 L0.4 -1 L1.5 -0.2 L1.1 0.9 Z", soot.Darker(0.3f))
                    .Path("M-1.1 -0.5 L0.4 -0.8 L1.2 -0.1 L-0.2 0.2 Z", soot.Lighter(0.28f))
        );
        // A faint wide circle under a small bright one looks like a glow.
        Strew(
            34,
            32,
            ember => ember.Circle(0, 0, 0.9f, Palette.Tomato.WithAlpha(0.35f)).Circle(0, 0, 0.35f, Palette.Orange)
        );
        Strew(12, 30, nail => nail.Path("M-1.6 0 H1.5 M1.5 -0.4 V0.4", Palette.Copper.Darker(0.4f), 0.22f));

        // Scatters marks over a disc, each with a turn and size of its own. Stepping by the golden
        // angle keeps neighbours in the count from lining up.
        void Strew(int count, float reach, Action<Sketch> draw)
        {
            for (var i = 0; i < count; i++)
            {
                var (sin, cos) = MathF.SinCos(i * Scalar.GoldenAngle * Scalar.DegToRad);
                // The root spreads them evenly over the area: a value of 0.25 gives half the
                // reach, and that inner disc is a quarter of the whole. Without it they would
                // crowd the middle.
                var away = MathF.Sqrt(page.Random.Value) * reach;
                page.At(
                    50 + sin * away,
                    50 + cos * away,
                    draw,
                    page.Random.Range(0f, 360f),
                    page.Random.Range(0.6f, 1.3f)
                );
            }
        }
    }

    /// <summary>
    /// Scorch returns a new model at each call, so adding coals here leaves the ground under the
    /// fire as it was.
    /// </summary>
    private static Model Ashes()
    {
        var coal = Patterns.Charcoal().Lengthwise();
        // Tapers one end: at 0.2 along, the factor is 0.94, while the half below zero keeps its
        // size.
        var beam = Box(0.4f, 0.045f, 0.07f, 0.012f).Warped(at => at * (1 - 0.3f * MathF.Max(at.X, 0)));
        // A turn before At spins a piece where it lies, and a turn after it swings the piece round
        // the middle, which sets the rings off against one another.
        return Scorch()
            .Add(beam.Turned(y: 25, z: 3).At(0, 0.008f, 0.6f).Around(5), coal)
            .Add(
                Box(0.3f, 0.035f, 0.05f, 0.01f).Turned(y: -38, z: -9).At(0.06f, 0.045f, 0.57f).Turned(y: 40).Around(3),
                coal
            )
            .Add(
                Blob(0.09f, 0.07f, 0.08f, squareness: 0.6f, sides: 8)
                    .Lumpy(0.3f, 3)
                    .At(0.42f, 0.025f)
                    .Turned(y: 17)
                    .Around(5),
                coal
            )
            .Add(
                Blob(0.05f, 0.045f, 0.06f, squareness: 0.6f, sides: 8)
                    .Lumpy(0.35f, 5)
                    .At(0.52f, 0.02f)
                    .Turned(y: 52)
                    .Around(7),
                coal
            );
    }
}
