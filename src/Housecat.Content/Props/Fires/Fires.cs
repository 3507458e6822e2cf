/*
 * Builds the props that make fire and those that burn: two lighters, a spider web and the rubbish
 * heap. Each public method puts together shapes, parts, physics and effects, and ends by attaching
 * a game component that holds references to them; when things light, burn or vanish is up to that
 * component. The heap exists three times over, as a whole, a burning and a burnt version, of which
 * just the whole one is visible at first. The private methods give its models, some of them used
 * in two versions, and paint the pictures for web and ash. Clips find parts by name, so renaming a
 * part means changing its poses too.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Tweening;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Fires;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Outlines;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Lighters, and what they burn.</summary>
public static class Fires
{
    /// <summary>Each squeeze opens or shuts it. It lights the heap and melts ice.</summary>
    public static Prop FlipLighter()
    {
        // Height of the body, where the cap begins. The solid block is 0.092 high, which is this
        // plus the cap's 0.032.
        const float Top = 0.06f;
        var lighter = Prop.Named("Flip lighter")
            .Looks(
                new Model()
                    .Add(Box(0.056f, Top, 0.026f, 0.006f), Palette.Brass)
                    .Add(Extrusion(Contours.Star(0.016f, 0.008f), 0.004f).At(0, 0.03f, -0.013f), Palette.Tomato)
                    .Add(Box(0.024f, 0.02f, 0.016f, 0.004f).At(-0.006f, Top), Palette.Steel)
                    .Add(Rod(new(0.027f, Top, -0.01f), new(0.027f, Top, 0.01f), 0.0065f, sides: 8), Palette.Steel)
                    .Solid(Block(0.056f, 0.092f, 0.03f))
                    .Glossy()
            );
        // The part's origin is the body's upper right edge, half of 0.056 from the middle, and the
        // box is shifted back by the same 0.028. Turning the part thus swings the cap about its
        // hinge instead of about its centre.
        var cap = lighter.Part(
            "Cap",
            new Model()
                .Add(Box(0.056f, 0.032f, 0.026f, 0.006f).At(x: -0.028f), Palette.Brass.Darker(0.1f).Glossy())
                .Floating(),
            new(0.028f, Top, 0)
        );
        // Starts 2 mm below the top of the steel block, which is 0.02 high, so that no gap shows
        // under the flame.
        var flame = lighter.Part("Flame", new Model().Add(Tongue(0.014f, 0.06f)), new(-0.006f, Top + 0.018f, 0));
        // The number has to be the height given to Tongue above, as the shader is told how high
        // the flame is.
        flame.Renderer.SharedMaterial = FireMaterials.Flames(0.06f);
        // Shrinks the flame to a thousandth, 0.06 mm, instead of switching it off, so that the
        // blend into the other clip lets it grow out of the lighter.
        var shut = ClipBuilder.Still("Shut", Pose.Rest.Scale("Flame", 0.001f));
        // The cap stays thrown back while the flame sways. Three whole cycles fit into the 0.7
        // seconds, so the loop closes without a jerk.
        var lit = new ClipBuilder("Lit")
            .Over(Pose.Rest.Turn("Cap", z: -130))
            .Sway(Pose.Rest.Turn("Flame", z: 6).Scale("Flame", 0.9f, 1.15f, 0.9f), cycles: 3)
            .Loop(0.7f);
        lighter
            .Body(mass: 0.5f, InteractionObject.FlipLighter, SurfaceMaterial.Metal)
            .Grabbable()
            .Tagged<FlipLighterTag>();
        // The flame is left out, so the outline follows the metal alone.
        lighter.Get<OutlineRenderer>().RenderersToOutline = [lighter.Renderer, cap.Renderer];
        // The fire point is a point of the lighter and no child of the flame, since the clips
        // scale and turn the flame and would move whatever hung on it.
        return lighter.With(
            new SimpleLighter
            {
                Animator = lighter.Animated(layer =>
                {
                    // One switch drives both ways: "Opened" leads to the lit clip within 0.12
                    // seconds, and its being false leads back within 0.08.
                    var (closed, open) = (layer.State(shut), layer.State(lit));
                    closed.To(open, 0.12f).When("Opened");
                    open.To(closed, 0.08f).When("Opened", false);
                }),
                fireCheckAgent = lighter.Get<DistanceCheckAgent>(),
                firePointCalculations = true,
                _firePoint = lighter.Point("Fire point", flame.Transform.LocalPosition),
                _fireDistance = 0.15f,
            }
        );
    }

    /// <summary>A long kitchen lighter that burns webs while it is squeezed.</summary>
    public static Prop GasLighter()
    {
        // End of the steel rod and also where the flame comes out, so the lighter can be made
        // longer by changing this alone.
        var tip = new Vector3(0, 0.025f, 0.16f);
        var lighter = Prop.Named("Gas lighter")
            .Looks(
                new Model()
                    .Solid(Box(0.032f, 0.042f, 0.12f, 0.014f), Palette.Tomato)
                    .Solid(Rod(new(0, tip.Y, 0.05f), tip, 0.007f), Palette.Steel)
                    .Add(Box(0.014f, 0.012f, 0.03f, 0.004f).At(0, 0.04f, 0.02f), Palette.Charcoal)
                    .Glossy()
            )
            .Body(mass: 0.5f, InteractionObject.FlipLighter, SurfaceMaterial.Metal)
            .Grabbable();
        // 90 a second that live for 0.22 seconds make about 20 at a time, and at a speed of 0.5
        // they get some 0.11 m far.
        var flame = lighter.Plume(
            "Flame",
            ParticleLook.Glow,
            Colour.White,
            tip,
            rate: 90,
            speed: 0.5f,
            size: 0.04f,
            life: 0.22f,
            rotation: Quaternion.Euler(-25, 0, 0)
        );
        // Blue lasts for the first 15 % of a life, 0.033 seconds, in which a spark gets less than
        // 2 cm from the tip.
        flame.ColourOverLife = new Gradient((0, Palette.SkyBlue), (0.15f, Palette.Lemon), (1, Palette.Orange));
        flame.Require<ParticleRenderer>().Streak = 0.08f;
        // The centre is the plume's own transform, so it goes wherever the lighter is carried. The
        // radius reaches much farther than the flame that is seen.
        return lighter.With(
            new Lighter
            {
                dynamicFxes = [flame.Throttled()],
                burnCenter = flame.Transform,
                burnRadius = 0.9f,
            }
        );
    }

    /// <summary>
    /// Upright and standing on its origin, its sides held by two walls; it bars the way until it is burnt.
    /// </summary>
    public static Prop Web(float size = 0.62f)
    {
        // Half the size is both the height of the web's middle and, in Soot, the depth of the
        // corner behind it.
        var (radius, look) = (size / 2, Spun(size).Solid(Block(size, size, 0.02f)));
        // Only the cat: what falls on it would else lie there in the air.
        var web = Prop.Named("Spider web")
            .Looks(look)
            .Fixed(SurfaceMaterial.Fabric)
            .Unmerged()
            .Shadowless()
            .OnLayer(GameLayers.Trim);
        var (fire, smoke) = (new Gradient(Palette.Lemon, Palette.Orange), Palette.Charcoal.Lighter(0.3f));
        // The order counts: the first and the last are picked out below as the fiery ones, and the
        // ashes between them keep the look that Burst gave them.
        ParticleSystem[] flares =
        [
            web.Burst("Flames", ParticleLook.Flame, fire, count: 45, speed: 0.3f, size: 0.2f, gravity: -0.15f),
            web.Burst("Ashes", ParticleLook.Chip, smoke, count: 30, speed: 0.2f, size: 0.02f, gravity: 0.05f),
            web.Burst("Blaze", ParticleLook.Glow, fire, count: 130, speed: 0.4f, size: 0.22f, gravity: -0.2f),
        ];
        foreach (var flare in flares)
        {
            // Raises the burst from the web's foot to its middle, 0.31 for the usual size. The
            // emitter is turned to point upwards, so the box's thin side, its y, lies across the
            // web and sparks start all over its surface.
            flare.Transform.LocalPosition = new(0, radius, 0);
            flare.Transform.LocalRotation = Emitters.Upwards;
            flare.Shape = EmitterShape.Box(new(size, 0.02f, size));
        }
        // A soft blaze, out of which single tongues lick upwards.
        foreach (var flames in (ParticleSystem[])[flares[0], flares[^1]])
        {
            flames.Require<ParticleRenderer>().Streak = 0.14f;
            flames.StartLifetime = (0.4f, 0.9f);
            flames.ColourOverLife = new Gradient((0, Colour.White), (0.5f, Palette.Orange), (1, Palette.Tomato));
        }
        // Built with the web but hidden, and handed to the component, which thus has it at hand
        // for when the web is gone.
        var soot = web.Part("Soot", Soot(size)).Shadowless().Hidden();
        return web.With(new SpiderWeb { flares = flares, soot = soot.SceneObject });
    }

    /// <summary>
    /// Its threads are thinner than a model's could be: from afar they are a veil. A draught has bellied it.
    /// </summary>
    private static Model Spun(float size)
    {
        const float Belly = 0.035f;
        // The picture doesn't depend on the size, so webs of different sizes can use one material
        // under this name. Both faces are drawn, since a single sheet is seen from either side.
        var silk = Materials.Get(
            nameof(Spun),
            () =>
                new Material(BuiltInShaders.Toon)
                {
                    Texture = Sketch.Paint(nameof(Spun), 1024, 1024, SpinWeb),
                    Cull = CullMode.Off,
                }.WithBlending(BlendMode.Alpha)
        );
        // Bulges towards -z by 0.035 in the middle and by nothing along the edges, which stay on
        // the walls. The power below 1 makes it fuller: at u = 0.25, v = 0.5 it is 0.0275 deep
        // instead of 0.0247. The Max keeps rounding from giving a negative number, whose broken
        // power is no number at all.
        var sheet = Sheet(
            8,
            8,
            (u, v) =>
                new(
                    (u - 0.5f) * size,
                    v * size,
                    -Belly * MathF.Pow(MathF.Max(float.SinPi(u) * float.SinPi(v), 0), 0.7f)
                )
        );
        return new Model().Add(sheet, silk).Floating();
    }

    /// <summary>The page's left and right edges are the walls.</summary>
    private static void SpinWeb(Sketch page)
    {
        const int Spokes = 17,
            Turns = 13;
        // The page is 100 by 100 units. The hub lies off the middle and has to be inside the
        // frame, because Across looks from it for the nearest edge.
        var (silk, random, hub) = (Palette.China, page.Random, new Vector2(53, 46));
        // Where nothing is drawn the picture still has a colour, or all threads would have dark edges.
        page.Fill(silk.WithAlpha(0.01f));
        // Corners in order round the page; the last joins the first. The outline must stay convex
        // for Across. Corners at x 0 or 100 are on a wall, the other two hang between.
        Vector2[] frame = [new(0, 7), new(46, 1.2f), new(100, 11), new(100, 88), new(57, 98.5f), new(0, 80)];
        var spokes = new Vector2[Spokes];
        for (var i = 0; i < Spokes; i++)
        {
            // Each spoke strays by at most 0.18 of a gap, so neighbours stay at least 0.64 of a
            // gap apart and never change places. The spiral relies on that, as it takes the spokes
            // in turn.
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i + random.Range(-0.18f, 0.18f)) / Spokes);
            spokes[i] = Across(new(sin, cos));
            Thread(hub, spokes[i], sag: 0, 0.2f);
        }
        for (var i = 0; i < frame.Length; i++)
        {
            var (from, to) = (frame[i], frame[(i + 1) % frame.Length]);
            // An edge whose ends share an x runs along a wall and needs no thread. Of the six
            // edges that leaves four to draw.
            if (from.X != to.X)
                Thread(from, to, sag: 0.055f, 0.34f);
            if (from.X is not (0 or 100))
                continue;
            // Where it sticks to the wall, it is drawn out into a foot.
            for (var strand = -3; strand <= 3; strand++)
                Thread(Vector2.Lerp(from, hub, 0.16f), from + new Vector2(0, strand * 2.1f), sag: 0.02f, 0.16f);
        }
        // One thread runs round and round, and hangs from the spokes. Some of it is torn.
        for (var step = 8; step < Turns * Spokes; step++)
        {
            // Each step goes on to the next spoke, so 17 of them make a turn. It begins at step 8,
            // about 8.5 % of the way out, which keeps the hub free, and about 6 % of the pieces
            // are left out as torn.
            var (near, far) = (Out(step), Out(step + 1));
            if (random.Value > 0.06f)
                Thread(near, far, sag: 0.16f, 0.17f);
        }
        // Dust gathers on it, and makes it seen from across the room.
        page.Circle(hub.X, hub.Y, 2.2f, silk.WithAlpha(0.25f));
        // 26 tufts of five faint ovals each, strung along the spokes. Where two overlap they cover
        // 1 - 0.7 * 0.7 = 51 %, so the tufts are denser in their middle.
        for (var i = 0; i < 26; i++)
        {
            var (spoke, along) = (spokes[random.Range(0, Spokes)], random.Range(0.15f, 1f));
            var at = Vector2.Lerp(hub, spoke, along);
            for (var fluff = 0; fluff < 5; fluff++)
                page.Oval(
                    at.X + random.Range(-0.8f, 0.8f),
                    at.Y + random.Range(-0.6f, 0.9f),
                    random.Range(0.3f, 1),
                    random.Range(0.3f, 0.8f),
                    silk.WithAlpha(0.3f)
                );
        }

        Vector2 Out(int step)
        {
            // Goes from 0 to just under 1 over the whole spiral, and the cast keeps the division
            // from rounding down to 0. The last point, step 221, lies at 0.04 + 0.9 * 0.996 = 0.94
            // of its spoke, inside the frame.
            var along = MathF.Pow(step / (float)(Turns * Spokes + 1), 0.9f);
            return Vector2.Lerp(hub, spokes[step % Spokes], 0.04f + 0.9f * along);
        }

        // Until it meets the frame.
        Vector2 Across(Vector2 way)
        {
            // Treats each edge as an endless line and keeps the nearest crossing ahead of the hub.
            // In a convex frame round the hub that crossing is on the frame itself. Straight to
            // the right, the wall at 100 is 47 away, so the spoke ends at 53 + 47 * 0.97 = 98.6.
            var nearest = float.MaxValue;
            for (var i = 0; i < frame.Length; i++)
            {
                var (from, to) = (frame[i], frame[(i + 1) % frame.Length]);
                // Threads don't end on the bare wall, but on what sags before it.
                var side = to - from;
                // Cross product of the direction and the edge. It is 0 when they are parallel; the
                // division then gives an infinity, which is either refused as negative or loses to
                // a nearer crossing.
                var slant = way.X * side.Y - way.Y * side.X;
                var away = ((from.X - hub.X) * side.Y - (from.Y - hub.Y) * side.X) / slant;
                if (away > 0)
                    nearest = MathF.Min(nearest, away);
            }
            return hub + way * nearest * 0.97f;
        }

        void Thread(Vector2 from, Vector2 to, float sag, float thickness)
        {
            // Sagging means towards the hub, not downwards, so every thread looks drawn in by the
            // web. The curve gets half as far as its control point: 0.16 bends its middle by 8 %
            // of the way. Numbers are written the invariant way, or a decimal comma would spoil
            // the path.
            var middle = Vector2.Lerp((from + to) / 2, hub, sag);
            page.Path(
                FormattableString.Invariant($"M{from.X} {from.Y} Q{middle.X} {middle.Y} {to.X} {to.Y}"),
                silk,
                thickness
            );
        }
    }

    /// <summary>On the two walls of the corner behind a web, with the singed ends of its threads.</summary>
    private static Model Soot(float size)
    {
        // Distance by which the layers stand off the wall. The smaller a smudge, the farther it is
        // in front: 5.4 mm for share 1.1 and 9 mm for 0.5, so they don't flicker. Where three
        // overlap, the 17 % of each add up to about 43 %.
        const float Film = 0.006f;
        var half = size / 2;
        var model = new Model().Floating();
        foreach (var (share, rise) in new[] { (1.1f, 0.12f), (0.8f, 0.08f), (0.5f, 0.03f) })
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            model.Add(
                Disc(half * 0.62f * share, sides: 26)
                    .Warped(Smudged)
                    .Facing()
                    .Turned(y: 45 * side)
                    .At(side * half / 2, half + rise, half / 2 - Film * (2 - share)),
                Palette.Ink.Glass(0.17f)
            );
        return model.Add(
            Tube(
                    [(half, size, 0), (half * 0.8f, size * 0.9f, 0.01f), (half * 0.84f, size * 0.8f, 0)],
                    0.0035f,
                    0.002f,
                    sides: 4
                )
                .Paired(),
            Palette.Ink
        );

        // Higher than wide, with a ragged edge.
        static Vector3 Smudged(Vector3 at)
        {
            // Whole numbers of waves, 3 and 7, make the edge meet itself where the angle jumps
            // from half a turn to minus half. The disc still lies flat here, so its z is what
            // becomes the height once it faces forwards.
            var turn = MathF.Atan2(at.Z, at.X);
            var edge = 1 + 0.09f * MathF.Sin(3 * turn + 1) + 0.06f * MathF.Sin(7 * turn);
            return new Vector3(at.X * edge * 0.9f, at.Y, at.Z * edge * 1.25f);
        }
    }

    /// <summary>
    /// A lit flip lighter sets it burning, and water puts it out. It then crumbles and bares what it was built over.
    /// </summary>
    public static Prop RubbishHeap(Prop? streetCase = null, Prop? joystick = null)
    {
        // Both things are optional. Without them the heap is built just the same, and the
        // component gets null for their transforms.
        var heap = Prop.Named("Rubbish heap");
        streetCase?.Under(heap);
        joystick?.Under(heap, new(-0.08f, 0.035f, 0.28f), turn: 90);
        // The same shapes twice: in one piece that never moves, and in parts that can slump, char
        // and crumble one by one. Both take them from the same methods, so that nothing jumps when
        // one version replaces the other.
        var (whole, burning) = (
            heap.Part("Whole", Planks().Add(Compost.Mound()).Add(Refuse()).Add(Embers())).Fixed().Unmerged(),
            heap.Holder("Burning")
        );
        var planks = burning.Part("Planks", Planks());
        var rubbish = burning.Part("Rubbish", Refuse()).Fixed().Unmerged();
        // A renderer apart from the rubbish, because its charring material carries Compost's
        // picture while the others' has none. It hangs under the rubbish so as to sink with it.
        var earth = rubbish.Part("Earth", Compost.Mound());
        var embers = burning.Part("Embers", Embers());
        // From the first flame, or the grass would turn to ashes at one blow when the heap has gone.
        burning.Part("Scorched ground", Scorch());
        var flames = burning.Holder("Flames").Hidden();
        // Blaze makes its models anew each time it is run through. The array runs through it once,
        // so that each tongue becomes one part and the component gets those very renderers.
        var tongues = Blaze().Select(tongue => flames.Part("Tongue", tongue).Shadowless().Renderer).ToArray();
        AddSparksAndSmoke(flames);
        flames.Singes(default, radius: 0.75f, height: 1);
        var ashes = heap.Part("Ashes", Ashes()).Hidden();
        // Hidden last, after its parts are made. Together with the hidden ashes this leaves the
        // whole heap as what is seen at first.
        burning.Hidden();

        // Planks give way by getting lower and spreading, with a slight twist. The name in the
        // pose is that of the part under the burning holder, where the animator sits.
        var slump = Pose.Rest.Scale("Planks", 1.1f, 0.8f, 1.1f).Turn("Planks", y: 12);
        // Renderers and materials go together by kind: tongues, coloured parts, the mound with its
        // picture, and what dissolves, which leaves out the embers. The four materials are made
        // here for this heap alone, so a second heap's fire doesn't change them.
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
        // Comes after the component because it refers to it, and sits on the burning holder, the
        // object whose animator plays the slump with its WoodFall event.
        burning.With(new GarbageAnimatorListener { fireplace = fire });
        return heap.With(fire);
    }

    /// <summary>
    /// Makes an animator that waits until it is told to let the part sink. If a first pose is
    /// given, the part grows out of it during the 2.5 seconds before the fall, as the scorched
    /// ground does from 0.6 of its width; without one it stands still for that time.
    /// </summary>
    private static Animator Sinking(Prop part, Pose sunk, Pose? first = null) =>
        part.Animated(layer =>
        {
            var standing = layer.State(ClipBuilder.Still("Standing", Pose.Rest));
            var sinking = new ClipBuilder("Sinking")
                .Key(0, first ?? Pose.Rest)
                .Then(2.5f, Pose.Rest)
                .Then(0.3f, sunk, Ease.InQuad)
                .Event(GarbageAnimatorListener.WoodFall)
                .Hold(0.1f)
                .Once();
            // "Play" runs the clip once: 2.5 seconds of burning, 0.3 of falling, the event at 2.8
            // as it lands, and a short hold.
            standing.To(layer.State(sinking), 0).OnTrigger("Play");
            // Jumps from any state straight to the end, with no fall and no event. It uses the
            // same pose as the clip's end, so both ways lead to the same look.
            layer.AnyTo(layer.State(ClipBuilder.Still("Sunk", sunk)), 0).OnTrigger("FinalState");
        });

    /// <summary>A shape for Flame.glsl, which reads from its colours how far up each point is, and its pace.</summary>
    private static Model Tongue(float radius, float height, Vector3 at = default, float pace = 0)
    {
        // It narrows to its foot, or it would stand there like an egg, and bends as the next one doesn't.
        var (sin, cos) = MathF.SinCos(pace * 40);
        // Widest at 23 % of its height and closed to a point at both ends.
        var shape = Lathe(
                [
                    (0, 0),
                    (radius * 0.5f, height * 0.02f),
                    (radius * 0.8f, height * 0.07f),
                    (radius * 0.96f, height * 0.15f),
                    (radius, height * 0.23f),
                    (radius * 0.92f, height * 0.34f),
                    (radius * 0.74f, height * 0.48f),
                    (radius * 0.5f, height * 0.65f),
                    (radius * 0.25f, height * 0.84f),
                    (0, height),
                ],
                sides: 16
            )
            .Warped(point =>
            {
                var up = point.Y / height;
                // An S: no shift at the foot, most at about 39 % of the height, none again at 79
                // %, and the tip leans the other way. For a radius of 0.2 that is 0.084 one way
                // and 0.064 back.
                var bend = radius * 0.42f * MathF.Sin(up * 4);
                // Two waves round the axis press the round section into an oval, by a tenth at
                // most. Adding the height twists that oval on its way up.
                var flat = 1 + 0.1f * MathF.Sin(MathF.Atan2(point.Z, point.X) * 2 + pace * 30 + up * 2);
                return new(point.X * flat + cos * bend, point.Y, point.Z * flat + sin * bend);
            });
        // These aren't colours to be seen but data for the shader. The height is measured after
        // the shift, so a place given to Tongue has to have y 0, as those in Blaze do, or the
        // share would no longer run from 0 to 1.
        return new Model().Add(shape.At(at), place => new(place.Y / height, pace, 0)).Floating();
    }

    /// <summary>
    /// The middle of a fire, and six parts round it. Each is a model of its own, so that the far ones are drawn first.
    /// </summary>
    private static IEnumerable<Model> Blaze()
    {
        yield return Tongue(0.36f, 1.5f);
        for (var part = 0; part < 6; part++)
        {
            // Inner tongues stand 60 degrees apart at 0.33 m. Each has a smaller one 27 degrees
            // further on at 0.56 m, which fills the gap in front.
            var (inner, outer) = (Quaternion.Euler(0, part * 60, 0), Quaternion.Euler(0, part * 60 + 27, 0));
            // Every other part is lower, 0.84 m instead of 1.05, so that the ring has no even top.
            var size = part % 2 == 0 ? 1 : 0.8f;
            yield return Tongue(0.2f, 1.05f * size, inner * new Vector3(0, 0, 0.33f), part * 0.17f)
                .Add(Tongue(0.13f, 0.5f + 0.15f * size, outer * new Vector3(0, 0, 0.56f), part * 0.13f + 0.5f));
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
        // Their parent is hidden until the heap is lit. Starting when enabled, they need no one to
        // play them, and so nothing else has to keep hold of them.
        sparks.PlaysOnEnable = smoke.PlaysOnEnable = true;
    }

    /// <summary>
    /// Each row has a plank every 72 degrees. The second is turned by 38, about half of that, so
    /// its planks cover the gaps of the first.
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
        // Radius of the bed, which rises from 3 mm at the rim to 3 cm in the middle. The noise
        // changes heights alone, so the outline stays round and the fraying comes from the cut-out
        // picture, whose rim DrawAsh leaves unpainted.
        const float Reach = 0.88f;
        return new Model().Add(
            Lathe([(Reach, 0.003f), (0.68f, 0.008f), (0.5f, 0.02f), (0.28f, 0.026f), (0, 0.03f)], sides: 30)
                .Warped(at => at.WithY(at.Y * (0.7f + 0.6f * Noise.Perlin(at.X * 7 + 4, at.Z * 7 + 9))))
                .MappedFromAbove(),
            Materials.CutOut(Sketch.Paint(nameof(Scorch), 1024, 1024, DrawAsh))
        );
    }

    private static void DrawAsh(Sketch page)
    {
        var (ash, soot) = (Palette.Concrete, Palette.Ink.Lighter(0.04f));
        var singed = Colour.Lerp(Palette.Soil, Palette.Mustard, 0.3f);

        // Singed blades lie outwards, and reach the farther the hotter it was on that side.
        for (var i = 0; i < 900; i++)
        {
            var angle = page.Random.Value * 360;
            // The factors are 3 and 7 degrees in radians, so whole waves fit into 360 degrees and
            // the rim has no step where it closes. They shift the reach of 41 by at most 6.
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
        // Paints from the outside in, each layer smaller than the last, so that the earlier ones
        // remain as rings. The share goes from 0 to 1, which needs at least two layers. Both
        // halves of the colour ramp give soot at 0.3, so there is no visible seam.
        for (var i = 0; i < Layers; i++)
        {
            var share = i / (Layers - 1f);
            var colour =
                share < 0.3f
                    ? Colour.Lerp(Palette.Soil.Darker(0.55f), soot, share / 0.3f)
                    : Colour.Lerp(soot, ash.Darker(0.2f), (share - 0.3f) / 0.7f);
            for (var lobe = 0; lobe < 60; lobe++)
            {
                // 60 lobes of 6 degrees close the circle, and 0.733 is seven times that step, so
                // the waves close as well. A lobe's centre is at 0.8 of the reach and its radius
                // is 0.2 of it, which puts its outer edge at the reach plus 1.2.
                var (sin, cos) = MathF.SinCos(lobe * 0.10472f);
                var reach = (38 + 2.4f * MathF.Sin(lobe * 0.733f) + page.Random.Range(-2.5f, 1.5f)) * (1 - share);
                page.Circle(50 + sin * reach * 0.8f, 50 + cos * reach * 0.8f, reach * 0.2f + 1.2f, colour);
            }
            // The lobes leave a hole: at a reach of 38 they cover nothing nearer than 21.6 to the
            // middle. This disc fills it and stays inside their ragged edge.
            page.Circle(50, 50, 33 * (1 - share), colour);
        }
        Strew(2600, 40, flake => flake.Oval(0, 0, 0.42f, 0.22f, ash.Lighter(0.3f).WithAlpha(0.42f)));
        Strew(
            1500,
            41,
            crumb =>
                crumb.Oval(0.1f, 0.15f, 0.5f, 0.36f, soot.Darker(0.4f)).Oval(0, 0, 0.4f, 0.24f, soot.Lighter(0.16f))
        );
        // Larger and rarer things come later, so that the fine ash strewn before doesn't bury
        // them.
        Strew(
            150,
            39,
            coal =>
                coal.Path("M-1.5 0.7 L-1.1 -0.7 L0.4 -1 L1.5 -0.2 L1.1 0.9 Z", soot.Darker(0.3f))
                    .Path("M-1.1 -0.5 L0.4 -0.8 L1.2 -0.1 L-0.2 0.2 Z", soot.Lighter(0.28f))
        );
        Strew(
            34,
            32,
            ember => ember.Circle(0, 0, 0.9f, Palette.Tomato.WithAlpha(0.35f)).Circle(0, 0, 0.35f, Palette.Orange)
        );
        Strew(12, 30, nail => nail.Path("M-1.6 0 H1.5 M1.5 -0.4 V0.4", Palette.Copper.Darker(0.4f), 0.22f));

        void Strew(int count, float reach, Action<Sketch> draw)
        {
            for (var i = 0; i < count; i++)
            {
                // Turning by the golden angle, about 137.5 degrees, spreads the pieces round
                // without rows. The root makes up for the outer rings being larger: a value of
                // 0.25 gives half the reach, and that half holds a quarter of the area and so a
                // quarter of the pieces.
                var (sin, cos) = MathF.SinCos(i * 2.39996f);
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
    /// Begins with the same scorched ground that lies under the fire, so the floor doesn't change
    /// when this takes the place of the burning version.
    /// </summary>
    private static Model Ashes()
    {
        var coal = Patterns.Charcoal().Lengthwise();
        // Tapers one end: nothing changes for x up to 0, and at the far end, x 0.2, the point is
        // drawn in to 0.94, so the beam looks burnt down from there.
        var beam = Box(0.4f, 0.045f, 0.07f, 0.012f).Warped(at => at * (1 - 0.3f * MathF.Max(at.X, 0)));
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
